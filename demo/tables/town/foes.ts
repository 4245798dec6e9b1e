import { gameProto } from '#proto';
import { FuncId } from '../../../src/config/newCfg/core/FuncId';
import type { MONSTERS } from '../../art/world/cast/numbers';
import { readRuns } from '../adventure/runs';
import { openings } from '../core/openings';
import { readJourney } from '../journey';
import { upTo } from '../table';
import { ladder } from './ladders';
import { readTown } from './read';

type Figure = keyof typeof MONSTERS;

/**
 * Somebody whom the town fights in the evening. He looks and fights like a monster of the lands and has a number of his
 * own, since whoever counts kills or shows who is back knows bosses by their numbers.
 */
export interface Foe {
  readonly id: number;
  readonly figure: Figure;
  readonly name: string;
  /** 0 is the level of whoever fights him. */
  readonly level: number;
  readonly race?: number;
}

const FIRST = 13000;
const FIRST_SOUL = FIRST + 11;
const foe = (id: number, figure: string, name: string, level: number | string, race?: number): Foe => ({
  id,
  figure: figure as Figure,
  name,
  level: Number(level),
  ...(race && { race }),
});

const LANDS = new Map(readJourney('monsters').map((line) => [line.figure, line]));
const nameOf = (figure: string): string => LANDS.get(figure)!.name!;

/** One for each day of the week, from Monday on. */
export const guildBossId = (day: number): number => FIRST + day;
const ofGuild = readTown('guild-bosses').map(({ day, figure, name }) =>
  foe(guildBossId(Number(day)), figure!, name!, 0, gameProto.enum_def.EntityType.enGuildBoss),
);

const SOULS = readTown('bosses').flatMap(({ type, figure }) => (type === 'soul' ? [figure!] : []));
export const soulBossId = (figure: string): number => FIRST_SOUL + SOULS.indexOf(figure);
const ofSouls = SOULS.map((figure) => foe(soulBossId(figure), figure, nameOf(figure), LANDS.get(figure)!.level!));

const ofRift = readTown('rift').map(({ id, who, level }) => {
  const figure = who!.split(' ').at(-1)!;
  return foe(FIRST + 20 + Number(id), figure, nameOf(figure), level!);
});

// In the war of the two towns: beasts on its cells, under names of their own, and the dragon of its cities. Each is as old
// as whoever wakes it. It has a row for every ten levels, since the bar over a fight shows the level of the row.

const TEN = 10;
const YOUNGEST = Math.floor(openings.find(({ functions }) => functions.includes(FuncId.Spark))!.level / TEN) * TEN;
const AGES = upTo(readJourney('levels').length).filter((level) => level >= YOUNGEST && level % TEN === 0);
/** The age that fits a hero's level: not above it, unless he is younger than all of them. */
export const ageFor = (level: number): number => AGES.findLast((age) => age <= level) ?? YOUNGEST;
/** The number of the dragon among the beasts, who count from 1. */
export const DRAGON = 0;
export const beastId = (idx: number, age: number): number => FIRST + 600 + 2 * TEN * idx + age / TEN;
/** Of all ages. */
export const beastIds = (idx: number): number[] => AGES.map((age) => beastId(idx, age));
export const ofWar = [
  { idx: DRAGON, beast: 'dragon', name: '神圣神龙' },
  ...readRuns('war-finds').filter(({ beast }) => beast),
].flatMap(({ idx, beast, name }) => AGES.map((age) => foe(beastId(Number(idx), age), beast!, name!, age)));

// On the planets that fall from the sky.

/** Place 0 is the lord, 1 to 8 are his guards. */
export const invaderId = (planet: number, place: number): number => FIRST + 100 * planet + place;
const invaders = readTown('invaders').map(({ planet, place, figure, name, level }) =>
  foe(invaderId(Number(planet), Number(place)), figure!, name!, level!),
);

/** Two live on each layer of the splinter beside a planet. They count from 1. */
export const dwellerId = (planet: number, layer: number, number: number): number =>
  FIRST + 100 * planet + 10 * layer + number;
const dwellers = readTown('planets').flatMap(({ id, pair }) =>
  ladder('invasionPower').flatMap(({ step: layer, gives: mood }) =>
    pair!
      .split(' ')
      .map((figure, i) => foe(dwellerId(Number(id), layer, i + 1), figure, mood + nameOf(figure), 56 + 4 * layer)),
  ),
);

export const foes: readonly Foe[] = [...ofGuild, ...ofSouls, ...ofRift, ...ofWar, ...invaders, ...dwellers];
