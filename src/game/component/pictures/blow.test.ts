/*
 * Plays the movements of `blow` on a real stage and checks what is left of them afterwards. Time
 * passes only through `pass`, which steps the stage by hand, so the checks between two calls see a
 * movement at a known moment. The stage and the `calm` switch are shared by the tests, so each
 * test runs a new scene first.
 */
import { expect, test } from 'vitest';
import { Layout } from '../../../engine/components/Layout';
import { Node } from '../../../engine/node/Node';
import { stage } from '../../../engine/node/Stage';
import { calm } from '../../../engine/tween/calm';
import { BEAT, blow, crouch, GREAT, land, relax, returnLater } from './blow';

const pass = (seconds: number): void => {
  for (let i = 0; i < seconds * 50; i++) stage.step(0.02);
};

function newScene(): Node {
  const scene = new Node('scene');
  stage.run(scene);
  return scene;
}
function thingIn(scene: Node): Node {
  const thing = scene.addChild(new Node('thing'));
  thing.setSize(100, 80);
  // With a scale other than 1, a movement that ended at 1 instead of the thing's own scale would
  // be noticed.
  thing.scale = 1.5;
  return thing;
}

test('however fast the blows follow, a thing returns to its own size and a number to its colour', () => {
  const scene = newScene();
  const thing = thingIn(scene);
  const text = scene.addChild(new Node('text'));
  text.color = 0xeed757;
  // Each round cuts the movements of the one before: the blow comes after 0.04 of the crouch's
  // 0.08 seconds, the next crouch 0.06 seconds into the blow.
  for (let i = 0; i < 9; i++) {
    crouch(thing);
    pass(0.04);
    blow(thing, i % 2 ? BEAT : GREAT);
    land(text);
    pass(0.06);
  }
  // The last blow has passed its peak of 1.32 * 1.5 = 1.98 and is still settling; the number stays
  // green for 0.9 seconds.
  expect([thing.scale === 1.5, text.color]).toEqual([false, 0x30e57c]);
  returnLater(text); // it can be read: nothing hides it
  expect(text.opacity).toBe(255);
  pass(2);
  expect([thing.scale, text.scale, text.color, scene.children.map(({ name }) => name)]).toEqual([
    1.5,
    1,
    0xeed757,
    ['thing', 'text'],
  ]);
});

test('without an answer a thing stands up by itself, and sooner if it was refused', () => {
  const thing = thingIn(newScene());
  crouch(thing);
  // The crouch holds 0.88 * 1.5 = 1.32 until 0.6 seconds, then takes 0.12 to stand up.
  pass(0.4);
  expect(thing.scale).toBeCloseTo(1.32);
  pass(0.5);
  expect(thing.scale).toBe(1.5);
  crouch(thing);
  pass(0.1);
  relax(thing);
  pass(0.2);
  expect(thing.scale).toBe(1.5);
});

test('light lies beside a row, which would lay it out; what is gone or hidden has none', () => {
  const scene = newScene();
  const row = scene.addChild(new Node('row'));
  row.addComponent(Layout).kind = 'row';
  const thing = thingIn(row);
  blow(thing);
  expect([row.children.length, scene.children.map(({ name }) => name)]).toEqual([1, ['light', 'row', 'light']]);
  // Outlasts the 1.6 seconds after which the layers of light destroy themselves.
  pass(2);
  row.active = false;
  blow(thing);
  thing.destroy();
  for (const act of [blow, crouch, relax, land]) act(thing);
  expect(scene.children).toEqual([row]);
});

test('who asked for less movement sees a soft light, and nothing moves', () => {
  const thing = thingIn(newScene());
  calm.isOn = true;
  blow(thing, GREAT);
  land(thing);
  const sizes = new Set<number>();
  for (let i = 0; i < 50; i++) {
    stage.step(0.02);
    sizes.add(thing.scale);
  }
  // Comes before the check, since a failed `expect` throws and would leave the switch on.
  calm.isOn = false;
  expect([...sizes]).toEqual([1.5]);
});
