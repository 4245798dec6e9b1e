import { CFG_BuffType_Const as Attr } from '../../src/config/newCfg/core/CFG_BuffType_Const';
import { CFG_PropId_Const as Prop } from '../../src/config/newCfg/core/CFG_PropId_Const';
import type { AttrEntry, ConditionList, CostEntry } from '../../src/config/struct/cells';

// The words in which the tables speak of money, things, attributes and conditions.

export { Attr, Prop };

/** By their numbers, from 1. */
export const ELEMENT_NAMES = ['物理', '火焰', '冰霜', '神圣', '黑暗'] as const;

export const item = (id: number, count = 1): CostEntry => ({ type: Prop.Item, id, count });
/** A currency or another property of the player. */
export const some = (property: Prop, count: number): CostEntry => ({ type: property, id: 0, count });
export const coins = (count: number): CostEntry => some(Prop.Coin, count);
/** Bought ones. They also pay where the bound ones run short. */
export const diamonds = (count: number): CostEntry => some(Prop.Doamin, count);
/** Found ones, which can't be traded. */
export const boundDiamonds = (count: number): CostEntry => some(Prop.BindDomain, count);
export const abyssMoney = (count: number): CostEntry => some(Prop.AbyssMoney, count);

export const attr = (type: Attr, value: number): AttrEntry => ({ type, value });
export const attack = (value: number): AttrEntry => attr(Attr.aAttackAdd, value);
export const defence = (value: number): AttrEntry => attr(Attr.aDefenceAdd, value);
export const health = (value: number): AttrEntry => attr(Attr.aMaxHpAdd, value);

// Kinds of conditions that aren't properties.
const LEVEL = 0;
const UNTIL_DAY = 13;
const AFTER_TASK = 16;
const ON_CROSS_SERVER = 24;
const AT_HOME = 25;
const ON_TASK = 49;
const BELOW_LEVEL = 55;
export const fromLevel = (value: number): ConditionList => [{ type: LEVEL, value }];
export const belowLevel = (value: number): ConditionList => [{ type: BELOW_LEVEL, value }];
/** Up to that day of the server, which still counts. */
export const untilDay = (day: number): ConditionList => [{ type: UNTIL_DAY, value: day + 1 }];
/** Once that task of the main story is done. */
export const afterTask = (value: number): ConditionList => [{ type: AFTER_TASK, value }];
/** While that task of the main story runs. */
export const onTask = (value: number): ConditionList => [{ type: ON_TASK, value }];
export const onCrossServer: ConditionList = [{ type: ON_CROSS_SERVER }];
export const atHome: ConditionList = [{ type: AT_HOME }];
export const reached = (property: Prop, value: number): ConditionList => [{ type: property, value }];
