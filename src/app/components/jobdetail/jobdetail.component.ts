/*
 * Turns a job post into headed groups of label and text for its page. The post id arrives as an
 * input and goes into shownPost, whose post signal feeds the computed sections. When that signal
 * changes, the sections are worked out again, so nothing here has to be refreshed by hand. The
 * texts are finished here, and the template needs no knowledge of the job's fields.
 */
import { Component, computed, inject, input } from '@angular/core';

import { PictureComponent } from '../../common-components/picture.component';
import { PostActions } from '../../common-components/post-card/post-actions';
import { postKinds } from '../../common-components/post-card/post-kinds';
import { PostAuthorComponent } from '../../common-components/post-page/post-author.component';
import { PostLabelsComponent } from '../../common-components/post-page/post-labels.component';
import { PostPageComponent } from '../../common-components/post-page/post-page.component';
import { PostToolsComponent } from '../../common-components/post-page/post-tools.component';
import { shownPost } from '../../common-components/post-page/shown-post';
import { orNotAvailable } from '../../helpers/or-not-available';

/** One open position, with its comments. */
@Component({
  selector: 'app-jobdetail',
  imports: [PictureComponent, PostAuthorComponent, PostLabelsComponent, PostPageComponent, PostToolsComponent],
  templateUrl: './jobdetail.component.html',
  styles: `
    h2 {
      color: var(--color-accent);
    }

    dl {
      display: grid;
      // All sections have the same width for their labels.
      grid-template-columns: 6.5em 1fr;
      gap: var(--space-1) var(--space-3);
      padding: 0 var(--space-4) var(--space-3);
      margin: 0;
    }

    dt {
      font-weight: 600;
    }

    dd {
      margin: 0;
      overflow-wrap: anywhere;
    }
  `,
})
export class JobdetailComponent {
  readonly _postId = input<string>();

  protected readonly actions = inject(PostActions);
  protected readonly kind = postKinds.Jobs;

  /**
   * Takes the input signal itself and not its value, which is still undefined while the fields are
   * set up.
   */
  protected readonly shown = shownPost(this._postId);

  protected readonly sections = computed(() => {
    const job = this.shown.post()?.jobs;
    // Without a post, or with one that carries no job, there are no sections at all, rather than
    // sections full of fallback texts.
    if (!job) return [];
    // The order here is the order of the list. Both ends of the salary go through orNotAvailable
    // separately, so a missing upper end doesn't hide the lower one.
    return [
      {
        heading: '',
        facts: [
          { label: 'Location:', text: orNotAvailable(job.jobCityName) },
          { label: 'Experience:', text: orNotAvailable(job.jobExperience) },
        ],
      },
      {
        heading: 'Job Details',
        facts: [
          { label: 'Industry:', text: orNotAvailable(job.jobIndustryName) },
          { label: 'Category:', text: orNotAvailable(job.jobCategoryName) },
          { label: 'Jobtype:', text: orNotAvailable(job.jobTypeName) },
          { label: 'Salary:', text: `${orNotAvailable(job.salaryFrom)} - ${orNotAvailable(job.salaryTo)}` },
        ],
      },
      {
        heading: 'Company Details',
        facts: [
          { label: 'Name:', text: orNotAvailable(job.companyName) },
          { label: 'Email:', text: orNotAvailable(job.companyEmail) },
          { label: 'Phone:', text: orNotAvailable(job.comapnyPhone) },
          { label: 'Website:', text: orNotAvailable(job.companyWebsite) },
        ],
      },
    ];
  });
}
