import { type Texts, unpack } from '../assets/archive';

/** Red, green, blue and opacity, the colours multiplied by the opacity. */
export interface Pixels {
  readonly data: Uint8ClampedArray;
  readonly width: number;
  readonly height: number;
}
export type Drawn = ImageBitmap | Pixels;
export type Fetched = ArrayBuffer | Drawn | Texts;

export interface Order {
  readonly url: string;
  /** How to make a picture of it. Without this, its bytes are wanted. */
  readonly picture?: ImageBitmapOptions;
  /** How much of the picture's width and height to keep. */
  readonly share?: number;
  /** Unpack its texts. */
  readonly isArchive?: true;
}

export async function fetchFile({ url, picture, share = 1, isArchive }: Order): Promise<Fetched> {
  if (picture) {
    const file = (await download(url, 'blob')) as Blob;
    const bitmap = await (share < 1 ? shrinkInTurn(file, share, picture) : createImageBitmap(file, picture));
    return picture.premultiplyAlpha === 'none' ? bitmap : read(bitmap);
  }
  const bytes = (await download(url, 'arraybuffer')) as ArrayBuffer;
  return isArchive ? unpack(new Uint8Array(bytes)) : bytes;
}

/** So many seconds in which no file at all gets a byte: nothing will come. Most files only wait for their turn. */
const LONGEST_SILENCE = 20;
/** What the error says then. */
export const SILENT = "doesn't come";
/** Of all files, so far. */
let pieces = 0;

/** A file that got no answer is asked for once more. If that fails, too, the first `failure` counts. */
function download(url: string, type: XMLHttpRequestResponseType, failure?: Error): Promise<unknown> {
  return new Promise((resolve, reject) => {
    const request = new XMLHttpRequest(); // it tells of each piece, at no cost
    let heard = pieces;
    let silence = 0;
    const watch = setInterval(() => {
      silence = heard === pieces ? silence + 1 : 0;
      heard = pieces;
      if (silence === LONGEST_SILENCE) request.abort();
    }, 1000);
    request.onprogress = () => pieces++;
    request.onloadend = () => {
      clearInterval(watch);
      if (request.status === 200) return resolve(request.response);
      const why = new Error(`${url} ${silence === LONGEST_SILENCE ? SILENT : `answered ${request.status}`}.`);
      if (request.status || failure) reject(failure ?? why);
      else resolve(download(url, type, why));
    };
    request.open('GET', url);
    request.responseType = type;
    request.send();
  });
}

let turn: Promise<unknown> = Promise.resolve();

/** These are large: several at once would take the processor away from the page, which draws meanwhile. */
function shrinkInTurn(file: Blob, share: number, options: ImageBitmapOptions): Promise<ImageBitmap> {
  const picture = turn.then(() => shrink(file, share, options));
  turn = picture.catch(() => {}); // whoever asked for it hears of it
  return picture;
}

async function shrink(file: Blob, share: number, options: ImageBitmapOptions): Promise<ImageBitmap> {
  const picture = await createImageBitmap(file, options);
  const [resizeWidth, resizeHeight] = [picture.width, picture.height].map((side) => Math.ceil(side * share));
  const small = await createImageBitmap(picture, { ...options, resizeWidth, resizeHeight, resizeQuality: 'high' });
  picture.close();
  return small;
}

/** The graphics card takes bare pixels many times faster than a picture: nobody has to draw it once more. */
function read(picture: ImageBitmap): Drawn {
  const { width, height } = picture;
  const brush = globalThis.OffscreenCanvas && new OffscreenCanvas(width, height).getContext('2d', READ);
  if (!brush) return picture; // older browsers
  brush.drawImage(picture, 0, 0);
  picture.close();
  const { data } = brush.getImageData(0, 0, width, height);
  multiply(data);
  return { data, width, height };
}
const READ = { willReadFrequently: true } as const;

function multiply(data: Uint8ClampedArray): void {
  for (let i = 3; i < data.length; i += 4) {
    const alpha = data[i]!;
    if (alpha === 0 || alpha === 255) continue;
    for (let channel = i - 3; channel < i; channel++) data[channel] = (data[channel]! * alpha) / 255;
  }
}
