import { App } from '../../../../App';

/**
 * Nothing is bought later than now: what waited for its connection would be bought twice, because the player has ordered it
 * again meanwhile.
 */
export function now(send: () => void): void {
  if (App.Socket.isReady) send();
  else App.showTip('网络还没有连上，请稍后再试');
}
