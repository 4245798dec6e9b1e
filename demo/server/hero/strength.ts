import type { RowOf } from '../../../src/config/autoCFG/ConfigTables';
import { CFG_PropId_Const as Prop } from '../../../src/config/newCfg/core/CFG_PropId_Const';
import { readJourney } from '../../tables/journey';
import { ofWar } from '../../tables/town/foes';
import type { Actor } from '../accounts/Accounts';
import { artifacts } from './artifacts';
import { boxBagStrength } from './boxThings';
import { companions } from './companions';
import { elementGear } from './elements';
import { gear } from './gear';
import { gems } from './gems';
import { skillStrength } from './skillBook';
import { studies } from './studies';
import { treasures } from './treasures';
import { wardrobe } from './wardrobe';
import { strengthOfWorn, usuallyWorn } from './worn';

/** What decides a fight. */
export interface Strength {
  readonly attack: number;
  readonly defence: number;
  readonly health: number;
}

type Numbers<Column extends string> = Readonly<Record<Column, number>>;
const toNumbers = (line: Readonly<Record<string, string>>) =>
  Object.fromEntries(Object.entries(line).map(([column, text]) => [column, Number(text)]));

type OfLevel = `${'hero' | 'monster'}_${keyof Strength}`;
const LEVELS = readJourney('levels').map(toNumbers) as Numbers<'exp' | 'kill_exp' | 'kill_coins' | OfLevel>[];
const RANKS = readJourney('ranks').map(toNumbers) as Numbers<
  'health' | 'attack' | 'exp' | 'coins' | 'strikes' | 'respawn_s' | 'seconds'
>[];
export const HIGHEST_LEVEL = LEVELS.length;

/** Levels and ranks (normal, elite, boss) count from 1. */
export const levelRow = (level: number) => LEVELS[Math.min(HIGHEST_LEVEL, Math.max(1, level)) - 1]!;
export const rankRow = (rank: number) => RANKS[rank - 1]!;

/** One blow in twenty is critical, and twice as hard. */
export const CRITICAL = 0.05;

/** What a blow takes away: no number in it belongs to a level, so it holds from the first slime to the last king. */
export function blow(attack: number, defence: number, percent = 100): number {
  const luck = 0.85 + Math.random() * 0.3;
  return Math.max(1, Math.round(((attack * percent) / 100) * (attack / (attack + defence)) * luck));
}

/** Three digits are enough. */
const short = (value: number): number => Number(value.toPrecision(value < 1000 ? 2 : 3));

/** Whom fewer blows reach has less health, also under the name that he has in the war. */
const REACHED = new Map(
  readJourney('monsters').flatMap(({ id, figure, reached }) =>
    [{ id: Number(id) }, ...ofWar.filter((beast) => beast.figure === figure)].map((one) => [one.id, Number(reached)]),
  ),
);

export function strengthOfMonster({ id, level, monsterType }: RowOf<'CFG_Monster_Int'>): Strength {
  const { monster_attack, monster_defence, monster_health } = levelRow(level);
  const { attack, health } = rankRow(monsterType);
  return {
    attack: short(monster_attack * attack),
    defence: monster_defence,
    health: short(monster_health * health * (REACHED.get(id) ?? 1)),
  };
}

export interface Source {
  /** What this hero has of it. */
  readonly has: (actor: Actor, level: number) => Strength;
  /** What is usual at a level. */
  readonly usual: (level: number) => Strength;
}

const ofLevel = (level: number): Strength => ({
  attack: 25 + 5 * level,
  defence: 10 + level,
  health: 950 + 50 * level,
});

/** All that makes a hero strong. A new feature adds its line. */
const SOURCES: readonly Source[] = [
  { has: (_, level) => ofLevel(level), usual: ofLevel },
  { has: strengthOfWorn, usual: usuallyWorn },
  ...gear,
  gems,
  elementGear,
  ...skillStrength,
  ...treasures,
  ...artifacts,
  ...companions,
  ...wardrobe,
  studies,
  boxBagStrength,
];

type Key = keyof Strength;
const sumOf = (strengths: readonly Strength[], key: Key): number => strengths.reduce((sum, one) => sum + one[key], 0);

/**
 * What a hero has at each level beyond all sources, so that he fits the monsters. It never falls from one level to the
 * next: nobody grows weaker by growing.
 */
let beyond: readonly Strength[] | null = null;
function beyondSources(level: number): Strength {
  beyond ??= LEVELS.map((row, i) => {
    const usual = SOURCES.map((source) => source.usual(i + 1));
    const left = (key: Key): number => row[`hero_${key}`] - sumOf(usual, key);
    return { attack: left('attack'), defence: left('defence'), health: left('health') };
  }).map((_, i, all) => {
    const least = (key: Key): number => Math.max(0, Math.min(...all.slice(i).map((later) => later[key])));
    return { attack: least('attack'), defence: least('defence'), health: least('health') };
  });
  return beyond[Math.min(HIGHEST_LEVEL, level) - 1]!;
}

export function strengthOfHero(actor: Actor): Strength {
  const level = actor.properties.get(Prop.CREATURE_LEVEL) ?? 1;
  const own = [beyondSources(level), ...SOURCES.map(({ has }) => has(actor, level))];
  return { attack: sumOf(own, 'attack'), defence: sumOf(own, 'defence'), health: sumOf(own, 'health') };
}
