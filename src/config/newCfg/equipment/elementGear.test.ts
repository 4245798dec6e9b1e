/*
 * Checks the lookups of element gear against a few small tables that all three tests share. They
 * cover the stages of a piece and its attributes, the price and gain of tempering with the reward
 * for breaking, and the null answers with the texts that go to `Logger`. The expected values
 * follow from the rows below, so a changed row needs changed expectations.
 */
import { expect, test, vi } from 'vitest';
import { Logger } from '../../../framework/log/Logger';
import { testTables } from '../../autoCFG/testTables';
import { CFG_BuffType_Const as Attr } from '../core/CFG_BuffType_Const';
import { CFG_PropId_Const as Prop } from '../core/CFG_PropId_Const';
import {
  CFG_EleEquipTemperCfg,
  CFG_ElementEquipBreakCfg,
  CFG_ElementEquipCfg,
  CFG_ElementEquipStrongCfg,
} from './elementGear';

const PIECE = 3001;
const health = { type: Attr.aMaxHpAdd, value: 50 };
const ice = { type: Attr.aForstPower, value: 20 };
const fire = { type: Attr.aFlamePower, value: 30 };
/**
 * Without `attr` the field is undefined; stage 3 uses this for a piece that gives nothing.
 */
const stage = (at: number, attr?: object[]) => ({ id: PIECE, stage: at, color: 4, on_lv: 60, attr });

testTables({
  CFG_ElementEquip: { [PIECE]: { 1: stage(1, [ice, health, fire]), 2: stage(2, [ice]), 3: stage(3) } },
  CFG_ElementEquipStrong: { 3: { 1: { id: 3, level: 1 }, 2: { id: 3, level: 2 } } },
  CFG_EleEquipTemper: {
    1: {
      id: 1,
      attr: [{ type: ice.type, value: '5*#' }],
      consumes: [{ type: Prop.Item, id: 7, count: '2.5*lv', round: 50 }],
    },
  },
  CFG_ElementEquipBreakIds: { 3: { 1: { id: 301, rule_idx: 2 }, 2: { id: 302, rule_idx: 0 } } },
  CFG_ElementEquipBreak: { 2: { 4: { id: 204, count: 12 } } },
  CFG_ElementEquipBase: { break_items: [11, 12, 13] },
});

test('the power of a piece stands apart from what else it gives', () => {
  const of = (at: number) => [
    CFG_ElementEquipCfg.getElementPowerAttr(PIECE, at),
    CFG_ElementEquipCfg.getExcludePowerAttr(PIECE, at),
  ];
  // Stage 1 lists two powers, ice before fire: the last one is the answer, and both are kept out
  // of the rest. Stage 2 has nothing but a power, so its rest is an empty list and not null.
  expect([1, 2, 3].map(of)).toEqual([
    [fire, [health]],
    [ice, []],
    [null, null],
  ]);
  expect([PIECE, 9].map((item) => CFG_ElementEquipCfg.getMaxLv(item))).toEqual([3, 0]);
});

test('tempering is paid in whole things, and a broken piece gives the dust of its element', () => {
  const row = CFG_EleEquipTemperCfg.getElementRefineCfg(1)!;
  // At level 5 the formula gives 2.5 * 5 = 12.5, and 13 are to be paid.
  expect(row.getCostTransformByLevel(5)).toEqual([{ type: Prop.Item, id: 7, count: 13 }]);
  expect(row.getAttrTransformByLevel(5)).toEqual([{ type: ice.type, value: 25 }]);
  // Element 3, place 1 leads to rule 2; its row for stage 4 gives the count 12, and the third of
  // `break_items` is 13.
  expect(CFG_ElementEquipBreakCfg.getElementBreakAwards(3, 1, 4)).toEqual({ type: Prop.Item, id: 13, count: 12 });
});

test('what the tables lack is logged', () => {
  const [error, log] = [vi.spyOn(Logger, 'error'), vi.spyOn(Logger, 'log')].map((spy) => spy.mockReturnValue());
  const answers = [
    CFG_ElementEquipCfg.getElementStageCfg(9, 1),
    CFG_ElementEquipCfg.getElementStageCfg(PIECE, 9),
    CFG_ElementEquipStrongCfg.getElementStrongCfg(9, 1),
    CFG_ElementEquipStrongCfg.getElementStrongCfg(3, 9),
    CFG_ElementEquipBreakCfg.getElementBreakAwards(3, 2, 4),
    CFG_ElementEquipBreakCfg.getElementBreakAwards(3, 1, 5),
  ];
  expect(answers).toEqual(answers.map(() => null));
  expect(log!.mock.calls.flat()).toEqual(['找不到itemId:9', '找不到stageLv:9']);
  // Calls are flattened into one list, so the order of the lookups above matters here.
  expect(error!.mock.calls.flat()).toEqual([
    '找不到stageLv:9',
    '找不到type:9',
    '找不到ruleId:0',
    '找不到ruleId的stageLv方案:2 stageLv:5',
  ]);
});
