import { PlatFormUtils } from './PlatFormUtils';

type Listener = (detail?: unknown) => void;

interface MiniGame {
  onShow(listener: Listener): void;
  onHide(listener: Listener): void;
  offShow(listener: Listener): void;
  offHide(listener: Listener): void;
}

/** Tells when the player turns to another page or app, and when he comes back. The answer ends it. */
export function watchForeground(onShow: Listener, onHide: Listener): () => void {
  if (PlatFormUtils.isWxPlatform()) {
    const { wx } = globalThis as unknown as { readonly wx: MiniGame };
    wx.onShow(onShow);
    wx.onHide(onHide);
    return () => {
      wx.offShow(onShow);
      wx.offHide(onHide);
    };
  }
  if (typeof document === 'undefined') return () => {};
  const tell = (): void => (document.hidden ? onHide() : onShow());
  document.addEventListener('visibilitychange', tell);
  return () => document.removeEventListener('visibilitychange', tell);
}

const LOOK_MS = 5000;

/** Keeps a phone's screen on while that is wanted: behind a locked one no page goes on. The answer ends it. */
export function keepAwake(isWanted: () => boolean): () => void {
  let lock: WakeLockSentinel | null = null;
  const look = async (): Promise<void> => {
    const isHeld = !!lock && !lock.released; // the browser takes it from a page that isn't seen
    if (isWanted() === isHeld || document.hidden) return;
    if (isHeld) await lock?.release();
    else lock = await navigator.wakeLock.request('screen');
  };
  if (typeof navigator === 'undefined' || !navigator.wakeLock) return () => {};
  const timer = setInterval(() => void look().catch(() => {}), LOOK_MS); // a phone that saves power refuses
  return () => {
    clearInterval(timer);
    void lock?.release();
  };
}

/** Whoever turns back or closes the page by mistake is asked first, while that would cost him something. */
export function askBeforeLeaving(isCostly: () => boolean): () => void {
  if (typeof window === 'undefined') return () => {};
  const ask = (event: Event): void => {
    if (isCostly()) event.preventDefault();
  };
  window.addEventListener('beforeunload', ask);
  return () => window.removeEventListener('beforeunload', ask);
}
