/*
 * Runs an OfferPlace on a small stage and checks where its node ends up in three cases: over a
 * window with one free place, after a better place becomes free, and with no window open. The
 * cases build on each other, so their order matters.
 */
import { expect, test } from 'vitest';
import { App } from '../../../../../App';
import { Label } from '../../../../../engine/components/Label';
import { Widget } from '../../../../../engine/components/Widget';
import { Node } from '../../../../../engine/node/Node';
import { stage } from '../../../../../engine/node/Stage';
import { instantiate, prefab } from '../../../../../engine/prefab/prefab';
import { EventManager } from '../../../../../manager/event/EventManager';
import { UIButton } from '../../../../component/buttons/UIButton';
import { OfferPlace } from './OfferPlace';

const root = new Node('screen');
root.setSize(1000, 600);
/** Taken as a whole: a ground to tap on, money at the top, and a button at the lower left. */
const window = prefab(
  <node name="window" size={[1000, 600]}>
    <UIButton />
    <node name="money" size={[80, 30]} x={-100} y={270}>
      <Label string="3420" />
    </node>
    <node name="leave" size={[120, 50]} x={-400} y={-270}>
      <UIButton />
    </node>
  </node>,
);

test('an offer over a window covers neither its words nor its buttons', () => {
  const view = { node: root.addChild(instantiate(window)) };
  let isOpen = true;
  App.register({
    EventManager: () => EventManager.getInstance(),
    ViewManager: () => ({ hasViewOpened: () => isOpen, getTopView: () => view }),
  } as never);
  stage.run(root);
  const offers = root.addChild(
    instantiate(
      prefab(
        <node name="offers" size={[300, 0]} anchor={[0.5, 1]}>
          <Widget />
          <OfferPlace
            overWorld={{ right: 10, top: 200 }}
            overWindows={[
              { left: 300, top: 2 },
              { left: 10, bottom: 2 },
              { right: 10, bottom: 2 },
            ]}
          />
        </node>,
      ),
    ),
  );
  // The new height is what makes OfferPlace look again, so each call needs another height than the
  // one before. Thirty frames are half a second, well over the 0.1 it waits.
  const placed = (height: number): readonly number[] => {
    offers.height = height;
    for (let frames = 0; frames < 30; frames++) stage.step(1 / 60);
    return [offers.x, offers.y];
  };
  // The first place would cover the money and the second the leave button, so the third is taken:
  // x is 500 - 10 - 150 = 340, and the top edge -300 + 2 + 48 = -250.
  expect(placed(48)).toEqual([340, -250]);
  view.node.getChildByName('money')!.active = false;
  // With the money hidden the first place is free: x is -500 + 300 + 150 = -50, y is 300 - 2 =
  // 298.
  expect(placed(50)).toEqual([-50, 298]);
  isOpen = false;
  expect(placed(48)).toEqual([340, 100]);
});
