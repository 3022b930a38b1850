/** The address of a file in the folder `media/`. */
export function media(file: string): string {
  return `/stand-in/media/${file}`;
}
