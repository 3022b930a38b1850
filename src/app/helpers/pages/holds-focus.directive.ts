import { afterNextRender, DestroyRef, Directive, ElementRef, inject } from '@angular/core';

import { rememberFocus } from './remember-focus';

/**
 * For an element that covers the screen. It takes the focus when it appears, keeps Tab inside, and gives the focus back when it
 * goes.
 */
@Directive({
  selector: '[appHoldsFocus][tabindex]',
  host: { '(keydown.tab)': 'stay()', '(keydown.shift.tab)': 'stay()' },
})
export class HoldsFocusDirective {
  private readonly element = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;

  constructor() {
    const giveFocusBack = rememberFocus();
    afterNextRender(() => this.element.focus());
    inject(DestroyRef).onDestroy(() => {
      const { activeElement } = document;
      // The element may still be there while it fades out.
      if (activeElement instanceof HTMLElement && this.element.contains(activeElement)) activeElement.blur();
      giveFocusBack();
    });
  }

  protected stay(): void {
    setTimeout(() => {
      if (!this.element.contains(document.activeElement)) this.element.focus();
    });
  }
}
