import { ChangeDetectorRef, DestroyRef, inject, Signal, Type } from '@angular/core';
import { IonModalToken } from '@ionic/angular';

/** How a sheet or dialog ended: closed with a value, closed without one, or dismissed for a reason. */
export interface Ending<Value> {
  readonly value?: Value;
  readonly reason?: string;
}

/** What the inputs of a component can be set to before it starts. */
export type Inputs<Component> = {
  [Name in keyof Component]?: Component[Name] extends Signal<infer Value> ? Value : never;
};

export interface OverlayOptions {
  /** What a screen reader calls it. */
  readonly label: string;
  /** Neither a tap beside it nor the Escape key closes it. */
  readonly static?: boolean;
  readonly cssClass?: string;
}

/** In the content of a dialog: `protected readonly dialog = injectDialog<string>()`. */
export function injectDialog<Value = never>() {
  const overlay = inject(IonModalToken);
  return {
    close: (value?: Value) => void overlay.dismiss(value),
    dismiss: (reason: string) => void overlay.dismiss(undefined, reason),
  };
}

/** The same in the content of a sheet. Its view follows the clock: it is refreshed every so many milliseconds. */
export function injectSheet<Value = never>(refreshEvery = 500) {
  const view = inject(ChangeDetectorRef);
  const refresh = setInterval(() => view.markForCheck(), refreshEvery);
  inject(DestroyRef).onDestroy(() => clearInterval(refresh));
  return injectDialog<Value>();
}

/** The open sheets, or the open dialogs. The topmost is registered; when it goes, the one below it is again. */
export class OpenOverlays<Registration> {
  private readonly open = new Set<Registration>();

  constructor(private readonly register: (topmost: Registration | null) => void) {}

  add(overlay: Registration): void {
    this.open.add(overlay);
    this.register(overlay);
  }

  remove(overlay: Registration): void {
    if (this.open.delete(overlay)) this.register([...this.open].at(-1) ?? null);
  }
}

const creating = new Set<unknown>();

/** Creates a sheet or dialog, but for a second tap while the first one still creates the same. */
export async function createOnce(
  component: Type<unknown>,
  create: () => Promise<HTMLIonModalElement>,
): Promise<HTMLIonModalElement | undefined> {
  if (creating.has(component)) return undefined;
  creating.add(component);
  try {
    return await create();
  } finally {
    creating.delete(component);
  }
}

/** Shows a sheet or dialog, and answers when it has ended. */
export async function ended<Value>(overlay: HTMLIonModalElement): Promise<Ending<Value>> {
  await overlay.present();
  const { data, role } = await overlay.onWillDismiss<Value | undefined>();
  return { ...(data !== undefined && { value: data }), ...(role !== undefined && { reason: role }) };
}
