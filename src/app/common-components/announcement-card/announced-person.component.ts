/*
 * Lists the facts about the person in an announcement as pairs of term and value. Name and gender
 * have a row in any case; relation, birth and death have one only when there is a value, so no
 * term stands alone.
 */
import { booleanAttribute, Component, input } from '@angular/core';

import { AnnouncementModel } from '../../models/post.model';
import { DateTextPipe } from '../../pipes/date-text.pipe';

/** Whom an announcement is about. */
@Component({
  selector: 'app-announced-person',
  imports: [DateTextPipe],
  template: `
    <dl>
      <dt>Name:</dt>
      <dd>{{ announcement().name }}</dd>
      <dt>Gender:</dt>
      <dd>{{ announcement().gender }}</dd>
      @if (withRelation() && announcement().relation; as relation) {
        <dt>Relation:</dt>
        <dd>{{ relation }}</dd>
      }
      @if (announcement().birth_date; as day) {
        <dt>Birth:</dt>
        <dd>{{ day | dateText: 'MMM, dd yyyy' }}</dd>
      }
      @if (announcement().death_date; as day) {
        <dt>Death:</dt>
        <dd>{{ day | dateText: 'MMM, dd yyyy' }}</dd>
      }
    </dl>
  `,
  styles: `
    dl {
      display: grid;
      grid-template-columns: 4.5em 1fr;
      gap: var(--space-1) var(--space-2);
      padding: 0 var(--space-4) var(--space-3);
      margin: 0;
    }

    dt {
      color: var(--color-text-quiet);
    }

    dd {
      margin: 0;
      font-weight: 600;
      overflow-wrap: anywhere;
    }
  `,
})
export class AnnouncedPersonComponent {
  readonly announcement = input.required<AnnouncementModel>();
  /**
   * As a bare attribute, withRelation arrives as '' and becomes true. The template joins it with
   * the relation by &&, which yields the relation's text for the row, or something falsy that
   * drops the row.
   */
  readonly withRelation = input(false, { transform: booleanAttribute });
}
