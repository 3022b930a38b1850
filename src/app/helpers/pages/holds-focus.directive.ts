import { afterNextRender, DestroyRef, Directive, ElementRef, inject } from '@angular/core';

/** What lies over the screen takes the focus when it appears, and gives it back when it goes. */
@Directive({ selector: '[appHoldsFocus][tabindex]' })
export class HoldsFocusDirective {
  constructor() {
    const { nativeElement } = inject<ElementRef<HTMLElement>>(ElementRef);
    const before = document.activeElement;
    afterNextRender(() => nativeElement.focus());
    inject(DestroyRef).onDestroy(() => {
      if (before instanceof HTMLElement) before.focus();
    });
  }
}
