const NAMES = ['marketplace_upcomingposts', 'marketplace_SuggestedCommunities'] as const;

/** Copies of what the marketplace has last shown the member. Nothing in the app reads them: they are for code outside of it. */
export const marketCopies = {
  keep(name: (typeof NAMES)[number], rows: readonly unknown[]): void {
    sessionStorage.setItem(name, JSON.stringify(rows));
  },

  remove(name: (typeof NAMES)[number]): void {
    sessionStorage.removeItem(name);
  },

  clear(): void {
    NAMES.forEach((name) => this.remove(name));
  },
};
