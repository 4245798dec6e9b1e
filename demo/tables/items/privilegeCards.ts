import { gameProto } from '#proto';
import type { RowOf } from '../../../src/config/autoCFG/ConfigTables';
import { upTo } from '../table';
import { plainItem } from './things';

const { ItemType } = gameProto.enum_def;
/** Eight cards, each with a privilege. */
export const FIRST_CARD = 686;

export const privilegeCards: readonly RowOf<'CFG_Item_Int'>[] = upTo(8).map((card) => ({
  ...plainItem,
  id: FIRST_CARD + card - 1,
  name: `${['月光', '星光', '晨光', '暖阳', '彩虹', '流星', '银河', '灯塔'][card - 1]}特权卡`,
  type: ItemType.itVipItem,
  icon: 'card_privilege',
  showColor: 2 + card,
  desc: '激活后永久享受特权。',
  dup: 99,
  hintButton: [1],
}));
