/*
 * Puts buildings, gates and fogs on a small scene and compares the state their controllers end in
 * with the state the case calls for. `isOpen`, `userInfo.level` and `home.storeLevel` are the
 * knobs: a case turns them, then emits an event or places a new npc so that the change is seen.
 * Scene, npc data and `isOpen` start afresh before each case. The other two knobs keep their
 * values, so a case that turns them has to leave them fit for the next.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { App } from '../../../App';
import { testTables } from '../../../config/autoCFG/testTables';
import { GameEvent } from '../../../config/GameEvent';
import { CFGFunction } from '../../../config/newCfg/core/CFGFunction';
import { ViewId } from '../../../config/ViewConst';
import { Label } from '../../../engine/components/Label';
import type { ComponentClass } from '../../../engine/node/Component';
import { Node } from '../../../engine/node/Node';
import { stage } from '../../../engine/node/Stage';
import { Logger } from '../../../framework/log/Logger';
import { EventManager } from '../../../manager/event/EventManager';
import { MapManager } from '../../map/MapManager';
import { FogNpc } from './FogNpc';
import { CrossTelePortNpc, TownPortalNpc, WildTelePortNpc } from './gates';
import { DailyDupNpc, EquipmentNpc, HomeMintShopNpc, HomeStorageNpc, home, RecruitNpc, WorldDupNpc } from './HomeNpc';
import type { Npc } from './Npc';
import { NpcStatus } from './NpcDefine';
import { NpcManager } from './NpcManager';
import { NpcView } from './NpcView';

Logger.setTags(0);
// Building 120 asks for condition 7 and building 600 for 0. Fog 1 needs level 9 and no earlier
// area; fog 2 needs only level 3, but area 1 first.
testTables({
  CFG_NpcBuilding_Int: { 120: { id: 120, openCondition: 7 }, 600: { id: 600, openCondition: 0 } },
  CFG_SceneFog_Int: { 1: { id: 1, openLevel: 9, unlockArea: 0 }, 2: { id: 2, openLevel: 3, unlockArea: 1 } },
});
const userInfo = { level: 5 };
const show = vi.fn();
const tip = vi.spyOn(App, 'showTip').mockImplementation(() => {});
vi.spyOn(App, 'getLanCustom').mockImplementation((key, values) => `${key} ${values}`);
// The same `userInfo` object is handed out at every call, so raising its level in a case reaches
// the npcs at once.
App.register({
  EventManager: () => EventManager.getInstance(),
  LayerManager: () => ({ getBackLayer: () => null }) as never,
  ViewManager: () => ({ show }) as never,
  UserController: () => ({ userInfo }) as never,
});
let isOpen = true;
// The variable is read at each call, not when the spy is made, so a case can flip it halfway.
vi.spyOn(CFGFunction, 'canOpen').mockImplementation(() => isOpen);
const emit = App.EventManager.emitEvent.bind(App.EventManager);

beforeEach(() => {
  stage.run(new Node('scene'));
  NpcManager.instance.clearData();
  isOpen = true;
});
function place<T extends Npc>(type: ComponentClass<T>, id?: number): T {
  const node = new Node('npc');
  // The named children are in place before the component is added, so it can find them however
  // early it looks.
  for (const name of ['active', 'ready', 'disabled', 'base_home_disabled', 'base_flag']) node.addChild(new Node(name));
  node.addChild(new Node('lblUnLockLevel')).addComponent(Label);
  const npc = node.addComponent(type);
  stage.scene!.addChild(node);
  // Compared with undefined rather than tested for truth, so that an id of 0 would be passed on
  // too.
  if (id !== undefined) npc.setParams(id);
  return npc;
}
const stateOf = (npc: Npc): NpcStatus => npc.controller!.state;

test('a building of the home can be built when its function opens, and says at which level that is', () => {
  const kinds: ComponentClass<Npc>[] = [EquipmentNpc, HomeMintShopNpc, RecruitNpc, DailyDupNpc, WorldDupNpc];
  const states = (): NpcStatus[] => kinds.map((kind) => stateOf(place(kind)));
  isOpen = false;
  // A set with a single member means that all five kinds agree.
  expect(new Set(states())).toEqual(new Set([NpcStatus.Disabled]));
  const levels = kinds.slice(0, 4).map((kind) => place(kind).node.find('lblUnLockLevel')!.getComponent(Label)!.string);
  // The condition comes from the building's row: 7 for 120, and a 0 for 600 is still written out.
  // The two in the middle have no row, and their label stays empty.
  expect(levels).toEqual(['7', '', '', '0']);
  isOpen = true;
  expect(new Set(states())).toEqual(new Set([NpcStatus.Ready]));
  // New npcs are placed after this, so they have to learn from the manager that they are built.
  for (const id of [120, 202, 100, 600, 800]) NpcManager.instance.activeHomeNpc(id);
  expect(new Set(states())).toEqual(new Set([NpcStatus.Active]));
});

test('a warehouse follows the one before it, and looks again when the player has risen', () => {
  const store = place(HomeStorageNpc, 3);
  const states = [1, 2, 3, 4].map((level) => {
    home.storeLevel = level;
    // The level has to change in each round, or the event wouldn't make the warehouse look again.
    userInfo.level++;
    emit(GameEvent.MainUI_Update);
    return stateOf(store);
  });
  // Warehouse 3 with store levels 1 to 4: at 1 the one before it is missing, at 2 it can be built,
  // from 3 on it stands.
  expect(states).toEqual([NpcStatus.Disabled, NpcStatus.Ready, NpcStatus.Active, NpcStatus.Active]);
  home.storeLevel = 0;
  emit(GameEvent.MainUI_Update);
  // The store level fell to 0 but the player's level stayed the same, so the old state remains.
  expect([stateOf(store), store.buildingId]).toEqual([NpcStatus.Active, 303]);
  // The fog case counts on level 5: too low for 9, enough for 3.
  userInfo.level = 5;
});

test('a gate opens for whoever unlocks it, and only that one', () => {
  // Stands in for the map's part: it records the id as active, which the gate can then find in the
  // manager.
  const unlockTelePort = vi.fn((id: number) => NpcManager.instance.activeTeleportNpc(id));
  vi.spyOn(MapManager, 'curMap', 'get').mockReturnValue({ unlockTelePort, unlockCrossTelePort: vi.fn() } as never);
  const [wild, cross, town] = [place(WildTelePortNpc, 4), place(CrossTelePortNpc, 2), place(TownPortalNpc, 1)];
  const states = (): NpcStatus[] => [wild, cross, town].map(stateOf);
  expect(states()).toEqual([NpcStatus.Ready, NpcStatus.Ready, NpcStatus.Active]);
  // None of these three may open a gate: the first unlocks another one (9), the second only speaks
  // of opening 4, the third names scene 2.
  emit(GameEvent.NPC_TELEPROT_ACTIVE_PAYMENT, { unlockTeleport: 9, openingTeleport: null });
  emit(GameEvent.NPC_TELEPROT_ACTIVE_PAYMENT, { unlockTeleport: 0, openingTeleport: { id: 4, pay: [] } });
  emit(GameEvent.OPEN_CROSS_MAP_MESSAGE, { currSceneId: 2, currOpenNext: true });
  expect(states()).toEqual([NpcStatus.Ready, NpcStatus.Ready, NpcStatus.Active]);
  emit(GameEvent.NPC_TELEPROT_ACTIVE_PAYMENT, { unlockTeleport: 4, openingTeleport: null });
  // Cross gate 2 answers to scene 1, not to the scene with its own number.
  emit(GameEvent.OPEN_CROSS_MAP_MESSAGE, { currSceneId: 1, currOpenNext: true });
  wild.checkState();
  // A single call with 4 shows that neither the foreign id 9 nor the 0 was handed to the map.
  expect([states(), unlockTelePort.mock.calls]).toEqual([Array(3).fill(NpcStatus.Active), [[4]]]);
  wild.active();
  expect(show).toHaveBeenCalledWith(ViewId.TRANSFER_VIEW, { id: 4 });
});

test('a fog is cleared by whoever is strong enough, one after the other', () => {
  const [first, second] = [place(FogNpc, 1), place(FogNpc, 2)];
  const flags = (): number[] => [first, second].map(({ nodeFlag }) => nodeFlag!.opacity);
  // The second flag is hidden because area 1 is still covered, although level 5 would do for it.
  expect([flags(), stateOf(first)]).toEqual([[255, 0], NpcStatus.Ready]);
  first.unlock();
  second.unlock();
  // Just one tip: the first fog lacks levels (5 of 9), while the second says nothing about a
  // level.
  expect(tip.mock.calls).toEqual([['fog_unlocked_level 9']]);
  NpcManager.instance.activeFogNpc(1);
  for (const npc of [first, second]) npc.checkState();
  expect([flags(), stateOf(first)]).toEqual([[255, 255], NpcStatus.Disabled]);
});

test('the floor of a look made elsewhere stays, except under what is open', () => {
  const view = Object.assign(new NpcView(place(TownPortalNpc)), { disabledState: new Node('floor') });
  // All four changes run on the same view, in this order, so the floor has to survive three of
  // them before the last hides it.
  const floors = (['changeToNone', 'changeToDisabled', 'changeToReady', 'changeToActive'] as const).map((change) => {
    view[change]();
    return view.disabledState.active;
  });
  expect(floors).toEqual([true, true, true, false]);
});
