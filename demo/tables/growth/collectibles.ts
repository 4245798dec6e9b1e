import type { RowOf } from '../../../src/config/autoCFG/ConfigTables';
import { COLLECTIBLES, collectionPieces } from '../items/pieces';
import { plainItem } from '../items/things';
import { amount, gainFormulas, gains, priceFormulas, stepsOf } from '../journey';
import { list, settings, table, upTo } from '../table';
import { Prop, some } from '../words';

// Collectibles: made of their pieces, they grow by stars and levels, and are sold on the way out of the abyss.

const FIRST_ITEM = 2311;
/** Draws bring pieces of all. So many of a ticket's belong to those that the journey counts on. */
const PIECES = 5;
/** Behind the better kinds. The best have two. */
const LIGHTS = [[], [], ['azure'], ['violet'], ['ember', 'violet']] as const;
/** There are three of each kind. */
const kindOf = (i: number): number => Math.floor(i / 3);

export const collectibleItems: readonly RowOf<'CFG_Item_Int'>[] = COLLECTIBLES.map((name, i) => ({
  ...plainItem,
  id: FIRST_ITEM + i,
  name,
  icon: `collection_${i + 1}`,
  showColor: 2 + kindOf(i),
  desc: '摆在藏馆里，夜里会自己换位置。',
  dup: 1,
}));

/** A tier of the draw of collectibles: one of them is as likely as another. Of a whole one, whoever has it gets pieces. */
const wish = (id: number, desc1: string, percent: number, pieces = 0): RowOf<'CFG_CollectionBook'> => ({
  id,
  desc1,
  desc2: `${percent}`,
  item: collectionPieces.map(({ property }, i) => ({
    ...(pieces ? some(property, pieces) : { type: Prop.Collection, id: i + 1, count: 1 }),
    book: Math.round((percent * 1000) / COLLECTIBLES.length),
  })),
});

export const collectibles = [
  table(
    'CFG_CollectionItems',
    COLLECTIBLES.map((_, i) => ({
      id: i + 1,
      itemId: FIRST_ITEM + i,
      type: kindOf(i),
      lv_lib: 1,
      piece: collectionPieces[i]!.property,
      desc: '提高攻击与生命',
      price: 10 * (kindOf(i) + 1),
      effect1: LIGHTS[kindOf(i)]![0] ?? '',
      effect2: LIGHTS[kindOf(i)]![1] ?? '',
    })),
  ),
  table('CFG_CollectionLvLib', [
    {
      id: 1,
      consume: priceFormulas('collectionLevel', 'lv', 1),
      attr: gainFormulas('collectionLevel'),
    },
  ]),
  list(
    'CFG_CollectionStar',
    COLLECTIBLES.flatMap((_, i) =>
      upTo(stepsOf('collectionStar')).map((lv) => ({
        id: i + 1,
        lv,
        consume: [some(collectionPieces[i]!.property, amount('collectionStar', lv) * PIECES)],
        attr: gains('collectionStar', lv),
        // What the first star of a colour has brought by then.
        desc1: lv % 5 === 1 ? `攻击+${gains('collectionStar', lv, ['attack'])[0]!.value}` : '',
        price: 10 * (kindOf(i) + 1) * lv,
      })),
    ),
  ),
  settings('CFG_CollectionBase', {
    star_lv_limit: 10,
    lv_max: stepsOf('collectionLevel'),
    star_lv_max: stepsOf('collectionStar'),
    break_cnt: 20,
  }),
  table('CFG_CollectionBook', [
    // Five pieces on average, as much as a ticket is worth.
    wish(3, '一片碎片', 15, 1),
    wish(4, '两片碎片', 25, 2),
    wish(5, '五片碎片', 36, 5),
    wish(6, '十片碎片', 22, 10),
    wish(10, '藏品大奖', 2),
  ]),
];
