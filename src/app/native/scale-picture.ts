/*
 * Turns a picked picture into a JPEG that keeps its proportions within the limits, and takes data
 * addresses apart into bare base64 text or a blob.
 */
import { PickedPicture, PictureLimits } from './phone';

export async function scalePicture(file: Blob, limits: PictureLimits): Promise<PickedPicture> {
  const picture = await createImageBitmap(file);
  const { width = Infinity, height = Infinity } = limits;
  // The 1 keeps small pictures from growing. A picture of 4000 × 3000 with a width limit of 1000
  // and no height limit gets 0.25, so 1000 × 750.
  const scale = Math.min(1, width / picture.width, height / picture.height);

  const canvas = document.createElement('canvas');
  // A very narrow picture could round to 0, and a canvas without area yields no picture.
  canvas.width = Math.max(1, Math.round(picture.width * scale));
  canvas.height = Math.max(1, Math.round(picture.height * scale));
  const drawing = canvas.getContext('2d');
  if (!drawing) throw new Error('The picture could not be scaled.');
  // JPEG has no transparency: without a white ground, transparent parts would turn black.
  drawing.fillStyle = 'white';
  drawing.fillRect(0, 0, canvas.width, canvas.height);
  drawing.drawImage(picture, 0, 0, canvas.width, canvas.height);
  return { data: base64Of(canvas.toDataURL('image/jpeg', limits.quality / 100)) };
}

export function base64Of(dataAddress: string): string {
  return dataAddress.slice(dataAddress.indexOf(',') + 1);
}

export function blobOf(dataAddress: string): Blob {
  // An address of another form gives an empty blob without a type.
  const [, type, data = ''] = /^data:(.*?);base64,(.*)$/s.exec(dataAddress) ?? [];
  return new Blob([Uint8Array.from(atob(data), (byte) => byte.charCodeAt(0))], { type });
}
