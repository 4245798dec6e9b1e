/*
 * Applies the server's results for relic blessings to the pieces held on the client. A plain
 * blessing changes the worn relic and emits an event; an exchange or a direct rise changes all
 * copies of a relic and opens the success view with the state before and after. Results for a
 * relic that is not found are dropped.
 */
import type { PushesOf } from '#proto';
import { App } from '../../../../App';
import { GameEvent } from '../../../../config/GameEvent';
import { ViewId } from '../../../../config/ViewConst';
import { Logger } from '../../../../framework/log/Logger';
import { Int64Utils } from '../../../utils/Int64Utils';
import { EquipmentData } from './EquipmentData';
import { RelicUpgardeType } from './upgradeKinds';
import { equipment } from './WornEquipment';

/** A relic with the blessing that it had, and as it is now. */
interface BlessedRelic {
  readonly oldEquip: EquipmentData;
  readonly newEquip: EquipmentData;
}
/**
 * Ties the success view's id to its data, so `show` can be type-checked. `data2` is there only for
 * an exchange, which involves two relics.
 */
declare module '../../../../config/ViewConst' {
  interface ViewData {
    [ViewId.RELIC_UPGRADE_SUCCESS_VIEW]: {
      readonly data1: BlessedRelic;
      readonly data2?: BlessedRelic;
      readonly type: RelicUpgardeType;
    };
  }
}

/** As a piece was, for views that compare. */
export const copyOf = (piece: EquipmentData): EquipmentData => Object.assign(new EquipmentData(), piece);

/** Gives every copy of a relic its new blessing. */
function bless(copies: readonly [EquipmentData, ...EquipmentData[]], from: number, to: number): BlessedRelic {
  // The old state must be copied before the loop overwrites the levels. `newEquip` is the live
  // piece, not a copy.
  const oldEquip = copyOf(copies[0]);
  oldEquip.blessLv = from;
  for (const relic of copies) relic.blessLv = to;
  return { oldEquip, newEquip: copies[0] };
}

const copiesOf = (series: Parameters<typeof Int64Utils.getInt64Struct>[0]): EquipmentData[] =>
  equipment.copiesOf(Int64Utils.getInt64Struct(series));
/**
 * The type guard proves a first element, so `bless` can take `copies[0]` without a check.
 */
const isSome = (copies: readonly EquipmentData[]): copies is [EquipmentData, ...EquipmentData[]] => copies.length > 0;

/** What comes of the blessings of relics. */
export const relics = {
  updateRelicBlessData(result: PushesOf<9>['s_relic_bless_ret_7']): void {
    const { type, ret_type, ret_value, new_lv } = result;
    const relic = equipment.getWearEqDataByType(type);
    if (!relic) return;
    Logger.log('==遗物祝福结果返回===', result);
    // Compared before the assignment below; afterwards both levels would be equal and no rise
    // would ever be reported.
    const hasRisen = new_lv > relic.blessLv;
    relic.blessLv = new_lv;
    App.EventManager.emit(GameEvent.EQUIPMENT_RELIC_BLESS_UPDATE, hasRisen, ret_type, ret_value);
  },

  /** Two relics have swapped their blessings. */
  updateBlessExchangeData({ seriesA, seriesB }: PushesOf<9>['s_relic_bless_exchange_ret_8']): void {
    const [a, b] = [copiesOf(seriesA), copiesOf(seriesB)];
    if (!isSome(a) || !isSome(b)) return;
    // Both levels are read before either relic changes. With 3 and 7, the first goes from 3 to 7
    // and the second from 7 to 3; reading later would give 7 twice.
    const [levelA, levelB] = [a[0].blessLv, b[0].blessLv];
    App.ViewManager.show(ViewId.RELIC_UPGRADE_SUCCESS_VIEW, {
      data1: bless(a, levelA, levelB),
      data2: bless(b, levelB, levelA),
      type: RelicUpgardeType.Exchange,
    });
  },

  /** A card has raised the blessing. */
  updateRelicStraightUpData({ serise, new_lv }: PushesOf<9>['s_relic_blessing_up_ret_9']): void {
    const copies = copiesOf(serise);
    if (!isSome(copies)) return;
    // The argument is evaluated before `bless` runs, so it is still the old level.
    const data1 = bless(copies, copies.at(-1)!.blessLv, new_lv);
    App.ViewManager.show(ViewId.RELIC_UPGRADE_SUCCESS_VIEW, { data1, type: RelicUpgardeType.Straight });
  },
};
