/*
 * Checks which requests are heard, and what a hero is told when one is not. The tests call
 * `mayAsk` directly or go through `ask`, and collect each text sent to the player in `tips`.
 * `jump` moves him along the story, which opens the functions.
 */
import { expect, test } from 'vitest';
import { type ClientMessages, gameProto } from '#proto';
import { CFG_PropId_Const as Prop } from '../../../src/config/newCfg/core/CFG_PropId_Const';
import { quests } from '../../tables/adventure/story';
import { coins } from '../../tables/words';
import { propertyOf } from '../hero/body';
import { ask, testPlayer } from '../testPlayer';
import { whoAnswers } from './index';
import { mayAsk } from './system';
import { jump } from './Task8';

test('what the story has not opened yet is closed; only who wants something there hears about it', () => {
  const tips: unknown[] = [];
  const player = testPlayer(undefined, (_, { str }) => str && tips.push(str));
  const hears = (name: keyof ClientMessages, request = {}): boolean => mayAsk(player, whoAnswers(name)!, name, request);
  const ASKED = ['c_accept_quest_1', 'c_arena_info_1', 'c_on_auction_21', 'c_pet_adven_kick_help_8'] as const;
  // Forgets what he was told on the way in. The list itself has to stay, as the callback writes
  // into it.
  tips.length = 0;
  // Three requests are refused, but only two tips come: the arena's is one that pages send by
  // themselves.
  expect([ASKED.map((name) => hears(name)), tips]).toEqual([
    [true, false, false, false],
    ['拍卖行还没有开启', '公会还没有开启'],
  ]);
  jump(player, 27);
  expect(ASKED.map((name) => hears(name))).toEqual([true, false, false, true]);
  jump(player, quests.length);
  expect(ASKED.map((name) => hears(name))).toEqual([true, true, true, true]);
});

test('what is sold, drawn or entered in one way belongs to many functions', () => {
  const tips: unknown[] = [];
  const player = testPlayer(undefined, (_, { str }) => str && tips.push(str));
  tips.length = 0;
  // Each refusal names the function that this very purchase, draw or level belongs to, in the
  // order of the requests.
  ask(player, 'c_buy_store_item_1', { store: 1, idx: 1, count: 1 });
  ask(player, 'c_use_godmoney_buy_item_6', { rmb_id: 2 });
  ask(player, 'c_draw_lottery_7', { lib: 3, times_idx: 0 });
  ask(player, 'c_abyss_enter_1', { type: gameProto.AbyssFbType.AbyssNormal, level: 1 });
  expect(tips).toEqual(['道具商城还没有开启', '商城还没有开启', '神器还没有开启', '深渊还没有开启']);
});

test('no request is larger than what a window can ask for, and none of those costs anything', () => {
  const tips: unknown[] = [];
  const player = testPlayer(undefined, (_, { str }) => str && tips.push(str));
  jump(player, quests.length);
  player.gain([coins(1_000_000)]);
  tips.length = 0;
  const before = propertyOf(player.actor, Prop.Coin);
  const buy = (count: number): number => {
    ask(player, 'c_buy_store_item_1', { store: 1, idx: 1, count });
    return before - propertyOf(player.actor, Prop.Coin);
  };
  // 10,000 pieces at 100 each cost the 1,000,000 coins that he has just gained. So the full bag
  // stops him, not the price.
  expect([buy(10_000), buy(100)]).toEqual([0, 100 * 100]);
  const ids = Array.from({ length: 5000 }, () => ({ time: 1, series: 1, server: 1 }));
  expect(mayAsk(player, whoAnswers('c_get_mail_item_3')!, 'c_get_mail_item_3', { ids })).toBe(false);
  expect(tips).toEqual(['背包已满', '一次选得太多了']);
});
