import type { Texts } from '../assets/archive';
import { type Drawn, type Fetched, fetchFile, type Order, SILENT } from './fetchFile';

interface Errand {
  readonly order: Order;
  readonly resolve: (file: Fetched | Promise<Fetched>) => void;
  readonly reject: (error: Error) => void;
}

interface Answer {
  readonly id: number;
  readonly file?: Fetched;
  readonly error?: string;
}

/** Nobody could ask again for whoever stands in the world: that is done for him. */
const FIGURE = /\/mapThing\/.+\//;
const PAUSE_MS = 20_000;

/**
 * Fetches files and decodes pictures in a worker. Each request costs the thread that sends it a millisecond or more,
 * and a land needs hundreds. Where there are no workers, the page does it itself.
 */
export class Courier {
  private worker = this.hire();
  private readonly errands = new Map<number, Errand>();
  private count = 0;
  /** They leave together at the end of the turn: each message wakes the worker. */
  private readonly leaving: { readonly id: number; readonly order: Order }[] = [];

  get isBusy(): boolean {
    return this.errands.size > 0;
  }

  bytes(url: string): Promise<ArrayBuffer> {
    return this.send({ url }) as Promise<ArrayBuffer>;
  }
  picture(order: Order): Promise<Drawn> {
    return this.send(order) as Promise<Drawn>;
  }

  archive(url: string): Promise<Texts> {
    return this.send({ url, isArchive: true }) as Promise<Texts>;
  }

  private send(relative: Order): Promise<Fetched> {
    const order = { ...relative, url: new URL(relative.url, location.href).href }; // the worker has another address
    if (!this.worker) return fetchFile(order);
    const id = ++this.count;
    if (!this.leaving.length) queueMicrotask(() => this.worker?.postMessage(this.leaving.splice(0)));
    this.leaving.push({ id, order });
    return new Promise((resolve, reject) => this.errands.set(id, { order, resolve, reject }));
  }

  private hire(): Worker | null {
    try {
      const worker = new Worker(new URL('./fetchWorker.ts', import.meta.url), { type: 'module' });
      worker.onmessage = ({ data }: MessageEvent<Answer>) => this.take(data);
      worker.onerror = (event) => {
        event.preventDefault();
        this.dismiss();
      };
      return worker;
    } catch {
      return null;
    }
  }

  private take({ id, file, error }: Answer): void {
    const errand = this.errands.get(id);
    this.errands.delete(id);
    if (file) errand?.resolve(file);
    else if (errand && FIGURE.test(errand.order.url) && error?.includes(SILENT))
      setTimeout(() => errand.resolve(this.send(errand.order)), PAUSE_MS);
    else errand?.reject(new Error(error));
  }

  /** It couldn't be started. */
  private dismiss(): void {
    this.worker?.terminate();
    this.worker = null;
    for (const { order, resolve } of this.errands.values()) resolve(fetchFile(order));
    this.errands.clear();
  }
}
