/*
 * Checks an edit box on a fresh stage through what its node emits, what its label shows and what
 * it asks of the host's field. Events gather in one shared log, which each reading empties. The
 * last test puts a recording field in place of the host's.
 */
import { beforeEach, expect, test } from 'vitest';
import { type FieldOptions, textFields } from '../host/textFields';
import { Node } from '../node/Node';
import { stage } from '../node/Stage';
import { copy } from '../prefab/copy';
import { EditBox } from './EditBox';
import { Label } from './Label';

let box: EditBox;
const log: string[] = [];
const told = (): string => log.splice(0).join(', ');

beforeEach(() => {
  stage.clear();
  // Shared by the whole module, so a field opener set by one test would otherwise last into the
  // next.
  textFields.open = null;
  const node = stage.root.addChild(new Node());
  node.setSize(100, 30);
  box = node.addComponent(EditBox);
  node.on('typed', (text) => log.push(text));
  node.on('editingBegan', () => log.push('began'));
  node.on('editingEnded', () => log.push('ended'));
  node.on('entered', () => log.push('entered'));
});

const shown = (edit = box): string => edit.node.getComponentInChildren(Label)!.string;

test('only typing is told, and no text is longer than allowed', () => {
  box.maxLength = 4;
  box.string = '公会名字很长';
  expect([box.string, told()]).toEqual(['公会名字', '']);
  // Cut to four letters before it is compared, so the next call brings the same text and tells
  // nothing.
  box.type('退出公会了');
  box.type('退出公会');
  // The emoji takes two UTF-16 units: 3 + 2 exceeds 4, so it goes whole instead of being split.
  box.type('abc😀');
  expect([box.string, told()]).toEqual(['abc', '退出公会, abc']);
});

test('it shows its text, the placeholder, dots, or as much as fits', () => {
  box.placeholder = '输入';
  expect(shown()).toBe('输入');
  box.string = '一二三四五六七';
  expect(shown()).toBe('一二三四');
  // The copy brings its own `text` child, which loading must reuse; a second one would make the
  // count 2.
  const twin = copy(box.node).getComponent(EditBox)!;
  stage.root.addChild(twin.node);
  expect([twin.string, shown(twin), twin.node.children.length]).toEqual(['一二三四五六七', '一二三四', 1]);
  box.secret = true;
  box.string = 'ab';
  expect(shown()).toBe('••');
});

test('a field of the host lies over it while the player types', () => {
  let options!: FieldOptions;
  const calls: string[] = [];
  textFields.open = (given) => {
    options = given;
    const { text } = given;
    calls.push(`open ${text}`);
    return {
      place: ({ width, height }) => calls.push(`${width} × ${height}`),
      write: (written) => calls.push(`write ${written}`),
      close: () => calls.push('close'),
    };
  };
  box.string = 'a';
  stage.touches.send('start', 1, 0, 0);
  stage.touches.send('end', 1, 0, 0);
  options.onTyped('ab');
  box.string = '';
  options.onLeft();
  // Editing has already ended, so this neither closes the field nor tells `ended` again.
  options.onLeft();
  options.onEntered();
  expect([told(), calls.join(', '), box.isEditing]).toEqual([
    'began, ab, ended, entered',
    'open a, 100 × 30, write , close',
    false,
  ]);
  box.focus();
  box.node.destroy();
  expect(calls.at(-1)).toBe('close');
});
