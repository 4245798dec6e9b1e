import { type Texts, unpack } from '../assets/archive';

export type Fetched = ArrayBuffer | ImageBitmap | Texts;

export interface Order {
  readonly url: string;
  /** How to make a picture of it. Without this, its bytes are wanted. */
  readonly picture?: ImageBitmapOptions;
  /** Unpack its texts. */
  readonly isArchive?: true;
}

export async function fetchFile({ url, picture, isArchive }: Order): Promise<Fetched> {
  const answer = await fetch(url);
  if (!answer.ok) throw new Error(`${url} answered ${answer.status}.`);
  if (picture) {
    const bitmap = await createImageBitmap(await answer.blob(), picture);
    return picture.premultiplyAlpha === 'none' ? bitmap : paint(bitmap);
  }
  const bytes = await answer.arrayBuffer();
  return isArchive ? unpack(new Uint8Array(bytes)) : bytes;
}

/** Brings a picture to the graphics card already here, so that the page has only to name it. It premultiplies. */
function paint(picture: ImageBitmap): ImageBitmap {
  const brush = globalThis.OffscreenCanvas && new OffscreenCanvas(picture.width, picture.height).getContext('2d');
  if (!brush) return picture; // older browsers
  brush.drawImage(picture, 0, 0);
  picture.close();
  return brush.canvas.transferToImageBitmap();
}
