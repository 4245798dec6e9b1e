/*
 * Shows a text with one button and may call back when it is tapped. `onLoad` takes everything from
 * the view data, and `confirm` runs the callback and closes. Closing in another way doesn't run
 * it.
 */
import type { Label } from '../../../../engine/components/Label';
import type { RichText } from '../../../../engine/components/RichText';
import type { Node } from '../../../../engine/node/Node';
import type { Markup } from '../../../../engine/parts/markup';
import { BaseView } from '../../../component/base/BaseView';
import type { UIButton } from '../../../component/buttons/UIButton';
import { growWith } from './growWith';

declare module '../../../../config/ViewConst' {
  interface ViewData {
    [ViewId.MsgBoxEx]: MsgBoxExData;
  }
}
export interface MsgBoxExData {
  readonly content: Markup;
  readonly title?: string;
  /**
   * Called by the button, with `obj` as its `this`.
   */
  readonly fun?: () => void;
  readonly obj?: unknown;
  /** Without its button there is no way on: a tap beside the box doesn't close it. */
  readonly mustAnswer?: boolean;
}

/** A notice with one button. */
export class MsgBoxEx<Data extends MsgBoxExData = MsgBoxExData> extends BaseView<Data> {
  override isMessage = true;
  override showMask = true;
  override canClickBgClose = true;

  panel!: Node;
  titleLab!: Label;
  content!: RichText;
  okBtn!: UIButton;
  /** A place to tap that closes the notice, if the view has one. */
  clickNode: UIButton | null = null;

  /**
   * While this is null, the button only closes the notice.
   */
  private okfunc: (() => void) | null = null;
  private okTargetObj: unknown = null;

  protected override onLoad(): void {
    const { content, title, fun, obj, mustAnswer = false } = this.viewData;
    this.canClickBgClose = !mustAnswer;
    this.okBtn.setOnClick(this.confirm, this);
    if (this.clickNode) {
      // Goes together with the tap on the backdrop: either both close the notice or neither does.
      this.clickNode.node.active = this.canClickBgClose;
      this.clickNode.setOnClick(this.close, this);
    }
    this.content.string = content;
    // Without a title the one in the layout stays.
    if (title) this.titleLab.string = title;
    if (fun) this.setOKCallBack(fun, obj);
    // Comes after the text is set, as it reads the text's height. A text 300 high needs a panel of
    // 480; a higher panel keeps its height.
    growWith(this.panel, this.content.node);
  }

  /**
   * There is room for one callback; a later one replaces it.
   */
  setOKCallBack(callback: () => void, target: unknown): void {
    this.okfunc = callback;
    this.okTargetObj = target;
  }

  callOkCallback(): void {
    this.okfunc?.call(this.okTargetObj);
  }

  protected confirm(): void {
    // Runs before closing, so if the callback throws, the notice stays open.
    this.callOkCallback();
    this.close();
  }
}
