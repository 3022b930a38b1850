const LONGEST = 67;

/** Lists of what was bought or saved cut long titles. */
export function shortTitle(title: string | null | undefined): string {
  if (!title) return '';
  return title.length > LONGEST ? `${title.slice(0, LONGEST)}..` : title;
}
