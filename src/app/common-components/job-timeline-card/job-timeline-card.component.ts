/*
 * Shows the job of a post inside a post card: a picture that opens the job's screen, the title,
 * and a list of facts. The facts are computed from the post by `jobFacts`, which holds no state
 * and can be called without the component. A post without a job keeps its title, but loses the
 * picture and has no facts.
 */
import { Component, computed, inject, input } from '@angular/core';

import { IconDirective } from '../../helpers/icon.directive';
import { orNotAvailable } from '../../helpers/or-not-available';
import { PostJob, PostModel } from '../../models/post.model';
import { Screens } from '../../services/screens';
import { PictureComponent } from '../picture.component';
import { PostCardComponent } from '../post-card/post-card.component';

/** An open position. */
@Component({
  selector: 'app-job-timeline-card',
  imports: [IconDirective, PictureComponent, PostCardComponent],
  template: `
    <app-post-card type="Jobs" [post]="post()">
      @if (post().jobs; as job) {
        <button type="button" class="picture" (click)="screens.job(post().id)">
          <app-picture natural [src]="job.image" [alt]="post().title" />
        </button>
      }
      <h2>{{ post().title }}</h2>
      <ul class="facts">
        @for (fact of facts(); track fact.icon) {
          <li>
            <ion-icon [name]="fact.icon" [aria-label]="fact.label" /><bdi>{{ fact.text }}</bdi>
          </li>
        }
      </ul>
    </app-post-card>
  `,
})
export class JobTimelineCardComponent {
  readonly post = input.required<PostModel>();

  protected readonly screens = inject(Screens);

  protected readonly facts = computed(() => jobFacts(this.post().jobs));
}

/** A detail beside an icon, which is called by its label. */
export interface Fact {
  /**
   * Also the key by which the template tracks the rows, so no two facts of one list may share an
   * icon.
   */
  readonly icon: string;
  readonly label: string;
  readonly text: string | number;
}

/**
 * A missing job gives an empty list, so the caller needs no check of its own.
 */
export function jobFacts(jobs: PostJob | null | undefined): Fact[] {
  if (!jobs) return [];
  // The rows appear in this order. The two ends of the salary go through `orNotAvailable`
  // separately, so a missing one does not take the other with it.
  return [
    { icon: 'near-me', label: 'Location', text: orNotAvailable(jobs.jobCityName) },
    { icon: 'workspace-premium', label: 'Experience', text: orNotAvailable(jobs.jobExperience) },
    {
      icon: 'payments',
      label: 'Salary',
      text: `${orNotAvailable(jobs.salaryFrom)} - ${orNotAvailable(jobs.salaryTo)}`,
    },
    { icon: 'apartment', label: 'Company', text: orNotAvailable(jobs.companyName) },
    { icon: 'work', label: 'Industry', text: orNotAvailable(jobs.jobIndustryName) },
  ];
}
