import { App } from '../../../App';
import { GameEvent } from '../../../config/GameEvent';
import { Widget } from '../../../engine/components/Widget';
import { BComponent } from './BComponent';

/** What stands in the upper middle of the screen, from above. */
export enum TopPlace {
  /** How far a run is. */
  Run,
  /** The health of its boss, where a run shows that by itself. */
  OwnBar,
  /** When its ground closes. */
  Closing,
  /** News for all players: the first line, and the others. */
  FirstLine,
  /** The health of whom the player has chosen. */
  Target,
  MoreLines,
}

/** Whom each of them lies below, if they are there. */
const BELOW: Readonly<Record<TopPlace, readonly TopPlace[]>> = {
  [TopPlace.Run]: [],
  [TopPlace.OwnBar]: [],
  [TopPlace.Closing]: [],
  [TopPlace.FirstLine]: [TopPlace.Run, TopPlace.Closing],
  [TopPlace.Target]: [TopPlace.OwnBar],
  [TopPlace.MoreLines]: [TopPlace.FirstLine, TopPlace.Target],
};

/**
 * Keeps the order there. Whoever appears takes his height, and says where the next one may begin: in pixels from the upper
 * edge of the screen. Whoever lies below hears of it by `TOP_PLACES_CHANGE`.
 */
export class TopPlaces {
  static readonly instance = new TopPlaces();
  private readonly ends = new Map<TopPlace, number>();

  take(place: TopPlace, end: number): void {
    if (this.ends.get(place) === end) return;
    this.ends.set(place, end);
    App.EventManager.emitEvent(GameEvent.TOP_PLACES_CHANGE);
  }
  leave(place: TopPlace): void {
    if (this.ends.delete(place)) App.EventManager.emitEvent(GameEvent.TOP_PLACES_CHANGE);
  }

  isTaken(place: TopPlace): boolean {
    return this.ends.has(place);
  }
  /** Where it begins now. `usual` is its place while nobody is in its way. */
  topOf(place: TopPlace, usual: number): number {
    return Math.max(usual, ...BELOW[place].map((one) => this.ends.get(one) ?? 0));
  }
}

/** Between two of them. */
const GAP = 12;

/** Has one of the places for as long as it is seen: below those that it lies below, else where its `Widget` puts it. */
export class StandsOnTop extends BComponent {
  place = TopPlace.Run;
  private usual = 0;

  protected override onLoad(): void {
    this.usual = this.getComponent(Widget)!.margins.top ?? 0;
    this.listen(GameEvent.TOP_PLACES_CHANGE, this.stand);
    this.node.on('resized', this.stand, this);
  }
  protected override onEnable(): void {
    this.stand();
  }
  protected override onDisable(): void {
    TopPlaces.instance.leave(this.place);
  }

  private stand(): void {
    if (!this.node.activeInHierarchy) return;
    const widget = this.getComponent(Widget)!;
    const top = TopPlaces.instance.topOf(this.place, this.usual);
    if (top !== widget.margins.top) widget.margins = { ...widget.margins, top };
    TopPlaces.instance.take(this.place, top + this.node.height + GAP);
  }
}
