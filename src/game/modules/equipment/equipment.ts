import { gameProto } from '#proto';
import { App } from '../../../App';
import type { Feature } from '../../Feature';
import { EquipmentManager } from './model/EquipmentManager';
import { receiveEquipment } from './model/receiveEquipment';
import { AuctionPopupCom } from './view/AuctionPopupCom';

/** What the player wears. */
export const equipment = {
  managers: { EquipmentManager: () => EquipmentManager.instance, AuctionPopupCom: () => AuctionPopupCom.instance },
  receives: { Equip9: receiveEquipment },
  conditions: {
    met: {
      // A slot is strong enough.
      [gameProto.enum_def.ActorCondition.emAC_DefendGridStrong]: ({ value: slot = 0, values: [level = 0] = [] }) =>
        EquipmentManager.instance.getEquipGridStrong(slot) >= level,
    },
  },
  // Comes with the numbers of the hero, before his equipment.
  hears: { CREATE_ROLE_SUCCESS: () => EquipmentManager.instance.enter(App.acModel!.roleId) },
} satisfies Feature;
