import { inject, Injector, Signal, signal, Type } from '@angular/core';
import { IonModalToken, ModalController, ModalOptions } from '@ionic/angular';

import { isAnyComing, openOverlays, OverlayElement } from '../helpers/pages/open-overlays';
import { focusFirst, rememberFocus } from '../helpers/pages/remember-focus';

/** What the inputs of a component can be set to before it starts. */
export type Inputs<Component> = {
  [Name in keyof Component]?: Component[Name] extends Signal<infer Value> ? Value : never;
};

export interface OverlayOptions {
  /** What a screen reader calls it. */
  readonly label: string;
  /** A change of screen closes it: sheets unless they say no, dialogs only if they say yes. */
  readonly registered?: boolean;
  /** Neither a tap beside it nor the Escape key closes it. */
  readonly static?: boolean;
  readonly cssClass?: string;
  /** What the app itself has to say. It stays also when all others are closed. */
  readonly ofApp?: boolean;
  /** Nothing closes it: the member has to do what it says. */
  readonly final?: boolean;
}

/** What was last sent to be saved in a sheet or dialog. */
const savings = new WeakMap<HTMLElement, Promise<unknown>>();

/** In the content of a sheet or dialog: `protected readonly dialog = injectOverlay<string>()`. */
export function injectOverlay<Value = never>() {
  const overlay = inject(IonModalToken);
  const close = (value?: Value) => void overlay.dismiss(value);
  return {
    close,
    /** Closes it with what has been saved. The member may close it before: its opener gets the same answer, once it is there. */
    closeWith: async (saving: Promise<Value>): Promise<void> => {
      savings.set(overlay, saving);
      close(await saving);
    },
  };
}

/** In the content of a sheet or dialog: runs once it shows. Before that, nothing in it takes the focus. */
export function whenShown(run: () => void): void {
  inject(IonModalToken).addEventListener('ionModalDidPresent', run, { once: true });
}

// Ionic 9.0.5 shows the page to screen readers again, and lets it scroll, once the last open overlay goes. It takes one that
// is still on its way out for an open one, so that of two which go together neither would be the last.
for (const event of ['ionModalWillDismiss', 'ionAlertWillDismiss']) {
  document.addEventListener(event, ({ target }) => Object.assign(target as Element, { focusTrap: false }));
}

// In Ionic 9.0.5, the list of a select field has a heading and no name.
document.addEventListener('ionModalWillPresent', ({ target }) => {
  const sheet = target as HTMLElement;
  const heading = sheet.querySelector<HTMLElement & { header?: string }>('ion-select-modal')?.header;
  if (heading) sheet.shadowRoot?.querySelector('[role=dialog]')?.setAttribute('aria-label', heading);
});

/** The class of what a change of screen leaves open. */
const STAYS = 'stays';

document.addEventListener(
  'keydown',
  (event) => {
    // Ionic 9.0.5 would close what lies below.
    if (event.key === 'Escape' && isAnyComing()) event.stopImmediatePropagation();
    const topmost = event.key === 'Tab' ? openOverlays().at(-1) : undefined;
    if (!topmost) return;
    // It keeps the focus only where something else on the page could take it.
    const keepFocus = ({ relatedTarget }: FocusEvent) => {
      if (!relatedTarget) queueMicrotask(() => focusFirst(topmost));
    };
    document.addEventListener('focusout', keepFocus);
    setTimeout(() => document.removeEventListener('focusout', keepFocus));
  },
  true,
);

const areAnyOpen = signal(false);

for (const kind of ['Alert', 'Modal', 'Popover']) {
  document.addEventListener(`ion${kind}WillPresent`, () => areAnyOpen.set(true));
  document.addEventListener(`ion${kind}WillDismiss`, ({ target }) =>
    areAnyOpen.set(openOverlays().some((overlay) => overlay !== target)),
  );
}

/** Before a change of screen. */
export function closeOverlays(): void {
  // Nobody waits any more for what the next screen was to be.
  for (const waiting of document.querySelectorAll<OverlayElement>('ion-loading')) void waiting.dismiss();
  for (const overlay of openOverlays()) if (!overlay.classList.contains(STAYS)) void overlay.dismiss();
}

/** Ends an open sheet or dialog from outside. */
export type End = () => void;

/** What the openers of sheets and of dialogs have in common. */
export abstract class Overlays {
  /** For functions beside a sheet or dialog that can do their work without opening it. */
  readonly injector = inject(Injector);
  /** Sheets, dialogs, questions or lists: what stands around the page can't be used then. */
  readonly areAnyOpen = areAnyOpen.asReadonly();

  private readonly modals = inject(ModalController);
  private readonly coming = new Set<Type<unknown>>();
  private readonly opened = new Set<End>();
  private readonly registered = new Set<End>();

  /**
   * Answers what it was closed with: `const name: string | undefined = await sheets.open(…)`. A second tap opens nothing
   * while the same is still on its way onto the screen.
   */
  async open<Value = unknown, Component = unknown>(
    component: Type<Component>,
    inputs: Inputs<Component>,
    options: OverlayOptions,
  ): Promise<Value | undefined> {
    if (this.coming.has(component)) return undefined;
    this.coming.add(component);
    const giveFocusBack = rememberFocus();
    const coming = this.present<Value, Component>(component, inputs, options);
    const shown = await coming.finally(() => this.coming.delete(component));
    void shown?.gone.then(giveFocusBack);
    return shown?.ending;
  }

  /** Ends all that members have opened, also what a change of screen leaves open. */
  closeAll(): void {
    for (const end of this.opened) end();
  }

  protected abstract readonly registersAll: boolean;
  protected abstract look(
    options: OverlayOptions,
  ): Omit<ModalOptions, 'component' | 'cssClass'> & { cssClass: string[] };
  protected abstract register(topmost: End | undefined): void;

  /** Undefined when the screen has changed before it was there. */
  private async present<Value, Component>(
    component: Type<Component>,
    inputs: Inputs<Component>,
    options: OverlayOptions,
  ) {
    const isRegistered = options.registered ?? this.registersAll;
    const { cssClass, ...look } = this.look(options);
    const coming = this.modals.create({
      component,
      componentProps: inputs,
      htmlAttributes: { 'aria-label': options.label },
      backdropDismiss: !options.static,
      canDismiss: !options.final,
      cssClass: [...cssClass, options.cssClass ?? '', isRegistered ? '' : STAYS],
      ...look,
    });
    const ended = new AbortController();
    const end = () => {
      this.forget(end);
      ended.abort();
      void coming.then((overlay) => overlay.dismiss());
    };
    if (!options.ofApp) this.opened.add(end);
    if (isRegistered) {
      this.registered.add(end);
      this.register(end);
    }
    const overlay = await coming;
    if (ended.signal.aborted) {
      overlay.remove();
      return undefined;
    }
    const ending = overlay.onWillDismiss<Value | undefined>().then(({ data }) => {
      this.forget(end);
      return data ?? (savings.get(overlay)?.catch(() => undefined) as Promise<Value> | undefined);
    });
    await overlay.present();
    letHandleClose(overlay);
    return { ending, gone: overlay.onDidDismiss() };
  }

  /** What lay below it is the topmost again. */
  private forget(end: End): void {
    this.opened.delete(end);
    if (this.registered.delete(end)) this.register([...this.registered].at(-1));
  }
}

/** Screen readers can't drag a sheet down. In Ionic 9.0.5 its handle is a button for them that does nothing. */
function letHandleClose(sheet: HTMLIonModalElement): void {
  const handle = sheet.shadowRoot?.querySelector<HTMLElement>('.modal-handle');
  if (!handle) return;
  handle.setAttribute('aria-label', 'Close');
  // A mouse that has pulled it clicks as well when it lets go.
  let isPulled = false;
  handle.addEventListener('pointerdown', () => (isPulled = false));
  sheet.addEventListener('ionDragStart', () => (isPulled = true));
  handle.addEventListener('click', ({ detail }) => {
    if (!detail || !isPulled) void sheet.dismiss();
  });
  if (sheet.querySelector('[aria-label=Close]')) handle.setAttribute('aria-hidden', 'true');
}
