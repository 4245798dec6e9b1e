import { App } from '../../App';
import { CFG_PropId } from '../../config/autoCFG/ConfigInterface';
import { CFG_PropId_Const as Prop } from '../../config/newCfg/core/CFG_PropId_Const';
import { CFG_Item } from '../../config/newCfg/items/CFG_Item';
import type { CostEntry, CostList } from '../../config/struct/cells';
import { ViewId } from '../../config/ViewConst';
import { type Markup, markup } from '../../engine/parts/markup';
import { neighbours } from '../../neighbours';
import { isItem } from './items';
import { showMsgBox } from './showMsgBox';

/** How the player learns that something is missing: not at all, by a floating tip, or by the ways to get it. */
export enum TIPS_TYPE {
  noTip = 0,
  default = 1,
  matrial = 2,
}

/** Whether there is enough, and how much is missing. Of hit points it is how many are asked for. */
type Enough = readonly [enough: boolean, missing: number];
type Callback = (() => void) | null;

const WHOLE = 10_000;
const NO_HERO: Enough = [false, 0];
/** What is missing of these can be paid with the currency before them, which costs money. */
const BOUND: readonly number[] = [Prop.BindDomain, Prop.BindStarCoin];
/** The window that tells where to get something, and what it knows nothing about. */
const SOURCES = ViewId.MATERIALGET_WIN;
const NO_SOURCE: readonly number[] = [Prop.HpWPercent, Prop.Bullet];

/** The callback runs at once if there is enough, or later if the player fills up what is missing. It needs its target. */
export function isEnough(
  cost: CostEntry,
  tipsType = TIPS_TYPE.noTip,
  callback: Callback = null,
  target: unknown = null,
  allowQuickFill = true,
): Enough {
  const result = measure(cost);
  if (!result) return NO_HERO;
  const [enough, missing] = result;
  if (enough) run(callback, target);
  else if (!BOUND.includes(cost.type)) tellShortage(cost, tipsType);
  else if (allowQuickFill) offerQuickFill(cost, missing, tipsType, callback, target);
  return result;
}

/** Stops at the first cost that isn't covered. */
export function checkIsEnough(
  costs: CostList,
  tipsType = TIPS_TYPE.noTip,
  callback: Callback = null,
  target: unknown = null,
): Enough {
  if (!App.acModel) return NO_HERO;
  for (const cost of costs) {
    const result = isEnough(cost, tipsType, null, null, false);
    if (result[0]) continue;
    if (BOUND.includes(cost.type)) offerQuickFill(cost, result[1], tipsType, callback, target);
    return result;
  }
  run(callback, target);
  return [true, 0];
}

/** Does at once what the player can pay. If something is missing, he hears what, or is asked whether other money may help. */
export function afford<T>(price: CostEntry | CostList, tips: TIPS_TYPE, onYes: () => T): T | undefined {
  let outcome: T | undefined;
  const pay = (): void => {
    outcome = onYes();
  };
  checkIsEnough('type' in price ? [price] : price, tips, pay, App);
  return outcome;
}

function run(callback: Callback, target: unknown): void {
  if (callback && target) callback.call(target);
}

/** Nothing without a hero. */
function measure({ type, id, count }: CostEntry): Enough | null {
  const compare = (owned: number): Enough => [owned >= count, Math.max(0, count - owned)];
  if (isItem(type)) return compare(App.UserController.bagInfo.getItemNumById(id));
  const hero = App.acModel;
  if (!hero) return null;
  switch (type) {
    case Prop.HpWPercent: {
      const needed = (hero.getPropValueAsNumber(Prop.CREATURE_MAXHP) * count) / WHOLE;
      return [hero.hp > needed, needed];
    }
    case Prop.Bullet:
      return hero.isAmmoFree ? [true, 0] : compare(App.EquipmentManager.getWearEqDataByType(0)?.bulletCount ?? 0);
    case Prop.Spark_Energy:
      return compare(hero.getPropValueAsNumber(type) + hero.getPropValueAsNumber(type - 1));
    default:
      return compare(hero.getPropValueAsNumber(type));
  }
}

function tellShortage(cost: CostEntry, tipsType: TIPS_TYPE): void {
  const { type, id } = cost;
  const name = type === Prop.Bullet ? '' : nameOf(cost);
  if (name === null) return;
  if (tipsType === TIPS_TYPE.default) App.showTip(type === Prop.Bullet ? '换弹中' : markup`${name}不足`);
  else if (tipsType === TIPS_TYPE.matrial && !NO_SOURCE.includes(type) && !App.ViewManager.isOpened(SOURCES))
    App.ViewManager.show(SOURCES, { id, type });
}

/** Currencies have the name of the item that stands for them. */
function nameOf({ type, id }: CostEntry): Markup | null {
  if (isItem(type)) return App.getLan(CFG_Item.getOrNull(id)?.name ?? '');
  const property = CFG_PropId.getOrNull(type);
  if (!property) return null;
  const item = type === Prop.HpWPercent ? null : CFG_Item.getOrNull(property.item);
  return App.getLan(item?.name ?? property.comment);
}

/** Asks whether the other currency may pay the rest. */
function offerQuickFill(
  { type, id }: CostEntry,
  missing: number,
  tipsType: TIPS_TYPE,
  callback: Callback,
  target: unknown,
): void {
  const property = CFG_PropId.getOrNull(type);
  if (!property || tipsType === TIPS_TYPE.noTip) return;
  const rest = { type: type - 1, id, count: missing };
  const box = new neighbours.MsgBox();
  box.showCost(rest.type, id, missing, markup`${App.getLan(property.comment)}不足，是否确认使用`, '进行补全');
  box.setOKCallBack(() => void isEnough(rest, TIPS_TYPE.default, callback, target), box);
  box.setTodayShowCallBack(() => {}, box, `bind_prop_type_${type}`);
  showMsgBox(box, ViewId.MsgBox2);
}
