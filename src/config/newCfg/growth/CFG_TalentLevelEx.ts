import { App } from '../../../App';
import { CFG_TalentLevel } from '../../autoCFG/ConfigInterface';
import { ConditionStd } from '../../struct/ConditionStd';
import { canPay } from '../canPay';
import { CFG_PropId_Const as Prop } from '../core/CFG_PropId_Const';
import { CFGFunction } from '../core/CFGFunction';
import { FuncId } from '../core/FuncId';
import { groupBy } from '../groupBy';
import { once } from '../once';

/** Steps of one node: a large one has a single step. */
type Steps = readonly CFG_TalentLevelEx[];
/** A large node, then its small ones. */
export type TalentGroup = readonly Steps[];

interface TalentSum {
  readonly type: number;
  readonly currentValue: number;
  readonly nextValue: number;
}

const LARGE = 0;
/** Groups that are shown besides those that were reached. */
const AHEAD = 2;
const LAST_SMALL = 5;

const countOf = (group: TalentGroup): number => group.reduce((sum, steps) => sum + steps.length, 0);

/** How many of the first groups fit into a number of steps. */
function countFitting(groups: readonly TalentGroup[], steps: number, lengthOf: (group: TalentGroup) => number): number {
  let total = 0;
  const first = groups.findIndex((group) => {
    total += lengthOf(group);
    return steps < total;
  });
  return first < 0 ? groups.length : first;
}

/** The talents, a step a row. They are learned in the order of their ids: the hero's level of talents is the last one's. */
export class CFG_TalentLevelEx extends CFG_TalentLevel {
  private static readonly ordered = once(() => [...CFG_TalentLevelEx.getList()].sort((a, b) => a.id - b.id));
  private static readonly groups = once((): readonly TalentGroup[] => {
    const groups: CFG_TalentLevelEx[][] = [];
    for (const row of CFG_TalentLevelEx.ordered()) {
      if (row.owner_type === LARGE) groups.push([row]);
      else groups.at(-1)?.push(row);
    }
    return groups.map(([large, ...steps]) => {
      const slots = [...groupBy(steps, ({ owner_index }) => owner_index)].sort(([a], [b]) => a - b);
      return [[large!], ...slots.map(([, rows]) => rows)];
    });
  });

  /** The small nodes in this slot, of all groups. */
  static getNodeData(slot: number): CFG_TalentLevelEx[] {
    return CFG_TalentLevelEx.ordered().filter(({ owner_index }) => owner_index === slot);
  }

  static getGroupedByNode(): readonly TalentGroup[] {
    return CFG_TalentLevelEx.groups();
  }

  /** Groups that are learned completely. */
  static getUnlockedCount(level: number): number {
    return countFitting(CFG_TalentLevelEx.groups(), level, countOf);
  }

  /** The groups to show. Large nodes don't count here, so that the next group may be there a little earlier. */
  static get_mListData(level: number): readonly TalentGroup[] {
    const groups = CFG_TalentLevelEx.groups();
    return groups.slice(0, AHEAD + countFitting(groups, level, (group) => countOf(group) - 1));
  }

  /** Place of the last node of a group of which something is learned. */
  static getUnlockedSmallCount(place: number, level: number): number {
    const group = CFG_TalentLevelEx.groups()[place];
    if (!group) return LAST_SMALL;
    return Math.max(
      0,
      group.findLastIndex(([first]) => first!.id <= level),
    );
  }

  /** What all nodes in a slot give together now, and with their next step. */
  static getNextLevelAttr(slot: number, level: number): TalentSum[] {
    const rows = CFG_TalentLevelEx.getNodeData(slot);
    const next = rows.find(({ id }) => id > level)?.id ?? 0;
    const sum = (type: number, last: number): number =>
      rows.reduce(
        (total, { id, attr: [first] }) => (id <= last && first?.type === type ? total + first.value : total),
        0,
      );
    const types = new Set(rows.flatMap(({ attr }) => attr.map(({ type }) => type)));
    return [...types].map((type) => ({ type, currentValue: sum(type, level), nextValue: sum(type, next) }));
  }

  /** What the learned nodes of a kind give, large ones (0) or small ones (1), in the order in which they were learned. */
  static getLearnedAttrs(kind: number, level: number): { type: number; value: number }[] {
    const sums = new Map<number, number>();
    for (const { id, owner_type, attr } of CFG_TalentLevelEx.ordered())
      if (id <= level && owner_type === kind)
        for (const { type, value } of attr ?? []) sums.set(type, (sums.get(type) ?? 0) + value);
    return [...sums].map(([type, value]) => ({ type, value }));
  }

  /** Whether the next step can be learned now. */
  static checkRedPoint(): boolean {
    const hero = App.acModel;
    if (!hero || !CFGFunction.isOpen(FuncId.Talent)) return false;
    const next = CFG_TalentLevelEx.getOrNull(hero.getPropValueAsNumber(Prop.TalentLv) + 1);
    if (!next || !ConditionStd.checkAllMet(next.condition)) return false;
    return !next.consumes?.length || canPay(next.consumes);
  }
}
