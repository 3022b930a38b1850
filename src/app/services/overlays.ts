import { inject, Injector, Signal, signal, Type } from '@angular/core';
import { IonModalToken, ModalController, ModalOptions } from '@ionic/angular';

import { isAnyComing, openOverlays, OverlayElement } from '../helpers/pages/open-overlays';
import { focusFirst, rememberFocus } from '../helpers/pages/remember-focus';

/** The inputs of a component, and the values that they can start with. */
export type Inputs<Component> = {
  [Name in keyof Component]?: Component[Name] extends Signal<infer Value> ? Value : never;
};

export interface OverlayOptions {
  /** The name that screen readers read. */
  readonly label: string;
  /** Whether a change of screen closes it. If missing, sheets are closed, and dialogs stay. */
  readonly registered?: boolean;
  /** Whether a tap beside it and the Escape key are ignored. */
  readonly static?: boolean;
  readonly cssClass?: string;
  /** For messages of the app itself: they stay when all others are closed. */
  readonly ofApp?: boolean;
  /** For messages that the member can't close, but has to follow. */
  readonly final?: boolean;
}

/** The last request that was sent to save something, for each sheet or dialog. */
const savings = new WeakMap<HTMLElement, Promise<unknown>>();

/**
 * For the content of a sheet or dialog, which can close itself by this: `protected readonly dialog = injectOverlay<string>()`.
 */
export function injectOverlay<Value = never>() {
  const overlay = inject(IonModalToken);
  const close = (value?: Value) => void overlay.dismiss(value);
  return {
    close,
    /**
     * Waits for the request, and closes the overlay with its answer. If the member closes it before that, the opener still gets
     * this answer.
     */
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

// When the last overlay closes, Ionic 9.0.5 shows the page to screen readers again, and lets it scroll. It also counts overlays
// that are just closing. So of two that close together, none would be the last.
for (const event of ['ionModalWillDismiss', 'ionAlertWillDismiss']) {
  document.addEventListener(event, ({ target }) => Object.assign(target as Element, { focusTrap: false }));
}

// In Ionic 9.0.5, the list of a select field has a heading, but no name for screen readers.
document.addEventListener('ionModalWillPresent', ({ target }) => {
  const sheet = target as HTMLElement;
  const heading = sheet.querySelector<HTMLElement & { header?: string }>('ion-select-modal')?.header;
  if (heading) sheet.shadowRoot?.querySelector('[role=dialog]')?.setAttribute('aria-label', heading);
});

/** Overlays with this class stay open when the screen changes. */
const STAYS = 'stays';

document.addEventListener(
  'keydown',
  (event) => {
    // While a new overlay is coming, Ionic 9.0.5 would close the one below it.
    if (event.key === 'Escape' && isAnyComing()) event.stopImmediatePropagation();
    const topmost = event.key === 'Tab' ? openOverlays().at(-1) : undefined;
    if (!topmost) return;
    // Ionic only brings the focus back if Tab leads to something else on the page. If Tab leads out of the page, this does.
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

/** Closes what lies over the page, before the screen changes. */
export function closeOverlays(): void {
  // The loading signs of the old screen are not needed any more.
  for (const waiting of document.querySelectorAll<OverlayElement>('ion-loading')) void waiting.dismiss();
  for (const overlay of openOverlays()) if (!overlay.classList.contains(STAYS)) void overlay.dismiss();
}

/** Closes a sheet or dialog from outside. */
export type End = () => void;

/** What the services for sheets and for dialogs have in common. */
export abstract class Overlays {
  /** For functions that open a sheet or dialog, but may find out that it is not needed. */
  readonly injector = inject(Injector);
  /** Whether any sheet, dialog, question or list is open. Then the bars around the page can't be used. */
  readonly areAnyOpen = areAnyOpen.asReadonly();

  private readonly modals = inject(ModalController);
  private readonly coming = new Set<Type<unknown>>();
  private readonly opened = new Set<End>();
  private readonly registered = new Set<End>();

  /**
   * Opens it, and answers the value with which it is closed: `const name: string | undefined = await sheets.open(…)`. While it is
   * on its way, a second tap opens nothing.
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

  /** Answers undefined if the screen has changed before the overlay was ready. */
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

  /** The overlay below becomes the topmost. */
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
