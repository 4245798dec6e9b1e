/*
 * Takes the server's messages about the bags, a run and side dungeons, and writes what they say
 * into the one BoxBagMgr that the views read. The table that receiveAbyss returns has one handler
 * for each message. Things are found by their 64-bit series, and state is written before an event
 * goes out, because listeners such as AbyssCom read the manager again when they hear it.
 */
import { App } from '../../../../App';
import { GameEvent } from '../../../../config/GameEvent';
import { ViewId } from '../../../../config/ViewConst';
import { Logger } from '../../../../framework/log/Logger';
import { entry } from '../../../control/entry';
import { UserController } from '../../../control/UserController';
import type { Receivers } from '../../../net/protocol/BaseProtocol';
import { NpcManager } from '../../../unit/npc/NpcManager';
import { Int64Utils } from '../../../utils/Int64Utils';
import { BoxBagItemVo } from './BoxBagItemVo';
import { BoxBagMgr } from './BoxBagMgr';
import { BagType } from './grid';

/** An advertisement has opened it: its window comes at once. */
const AT_ONCE = 1;
const tell = (event: 'ABYSS_FUBEN_STATUS' | 'ABYSS_BOX_STATUS_CHANGE' | 'NPC_STATE_CHECK'): void =>
  App.EventManager.emitEvent(GameEvent[event]);

/** What the server says of the bags, of a run in abyss or realm, and of side dungeons. */
export const receiveAbyss = (): Receivers<100> => {
  const bags = BoxBagMgr.instance;
  const find = (series: Parameters<typeof Int64Utils.getInt64Struct>[0]): BoxBagItemVo | null =>
    bags.getItem(Int64Utils.getInt64Struct(series));

  return {
    // The bags

    s_abyss_init_bag_1(message) {
      bags.setBags(message);
      const hero = UserController.getInstance().heroInfo.getMainHero();
      // Slots are emptied before they are filled: one for which the new bags hold no weapon would
      // otherwise keep the old data. Without a main hero neither loop changes anything.
      for (const slot of hero?.getMulWeaponKeys() ?? []) hero?.updateSingleMulWeaponData(slot, null, 0);
      for (const item of bags.getMultiWeaponItems()) hero?.updateSingleMulWeaponData(item.takeIndex, item, 0);
    },
    s_bayss_cache_bag_item_2({ item, new_item }) {
      const items = item.map((one) => BoxBagItemVo.from(one, BagType.TEMP));
      // The last argument is true just for things of the box that is open now.
      for (const one of items) bags.addItemToBag(BagType.TEMP, one, one.idx === bags.curBoxIdx);
      // Only the last thing of the list is announced. An empty list gives undefined, which
      // BoxBagGridCom checks for.
      if (new_item) App.EventManager.emitEvent(GameEvent.ABYSS_ITEM_COMBINE_SUCCESS, items.at(-1));
    },
    s_abyss_delete_item_3({ series }) {
      const item = find(series);
      if (item) bags.removeItemFromBag(item.bagType, item.id);
    },
    s_abyss_item_move_4({ items }) {
      for (const { move_result, items: move } of items) {
        const item = find(move?.series);
        if (!move_result) Logger.error('s_abyss_item_move_4 移动不成功', move);
        // The result flag decides about the log alone: the place that the server names is applied
        // either way.
        if (item && move) bags.obey(item, move);
      }
    },
    s_abyss_item_quality_change_6({ series, quality }) {
      const item = find(series);
      // Set before the event, so listeners see the new quality. For an unknown series the event
      // still goes out, without a thing.
      if (item) item.quality = quality;
      App.EventManager.emitEvent(GameEvent.ABYSS_ITEM_CHANGE_QUALITY, item ?? undefined);
    },

    // The run

    s_abyss_fuben_status_7(status) {
      // A type of 0 keeps the kind that is known already.
      bags.runKind = status.type || bags.runKind;
      bags.curChapterId = status.enter_level;
      bags.isOver = status.is_over;
      bags.isWin = status.is_win;
      bags.isSettled = status.is_settled;
      bags.curRound = status.cur_index;
      bags.isRoundFinish = status.is_level_finish;
      bags.canGetAward = status.can_get_award;
      bags.refreshMonCnt = status.refresh_monster_cnt;
      bags.enterTick = status.fb_create_tick;
      bags.totalTime = status.total_time;
      const opened = Int64Utils.getInt64FieldAsNumber(status, 'box_flag') ?? 0;
      // Compared before the next line overwrites the old flag. A message without the field counts
      // as 0.
      const isNew = opened !== bags.boxFlag;
      bags.boxFlag = opened;
      if (isNew) tell('ABYSS_BOX_STATUS_CHANGE');
      if (bags.isOver) NpcManager.instance.activeTaskNpc(BoxBagMgr.DOOR_NPC_ID);
      else NpcManager.instance.notActiveTaskNpc(BoxBagMgr.DOOR_NPC_ID);
      tell('NPC_STATE_CHECK');
      // Comes last, when all fields above are set: AbyssCom redraws from them on this event.
      tell('ABYSS_FUBEN_STATUS');
    },
    s_abyss_sync_progress_8({ progress, cur_node }) {
      bags.progress = progress;
      bags.curNode = cur_node;
      tell('ABYSS_FUBEN_STATUS');
    },
    s_abyss_hang_data_9({ items, time }) {
      // Outside the game the data is kept in the manager instead of being shown.
      if (entry.isInGame) App.ViewManager.show(ViewId.SECRET_ATTACH_REWARD_VIEW, { items, time });
      else bags.hangData = { items, time };
    },

    // Side dungeons

    s_abyss_trigger_fuben_10({ isAds, ...offer }) {
      bags.setTriggerFubenData(offer);
      if (offer.time > 0) App.EventManager.emitEvent(GameEvent.ABYSS_FUBEN_COUNT_DOWN_START);
      // The offer has been stored above by then. With a time of 0 no countdown starts, but the
      // window can still open.
      if (isAds === AT_ONCE) bags.openTriggerFuben();
    },
    s_abyss_trigger_fuben_pass_11: ({ count }) => bags.setTriggerPassCount(count),
    s_abyss_trigger_rate_12: ({ rate }) => bags.setTriggerRolledRate(rate),
    s_abyss_trigger_weapon_list_13: ({ list }) => bags.setTriggerWeaponList(list),
    s_abyss_trigger_fuben_sync_14: ({ last_monsters, ...sync }) =>
      bags.setTriggerFubenSyncData({ ...sync, lastMonsters: last_monsters }),
    s_abyss_trigger_suit_15: ({ suit }) => bags.setTriggerSuit(suit),
  };
};
