/*
 * Tests the tree of red dots, first with dots made up here and nodes bound to them, then with the
 * registrations of the game itself. A made-up dot looks up its answer in `waiting`, so a test
 * changes that set and then emits ITEM_CHANGE or asks the dot by hand. The tests share one manager
 * and one EventManager, so the manager and the set are emptied before each of them.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { App } from '../../App';
import { testTables } from '../../config/autoCFG/testTables';
import { dynEvent, GameEvent } from '../../config/GameEvent';
import { CFG_PropId_Const as Prop } from '../../config/newCfg/core/CFG_PropId_Const';
import { FuncId } from '../../config/newCfg/core/FuncId';
import { guard } from '../../engine/guard';
import { Node } from '../../engine/node/Node';
import type { Neighbours } from '../../neighbours';
import type { SdkDoor } from '../../sdk/Sdk';
import { EventManager } from '../event/EventManager';
import type { UserController } from '../Player';
import { Store } from '../settings/Store';
import type { TimeManager } from '../TimeManager';
import type { RedPointConfig } from './RedPointConfig';
import { RedPointManager } from './RedPointManager';
import { redPointRegistrations } from './registrations';

testTables({
  CFG_Function: [FuncId.AbyssHangupReward, FuncId.AbyssFubenAds].map((id) => ({ id })),
  CFG_AbyssTriggerFuben: [{ id: 1, ad_id: 7 }],
  CFG_HorseConfig: [{ id: 12 }, { id: 15 }],
  CFG_MaterialMergeRedType: [{ id: 3, redType: 'COMBINE_GEM' }],
  CFG_MaterialMerge: { 3: { 5: { id: 3, idx: 5 }, 6: { id: 3, idx: 6 } } },
});
const hero = { idle: 0, isFirstLogin: () => true, getPropValueAsNumber: () => hero.idle };
const clock = { serverTimeMs: 1000 };
const adverts = { getAdLeftCount: (id: number) => (id === 7 ? 1 : 0) };
App.register({
  EventManager: () => EventManager.getInstance(),
  TimeManager: () => clock as TimeManager,
  SdkManger: () => adverts as unknown as SdkDoor,
  UserController: () => ({ heroInfo: { getMainHero: () => ({ acModel: hero }) } }) as unknown as UserController,
});

const { instance: dots } = RedPointManager;
/**
 * Taken off its object, the method would lose `this` without the binding.
 */
const emit = EventManager.getInstance().emitEvent.bind(EventManager.getInstance());
/** What waits for the player, by dot. */
const waiting = new Set<string>();
const leaf = (id: string, parentId: string, paramList?: readonly number[]): RedPointConfig => ({
  id,
  parentId,
  paramList,
  // `??` keeps the parameter 0: page 0 looks for 'page0', while a dot without a parameter looks
  // for its bare id.
  checkFunc: (param) => waiting.has(`${id}${param ?? ''}`),
  updateEvents: ['ITEM_CHANGE'],
});

beforeEach(() => {
  // Takes the listeners of the previous test off the shared EventManager too.
  dots.destroy();
  waiting.clear();
  vi.spyOn(console, 'warn').mockImplementation(() => {});
});
afterEach(() => vi.restoreAllMocks());

test('a dot shows while something below it waits', () => {
  waiting.add('page2');
  // Its way up ends at once, as 'window' has no dot yet. The children are remembered by the
  // parent's id, though, so 'window' finds page 2 when it is registered itself, and 'menu' then
  // finds 'window'.
  dots.registerRedPoint(leaf('page', 'window', [0, 1, 2])); // before its parent
  dots.registerRedPoint({ id: 'window', parentId: 'menu' });
  dots.registerRedPoint({ id: 'menu' });
  dots.registerRedPoint(leaf('mail', 'menu'));
  // An empty list makes no dot at all, whereas a missing one makes a single dot without a
  // parameter.
  dots.registerRedPoint(leaf('empty', 'menu', []));
  const shown = () => ['menu', 'window', 'mail', 'empty'].filter((id) => dots.isRedPointShow(id));
  expect([shown(), dots.isRedPointShow('page', 2), dots.isRedPointShow('page', 0)]).toEqual([
    ['menu', 'window'],
    true,
    false,
  ]);

  waiting.clear();
  waiting.add('mail'); // one goes, another comes
  // Dots are asked in the order of registration: page 2 goes out and takes 'window' and 'menu'
  // with it, then 'mail' lights 'menu' again.
  emit(GameEvent.ITEM_CHANGE);
  expect(shown()).toEqual(['menu', 'mail']);

  waiting.clear();
  expect(shown()).toEqual(['menu', 'mail']); // nobody has asked yet
  dots.updateSingleRedPoint('mail');
  expect(shown()).toEqual([]);
});

test('nodes follow their dot until they are unbound', () => {
  const [early, late, gone] = [new Node(), new Node(), new Node()];
  // A node may be bound before its dot exists. It stays hidden until the registration finds
  // something waiting.
  dots.bindRedPointNode('page', early, 0);
  expect(early.active).toBe(false);
  waiting.add('page0');
  dots.registerRedPoint(leaf('page', 'window', [0, 1]));
  // Binding `late` twice enters it once, so a single unbinding is enough below.
  for (const node of [late, late, gone]) dots.bindRedPointNode('page', node, 0);
  gone.destroy();
  expect([early.active, late.active]).toEqual([true, true]);

  // Without this the node would stand in the lists of both rows and follow whichever dot changed
  // last.
  dots.unbindRedPointNode('page', late, 0);
  dots.bindRedPointNode('page', late, 1); // a cell that shows another row
  expect(late.active).toBe(false);
  waiting.add('page1');
  waiting.delete('page0');
  emit(GameEvent.ITEM_CHANGE);
  expect([early.active, late.active]).toEqual([false, true]);

  early.active = true; // somebody else has touched it
  // The dot was hidden already, so its answer is the old one and the nodes aren't touched. Only
  // `force` sets them again.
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
  // The first check succeeded at registration, so its dot has to go from shown to hidden when the
  // check throws.
  isBroken = true;
  waiting.add('second');
  emit(GameEvent.ITEM_CHANGE);
  expect([dots.isRedPointShow('first'), dots.isRedPointShow('second')]).toEqual([false, true]);
  expect(report).toHaveBeenCalledOnce();
});

test('the tree of the game', () => {
  const configs = new Map(redPointRegistrations().map((config) => [config.id, config]));
  for (const { id, parentId } of configs.values()) {
    // A root has no parent to look up, so a plain object takes its place and passes both
    // expectations.
    const parent = parentId ? configs.get(parentId) : { id };
    expect(parent, `parent of ${id}`).toBeDefined();
    // A parent is switched by its children whenever one of them changes, which would override an
    // answer of its own check.
    expect(parent, `parent of ${id}`).not.toHaveProperty('checkFunc');
  }

  const asked: unknown[] = [];
  // Records what a check was asked with and answers true, since the list is no longer empty after
  // the push.
  const note = (...values: unknown[]): boolean => asked.push(...values) > 0;
  // Any other method that a check calls on this manager exists and answers false, so just the
  // combine dots light up here.
  const equipment = new Proxy({} as Neighbours['EquipmentManager'], {
    get: (_, name) => (name === 'getCombineRedByGroupIdAndSubId' ? note : () => false),
  });
  App.register({
    CFG_HorseConfigEx: () => ({ checkRedPoint1: note, checkRedPoint2: () => false }),
    EquipmentManager: () => equipment,
  });
  const before = EventManager.getInstance().count;
  dots.init();
  const listeners = EventManager.getInstance().count;
  dots.init();
  // One value for each horse, 12 and 15, then group and index for each merge: 3 with 5, 3 with 6.
  // Nothing comes twice, because the second `init` finds no descriptions left to take up.
  expect(asked).toEqual([12, 15, 3, 5, 3, 6]);
  expect(['NAV', 'MOUNT_PAGE', 'COMBINE_GEM', 'PET_PAGE'].filter((id) => dots.isRedPointShow(id))).toEqual([
    'NAV',
    'MOUNT_PAGE',
    'COMBINE_GEM',
  ]);
  expect([dots.isRedPointShow('COMBINE_GEM_3', 6), EventManager.getInstance().count]).toEqual([true, listeners]);
  dots.destroy();
  expect(EventManager.getInstance().count).toBe(before);
});

test('dots that the tree decides itself', () => {
  App.register({ BoxBagMgr: () => ({ getFubenAdsOpenedKey: () => 'seen' }) as never });
  dots.init();
  const change = (id: string, event: Parameters<typeof emit>[0], values: () => void): boolean => {
    values();
    // Listeners run inside the emission, so the dot has its new state when the next line reads it.
    emit(event as 'ITEM_CHANGE');
    return dots.isRedPointShow(id);
  };
  const idle = (seconds: number) =>
    change('ABYSS_IDLE', dynEvent(GameEvent.ACMODEL_PROP, Prop.hangUpFinishCount), () => {
      hero.idle = seconds;
    });
  // The dot lights up at 3600, not a step earlier.
  expect([idle(3599), idle(3600)]).toEqual([false, true]);
  hero.idle = 0;
  // A property event counts only if its first value equals the handle of the own hero. The hero
  // here has none, which the bare emissions in `idle` match and this one doesn't. So the dot keeps
  // its state although `idle` is back at 0.
  emit(dynEvent(GameEvent.ACMODEL_PROP, Prop.hangUpFinishCount), 'a stranger', '0', 0);
  expect(dots.isRedPointShow('ABYSS_IDLE')).toBe(true); // nobody has asked

  const questionnaire = (until: number | '') =>
    change('QUESTIONNAIRE_RED', GameEvent.QUESTIONNAIRE_CHANGE, () => Store.setItem('AAA4QUESTIONNAIRE_TIME', until));
  // The server clock stands at 1000: a stored time of 1000 still hides the dot, 999 has passed and
  // shows it.
  expect([questionnaire(''), questionnaire(1000), questionnaire(999)]).toEqual([true, false, true]);

  const advert = (seen: number) =>
    change('ABYSS_FUBEN_ADS', GameEvent.ABYSS_FUBEN_ADS_CLICK, () => Store.setItem('seen', seen));
  expect([advert(0), advert(1), advert(0)]).toEqual([true, false, true]);
});
