import { App } from '../../../App';
import { CFG_PropId_Const as Prop } from '../../../config/newCfg/core/CFG_PropId_Const';
import { ViewId } from '../../../config/ViewConst';
import { ownNumber } from '../../../manager/ownNumber';
import { count, dot, group, props } from '../../../manager/redPoint/describe';
import type { Feature } from '../../Feature';
import { PetAdventrue103 } from '../../net/protocol/PetAdventrue103';
import { PetAdventrueDataManager } from './model/PetAdventrueDataManager';
import { receiveAdventures } from './model/receiveAdventures';

declare module '../../../neighbours' {
  interface Neighbours {
    PetAdventrueDataManager: {
      /** When the first robbery and the first expedition end, in the server's seconds; 0 without any. */
      readonly MinRobTime: number;
      readonly MinAdventrueTime: number;
    };
  }
}

/** Of the window of the pets. */
const TRIPS_PAGE = 3;

/** The trips on which pets go by themselves, and those who rob them there. */
export const petAdventure = {
  managers: { PetAdventrueDataManager: () => PetAdventrueDataManager.instance },
  receives: { PetAdventrue103: receiveAdventures },
  // biome-ignore format: a table
  dots: () => [
    group('PET_ADVENTURE', 'PET_PAGE'),
    group('PET_SHOP_ENTRANCE', 'PET_ADVENTURE'),
    dot('PET_ADVENTURE_1', 'PET_ADVENTURE', (grid) => PetAdventrueDataManager.instance.getAdventrueRedPoint(grid),
      [...props('IntermeTreaMap', 'AdvancedTreaMap', 'PrimaryTreaMap'), 'PET_ADVENTURE_RED_POINT_REFRESH',
        'CREATE_ROLE_SUCCESS', 'PET_RELEASE', 'PET_PAGERED_UPDATE'], count(6)),
    dot('PET_ADVENTURE_2', 'PET_ADVENTURE', () => PetAdventrueDataManager.instance.getRobRedPoint(),
      ['PET_ADVENTURE_RED_POINT_REFRESH', 'CREATE_ROLE_SUCCESS']),
  ],
  notices: {
    petIcon: {
      checkFunc: () => ownNumber(Prop.petAdventrueNoticeFlag),
      updateEvents: props('petAdventrueNoticeFlag'),
      onClick: () => App.ViewManager.showByLink(ViewId.PET_VIEW, [TRIPS_PAGE]),
    },
  },
  asks: () => PetAdventrue103.sendPetAdventrueData(),
  /** What has ended meanwhile isn't told any more. */
  asksAgain() {
    PetAdventrueDataManager.instance.clear();
    PetAdventrue103.sendPetAdventrueData();
  },
  hears: {
    // Also when the fight was over before the page had loaded its ground: there is no other way back.
    PET_BATTLE_RESULT_CHANGE: ({ win }) =>
      App.ViewManager.show(win === 1 ? ViewId.PET_WIN_VIEW : ViewId.PET_FAIL_VIEW, undefined),
  },
  forgets: { 'PetAdventrueDataManager.clear': () => PetAdventrueDataManager.instance.clear() },
} satisfies Feature;
