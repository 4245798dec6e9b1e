import { CFG_PropId_Const as Prop } from '../../../src/config/newCfg/core/CFG_PropId_Const';
import { type Actor, keep, save } from '../accounts/Accounts';
import { townOf as townOfServer } from '../accounts/homeServers';
import { attempt } from '../attempt';
import { propertyOf } from '../hero/body';
import type { Player } from '../hero/Player';
import { serve } from '../hero/presence';
import { Absence, part } from './Absence';
import { Hero } from './Hero';
import type { Place } from './Line';
import { open } from './open';
import { isLand, type Scene, sceneRow, VILLAGE } from './Scene';

export const TICK_MS = 100;
const TICKS_A_SECOND = 1000 / TICK_MS;
const HOUR_MS = 3_600_000;

/** Where a hero was last. */
type Stay = { scene: number; at: Place | null };
export const homeOf = keep('place', (): Stay => ({ scene: VILLAGE, at: null }));

/** How somebody goes: he may come back, or all is over. */
type Farewell = 'lost' | 'ends';

/** Where a hero was left behind last, of all servers: whoever goes on elsewhere isn't there any more. */
const leftIn = new WeakMap<Actor, World>();

/** All lands of one server. It stands still while nobody is there. */
export class World {
  private readonly scenes = new Map<string, Scene>();
  private readonly players = new Set<Player>();
  /** Of those who have gone a moment ago. */
  private readonly absences = new Map<Actor, Absence>();
  /** Heroes who still stand in a fight that their players have left. */
  private readonly leaving = new Set<Absence>();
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

  /** As others meet him: who has just gone is the same again. A fight that doesn't wait for him any more has ended by then. */
  embody(player: Player): Hero {
    const { actor } = player;
    const before = leftIn.get(actor);
    if (before !== this) before?.loseTo(actor);
    const absence = this.absences.get(actor);
    if (absence?.isOpen(this.clock())) return Object.assign(absence.hero, { player });
    this.forget(actor);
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
    const { hero } = player;
    const now = this.clock();
    this.players.add(player);
    const absence = this.endAbsence(player.actor);
    if (absence) absence.comeBack(now);
    else {
      const [scene, place] = this.lastStay(player);
      scene.enter(hero, scene.isWatched(place) ? scene.arriveAt() : place);
      hero.peace.enter(now);
    }
    this.beat ??= setInterval(this.tick, TICK_MS);
    player.reach('arrive');
  }

  private lastStay({ actor }: Player): readonly [Scene, Place] {
    const { scene: id, at } = this.stayOf(actor);
    const scene = this.scene(id, actor) ?? this.scene(VILLAGE, actor)!;
    return [scene, at && scene.id === id && !scene.ground.isDeep(at) ? at : scene.arriveAt()];
  }

  leave(player: Player, farewell: Farewell = 'ends'): void {
    if (!this.players.delete(player)) return;
    const { hero } = player;
    const scene = hero.scene!;
    this.remember(hero);
    player.isHere = false;
    if (farewell === 'lost' && (scene.isWaiting || this.isLasting(scene))) this.beginAbsence(hero);
    else part(hero, scene);
    this.restIfAlone();
  }

  /** He was cut off in the middle of a fight, and hasn't come back to it yet. */
  isMissing(actor: Actor): boolean {
    return !!leftIn.get(actor)?.absences.get(actor)?.isAwaited;
  }
  private beginAbsence(hero: Hero): void {
    const now = this.clock();
    const absence = new Absence(hero, now);
    this.absences.set(hero.actor, absence);
    this.leaving.add(absence);
    this.later(absence.end, () => this.absences.get(hero.actor) === absence && this.forget(hero.actor));
    leftIn.set(hero.actor, this);
    this.watch(absence, now);
  }
  /** Whoever stands there without a player may still fall. */
  private watch(absence: Absence, now: number): void {
    this.remember(absence.hero);
    if (absence.stands(now)) return;
    this.leaving.delete(absence);
    save(absence.hero.actor);
  }
  /** `embody` has given up those that were over: however long it takes him to enter, his own goes on. */
  private endAbsence(actor: Actor): Absence | null {
    const absence = this.absences.get(actor);
    if (!absence) return null;
    this.absences.delete(actor);
    this.leaving.delete(absence);
    return absence;
  }
  /** Another server has let him in. No fight waits for him, but he may soon be back in a land. */
  private loseTo(actor: Actor): void {
    const absence = this.absences.get(actor);
    if (!absence) return;
    if (absence.isAwaited) return this.forget(actor);
    absence.goElsewhere(this.clock());
    this.leaving.delete(absence);
  }
  /** Nobody waits for him any more. */
  forget(actor: Actor): void {
    this.endAbsence(actor)?.giveUp();
  }

  /** Into another scene, or elsewhere in the same. */
  travel(player: Player, scene: Scene, place: Place): void {
    const { hero } = player;
    this.remember(hero);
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
    player.hero.peace.comeBack();
  }

  private remember(hero: Hero): void {
    if (!hero.scene!.isLand) return;
    // Who lies there and goes wakes up in a safe place, or he would save the price of a revival.
    Object.assign(this.stayOf(hero.actor), { scene: hero.scene!.id, at: hero.isDead ? null : hero.lastEnd });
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
    for (const scene of new Set([...this.players, ...this.leaving].map(({ hero }) => hero.scene!)))
      attempt(`A tick of scene ${scene.id}`, () => scene.tick(now, isSecond));
    for (const player of this.players) {
      player.client.flush();
      if (isSecond) this.remember(player.hero);
    }
    for (const absence of this.leaving) this.watch(absence, now);
    this.restIfAlone();
    if (isSecond) this.strike(Math.floor(now / HOUR_MS));
  };
  private strike(hour: number): void {
    const before = this.hour;
    this.hour = hour;
    if (before && hour !== before) void serve(this.players, (player) => player.reach('hour'));
  }

  private restIfAlone(): void {
    const isWaiting = [...this.absences.values()].some(({ isAwaited }) => isAwaited);
    if (!this.players.size && !this.leaving.size && !isWaiting) this.stop();
  }
  stop(): void {
    // A server that ends waits for nobody.
    for (const { hero, isAwaited } of this.absences.values())
      if (isAwaited && hero.player.server.isEnding) this.forget(hero.actor);
    for (const { hero } of this.leaving) save(hero.actor);
    if (this.beat) clearInterval(this.beat);
    this.beat = null;
  }
}
