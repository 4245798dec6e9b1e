import { fetchFile, type Order } from './fetchFile';

/** Runs beside the page: see `Courier`. */
const page = self as {
  onmessage: (event: MessageEvent<readonly { readonly id: number; readonly order: Order }[]>) => void;
  postMessage(answer: object, transfer?: Transferable[]): void;
};

page.onmessage = ({ data }) => {
  for (const { id, order } of data)
    fetchFile(order)
      .then((file) => page.postMessage({ id, file }, file instanceof Map ? [] : [file as ArrayBuffer | ImageBitmap]))
      .catch((error: unknown) => page.postMessage({ id, error: String(error) })); // also of what can't be sent
};
