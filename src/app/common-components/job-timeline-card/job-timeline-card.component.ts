import { Component, computed, inject, input } from '@angular/core';
import { IonIcon } from '@ionic/angular';

import { known } from '../../helpers/known';
import { PostJob, PostModel } from '../../models/post.model';
import { Screens } from '../../services/screens';
import { PictureComponent } from '../picture.component';
import { PostCardComponent } from '../post-card/post-card.component';

/** An open position. */
@Component({
  selector: 'app-job-timeline-card',
  imports: [IonIcon, PictureComponent, PostCardComponent],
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
          <li><ion-icon aria-hidden="true" [name]="fact.icon" />{{ fact.text }}</li>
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
    { icon: 'near-me', text: known(jobs.jobCityName) },
    { icon: 'workspace-premium', text: known(jobs.jobExperience) },
    { icon: 'payments', text: `${known(jobs.salaryFrom)} - ${known(jobs.salaryTo)}` },
    { icon: 'apartment', text: known(jobs.companyName) },
    { icon: 'work', text: known(jobs.jobIndustryName) },
  ];
}
