/*
 * Offers the items of its view data, each with its whole count chosen at first, and either has the
 * chosen ones used or goes straight to arranging. The rows get the same stack objects that the
 * view keeps: a row changes `count`, and onUse reads it when the button is tapped. Arranging is
 * only announced by an event, at once from onArrange and after a delay from onUse.
 */
import { gameProto } from '#proto';
import { App } from '../../../../App';
import { GameEvent } from '../../../../config/GameEvent';
import { StdItemType } from '../../../../config/newCfg/items/StdItemType';
import type { VirtualViewList } from '../../../../framework/game/VirtualList/VirtualViewList';
import { BaseView } from '../../../component/base/BaseView';
import type { UIButton } from '../../../component/buttons/UIButton';
import { Bag10 } from '../../../net/protocol/Bag10';
import type { VoItemData } from '../../bag/model/VoItemData';
import { canOpenRedPackets, showReceipt } from '../model/useItems';
import type { ArrangedStack } from './ArrangeStepItem';

declare module '../../../../config/ViewConst' {
  interface ViewData {
    [ViewId.BAG_ARRANGE_USE_VIEW]: { readonly dataList: readonly VoItemData[] };
  }
}

/** The server takes a moment to use everything. */
const ARRANGE_DELAY = 500;

const isRedPacket = ({ item }: ArrangedStack): boolean => StdItemType.isRedPacketItem(item.itemType);
const arrange = (): void => App.EventManager.emitEvent(GameEvent.BAG_ARRANGE_USE);

/** Before the bag is arranged: what lies in it and could as well be used. */
export class BagArrangeUseView extends BaseView<{ readonly dataList: readonly VoItemData[] }> {
  list!: VirtualViewList<ArrangedStack>;
  arrangeBtn!: UIButton;
  useBtn!: UIButton;

  override showMask = true;
  override canClickBgClose = true;

  private useList: ArrangedStack[] = [];

  protected override start(): void {
    this.useList = this.viewData.dataList.map((item) => ({ item, count: item.count }));
    this.list.ShowData(this.useList);
    this.arrangeBtn.setOnClick(this.onArrange, this);
    this.useBtn.setOnClick(this.onUse, this);
  }

  private onArrange(): void {
    arrange();
    this.close();
  }

  private onUse(): void {
    const chosen = this.useList.filter(({ count }) => count > 0);
    // With all counts at 0 nothing is sent, and the tap does the same as the arrange button.
    if (!chosen.length) return this.onArrange();
    const packets = chosen.filter(isRedPacket);
    const opensPackets = packets.length > 0 && canOpenRedPackets();
    // Refused red packets don't hold up the rest: of 3 potions and 2 packets, just the potions are
    // sent.
    const used = opensPackets ? chosen : chosen.filter((stack) => !isRedPacket(stack));
    Bag10.sendUseBagItem(
      gameProto.enum_def.BagType.enBag_Other,
      used.map(({ item, count }) => ({ series: item.series, count })),
    );
    if (opensPackets)
      showReceipt(
        packets.map(({ item }) => item),
        packets.map(({ count }) => count),
      );
    App.EventManager.emitEvent(GameEvent.CLOSE_QUICKLY_WEAR_EQUIP);
    // The view is closed by the time this fires, which does no harm because arrange needs nothing
    // of it.
    setTimeout(arrange, ARRANGE_DELAY);
    this.close();
  }
}
