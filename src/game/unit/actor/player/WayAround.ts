import type { Point } from '../../../../engine/node/space';
import { MapHelper } from '../../../map/MapHelper';
import type { Unit } from '../../base/Unit';

/** Along the sides of what is in the way, or across. */
const WAYS = [0, 1, 2, 3, 4, 5, 6, 7].map((eighth) => (eighth * Math.PI) / 4);
/** Where he looks first for the end of what he goes along. */
const ASIDE = Math.PI / 2;
/** He looks twice for each line around something. After so many looks that haven't found him nearer, he gives up. */
const PATIENCE = 80;
/** Somebody may stand beside a wall that goes on for ever: after so many he turns back, and tries the other side. */
const ONE_SIDE = 16;

/** From 0 to a full turn. */
const turn = (angle: number): number => (angle + 6 * Math.PI) % (2 * Math.PI);

/** Leads a hero past others who stand in his way: the way that was found for him knows only the ground. */
export class WayAround {
  /** To which side he has turned: 1 for the left, -1 for the right, 0 while nothing is in his way. */
  private side = 0;
  /** In which direction he goes along it. */
  private way = 0;
  private nearest = Infinity;
  private looksInVain = 0;

  get isOn(): boolean {
    return this.side !== 0;
  }

  /** He goes to another point. */
  reset(): void {
    this.side = 0;
    this.nearest = Infinity;
  }

  /** Told at the end of each line how far he still has to go. */
  isHopeless(left: number): boolean {
    if (left < this.nearest) {
      this.nearest = left;
      this.looksInVain = 0;
    }
    if (++this.looksInVain === ONE_SIDE) {
      this.side = -this.side;
      this.way += Math.PI;
    }
    return this.looksInVain > PATIENCE;
  }

  /** Whether he may go straight on, and not only back to where he has turned aside. */
  isPast(left: number): boolean {
    if (this.side && left >= this.nearest) return false;
    this.side = 0;
    return true;
  }

  /** The end of the next step along what is in his way. */
  findStep(hero: Unit, direction: Point, length: number): Point | null {
    const { side } = this;
    const { position: from } = hero;
    const first = side ? this.way - side * ASIDE : Math.atan2(direction.y, direction.x);
    const detour = (way: number): number =>
      side ? turn(side * (way - first)) : Math.min(turn(way - first), turn(first - way));
    for (const way of [...WAYS].sort((a, b) => detour(a) - detour(b))) {
      const end = { x: from.x + Math.cos(way) * length, y: from.y + Math.sin(way) * length };
      if (!MapHelper.isPassablePoint(from, end, hero)) continue;
      this.side ||= turn(way - first) < Math.PI ? 1 : -1;
      this.way = way;
      return end;
    }
    return null;
  }
}
