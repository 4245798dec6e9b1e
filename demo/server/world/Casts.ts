import type { RowOf } from '../../../src/config/autoCFG/ConfigTables';
import { fight } from '../../tables/fight';
import { rowsOf } from '../../tables/table';
import type { Skill } from '../hero/skillBook';
import { distance, type Place } from './Line';
import { extentOf } from './shapes';

export type Effect = RowOf<'CFG_SkillEffect_Int'>;
const EFFECTS = new Map(rowsOf(fight, 'CFG_SkillEffect_Int').map((row) => [row.id, row]));
const BULLETS = new Map(rowsOf(fight, 'CFG_SkillBullet_Int').map((row) => [row.id, row]));

/** Messages held back by a slow network or a busy page come all at once. */
const PATIENCE_MS = 1000;
/** Two places that are never quite up to date, and the width of the largest body. */
const SLACK = 300;
/** A charged skill may reach so much farther. */
const CHARGED = 1.5;

const numbersOf = ({ effect }: Effect): number[] => effect.split('#').map(Number);
/** How often an effect strikes the same body, from the numbers in its `effect` column. Those of other kinds do it once. */
const TIMES: Readonly<Record<number, (...numbers: number[]) => number>> = {
  5: (_bullet, _radius, bullets, time) => (bullets * time) / 1000,
  7: (_bullet, _shape, _bullets, _flight, _spacing, hits) => hits,
  8: (time, pause) => time / pause + 1,
  10: (_picture, points) => points,
  15: (_picture, _time, hits) => hits,
};

const AIMED = 3;
const AROUND_HIT = 4;
/** What flies or jumps on gets farther than its shape says. */
function flightOf(effect: Effect): number {
  const bullet = BULLETS.get(numbersOf(effect)[0]!);
  if (effect.dmgType === 7 && bullet) {
    const [speed = 0] = bullet.bulletExpression.split('#').map(Number);
    return bullet.vanishType === SEEKS ? (speed * 30 * bullet.parameter) / 1000 : bullet.parameter;
  }
  const [, radius = 0, units = 0] = numbersOf(effect);
  return effect.dmgType === 12 ? radius * units : 0;
}
const SEEKS = 5;

/** What an effect can do in one cast. */
export interface Blows {
  readonly row: Effect;
  /** The effect from which it comes: whoever that one has struck isn't struck again. */
  readonly root: number;
  readonly times: number;
  /** Pixels from the caster. */
  readonly reach: number;
}
export function blowsOf({ effectList, atkRange, charge }: Skill): ReadonlyMap<number, Blows> {
  const blows = new Map<number, Blows>();
  const add = (id: number, before: Blows | null): void => {
    const row = EFFECTS.get(id);
    if (!row) return;
    const start = row.selectType === AIMED ? atkRange : row.selectType === AROUND_HIT ? (before?.reach ?? 0) : 0;
    const reach = (start + extentOf(row.rangeWay) + flightOf(row)) * (charge ? CHARGED : 1);
    const times = before?.times ?? TIMES[row.dmgType]?.(...numbersOf(row)) ?? 1;
    const one = { row, root: before?.root ?? id, times, reach };
    blows.set(id, one);
    for (const next of [row.subEffect].flat()) add(next, one);
  };
  for (const id of effectList) add(id, null);
  return blows;
}

export interface Cast {
  readonly skill: Skill;
  /** Where he stood. */
  readonly place: Place;
  /** The luck of this cast, from 1 to 10 000: it decides which of its effects come. */
  readonly roll: number;
  /** The extra weapon that casts it; 0 for the hero himself. */
  readonly slot: number;
  readonly end: number;
  readonly blows: ReadonlyMap<number, Blows>;
  /** How many have struck, by effect and body. */
  readonly struck: Map<string, number>;
  isShown: boolean;
}

const baseOf = ({ id, before_id }: Skill): number => before_id || id;

/** What a hero has cast. His page finds out whom it hits; this knows whether that can be. Times are milliseconds. */
export class Casts {
  private running: readonly Cast[] = [];
  /** When each of his weapons may strike again, and when each skill has cooled down. */
  private readonly free = new Map<number, number>();
  private readonly cooled = new Map<string, number>();
  /** How often he has used either form of a skill, by the dungeon where he did. */
  private readonly uses = new WeakMap<object, Map<number, number>>();

  /** How long a skill has to cool down yet. */
  timeLeft(skill: Skill, now: number, slot = 0): number {
    return Math.max(0, (this.cooled.get(`${slot} ${baseOf(skill)}`) ?? 0) - now);
  }
  /** Whether it's too early for this skill. */
  isEarly(skill: Skill, now: number, slot = 0): boolean {
    return Math.max((this.free.get(slot) ?? 0) - now, this.timeLeft(skill, now, slot)) > PATIENCE_MS;
  }

  /** `haste` is the share of its cooldown that he is spared. */
  begin(skill: Skill, place: Place, roll: number, now: number, { slot = 0, haste = 0 } = {}): void {
    this.free.set(slot, Math.max(this.free.get(slot) ?? 0, now) + skill.orSkill);
    const cooled = now + this.timeLeft(skill, now, slot) + skill.cdTime * (1 - haste);
    this.cooled.set(`${slot} ${baseOf(skill)}`, cooled);
    const end = now + skill.skillTime + PATIENCE_MS;
    const cast = { skill, place, roll, slot, end, blows: blowsOf(skill), struck: new Map(), isShown: false };
    this.running = [...this.running.filter((one) => now < one.end), cast];
  }

  usesIn(dungeon: object, skill: Skill): number {
    return this.uses.get(dungeon)?.get(baseOf(skill)) ?? 0;
  }
  countUse(dungeon: object, skill: Skill): void {
    const uses = this.uses.get(dungeon) ?? new Map<number, number>();
    this.uses.set(dungeon, uses.set(baseOf(skill), this.usesIn(dungeon, skill) + 1));
  }

  /** Either form of a skill is known by the number of the plain one. */
  isRunning(id: number, now: number): boolean {
    return this.runningOf(id, now).length > 0;
  }
  private runningOf(id: number, now: number): readonly Cast[] {
    return this.running.filter(({ skill, end }) => (skill.id === id || baseOf(skill) === id) && now < end);
  }
  /** Others see each cast once. False if all of them have been shown. */
  show(id: number, now: number): boolean {
    const cast = this.runningOf(id, now).find(({ isShown }) => !isShown);
    if (cast) cast.isShown = true;
    return !!cast;
  }

  /** The effect of a running skill that strikes this body once more; null if none can. */
  strike(id: number, effect: number, handle: number, now: number, slot = 0): { cast: Cast; row: Effect } | null {
    for (const cast of this.running) {
      const blow = cast.blows.get(effect);
      if (!blow || baseOf(cast.skill) !== id || cast.slot !== slot || now >= cast.end) continue;
      const { row, root, times } = blow;
      const key = `${root} ${handle}`;
      const struck = cast.struck.get(key) ?? 0;
      if (struck >= times || (row.triggerRate && cast.roll > row.triggerRate)) continue;
      cast.struck.set(key, struck + 1);
      return { cast, row };
    }
    return null;
  }
}

/** Whether an effect reaches that far, from where its caster stood or stands. */
export const isInReach = ({ blows, place }: Cast, { id }: Effect, caster: Place, target: Place): boolean =>
  Math.min(distance(place, target), distance(caster, target)) <= blows.get(id)!.reach + SLACK;
