import { Component, computed, ElementRef, inject, input, output, signal } from '@angular/core';
import { fromEvent, merge, takeUntil } from 'rxjs';

/** Pixels that a finger moves while it only taps. */
const TREMBLE = 6;

/** A round badge that the member can drag out of the way. Only a tap on its words donates. */
@Component({
  selector: 'app-donate-badge',
  template: `
    <button type="button" (click)="tap()">
      <span class="clamped">{{ text() }}</span>
      <span class="clamped">Now</span>
    </button>
  `,
  styleUrl: './donate-badge.component.scss',
  host: {
    '[style.translate]': 'place()',
    '(pointerdown)': 'drag($event)',
    // After the phone was turned, the old place may lie outside the screen.
    '(window:orientationchange)': 'offset.set(corner)',
  },
})
export class DonateBadgeComponent {
  readonly text = input.required<string>();
  readonly donate = output();

  private readonly host = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;

  protected readonly corner = { x: 0, y: 0 };
  protected readonly offset = signal(this.corner);
  protected readonly place = computed(() => `${this.offset().x}px ${this.offset().y}px`);
  private wasDragged = false;

  protected drag({ clientX, clientY }: PointerEvent): void {
    const start = this.offset();
    const box = this.host.getBoundingClientRect();
    const isOver = merge(fromEvent(document, 'pointerup'), fromEvent(document, 'pointercancel'));
    this.wasDragged = false;
    fromEvent<PointerEvent>(document, 'pointermove')
      .pipe(takeUntil(isOver))
      .subscribe((finger) => {
        const [x, y] = [finger.clientX - clientX, finger.clientY - clientY];
        this.wasDragged ||= Math.hypot(x, y) > TREMBLE;
        if (!this.wasDragged) return;
        this.offset.set({
          x: start.x + clamp(x, -box.left, innerWidth - box.right),
          y: start.y + clamp(y, -box.top, innerHeight - box.bottom),
        });
      });
  }

  /** A drag that ends on the words is no tap. */
  protected tap(): void {
    if (!this.wasDragged) this.donate.emit();
  }
}

function clamp(value: number, least: number, most: number): number {
  return Math.min(Math.max(value, least), most);
}
