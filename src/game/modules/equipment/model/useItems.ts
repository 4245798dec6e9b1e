import type { Fields, gameProto } from '#proto';
import { App } from '../../../../App';
import { StdItemType } from '../../../../config/newCfg/items/StdItemType';
import { ViewId } from '../../../../config/ViewConst';
import { neighbours } from '../../../../neighbours';
import { MapManager } from '../../../map/MapManager';
import { Bag10 } from '../../../net/protocol/Bag10';
import type { VoItemData } from '../../bag/model/VoItemData';

/** The fallen open no red packets. */
export function canOpenRedPackets(): boolean {
  const hero = MapManager.curMap?.mainPlayer;
  if (hero && !hero.isDie()) return true;
  App.showTip('死亡状态下无法使用');
  return false;
}

/** The receipt of red packets: what was in them. */
export function showReceipt(voItems: readonly VoItemData[], countList: readonly number[]): void {
  App.ViewManager.closeByUri(ViewId.RED_PACKET_USE_VIEW);
  App.ViewManager.show(ViewId.RED_PACKET_USE_VIEW, { voItems, countList });
}

/** Uses so many of a stack. False if the hero must stand up first. */
export function useStack(item: VoItemData, count: number): boolean {
  const { series, itemType } = item;
  const bag = StdItemType.getBagType(itemType);
  if (!StdItemType.isRedPacketItem(itemType)) Bag10.sendUseBagItem(bag, [{ series, count }]);
  else if (canOpenRedPackets()) {
    showReceipt([item], [count]);
    Bag10.sendUseBagItemByGift(bag, series, count);
  } else return false;
  return true;
}

/** Opens gifts. `choices`: what the player wants of those that let him choose. */
export function openGifts(
  { series, itemType }: VoItemData,
  count: number,
  choices?: readonly Fields<gameProto.c_use_bag_gift_7.choice>[],
): void {
  neighbours.SkillInfoManager.noteSkills();
  Bag10.sendUseBagItemByGift(StdItemType.getBagType(itemType), series, count, choices);
}

/** Whether a stack is still there: the player may have used it elsewhere meanwhile. */
export const isInBags = ({ series }: VoItemData): boolean => !!App.UserController.bagInfo.getThingItem(series);
