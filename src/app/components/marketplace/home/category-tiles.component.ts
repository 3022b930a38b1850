/*
 * Draws a row of links to the product catalogue, one for each category, with the id in
 * `_categoryId`. The row scrolls sideways, since its tiles don't shrink. Without `compact` it
 * begins with an "All" tile that sends id 0, and names keep the height of two lines (2 × 1.25em),
 * so that short and long ones line up.
 */
import { booleanAttribute, Component, input } from '@angular/core';
import { RouterLink } from '@angular/router';

import { PictureComponent } from '../../../common-components/picture.component';
import { IconDirective } from '../../../helpers/icon.directive';
import { CategoryModel } from '../../../models/category.model';

/** The main categories side by side, which lead into the catalogue. `compact` ones are small, and have no tile for all. */
@Component({
  selector: 'app-category-tiles',
  imports: [IconDirective, PictureComponent, RouterLink],
  template: `
    @if (!compact()) {
      <a routerLink="/productcatalog" [queryParams]="{ _categoryId: 0 }">
        <span class="frame"><ion-icon name="apps" /></span>
        <span class="clamped">All</span>
      </a>
    }
    @for (category of categories(); track category.id) {
      <a routerLink="/productcatalog" [queryParams]="{ _categoryId: category.id }">
        <app-picture class="frame" [src]="category.icon" />
        <span class="clamped">{{ category.name }}</span>
      </a>
    }
  `,
  styles: `
    :host {
      --frame: 70px;
      --lines: 2;
      display: flex;
      gap: var(--space-3);
      padding: var(--space-4);
      overflow-x: auto;
      background: var(--color-surface);
      scrollbar-width: var(--rail-bar);
    }

    a {
      display: flex;
      flex: none;
      flex-direction: column;
      gap: var(--space-2);
      align-items: center;
      width: max(var(--frame) + 6px, 5rem);
      color: inherit;
      font-size: var(--text-small);
      font-weight: 500;
      line-height: 1.25;
      text-align: center;
      text-decoration: none;
    }

    :host(:not(.compact)) .clamped {
      min-height: calc(var(--lines) * 1.25em);
    }

    .frame {
      display: grid;
      flex: none;
      place-items: center;
      width: var(--frame);
      height: var(--frame);
      color: var(--color-accent);
      font-size: 28px;
      background: var(--color-accent-soft);
      border-radius: var(--radius-round);
    }

    :host(.compact) {
      --frame: 28px;
      gap: var(--space-1);
      padding: var(--space-2) calc(var(--space-3) + var(--beside));
      border-bottom: 1px solid var(--color-line);

      a {
        gap: var(--space-1);
        width: auto;
        min-width: 60px;
        max-width: 84px;
      }
    }
  `,
  host: { '[class.compact]': 'compact()' },
})
export class CategoryTilesComponent {
  /**
   * Tiles are tracked by `id`, so ids must be unique. An empty list leaves just the "All" tile, or
   * nothing at all when compact.
   */
  readonly categories = input.required<readonly CategoryModel[]>();
  /**
   * The bare attribute is enough: `booleanAttribute` turns its empty string into true. The host
   * takes a class of the same name from it, which the styles need: frames shrink from 70px to
   * 28px, and the width follows the name between 60px and 84px, where it is otherwise the larger
   * of 76px and 5rem.
   */
  readonly compact = input(false, { transform: booleanAttribute });
}
