/*
 * Describes the part of the host's global `wx` object that the game calls and hands it out through
 * one accessor; every call in it is optional, so a caller has to check both the object and the
 * method.
 */
import { PlatFormUtils } from '../platform/PlatFormUtils';

interface Request {
  success?: () => void;
  fail?: () => void;
}

/** What the game asks of the host of a mini-game. Older hosts lack some of it. */
interface MiniGame {
  login?(request: { success: (reply: { readonly code?: string }) => void; fail: () => void }): void;
  requirePrivacyAuthorize?(request: Request): void;
  /**
   * The handler is given a function, and passes the player's decision on by calling it.
   */
  onNeedPrivacyAuthorization?(handler: (answer: (reply: { event: string }) => void) => void): void;
  openPrivacyContract?(request: Request): void;
  setClipboardData?(request: Request & { data: string }): void;
  getClipboardData?(request: { success: (reply: { readonly data: string }) => void }): void;
  restartMiniProgram?(request: Request): void;
  shareAppMessage?(request: { title: string; query: string }): void;
  getSystemInfoSync?(): { readonly platform: string };
}

/** Nothing elsewhere. */
export const miniGame = (): MiniGame | null =>
  PlatFormUtils.isWxPlatform() ? (globalThis as { wx?: MiniGame }).wx! : null;
