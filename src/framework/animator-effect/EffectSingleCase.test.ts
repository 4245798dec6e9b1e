/*
 * Shows effects from a made-up bundle with a single prefab, whose clip lasts half a second, and
 * follows them to their end. Time passes by `stage.step`, and the engine's reference count for the
 * prefab tells whether it was given back. The effect manager and the loader outlive a test, so a
 * test that loads has to bring the count back to 0 for the next.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { assets } from '../../engine/assets/Assets';
import { host } from '../../engine/assets/source';
import { Animation } from '../../engine/components/Animation';
import { Node } from '../../engine/node/Node';
import { stage } from '../../engine/node/Stage';
import { prefab } from '../../engine/prefab/prefab';
import { Logger } from '../log/Logger';
import { EffectSingleCase } from './EffectSingleCase';

Logger.setTags(0);
const clip = { name: 'hit', seconds: 0.5, tracks: {} };
const tree = {
  node: { opacity: 200 },
  components: [{ type: Animation, values: [['clips', [clip]] as const] }],
  children: [],
};
host.source = {
  ...host.source,
  files: async () => ['mapThing/hit/fire.tsx'],
  prefab: async () => prefab(tree),
};

beforeEach(() => stage.clear());

const references = (): number => assets.references.get('prefab:res:mapThing/hit/fire') ?? 0;

test('an effect plays as often as asked, and then gives everything back', async () => {
  const effects = EffectSingleCase.instance;
  const shake = vi.spyOn(effects, 'shakeCamera');
  const show = (options: object, times = 0) => effects.loadAndShow('fire', stage.root, options, 'mapThing/hit/', times);
  // Two at once, before the prefab is there.
  const [twice, stays] = await Promise.all([show({ loopCount: 2, pos: { x: 3, y: 4 } }, 2), show({ opacity: 0 })]);
  // Opacity 0 leaves the 200 of the prefab. Each of the two nodes holds a count of its own, hence
  // 2 references.
  expect([twice.x, twice.group, stays.opacity, shake.mock.calls, references()]).toEqual([3, 'player', 200, [[2]], 2]);
  // Two plays of 0.5 seconds end at 1.0: 19 steps make 0.95, and 4 more make 1.15. The other
  // effect has no `loopCount` and stays until `put`.
  for (let i = 0; i < 19; i++) stage.step(0.05);
  expect(twice.isValid).toBe(true);
  for (let i = 0; i < 4; i++) stage.step(0.05);
  expect([twice.isValid, stays.isValid]).toEqual([false, true]);
  effects.put(stays);
  await vi.waitFor(() => expect(references()).toBe(0));
});

test('without a place or a prefab there is no effect', async () => {
  vi.spyOn(console, 'error').mockImplementation(() => {});
  const gone = new Node();
  gone.destroy();
  await expect(EffectSingleCase.instance.show('fire', gone, {}, 'mapThing/hit/')).rejects.toBeNull();
  // `ice` isn't among the files, so its load answers null.
  await expect(EffectSingleCase.instance.show('ice', stage.root, {}, 'mapThing/hit/')).rejects.toBeNull();
});

test('an effect that goes with whoever it hangs on gives its prefab back', async () => {
  const unit = stage.root.addChild(new Node('unit'));
  await EffectSingleCase.instance.show('fire', unit, { loopCount: 1 }, 'mapThing/hit/');
  expect(references()).toBe(1);
  // Nobody calls `put` here: the mark on the effect releases the prefab.
  unit.destroy();
  await vi.waitFor(() => expect(references()).toBe(0));
});
