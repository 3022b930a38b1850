/**
 * When Safari (WebKit 2.50) brings a page back from its history, it empties passwords and fields without autocompletion. The app
 * still has these texts, so they are put back.
 */
export function keepFields(): void {
  let kept: (readonly [field: HTMLInputElement | HTMLTextAreaElement, value: string])[] = [];
  addEventListener('pagehide', () => {
    const fields = document.querySelectorAll<HTMLInputElement | HTMLTextAreaElement>('input, textarea');
    kept = [...fields].map((field) => [field, field.value]);
  });
  addEventListener('pageshow', ({ persisted }) => {
    if (!persisted) return;
    // Safari empties the fields after this event.
    setTimeout(() => {
      for (const [field, value] of kept) if (field.value !== value) field.value = value;
    });
  });
}
