import { App } from '../../../../App';
import type { CFG_PropId_Const as Prop } from '../../../../config/newCfg/core/CFG_PropId_Const';
import { GlobalFunc } from '../../../../manager/GlobalFunc';
import { type TabItemType, TabListItemType, type TabRecord } from '../../../component/lists/dropDown/TabDataDefind';
import type { CustomTimeLab } from '../../../component/numbers/CustomTimeLab';
import type { QualityLabel } from '../../../component/texts/QualityLabel';
import type { VoItemData } from '../../bag/model/VoItemData';
import { type AssetComp, PRICE_ALONE, PRICE_TIMES } from '../../commonComp/prices/AssetComp';
import { isWearable } from '../../equipment/model/Offers';

// What all pages of the auction show in the same way.

const GRADES = 10;
const SUM = 0xeed757;

export const showName = (label: QualityLabel, item: VoItemData): void =>
  label.setName(isWearable(item) ? item.getName() : '', item.getQuality());

/** Hidden when the time is over. */
export function showTimeLeft(label: CustomTimeLab, limit: number): void {
  label.countLeft(App.TimeManager.getLeftTimeBySerEnd(limit));
}

interface PriceOptions {
  /** Green if the player can pay it, red if not. */
  readonly isColor?: boolean;
  /** After "x". */
  readonly isAmount?: boolean;
  /** To the last digit. */
  readonly allDigits?: boolean;
}
/** The number for which a dialog is there. */
export function showSum(label: AssetComp, money: Prop, sum: number): void {
  showPrice(label, money, sum, { allDigits: true });
  label.labNum!.node.color = SUM;
}
export function showPrice(
  label: AssetComp,
  money: Prop,
  sum: number,
  { isColor = false, isAmount = false, allDigits = false }: PriceOptions = {},
): void {
  const format = isAmount ? PRICE_TIMES : PRICE_ALONE;
  const options = { ...format, isColor, allDigits, showAll: false, canClick: false };
  label.initByVo(GlobalFunc.parseItem(0, money, sum), options);
}

const entry = (tabItemType: TabItemType, index: number, name: string, quality: number): TabRecord => ({
  type: TabListItemType.TabItem1,
  tabItemType,
  data: { index, name, quality },
});
/** "全部", then each grade and what is better. */
export const gradeChoices = (list: TabItemType): TabRecord[] =>
  Array.from({ length: GRADES + 1 }, (_, grade) =>
    entry(list, grade, grade ? `${App.getLanCustom(`item_quality_${grade}`)}及以上` : '全部', grade),
  );
export const blessingChoices = (list: TabItemType, levels: readonly number[]): TabRecord[] =>
  ['全部', ...levels.map((level) => `${level}级或以上`)].map((name, i) => entry(list, i, name, 0));
