/*
 * A tap opens the help view with the text number held here, handing over the node's origin in
 * world coordinates for the view to place itself by.
 */
import { App } from '../../../App';
import { CFG_Describe_Const } from '../../../config/newCfg/core/CFG_Describe_Const';
import { ViewId } from '../../../config/ViewConst';
import { Component } from '../../../engine/node/Component';
import { toWorld } from '../../../engine/node/space';
import type { UIButton } from './UIButton';

const MARGIN = 100;

/** Explains the screen that it stands on. */
export class HelpBtn extends Component {
  /**
   * Must be set before `onLoad`, which uses it unchecked.
   */
  btn!: UIButton;
  private textId: number = CFG_Describe_Const.bag_desc1;

  protected override onLoad(): void {
    this.btn.setOnClick(this.showHelp, this);
  }

  /** Which of the help texts. */
  setData(textId: number): void {
    // Read at the next tap; a view already open keeps its text.
    this.textId = textId;
  }

  private showHelp(): void {
    const position = toWorld(this.node, { x: 0, y: 0 });
    App.ViewManager.show(ViewId.HELP_VIEW, { type: this.textId, margin: MARGIN, position });
  }
}
