import { guard } from '../engine/guard';
import { MessageManager } from './event/MessageManager';
import { Logger } from './log/Logger';
import { CallLater, Timer } from './timer/Timer';

/** What every room shares: the log, the small message bus and the frame timer. */
export const framework = {
  version: '1.1.3',
  log: Logger,
  message: MessageManager.Instance,
  timer: new Timer(),

  /** Once a frame. An error in it doesn't stop the next frame. */
  execute(): void {
    guard.run('framework.execute', () => {
      framework.timer._update();
      CallLater.I._update();
    });
  },
};
