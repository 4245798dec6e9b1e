import { gameProto } from '#proto';
import { CFG_PropId_Const as Prop } from '../../../src/config/newCfg/core/CFG_PropId_Const';
import { shownName } from '../Accounts';
import type { Player } from '../Player';
import { propertyOf, setProperties } from '../systems/Property2';
import { type Appearance, appearance, Body } from './Body';
import { Casts } from './Casts';
import { distance, Line, type Place } from './Line';
import { StepCheck } from './StepCheck';

const { EntityState } = gameProto.enum_def;

/** A hero's speed counts the pixels of one step. */
const STEP_MS = 200;
/** What others see of a hero. */
const VISIBLE: readonly Prop[] = [
  Prop.CREATURE_LEVEL,
  Prop.CREATURE_STATE,
  Prop.CREATURE_HP,
  Prop.CREATURE_MAXHP,
  Prop.CREATURE_MP,
  Prop.CREATURE_MAXMP,
  Prop.CREATURE_MovePixel,
  Prop.CREATURE_WeaponId,
  Prop.PkMode,
  Prop.Icon,
  Prop.IconFrame,
  Prop.TitleId,
  Prop.HeroId,
  Prop.DressUpHero,
  Prop.DressUpWeapon,
  Prop.DressUpHead,
  Prop.WearRideID,
  Prop.RideID,
];
/** Until he comes into his first scene. */
const NOWHERE: Place = { x: 0, y: 0 };
const REST_MS = 5000;
const REVIVE_MS = 30_000;
/** Who has just come back to life has so long to get away, or to strike first. */
const SPARED_MS = 3000;

type Values = Readonly<Partial<Record<Prop, number>>>;

/** A player's hero as others meet him. */
export class Hero extends Body {
  readonly handle: number;
  /** What he has in view. */
  readonly sees = new Set<Body>();
  readonly casts = new Casts();
  /** What the player told last is checked against what came before. */
  private steps: StepCheck;
  /** The dash that his next line belongs to. */
  private dashTime = 0;
  private hurtAt = 0;
  private reviveAt = 0;
  private sparedUntil = 0;

  constructor(readonly player: Player) {
    super(NOWHERE);
    this.handle = player.actor.id;
    this.steps = new StepCheck(NOWHERE);
  }

  get isDead(): boolean {
    return this.reviveAt > 0;
  }
  /** Pixels a second. */
  get speed(): number {
    return (propertyOf(this.player.actor, Prop.CREATURE_MovePixel) * 1000) / STEP_MS;
  }

  appear({ x, y }: Place): Appearance {
    const { properties } = this.player.actor;
    return appearance(gameProto.s_actor_appear_2, {
      common: { handle: this.handle, model: 1, x, y },
      name: shownName(this.player.actor),
      vals: Object.fromEntries(VISIBLE.flatMap((id) => (properties.has(id) ? [[id, properties.get(id)!]] : []))),
    });
  }

  /** Tells the player and those who see him what has changed about him. */
  change(values: Values): void {
    setProperties(this.player, values);
    const seen = Object.entries(values).filter(([id]) => VISIBLE.includes(Number(id)));
    if (seen.length)
      this.tell(gameProto.s_entity_prop_change_5, { handle: this.handle, vals: Object.fromEntries(seen) });
  }

  /** Nobody is there any more who could be told what disappears for him. */
  closeEyes(): void {
    for (const body of this.sees) body.watchers.delete(this);
    this.sees.clear();
  }

  // Moving

  /** Puts him somewhere without a way there. */
  put(place: Place): void {
    this.line = new Line(place, place);
    this.steps = new StepCheck(place);
  }

  /** A line that the player says he begins now. False if it can't be. */
  step(from: Place, to: Place, now: number): boolean {
    const { ground } = this.scene!;
    const isInWall = ground.isDeep(to) && !ground.isDeep(this.steps.end);
    if (this.isDead || isInWall || !this.steps.accept(from, to, this.speed, now)) return false;
    if (distance(from, to)) {
      const time = this.dashTime || this.timeFor(from, to);
      this.dashTime = 0;
      this.go(from, to, Math.round(time), now);
      return true;
    }
    // He has stopped there. Whoever still sees him elsewhere sees him come.
    const seen = this.place(now);
    if (distance(seen, to)) this.go(seen, to, Math.ceil(this.timeFor(seen, to)), now);
    return true;
  }
  private timeFor(from: Place, to: Place): number {
    return (distance(from, to) / this.speed) * 1000;
  }
  /** Where the server last believed him to be. */
  get lastEnd(): Place {
    return this.steps.end;
  }

  /** A skill carries him so far in so many milliseconds. */
  dash(pixels: number, time: number): void {
    this.steps.dash(pixels);
    this.dashTime = time;
  }

  // Life

  hurt(damage: number, by: string, now: number): void {
    if (this.isDead) return;
    this.hurtAt = now;
    const { actor } = this.player;
    const health = Math.max(0, propertyOf(actor, Prop.CREATURE_HP) - damage);
    if (health) return this.change({ [Prop.CREATURE_HP]: health });
    this.reviveAt = now + REVIVE_MS;
    this.change({ [Prop.CREATURE_HP]: 0, [Prop.CREATURE_STATE]: 2 ** EntityState.esStateDeath });
    this.tell(gameProto.s_entity_death_8, { handle: this.handle });
    this.player.send(gameProto.s_open_relive_dialog_7, { killer_name: by, live_time: REVIVE_MS / 1000 });
  }

  isSpared(now: number): boolean {
    return now < this.sparedUntil;
  }

  /** Where he lies, or where he came into this land. */
  revive(inPlace: boolean, now: number): void {
    if (!this.isDead) return;
    this.reviveAt = 0;
    this.sparedUntil = now + SPARED_MS;
    this.change({ [Prop.CREATURE_HP]: propertyOf(this.player.actor, Prop.CREATURE_MAXHP), [Prop.CREATURE_STATE]: 0 });
    this.player.send(gameProto.s_close_relive_dialog_8);
    if (!inPlace) this.scene!.move(this, this.scene!.arriveAt());
  }

  /** Comes once a second. */
  rest(now: number): void {
    if (this.isDead) {
      if (now >= this.reviveAt) this.revive(false, now);
      return;
    }
    const { actor } = this.player;
    const [health, most] = [propertyOf(actor, Prop.CREATURE_HP), propertyOf(actor, Prop.CREATURE_MAXHP)];
    if (health >= most || now < this.hurtAt + REST_MS) return;
    this.change({ [Prop.CREATURE_HP]: Math.min(most, health + Math.ceil(most / 20)) });
  }
}
