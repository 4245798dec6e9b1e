import { gameProto } from '#proto';
import { App } from '../../App';
import { joinMarkup, type Markup, markup } from '../../engine/parts/markup';
import type { ActorProperties } from '../../manager/Player';
import { CFG_Function, CFG_PropId } from '../autoCFG/ConfigInterface';
import { CFG_PropId_Const } from '../newCfg/core/CFG_PropId_Const';
import type { FuncId } from '../newCfg/core/FuncId';
import type { ConditionEntry, ConditionList } from './cells';
import { basicAnswers, basicNames } from './conditions';
import { replaceLang } from './texts';

const { ActorCondition } = gameProto.enum_def;

export type ConditionAnswer = (
  condition: ConditionEntry & { readonly value: number },
  hero: ActorProperties,
) => boolean;
export type ConditionName = (condition: ConditionEntry) => Markup;

/** What a feature knows about the conditions of the tables. */
export interface ConditionAnswers {
  /** Whether a condition is met, by its kind. */
  readonly met?: Readonly<Record<number, ConditionAnswer>>;
  /** The text that tells the player what is missing, for kinds whose text depends on the feature. */
  readonly names?: Readonly<Record<number, ConditionName>>;
  /** Whether the feature itself hides the buttons of a function, whatever the table says. */
  readonly hidden?: Readonly<Partial<Record<FuncId, () => boolean>>>;
}

/** From here on a kind is the property that must reach the value. */
const FIRST_PROPERTY = 1000;
/** Levels with a text of their own, though they are properties. */
const NAMED_PROPERTIES: readonly number[] = [CFG_PropId_Const.EmblemLevel, CFG_PropId_Const.AbyssLevel];
/** Kinds that ask for the opposite when their first extra value is 0. */
const INVERTIBLE: readonly number[] = [
  ActorCondition.emAC_PrivilegeByType,
  ActorCondition.emAC_PrivilegeById,
  ActorCondition.emAC_AbyssHasOpenedBox,
];
const GREEN = '#30E57C';
const RED = '#fb5762';

const isProperty = (type: number): boolean =>
  type >= FIRST_PROPERTY && (type === ActorCondition.emAC_TEST || !(type in ActorCondition));

/**
 * Checks the conditions that the tables put before functions, rewards, goods and guide steps. Each feature answers for
 * its own kinds; a kind that nobody answers is never met. Without a hero nothing is met but an empty list.
 */
export class ConditionStd {
  private static readonly met: Record<number, ConditionAnswer> = { ...basicAnswers };
  private static readonly names: Record<number, ConditionName> = { ...basicNames };
  private static readonly hidden: Partial<Record<FuncId, () => boolean>> = {};

  /** A feature takes over what it knows. */
  static answer({ met, names, hidden }: ConditionAnswers): void {
    Object.assign(ConditionStd.met, met);
    Object.assign(ConditionStd.names, names);
    Object.assign(ConditionStd.hidden, hidden);
  }

  static checkMet(condition: ConditionEntry, hero = App.acModel): boolean {
    if (!hero) return false;
    const { type, value = 0, values } = condition;
    const answer = ConditionStd.met[type];
    if (answer) return answer({ ...condition, value }, hero) !== (INVERTIBLE.includes(type) && values?.[0] === 0);
    return isProperty(type) && hero.getPropValueAsNumber(type) >= value;
  }

  static isAnswered(type: number): boolean {
    return type in ConditionStd.met || isProperty(type);
  }

  /** Whether all are met, or any of a list whose first entry says so. The tip tells what is missing. */
  static checkAllMet(list: ConditionList | null | undefined, showTip = false, hero = App.acModel): boolean {
    if (!list?.length) return true;
    const isMet = (condition: ConditionEntry) => ConditionStd.checkMet(condition, hero);
    const anyIsEnough = (list[0]?.ro ?? null) !== null;
    if (anyIsEnough ? list.some(isMet) : list.every(isMet)) return true;
    const text = showTip && ConditionStd.getName(anyIsEnough ? list : list.filter((one) => !isMet(one)).slice(0, 1));
    if (text) App.showTip(text);
    return false;
  }

  /** What the player reads. With progress, conditions of the general kind show how far the player is. */
  static getName(list: ConditionList | null | undefined, withProgress = false): Markup {
    if (!list?.length) return '';
    const parts = list.map((condition) => ConditionStd.nameOf(condition, withProgress));
    return joinMarkup(parts.filter(Boolean), list[0]?.ro === undefined ? '且' : '或');
  }

  private static nameOf(condition: ConditionEntry, withProgress: boolean): Markup {
    const { type, value = 0 } = condition;
    const own = ConditionStd.names[type];
    if (own) return own(condition);
    if (type >= FIRST_PROPERTY && !NAMED_PROPERTIES.includes(type)) {
      return replaceLang(CFG_PropId.getOrNull(type)?.comment ?? '', [value]);
    }
    const text = App.I18nManager.getLanByType(type, [value]);
    if (!withProgress || !text) return text;
    const present = ConditionStd.getValue(condition);
    return markup`${text}<color=${present >= value ? GREEN : RED}>(${present}/${value})</color>`;
  }

  /** How far the player is: a property or the level; 0 for everything else. */
  static getValue({ type }: ConditionEntry, hero = App.acModel): number {
    if (!hero) return 0;
    if (type >= FIRST_PROPERTY) return hero.getPropValueAsNumber(type);
    return type === ActorCondition.emAC_Level ? hero.lv : 0;
  }

  /** Whether the buttons of a function are hidden. */
  static isHide(id: FuncId): boolean {
    return !!ConditionStd.hidden[id]?.() || !ConditionStd.checkAllMet(CFG_Function.getOrNull(id)?.showConditions);
  }
}
