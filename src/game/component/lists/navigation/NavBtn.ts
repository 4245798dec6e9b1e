import type { ListCell } from '../../../../framework/game/VirtualList/VirtualListTypes';
import { UIButton } from '../../buttons/UIButton';
import type { ResSprite } from '../../pictures/ResSprite';
import type { NavBtnData } from './NavBtnData';

/** A button of a navigation bar: a title, an icon that lights up while it is chosen, and a red dot. */
export class NavBtn<Data extends NavBtnData = NavBtnData> extends UIButton implements ListCell<Data> {
  icon: ResSprite | null = null;
  mData: Data | null = null;

  UpdateItem(data: Data): void {
    this.initView(data);
  }

  initView(data: Data): void {
    this.mData = data;
    if (this.buttonTitle) this.buttonTitle.string = data.navText ?? '';
    this.showIcon();
    this.updateRedPoint();
  }

  updateRedPoint(): void {
    if (this.redPoint) this.redPoint.node.active = false;
    this.changeRedPoint(this.mData?.redType, this.mData?.redParam);
  }

  override handleNodes(): void {
    super.handleNodes();
    this.showIcon();
  }

  private showIcon(): void {
    const { icon, mData } = this;
    if (!icon || !mData) return;
    const { Bundle, img = '', img1 } = mData;
    if (Bundle) icon.setSpriteFrame(Bundle, (this.checked_ && img1) || img);
    else icon.clear();
  }
}

/** The same in a bar that scrolls. */
export class NavBtnVir<Data extends NavBtnData = NavBtnData> extends NavBtn<Data> {}
