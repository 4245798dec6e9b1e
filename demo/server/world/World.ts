import { CFG_PropId_Const as Prop } from '../../../src/config/newCfg/core/CFG_PropId_Const';
import { type Actor, keep } from '../accounts/Accounts';
import { attempt } from '../attempt';
import type { Player } from '../hero/Player';
import { propertyOf } from '../systems/Property2';
import type { Hero } from './Hero';
import type { Place } from './Line';
import { open } from './open';
import { type Scene, sceneRow, VILLAGE } from './Scene';

export const TICK_MS = 100;
const TICKS_A_SECOND = 1000 / TICK_MS;
const HOUR_MS = 3_600_000;

/** Where a hero was last. */
type Stay = { scene: number; at: Place | null };
export const homeOf = keep('place', (): Stay => ({ scene: VILLAGE, at: null }));

/** All lands of one server. It stands still while nobody is there. */
export class World {
  private readonly scenes = new Map<number, Scene>();
  private readonly players = new Set<Player>();
  private beat: NodeJS.Timeout | null = null;
  private ticks = 0;
  private hour = 0;
  private due: readonly { readonly at: number; readonly action: () => void }[] = [];

  /** The clock counts milliseconds. */
  constructor(
    readonly clock: () => number = Date.now,
    private readonly stayOf: (actor: Actor) => Stay = homeOf,
  ) {}

  heroOf({ hero }: Player): Hero {
    return hero;
  }

  /** Null if there is no such scene. */
  scene(id: number): Scene | null {
    const row = sceneRow(id);
    if (!row) return null;
    let scene = this.scenes.get(id);
    if (!scene) this.scenes.set(id, (scene = open(row, this.clock)));
    return scene;
  }

  /** Open to everybody, and there as long as the server. All others end with their heroes. */
  isLasting(scene: Scene): boolean {
    return this.scenes.get(scene.id) === scene;
  }

  enter(player: Player): void {
    this.players.add(player);
    const [scene, place] = this.lastStay(player);
    scene.enter(player.hero, place);
    player.hero.lookAround(this.clock());
    this.beat ??= setInterval(this.tick, TICK_MS);
    player.reach('arrive');
  }

  private lastStay({ actor }: Player): readonly [Scene, Place] {
    const { scene: id, at } = this.stayOf(actor);
    const scene = this.scene(id) ?? this.scene(VILLAGE)!;
    return [scene, at && scene.id === id && !scene.ground.isDeep(at) ? at : scene.arriveAt()];
  }

  leave(player: Player): void {
    if (!this.players.delete(player)) return;
    this.remember(player);
    player.hero.closeEyes();
    player.hero.scene!.leave(player.hero);
    for (const comrade of player.hero.comrades) comrade.stay();
    if (!this.players.size) this.stop();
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
    player.hero.lookAround(this.clock());
  }

  private remember({ actor, hero }: Player): void {
    if (!hero.scene!.isLand) return;
    Object.assign(this.stayOf(actor), { scene: hero.scene!.id, at: hero.lastEnd });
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
