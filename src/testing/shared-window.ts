// Files of tests share one window: what one has stored or left open must not reach the next.
beforeEach(() => {
  localStorage.clear();
  sessionStorage.clear();
});
afterEach(() => document.querySelectorAll('ion-modal').forEach((overlay) => overlay.remove()));
