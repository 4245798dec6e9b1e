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
    const wx = (globalThis as { readonly wx?: MiniGame }).wx!;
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
