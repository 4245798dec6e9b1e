import { App } from '../../../App';
import type { Label } from '../../../engine/components/Label';
import type { ScrollView } from '../../../engine/components/ScrollView';
import type { Node } from '../../../engine/node/Node';
import type { Point } from '../../../engine/node/space';
import { BaseTip } from '../base/BaseTip';
import { BaseView } from '../base/BaseView';
import type { RichTextEx } from '../texts/RichTextEx';

declare module '../../../config/ViewConst' {
  interface ViewData {
    [ViewId.HELP_VIEW]: HelpData;
  }
}
interface HelpData {
  /** Number of the text. */
  readonly type: number;
  readonly margin: number;
  /** In the world. */
  readonly position: Point;
}

/** A longer text scrolls. */
const MOST_HEIGHT = 310;
/** Of the frame above and below the text. */
const BORDER = 18;
/** A short text is shown after so long. */
const SETTLE_SECONDS = 0.2;

/** A help text beside the button that was tapped. */
export class HelpCom extends BaseView<HelpData> {
  // A tap anywhere else closes it.
  override showMask = true;
  override maskOpacity = 0;
  override canClickBgClose = true;
  override showMaskTips = false;

  bg!: Node;
  txtLab!: RichTextEx;
  titleLab!: Label;
  /** Shown if there is more to read further down. */
  arrNode!: Node;
  sv!: ScrollView;

  protected override start(): void {
    this.setData(this.viewData.type);
  }

  setData(textId: number): void {
    const { margin, position } = this.viewData;
    this.txtLab.string = App.I18nManager.getLanDescribeById(textId);
    const { height } = this.txtLab.node;
    this.arrNode.active = height > MOST_HEIGHT;
    this.sv.node.height = Math.min(height, MOST_HEIGHT);
    this.bg.height = this.sv.node.height + 2 * BORDER;
    this.getComponent(BaseTip)?.initPosUD(this.bg, margin, position);
    if (this.arrNode.active) return;
    this.bg.opacity = 0;
    this.scheduleOnce(() => (this.bg.opacity = 255), SETTLE_SECONDS);
  }
}
