/*
 * Checks how single conditions, lists and the buttons of functions are judged for one made-up hero
 * at a fixed day and time. Stubbed managers answer from that hero and clock, and a spy stands in
 * for showTip so that the tips can be compared as text. What the last test adds through answer
 * stays in the static tables of ConditionStd, so a test placed after it would meet those answers
 * too.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { gameProto } from '#proto';
import { App } from '../../App';
import { testTables } from '../autoCFG/testTables';
import { FuncId } from '../newCfg/core/FuncId';
import { ConditionStd } from './ConditionStd';
import type { ConditionEntry } from './cells';

const { ActorCondition } = gameProto.enum_def;

const hero = {
  lv: 9,
  hp: 30,
  guildId: 0,
  properties: new Map([
    [14, 100],
    [10029, 4],
    [2005, 77],
    [10085, 0b100],
  ]),
};
const acModel = { ...hero, getPropValueAsNumber: (id: number) => hero.properties.get(id) ?? 0 };
const clock = { day: 6, time: new Date(2025, 0, 1, 12, 30).getTime() };

// Only what the checker asks of the managers.
App.register({
  UserController: () => ({ heroInfo: { getMainHero: () => ({ acModel }) } }) as never,
  TimeManager: () => ({ getOpenDay: () => clock.day, getCurServerMS: () => clock.time }) as never,
  I18nManager: () => ({ getLanByType: (type: number, [value]: number[]) => `${type}:${value}` }) as never,
  ViewManager: () =>
    ({
      hasBaseViewOpen: () => false,
      isOpened: (id: string) => id === 'ui/skill/NSkillPage',
      getViewParams: () => '2',
    }) as never,
});
testTables({
  CFG_PropId: { 2005: { id: 2005, comment: '金币达到{0}' } },
  CFG_Function: { 10: { id: 10 }, 20: { id: 20, showConditions: [{ type: 0, value: 10 }] } },
});
const tips = vi.spyOn(App, 'showTip').mockReturnValue();
// Forgets the calls of earlier tests but keeps the stub, so each test counts only its own tips.
beforeEach(() => tips.mockClear());

// Many rows probe both sides of a limit: level 9 meets 9 but not 10. At 12:30 kind 17 holds for
// 12:30 but not for 12:31, while kind 18 fails for 12:30 and holds for 13.
test.each<[ConditionEntry, boolean]>([
  [{ type: 0, value: 9 }, true],
  [{ type: 0, value: 10 }, false],
  [{ type: 3, value: 7 }, false],
  [{ type: 48, value: 6 }, true],
  [{ type: 17, value: 0, values: [12, 30] }, true],
  [{ type: 17, value: 0, values: [12, 31] }, false],
  [{ type: 18, value: 0, values: [12, 30] }, false],
  [{ type: 18, value: 13 }, true],
  [{ type: 54, value: 3000 }, true],
  [{ type: 54, value: 2999 }, false],
  [{ type: 20 }, false],
  [{ type: 2005, value: 77 }, true],
  [{ type: 2005, value: 78 }, false],
  [{ type: 100000, value: 1 }, false],
  [{ type: 100001, value: 0 }, true],
  [{ type: 100001, value: 6, values: [2] }, true],
  [{ type: 100001, value: 6, values: [3] }, false],
  [{ type: 100001, value: 99 }, false],
  [{ type: 100007, value: 3 }, true],
  [{ type: 100007, value: 3, values: [0] }, false],
  [{ type: 100011, value: 4 }, true],
  [{ type: 100014, value: 0 }, false],
])('%j is met: %s', (condition, met) => expect(ConditionStd.checkMet(condition)).toBe(met));

test('a list needs all of its conditions, or one if its first entry says so; the tip tells what is missing', () => {
  // Only the ro of the first entry is looked at; it makes one met condition enough and joins the
  // names with 或.
  const any = [
    { type: 0, value: 50, ro: 1 },
    { type: 2005, value: 100 },
  ];
  const all = [
    { type: 0, value: 5 },
    { type: 0, value: 50 },
    { type: 2005, value: 100 },
  ];
  expect([ConditionStd.checkAllMet([]), ConditionStd.checkAllMet(undefined), ConditionStd.checkAllMet(all)]).toEqual([
    true,
    true,
    false,
  ]);
  expect(tips).not.toHaveBeenCalled();
  ConditionStd.checkAllMet(all, true);
  ConditionStd.checkAllMet(any, true);
  // Where all are needed, the tip names just the first unmet entry: level 9 passes 5 and fails 50,
  // so the 100 is left out.
  expect(tips.mock.calls).toEqual([['0:50'], ['0:50或金币达到100']]);
  expect(ConditionStd.checkAllMet([...any, { type: 0, value: 1 }])).toBe(true);
  // Kind 100020 has a text of its own, which is returned before any progress is added.
  expect(ConditionStd.getName([{ type: 0, value: 10 }, { type: 100020 }], true)).toBe(
    '0:10<color=#fb5762>(9/10)</color>且暂无队伍',
  );
});

test('features answer for their own kinds and buttons', () => {
  let allTaken = false;
  expect(ConditionStd.checkMet({ type: ActorCondition.emAC_Guild, value: 1 })).toBe(false);
  ConditionStd.answer({
    met: { [ActorCondition.emAC_Guild]: ({ value }) => value <= 3 },
    hidden: { [FuncId.FirstRecharge]: () => allTaken },
  });
  expect([3, 4].map((value) => ConditionStd.checkMet({ type: 2, value }))).toEqual([true, false]);
  // Workshop is hidden by its table conditions alone, since no feature answers for it here. isHide
  // doesn't use this, so it can be handed to map directly.
  expect([FuncId.FirstRecharge, FuncId.Workshop, FuncId.Boss].map(ConditionStd.isHide)).toEqual([false, true, false]);
  // The callback is asked again on each call, so the button disappears without a second answer.
  allTaken = true;
  expect(ConditionStd.isHide(FuncId.FirstRecharge)).toBe(true);
});
