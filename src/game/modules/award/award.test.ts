/*
 * Checks which view showAwards opens for which rewards, and with what data. ViewManager.show is
 * replaced by a function that writes each call into opened, so the tests compare that list instead
 * of real windows. The fakes set up at the top hold for all tests: messages go nowhere, skill 1 is
 * noted with quality 3, and the player owns the thing with id 7.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { gameProto } from '#proto';
import { App } from '../../../App';
import { CFG_PropId_Const as Prop } from '../../../config/newCfg/core/CFG_PropId_Const';
import { ViewId } from '../../../config/ViewConst';
import { registerAll } from '../../../registerAll';
import { UserController } from '../../control/UserController';
import { LotteryType, Misc15 } from '../../net/protocol/Misc15';
import { showAwards } from './model/showAwards';

const { AwardShowType: Kind } = gameProto.enum_def;

registerAll();
const opened: [string, unknown][] = [];
const { ViewManager } = App;
vi.spyOn(ViewManager, 'show').mockImplementation((...[id, data]: unknown[]) => void opened.push([String(id), data]));
vi.spyOn(UserController.getInstance(), 'parseItemList').mockReturnValue(['item'] as never);
vi.spyOn(App.Socket, 'sendBinaryMessage').mockImplementation(() => {});
const rows = [{ id: 7, idx: 0, lv: 1, val: 0 }];
App.register({
  SkillInfoManager: () => ({ getNotedQuality: (id: number) => (id === 1 ? 3 : null) }) as never,
  ActorDataStrategyFactory: () => ({ getDataList: () => rows, getDataByIdAndIdx: () => undefined }),
});

beforeEach(() => {
  // Emptied in place, because the fake of show keeps writing into this same array.
  opened.length = 0;
});

const award = (type: number, id = 0, quality = 0) => ({ type, id, count: 1, quality });
const tell = (show_type: number, ...awards: ReturnType<typeof award>[]): void =>
  showAwards({ awards, show_type } as never);
const coin = award(Prop.Coin);

test('the first of several rewards decides who shows them', () => {
  tell(Kind.AST_Normal);
  tell(Kind.AST_Normal, award(Prop.Skill, 1, 3)); // he has it as good
  // A show_type that is not known opens nothing.
  tell(99, coin);
  expect(opened).toEqual([]);
  tell(Kind.AST_Normal, coin, award(Prop.Skill, 2));
  // Quality 4 beats the noted 3, so the skill counts as new and its view takes the coin along.
  tell(Kind.AST_Normal, award(Prop.Skill, 1, 4), coin);
  tell(Kind.AST_Normal, award(Prop.Collection, 5));
  // toMatchObject ignores fields that are not named here, but the arrays must agree in length:
  // exactly three views, in this order.
  expect(opened).toMatchObject([
    [ViewId.AWARD_POP_VIEW, ['item']],
    [ViewId.NSKILL_GET_VIEW, { data: [{ id: 1, isNew: true }, { type: Prop.Coin }] }],
    [ViewId.COLLECTION_GET_VIEW, { data: [{ id: 5, isFragment: true, isBigAward: true }] }],
  ]);
});

test('new rewards take the place of those that are still shown', () => {
  const close = vi.spyOn(ViewManager, 'closeByUri').mockImplementation((id) => void opened.push([id, 'closed']));
  tell(Kind.AST_Normal, coin);
  // The order counts: the old popup is closed before the new one opens.
  expect(opened).toEqual([
    [ViewId.AWARD_POP_VIEW, 'closed'],
    [ViewId.AWARD_POP_VIEW, ['item']],
  ]);
  // Gives closeByUri back, so that later tests find no closings in opened.
  close.mockRestore();
});

test('a draw tells what the player had before', () => {
  new Misc15(); // as each login does
  // The request has to come before the result: it makes noteOwned note id 7, the only row there
  // is, before the rewards arrive.
  Misc15.sendWeaponDraw(2, 0, LotteryType.Collection, false);
  tell(Kind.AST_LotteryResult, award(Prop.Collection, 7), award(Prop.Item, 8), { ...coin, count: 50 });
  const data = [
    { id: 7, isFragment: true, isBigAward: true },
    { id: 8, isFragment: false, isBigAward: false },
    { type: Prop.Coin, isBigAward: false },
  ];
  expect(opened).toMatchObject([[ViewId.COLLECTION_LOTTERY_RESULT, { data }]]);
});
