import { App } from '../../../../App';
import { AppConfig } from '../../../../AppConfig';
import type { Label } from '../../../../engine/components/Label';
import { openScene } from '../../../../manager/views/openScene';
import { PlainView } from '../../../component/base/BaseView';
import type { UIButton } from '../../../component/buttons/UIButton';

/** With which account the player is here, and the way to another one. */
export class AccountView extends PlainView {
  account!: Label;
  switchBtn!: UIButton;

  protected override onLoad(): void {
    this.account.string = AppConfig.openId;
    this.switchBtn.setOnClick(() => {
      this.close();
      openScene('MainScene_web', 'main').catch((error: unknown) => {
        console.error('The account box is missing', error);
        App.showTip('加载失败，请检查网络后重试'); // the tables with the texts aren't here yet
      });
    });
  }
}
