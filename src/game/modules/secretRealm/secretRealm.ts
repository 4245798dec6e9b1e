import { gameProto } from '#proto';
import { CFG_WonderlandLevel } from '../../../config/autoCFG/ConfigInterface';
import { FuncId } from '../../../config/newCfg/core/FuncId';
import { data, dot, group, places, props } from '../../../manager/redPoint/describe';
import { Store } from '../../../manager/settings/Store';
import { entry } from '../../control/entry';
import type { Feature } from '../../Feature';
import { BoxBagMgr } from '../boxBag/model/BoxBagMgr';
import { AbyssSystemType, PassAward } from '../boxBag/model/levels';
import { SecretRealmAutoExecuteController } from './model/SecretRealmAutoExecuteController';
import { hasChallenge, hasIdleGains, hasUnseenAdverts } from './model/waiting';

declare module '../../../neighbours' {
  interface Neighbours {
    /** Plays the secret realm while the player looks on. */
    SecretRealmAutoExecuteController: { readonly isRunning: boolean; stopAutoExecute(): void };
  }
}

const { ADT_AbyssRecord } = gameProto.enum_def.ActorDataType;
const { emAC_SecretRewardCanGet1, emAC_SecretRewardCanGet2 } = gameProto.enum_def.ActorCondition;
const bags = (): BoxBagMgr => BoxBagMgr.instance;
const canGet = (floor: number, award: PassAward): boolean =>
  bags().canGetPassAwardByType(AbyssSystemType.SECRET_REALM, floor, award);

/** The secret realm: its floors, runs that the hero plays by himself, and what the lamp gathers while nobody plays. */
export const secretRealm = {
  managers: { SecretRealmAutoExecuteController: () => SecretRealmAutoExecuteController.instance },
  // biome-ignore format: a table
  dots: () => [
    group('SECRET_REALM_SYSTEM', 'NAV'),
    dot('SECRET_REALM_PAGE', 'SECRET_REALM_SYSTEM', (page: number) => bags().checkRedPointSecretRealm(page),
      [data(ADT_AbyssRecord)], places(CFG_WonderlandLevel)),
    dot('ABYSS_IDLE', 'SECRET_REALM_SYSTEM', hasIdleGains, ['CREATE_ROLE_SUCCESS', ...props('hangUpFinishCount')]),
    dot('ABYSS_FUBEN_ADS', 'SECRET_REALM_SYSTEM', () => hasUnseenAdverts(bags().getFubenAdsOpenedKey()),
      ['CREATE_ROLE_SUCCESS', 'ABYSS_FUBEN_ADS_CLICK', ...props('EmblemLevel'), 'AD_DATA_CHANGE']),
  ],
  buttons: {
    [FuncId.AbyssNew]: {
      isChallenge: hasChallenge,
      updateEvents: ['ABYSS_TRIGGER_DATA_UPDATE', 'ITEM_CHANGE'], // its end isn't told to a game that has slept
    },
  },
  conditions: {
    met: {
      [emAC_SecretRewardCanGet1]: ({ value }) => canGet(value, PassAward.First),
      [emAC_SecretRewardCanGet2]: ({ value }) => canGet(value, PassAward.Quick),
    },
  },
  hears: {
    CREATE_ROLE_SUCCESS: () => {
      // After a move between servers he has seen the potions already.
      if (entry.isLogin) Store.setItem(bags().getFubenAdsOpenedKey(), 0);
    },
  },
  forgets: { 'SecretRealmAutoExecuteController.clear': () => SecretRealmAutoExecuteController.instance.clear() },
} satisfies Feature;
