import { type Drawn, fetchFile, type Order } from './fetchFile';

/** Runs beside the page: see `Courier`. */
const page = self as {
  onmessage: (event: MessageEvent<readonly { readonly id: number; readonly order: Order }[]>) => void;
  postMessage(answer: object, transfer?: Transferable[]): void;
};

/** So many come to the page in each frame: more would be felt. */
const PICTURES_A_FRAME = 4;
const FRAME_MS = 16;
const pictures: { readonly id: number; readonly file: Drawn }[] = [];
let isHanding = false;

async function handOver(): Promise<void> {
  if (isHanding) return;
  isHanding = true;
  while (pictures.length) {
    for (const answer of pictures.splice(0, PICTURES_A_FRAME)) {
      const { file } = answer;
      page.postMessage(answer, ['data' in file ? file.data.buffer : file]);
    }
    await new Promise((resolve) => setTimeout(resolve, FRAME_MS));
  }
  isHanding = false;
}

page.onmessage = ({ data }) => {
  for (const { id, order } of data)
    fetchFile(order)
      .then((file) => {
        if (!('width' in file)) return page.postMessage({ id, file }, file instanceof ArrayBuffer ? [file] : []);
        pictures.push({ id, file });
        void handOver();
      })
      .catch((error: unknown) => page.postMessage({ id, error: String(error) })); // also of what can't be sent
};
