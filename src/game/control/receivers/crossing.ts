import { AppConfig } from '../../../AppConfig';
import type { Receivers } from '../../net/protocol/BaseProtocol';
import { Default0 } from '../../net/protocol/Default0';
import { MAX_ACTORS } from '../../net/protocol/Login255';
import { CrossController } from '../CrossController';

const { instance } = CrossController;

/** The server sends the player to another one: to the address that it names, or home. */
export const receiveOrders = (): Receivers<0> => ({
  s_start_transmit_5({ addr, port }) {
    if (addr) {
      AppConfig.crossSrvHost = addr;
      AppConfig.crossSrvPort = port;
      instance.reqCrossSocketClose();
    } else instance.reqCommonSocketClose();
    Default0.sendKickSelf();
  },
});

/** What the other one says to his login. */
export const receiveRefusals = (): Receivers<255> => ({
  s_login_result_1({ code }) {
    if (code) instance.onRefused(code);
  },
  s_actor_list_2({ actor_cnt }) {
    if (actor_cnt > MAX_ACTORS) instance.onRefused(actor_cnt);
  },
});
