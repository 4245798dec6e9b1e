import type { UIButton } from '../../../component/buttons/UIButton';
import type { VoItemData } from '../../bag/model/VoItemData';
import type { bagItem } from '../../commonComp/cells/bagItem';
import { MsgBoxEx, type MsgBoxExData } from './MsgBoxEx';

declare module '../../../../config/ViewConst' {
  interface ViewData {
    [ViewId.ACTIVE_TIPS_VIEW]: ActiveTipsData;
  }
}
interface ActiveTipsData extends MsgBoxExData {
  readonly item: VoItemData;
  readonly showAdsBtn?: boolean;
}

/** A feature is locked: shows the item that opens it, and offers to use it or to get it through an ad. */
export class ActiveTipsView extends MsgBoxEx<ActiveTipsData> {
  cancleBtn!: UIButton;
  btnAds!: UIButton;
  item!: bagItem;

  protected override onLoad(): void {
    const { item, showAdsBtn = false } = this.viewData;
    this.btnAds.setOnClick(this.confirm, this);
    this.cancleBtn.setOnClick(this.close, this);
    this.btnAds.node.active = showAdsBtn;
    this.okBtn.node.active = !showAdsBtn;
    this.item.initForShow(item, true, { isPreview: true });
  }
}
