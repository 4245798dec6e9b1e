// The game doesn't use this: notices come by `ask` with `isNotice`.

import { App } from '../../../App';
import { PlainView } from '../base/BaseView';
import type { UIButton } from '../buttons/UIButton';
import type { RichTextEx } from './RichTextEx';

/** A plain notice. */
export class NoticeUI extends PlainView {
  closeBgBtn!: UIButton;
  closeBtn!: UIButton;
  noticeInfo!: RichTextEx;

  protected override onLoad(): void {
    for (const button of [this.closeBgBtn, this.closeBtn]) button.setOnClick(() => App.ViewManager.close(this));
  }
}
