import { type Actor, keep } from '../Accounts';
import { attempt } from '../attempt';
import type { Player } from '../Player';
import type { Hero } from './Hero';
import type { Place } from './Line';
import { Scene, sceneRow, VILLAGE } from './Scene';

export const TICK_MS = 100;
const TICKS_A_SECOND = 1000 / TICK_MS;

/** Where a hero was last. */
type Stay = { scene: number; at: Place | null };
export const homeOf = keep('place', (): Stay => ({ scene: VILLAGE, at: null }));

/** All lands of one server. It stands still while nobody is there. */
export class World {
  private readonly scenes = new Map<number, Scene>();
  private readonly players = new Set<Player>();
  private beat: NodeJS.Timeout | null = null;
  private ticks = 0;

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
    if (!scene) this.scenes.set(id, (scene = new Scene(row, this.clock)));
    return scene;
  }

  enter(player: Player): void {
    const { scene: id, at } = this.stayOf(player.actor);
    const scene = this.scene(id) ?? this.scene(VILLAGE)!;
    const place = at && scene.id === id && !scene.ground.isDeep(at) ? at : scene.arriveAt();
    this.players.add(player);
    scene.enter(player.hero, place);
    this.beat ??= setInterval(this.tick, TICK_MS);
    player.reach('arrive');
  }

  leave(player: Player): void {
    if (!this.players.delete(player)) return;
    this.remember(player);
    player.hero.closeEyes();
    player.hero.scene!.leave(player.hero);
    if (!this.players.size) this.stop();
  }

  /** Into another scene, or elsewhere in the same. */
  travel(player: Player, scene: Scene, place: Place): void {
    const { hero } = player;
    if (hero.scene === scene) return scene.move(hero, place);
    hero.scene!.leave(hero);
    scene.enter(hero, place);
    player.reach('arrive');
  }

  private remember({ actor, hero }: Player): void {
    Object.assign(this.stayOf(actor), { scene: hero.scene!.id, at: hero.lastEnd });
  }

  readonly tick = (): void => {
    const now = this.clock();
    const isSecond = ++this.ticks % TICKS_A_SECOND === 0;
    for (const scene of this.scenes.values())
      if (scene.heroes.size) attempt(`A tick of scene ${scene.id}`, () => scene.tick(now, isSecond));
    for (const player of this.players) {
      player.client.flush();
      if (isSecond) this.remember(player);
    }
  };

  stop(): void {
    if (this.beat) clearInterval(this.beat);
    this.beat = null;
  }
}
