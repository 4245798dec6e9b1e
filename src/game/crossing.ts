import { CrossController } from './control/CrossController';
import { entry } from './control/entry';
import { receiveOrders, receiveRefusals } from './control/receivers/crossing';
import type { Feature } from './Feature';
import type { ServerSwitch } from './net/socket/CloseFlag';

declare module '../neighbours' {
  interface Neighbours {
    CrossController: ServerSwitch;
  }
}

/** The way to the cross server, where heroes of several servers meet, and back. */
export const crossing = {
  managers: { CrossController: () => CrossController.instance },
  receives: { Default0: receiveOrders, Login255: receiveRefusals },
  hears: {
    LOGIN_SUCCESS: () => entry.begin(), // before the features that ask how he came
    CREATE_ROLE_SUCCESS: () => CrossController.instance.arrive(),
    ENTER_GAME: () => CrossController.instance.tellWhy(),
  },
} satisfies Feature;
