/**
 * Safari (WebKit 2.50) empties passwords and fields without autocompletion when it brings a page back from its history. The
 * app behind them still has what was typed: they get it back.
 */
export function keepFields(): void {
  let kept: (readonly [field: HTMLInputElement | HTMLTextAreaElement, value: string])[] = [];
  addEventListener('pagehide', () => {
    const fields = document.querySelectorAll<HTMLInputElement | HTMLTextAreaElement>('input, textarea');
    kept = [...fields].map((field) => [field, field.value]);
  });
  addEventListener('pageshow', ({ persisted }) => {
    if (!persisted) return;
    // It empties them after this event.
    setTimeout(() => {
      for (const [field, value] of kept) if (field.value !== value) field.value = value;
    });
  });
}
