import type { Point } from '../../../../engine/node/space';
import { SearchCondition } from '../../../skill/SearchParam';
import type { Unit } from '../../../unit/base/Unit';

type Rank = (unit: Unit, from: Point) => number;

const distance: Rank = ({ node }, { x, y }) => Math.sqrt((node.x - x) ** 2 + (node.y - y) ** 2);

/** Who has the least comes first. Without any health there is no share: that unit comes last. */
const RANKS: { readonly [Condition in SearchCondition]: Rank } = {
  [SearchCondition.nearest]: distance,
  [SearchCondition.death]: distance,
  [SearchCondition.farthest]: (unit, from) => -distance(unit, from),
  [SearchCondition.lowestHp1]: (unit) => unit.getHp(),
  [SearchCondition.lowestHp]: (unit) => unit.getHp() / unit.getHpMax() || 1,
};

/** Keeps the best few of those who come by. Equals stay in the order in which they came. */
export class Ranking {
  readonly units: Unit[] = [];
  private readonly ranks: number[] = [];
  private readonly rank: Rank;

  constructor(
    condition: SearchCondition,
    private readonly from: Point,
    private readonly limit: number,
    /** Where distance counts, whoever isn't nearer is left out. */
    private readonly reach = Infinity,
  ) {
    this.rank = RANKS[condition];
    if (condition === SearchCondition.lowestHp || condition === SearchCondition.lowestHp1) this.reach = Infinity;
  }

  add(unit: Unit): void {
    const { units, ranks, limit } = this;
    const rank = this.rank(unit, this.from);
    if (Math.abs(rank) >= this.reach) return;
    let place = units.length;
    while (place > 0 && ranks[place - 1]! > rank) place--;
    if (place === limit) return;
    units.splice(place, 0, unit);
    ranks.splice(place, 0, rank);
    if (units.length > limit) units.length = ranks.length = limit;
  }
}
