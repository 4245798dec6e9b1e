/*
 * Closes the notice through the view manager from either of two buttons. Both must be set before
 * `onLoad`, which uses them unchecked.
 */
import { App } from '../../App';
import { BaseView } from './BaseView';
import type { RichTextEx } from './RichTextEx';
import type { UIButton } from './UIButton';

/** A plain notice. */
export class NoticeUI extends BaseView {
  closeBgBtn!: UIButton;
  closeBtn!: UIButton;
  noticeInfo!: RichTextEx;

  protected override onLoad(): void {
    for (const button of [this.closeBgBtn, this.closeBtn]) button.setOnClick(() => App.ViewManager.close(this));
  }
}
