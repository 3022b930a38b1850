// Files of tests share one window: what one has stored must not sign somebody in for the next.
beforeEach(() => {
  localStorage.clear();
  sessionStorage.clear();
});
