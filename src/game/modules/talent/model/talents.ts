import { CFG_BuffType } from '../../../../config/autoCFG/ConfigInterface';
import type { CFG_TalentLevelEx } from '../../../../config/newCfg/growth/CFG_TalentLevelEx';

export interface TalentLook {
  readonly icon: string;
  readonly lv: number;
  readonly lvMax: number;
  /** It can't be learned yet. */
  readonly isClosed: boolean;
  readonly name?: string;
}

type Steps = readonly CFG_TalentLevelEx[];

/** How many steps of a node are learned at a level of talents. */
export const learnedOf = (steps: Steps, level: number): number => steps.filter(({ id }) => id <= level).length;

export const lookOf = (steps: Steps, level: number): TalentLook => {
  const [first] = steps;
  return {
    name: CFG_BuffType.getOrNull(first!.attr[0]?.type ?? 0)?.name ?? '',
    icon: first!.icon,
    lv: learnedOf(steps, level),
    lvMax: steps.length,
    isClosed: first!.id > level + 1,
  };
};
