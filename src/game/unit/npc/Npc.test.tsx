import { beforeAll, beforeEach, expect, test, vi } from 'vitest';
import { App } from '../../../App';
import { testTables } from '../../../config/autoCFG/testTables';
import { assets } from '../../../engine/assets/Assets';
import { host } from '../../../engine/assets/source';
import { Animation } from '../../../engine/components/Animation';
import { Label } from '../../../engine/components/Label';
import { DiskSource } from '../../../engine/host/DiskSource';
import { Node } from '../../../engine/node/Node';
import { stage } from '../../../engine/node/Stage';
import { instantiate, prefab } from '../../../engine/prefab/prefab';
import { framework } from '../../../framework/Framework';
import { Logger } from '../../../framework/log/Logger';
import { EventManager } from '../../../manager/event/EventManager';
import { UIButton } from '../../component/buttons/UIButton';
import { Npc } from './Npc';
import { NpcType } from './NpcDefine';
import { NpcFlagComponent } from './NpcFlagComponent';

class House extends Npc {
  override buildingType = NpcType.Home;
  override isShowDisableNum = true;
  override unlock = vi.fn(() => this.controller!.changeToActive());
  override active = vi.fn();
}

const NAMES = ['active', 'ready', 'NpcFloor', 'base_home_disabled', 'base_flag', 'dizuo', 'fogBg'];
const house = prefab(
  <node name="house">
    <House />
    {['active', 'ready', 'disabled', 'base_home_disabled', 'dizuo', 'fogBg'].map((name) => (
      <node name={name} />
    ))}
    <node name="base_flag">
      <NpcFlagComponent />
      <node name="bg">
        <node name="content" />
        <node name="Item" active={false}>
          <node name="labNum">
            <Label />
          </node>
        </node>
      </node>
    </node>
    <node name="btnUnlock">
      <UIButton />
    </node>
    <node name="btnActive">
      <UIButton />
      <node name="skin_normal" />
      <node name="skin_red">
        <node name="icon">
          <Animation clips={[{ name: 'shake', seconds: 1 }]} playsOnLoad={false} />
        </node>
      </node>
    </node>
  </node>,
);

Logger.setTags(0);
host.source = new DiskSource('assets');
assets.bundleOf = (path) => (path.startsWith('ui/') ? 'mainRes' : 'res');
testTables({ CFG_NpcBuilding_Int: {}, CFG_Item_Int: {} });
const tip = vi.spyOn(App, 'showTip').mockImplementation(() => {});
vi.spyOn(App, 'getLanCustom').mockImplementation((key) => key);
let isViewOpen = false;
App.register({
  EventManager: () => EventManager.getInstance(),
  LayerManager: () => ({ getBackLayer: () => null }) as never,
  ViewManager: () => ({ isShowIngView: () => isViewOpen }) as never,
});

const scene = new Node('scene');
stage.run(scene);
let npc: House;
// The first prefab from the disk brings the whole kit with it.
beforeAll(async () => {
  await assets.load('prefab', 'mapThing/npc/building/ani_building');
  await assets.load('prefab', 'mapThing/npc/building/ani_build_finish');
}, 60_000);
beforeEach(() => {
  scene.destroyChildren();
  npc = scene.addChild(instantiate(house)).getComponent(House)!;
  tip.mockClear();
});
const shown = (): string[] => NAMES.filter((name) => npc.node.find(name)!.active);

test('each state has its own look, also after the NPC was out of view', () => {
  const { controller } = npc;
  const looks = [
    ['changeToDisabled', 'NpcFloor base_home_disabled'],
    ['changeToReady', 'ready NpcFloor base_flag fogBg'],
    ['changeToActive', 'active dizuo'],
    ['changeToNone', ''],
  ] as const;
  for (const [change, look] of looks) {
    controller![change]();
    expect(shown().join(' ')).toBe(look);
    npc.hideSelfNode();
    npc.showSelfNode();
    expect(shown().join(' ')).toBe(look);
  }
});

test('a home is built before it can be used, and its buttons wait for screens to close', async () => {
  isViewOpen = true;
  npc.onBtnUnlock();
  npc.onBtnActive();
  isViewOpen = false;
  npc.setBtnActiveGrayEffect(false);
  npc.onBtnActive();
  expect([npc.active, npc.unlock].map((method) => method.mock.calls.length)).toEqual([0, 0]);
  expect(tip.mock.calls).toEqual([['language83']]);
  npc.setBtnActiveGrayEffect(true);
  npc.onBtnActive();
  expect(npc.active).toHaveBeenCalledOnce();

  npc.onBtnUnlock();
  const building = await vi.waitUntil(() => npc.node.find('NpcFloor')!.children[0]);
  expect([building.name, building.y, npc.unlock.mock.calls.length]).toEqual(['ani_building', 50, 0]);
  for (let i = 0; i < 40; i++) stage.step(0.05);
  expect(npc.unlock).toHaveBeenCalledOnce();
});

test('a button that wants to be seen swells and shrinks, and shakes at each sixth time', () => {
  const button = npc.btnActive!.node;
  const shake = vi.spyOn(button.find('icon')!.getComponent(Animation)!, 'play');
  const skins = (): boolean[] => ['skin_normal', 'skin_red'].map((name) => button.find(name)!.active);
  npc.setActiveIcon(true);
  expect(skins()).toEqual([false, true]);
  const scales = Array.from({ length: 6 }, () => {
    npc.onBlink();
    return button.scale;
  });
  expect([scales, shake.mock.calls]).toEqual([[1, 1.1, 1, 1.1, 1, 1.1], [['shake']]]);
  npc.setActiveIcon(false);
  expect([skins(), button.scale]).toEqual([[true, false], 1]);
});

test('the price has a line for each item', () => {
  const done = vi.fn();
  const flag = npc.compNpcFlag!;
  const costs = [7, 8, 9].map((id) => ({ id, count: 10 * id }));
  flag.init(costs, done);
  framework.execute();
  const lines = flag.node.find('content')!.getComponentsInChildren(Label);
  expect(lines.map(({ string }) => string)).toEqual(['70', '80', '90']);
  expect([flag.node.height, done.mock.calls.length]).toEqual([520, 1]);
});
