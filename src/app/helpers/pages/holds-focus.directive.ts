import { afterNextRender, DestroyRef, Directive, ElementRef, inject } from '@angular/core';

import { rememberFocus } from './remember-focus';

/** What lies over the screen takes the focus when it appears, and gives it back when it goes. Tab doesn't lead out of it. */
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
      // It may still be on its way out.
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
