import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { App } from '../../App';
import { GameEvent } from '../../config/GameEvent';
import { guard } from '../../engine/guard';
import { Node } from '../../engine/node/Node';
import { EventManager } from '../event/EventManager';
import type { RedPointConfig } from './RedPointConfig';
import { RedPointManager } from './RedPointManager';

App.register({ EventManager: () => EventManager.getInstance() });

const { instance: dots } = RedPointManager;
const emit = EventManager.getInstance().emitEvent.bind(EventManager.getInstance());
/** What waits for the player, by dot. */
const waiting = new Set<string>();
const leaf = (id: string, parentId: string, paramList?: readonly number[]): RedPointConfig => ({
  id,
  parentId,
  paramList,
  checkFunc: (param) => waiting.has(`${id}${param ?? ''}`),
  updateEvents: ['ITEM_CHANGE'],
});

beforeEach(() => {
  dots.destroy();
  waiting.clear();
  vi.spyOn(console, 'warn').mockImplementation(() => {});
});
afterEach(() => vi.restoreAllMocks());

test('a dot shows while something below it waits', () => {
  waiting.add('page2');
  dots.registerRedPoint(leaf('page', 'window', [0, 1, 2])); // before its parent
  dots.registerRedPoint({ id: 'window', parentId: 'menu' });
  dots.registerRedPoint({ id: 'menu' });
  dots.registerRedPoint(leaf('mail', 'menu'));
  dots.registerRedPoint(leaf('empty', 'menu', []));
  const shown = () => ['menu', 'window', 'mail', 'empty'].filter((id) => dots.isRedPointShow(id));
  expect([shown(), dots.isRedPointShow('page', 2), dots.isRedPointShow('page', 0)]).toEqual([
    ['menu', 'window'],
    true,
    false,
  ]);

  waiting.clear();
  waiting.add('mail'); // one goes, another comes
  emit(GameEvent.ITEM_CHANGE);
  expect(shown()).toEqual(['menu', 'mail']);

  waiting.clear();
  expect(shown()).toEqual(['menu', 'mail']); // nobody has asked yet
  dots.updateSingleRedPoint('mail');
  expect(shown()).toEqual([]);
});

test('nodes follow their dot until they are unbound', () => {
  const [early, late, gone] = [new Node(), new Node(), new Node()];
  dots.bindRedPointNode('page', early, 0);
  expect(early.active).toBe(false);
  waiting.add('page0');
  dots.registerRedPoint(leaf('page', 'window', [0, 1]));
  for (const node of [late, late, gone]) dots.bindRedPointNode('page', node, 0);
  gone.destroy();
  expect([early.active, late.active]).toEqual([true, true]);

  dots.unbindRedPointNode('page', late, 0);
  dots.bindRedPointNode('page', late, 1); // a cell that shows another row
  expect(late.active).toBe(false);
  waiting.add('page1');
  waiting.delete('page0');
  emit(GameEvent.ITEM_CHANGE);
  expect([early.active, late.active]).toEqual([false, true]);

  early.active = true; // somebody else has touched it
  dots.updateSingleRedPoint('page', 0);
  expect(early.active).toBe(true);
  dots.updateSingleRedPoint('page', 0, true);
  expect(early.active).toBe(false);

  vi.mocked(console.warn).mockClear();
  dots.bindRedPointNode('page', gone, 2);
  dots.updateSingleRedPoint('nowhere', 3);
  expect(vi.mocked(console.warn).mock.calls.flat()).toEqual([
    '红点节点无效: page with params: 2',
    '红点配置或数据不存在: nowhere with params: 3',
  ]);
});

test('a check that fails hides its own dot only', () => {
  const report = vi.spyOn(guard, 'report').mockImplementation(() => {});
  let isBroken = false;
  const check = () => {
    if (isBroken) throw new Error('broken');
    return true;
  };
  dots.registerRedPoint({ id: 'first', checkFunc: check, updateEvents: ['ITEM_CHANGE'] });
  dots.registerRedPoint(leaf('second', 'window'));
  isBroken = true;
  waiting.add('second');
  emit(GameEvent.ITEM_CHANGE);
  expect([dots.isRedPointShow('first'), dots.isRedPointShow('second')]).toEqual([false, true]);
  expect(report).toHaveBeenCalledOnce();
});
