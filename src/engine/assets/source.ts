import type { Texture } from 'pixi.js';
import type { Prefab } from '../prefab/prefab';
import type { Texts } from './archive';

/** A picture as the page or the disk has it. */
export interface Picture {
  readonly texture: Texture | null;
  readonly width: number;
  readonly height: number;
}

/** Where the files of the bundles come from: the page's server, or the disk when the game runs without a page. */
export interface AssetSource {
  /**
   * The files of a bundle, with their endings, relative to its folder: "ui/common/common.png". Rejects if there is no
   * such bundle. Another `version` is another bundle.
   */
  files(address: string, version: string | null): Promise<readonly string[]>;
  bytes(address: string, file: string): Promise<Uint8Array>;
  archive(address: string, file: string): Promise<Texts>;
  /** Colours that are `premultiplied` in the file, by their opacity, stay as they are. */
  picture(address: string, file: string, premultiplied: boolean): Promise<Picture>;
  prefab(address: string, file: string): Promise<Prefab>;
}

const nowhere = (): Promise<never> => Promise.reject(new Error('The engine has no source of assets yet.'));

/**
 * The host puts its source here before anything is loaded, and says whether it is a phone build. `whenIdle` is for what
 * nobody waits for, such as windows that aren't open yet: a page calls it when its line is free. `isBusy`: files besides
 * prefabs are on their way.
 */
export const host: {
  source: AssetSource;
  native: boolean;
  whenIdle: (action: () => void) => void;
  isBusy: () => boolean;
} = {
  native: false,
  isBusy: () => false,
  whenIdle: (action) => action(),
  source: { files: nowhere, bytes: nowhere, archive: nowhere, picture: nowhere, prefab: nowhere },
};
