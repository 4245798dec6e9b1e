/*
 * Adds a "new" tag to a navigation tab. The tag is worked out again when the tab gets its data and
 * on each of three events about purchases and red points.
 */
import { gameProto } from '#proto';
import { dynEvent, GameEvent } from '../../../../config/GameEvent';
import { CFG_PropId_Const as Prop } from '../../../../config/newCfg/core/CFG_PropId_Const';
import type { Node } from '../../../../engine/node/Node';
import { isWaiting } from '../../../component/lists/navigation/isWaiting';
import { NavBtn } from '../../../component/lists/navigation/NavBtn';
import type { NavBtnData } from '../../../component/lists/navigation/NavBtnData';
import { hasDirectPurchaseAwardNewRedDot } from '../model/openDayGifts';

const { ADT_RmbBuyRecord } = gameProto.enum_def.ActorDataType;

/** A tab that also says that something new lies behind it. */
export class OpenDayActNavItem extends NavBtn {
  newTag!: Node;

  protected override onLoad(): void {
    this.redrawOn(
      [
        dynEvent(GameEvent.ACTOR_DATA_CHANGE, ADT_RmbBuyRecord),
        dynEvent(GameEvent.ACMODEL_PROP, Prop.OpenDayBuyGiftFlag),
        GameEvent.OPEN_DAY_BUY_GIFT_RED_POINT_REFRESH,
      ],
      this.showTag,
    );
  }

  /**
   * The tag is drawn after the base class has run, because showTag reads the tab's data from
   * mData.
   */
  override initView(data: NavBtnData): void {
    super.initView(data);
    this.showTag();
  }

  private showTag(): void {
    const { mData } = this;
    // An event may come before the tab has data, and then the tag is left alone. A waiting tab
    // shows no tag, and a missing pageIndex counts as 0.
    if (mData) this.newTag.active = !isWaiting(mData) && hasDirectPurchaseAwardNewRedDot(mData.pageIndex ?? 0);
  }
}
