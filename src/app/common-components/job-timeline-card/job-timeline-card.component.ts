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
          <li><ion-icon [name]="fact.icon" />{{ fact.text }}</li>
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

/** What stands beside the icons of a job. */
export function jobFacts(jobs: PostJob | null | undefined): { icon: string; text: string | number }[] {
  if (!jobs) return [];
  return [
    { icon: 'near-me', text: orNotAvailable(jobs.jobCityName) },
    { icon: 'workspace-premium', text: orNotAvailable(jobs.jobExperience) },
    { icon: 'payments', text: `${orNotAvailable(jobs.salaryFrom)} - ${orNotAvailable(jobs.salaryTo)}` },
    { icon: 'apartment', text: orNotAvailable(jobs.companyName) },
    { icon: 'work', text: orNotAvailable(jobs.jobIndustryName) },
  ];
}
