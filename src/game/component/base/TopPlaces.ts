import { App } from '../../../App';
import { GameEvent } from '../../../config/GameEvent';
import { Component } from '../../../engine/node/Component';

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

/** Has one of the places for as long as it is seen. */
export class StandsOnTop extends Component {
  place = TopPlace.Run;
  end = 0;

  protected override onEnable(): void {
    TopPlaces.instance.take(this.place, this.end);
  }
  protected override onDisable(): void {
    TopPlaces.instance.leave(this.place);
  }
}
