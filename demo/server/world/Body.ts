import { type Fields, gameProto } from '#proto';
import { writeFrame } from '../accounts/writeFrame';
import type { Hero } from './Hero';
import { Line, type Place } from './Line';
import type { Scene } from './Scene';

/** The message that shows a unit to those who come near it. */
export interface Appearance {
  readonly type: new (fields?: object) => object;
  readonly fields: object;
}
export const appearance = <T extends object>(
  type: new (fields?: Fields<T>) => T,
  fields: Fields<NoInfer<T>>,
): Appearance => ({
  type: type as Appearance['type'],
  fields,
});

/** Whatever stands, walks or lies in a scene. */
export abstract class Body {
  /** Kind x 2^32 + number. */
  abstract readonly handle: number;
  scene: Scene | null = null;
  /** Since when it is in its scene. */
  cameAt = Number.NEGATIVE_INFINITY;
  line: Line;
  /** The players who have it in view. */
  readonly watchers = new Set<Hero>();
  /** The kinds of news that this tick has brought, and what has come after the first of each. */
  private readonly news = new Map<unknown, (() => void) | null>();

  constructor(place: Place) {
    this.line = new Line(place, place);
  }

  abstract appear(place: Place): Appearance;
  /** What those who see it come have to know besides. */
  get details(): readonly Appearance[] {
    return [];
  }

  /** Whether something that was due there by then concerns it: an empty scene catches up later, when somebody comes. */
  wasIn(scene: Scene | null, at: number): boolean {
    return this.scene === scene && at >= this.cameAt;
  }

  place(now: number): Place {
    return this.line.at(now);
  }

  /** Told to everybody who sees it. */
  tell<T>(type: new (fields?: Fields<T>) => T, fields: Fields<NoInfer<T>>): void {
    if (!this.watchers.size) return;
    const frame = writeFrame(new type(fields) as object);
    for (const { player } of this.watchers) player.post(frame);
  }

  /** Where only the newest of a kind counts: of what comes after the first of a tick, the last is told with the next one. */
  tellNewest<T>(type: new (fields?: Fields<T>) => T, fields: Fields<NoInfer<T>>, kind: unknown = type): void {
    const isFirst = !this.news.has(kind);
    this.news.set(kind, isFirst ? null : () => this.tell(type, fields));
    if (isFirst) this.tell(type, fields);
  }
  tellRest(): void {
    if (!this.news.size) return;
    for (const tell of this.news.values()) tell?.();
    this.news.clear();
  }

  /** Begins a straight walk of so many milliseconds, and tells it. */
  protected go(from: Place, to: Place, time: number, now: number): void {
    this.line = new Line(from, to, now, time);
    this.tellNewest(gameProto.s_entity_move_1, {
      handle: this.handle,
      cur_x: from.x,
      cur_y: from.y,
      dest_x: to.x,
      dest_y: to.y,
      dest_tick: time,
    });
  }

  /** Is carried there, whatever way it was on. Who is told of a walk lets it end the one before. */
  slide(to: Place, time: number, now: number): void {
    this.line = new Line(this.place(now), to, now, time);
    this.news.delete(gameProto.s_entity_move_1); // a walk that wasn't told yet is over
    this.tell(gameProto.s_entity_flash_3, { handle: this.handle, ...to, time });
  }
}
