import { bosses } from '../../tables/adventure/bosses';
import { rowsOf } from '../../tables/table';
import { SOUL_CLAIMS } from '../hero/bossClaims';
import { pick } from '../luck';
import type { Hero } from './Hero';
import { type Dweller, Lair } from './Lair';
import type { Monster } from './Monster';

const SOUL = 2;
const PERHAPS = 1;
const CHANCE = 0.3;
const BOSSES = new Map(
  rowsOf(bosses, 'CFG_BossInfo')
    .filter(({ id }) => id === SOUL)
    .map((row) => [row.mid, row]),
);
/** On the floe, each before one of its bridges. */
const HOMES = [
  { column: 11, row: 13 },
  { column: 19, row: 10 },
  { column: 27, row: 14 },
];

/** Where the bosses of the soul cards live, on the cross server. */
export class SoulGround extends Lair {
  protected override get claims() {
    return SOUL_CLAIMS;
  }
  protected override get dwellers(): readonly Dweller[] {
    return [...BOSSES.keys()].map((id, i) => {
      const { column, row } = HOMES[i % HOMES.length]!;
      return { id, home: this.ground.middle(column, row) };
    });
  }

  /** Also in a party it belongs to one alone. The card that stands for any, and one of the others, come by chance. */
  protected override spoil(monster: Monster, owner: Hero | null, _by: Hero, now: number): void {
    if (!owner) return;
    const { awards } = BOSSES.get(monster.kind.id)!;
    const [any, ...cards] = awards.filter(({ tabType }) => tabType === PERHAPS);
    const found = [any!, pick(cards)].filter(() => Math.random() < CHANCE);
    this.leaveBehind(monster, owner, [], now, [...found, ...awards.filter(({ tabType }) => tabType !== PERHAPS)]);
  }
}
