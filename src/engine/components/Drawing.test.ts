import type { Texture } from 'pixi.js';
import { expect, test } from 'vitest';
import { Node } from '../node/Node';
import { stage } from '../node/Stage';
import { views } from '../node/View';
import { atlas } from '../parts/font';
import { Label } from './Label';

test('letters are drawn when their label is first seen, in that very frame', () => {
  views.drawing = true;
  const drawn: string[] = [];
  atlas.glyph = (_face, letter) => {
    drawn.push(letter);
    return {
      texture: {} as Texture,
      left: 0,
      top: 0,
      right: 1,
      bottom: 1,
      u0: 0,
      v0: 0,
      u1: 1,
      v1: 1,
      isAwaited: false,
    };
  };
  const panel = stage.root.addChild(new Node());
  panel.active = false;
  const label = panel.addChild(new Node()).addComponent(Label);
  label.string = '旧';
  stage.step(0);
  label.string = '灯';
  stage.step(0);
  expect(drawn).toEqual([]);

  panel.active = true;
  stage.step(0);
  expect(drawn).toEqual(['灯']);
  expect(label.node.view.parts).toHaveLength(1);
});
