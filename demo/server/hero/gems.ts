import { gameProto } from '#proto';
import { CFG_BuffType_Const as Attr } from '../../../src/config/newCfg/core/CFG_BuffType_Const';
import { groupBy } from '../../../src/config/newCfg/groupBy';
import { StdItemType } from '../../../src/config/newCfg/items/StdItemType';
import type { AttrEntry } from '../../../src/config/struct/cells';
import { relicItems, relics } from '../../tables/items/relics';
import { rowsOf } from '../../tables/table';
import type { Actor } from '../accounts/Accounts';
import { pick } from '../luck';
import { bagsOf } from './bags';
import { giving } from './growth';
import type { Rolls } from './pieces';

// The board on which a hero wears his gems. Its cells count from 0, row by row from the top.

const { enBag_DiamondBoard } = gameProto.enum_def.BagType;
const SIDE = 6;
const WHOLE = 10_000;

const KINDS = new Map(relicItems.map(({ id, type, attsType }) => [id, { type, element: attsType }]));
const SHAPES = groupBy(rowsOf(relics, 'CFG_DiamondStyle'), ({ id }) => id);
const GAINS = rowsOf(relics, 'CFG_DiamondAttrs');
const BOARDS = rowsOf(relics, 'CFG_ChessBoardAttrs');

export function anyShape(quality: number): number {
  const shapes = SHAPES.get(quality);
  return shapes ? pick(shapes).style_id : 0;
}
const shapeOf = ({ quality = 1, strong }: Rolls) =>
  SHAPES.get(quality)?.find(({ style_id }) => style_id === strong)?.style ?? [[1]];

/** What a gem covers that has the first cell of its top row there; null if some of it lies beyond the edge. */
export function coveredBy(gem: Rolls, cell: number): number[] | null {
  const shape = shapeOf(gem);
  const top = Math.floor(cell / SIDE);
  const left = (cell % SIDE) - Math.max(0, shape[0]!.indexOf(1));
  const cells = shape.flatMap((row, y) =>
    row.flatMap((filled, x) => (filled === 1 ? [{ row: top + y, column: left + x }] : [])),
  );
  const isInside = (place: number): boolean => place >= 0 && place < SIDE;
  if (!cells.every(({ row, column }) => isInside(row) && isInside(column))) return null;
  return cells.map(({ row, column }) => row * SIDE + column);
}

/** The gems and the board under them. */
const wornOf = (actor: Actor) => bagsOf(actor).bags.get(enBag_DiamondBoard) ?? [];
const isGem = (id: number): boolean => StdItemType.isBaoshi(KINDS.get(id)?.type ?? 0);

export const qualityOfGems = (actor: Actor): number =>
  wornOf(actor).reduce((sum, { id, quality = 0 }) => sum + (isGem(id) ? quality : 0), 0);

/** Each cell gives the same. A board makes the gems of its element better. */
function attributesOfGems(actor: Actor): AttrEntry[] {
  const worn = wornOf(actor);
  const board = worn.find(({ id }) => !isGem(id));
  const bonus = BOARDS.find(
    ({ id, quality }) => id === KINDS.get(board?.id ?? 0)?.element && quality === board?.quality,
  );
  return worn.flatMap((gem) => {
    const element = KINDS.get(gem.id)?.element;
    if (!isGem(gem.id) || !element) return [];
    const cells = shapeOf(gem)
      .flat()
      .filter((cell) => cell === 1).length;
    const more = bonus?.attr.find(({ type }) => type === Attr.aPhysicsChessBoardRate + element - 1)?.value ?? 0;
    const own = GAINS.find(({ id, quality }) => id === element && quality === gem.quality)?.attr ?? [];
    return own.map(({ type, value }) => ({ type, value: Math.round(value * cells * (1 + more / WHOLE)) }));
  });
}

export const gems = giving('gem', attributesOfGems);
