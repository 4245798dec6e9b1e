/*
 * Keeps an area on the ground that strikes again and again until its time is up. The table row of
 * its effect gives the shape, the duration and the pause between strikes. Whoever casts it hands
 * in the strike itself, so this code only decides when one is due. Each call of `think` catches up
 * on due strikes, then takes the spell out of its scene once it has ended.
 */
import { gameProto } from '#proto';
import { fight } from '../../tables/fight';
import { rowsOf } from '../../tables/table';
import { serverSeconds } from '../clock';
import { type Appearance, appearance, Body } from './Body';
import type { Effect } from './Casts';
import type { Place } from './Line';
import { isInside } from './shapes';

/**
 * The kind fills the upper half of a handle and the running number the lower.
 */
const KIND_OF_HANDLE = gameProto.enum_def.EntityType.enFire * 2 ** 32;
let lastNumber = 0;

/** Kinds of effects. */
const [AURA, FIRE] = [27, 34];
const LEFT = new Set(
  rowsOf(fight, 'CFG_SkillEffect_Int')
    .filter(({ dmgType }) => dmgType === AURA || dmgType === FIRE)
    .map(({ id }) => id),
);
/** Whether an effect stays on the ground by itself. */
export const isLeft = (effect: number): boolean => LEFT.has(effect);

/** Flames or mist that a cast leaves on the ground. */
export class GroundSpell extends Body {
  readonly handle = KIND_OF_HANDLE + ++lastNumber;
  private readonly end: number;
  private readonly pause: number;
  private readonly expire_time: number;

  constructor(
    private readonly row: Effect,
    private readonly middle: Place,
    private strikesAt: number,
    /** Strikes whoever stands in it. False if nobody keeps it up any more. */
    private readonly strike: (now: number) => boolean,
  ) {
    super(middle);
    // The first part is skipped. "x#3000#1000" lasts 3000 ms with a strike every 1000; without a
    // third part the pause is as long as the whole time.
    const [, time = 0, pause = time] = row.effect.split('#').map(Number);
    this.pause = pause;
    this.end = strikesAt + time;
    // Pages get whole seconds of the server's clock, rounded up: 2500 ms count as 3. `end` stays
    // in milliseconds, on the clock of `strikesAt`.
    this.expire_time = serverSeconds() + Math.ceil(time / 1000);
  }

  holds(place: Place): boolean {
    return isInside(this.row.rangeWay, this.middle, 0, place);
  }

  appear({ x, y }: Place): Appearance {
    const { handle, row, expire_time } = this;
    const fields = { common: { handle, model: row.id, x, y }, expire_time };
    if (row.dmgType === FIRE) return appearance(gameProto.s_fire_appear_9, fields);
    return appearance(gameProto.s_ground_aura_12, fields);
  }

  think(now: number): void {
    let isKept = now <= this.end;
    // A late call makes up for missed strikes, each with the time it was due: with 1000 and 2000
    // due, a call at 2100 strikes twice. Past the end none are made up, and a false from `strike`
    // ends the spell early.
    for (; isKept && this.strikesAt <= now; this.strikesAt += this.pause) isKept = this.strike(this.strikesAt);
    if (isKept) return;
    this.tell(gameProto.s_entity_death_8, { handle: this.handle });
    this.scene!.remove(this);
  }
}
