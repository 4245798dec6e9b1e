import { gameProto } from '#proto';
import type { RowOf } from '../../../src/config/autoCFG/ConfigTables';
import { CFG_PropId_Const as Prop } from '../../../src/config/newCfg/core/CFG_PropId_Const';
import { MONSTERS } from '../../art/world/cast/numbers';
import { type Attack, type Manner, mannerOf } from '../../tables/fight/beasts';
import { BUFF } from '../../tables/fight/buffKinds';
import { readJourney } from '../../tables/journey';
import { rowsOf } from '../../tables/table';
import { monsterId, monsters } from '../../tables/world/monsters';
import { shownName } from '../accounts/Accounts';
import { rankRow, type Strength, strengthOfMonster } from '../hero/strength';
import { launch } from './attack';
import { type Appearance, appearance } from './Body';
import { type Attacker, hides, standBeside, standsWell, towers } from './crowd';
import { Fighter } from './Fighter';
import type { Hero } from './Hero';
import { awayFrom, distance, type Place, towards } from './Line';
import { type Outline, outlineOf } from './outlines';
import { extentOf } from './shapes';

export type Kind = RowOf<'CFG_Monster_Int'>;
export const KINDS = new Map(rowsOf(monsters, 'CFG_Monster_Int').map((kind) => [kind.id, kind]));
export const kindNamed = (figure: string): Kind => KINDS.get(monsterId(figure as Parameters<typeof monsterId>[0]))!;
type Figure = keyof typeof MONSTERS;
const FIGURES = new Map<number, Figure>(Object.entries(MONSTERS).map(([figure, model]) => [model, figure as Figure]));
const TEMPERS = new Map(readJourney('monsters').map(({ figure, temper }) => [figure, temper]));

/** Pixels a second. A hero who runs gets away. */
const STROLL = 70;
const RUN = 230;
const WANDERS = 150;
/** Bosses stay on their grounds: whoever hunts beside them shall not be led there. Gentle ones are struck where they are looked for. */
const STAYS = 100;
/** So near is somebody who is attacked without a reason. Gentle ones only strike back. */
const NOTICES: Readonly<Record<string, number>> = { gentle: 0, fierce: 420, boss: 650 };
/** A boss lets pass whoever is gone after so long, and has not struck him. */
const PASSES_MS = 5000;
/** A chest that bites waits until somebody reaches for it. */
const LURKS = 130;
/** So far from home it gives up, unless somebody has struck it just now. */
const LEASH = 1300;
const GRUDGE_MS = 5000;
/** Whoever has stood up needs a moment to find his feet and his target. */
const STANDS_UP_MS = 10_000;
/** Or he has to come back from where he stood up. Until then it keeps its wounds. */
const COMES_BACK_MS = 60_000;
/** A boss is somebody's for so long after his last blow. */
const CLAIM_MS = 20_000;
/** Of its reach. Then a small step of its enemy changes nothing. */
const STANDS_AT = 0.9;
/** For so few pixels it doesn't walk. */
const FIDGET = 25;
/** Clockwise from up. */
const [LEFT, RIGHT] = [270, 90];
/** While it follows somebody it thinks so often. */
const CHASE_MS = 400;
/** A step closer than its bite would reach. */
const CLOSER = 25;
const SHOOTS_FROM = 380;
/** Of its health, in a second. */
const RECOVERS = 0.1;
const BOSS = 3;
/** By which blows of the element that it fears are harder. */
const FEAR = 0.2;

const KIND_OF_HANDLE = gameProto.enum_def.EntityType.enMonster * 2 ** 32;
let lastNumber = 0;
/** Monsters and what can be gathered are numbered together. */
export const newHandle = (): number => KIND_OF_HANDLE + ++lastNumber;

/** Strolls around its place, follows whoever hurts it, and goes home again. */
export class Monster extends Fighter {
  readonly handle = newHandle();
  readonly strength: Strength;
  health: number;
  private readonly manner: Manner;
  private readonly notices: number;
  private target: Hero | null = null;
  private thinksAt = 0;
  /** Until then it only does what it has begun. */
  private busyUntil = 0;
  /** When it may strike hard again, and with which of its attacks. */
  private strongAt = 0;
  private turn = 0;
  private struckAt = Number.NEGATIVE_INFINITY;
  private restsFrom = Number.NEGATIVE_INFINITY;
  /** Since when each hero has been near this boss. */
  private readonly passing = new WeakMap<Hero, number>();
  /** Of its run: an element, from 1 on as blows have it. */
  feared?: number;
  /** Of a boss: who gets what it leaves behind. */
  owner: Hero | null = null;
  private ownedAt = 0;
  /** It has found room beside its enemy. Others look for theirs around it. */
  private isPlaced = false;

  /** `share` of the strength that is usual at its level. */
  constructor(
    readonly kind: Kind,
    readonly home: Place,
    share = 1,
    /** Of that attack. */
    force = 1,
  ) {
    super(home);
    const figure = FIGURES.get(kind.identity)!;
    const { attack, defence, health } = strengthOfMonster(kind);
    this.strength = { attack: attack * share * force, defence, health: Math.round(health * share) };
    this.health = this.strength.health;
    this.manner = mannerOf(figure);
    this.notices = figure === 'mimic' ? LURKS : (NOTICES[TEMPERS.get(figure)!] ?? 0);
  }

  get name(): string {
    return this.kind.name;
  }
  get rank(): number {
    return this.kind.monsterType;
  }
  get isDead(): boolean {
    return !this.health;
  }
  /** It has somebody whom it fights. */
  get isFighting(): boolean {
    return !!this.target && !this.isDead;
  }
  get respawnTime(): number {
    return rankRow(this.rank).respawn_s * 1000;
  }
  rate(): number {
    return 0;
  }
  override fears(element: number): number {
    return element === this.feared ? FEAR : 0;
  }
  private get outline(): Outline {
    return outlineOf(this.kind.identity);
  }
  /** It comes so near before it strikes. */
  private get reach(): number {
    const { way, shape } = this.manner.usual;
    return way === 'shot' ? SHOOTS_FROM : extentOf(shape) - CLOSER;
  }

  appear({ x, y }: Place): Appearance {
    const { usual, strong, entry } = this.manner;
    return appearance(gameProto.s_monster_appear_3, {
      common: { handle: this.handle, id: this.kind.id, model: this.kind.identity, x, y },
      cur_hp: this.health,
      max_hp: this.strength.health,
      skills: [usual.skill, ...strong.map(({ skill }) => skill), ...(entry ? [entry.skill] : [])],
      state: this.buffs.states,
    });
  }

  // Life

  suffer(damage: number, by: Fighter): void {
    this.scene?.hurt(this, damage, by.leader as Hero);
  }
  hurt(damage: number, by: Hero, now: number): void {
    this.struckAt = now;
    this.setHealth(Math.max(0, this.health - damage));
    if (!this.health) this.buffs.clear();
    else if (!this.target) this.follow(by);
  }
  heal(health: number): void {
    this.setHealth(Math.min(this.strength.health, this.health + health));
  }
  private setHealth(health: number): void {
    this.health = health;
    this.show({ [Prop.CREATURE_HP]: health });
  }

  /** Whoever strikes a boss first owns it as long as he stands there and strikes. Everybody sees whose it is. */
  claim(by: Hero, mayOwn: boolean, now: number): void {
    if (this.rank !== BOSS) return;
    const { owner } = this;
    const isHeld = !!owner && owner.scene === this.scene && !owner.isDead && now < this.ownedAt + CLAIM_MS;
    if (isHeld && owner !== by) return;
    this.ownedAt = now;
    if (!isHeld || !mayOwn) this.own(mayOwn ? by : null);
  }
  private own(hero: Hero | null): void {
    if (hero === this.owner) return;
    this.owner = hero;
    this.tell(gameProto.s_entity_vest_change_7, this.belonging);
  }
  private get belonging() {
    const actor = this.owner?.player.actor;
    return { handle: this.handle, ...(actor && { actor_id: actor.id, name: shownName(actor) }) };
  }
  override get details(): readonly Appearance[] {
    return [...super.details, ...(this.owner ? [appearance(gameProto.s_entity_vest_change_7, this.belonging)] : [])];
  }

  /** Thrown away from somebody. Bosses stand firm. */
  push(from: Place, pixels: number, time: number, now: number): void {
    const place = this.place(now);
    const end = awayFrom(from, place, pixels);
    if (this.rank === BOSS || !this.scene!.ground.isClear(place, end)) return;
    this.slide(end, time, now);
    this.thinksAt = Math.max(this.thinksAt, now + time);
  }

  // What it does

  follow(hero: Hero): void {
    this.target = hero;
    this.thinksAt = 0;
  }

  think(now: number): void {
    this.buffs.tick(now);
    if (!this.health || now < Math.max(this.busyUntil, this.thinksAt) || !(this.watchers.size || this.target)) return;
    if (this.buffs.isHeld) return;
    const place = this.place(now);
    if (this.target && !this.canFollow(this.target, now)) this.giveUp();
    // He is nowhere to be struck, and soon back.
    if (this.target?.buffs.isPossessed) return;
    if (!this.target && this.notices && distance(place, this.home) < WANDERS) this.lookAround(place, now);
    if (this.target) this.fight(this.target, place, now);
    else this.stroll(place, now);
  }

  private canFollow(hero: Hero, now: number): boolean {
    return (
      hero.scene === this.scene &&
      !hero.isDead &&
      (this.isFoughtAt(now) || distance(hero.place(now), this.home) < LEASH) &&
      !hero.peace.isSheltered(now)
    );
  }
  isAfter(hero: Hero): boolean {
    return hero === this.target && !this.isDead;
  }
  /** Whom it fights has gone. The result goes on with the same fight, unless there is another one by then. */
  letGo(): (hero: Hero) => void {
    const { strongAt } = this;
    this.giveUp();
    return (hero) => {
      if (this.isFighting || this.isDead || this.scene !== hero.scene) return;
      this.follow(hero);
      this.strongAt = strongAt;
    };
  }
  private giveUp(): void {
    this.target = null;
    this.strongAt = 0;
  }
  private isFoughtAt(now: number): boolean {
    return now < this.struckAt + GRUDGE_MS;
  }
  /** Once a second: left alone it recovers, but not at once, since a fight may have led both too far from its home. */
  rest(now: number): void {
    // Who has fallen before a boss may stand up again and go on, whosever it is by now.
    if (this.isFoughtAt(now) && [...this.watchers].some((hero) => hero.isDead)) {
      this.struckAt = now + STANDS_UP_MS;
      if (this.rank === BOSS) this.restsFrom = now + COMES_BACK_MS;
    }
    if (!this.health || this.target || this.isFoughtAt(now)) return;
    this.own(null);
    if (now >= this.restsFrom && this.health < this.strength.health)
      this.heal(Math.ceil(this.strength.health * RECOVERS));
  }
  private lookAround(place: Place, now: number): void {
    for (const hero of this.watchers) {
      const isNear = distance(place, hero.place(now)) < this.notices;
      if (!isNear) this.passing.delete(hero);
      else if (this.canFollow(hero, now) && !hero.peace.isKept(now) && !this.isPassing(hero, now)) this.target = hero;
    }
  }
  /** It may stand anywhere on its own ground. */
  guards(place: Place): boolean {
    return distance(place, this.home) < this.notices + STAYS;
  }
  private isPassing(hero: Hero, now: number): boolean {
    const since = this.passing.get(hero) ?? now;
    this.passing.set(hero, since);
    return this.rank === BOSS && now < since + PASSES_MS;
  }

  private fight(hero: Hero, place: Place, now: number): void {
    const { usual, entry, pause } = this.manner;
    if (entry && !this.strongAt) {
      // First it shows itself.
      this.strongAt = now + entry.time + pause / 4;
      return this.enter(entry, place, now);
    }
    const enemy = hero.place(now);
    const gap = distance(place, enemy);
    const isStanding = !this.line.timeLeft(now);
    const strong = now >= this.strongAt && isStanding ? this.strongFor(gap) : null;
    if (strong) {
      this.strongAt = now + pause;
      return this.attack(strong, hero, now);
    }
    const canReach = gap <= this.reach && (usual.way !== 'shot' || this.scene!.ground.isClear(place, enemy));
    if (!canReach) return this.chase(hero, place, now);
    if (!isStanding) return;
    const own = { outline: this.outline, place };
    const isSeen = !hides(own, enemy) && !towers(own, enemy);
    const stays = this.isPlaced ? isSeen : standsWell(own, enemy, this.rivals(hero));
    if (!stays) this.chase(hero, place, now);
    if (this.line.timeLeft(now)) return;
    this.isPlaced = true;
    this.attack(usual, hero, now);
  }
  /** Others who attack somebody there, where they stand or will stand. Who came first keeps his place. */
  private rivals(hero: Hero): Attacker[] {
    const rivals: Attacker[] = [];
    for (const body of hero.sees)
      if (body instanceof Monster && body !== this && body.target && !body.isDead)
        if (body.isPlaced || body.handle < this.handle) rivals.push({ outline: body.outline, place: body.line.to });
    return rivals;
  }
  private enter({ skill, time }: NonNullable<Manner['entry']>, { x, y }: Place, now: number): void {
    if (this.line.timeLeft(now)) this.slide({ x, y }, 1, now);
    this.busyUntil = now + time;
    const where = { target: this.target!.handle, pixel_x: x, pixel_y: y };
    this.tell(gameProto.s_monster_use_skill_3, { handle: this.handle, skill_id: skill, ...where });
  }
  /** The next of its strong attacks that would reach so far. */
  private strongFor(gap: number): Attack | null {
    const { strong } = this.manner;
    for (let i = 0; i < strong.length; i++) {
      const attack = strong[(this.turn + i) % strong.length]!;
      if (attack.way !== 'places' && gap > extentOf(attack.shape) - CLOSER) continue;
      // It would end his automatic fight, and in the open nothing begins that anew.
      if (attack.gift?.buff === BUFF.possessed && this.scene!.isLand) continue;
      this.turn += i + 1;
      return attack;
    }
    return null;
  }
  attack(attack: Attack, hero: Hero, now: number): void {
    this.busyUntil = now + attack.blow + attack.rest;
    launch(this, attack, hero, now);
  }

  private chase(hero: Hero, place: Place, now: number): void {
    this.thinksAt = now + CHASE_MS;
    this.isPlaced = false;
    const { ground } = this.scene!;
    const enemy = hero.place(now);
    const isClear = (spot: Place): boolean => ground.isClear(enemy, spot);
    const own = { outline: this.outline, place };
    const beside = standBeside(enemy, this.reach * STANDS_AT, own, this.rivals(hero), isClear);
    if (beside && distance(place, beside) < FIDGET) {
      // Who waits looks at his enemy. Told only once, a page that still sees it walk would leave it as it is.
      const dir = enemy.x < place.x ? LEFT : RIGHT;
      return this.tell(gameProto.s_entity_set_dir_2, { handle: this.handle, dir });
    }
    const next = ground.next(place, beside ?? enemy);
    if (next) this.walk(place, towards(place, next, (RUN * CHASE_MS) / 1000), RUN, now);
    else this.giveUp();
  }

  private stroll(place: Place, now: number): void {
    const wanders = this.rank === BOSS || !this.notices ? STAYS : WANDERS;
    const isAway = distance(place, this.home) > wanders;
    const angle = Math.random() * 2 * Math.PI;
    const aim = isAway
      ? this.scene!.ground.next(place, this.home)
      : towards(
          place,
          { x: this.home.x + Math.cos(angle) * wanders, y: this.home.y + Math.sin(angle) * wanders },
          80 + Math.random() * 200,
        );
    const speed = isAway ? RUN : STROLL;
    const canGo = aim && this.scene!.ground.isClear(place, aim) && !this.scene!.ground.isSafe(aim);
    if (canGo) this.walk(place, aim, speed, now);
    this.thinksAt = now + this.line.timeLeft(now) + (isAway ? 0 : 1000 + Math.random() * 5000);
  }

  private walk(from: Place, to: Place, speed: number, now: number): void {
    if (this.buffs.isBound) return;
    const time = Math.round((distance(from, to) / (speed * this.buffs.speed)) * 1000);
    if (!time) return;
    // Who turns halfway shall not be seen going to the end first.
    if (this.line.timeLeft(now)) this.slide(to, time, now);
    else this.go(from, to, time, now);
  }
}
