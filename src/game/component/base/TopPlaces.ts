import { App } from '../../../App';
import { GameEvent } from '../../../config/GameEvent';
import { type Margins, Widget } from '../../../engine/components/Widget';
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
  /** What a run shows until he has chosen somebody, whose bar takes its place. */
  UntilTarget,
  /** The hero, and what he finds: from here on they make way for him. */
  Hero,
  /** News for all players. */
  FirstLine,
  SecondLine,
  Banner,
}

/** Knows who stands there, and how much room each of them takes. */
export class TopPlaces {
  static readonly instance = new TopPlaces();
  private readonly standing = new Set<StandsOnTop>();
  private hasChanged = false;

  add(one: StandsOnTop): void {
    this.standing.add(one);
    this.hasChanged = true;
  }
  remove(one: StandsOnTop): void {
    this.standing.delete(one);
    this.hasChanged = true;
  }
  change(): void {
    this.hasChanged = true;
  }

  /** Once a frame, however much has changed: all stand anew, in the order of their places. */
  arrange(): void {
    if (!this.hasChanged) return;
    this.hasChanged = false;
    const inOrder = [...this.standing].sort((one, other) => one.place - other.place);
    for (const one of inOrder) one.stand();
    App.EventManager.emitEvent(GameEvent.TOP_PLACES_CHANGE);
  }

  /** What belongs to whoever has that place, if anybody has. */
  boxAt(place: TopPlace): Box | undefined {
    return [...this.standing].find((one) => one.place === place)?.box;
  }
  /** What belongs to those who come before somebody. */
  takenBefore(place: TopPlace): readonly Box[] {
    return [...this.standing].filter((one) => one.place < place).map(({ box }) => box);
  }
}

/** Between two of them. */
const GAP = 12;

/** Has one of the places for as long as it is seen: where its `Widget` puts it, or below those who were in its way. */
export class StandsOnTop extends BComponent {
  place = TopPlace.Run;
  givesWay = true;
  private home: Margins = {};

  protected override onLoad(): void {
    this.home = this.getComponent(Widget)!.margins;
    this.node.on('resized', () => TopPlaces.instance.change());
  }
  protected override onEnable(): void {
    TopPlaces.instance.add(this);
  }
  protected override onDisable(): void {
    TopPlaces.instance.remove(this);
  }
  protected override lateUpdate(): void {
    TopPlaces.instance.arrange();
  }

  /** It would rather stand there from now on. */
  moveHome(margins: Margins): void {
    this.home = { ...this.home, ...margins };
    TopPlaces.instance.change();
  }

  get box(): Box {
    return worldBox(this.node);
  }

  stand(): void {
    const widget = this.getComponent(Widget)!;
    widget.margins = this.home;
    widget.align(); // it may wake later
    const wish = this.box;
    const { x, y } = this.givesWay ? this.findRoom(wish, TopPlaces.instance.takenBefore(this.place)) : wish;
    if (x !== wish.x || y !== wish.y) widget.margins = movedBy(this.home, x - wish.x, y - wish.y);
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
