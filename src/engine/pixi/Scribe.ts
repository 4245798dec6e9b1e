import type { FontFile } from './fontFiles';
import { LetterBrush, type Print, type Strip } from './LetterBrush';
import type { LetterTask } from './letterWorker';

/** So many frames without an answer, and the worker counts as lost. Of a busy page, time says nothing: it hears late. */
const PATIENCE = 180;

/**
 * Has letters drawn by a worker: a new screen has hundreds, which would hold the page for several frames. It isn't the one
 * of `Courier`, where they would wait for pictures. Where there is none, the page draws them itself.
 */
export class Scribe {
  private worker = this.hire();
  /** Number of letters in each strip that the worker hasn't finished. */
  private readonly unanswered = new Map<number, number>();
  /** Number of frames since the worker last answered. */
  private silence = 0;
  /** The page's own. */
  private brush: LetterBrush | null = null;

  /** `lose` is called when the worker is lost: all strips have to be drawn again, since some may still lack late letters. */
  constructor(
    private readonly take: (print: Print) => void,
    private readonly lose: () => void,
  ) {}

  /** The page itself has them already. */
  addFonts(files: readonly FontFile[]): void {
    this.tell({ files });
  }

  draw(strip: Strip): void {
    if (this.worker) {
      this.unanswered.set(strip.id, strip.letters.length);
      return this.tell({ id: strip.id, letters: strip.letters }); // without what only the page needs
    }
    this.brush ??= new LetterBrush(
      document.createElement('canvas').getContext('2d', { willReadFrequently: true })!,
      document.fonts,
      this.take,
    );
    this.brush.draw(strip);
  }

  /** Number of letters that the worker hasn't drawn yet. Those whose font isn't there don't count. */
  get awaited(): number {
    let sum = 0;
    for (const letters of this.unanswered.values()) sum += letters;
    return sum;
  }

  /** In each frame. */
  watch(): void {
    this.silence = this.unanswered.size ? this.silence + 1 : 0;
    if (this.silence > PATIENCE) this.dismiss();
  }

  private tell(task: LetterTask): void {
    this.worker?.postMessage(task);
  }

  private hire(): Worker | null {
    try {
      const worker = new Worker(new URL('./letterWorker.ts', import.meta.url), { type: 'module' });
      worker.onmessage = ({ data }: MessageEvent<Print>) => {
        this.silence = 0;
        this.unanswered.delete(data.id);
        this.take(data);
      };
      worker.onerror = (event) => {
        event.preventDefault();
        this.dismiss();
      };
      return worker;
    } catch {
      return null;
    }
  }

  private dismiss(): void {
    this.worker?.terminate();
    this.worker = null;
    this.unanswered.clear();
    this.lose();
  }
}
