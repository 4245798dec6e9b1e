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
/** Below a shorter one. */
const SPARE = 10;
/** Of the frame above and below the text. */
const BORDER = 18;
/** Seconds until a text that needn't scroll is shown. */
const PAUSE = 0.2;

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
    this.txtLab.string = App.I18nManager.getLanDescribeById(textId);
    const { height } = this.txtLab.node;
    const isLong = height > MOST_HEIGHT;
    this.arrNode.active = isLong;
    this.bg.active = false;
    if (isLong) this.showText(MOST_HEIGHT);
    else this.scheduleOnce(() => this.showText(height + SPARE), PAUSE);
  }

  private showText(height: number): void {
    const { bg, viewData } = this;
    bg.active = true;
    this.sv.node.height = height;
    bg.height = height + 2 * BORDER;
    this.getComponent(BaseTip)?.initPosUD(bg, viewData.margin, viewData.position, { width: bg.width, height });
  }
}
