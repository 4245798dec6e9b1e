/*
 * Puts the player and the shared managers into a ready state for each view of the invasion, and
 * returns the data that the view opens with. Most entries go through `fill`, which writes the
 * player's properties, the opening time, the theme, the counts, the group and the layer's bosses.
 * The state lives in singletons, so it stays after a view is closed.
 */
import { App } from '../../../App';
import { CFG_PropId_Const as Prop } from '../../../config/newCfg/core/CFG_PropId_Const';
import { CFG_ElementBossSmallLayerEx, CFG_ElementBossSmallMapShowEx } from '../../../config/newCfg/world/bosses';
import { type Examples, ViewId } from '../../../config/ViewConst';
import { Store } from '../../../manager/settings/Store';
import { StoreKeys } from '../../../manager/settings/StoreKeys';
import { BossPos } from '../bossSys/model/BossPos';
import { ElementBossMgr, invadersOf } from './model/ElementBossMgr';

const FLAME = 3;
const DAY = 12;
/** On this day the first planet is about to fall. */
const EVE = 8;
const manager = ElementBossMgr.instance;

/** The burning planet has fallen, and three guards are down. */
function fill(isKnown = false): undefined {
  // The order below matters: `getPower` picks its property by the theme, and the layer is looked
  // up by that power.
  const { TimeManager } = App;
  const values: readonly (readonly [Prop, number])[] = [
    [Prop.EmblemLevel, 4],
    [Prop.FlamePower, 320],
    [Prop.ElementBossLeftTimes, 2],
    [Prop.ElementBossNextAddTime, TimeManager.serverTime + 2480],
  ];
  for (const [property, value] of values) App.acModel!.setPropValue(property, value);
  TimeManager.initOpenServerTime(TimeManager.serverTime - DAY * 86_400);
  manager.setTheme(FLAME);
  // Five of the eight guards are awake, so `BossStateCom` writes 5/8.
  manager.initBigMapInfo({ sp_boss_cnt: 1, normal_boss_cnt: 5 });
  manager.initGroup(
    ['灯塔湾', '萤火林', '星火原', '风车镇'].map((srv_name, i) => ({
      srv_id: i + 1,
      srv_name,
      open_time: 0,
      open_day: DAY + 1,
    })),
  );
  // With theme 3, `getPower` reads the third property, `FlamePower`, set to 320 above.
  const layer = CFG_ElementBossSmallLayerEx.getlayer(manager.getPower());
  const { bosslist } = CFG_ElementBossSmallMapShowEx.getCfgByIdAndLayer(FLAME, layer)!;
  // The second boss has 451 seconds left until he is back, the others 0.
  manager.initSmallMapBossInfo(bosslist.map((id, i) => new BossPos(id, 26, 0, 0, i === 1 ? 451 : 0)));
  // With 1 the details page may open on the planet itself, with 0 it opens on the ring.
  Store.setItemServer(StoreKeys.ELEMENTALINTOFLAG, Number(isKnown));
}

export const examples: Examples = {
  [ViewId.ELEMENTAL_DETAILS_VIEW]: () => fill(),
  [`${ViewId.ELEMENTAL_DETAILS_VIEW}#boss` as const]: () => fill(true),
  [ViewId.ELEMENTAL_PREVIEW_VIEW]: () => {
    App.acModel!.setPropValue(Prop.EmblemLevel, 2);
    App.TimeManager.initOpenServerTime(App.TimeManager.serverTime - EVE * 86_400);
    return undefined;
  },
  [ViewId.ELEMENTAL_LAYERED_MAP_VIEW]: () => fill(),
  [ViewId.ELEMENT_RESULT_VIEW]: () => {
    fill();
    return { mid: invadersOf(FLAME)[0]!.id, owner_name: '北辰', owner_srv_name: '灯塔湾', awards: 3 };
  },
};
