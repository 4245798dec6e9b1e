import { gameProto } from '#proto';
import { App } from '../../../App';
import { CFG_ElementBossBase, CFG_ElementBossTheme } from '../../../config/autoCFG/ConfigInterface';
import { GameEvent } from '../../../config/GameEvent';
import { FuncId } from '../../../config/newCfg/core/FuncId';
import { ViewId } from '../../../config/ViewConst';
import { type Markup, markup } from '../../../engine/parts/markup';
import type { Feature } from '../../Feature';
import type { Receivers } from '../../net/protocol/BaseProtocol';
import { ElementBossMgr } from './model/ElementBossMgr';
import { receiveInvaders } from './model/receiveInvaders';

declare module '../../../neighbours' {
  interface Neighbours {
    ElementBossMgr: {
      /** The day that the oldest server of the player's group is in; 0 if he has none. */
      getMaxOpenDay(): number;
      /** The planet of these days, 1 to 5. */
      getTheme(): number;
    };
  }
}

const { emAC_ElementalPower } = gameProto.enum_def.ActorCondition;
/** Of the planets, in their order. */
const POWERS = ['物理', '冰霜', '火焰', '神圣', '光明'];
const manager = ElementBossMgr.instance;

const receive = (): Receivers<105> => ({
  s_element_boss_bigmap_info_1: (message) => manager.initBigMapInfo(message),
  /** Who lives on a layer comes with the bosses of its scene. */
  s_element_boss_smallmap_info_2: () => {},
  s_element_boss_kill_settle_3: ({ mid, owner_name, owner_srv_name, awards }) =>
    void App.ViewManager.show(ViewId.ELEMENT_RESULT_VIEW, { mid, owner_name, owner_srv_name, awards }),
  s_cross_group_info_4: ({ servers }) => manager.initGroup(servers),
  s_send_element_boss_theme_5({ theme_id }) {
    manager.setTheme(theme_id);
    App.EventManager.emitEvent(GameEvent.ELEMENTAL_BOSS_THEME_CHANGE);
  },
});

/** Planets fall on the town, one after the other, each with a lord and his guards. */
export const elementalBoss = {
  managers: { ElementBossMgr: () => manager },
  receives: { ElementBoss105: receive, Misc15: receiveInvaders },
  buttons: {
    [FuncId.ElementalBoss]: {
      icon: () => CFG_ElementBossTheme.getOrNull(manager.getTheme())?.theme_icon,
      updateEvents: ['ELEMENTAL_BOSS_THEME_CHANGE'],
    },
    // Until the first invasion.
    [FuncId.ElementalBossPreview]: {
      countDown: () => App.TimeManager.getDayZeroSecond(CFG_ElementBossBase.getOrign()?.open_day ?? 0),
    },
  },
  conditions: {
    met: { [emAC_ElementalPower]: ({ value }) => manager.getPower() >= value },
    names: {
      [emAC_ElementalPower]: ({ value = 0 }) =>
        markup`${(POWERS[manager.getTheme() - 1] ?? '') as Markup}神力达到${value}`,
    },
  },
} satisfies Feature;
