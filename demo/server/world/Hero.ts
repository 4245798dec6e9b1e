import { type Fields, gameProto } from '#proto';
import { CFG_BuffType_Const as Attr } from '../../../src/config/newCfg/core/CFG_BuffType_Const';
import { CFG_PropId_Const as Prop } from '../../../src/config/newCfg/core/CFG_PropId_Const';
import { BUFF } from '../../tables/fight/buffKinds';
import { type Actor, shownName } from '../accounts/Accounts';
import { propertyOf } from '../hero/body';
import { namesOf } from '../hero/guilds';
import type { Player } from '../hero/Player';
import { rateOf } from '../hero/rates';
import { rankRow, type Strength } from '../hero/strength';
import { type Appearance, appearance, type Body } from './Body';
import { Casts } from './Casts';
import type { Comrade } from './Comrade';
import { Fighter } from './Fighter';
import { awayFrom, distance, Line, nearestOn, type Place } from './Line';
import { Peace } from './Peace';
import { StepCheck } from './StepCheck';

const { EntityState } = gameProto.enum_def;

/** A hero's speed counts the pixels of one step. */
const STEP_MS = 200;
/** What others see of a hero: how he is, and what he can choose as often as he likes. */
const STATE: readonly Prop[] = [
  Prop.ENTITY_ID,
  Prop.CREATURE_LEVEL,
  Prop.CREATURE_STATE,
  Prop.CREATURE_HP,
  Prop.CREATURE_MAXHP,
  Prop.CREATURE_MP,
  Prop.CREATURE_MAXMP,
  Prop.CREATURE_MovePixel,
  Prop.ACTOR_ShieldVal,
  Prop.CREATURE_WeaponId,
  Prop.RideID,
];
const CHOICES: readonly Prop[] = [
  Prop.PkMode,
  Prop.TeamId,
  Prop.GuildId,
  Prop.Icon,
  Prop.IconFrame,
  Prop.TitleId,
  Prop.EmblemLevel,
  Prop.HeroId,
  Prop.DressUpHero,
  Prop.DressUpWeapon,
  Prop.DressUpHead,
  Prop.WearRideID,
];
const VISIBLE = [...STATE, ...CHOICES];
/** Until he comes into his first scene. */
const NOWHERE: Place = { x: 0, y: 0 };
const REST_MS = 5000;
/** A mount carries him so many times as fast. */
const RIDING = 1.4;
/** On the way to somebody who pulls him he is so many times as fast. */
const PULLED = 2;
const REVIVE_MS = 30_000;
/** Share of his health for each second that such a fight takes. */
const BREATH = 0.015;

type Values = Readonly<Partial<Record<Prop, number>>>;

export function strengthIn(actor: Actor): Strength {
  const of = (property: Prop): number => propertyOf(actor, property);
  return { attack: of(Prop.CREATURE_ATTACK), defence: of(Prop.CREATURE_DEFENCE), health: of(Prop.CREATURE_MAXHP) };
}
/** `own` stands for what is different now. */
export function appearanceOf(actor: Actor, { x, y }: Place, own: Values = {}): Appearance {
  const { id: handle, properties } = actor;
  const vals = VISIBLE.flatMap((id) => (properties.has(id) ? [[id, properties.get(id)!]] : []));
  return appearance(gameProto.s_actor_appear_2, {
    common: { handle, model: 1, x, y },
    name: namesOf(actor),
    vals: { ...Object.fromEntries(vals), ...own },
  });
}

const known = new WeakMap<Actor, Casts>();
/** Whoever comes back after a lost connection finds his skills cooling down as he left them. */
function castsOf(actor: Actor): Casts {
  const casts = known.get(actor) ?? new Casts();
  known.set(actor, casts);
  return casts;
}

/** A player's hero as others meet him. */
export class Hero extends Fighter {
  readonly handle: number;
  /** What he has in view. */
  readonly sees = new Set<Body>();
  /** Residents who go along with him. */
  readonly comrades = new Set<Comrade>();
  readonly casts: Casts;
  readonly peace = new Peace(this);
  /** Extra weapons by their places. */
  readonly slots = new Map<number, Fields<gameProto.AbyssItem>>();
  readonly rank = 0;
  /** What the player told last is checked against what came before. */
  private readonly steps = new StepCheck(NOWHERE);
  /** His last place outside of walls when his last line began. */
  private free = NOWHERE;
  /** The dash that his next line belongs to. */
  private dashTime = 0;
  private hurtAt = Number.NEGATIVE_INFINITY;
  private reviveAt = 0;
  private killer = '';
  /** When he last struck somebody. */
  struckAt = Number.NEGATIVE_INFINITY;

  /** When he last was in a fight: whoever goes along with him helps as well when he is only beaten. */
  get foughtAt(): number {
    return Math.max(this.struckAt, this.hurtAt);
  }
  isRested(now: number): boolean {
    return now >= this.foughtAt + REST_MS;
  }

  constructor(
    /** Who plays him, or did so last. */
    public player: Player,
  ) {
    super(NOWHERE);
    this.handle = player.actor.id;
    this.casts = castsOf(player.actor);
  }

  get actor(): Actor {
    return this.player.actor;
  }
  get isDead(): boolean {
    return this.reviveAt > 0;
  }
  get name(): string {
    return shownName(this.player.actor);
  }
  get strength(): Strength {
    return strengthIn(this.player.actor);
  }
  rate(attribute: Attr): number {
    return rateOf(this.player.actor, attribute);
  }
  /** Pixels of a step. */
  private get pace(): number {
    const pace = Math.round(propertyOf(this.player.actor, Prop.CREATURE_MovePixel) * this.buffs.speed);
    return this.isRiding ? Math.round(pace * RIDING + this.rate(Attr.aMoveSpeedAdd) * 10_000) : pace;
  }
  /** Pixels a second. */
  get speed(): number {
    return (this.pace * 1000) / STEP_MS;
  }

  appear(place: Place): Appearance {
    return appearanceOf(this.player.actor, place);
  }

  override get details(): readonly Appearance[] {
    const weapons = this.weapons.map((fields) => appearance(gameProto.s_send_mj_weapons_9, fields));
    return [...super.details, ...weapons];
  }
  private get weapons(): readonly Fields<gameProto.s_send_mj_weapons_9>[] {
    return [...this.slots].map(([grid, item_info]) => ({ handle: this.handle, grid, item_info }));
  }
  /** To a page that may be new. */
  tellWeapons(): void {
    for (const fields of this.weapons) this.hear(gameProto.s_send_mj_weapons_9, fields);
  }

  /** Tells the player and those who see him what has changed about him. */
  change(values: Values): void {
    for (const [property, value] of Object.entries(values)) this.player.actor.properties.set(Number(property), value);
    this.hear(gameProto.s_actor_map_data_change_2, { vals: values });
    const seen = Object.entries(values).filter(([id]) => STATE.includes(Number(id)));
    if (seen.length) this.show(Object.fromEntries(seen));
    const { handle } = this;
    for (const id of CHOICES)
      if (id in values) this.tellNewest(gameProto.s_entity_prop_change_5, { handle, vals: { [id]: values[id]! } }, id);
  }

  override hear<T>(type: new (fields?: Fields<T>) => T, fields: Fields<NoInfer<T>>): void {
    this.player.send(type, fields);
  }
  override showState(): void {
    const more = this.isDead ? 2 ** EntityState.esStateDeath : this.isRiding ? 2 ** EntityState.esStateRide : 0;
    this.change({ [Prop.CREATURE_STATE]: this.buffs.states + more });
    this.showShield();
    // What slows him down for a moment isn't one of his own numbers.
    const vals = { [Prop.CREATURE_MovePixel]: this.pace };
    this.hear(gameProto.s_actor_map_data_change_2, { vals, buff_chg: true });
    this.show(vals);
  }

  override showShield(): void {
    const shield = this.buffs.power(BUFF.shield);
    if (shield !== propertyOf(this.player.actor, Prop.ACTOR_ShieldVal)) this.change({ [Prop.ACTOR_ShieldVal]: shield });
  }

  private get isRiding(): boolean {
    return propertyOf(this.player.actor, Prop.RideID) > 0;
  }
  /** Gets on a mount, or off it with 0. */
  ride(mount: number): void {
    if (mount === propertyOf(this.player.actor, Prop.RideID)) return;
    this.change({ [Prop.RideID]: mount });
    this.showState();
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
    this.startFrom(place);
  }
  private startFrom(place: Place): void {
    this.steps.restart(place);
    this.free = place;
    this.peace.move();
  }

  /** A line that the player says he begins now. False if it can't be, or ends before a wall. */
  step(from: Place, goal: Place, now: number): boolean {
    if (this.isDead || (this.buffs.isBound && distance(from, goal))) return false;
    const { start, end } = this.steps;
    const { ground } = this.scene!;
    const turn = nearestOn(start, end, from);
    const before = ground.wade(turn, from, ground.wade(start, turn, this.free).free);
    const way = ground.wade(from, goal, before.free);
    // Who has been put into a wall may leave it.
    const isBuried = ground.isDeep(end);
    if (before.isStopped && !isBuried) return false;
    const isStopped = (way.isStopped || ground.isDeep(goal)) && !isBuried;
    const to = isStopped ? way.free : goal;
    if (!this.steps.accept(from, to, this.speed * (this.buffs.isPulled ? PULLED : 1), now)) return false;
    this.free = before.free;
    if (distance(end, to)) this.peace.move();
    this.walk(from, to, now);
    return !isStopped;
  }
  private walk(from: Place, to: Place, now: number): void {
    if (distance(from, to)) {
      const time = this.dashTime || this.timeFor(from, to);
      this.dashTime = 0;
      return this.go(from, to, Math.round(time), now);
    }
    // He has stopped there. Whoever sees him on his way elsewhere sees him turn to it at once.
    if (distance(this.line.to, to)) this.slide(to, Math.ceil(this.timeFor(this.place(now), to)), now);
  }
  private timeFor(from: Place, to: Place): number {
    return (distance(from, to) / this.speed) * 1000;
  }
  /** Thrown away from somebody, if nothing stands there. */
  push(from: Place, pixels: number, time: number, now: number): void {
    const end = awayFrom(from, this.place(now), pixels);
    if (!this.scene!.ground.isClear(this.place(now), end)) return;
    this.slide(end, time, now);
    this.hear(gameProto.s_entity_flash_3, { handle: this.handle, ...end, time });
    this.startFrom(end);
  }

  override carry(place: Place): void {
    if (!distance(place, this.lastEnd)) return;
    this.put(place);
    this.tell(gameProto.s_sync_entity_postion_4, { handle: this.handle, cur_x: place.x, cur_y: place.y });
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
    this.ride(0);
    const health = Math.max(0, propertyOf(this.player.actor, Prop.CREATURE_HP) - damage);
    if (health) this.change({ [Prop.CREATURE_HP]: health });
    else this.fall(by, now);
  }
  private fall(by: string, now: number): void {
    this.reviveAt = now + REVIVE_MS;
    this.killer = by;
    this.buffs.clear();
    this.change({ [Prop.CREATURE_HP]: 0, [Prop.CREATURE_STATE]: 2 ** EntityState.esStateDeath });
    this.tell(gameProto.s_entity_death_8, { handle: this.handle });
    this.scene!.onFall(this, by, REVIVE_MS / 1000);
  }

  suffer(damage: number, by: Fighter, now: number): void {
    if (by instanceof Hero && by !== this) this.hear(gameProto.s_actor_attacker_add_6, { handle: by.handle });
    this.hurt(damage, by.name, now);
  }
  heal(health: number): void {
    const { actor } = this.player;
    const [own, most] = [propertyOf(actor, Prop.CREATURE_HP), propertyOf(actor, Prop.CREATURE_MAXHP)];
    if (!this.isDead && own < most) this.change({ [Prop.CREATURE_HP]: Math.min(most, own + health) });
  }
  /** A victory gives back about what it has cost, so that who is as strong as usual can go on from one pack to the next. */
  breathe({ rank }: Fighter): void {
    this.heal(Math.ceil(this.strength.health * BREATH * rankRow(rank).seconds));
  }
  /** His page may be new, he isn't: who lay there lies again. */
  resume(now: number): void {
    const { shown } = this.buffs;
    if (shown) this.hear(gameProto.s_send_buff_list_1, shown);
    if (this.isDead) this.fall(this.killer, now);
    else this.showState();
  }
  /** He hits somebody, himself or with one of his extra weapons. */
  fight(isHimself: boolean, now: number): void {
    this.struckAt = now;
    if (isHimself) this.peace.strike(now);
  }
  canBeHurt(now: number): boolean {
    return !this.isDead && !this.buffs.isPossessed && !this.peace.isKept(now);
  }

  /** Where he lies, or where he came into this land. */
  revive(inPlace: boolean, now: number): void {
    if (!this.isDead) return;
    this.reviveAt = 0;
    this.peace.rise(now);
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
    const [mana, full] = [propertyOf(actor, Prop.CREATURE_MP), propertyOf(actor, Prop.CREATURE_MAXMP)];
    if (mana < full)
      this.change({ [Prop.CREATURE_MP]: Math.min(full, mana + propertyOf(actor, Prop.CREATURE_MP_RENEW)) });
    const rested = now < this.hurtAt + REST_MS ? 0 : Math.ceil(propertyOf(actor, Prop.CREATURE_MAXHP) / 20);
    const more = rested + propertyOf(actor, Prop.CREATURE_HP_RENEW);
    if (more) this.heal(more);
  }
}
