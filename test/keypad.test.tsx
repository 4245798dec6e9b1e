/*
 * Types a number on the keypad of a stepper by sending touches to the stage, without booting the
 * whole game. A few small managers are registered with `App` for this: opening the keypad adds it
 * to a layer, and closing destroys it. They and the disk source are set up when the module loads,
 * before the test builds its nodes.
 */
import { expect, test } from 'vitest';
import { Stepper } from '#kit';
import { App } from '#src/App';
import { ViewId } from '#src/config/ViewConst';
import { assets } from '#src/engine/assets/Assets';
import { host } from '#src/engine/assets/source';
import { DiskSource } from '#src/engine/host/DiskSource';
import { Node } from '#src/engine/node/Node';
import { stage } from '#src/engine/node/Stage';
import { toWorld } from '#src/engine/node/space';
import { instantiate, prefab } from '#src/engine/prefab/prefab';
import { Logger } from '#src/framework/log/Logger';
import type { CalculatorData } from '#src/game/component/numbers/CalculatorAction';
import { NumCalculatorView } from '#src/game/component/numbers/NumCalculatorView';
import { StepCom } from '#src/game/component/numbers/StepCom';
import { EventManager } from '#src/manager/event/EventManager';
import type { ViewManager } from '#src/manager/views/ViewManager';
import keypad from '../assets/res/prefabs/component/NumCalculatorView';

Logger.setTags(0);
host.source = new DiskSource('assets');
assets.bundleOf = (path) => (path.startsWith('ui/') ? 'mainRes' : 'res');

/** Just what opens the keypad and closes it again. */
const views = {
  show(id: string, data: CalculatorData): void {
    expect(id).toBe(ViewId.NUM_CALCULATOR_VIEW);
    const node = instantiate(keypad);
    // Set before the node joins the layer, so that the view finds its data when it starts.
    node.getComponent(NumCalculatorView)!.viewData = data;
    layer.addChild(node);
  },
  close: (view: NumCalculatorView) => view.node.destroy(),
};
const layer = stage.root.addChild(new Node('tips'));
layer.setPosition(683, 384);
App.register({
  ViewManager: () => views as unknown as ViewManager,
  EventManager: () => EventManager.getInstance(),
  SoundManager: () => ({ playClickEffect() {} }) as never,
  tipLayer: () => layer,
});

/**
 * Presses and lifts at the node's own origin, then moves the stage on by 0.3 so that what the tap
 * started can run.
 */
function tap(name: string): void {
  const { x, y } = toWorld(stage.root.find(name)!, { x: 0, y: 0 });
  stage.touches.send('start', 1, x, y);
  stage.touches.send('end', 1, x, y);
  stage.step(0.3);
}

test('a number is typed on the keypad that the stepper opens', () => {
  const node = instantiate(prefab(<Stepper min={1} max={500} />));
  layer.addChild(node);
  const stepper = node.getComponent(StepCom)!;
  stepper.init(1, 500, 1, 7);
  // From 7, two steps up and one down make 8.
  for (const button of ['add', 'add', 'minus']) tap(button);
  expect(stepper.currentValue).toBe(8);

  tap('edit');
  const panel = stage.root.find('NumCalculatorView')!.children[0]!;
  expect(panel.y - panel.height / 2).toBeGreaterThan(node.height / 2); // it stands above
  // The number grows from empty to 2, 20 and 209, is cut back to 20 and ends as 204. The stepper
  // has to follow while typing, since it is checked before the confirm key is tapped.
  for (const key of ['btnClear', 'btn2', 'btn0', 'btn9', 'btnBack', 'btn4']) tap(key);
  expect([stepper.currentValue, stepper.numLab!.string]).toEqual([204, '204']);
  tap('btnConfirm');
  expect(stage.root.find('NumCalculatorView')).toBeNull();
});
