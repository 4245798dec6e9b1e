import { PlatFormUtils } from '../../platform/PlatFormUtils';

interface TextStorage {
  /** Nothing if there is no such key. */
  get(key: string): string | null;
  set(key: string, text: string): void;
  clear(): void;
}

/** What the mini-game's platform offers. Old versions lack parts of it. */
interface MiniGame {
  getStorageSync?(key: string): unknown;
  setStorageSync?(key: string, text: string): void;
  clearStorageSync?(): void;
}

const memory = new Map<string, string>();

const mini = (): MiniGame | null =>
  PlatFormUtils.isWxPlatform() ? (globalThis as unknown as { wx: MiniGame }).wx : null;

/** A page may forbid its storage, or have none left: the game goes on without it. */
const attempt = <Value>(action: () => Value, otherwise: Value): Value => {
  try {
    return action();
  } catch (error) {
    console.warn('The storage of this device refuses.', error);
    return otherwise;
  }
};

/** Texts that stay on the device from one run to the next. Without a page they last as long as the program. */
export const storage: TextStorage = {
  get(key) {
    const game = mini();
    if (game) return attempt(() => String(game.getStorageSync?.(key) ?? ''), null);
    if (typeof window === 'undefined') return memory.get(key) ?? null;
    return attempt(() => localStorage.getItem(key), null);
  },
  set(key, text) {
    const game = mini();
    if (game) attempt(() => game.setStorageSync?.(key, text), undefined);
    else if (typeof window === 'undefined') memory.set(key, text);
    else attempt(() => localStorage.setItem(key, text), undefined);
  },
  clear() {
    const game = mini();
    if (game) attempt(() => game.clearStorageSync?.(), undefined);
    else if (typeof window === 'undefined') memory.clear();
    else attempt(() => localStorage.clear(), undefined);
  },
};
