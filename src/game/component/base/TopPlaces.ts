import { App } from '../../../App';
import { GameEvent } from '../../../config/GameEvent';
import { type Margins, Widget } from '../../../engine/components/Widget';
import type { Node } from '../../../engine/node/Node';
import { type Box, type Point, worldBox } from '../../../engine/node/space';
import { movedBy } from '../../../manager/views/freePlace';
import { BComponent } from './BComponent';

/** What stands in the upper middle of the screen. Whoever comes later in this list gives way to those before him. */
export enum TopPlace {
  /** How far a run is. */
  Run,
  /** The health of its boss, where a run shows that by itself. */
  OwnBar,
  /** When its ground closes. */
  Closing,
  /** The health of whom the player has chosen. */
  Target,
  /** The hero, and what he finds: from here on they make way for him. */
  Hero,
  /** News for all players. */
  FirstLine,
  SecondLine,
  Banner,
}

interface Seat {
  readonly place: TopPlace;
  readonly box: Box;
}

/** Knows who stands there, and how much room each of them takes. Whoever gives way hears of changes by `TOP_PLACES_CHANGE`. */
export class TopPlaces {
  static readonly instance = new TopPlaces();
  private readonly seats = new Map<Node, Seat>();

  take(node: Node, place: TopPlace, box: Box): void {
    const old = this.seats.get(node)?.box;
    if (old && SIDES.every((side) => old[side] === box[side])) return;
    this.seats.set(node, { place, box });
    App.EventManager.emitEvent(GameEvent.TOP_PLACES_CHANGE);
  }
  leave(node: Node): void {
    if (this.seats.delete(node)) App.EventManager.emitEvent(GameEvent.TOP_PLACES_CHANGE);
  }

  isTaken(place: TopPlace): boolean {
    return [...this.seats.values()].some((seat) => seat.place === place);
  }
  /** What belongs to those who come before somebody. */
  takenBefore(place: TopPlace): readonly Box[] {
    return [...this.seats.values()].filter((seat) => seat.place < place).map(({ box }) => box);
  }
}

const SIDES = ['x', 'y', 'width', 'height'] as const;
/** Between two of them. */
const GAP = 12;

/** Has one of the places for as long as it is seen: where its `Widget` puts it, or below those who were in its way. */
export class StandsOnTop extends BComponent {
  place = TopPlace.Run;
  givesWay = true;
  private home: Margins = {};

  protected override onLoad(): void {
    this.home = this.getComponent(Widget)!.margins;
    this.listen(GameEvent.TOP_PLACES_CHANGE, this.stand);
    this.node.on('resized', this.stand, this);
  }
  protected override onEnable(): void {
    this.stand();
  }
  protected override onDisable(): void {
    TopPlaces.instance.leave(this.node);
  }

  /** It would rather stand there from now on. */
  moveHome(margins: Margins): void {
    this.home = { ...this.home, ...margins };
    this.stand();
  }

  private stand(): void {
    const { node } = this;
    if (!node.activeInHierarchy) return;
    const widget = this.getComponent(Widget)!;
    widget.margins = this.home;
    widget.align(); // it may wake later
    const wish = worldBox(node);
    const { x, y } = this.givesWay ? this.findRoom(wish, TopPlaces.instance.takenBefore(this.place)) : wish;
    if (x !== wish.x || y !== wish.y) widget.margins = movedBy(this.home, x - wish.x, y - wish.y);
    TopPlaces.instance.take(node, this.place, { ...wish, x, y });
  }

  protected findRoom(wish: Box, taken: readonly Box[]): Point {
    let { y } = wish;
    const highestFirst = [...taken].sort((one, other) => other.y + other.height - one.y - one.height);
    for (const box of highestFirst) if (covers({ ...wish, y }, box)) y = box.y - GAP - wish.height;
    return { x: wish.x, y };
  }
}

const covers = (one: Box, other: Box): boolean =>
  one.x < other.x + other.width &&
  other.x < one.x + one.width &&
  one.y < other.y + other.height &&
  other.y < one.y + one.height;
