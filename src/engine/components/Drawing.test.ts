/*
 * Replaces the glyph atlas's `glyph` with a recorder, so that drawing letters can be checked
 * without a real texture. `views.drawing` is switched on, and each `stage.step(0)` runs a frame
 * without time passing. The stage isn't cleared between the tests, so labels of the first are
 * still there in the second.
 */
import type { Texture } from 'pixi.js';
import { expect, test } from 'vitest';
import { Node } from '../node/Node';
import { stage } from '../node/Stage';
import { views } from '../node/View';
import { atlas, GLYPH_SIZE } from '../parts/font';
import { markup } from '../parts/markup';
import { Label } from './Label';
import { RichText } from './RichText';

/** Notes down what is drawn as `letter` and the width of its stroke. */
function watchLetters(): [letter: string, stroke: number][] {
  const drawn: [string, number][] = [];
  const texture = {} as Texture;
  // The replacement stays until the next call puts in another with its own list.
  atlas.glyph = (_face, letter, stroke) => {
    drawn.push([letter, stroke]);
    return { texture, left: 0, top: 0, right: 1, bottom: 1, u0: 0, v0: 0, u1: 1, v1: 1, isAwaited: false };
  };
  return drawn;
}

test('letters are drawn when their label is first seen, in that very frame', () => {
  views.drawing = true;
  const drawn = watchLetters();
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
  // Just the last text is asked for; the one set before it while hidden never is.
  expect(drawn).toEqual([['灯', 0]]);
  expect(label.node.view.parts).toHaveLength(1);
});

test('an outline of 2 is seen 2 pixels around the letter, whether the style or the text asks for it', () => {
  views.drawing = true;
  const drawn = watchLetters();
  const label = stage.root.addChild(new Node()).addComponent(Label);
  label.style = { size: GLYPH_SIZE, outline: [2, 0] };
  label.string = '灯';
  const text = stage.root.addChild(new Node()).addComponent(RichText);
  text.size = GLYPH_SIZE;
  text.string = markup`<outline width=2>火</outline>`;
  stage.step(0);
  const strokes = new Map(drawn.filter(([, stroke]) => stroke));
  expect(strokes.get('火')).toBe(strokes.get('灯'));
  // Half of a stroke lies outside the letter's edge, so an outline of 2 needs a stroke of about 4;
  // anything between 3 and 5 passes.
  expect(Math.abs(strokes.get('灯')! / 2 - 2)).toBeLessThan(0.5);
});
