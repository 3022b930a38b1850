/**
 * A button that is disabled loses the focus, and who works with the keyboard their place: this remembers the one in use.
 * What it answers gives the focus back, unless something else has it by then.
 */
export function rememberFocus(): () => void {
  let element = document.activeElement;
  // Also the button within a control of the kit.
  while (element?.shadowRoot?.activeElement) element = element.shadowRoot.activeElement;
  return () => {
    if (element instanceof HTMLButtonElement && document.activeElement === document.body) element.focus();
  };
}
