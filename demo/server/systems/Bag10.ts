/*
 * Sends a player the contents of his bags, page by page. Bags in ASKED are sent when the client
 * requests them, the others as soon as he enters. Before that, entering turns two kinds of old
 * things into money, so no bag is told while they still lie in it.
 */
import { gameProto } from '#proto';
import { CFG_PropId_Const as Prop } from '../../../src/config/newCfg/core/CFG_PropId_Const';
import { THING } from '../../tables/items/things';
import { bagOf } from '../hero/bags';
import { propertyOf } from '../hero/body';
import type { Player } from '../hero/Player';
import { setCount, things } from '../hero/piles';
import { ALWAYS, system } from './system';

type BagType = gameProto.enum_def.BagType;
const { BagType } = gameProto.enum_def;
const PAGE = 50;

/** Bags that the client asks for. It is told of all others without asking. */
const ASKED: readonly BagType[] = [
  BagType.enBag_Weapon,
  BagType.enBag_Defence,
  BagType.enBag_Relic,
  BagType.enBag_Other,
  BagType.enBag_SoulCard,
];
const OTHERS = Array.from({ length: BagType.enBag_Max }, (_, type) => type).filter((type) => !ASKED.includes(type));

function tellBag(player: Player, type: BagType): void {
  const items = bagOf(player.actor, type);
  // An empty bag still makes one page with an empty list, so the client learns that it is empty.
  // 120 items make three pages of 50, 50 and 20.
  const all_page = Math.max(1, Math.ceil(items.length / PAGE));
  for (let page = 1; page <= all_page; page++) {
    const list = items.slice((page - 1) * PAGE, page * PAGE);
    player.send(gameProto.s_push_bag_item_1, { type, cur_page: page, all_page, page_cnt: list.length, list });
  }
}

/** What once lay in the bag, and what whoever was saved with it has in his purse for each. */
const PURSED = [
  { id: THING.soulThread, money: Prop.SoulCarditem1, worth: 1 },
  { id: THING.gemDrill, money: Prop.BindStarCoin, worth: 20 },
] as const;
function purseOld({ actor, hero }: Player): void {
  for (const { id, money, worth } of PURSED) {
    const old = bagOf(actor, BagType.enBag_Other).filter((one) => one.id === id);
    if (!old.length) continue;
    // The sum starts from what his purse holds, because change sets the new total. With 10 in the
    // purse, 3 gem drills make 10 + 3 * 20 = 70.
    const all = old.reduce((sum, { count }) => sum + count * worth, propertyOf(actor, money));
    for (const one of old) setCount(actor, BagType.enBag_Other, one, 0);
    hero.change({ [money]: all });
  }
}

/** What the player owns and doesn't wear. */
export const bag10 = system(
  10,
  ALWAYS,
  {
    c_get_bag_items_1(player, { type }) {
      // The type comes from the client, so it must be a number the enum knows. Anything else gets
      // no reply.
      if (type >= 0 && type in BagType) tellBag(player, type);
    },
  },
  {
    enter(player) {
      purseOld(player);
      for (const type of OTHERS) tellBag(player, type);
    },
    goods: { [Prop.Item]: things },
  },
);
