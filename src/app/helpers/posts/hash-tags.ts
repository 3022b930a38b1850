/** The tags of a post or channel. They come as one text, separated by commas, and get a "#" in front. */
export function hashTags(tags: string | null | undefined): string[] {
  return (tags ?? '')
    .split(',')
    .map((tag) => tag.trim())
    .filter(Boolean)
    .map((tag) => `#${tag}`);
}
