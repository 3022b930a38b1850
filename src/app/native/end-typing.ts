/**
 * When the field with the focus is removed, WebKit sends no event that typing has ended. Ionic 9.0.5 would then keep the space
 * for the keyboard.
 */
export function endTyping(): void {
  let field: Node | undefined;
  const changes = new MutationObserver(() => {
    if (field?.isConnected) return;
    changes.disconnect();
    field?.dispatchEvent(new FocusEvent('focusout', { bubbles: true }));
  });
  document.addEventListener('focusin', ({ target }) => {
    field = target as Node;
    changes.observe(document.body, { childList: true, subtree: true });
  });
  document.addEventListener('focusout', () => changes.disconnect());
}
