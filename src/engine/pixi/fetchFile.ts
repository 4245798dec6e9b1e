export interface Order {
  readonly url: string;
  /** How to make a picture of it. Without this, its bytes are wanted. */
  readonly picture?: ImageBitmapOptions;
}

export async function fetchFile({ url, picture }: Order): Promise<ArrayBuffer | ImageBitmap> {
  const answer = await fetch(url);
  if (!answer.ok) throw new Error(`${url} answered ${answer.status}.`);
  return picture ? createImageBitmap(await answer.blob(), picture) : answer.arrayBuffer();
}
