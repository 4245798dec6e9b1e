/*
 * Checks `HeadExtras` with stub parts that record their calls. The steps form one sequence:
 * levels, distance and the setting stay as earlier steps left them, so their order matters.
 */
import { expect, test, vi } from 'vitest';
import { App } from '../../../App';
import { testTables } from '../../../config/autoCFG/testTables';
import { Node } from '../../../engine/node/Node';
import { HeadExtras } from './HeadExtras';

const [MOVES, STILL] = [41, 42];
testTables({ CFG_DressUp: { [MOVES]: { id: MOVES, model: 7 }, [STILL]: { id: STILL, model: 8, show_tag: 2 } } });
/**
 * The controller hands out this very object, so a change to it inside the test reaches the code
 * under test.
 */
const userInfo = { unshowOtherHanging: false };
App.register({ UserController: () => ({ userInfo }) as never });

class Extras extends HeadExtras {
  /**
   * The method is protected in the base class; this public field lets the test call it.
   */
  override showExtras = super.showExtras;
}
const part = () => ({ node: new Node(), initSp: vi.fn(), setData: vi.fn() });

test('a title is a picture or moves; an emblem needs a level; followers float beside those who are seen', () => {
  const [title, hanging, emblem] = [part(), part(), part()];
  const extras = Object.assign(new Extras(), { titleCom: title, hangingCom: hanging, emblemCom: emblem });
  // 0 has no row in the table, which gives model 0 and no movement.
  for (const id of [MOVES, STILL, 0]) extras.updataTitle(id);
  expect(title.initSp.mock.calls).toEqual([
    [7, true],
    [8, false],
    [0, false],
  ]);
  const seen = () => [title, emblem, hanging].map(({ node }) => node.active);
  extras.showExtras({ title: false, emblem: false });
  // The level is remembered while emblems are switched off, so the next `showExtras` can show the
  // emblem without being told the level again.
  extras.updateEmblemLv(3); // somebody comes into view
  expect(seen()).toEqual([false, false, true]);
  extras.showExtras({ title: false, emblem: true });
  extras.setLodExtraVisible(false);
  expect(seen()).toEqual([false, true, false]);
  extras.setLodExtraVisible(true);
  // The setting is only read when the follower is shown anew, here by the `showExtras` that
  // follows.
  userInfo.unshowOtherHanging = true;
  extras.showExtras({ title: true, emblem: true });
  expect(seen()).toEqual([true, true, false]);
});
