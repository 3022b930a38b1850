import { Component, computed, ElementRef, inject, input, output, signal } from '@angular/core';

/** Pixels that a finger moves while it only taps. */
const TREMBLE = 6;

/** A round badge that the member can drag out of the way. Only a tap on its words donates. */
@Component({
  selector: 'app-donate-badge',
  template: `
    <button type="button" (click)="tap()">
      <span>{{ text() }}</span>
      <span>Now</span>
    </button>
  `,
  styleUrl: './donate-badge.component.scss',
  host: {
    '[style.translate]': 'place()',
    '(pointerdown)': 'start($event)',
    '(pointermove)': 'move($event)',
    '(pointerup)': 'origin = undefined',
    '(pointercancel)': 'origin = undefined',
  },
})
export class DonateBadgeComponent {
  readonly text = input.required<string>();
  readonly donate = output();

  private readonly host = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;

  private readonly offset = signal({ x: 0, y: 0 });
  protected readonly place = computed(() => `${this.offset().x}px ${this.offset().y}px`);
  /** Where the finger would be if the badge lay at its first place. */
  protected origin: { readonly x: number; readonly y: number } | undefined;
  private wasDragged = false;

  protected start({ clientX, clientY }: PointerEvent): void {
    const { x, y } = this.offset();
    this.origin = { x: clientX - x, y: clientY - y };
    this.wasDragged = false;
  }

  protected move(event: PointerEvent): void {
    if (!this.origin) return;
    const { x, y } = this.offset();
    const by = { x: event.clientX - this.origin.x - x, y: event.clientY - this.origin.y - y };
    if (!this.wasDragged && Math.hypot(by.x, by.y) < TREMBLE) return;
    this.wasDragged = true;
    this.host.setPointerCapture(event.pointerId);
    const box = this.host.getBoundingClientRect();
    this.offset.set({
      x: x + clamp(by.x, -box.left, innerWidth - box.right),
      y: y + clamp(by.y, -box.top, innerHeight - box.bottom),
    });
  }

  /** A drag that ends on the words is none. */
  protected tap(): void {
    if (!this.wasDragged) this.donate.emit();
  }
}

function clamp(value: number, least: number, most: number): number {
  return Math.min(Math.max(value, least), most);
}
