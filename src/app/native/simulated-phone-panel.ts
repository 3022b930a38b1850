/*
 * Builds a small control panel over the page, with which a person plays the phone's part. A table
 * of rows describes titles, text fields and actions; each row becomes an element whose buttons
 * call the phone's controls with the text of the field. Below the rows, a log lists the calls that
 * arrive through the observable. Everything sits in a shadow root, apart from the page's own
 * styles.
 */
import { Observable } from 'rxjs';

import { environment } from '../../environments/environment';
import { PhoneCall, PhoneControls } from './phone-controls';

interface Row {
  readonly title: string;
  /** The text that the row's field starts with. Without it, the row has no field. */
  readonly text?: string;
  /**
   * By the label of its button, what a click does. The field's text is passed to each action, and
   * those that don't need it ignore it.
   */
  readonly actions: Readonly<Record<string, (text: string) => void>>;
}

/** A round button at the edge of the screen, which opens the controls of the simulated phone. */
export function showPanel(phone: PhoneControls, calls: Observable<PhoneCall>): void {
  // The order matters: the reload discards this page with its phone, so the wishes for the next
  // start must be stored before it.
  const restart = (start: Parameters<PhoneControls['prepareStart']>[0]): void => {
    phone.prepareStart(start);
    location.reload();
  };
  const message = (path: string): object => ({ title: 'Lumavo', message: 'Have a look at this.', action_url: path });
  // Serves both the "Grant" and the "Refuse" row, which differ in this one value.
  const permissions = (isGranted: boolean): Row['actions'] => ({
    Push: () => phone.setPermission('push', isGranted),
    SMS: () => phone.setPermission('sms', isGranted),
    Camera: () => phone.setPermission('camera', isGranted),
  });
  const rows: Row[] = [
    {
      title: 'Phone',
      actions: { Back: () => phone.pressBack(), Pause: () => phone.pause(), Resume: () => phone.resume() },
    },
    { title: 'Network', actions: { Lose: () => phone.loseNetwork(), Find: () => phone.findNetwork() } },
    {
      title: 'Push',
      text: '/notifications',
      actions: { Receive: (path) => phone.receivePush(message(path)), Tap: (path) => phone.tapPush(message(path)) },
    },
    {
      title: 'Link',
      text: `${environment.publicSiteUrl}/event?e=1`,
      actions: { Follow: (link) => phone.followLink(link), 'Start by it': (openingLink) => restart({ openingLink }) },
    },
    { title: 'Push token', text: 'another-token', actions: { Refresh: (token) => phone.refreshPushToken(token) } },
    { title: 'Version', text: '', actions: { Install: (code) => phone.setVersionCode(code) } },
    { title: 'Grant', actions: permissions(true) },
    { title: 'Refuse', actions: permissions(false) },
    {
      title: 'Ready',
      actions: { 'Start unready': () => restart({ isReadyHeld: true }), 'Become ready': () => phone.becomeReady() },
    },
  ];

  const host = document.createElement('div');
  // The style sheet below has bare selectors such as "button" and "input". The shadow root keeps
  // them from restyling the app, and keeps the app's selectors from matching the panel.
  const root = host.attachShadow({ mode: 'open' });
  const panel = element('section', { ariaLabel: 'Simulated phone', hidden: true });
  const log = element('ol', {});
  const opener = element('button', { ariaLabel: 'Simulated phone', textContent: '⋮', className: 'opener' });
  opener.addEventListener('click', () => (panel.hidden = !panel.hidden));
  panel.append(...rows.map(rowElement), log);
  root.append(element('style', { textContent: styles }), opener, panel);
  document.body.append(host);

  // The newest call comes first. A call of scanCode without arguments shows its name alone; an
  // argument that JSON can't express, such as undefined, leaves a gap between the commas.
  calls.subscribe(({ name, arguments: values }) => {
    const details = values.map((value) => JSON.stringify(value)).join(', ');
    log.prepend(element('li', { textContent: `${name} ${details}` }));
  });
}

function rowElement({ title, text, actions }: Row): HTMLElement {
  const row = element('div', { className: 'row' });
  // A row without text gets a field too, hidden and empty, so that the buttons can read its value
  // in the same way. The test is for undefined, since the empty text of "Version" stands for a
  // visible, empty field.
  const field = element('input', { value: text ?? '', ariaLabel: title, hidden: text === undefined });
  const buttons = Object.entries(actions).map(([name, act]) => {
    const button = element('button', { textContent: name });
    // The field is read at the click, so what has been typed since counts.
    button.addEventListener('click', () => act(field.value));
    return button;
  });
  row.append(element('span', { textContent: title }), field, ...buttons);
  return row;
}

function element<Name extends keyof HTMLElementTagNameMap>(
  name: Name,
  properties: Partial<HTMLElementTagNameMap[Name]>,
): HTMLElementTagNameMap[Name] {
  // Sets properties, not attributes, which is why textContent and hidden work here. Object.assign
  // returns the element itself.
  return Object.assign(document.createElement(name), properties);
}

/**
 * The host covers the whole screen but lets touches through to the app; the opener and the panel
 * take them back with "pointer-events: auto".
 */
const styles = `
  :host { position: fixed; inset: 0; z-index: 2147483001; pointer-events: none; font: 13px/1.3 system-ui, sans-serif; }
  [hidden] { display: none !important; }
  button { border: 0; border-radius: 8px; padding: 0 12px; min-height: 32px; background: #eceff1; color: #263238;
    font: inherit; font-weight: 600; }
  button:active { background: #cfd8dc; }
  .opener { position: absolute; right: 4px; top: 30%; width: 32px; height: 32px; border-radius: 50%; padding: 0;
    background: rgb(38 50 56 / 55%); color: white; font-size: 18px; pointer-events: auto; }
  section { position: absolute; left: 8px; right: 8px; bottom: 8px; max-height: 55%; overflow-y: auto; padding: 12px;
    box-sizing: border-box; border-radius: 16px; background: white; color: #263238; box-shadow: 0 4px 24px #0005;
    pointer-events: auto; }
  .row { display: flex; gap: 6px; align-items: center; margin-bottom: 6px; }
  span { width: 76px; flex: none; color: #546e7a; }
  input { flex: 1; min-width: 0; min-height: 30px; box-sizing: border-box; border: 1px solid #cfd8dc; border-radius: 8px;
    padding: 0 8px; font: inherit; }
  ol { margin: 10px 0 0; padding: 8px 0 0; border-top: 1px solid #eceff1; list-style: none;
    font: 11px/1.5 ui-monospace, monospace; overflow-wrap: anywhere; }
`;
