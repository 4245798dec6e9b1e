import { gameProto } from '#proto';
import type { RowOf } from '../../../src/config/autoCFG/ConfigTables';
import { CFG_PropId_Const as Prop } from '../../../src/config/newCfg/core/CFG_PropId_Const';
import type { RewardList } from '../../../src/config/struct/cells';
import { rowsOf } from '../../tables/table';
import { LANDS, scenes } from '../../tables/world/scenes';
import { writeFrame } from '../accounts/writeFrame';
import { propertyOf } from '../hero/body';
import { BOSS_SOON_MS, tellComing } from '../hero/news';
import type { Player } from '../hero/Player';
import { helpersOf } from '../hero/parties';
import { fightingPets } from '../hero/pets';
import { claimOn, credit, own, reward, sendHome } from '../hero/reward';
import type { Body } from './Body';
import { Comrade } from './Comrade';
import { type Follower, placeBeside } from './company';
import { Drop, lootOf } from './Drop';
import { Grid } from './Grid';
import { arrivalOf, type Ground, groundOf } from './Ground';
import { GroundSpell } from './GroundSpell';
import { Hero } from './Hero';
import { distance, Line, type Place } from './Line';
import { KINDS, Monster } from './Monster';
import { Pet } from './Pet';
import { growth, isTaken, populate } from './population';

const ROWS = new Map(rowsOf(scenes, 'CFG_Scene').map((row) => [row.id, row]));

/** Cells. What comes so near is shown; only what goes farther away disappears, so that nobody flickers at the border. */
const NEAR = 8;
const FAR = 9;
/** First the dead falls. Then what it carried jumps out, one thing after another. */
const DROPS_AFTER_MS = 250;
const DROP_MS = 60;
/** It comes to lie in rows before the dead, so that each name can be read. */
const DROP_WIDTH = 95;
const DROP_HEIGHT = 75;
const DROP_COLUMNS = [0, 1, -1, 2, -2] as const;
/** Pixels of a cell of the map. */
const CELL = 100;
/** Between those who arrive. */
const ELBOW_ROOM = 80;
const FIND_REACH = 500;
const FINDS_A_SECOND = 0.2;
/** Where a crowd walks about, the ground would be covered. */
const FINDS_APART = 300;
/** How long the dead lie there: they fall, and fade in three seconds. */
export const CORPSE_MS = 4000;
/** News that are older say a wrong time. */
const SOON = 2000;

/** Something that is due. It learns when that was: a tick may come a little later. */
interface Due {
  readonly at: number;
  readonly action: (at: number) => void;
}
interface Absence {
  readonly monster: Monster;
  /** When the corpse is taken away, and when another one comes. */
  readonly gone: number;
  readonly back: number;
}

/** As the small maps know a boss: where he lives, in cells from the lower left corner, and in how many seconds he is back. */
interface BossState {
  readonly id: number;
  readonly x: number;
  readonly y: number;
  readonly relive: number;
}
const isBoss = ({ kind }: Monster): boolean => kind.monsterType === BOSS;
const stateOf = ({ kind, home }: Monster, ms: number): BossState => ({
  id: kind.id,
  x: Math.floor(home.x / CELL),
  y: Math.floor(home.y / CELL),
  relive: Math.max(0, Math.ceil(ms / 1000)),
});

/** A land with everybody in it. */
export class Scene {
  readonly ground: Ground;
  protected readonly map: number;
  private readonly arrival: Place;
  readonly heroes = new Set<Hero>();
  private readonly pets = new Map<Hero, readonly Pet[]>();
  readonly bodies = new Map<number, Body>();
  /** Whoever is in no cell of it yet is seen with the next tick. */
  private readonly grid = new Grid();
  /** What a tick has shown of somebody already, so that a crowd doesn't describe him anew for each of them. */
  private readonly pictures = new Map<Body, Uint8Array>();
  private readonly absences = new Set<Absence>();
  private readonly struck = new WeakMap<Monster, Set<Hero>>();
  /** What the dead leave behind, one after the other. */
  private readonly falling = new Set<Body>();
  private due: readonly Due[] = [];
  /** Whoever waits there is left alone as in a town. */
  haven: { readonly at: Place; readonly reach: number } | null = null;

  constructor(
    private readonly row: RowOf<'CFG_Scene'>,
    protected readonly clock: () => number,
  ) {
    // A resource "tmx_7" is the map 7.
    this.map = Number(row.mapResource.split('_')[1]);
    this.ground = groundOf(this.map);
    this.arrival = arrivalOf(this.map);
    // What lives in a dungeon depends on who opened it.
    if (!this.isLand) return;
    for (const one of [...populate(this.ground, this.map), ...growth(this.ground, this.map)]) this.add(one);
  }

  get id(): number {
    return this.row.id;
  }
  /** Of the open world, where a hero stays when he leaves the game. */
  get isLand(): boolean {
    return isLand(this.row);
  }
  /** What somebody hears when he is back whose connection was lost here; empty if he misses nothing. */
  get farewell(): string {
    return '';
  }
  /** Whether whoever loses his connection here may come back to it for a while. */
  get isWaiting(): boolean {
    return false;
  }

  /** Its rules, such as how a hero fights there by himself; 0 for the open world. */
  protected get dungeon(): number {
    return this.isLand ? 0 : this.id;
  }

  isSafe(place: Place): boolean {
    const { ground, haven } = this;
    return ground.isSafe(place) || (!!haven && distance(place, haven.at) <= haven.reach);
  }

  // Coming and going

  enter(hero: Hero, place: Place): void {
    // What he does in a dungeon he does alone.
    if (!this.isLand) for (const one of hero.comrades) one.stay();
    this.add(hero);
    this.heroes.add(hero);
    this.callPets(hero);
    for (const one of hero.comrades) this.add(one);
    this.move(hero, place);
  }

  /** Puts a hero somewhere. His client takes it for a new scene or for a jump within the same. */
  move(hero: Hero, place: Place): void {
    hero.put(place);
    this.vanish(hero);
    for (const one of [...this.pets.get(hero)!, ...hero.comrades]) this.bring(one, hero, place);
    hero.player.send(gameProto.s_actor_enter_scene_13, {
      ...{ sid: this.id, fid: this.dungeon },
      ...{ px: place.x, py: place.y },
    });
  }

  leave(hero: Hero): void {
    this.takeAway(hero);
  }
  /** He isn't there, but may come back. */
  takeAway(hero: Hero): void {
    if (!this.heroes.delete(hero)) return;
    // Without anybody in it the land stands still, and his trophy would lie there for ever.
    for (const drop of this.drops) if (claimOn(drop.loot)?.actor === hero.player.actor) this.lose(drop);
    for (const body of hero.sees) this.hide(hero, body);
    this.remove(hero);
    for (const one of [...this.pets.get(hero)!, ...hero.comrades]) this.remove(one);
    this.pets.delete(hero);
  }

  /** Those that he takes along now come to his side, and the others go. */
  callPets(hero: Hero): void {
    const place = hero.place(this.clock());
    const before = this.pets.get(hero) ?? [];
    const pets = fightingPets(hero.player.actor).map(
      ({ place: position, pet }) =>
        before.find((one) => one.position === position && one.pet.serise_id === pet.serise_id) ??
        new Pet(hero, position, pet, place),
    );
    this.pets.set(hero, pets);
    for (const pet of before) if (!pets.includes(pet)) this.remove(pet);
    for (const pet of pets) {
      if (before.includes(pet)) continue;
      this.add(pet);
      this.bring(pet, hero, place);
    }
  }

  bring(one: Follower, hero: Hero, place: Place): void {
    const beside = placeBeside(one, hero, place, this.clock());
    one.line = new Line(beside, beside);
    this.vanish(one);
  }

  /** Others shall not see a jump as a run: who jumps is gone, and with the next tick he is there. */
  private vanish(body: Body): void {
    body.tell(gameProto.s_entity_disappear_6, { handle: body.handle });
    for (const hero of body.watchers) hero.sees.delete(body);
    body.watchers.clear();
    this.grid.remove(body);
  }

  add(body: Body): void {
    body.scene = this;
    body.cameAt = this.clock();
    this.bodies.set(body.handle, body);
  }
  remove(body: Body): void {
    this.vanish(body);
    body.scene = null;
    this.bodies.delete(body.handle);
    this.falling.delete(body);
  }

  // Seeing

  /** Whoever comes into another cell sees who is near now, and is seen. Who stands still costs nothing. */
  private look(body: Body, now: number): void {
    const move = this.grid.move(body, body.place(now));
    if (!move) return;
    const { from, to } = move;
    const hero = body instanceof Hero ? body : null;
    this.grid.visit(NEAR, to, from, (other) => {
      if (other === body) return;
      if (other instanceof Hero) this.show(other, body, now);
      if (hero) this.show(hero, other, now);
    });
    const part = (other: Body): void => {
      if (other instanceof Hero) this.hide(other, body);
      if (hero) this.hide(hero, other);
    };
    if (from) return this.grid.visit(FAR, from, to, part);
    // After a jump, what he sees may be anywhere.
    for (const other of hero?.sees ?? []) if (!this.grid.isWithin(FAR, to, other)) part(other);
  }

  protected show(hero: Hero, body: Body, now: number): void {
    if (body.watchers.has(hero)) return;
    body.watchers.add(hero);
    hero.sees.add(body);
    let frame = this.pictures.get(body);
    if (!frame) this.pictures.set(body, (frame = pictureOf(body, now)));
    hero.player.post(frame);
  }
  private hide(hero: Hero, body: Body): void {
    if (!body.watchers.delete(hero)) return;
    hero.sees.delete(body);
    hero.player.post(writeFrame(new gameProto.s_entity_disappear_6({ handle: body.handle })));
  }

  // Living

  /** Without anybody here it happens late, when somebody comes: `wasIn` tells whom it concerns. */
  later(at: number, action: Due['action']): void {
    this.due = [...this.due, { at, action }];
  }
  protected catchUp(now: number): void {
    for (;;) {
      const ready = this.due.filter(({ at }) => at <= now);
      if (!ready.length) return;
      this.due = this.due.filter(({ at }) => at > now);
      for (const { at, action } of ready) action(at);
    }
  }

  /** `isSecond` once a second. */
  tick(now: number, isSecond: boolean): void {
    this.catchUp(now);
    for (const hero of this.heroes) {
      hero.buffs.tick(now);
      if (!isSecond) continue;
      hero.rest(now);
      if (this.isLand && hero.line.timeLeft(now) && Math.random() < FINDS_A_SECOND) this.strew(hero, now);
    }
    for (const body of this.bodies.values()) {
      if (isSecond && body instanceof Monster) {
        body.rest(now);
        if (body.health === body.strength.health) this.struck.delete(body);
      }
      if (body instanceof Monster || body instanceof Pet || body instanceof Comrade || body instanceof GroundSpell)
        body.think(now);
      else if (isSecond && body instanceof Drop && body.isOver) this.lose(body);
    }
    this.replaceDead(now);
    for (const body of this.bodies.values()) {
      body.tellRest();
      this.look(body, now);
    }
    this.pictures.clear();
  }

  /** The dead lie there for a moment. Later another one of their kind takes their place. */
  private replaceDead(now: number): void {
    for (const absence of this.absences) {
      const { monster, gone, back } = absence;
      if (monster.scene && now >= gone) this.remove(monster);
      if (now < back) continue;
      this.absences.delete(absence);
      this.add(new Monster(monster.kind, monster.home));
      this.tellBoss(monster, 0);
    }
  }

  /** Whoever walks about finds something now and then. */
  private strew(hero: Hero, now: number): void {
    const place = hero.place(now);
    const aside = this.beside(place, FIND_REACH);
    if (!this.ground.isClear(place, aside)) return;
    for (const body of this.bodies.values())
      if (body instanceof Drop && distance(body.place(now), aside) < FINDS_APART) return;
    for (const loot of lootOf(1)) this.add(new Drop(loot, hero.player.actor.id, aside));
  }

  hurt(monster: Monster, damage: number, by: Hero): void {
    if (!monster.health) return;
    const now = this.clock();
    if (!isBoss(monster) && by instanceof Hero) this.strikersOf(monster).add(by);
    monster.claim(by, this.mayOwn(by), now);
    monster.hurt(damage, by, now);
    if (monster.health) return;
    monster.tell(gameProto.s_entity_death_8, { handle: monster.handle });
    const back = this.backAt(monster, now + CORPSE_MS);
    this.absences.add({ monster, gone: now + CORPSE_MS, back });
    this.tellBoss(monster, back - now);
    // If nobody is here then, the moment passes unseen.
    if (isBoss(monster) && back - now > BOSS_SOON_MS)
      this.later(back - BOSS_SOON_MS, (at) => this.clock() - at < SOON && tellComing(by.player.actor, monster.kind));
    by.breathe(monster);
    this.share(monster, by, now);
  }
  /** Whether he can own a boss. */
  protected mayOwn(_hero: Hero): boolean {
    return true;
  }
  protected backAt(monster: Monster, gone: number): number {
    return gone + monster.respawnTime;
  }
  protected forgetDead(): void {
    this.absences.clear();
  }

  /** What it was worth belongs to its owner, or else to whoever struck last. */
  protected share(monster: Monster, by: Hero, now: number): void {
    const owner = monster.owner ?? by;
    const helpers = helpersOf(owner.player);
    this.leaveBehind(monster, owner, helpers, now);
    for (const one of this.strikersOf(monster))
      if (one !== owner && one.scene === this && !helpers.includes(one.player)) credit(one.player, monster);
  }
  /** Of a common monster: it counts for all of them. */
  private strikersOf(monster: Monster): Set<Hero> {
    const strikers = this.struck.get(monster) ?? new Set();
    this.struck.set(monster, strikers);
    return strikers;
  }
  /** It falls at the winner's feet: who fights by himself doesn't turn back for it. `more` is for him alone, however long it lies there. */
  protected leaveBehind(
    monster: Monster,
    winner: Hero,
    helpers: readonly Player[],
    now: number,
    more: RewardList = [],
  ): void {
    const { player } = winner;
    const place = (winner.scene === this ? winner : monster).place(now);
    const team = helpers.length ? propertyOf(player.actor, Prop.TeamId) : 0;
    const claimed = more.map((loot) => own(player.actor, { ...loot }));
    for (const [i, loot] of [...reward(player, monster, helpers), ...claimed].entries()) {
      const claim = claimOn(loot);
      const company = claim?.isAlone ? 0 : team;
      const drop = new Drop(loot, player.actor.id, this.before(place, i), monster.handle, company, !!claim);
      this.falling.add(drop);
      this.later(now + DROPS_AFTER_MS + i * DROP_MS, () => this.falling.delete(drop) && this.add(drop));
    }
  }
  private before({ x, y }: Place, i: number): Place {
    const row = Math.floor(i / DROP_COLUMNS.length);
    const place = {
      x: x + DROP_COLUMNS[i % DROP_COLUMNS.length]! * DROP_WIDTH,
      y: y - (row + 0.5) * DROP_HEIGHT,
    };
    return this.ground.isClear({ x, y }, place) ? place : { x, y };
  }

  /** What lies there, or is about to. */
  protected get drops(): readonly Drop[] {
    return [...this.falling, ...this.bodies.values()].filter((body) => body instanceof Drop);
  }
  /** Nobody has taken it. */
  protected lose(drop: Drop): void {
    this.remove(drop);
    sendHome(drop.loot);
  }

  /** A hero lies here: he is asked how he wants to come back. */
  onFall({ player }: Hero, killer_name: string, live_time: number): void {
    player.send(gameProto.s_open_relive_dialog_7, { killer_name, live_time });
  }

  /** Where somebody arrives: as near as there is room beside people and other heroes, who would hold him fast. */
  arriveAt(place: Place = this.arrival): Place {
    const now = this.clock();
    const others = [...this.bodies.values()]
      .filter((body) => body instanceof Hero || body instanceof Comrade)
      .map((body) => body.place(now));
    return this.ground.beside(
      place,
      (spot) =>
        this.ground.hasRoom(spot) &&
        others.every((other) => distance(other, spot) >= ELBOW_ROOM) &&
        !isTaken(this.ground, this.map, spot),
    );
  }
  private beside({ x, y }: Place, reach: number): Place {
    const shift = (): number => Math.round((Math.random() * 2 - 1) * reach);
    const aside = { x: x + shift(), y: y + shift() };
    return this.ground.isFree(aside) ? aside : { x, y };
  }

  /** Where its bosses are, and in how many seconds the dead ones come back. */
  get bosses(): readonly BossState[] {
    const now = this.clock();
    const alive = [...this.bodies.values()].filter((body) => body instanceof Monster && body.health > 0) as Monster[];
    return [
      ...alive.filter(isBoss).map((monster) => stateOf(monster, 0)),
      ...[...this.absences]
        .filter(({ monster }) => isBoss(monster))
        .map(({ monster, back }) => stateOf(monster, back - now)),
    ];
  }
  /** Whether one of its bosses would soon notice whoever stands there. */
  isWatched(place: Place): boolean {
    const all = [...this.bodies.values(), ...[...this.absences].map(({ monster }) => monster)];
    return all.some((body) => body instanceof Monster && isBoss(body) && body.guards(place));
  }
  nameOf(boss: number): string {
    return KINDS.get(boss)?.name ?? '';
  }
  /** Whoever is here hears when a boss falls, and when he is back. Those of a dungeon aren't awaited on any map. */
  private tellBoss(monster: Monster, relive: number): void {
    if (!isBoss(monster) || this.dungeon) return;
    const { id: mid, ...state } = stateOf(monster, relive);
    for (const { player } of this.heroes) player.send(gameProto.s_boss_state_chage_10, { sid: this.id, mid, ...state });
  }
}

/** How a body looks, where it is going, and what else has to be known of it. */
function pictureOf(body: Body, now: number): Uint8Array {
  const { line, handle } = body;
  const place = body.place(now);
  const { type, fields } = body.appear(place);
  const frames = [writeFrame(new type(fields))];
  const dest_tick = line.timeLeft(now);
  if (dest_tick) {
    const way = { cur_x: place.x, cur_y: place.y, dest_x: line.to.x, dest_y: line.to.y, dest_tick };
    frames.push(writeFrame(new gameProto.s_entity_move_1({ handle, ...way })));
  }
  for (const detail of body.details) frames.push(writeFrame(new detail.type(detail.fields)));
  return frames.length > 1 ? Buffer.concat(frames) : frames[0]!;
}

export const VILLAGE = LANDS.village;
const OPEN_WORLD = 1;
const BOSS = 3;

export const isLand = ({ type }: RowOf<'CFG_Scene'>): boolean => type === OPEN_WORLD;
export const sceneRow = (id: number): RowOf<'CFG_Scene'> | null => ROWS.get(id) ?? null;
