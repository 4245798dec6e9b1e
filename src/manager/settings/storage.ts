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

const mini = (): MiniGame | null => (PlatFormUtils.isWxPlatform() && (globalThis as { wx?: MiniGame }).wx) || null;

/** A page may forbid its storage, or have none left: the game keeps in mind what it can. */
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
    return memory.get(key) ?? attempt(() => localStorage.getItem(key), null);
  },
  set(key, text) {
    const game = mini();
    if (game) attempt(() => game.setStorageSync?.(key, text), undefined);
    else {
      memory.set(key, text);
      if (typeof window === 'undefined') return;
      attempt(() => {
        localStorage.setItem(key, text);
        memory.delete(key);
      }, undefined);
    }
  },
  clear() {
    const game = mini();
    if (game) attempt(() => game.clearStorageSync?.(), undefined);
    else {
      memory.clear();
      if (typeof window !== 'undefined') attempt(() => localStorage.clear(), undefined);
    }
  },
};
