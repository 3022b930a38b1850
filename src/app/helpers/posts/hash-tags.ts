/** The tags of a post or channel, which come separated by commas, each with "#" before it. */
export function hashTags(tags: string | null | undefined): string[] {
  return (tags ?? '')
    .split(',')
    .map((tag) => tag.trim())
    .filter(Boolean)
    .map((tag) => `#${tag}`);
}
