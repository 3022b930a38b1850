/**
 * WebKit says nothing when the field that has the focus goes with its form. Ionic 9.0.5 then keeps the room that it has made for
 * the keyboard.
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
