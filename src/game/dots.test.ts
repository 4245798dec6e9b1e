/*
 * Builds the red dots from the real features on small tables and checks their tree, their
 * listeners and single dots. `registerAll` runs once before the tests; the dots live in one shared
 * manager, which is why `destroy` runs before each test. The later tests change a stored or faked
 * value, emit the event that should make the dot look again, and then read whether it shows.
 */
import { beforeAll, beforeEach, expect, test, vi } from 'vitest';
import { App } from '../App';
import { testTables } from '../config/autoCFG/testTables';
import { dynEvent, GameEvent } from '../config/GameEvent';
import { CFG_PropId_Const as Prop } from '../config/newCfg/core/CFG_PropId_Const';
import { FuncId } from '../config/newCfg/core/FuncId';
import { CFG_HorseConfigEx } from '../config/newCfg/growth/mounts';
import type { UserController } from '../manager/Player';
import { RedPointManager } from '../manager/redPoint/RedPointManager';
import { Store } from '../manager/settings/Store';
import type { TimeManager } from '../manager/TimeManager';
import { registerAll } from '../registerAll';
import type { SdkDoor } from '../sdk/Sdk';
import { BoxBagMgr } from './modules/boxBag/model/BoxBagMgr';
import { upgradeDots } from './modules/equipment/model/upgradeDots';
import { hasUnseenAdverts } from './modules/secretRealm/model/waiting';
import { CloseFlag } from './net/socket/CloseFlag';

testTables({
  CFG_Function: [FuncId.AbyssHangupReward, FuncId.AbyssFubenAds, FuncId.Mount].map((id) => ({ id })),
  CFG_AbyssTriggerFuben: [{ id: 1, ad_id: 7 }],
  CFG_HorseConfig: [{ id: 12 }, { id: 15 }],
  CFG_MaterialMergeRedType: [{ id: 3, redType: 'COMBINE_GEM' }],
  CFG_MaterialMerge: { 3: { 5: { id: 3, idx: 5 }, 6: { id: 3, idx: 6 } } },
});
/**
 * Answers any property with `idle`, whatever id is asked for.
 */
const hero = { idle: 0, isFirstLogin: () => true, getPropValueAsNumber: () => hero.idle };
const { instance: dots } = RedPointManager;

beforeAll(() => {
  registerAll();
  App.register({
    TimeManager: () => ({ serverTimeMs: 1000 }) as TimeManager,
    SdkManger: () => ({ getAdLeftCount: (id: number) => (id === 7 ? 1 : 0) }) as unknown as SdkDoor,
    UserController: () => ({ heroInfo: { getMainHero: () => ({ acModel: hero }) } }) as unknown as UserController,
  });
});
beforeEach(() => {
  dots.destroy();
});

test('no dot of the features stands twice, nor below one that has a check of its own or is missing', () => {
  const all = dots.describe();
  // A dot without a check of its own is a group. Looking up parents among the groups alone catches
  // both a missing parent and one that has a check.
  const groups = new Set(all.flatMap(({ id, checkFunc }) => (checkFunc ? [] : [id])));
  expect(all.map(({ id }) => id).filter((id, i, ids) => ids.indexOf(id) !== i)).toEqual([]);
  expect(all.filter(({ parentId }) => parentId && !groups.has(parentId)).map(({ id }) => id)).toEqual([]);
});

test('the tree of the game', () => {
  const asked: unknown[] = [];
  // `push` returns the new length, so a check replaced by this notes its arguments and also lights
  // its dot.
  const note = (...values: unknown[]): boolean => asked.push(...values) > 0;
  vi.spyOn(CFG_HorseConfigEx, 'checkRedPoint1').mockImplementation(note);
  vi.spyOn(upgradeDots, 'getCombineRedByGroupIdAndSubId').mockImplementation(note);
  const before = App.EventManager.count;
  dots.init();
  const listeners = App.EventManager.count;
  // A second `init` must neither ask the checks again nor add listeners. The list of questions and
  // the count below would both grow.
  dots.init();
  // The two mounts ask with one id each, the two merges with the pairs 3, 5 and 3, 6. `sort`
  // without a comparer orders numbers as text, so 12 and 15 stand before 3.
  expect(asked.sort()).toEqual([12, 15, 3, 3, 5, 6]);
  expect(['NAV', 'MOUNT_PAGE', 'COMBINE_GEM', 'PET_PAGE'].filter((id) => dots.isRedPointShow(id))).toEqual([
    'NAV',
    'MOUNT_PAGE',
    'COMBINE_GEM',
  ]);
  expect([dots.isRedPointShow('COMBINE_GEM_3', 6), App.EventManager.count]).toEqual([true, listeners]);
  dots.destroy();
  expect(App.EventManager.count).toBe(before);
});

test('idle gains, surveys and adverts wait for the player', () => {
  dots.init();
  const change = (id: string, event: keyof typeof GameEvent | (string & {}), values: () => void): boolean => {
    values();
    App.EventManager.emitEvent(event as 'ITEM_CHANGE');
    return dots.isRedPointShow(id);
  };
  const idle = (seconds: number) =>
    change('ABYSS_IDLE', dynEvent(GameEvent.ACMODEL_PROP, Prop.hangUpFinishCount), () => {
      hero.idle = seconds;
    });
  // The limit itself counts: 3600 lights the dot, 3599 doesn't.
  expect([idle(3599), idle(3600)]).toEqual([false, true]);
  hero.idle = 0;
  // The value is 0 by now, so another check would put the dot out. That it stays lit shows that an
  // event with these arguments sets off no check.
  App.EventManager.emitEvent(dynEvent(GameEvent.ACMODEL_PROP, Prop.hangUpFinishCount), 'a stranger', '0', 0);
  expect(dots.isRedPointShow('ABYSS_IDLE')).toBe(true); // nobody has asked

  const survey = (until: number | '') =>
    change('QUESTIONNAIRE_RED', GameEvent.QUESTIONNAIRE_CHANGE, () => Store.setItem('AAA4QUESTIONNAIRE_TIME', until));
  // The clock stands at 1000. A stored time of 1000 still keeps the dot dark, 999 has passed.
  expect([survey(''), survey(1000), survey(999)]).toEqual([true, false, true]);

  const advert = (seen: number): boolean => {
    Store.setItem('seen', seen);
    return hasUnseenAdverts('seen');
  };
  expect([advert(0), advert(1), advert(0), hasUnseenAdverts(null)]).toEqual([true, false, true, false]);
  // Who logs in hasn't seen them yet. Who comes from another server has.
  const seen = BoxBagMgr.instance.getFubenAdsOpenedKey();
  const seenAfter = (flag: CloseFlag): number => {
    // Set before the events, since the outcome of the login depends on it. Both runs start with a
    // stored 1: the default flag ends at 0, the return from a cross server keeps 1.
    App.Socket.setDoClose(flag);
    Store.setItem(seen, 1);
    App.EventManager.emitEvent(GameEvent.LOGIN_SUCCESS, {} as never);
    App.EventManager.emitEvent(GameEvent.CREATE_ROLE_SUCCESS);
    return Number(Store.getItem(seen));
  };
  expect([CloseFlag.Default, CloseFlag.CrossToDefaultServer].map(seenAfter)).toEqual([0, 1]);
});
