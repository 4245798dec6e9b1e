export interface Order {
  readonly url: string;
  /** How to make a picture of it. Without this, its bytes are wanted. */
  readonly picture?: ImageBitmapOptions;
}

export async function fetchFile({ url, picture }: Order): Promise<ArrayBuffer | ImageBitmap> {
  const answer = await fetch(url);
  if (!answer.ok) throw new Error(`${url} answered ${answer.status}.`);
  return picture ? paint(await createImageBitmap(await answer.blob(), picture)) : answer.arrayBuffer();
}

/** Brings a picture to the graphics card already here, so that the page has only to name it. */
function paint(picture: ImageBitmap): ImageBitmap {
  const brush = globalThis.OffscreenCanvas && new OffscreenCanvas(picture.width, picture.height).getContext('2d');
  if (!brush) return picture; // older browsers
  brush.drawImage(picture, 0, 0);
  picture.close();
  return brush.canvas.transferToImageBitmap();
}
