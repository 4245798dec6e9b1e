/*
 * Checks how SceneComponents swaps panels, using invented scenes and a loader that makes them on
 * the spot. Each panel notes its entering and leaving in one shared list, and each step compares
 * what was added since the last.
 */
import { expect, test, vi } from 'vitest';
import { CFG_Scene } from '../../../../config/autoCFG/ConfigInterface';
import { MAIN_TYPE } from '../../../../config/SceneType';
import { Node } from '../../../../engine/node/Node';
import type { BaseLoadResComponent } from '../../../../framework/assets/BaseLoadResComponent';
import { BaseCom } from '../../../component/base/BaseCom';
import { SceneComponents } from './SceneComponents';

/**
 * Two scenes of the same kind, to see that the kept panels serve both.
 */
const WORLD = 1;
const TOWN = 2;
const ARENA = 5;
const TYPES: Readonly<Record<number, number>> = {
  [WORLD]: MAIN_TYPE.default,
  [TOWN]: MAIN_TYPE.default,
  [ARENA]: MAIN_TYPE.arena,
  9: 0,
};

test('the panels of the open world are kept, those of other scenes end, and late ones are dropped', async () => {
  // Scenes 404 and 9 report an error on purpose.
  vi.spyOn(console, 'error').mockReturnValue();
  vi.spyOn(CFG_Scene, 'getOrNull').mockImplementation((id) =>
    TYPES[Number(id)] === undefined ? null : ({ type: TYPES[Number(id)] } as CFG_Scene),
  );
  const root = new Node('otherRoot');
  const top = root.addChild(new Node('top'));
  const told: string[] = [];
  let count = 0;
  class Panels extends BaseCom {
    /**
     * Numbers the panels in the order they are made, so a reused one can be told from a new one.
     */
    readonly id = ++count;
    override onEnterScene = (): void => void told.push(`${this.node.name}${this.id} enters`);
    override onLeaveScene = (): void => void told.push(`${this.node.name}${this.id} leaves`);
    override getUINodeConfigs = () => [{ nodePath: 'top', active: this.node.name === 'DefaultCom' }];
  }
  const owner = {
    node: root,
    getPrefabNode: async (path: string) => {
      const node = new Node(path.split('/').at(-1));
      node.addComponent(Panels);
      return node;
    },
  } as unknown as BaseLoadResComponent;
  const panels = new SceneComponents(owner, root);
  const show = async (...scenes: number[]): Promise<string[]> => {
    for (const scene of scenes) panels.show(scene);
    // A timer fires after the pending promises, so the loads have ended by then.
    await new Promise((resolve) => setTimeout(resolve));
    // Empties the list, so the next step starts from nothing.
    return told.splice(0);
  };

  expect(await show(WORLD, WORLD)).toEqual(['DefaultCom1 enters']);
  expect(await show(TOWN)).toEqual(['DefaultCom1 leaves', 'DefaultCom1 enters']);
  expect([await show(ARENA), top.active]).toEqual([['DefaultCom1 leaves', 'ArenaCom2 enters'], false]);
  expect([await show(WORLD), top.active]).toEqual([['ArenaCom2 leaves', 'DefaultCom1 enters'], true]);
  // ArenaCom3 belongs to the first visit, which was over before its load ended, so it never
  // enters.
  expect(await show(ARENA, TOWN, ARENA)).toEqual([
    'DefaultCom1 leaves',
    'DefaultCom1 enters',
    'DefaultCom1 leaves',
    'ArenaCom4 enters',
  ]);
  // Just top and ArenaCom4: the world's panels are detached and the late ones were never added.
  expect(root.children.length).toBe(2);
  // An unknown scene leaves the present panels alone, whereas 9 is known but has none of its own.
  expect(await show(404)).toEqual([]);
  expect(await show(9)).toEqual(['ArenaCom4 leaves']);
});
