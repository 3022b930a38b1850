import { afterNextRender, DestroyRef, Directive, ElementRef, inject } from '@angular/core';

import { rememberFocus } from './remember-focus';

/** What lies over the screen takes the focus when it appears, and gives it back when it goes. */
@Directive({ selector: '[appHoldsFocus][tabindex]' })
export class HoldsFocusDirective {
  constructor() {
    const { nativeElement } = inject<ElementRef<HTMLElement>>(ElementRef);
    const giveFocusBack = rememberFocus();
    afterNextRender(() => nativeElement.focus());
    inject(DestroyRef).onDestroy(() => {
      const { activeElement } = document;
      // It may still be on its way out.
      if (activeElement instanceof HTMLElement && nativeElement.contains(activeElement)) activeElement.blur();
      giveFocusBack();
    });
  }
}
