import { Logger } from '../../framework/log/Logger';
import { Utils } from '../../framework/utils/Utils';
import type { AttrEntry, AttrFormulaList, CostEntry, CostFormulaList } from './cells';

interface Question {
  /** Who asks, for the log. */
  readonly method: string;
  /** A level, a star or a quality. Without one, cells that are plain numbers count and all others are 0. */
  readonly level: number | null | undefined;
  /** What stands for the level in the formulas: "#" in attributes and "lv" in prices, if nothing else is said. */
  readonly placeholder?: string;
}

interface AttrQuestion extends Question {
  /** Whatever the formulas say, level 0 gives nothing. */
  readonly zeroAtZero?: boolean;
  /** Without rounding to whole numbers. */
  readonly exact?: boolean;
}

/** The attributes at a level. */
export function evaluateAttrs(
  attrs: AttrFormulaList | undefined,
  { placeholder = '#', zeroAtZero = false, exact = false, ...question }: AttrQuestion,
): AttrEntry[] {
  return (attrs ?? []).map(({ type, value }) => {
    const result = evaluate(value, 'value', `type: ${type}, value: ${value}`, { ...question, placeholder });
    if (zeroAtZero && question.level === 0) return { type, value: 0 };
    return { type, value: exact ? result : Math.round(result) };
  });
}

/** The prices at a level, rounded to multiples of `step`, or of the step that the table gives each of them. */
export function evaluateCosts(
  costs: CostFormulaList | undefined,
  { placeholder = 'lv', step, ...question }: Question & { readonly step?: number },
): CostEntry[] {
  return (costs ?? []).map(({ type, id, count, round }) => {
    const cell = `type: ${type}, id: ${id}, count: ${count}`;
    const result = evaluate(count, 'count', cell, { ...question, placeholder });
    const multiple = step ?? (round || 1);
    return { type, id, count: Math.round(result / multiple) * multiple };
  });
}

function evaluate(
  formula: unknown,
  column: string,
  cell: string,
  { method, level, placeholder }: Question & { readonly placeholder: string },
): number {
  if (typeof formula !== 'string' || !formula.trim()) {
    Logger.error(`${method}: 无效的 ${column} 值，${cell}`);
    return 0;
  }
  if (level === null || level === undefined) return Number(formula) || 0;
  const result = Utils.calculateFormula(formula, placeholder, level);
  if (Number.isFinite(result)) return result;
  Logger.error(`${method}: 计算结果无效，${cell}, level: ${level}, result: ${result}`);
  return 0;
}
