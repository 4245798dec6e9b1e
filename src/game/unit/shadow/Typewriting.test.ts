/*
 * Runs the typing on a stage stepped by hand and collects what the text shows after each step,
 * until the callback adds the closing entry.
 */
import { expect, test } from 'vitest';
import { RichText } from '../../../engine/components/RichText';
import { Node } from '../../../engine/node/Node';
import { stage } from '../../../engine/node/Stage';
import { markup } from '../../../engine/parts/markup';
import { Typewriting } from './Typewriting';

const scene = new Node('scene');
stage.run(scene);

test.each([
  [markup`a<b>b</b>`, ['a', 'a<b>', 'a<b>b', 'a<b>b</b>', 'done']],
  [markup`1 < 2`, ['1', '1 ', '1 <', '1 < ', '1 < 2', 'done']],
  [markup`a&amp;b`, ['a', 'a&amp;', 'a&amp;b', 'done']],
  [markup``, ['done']],
])('"%s" is written letter by letter, and tag by tag', (text, steps) => {
  const node = scene.addChild(new Node());
  const rich = node.addComponent(RichText);
  const typing = node.addComponent(Typewriting);
  typing.text = text;
  const shown: string[] = [];
  typing.setFinishCallBack(shown, function (this: string[]) {
    this.push('done');
  });
  // Lets the component start, so that its schedule runs before time is counted.
  stage.step(0);
  while (!typing.finsh) {
    // A hair more than the interval of 0.1, so that rounding can't swallow a step.
    stage.step(0.1001);
    if (!typing.finsh) shown.push(rich.string);
  }
  expect(shown).toEqual(steps);
});
