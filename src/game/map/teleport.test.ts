/*
 * Checks which way the hero takes to a teleport point: by the server, on foot, or through the new
 * town with a walk afterwards. Spies and small replacements write what happens into one shared
 * list, so a test compares the order of effects as well as the effects. The hero, the map and that
 * list are reset before each test, because the code under test reads them at the moment of the
 * call.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { App } from '../../App';
import { testTables } from '../../config/autoCFG/testTables';
import { CFG_PropId_Const as Prop } from '../../config/newCfg/core/CFG_PropId_Const';
import type { Point } from '../../engine/node/space';
import { EventManager } from '../../manager/event/EventManager';
import type { UserController } from '../../manager/Player';
import type { ViewManager } from '../../manager/views/ViewManager';
import { Misc15 } from '../net/protocol/Misc15';
import { fight, type Order } from '../unit/fight/fight';
import { MapManager } from './MapManager';
import { navToFunc, teleProtNpc } from './teleport';
import type { WorldMap } from './WorldMap';

const done: unknown[] = [];
const hero = {
  isDead: false,
  isPreRiding: false,
  data: { wearHorseId: 0, isRide: false },
  isDie: () => hero.isDead,
  // Arrives at once, so the message of arrival and the hints stand right behind the walk in the
  // list.
  sendTo: ({ x, y }: Point, onArrival: (place: Point | null) => void, order: Order) => {
    done.push([order, x, y]);
    onArrival({ x, y });
  },
  forgetOrders: () => done.push('stop'),
};
const map = { sceneId: 2, mainPlayer: hero };

// Point 2 has the scene -1, which means somewhere in the new town. Point 3 asks for 9 where the
// hero's property gives 0, so it is refused.
testTables({
  CFG_Teleport: [
    { id: 1, x: 3, y: 4, scene_id: 2, condition: [] },
    { id: 2, x: 5, y: 6, scene_id: -1 },
    { id: 3, x: 5, y: 6, scene_id: 2, condition: [{ type: Prop.EmblemLevel, value: 9 }] },
  ],
});
App.register({
  EventManager: () => EventManager.getInstance(),
  ViewManager: () => ({ closeAll: () => done.push('close') }) as unknown as ViewManager,
  UserController: () =>
    ({
      heroInfo: { getMainHero: () => ({ acModel: { getPropValueAsNumber: () => 0 } }) },
    }) as unknown as UserController,
  Teleport: () => ({ teleProtNpc, navToFunc }),
  MessageTipManager: () => ({ showTip: () => done.push('tip') }),
  I18nManager: () => ({ getLanByType: () => 'missing' }) as never,
});
App.EventManager.on('SKILL_BAR_SHOW_GUIDE', ({ obj }) => done.push(obj));
// Hands out the same object each time, so a test moves the hero to another scene by setting
// `sceneId`.
vi.spyOn(MapManager, 'curMap', 'get').mockReturnValue(map as unknown as WorldMap);
vi.spyOn(Misc15, 'sendTeleport').mockImplementation((id) => done.push(['teleport', id]));
vi.spyOn(fight.auto, 'onOrder').mockImplementation((errand) => done.push(errand)); // on foot the hero says it himself
vi.spyOn(Misc15, 'sendRide').mockImplementation((id, way) => done.push(['ride', id, way]));
for (const name of ['log', 'error'] as const) vi.spyOn(console, name).mockImplementation((text) => done.push(text));

beforeEach(() => {
  // Emptied, not replaced: the spies go on writing into this very list.
  done.length = 0;
  App.navToCfg = null;
  Object.assign(map, { sceneId: 2 });
  Object.assign(hero, { isDead: false, isPreRiding: false, data: { wearHorseId: 0, isRide: false } });
});

const NOWHERE = 'tp表中没有找到id为9的传送点';

const ON_FOOT = { sendToServer: false };

// Walks end in pixels: point 1 at 3, 4 becomes 3 * 100 and 4 * 100 + 50. With a hint and no errand
// given, the order is 'hunt'. A refused or unknown point leaves the windows open, so 'close' is
// absent there.
test.each<[what: string, scene: number, ...Parameters<typeof teleProtNpc>, expected: unknown[]]>([
  ['at once', 2, 1, {}, ['close', 'stop', 'teleport', ['teleport', 1]]],
  [
    'on foot, with a hint',
    2,
    1,
    { ...ON_FOOT, guide: true },
    ['close', ['hunt', 300, 450], 'dest success', 'btn_skill_05', 'btn_attack_auto'],
  ],
  ['from another scene', 5, 1, ON_FOOT, ['close', 'stop', 'way', ['teleport', 1]]],
  ['to a hunt in another scene', 5, 1, { ...ON_FOOT, errand: 'hunt' }, ['close', 'stop', 'hunt', ['teleport', 1]]],
  ['within the new town', 10018, 2, ON_FOOT, ['close', ['way', 500, 650], 'dest success']],
  ['too early', 2, 3, {}, ['tip']],
  ['to nowhere', 2, 9, {}, [NOWHERE]],
])('%s', (_what, scene, id, options, expected) => {
  map.sceneId = scene;
  App.teleProtNpc(id, options);
  expect(done).toEqual(expected);
});

test('who arrives fighting is pointed at no button that would end it', () => {
  const isFighting = vi.spyOn(fight.auto, 'isAutoAttacking', 'get').mockReturnValue(true);
  App.teleProtNpc(1, { ...ON_FOOT, guide: true });
  // Restored before the check, so that a failure doesn't leave the hero fighting in later tests.
  isFighting.mockRestore();
  expect(done).toEqual(['close', ['hunt', 300, 450], 'dest success']);
});

test('while he is about to mount, the server is asked for no second mount', () => {
  Object.assign(hero, { isPreRiding: true, data: { wearHorseId: 7, isRide: false } });
  App.teleProtNpc(1, ON_FOOT);
  // The windows are closed before the mount is looked at, and then there is nobody to send: no
  // ride, no walk.
  expect(done).toEqual(['close']);
});

test('into the new town: he walks on once he is there, on his mount', () => {
  App.teleProtNpc(2, ON_FOOT);
  // From scene 2 the server is asked for teleport 33, and point 2 is kept for the walk after
  // arrival. `splice(0)` also empties the list for the next step.
  expect([done.splice(0), App.navToCfg?.id]).toEqual([['close', 'stop', 'way', ['teleport', 33]], 2]);
  hero.data.wearHorseId = 7;
  // Plays the part of the arrival: the kept point is cleared, and the mount is asked for before
  // the walk begins.
  App.navToFunc(App.navToCfg!);
  expect([done.splice(0, 2), App.navToCfg]).toEqual([
    [
      ['ride', 7, 4],
      ['way', 500, 650],
    ],
    null,
  ]);
  done.length = 0;

  hero.isDead = true;
  App.teleProtNpc(2, ON_FOOT);
  // On foot a fallen hero ends the call before any window is closed, and the server isn't asked
  // either.
  expect(done).toEqual([]); // the window of the fallen stays
  expect([1, 10001, 10002, 10018, 10019].filter(App.isInNewTown)).toEqual([1, 10002, 10018]);
});
