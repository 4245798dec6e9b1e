import { Texture } from 'pixi.js';
import type { Texts } from '../assets/archive';
import type { AssetSource, Picture } from '../assets/source';
import { stage } from '../node/Stage';
import type { Prefab } from '../prefab/prefab';
import { Courier } from './Courier';
import { PictureSource } from './PictureSource';

type Prefabs = Readonly<Record<string, () => Promise<unknown>>>;

/** Between two files of the same screen the line is free for a moment. */
const IDLE_LOOKS = 3;
const LOOK_MS = 100;
/** A file that never comes doesn't keep the game silent. */
const MOST_LOOKS = 300;

/** Files from the page's server, below `/assets/`. Bundles with an address of their own may lie elsewhere. */
export class PageSource implements AssetSource {
  private readonly courier = new Courier();
  /** Prefabs on their way. */
  private opening = 0;

  /** `prefabs` are the loaders of prefab files by their place in the project. `loadOther` loads what isn't among them. */
  constructor(
    private readonly prefabs: Prefabs,
    private readonly loadOther?: (path: string) => Promise<unknown>,
  ) {}

  async files(address: string, version: string | null): Promise<readonly string[]> {
    const url = `${urlOf(address)}/files.json${version ? `?v=${encodeURIComponent(version)}` : ''}`;
    return JSON.parse(new TextDecoder().decode(await this.courier.bytes(url))) as string[];
  }

  async bytes(address: string, file: string): Promise<Uint8Array> {
    return new Uint8Array(await this.courier.bytes(`${urlOf(address)}/${file}`));
  }

  archive(address: string, file: string): Promise<Texts> {
    return this.courier.archive(`${urlOf(address)}/${file}`);
  }

  async picture(address: string, file: string, premultiplied: boolean): Promise<Picture> {
    const fitted = BACKDROP.test(file) ? fitDisplay() : null;
    const picture: ImageBitmapOptions = { premultiplyAlpha: premultiplied ? 'none' : 'premultiply', ...fitted };
    const share = LARGE_FIGURE.test(file) ? Math.min(1, ENLARGED * shareOfDisplay()) : 1;
    const drawn = await this.courier.picture({ url: `${urlOf(address)}/${file}`, picture, share });
    const source = await PictureSource.load(drawn, MANY_SIZED.test(file));
    const { width, height } = fitted ? BACKDROP_SIZE : source;
    return { texture: new Texture({ source }), width, height };
  }

  async prefab(address: string, file: string): Promise<Prefab> {
    const name = address.slice(address.lastIndexOf('/') + 1);
    const path = `/assets/${name}/${file}`;
    this.opening++;
    try {
      const module = await (this.prefabs[path]?.() ?? this.loadOther?.(path));
      if (!module) throw new Error(`There is no prefab ${file} in the bundle ${name}.`);
      return (module as { default: Prefab }).default;
    } finally {
      this.opening--;
    }
  }

  readonly isBusy = (): boolean => this.courier.isBusy;

  /** Calls when the player has stopped waiting: no file is on its way, and no loading screen is open. */
  readonly whenIdle = (action: () => void): void => {
    let free = 0;
    let looks = 0;
    const timer = setInterval(() => {
      const isWaiting = stage.isLoading;
      free = isWaiting || this.isBusy() || this.opening ? 0 : free + 1;
      if (isWaiting || (free < IDLE_LOOKS && ++looks < MOST_LOOKS)) return;
      clearInterval(timer);
      action();
    }, LOOK_MS);
  };
}

/** Figures and emblems stand on large stages, on small boards and over heads; heads and icons also in small cells. */
const MANY_SIZED = /^(mapThing\/(model|npc|horse|weapon)|texture\/ui\/emblem|image\/(head|hero|item|equipment))\b/;
/** Paintings that fill the window are drawn for the finest displays. */
const BACKDROP = /\/backdrop-(?!window)[^/]+$/;
const BACKDROP_SIZE = { width: 2732, height: 1536 } as const;
/** So are figures that stand large in windows. Their atlases say how large the whole picture is. */
const LARGE_FIGURE = /\/large\/large\.\w+$/;
/** Pixels that the largest need for each of the display: a hero before his great skill, or one who is new. */
const ENLARGED = 1.8;

/** What the display can't show needn't go to the graphics card, which has the first screen wait for its painting. */
function fitDisplay(): ImageBitmapOptions | null {
  const share = shareOfDisplay();
  if (share === 1) return null;
  const { width, height } = BACKDROP_SIZE;
  return { resizeWidth: Math.ceil(width * share), resizeHeight: Math.ceil(height * share), resizeQuality: 'high' };
}

/** How much of the finest displays' width and height this one has. */
function shareOfDisplay(): number {
  const { width, height } = BACKDROP_SIZE;
  const sides = [screen.width, screen.height].map((side) => side * devicePixelRatio);
  return Math.min(1, Math.max(Math.max(...sides) / width, Math.min(...sides) / height));
}

const urlOf = (address: string): string => (address.includes('/') ? address : `/assets/${address}`);
