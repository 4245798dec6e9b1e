import { App } from '../../../../App';
import { AppConfig } from '../../../../AppConfig';
import { Store } from '../../../../manager/settings/Store';
import { PlainView } from '../../../component/base/BaseView';
import type { UIButton } from '../../../component/buttons/UIButton';
import type { ViewStack } from '../../../component/lists/ViewStack';

declare module '../../../../config/ViewConst' {
  interface ViewData {
    [ViewId.SETTING_VIEW]: undefined;
  }
}

/** How the game sounds, fights and looks for the player, gift codes, and what he has agreed to. */
export class SettingView extends PlainView {
  override showMask = true;
  override canClickBgClose = true;

  btnNormal!: UIButton;
  btnFight!: UIButton;
  btnView!: UIButton;
  btnCdKey!: UIButton;
  btnPrivate!: UIButton;
  pages!: ViewStack;

  protected override onLoad(): void {
    const { btnNormal, btnFight, btnView, btnCdKey, btnPrivate } = this;
    const tabs = [btnNormal, btnFight, btnView, btnCdKey, btnPrivate];
    tabs.forEach((tab, page) => tab.setOnClick(() => this.choose(page), this));
    btnCdKey.node.active = !AppConfig.isPreRelease; // the stores don't want to see it
  }
  protected override start(): void {
    if (this.pages.currentIndex >= 0) return; // the player was quicker
    this.btnNormal.checked = true;
    this.pages.showView(0);
  }

  protected override onDestroy(): void {
    // Without a player, for example after the logout button, the settings aren't anybody's.
    if (App.acModel) Store.syncServerSetting();
  }

  private choose(page: number): void {
    if (page === this.pages.currentIndex) return;
    Store.syncServerSetting();
    this.pages.showView(page);
  }
}
