import { Logger, LogType } from '../../../framework/log/Logger';

/** Names whoever called `log`. */
const CALLER = 6;

/** The game's log of fights: which clip plays, and why another doesn't. */
export class FightLogger {
  static enable = true;

  /** A line that takes work to write is given as a function: nobody writes what nobody reads. */
  static log(message: unknown, describe = ''): void {
    if (!FightLogger.enable || !Logger.isOpen(LogType.Net)) return;
    Logger.logNet(typeof message === 'function' ? message() : message, describe, '战斗信息', CALLER);
  }
}
