/*
 * Defines the item rows of the privilege cards, one group for sponsors and one for the soul card
 * bosses. Both groups spread plainItem first and then override it, and they are joined into one
 * list at the end. The id lists are exported so that other tables can name the same cards.
 */
import { gameProto } from '#proto';
import type { RowOf } from '../../../src/config/autoCFG/ConfigTables';
import { FuncId } from '../../../src/config/newCfg/core/FuncId';
import { upTo } from '../table';
import { plainItem } from './things';

const { ItemType } = gameProto.enum_def;
/** Eight cards, each with a privilege. */
export const FIRST_CARD = 686;

/**
 * These are the numbers 686 to 693. A ninth card would take 694, which the universal soul card in
 * relics.ts already has.
 */
export const SPONSOR_CARDS = upTo(8).map((card) => FIRST_CARD + card - 1);

const ofSponsors = SPONSOR_CARDS.map((id, i) => ({
  ...plainItem,
  id,
  name: `${['月光', '星光', '晨光', '暖阳', '彩虹', '流星', '银河', '灯塔'][i]}特权卡`,
  type: ItemType.itVipItem,
  icon: `cards/${i + 1}`,
  showColor: 3 + i,
  desc: '激活后永久享受特权。',
  dup: 99,
  hintButton: [2, FuncId.PrivilegePlan],
}));

/** What wakes the two privileges with the bosses of the soul cards. */
export const BOSS_CARDS = [697, 698];
const ofBosses = (
  [
    ['归属特权卡', 'card_owner', '魂卡首领的归属次数上限+2。首领把你的名字写在了名单第一行。'],
    ['回复特权卡', 'card_return', '魂卡首领的归属次数每4小时回复一次。睡个午觉就回来了。'],
  ] as const
).map(([name, icon, desc], i) => ({
  ...plainItem,
  id: BOSS_CARDS[i]!,
  name,
  icon,
  showColor: 7,
  desc,
  dup: 99,
  hintButton: [2, FuncId.SoulCardBoss],
}));

export const privilegeCards: readonly RowOf<'CFG_Item_Int'>[] = [...ofSponsors, ...ofBosses];
