import type { RowOf } from '../../../src/config/autoCFG/ConfigTables';
import { fight } from '../../tables/fight';
import { rowsOf } from './rowsOf';

type Skill = RowOf<'CFG_Skill_Int'>;

const SKILLS = new Map(rowsOf(fight, 'CFG_Skill_Int').map((row) => [row.id, row]));
const EFFECTS = new Map(rowsOf(fight, 'CFG_SkillEffect_Int').map((row) => [row.id, row]));

/** Messages held back by a slow network or a busy page come all at once. */
const PATIENCE_MS = 1000;

/** How often an effect strikes the same body, from the numbers in its `effect` column. Those of other kinds do it once. */
const TIMES: Readonly<Record<number, (...numbers: number[]) => number>> = {
  5: (_bullet, _radius, bullets, time) => (bullets * time) / 1000,
  /** Each of them may come back. */
  7: (_bullet, _shape, bullets, _flight, _spacing, hits) => 2 * bullets * hits,
  8: (time, pause) => time / pause + 1,
  10: (_picture, points) => points,
  15: (_picture, _time, hits) => hits,
};
/** What happens around somebody who was hit also reaches those beside him. */
const NEIGHBOURS = 5;

/** How often each effect of a skill can strike the same body in one cast. */
function blowsOf({ effectList }: Skill): ReadonlyMap<number, number> {
  const blows = new Map<number, number>();
  const add = (id: number, before: number): void => {
    const effect = EFFECTS.get(id);
    if (!effect) return;
    const times = before * (TIMES[effect.dmgType]?.(...effect.effect.split('#').map(Number)) ?? 1);
    blows.set(id, times);
    for (const next of [effect.subEffect].flat()) add(next, times * NEIGHBOURS);
  };
  for (const id of effectList) add(id, 1);
  return blows;
}

interface Cast {
  readonly skill: number;
  readonly end: number;
  readonly blows: ReadonlyMap<number, number>;
  /** How many have struck, by effect and body. */
  readonly struck: Map<string, number>;
}

/** What a hero has cast. His page finds out whom it hits; this knows whether that can be. Times are milliseconds. */
export class Casts {
  private running: readonly Cast[] = [];
  /** When he may cast again, and when each skill has cooled down. */
  private free = 0;
  private readonly cooled = new Map<number, number>();

  /** False if it's too early for this skill. */
  begin(id: number, now: number): boolean {
    const skill = SKILLS.get(id);
    const cooled = this.cooled.get(id) ?? 0;
    if (!skill || Math.max(this.free, cooled) > now + PATIENCE_MS) return false;
    this.free = Math.max(this.free, now) + skill.orSkill;
    this.cooled.set(id, Math.max(cooled, now) + skill.cdTime);
    const cast = { skill: id, end: now + skill.skillTime + PATIENCE_MS, blows: blowsOf(skill), struck: new Map() };
    this.running = [...this.running.filter(({ end }) => now < end), cast];
    return true;
  }

  /** The advanced form of a skill is cast under the number of the plain one. */
  isRunning(id: number, now: number): boolean {
    const skill = SKILLS.get(id)?.before_id || id;
    return this.running.some((cast) => cast.skill === skill && now < cast.end);
  }

  /** Whether an effect of a skill can strike this body once more. */
  strike(skill: number, effect: number, handle: number, now: number): boolean {
    const key = `${effect} ${handle}`;
    for (const cast of this.running) {
      const times = cast.struck.get(key) ?? 0;
      if (cast.skill !== skill || now >= cast.end || times >= (cast.blows.get(effect) ?? 0)) continue;
      cast.struck.set(key, times + 1);
      return true;
    }
    return false;
  }
}
