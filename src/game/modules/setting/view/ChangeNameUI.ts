/*
 * Checks a typed name and sends it to the server. The view closes as soon as the request is sent,
 * without waiting for the answer.
 */
import { App } from '../../../../App';
import type { EditBox } from '../../../../engine/components/EditBox';
import { PlainView } from '../../../component/base/BaseView';
import type { UIButton } from '../../../component/buttons/UIButton';
import { Misc15 } from '../../../net/protocol/Misc15';

declare module '../../../../config/ViewConst' {
  interface ViewData {
    [ViewId.CHANGENAME_VIEW]: undefined;
  }
}

/** Letters, digits and Chinese characters. */
const NAME = /^[A-Za-z0-9\u4E00-\u9FA5]+$/;

/** A rename card gives the hero another name, if the server agrees. */
export class ChangeNameUI extends PlainView {
  override showMask = true;

  newName!: EditBox;
  confirmBtn!: UIButton;
  cancelBtn!: UIButton;

  protected override onLoad(): void {
    // The present name is only a hint in the field, so confirming without typing counts as empty.
    this.newName.placeholder = App.UserController.userInfo.name;
    this.confirmBtn.setOnClick(this.confirm, this);
    this.cancelBtn.setOnClick(this.close, this);
  }

  private confirm(): void {
    const { string: name } = this.newName;
    // NAME would refuse an empty name too; checking first gives it its own tip. A name such as "a
    // b" fails below because of the space.
    if (!name) return App.showTip('请输入名字');
    if (!NAME.test(name)) return App.showTip('含有非法字符');
    Misc15.sendChangeName(name);
    this.close();
  }
}
