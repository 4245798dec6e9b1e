import type { Feature } from '../../Feature';
import { Arena101 } from '../../net/protocol/Arena101';
import { PetAdventrue103 } from '../../net/protocol/PetAdventrue103';
import { askForAuctions } from './model/enterGame';
import { ActivityCom } from './view/activities/ActivityCom';
import { MainUIControler } from './view/MainUIControler';

/** The main screen. */
export const main = {
  managers: { MainUIControler: () => MainUIControler.instance, ActivityCom: () => ActivityCom.instance },
  asks: {
    arena: () => {
      Arena101.requestArenaInfo();
      Arena101.requestArenaSelectList();
    },
    auctions: askForAuctions,
    petAdventures: () => PetAdventrue103.sendPetAdventrueData(),
  },
  forgets: { 'MainUIControler.isEnterGameFinish': () => MainUIControler.instance?.leaveGame() },
} satisfies Feature;
