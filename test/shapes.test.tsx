/*
 * Lays out a small shape and records what each of its squares is told about its four corners. The
 * spy sits on the prototype and is set before the shape exists, so it sees the squares in the
 * order of the grid, row by row.
 */
import { expect, test, vi } from 'vitest';
import { stage } from '../src/engine/node/Stage';
import { instantiate, prefab } from '../src/engine/prefab/prefab';
import { JoinedSquare, Joint } from '../src/game/modules/commonComp/cells/JoinedSquare';
import { ShapeLayout } from '../src/game/modules/commonComp/cells/ShapeLayout';

const square = prefab(
  <node name="cell" size={[62, 62]}>
    <node name="bg">
      <JoinedSquare />
    </node>
  </node>,
);
const shape = prefab(
  <node name="shape">
    <ShapeLayout gridEnablePrefab={square} />
  </node>,
);

test('the squares of a shape join where they touch, also around an inner corner, and take their quality’s ground', () => {
  const join = vi.spyOn(JoinedSquare.prototype, 'join');
  const node = stage.root.addChild(instantiate(shape));
  // Two rows, the lower one with a hole at its right end.
  node.getComponent(ShapeLayout)!.updateGrid(
    [
      [1, 1, 1],
      [1, 1, 0],
    ],
    5,
  );
  const { None, Upright, Level, Inner, All } = Joint;
  // The corners come as upper left, upper right, lower left, lower right. The second square has
  // neighbours to its right and below it, but none diagonally between them, so its last corner is
  // `Inner`.
  expect(join.mock.calls.map(([joints]) => joints)).toEqual([
    [None, Level, Upright, All],
    [Level, Level, All, Inner],
    [Level, None, Level, None],
    [Upright, All, None, Level],
    [All, Upright, Level, None],
  ]);
  const [first] = node.children;
  expect(first!.getChildByName('bg')!.getComponent(JoinedSquare)!.picture).toBe('ui/boxBag/boxBag/box_symj_wpg_005');
});
