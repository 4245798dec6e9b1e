import { App } from '../../App';
import { CloseFlag } from '../net/socket/CloseFlag';

/** How the player comes into the game, and whether he is there. */
class Entry {
  /** He has logged in, also after a lost connection. Moving between servers is no login. */
  isLogin = false;
  /** Settings, map and main screen are there. */
  isInGame = false;

  /** The server knows him, and his hero comes next. */
  begin(): void {
    this.isLogin = App.Socket.getDoClose() === CloseFlag.Default;
  }
  finish(): void {
    this.isInGame = true;
  }
  /** Also when he moves to another server. */
  leave(): void {
    this.isInGame = false;
  }
}
export const entry = new Entry();
