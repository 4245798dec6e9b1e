import { CFG_PropId_Const as Prop } from '../../../src/config/newCfg/core/CFG_PropId_Const';
import { type Actor, keep } from '../accounts/Accounts';
import { townOf as townOfServer } from '../accounts/homeServers';
import { attempt } from '../attempt';
import { propertyOf } from '../hero/body';
import type { Player } from '../hero/Player';
import { tip } from '../hero/tip';
import { Hero } from './Hero';
import type { Place } from './Line';
import { open } from './open';
import { isLand, type Scene, sceneRow, VILLAGE } from './Scene';

export const TICK_MS = 100;
const TICKS_A_SECOND = 1000 / TICK_MS;
const HOUR_MS = 3_600_000;
/** So long a fight waits for somebody whose connection was lost. */
export const PATIENCE_MS = 60_000;

const tellAll = (scene: Scene, text: string): void => {
  for (const { player } of scene.heroes) tip(player, text);
};

/** Where a hero was last. */
type Stay = { scene: number; at: Place | null };
export const homeOf = keep('place', (): Stay => ({ scene: VILLAGE, at: null }));

interface Absence {
  readonly world: World;
  /** As he was in the fight. */
  readonly hero: Hero;
  readonly health: number;
  readonly scene: Scene;
  readonly until: number;
}

/** Of all servers: whoever goes on elsewhere has given up his place. */
const absences = new WeakMap<Actor, Absence>();

/** All lands of one server. It stands still while nobody is there. */
export class World {
  private readonly scenes = new Map<string, Scene>();
  private readonly players = new Set<Player>();
  private beat: NodeJS.Timeout | null = null;
  private ticks = 0;
  private hour = 0;
  private due: readonly { readonly at: number; readonly action: () => void }[] = [];

  /** The clock counts milliseconds. */
  constructor(
    readonly clock: () => number = Date.now,
    private readonly stayOf: (actor: Actor) => Stay = homeOf,
    /** Whose lands somebody from a home server walks. */
    private readonly townOf: (server: number) => number = townOfServer,
  ) {}

  /** As others meet him. */
  embody(player: Player): Hero {
    return new Hero(player);
  }

  /** Null if there is no such scene. Each town has lands of its own; all other grounds are for everybody. */
  scene(id: number, { server }: Pick<Actor, 'server'> = { server: 0 }): Scene | null {
    const row = sceneRow(id);
    if (!row) return null;
    const key = isLand(row) ? `${id} ${this.townOf(server)}` : `${id}`;
    let scene = this.scenes.get(key);
    if (!scene) this.scenes.set(key, (scene = open(row, this.clock)));
    return scene;
  }

  /** Open to everybody, and there as long as the server. All others end with their heroes. */
  isLasting(scene: Scene): boolean {
    return [...this.scenes.values()].includes(scene);
  }

  enter(player: Player): void {
    this.players.add(player);
    const fight = this.leadBack(player.actor);
    const [scene, place] = fight ? [fight.scene, fight.hero.lastEnd] : this.lastStay(player);
    scene.enter(player.hero, place);
    if (fight) player.hero.resume(fight.hero, fight.health, this.clock());
    else player.hero.arrive(this.clock());
    this.beat ??= setInterval(this.tick, TICK_MS);
    player.reach('arrive');
  }

  private lastStay({ actor }: Player): readonly [Scene, Place] {
    const { scene: id, at } = this.stayOf(actor);
    const scene = this.scene(id, actor) ?? this.scene(VILLAGE, actor)!;
    return [scene, at && scene.id === id && !scene.ground.isDeep(at) ? at : scene.arriveAt()];
  }

  /** `isLost`: he may not have wanted it. */
  leave(player: Player, isLost = false): void {
    if (!this.players.delete(player)) return;
    this.remember(player);
    const { actor, hero } = player;
    const scene = hero.scene!;
    hero.closeEyes();
    if (isLost && scene.isWaiting) this.await(actor, hero, scene);
    else scene.leave(hero);
    for (const comrade of hero.comrades) comrade.stay();
    if (!this.players.size) this.stop();
  }

  /** He was cut off in the middle of a fight, and hasn't come back to it yet. */
  isMissing(actor: Actor): boolean {
    return absences.has(actor);
  }
  /** His place in a fight stays free for a while. */
  private await(actor: Actor, hero: Hero, scene: Scene): void {
    const health = propertyOf(actor, Prop.CREATURE_HP);
    const absence = { world: this, hero, health, scene, until: this.clock() + PATIENCE_MS };
    scene.takeAway(hero);
    absences.set(actor, absence);
    this.later(absence.until, () => {
      if (absences.get(actor) === absence) this.endAbsence(actor, absence);
    });
    tellAll(scene, `${hero.name}连线中断，正在等他回来`);
  }
  private endAbsence(actor: Actor, { scene, hero }: Absence): void {
    absences.delete(actor);
    scene.leave(hero);
  }
  /** To the fight that still waits for him. */
  private leadBack(actor: Actor): Absence | null {
    const absence = absences.get(actor);
    if (!absence) return null;
    const { world, hero, scene, until } = absence;
    if (world !== this || !scene.isWaiting || this.clock() >= until) {
      this.endAbsence(actor, absence);
      return null;
    }
    absences.delete(actor);
    tellAll(scene, `${hero.name}回来了`);
    return absence;
  }

  /** Into another scene, or elsewhere in the same. */
  travel(player: Player, scene: Scene, place: Place): void {
    const { hero } = player;
    this.remember(player);
    if (hero.scene === scene) return scene.move(hero, place);
    hero.scene!.leave(hero);
    scene.enter(hero, place);
    player.reach('arrive');
  }

  /** To a fight with a ground of its own. He begins it rested. */
  sendOut(player: Player, scene: Scene): void {
    this.travel(player, scene, scene.arriveAt());
    player.hero.change({ [Prop.CREATURE_HP]: propertyOf(player.actor, Prop.CREATURE_MAXHP) });
  }
  /** From there to where he was before, also if he lies. */
  comeBack(player: Player): void {
    player.hero.revive(true, this.clock());
    this.travel(player, ...this.lastStay(player));
    player.hero.lookAround();
  }

  private remember({ actor, hero }: Player): void {
    if (!hero.scene!.isLand) return;
    // Who lies there and goes wakes up in a safe place, or he would save the price of a revival.
    Object.assign(this.stayOf(actor), { scene: hero.scene!.id, at: hero.isDead ? null : hero.lastEnd });
  }

  /** Wherever the heroes are by then. */
  later(at: number, action: () => void): void {
    this.due = [...this.due, { at, action }];
  }

  readonly tick = (): void => {
    const now = this.clock();
    const ready = this.due.filter(({ at }) => at <= now);
    if (ready.length) this.due = this.due.filter(({ at }) => at > now);
    for (const { action } of ready) attempt('Something that was due', action);
    const isSecond = ++this.ticks % TICKS_A_SECOND === 0;
    // Some are there for one fight only.
    for (const scene of new Set([...this.players].map(({ hero }) => hero.scene!)))
      attempt(`A tick of scene ${scene.id}`, () => scene.tick(now, isSecond));
    for (const player of this.players) {
      player.client.flush();
      if (isSecond) this.remember(player);
    }
    if (isSecond) this.strike(Math.floor(now / HOUR_MS));
  };
  private strike(hour: number): void {
    const before = this.hour;
    this.hour = hour;
    if (before && hour !== before) for (const player of this.players) player.reach('hour');
  }

  stop(): void {
    if (this.beat) clearInterval(this.beat);
    this.beat = null;
  }
}
