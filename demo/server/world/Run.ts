import { type Fields, gameProto } from '#proto';
import { abyss } from '../../tables/adventure/abyss';
import { readRuns } from '../../tables/adventure/runs';
import { ELEMENTS } from '../../tables/items/weapons';
import { rulesIn } from '../../tables/table';
import { serverSeconds } from '../clock';
import type { Loot } from '../hero/boxLoot';
import type { Chest } from './Chest';
import type { Ground } from './Ground';
import type { Hero } from './Hero';
import type { Place } from './Line';
import type { Kind } from './Monster';
import { Outing } from './Outing';

const { fuben_time: SECONDS } = rulesIn(abyss, 'CFG_AbyssBase');
/** The number under which deeds and rules know abyss and realm. */
export const dungeonOf = (kind: gameProto.AbyssFbType): number => 100 + kind;
/** A chest is opened from no farther away. Hosted play does it from as far as it sees, while the hero can't walk. */
const CHEST_REACH = 900;

type Status = Fields<gameProto.s_abyss_fuben_status_7>;

/** One hero's way through abyss or realm. It ends with a victory, with his death, with its time, or when he gives up. */
export abstract class Run extends Outing {
  abstract readonly kind: gameProto.AbyssFbType;
  readonly began = serverSeconds();
  /** Whole seconds that it took. */
  duration = 0;
  isOver = false;
  isWon = false;
  /** What it brought was paid, so it can't be paid again. */
  isPaid = false;
  private readonly ends: number;
  /** A bit for each chest that was opened. */
  protected opened = 0;

  constructor(
    now: () => number,
    hero: Hero,
    scene: number,
    readonly level: number,
    /** How many times the usual reward he has chosen, and pays for with his time. */
    readonly rate: number,
  ) {
    super(now, hero, scene);
    this.ends = now() + SECONDS * 1000;
    this.later(this.ends, () => this.end(false));
  }

  override get isWaiting(): boolean {
    return !this.isOver && this.now() < this.ends;
  }

  protected override get dungeon(): number {
    return dungeonOf(this.kind);
  }

  /** Once the hero is there. */
  abstract begin(): void;
  /** What this kind of run has to tell besides. */
  protected abstract get progress(): Status;
  /** What lies in a chest, if this hero can open it now. */
  abstract open(chest: number): readonly Loot[] | null;

  tellStatus(): void {
    this.hero.player.send(gameProto.s_abyss_fuben_status_7, {
      ...{ type: this.kind, enter_level: this.level, box_flag: this.opened },
      // Who has won may stay as long as he likes.
      fb_create_tick: this.isWon ? serverSeconds() - this.duration : this.began,
      ...{ is_over: this.isOver, is_win: this.isWon, is_settled: this.isPaid },
      total_time: this.duration || serverSeconds() - this.began,
      ...this.progress,
    });
  }

  /** Once. */
  end(isWon: boolean): void {
    if (this.isOver) return;
    Object.assign(this, {
      isOver: true,
      isWon,
      duration: Math.min(SECONDS, Math.max(1, serverSeconds() - this.began)),
    });
    this.clear();
    this.tellStatus();
  }

  /** Whoever has fallen or came too late gets what he had in safety by then, and no more. */
  get isLost(): boolean {
    return this.isOver && !this.isWon;
  }

  /** Nobody asks him how he comes back: the result does it. */
  override onFall(): void {
    this.end(false);
  }
  protected isNear({ line }: Chest): boolean {
    const { x, y } = this.hero.place(this.now());
    return Math.hypot(line.to.x - x, line.to.y - y) <= CHEST_REACH;
  }
  protected spread(middle: Place, count: number, apart: number): Place[] {
    return spread(this.ground, middle, count, apart);
  }
}

/** Somewhere around a place, apart from others and from walls. */
export function spread(ground: Ground, middle: Place, count: number, apart: number): Place[] {
  const places: Place[] = [];
  while (places.length < count)
    places.push(
      ground.beside(
        middle,
        (spot) => ground.hasRoom(spot) && places.every(({ x, y }) => Math.hypot(x - spot.x, y - spot.y) >= apart),
      ),
    );
  return places;
}

/** The element that the monsters of each chapter or floor fear. */
export const fearsOf = (runs: 'chapters' | 'floors'): readonly number[] =>
  readRuns(runs).map(({ fears }) => (ELEMENTS as readonly string[]).indexOf(fears!) + 1);

/** A monster as strong as those of a level, whatever its own is outside. */
export const atLevel = (kind: Kind, level: number): Kind => ({ ...kind, level });
