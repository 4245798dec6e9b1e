import { gameProto } from '#proto';
import { App } from '../../App';
import { CFG_PrivilegeConfig } from '../../config/autoCFG/ConfigInterface';
import { CFG_PropId_Const as Prop } from '../../config/newCfg/core/CFG_PropId_Const';
import { groupBy } from '../../config/newCfg/groupBy';
import { once } from '../../config/newCfg/once';
import { markup } from '../../engine/parts/markup';
import { ownNumber } from '../../manager/ownNumber';
import { NumberUtils } from '../utils/NumberUtils';

const Kind = gameProto.enum_def.PrivilegeType;
type Kind = gameProto.enum_def.PrivilegeType;

/** Of several privileges of these kinds, the best one counts. */
const LARGEST: readonly Kind[] = [Kind.PT_DayFreeAds, Kind.PT_AbyssAwardRate];
/** Those of these kinds add up. All other kinds are simply held or not. */
const SUMMED: readonly Kind[] = [
  Kind.PT_OfflineAFKMaxTime,
  Kind.PT_EquipRecycleAdd,
  Kind.PT_DayAbyssTime,
  Kind.PT_RecycleItemRateAdd,
  Kind.PT_HangupAwardRateAdd,
];

const rowsByKind = once(() => groupBy(CFG_PrivilegeConfig.getList(), ({ type }) => type as Kind));

/** What the player may do more than others. The server grants it, and tells it in one property of his hero. */
export class PrivilegeMgr {
  static readonly instance = new PrivilegeMgr();

  /** The value of all that he holds of a kind, 0 without any. Of kinds without values: null unless he holds it. */
  getPrivilegeParamsByType(kind: Kind): number | true | null {
    const isLargest = LARGEST.includes(kind);
    const isNumber = isLargest || SUMMED.includes(kind);
    const rows = rowsByKind().get(kind);
    if (!App.acModel || !rows) {
      if (App.acModel) console.error(`特权配置表中没有配置类型为${kind}的特权`);
      return isNumber ? 0 : null;
    }
    if (!isNumber) return this.getPrivilegeIdIsActive(rows[0]!.id) ? rows[0]!.params || true : null;
    const values = rows.filter(({ id }) => this.getPrivilegeIdIsActive(id)).map(({ params = 0 }) => params);
    return isLargest ? Math.max(0, ...values) : values.reduce((sum, value) => sum + value, 0);
  }

  getPrivilegeIdIsActive(id: number): boolean {
    return NumberUtils.getIdxState(ownNumber(Prop.PrivilegeActiveFlag), id - 1);
  }

  /** Whether he may travel to any place of the map by pointing at it. The tip tells how long he has to wait. */
  canFingerPos(showTip = true): boolean {
    if (!this.getPrivilegeParamsByType(Kind.PT_FingerTeleport)) return false;
    const left = ownNumber(Prop.fingerTelCD) * 1000 - App.TimeManager.serverTimeMs;
    if (left > 0 && showTip) App.showTip(markup`任意传送特权冷却中：${Math.floor(left / 1000)}秒`);
    return left <= 0;
  }

  /** Whether the hero's great skill shows his whole portrait. */
  getShowHeroPortraitFull(heroId: number): boolean {
    const rows = rowsByKind().get(Kind.PT_HeroPortraitFull) ?? [];
    return rows.some(({ id, params }) => !!params && params === heroId && this.getPrivilegeIdIsActive(id));
  }
}
