/*
 * Draws a page of categories, days, an appointment and times from values that are fixed in the
 * class. The template loops over the three lists and puts the shared appointment panel between the
 * days and the times. There is no state and no handler, so the lists can be changed without
 * touching anything else.
 */
import { Component } from '@angular/core';
import { IonContent } from '@ionic/angular';

import { AppointmentPanelComponent } from './appointment-panel.component';

/**
 * Without a slash at the end; each picture below adds its own.
 */
const pictures = './assets/img/telehealth';

/** How an appointment will be chosen one day: nothing here acts yet. */
@Component({
  selector: 'app-doccategory',
  imports: [AppointmentPanelComponent, IonContent],
  template: `
    <ion-content class="cards">
      <header>
        <h2>Choose Category</h2>
        <span>See More</span>
      </header>
      <div class="categories">
        @for (category of categories; track category.name) {
          <article class="card">
            <img alt="" [src]="category.picture" />
            <h3>{{ category.name }}</h3>
            <p class="quiet">{{ category.line }}</p>
          </article>
        }
      </div>
      <header>
        <h2>Choose Day</h2>
        <span>See More</span>
      </header>
      <div class="days">
        @for (day of days; track $index) {
          <p>
            <small>{{ day[0] }}</small> {{ day[1] }}
          </p>
        }
      </div>
      <app-appointment-panel />
      <div class="times">
        @for (time of times; track $index) {
          <p>{{ time }}</p>
        }
      </div>
    </ion-content>
  `,
  styleUrls: ['./section-heading.scss', './doc-category.component.scss'],
})
export class DocCategoryComponent {
  /**
   * The template tracks these by name, so each name must stay unique.
   */
  protected readonly categories = [
    {
      name: 'Cardiology',
      line: 'Check out our campagin for a happier smile in the new year',
      picture: `${pictures}/cardiology.svg`,
    },
    {
      name: 'Neurology',
      line: "If you've a fever, cough, cold or sore throut or concerns.",
      picture: `${pictures}/neurology.svg`,
    },
    {
      name: 'Anxiety',
      line: 'Check out our campagin for a happier smile in the new year',
      picture: `${pictures}/anxiety.svg`,
    },
    {
      name: 'Surgery',
      line: "If you've a fever, cough, cold or sore throut or concerns",
      picture: `${pictures}/surgery.svg`,
    },
  ];
  /**
   * Pairs of weekday and date, read by position as day[0] and day[1]. 'MON', 17 stands here three
   * times, which is why the template tracks by index: the values can't serve as keys.
   */
  protected readonly days = [
    ['MON', 17],
    ['TUE', 18],
    ['WED', 19],
    ['THU', 20],
    ['FRI', 21],
    ['SAT', 22],
    ['SUN', 23],
    ['MON', 24],
    ['MON', 17],
    ['MON', 17],
  ] as const;
  /**
   * Six equal entries, tracked by index for the same reason.
   */
  protected readonly times = Array.from({ length: 6 }, () => '09:00');
}
