import type { ConditionList } from '../../../src/config/struct/cells';
import { readJourney } from '../journey';

// What opens when. Each moment of the story brings one thing, which the next task uses.

export interface Opening {
  readonly name: string;
  /** Of most heroes at that moment. */
  readonly level: number;
  /** Why it opens just now, as the player reads it. */
  readonly moment: string;
  readonly functions: readonly number[];
  readonly isAnnounced: boolean;
  readonly conditions: ConditionList;
}

export const openings: readonly Opening[] = readJourney('unlocks').map((line) => ({
  name: line.name!,
  level: Number(line.level),
  moment: line.moment!,
  functions: line.functions!.split(' ').filter(Boolean).map(Number),
  isAnnounced: line.popup === '1',
  conditions: JSON.parse(line.conditions!) as ConditionList,
}));

/** Under which conditions a function opens. The others are open from the start. */
export const whenOpen = (id: number): ConditionList =>
  openings.find(({ functions }) => functions.includes(id))?.conditions ?? [];

/** What the slots of the skill bar are for, by their numbers. The first one is there from the start. */
const SLOTS = ['', '', '核心技能', '战术技能', '终结技能'];
export const whenSlotOpens = (slot: number): ConditionList =>
  openings.find(({ name }) => SLOTS[slot] && name.endsWith(SLOTS[slot]))?.conditions ?? [];
