/*
 * After the first render, asks Ionic for the element that scrolls and turns its scroll events into
 * a signal, which the host binding shows as a class.
 */
import { afterNextRender, DestroyRef, Directive, inject, signal } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { IonContent } from '@ionic/angular';
import { fromEvent } from 'rxjs';

/** Gives an `<ion-content appScrolled>` the class `scrolled` while it is not at its top. */
@Directive({ selector: 'ion-content[appScrolled]', host: { '[class.scrolled]': 'isScrolled()' } })
export class ScrolledDirective {
  protected readonly isScrolled = signal(false);

  constructor() {
    const content = inject(IonContent);
    // Taken here because `listen` runs after a promise, where `takeUntilDestroyed` could no longer
    // inject it.
    const destroyRef = inject(DestroyRef);
    const listen = (scroller: HTMLElement) =>
      fromEvent(scroller, 'scroll', { passive: true })
        .pipe(takeUntilDestroyed(destroyRef))
        .subscribe(() => this.isScrolled.set(scroller.scrollTop > 0));
    afterNextRender(() => void content.getScrollElement().then(listen));
  }
}
