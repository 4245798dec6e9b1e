import type { Label } from '../../../engine/components/Label';
import { viewOf } from '../../../manager/views/View';
import type { HelpBtn } from '../buttons/HelpBtn';
import type { UIButton } from '../buttons/UIButton';
import { ResSprite } from '../pictures/ResSprite';
import { BComponent } from './BComponent';

const ATLAS = 'ui/common/common';
/** Of the plate before and after the title. */
const PLATE_ENDS = 164;
const HELP_OVERLAP = 10;

/** The bar at the top of full screens: the way back, the title and the help. */
export class CloseNode extends BComponent {
  /** Behind the title, as wide as that needs. */
  plate!: ResSprite;
  nameLab!: Label;
  helpBtn!: HelpBtn;
  closeBtn!: UIButton;

  protected override onLoad(): void {
    this.closeBtn.setOnClick(this.closeView, this);
  }

  /** Without a text to show, there is no help button. A picture that isn't named stays. */
  setInfo(title: string, helpId: number, background?: string, closeButton?: string, helpButton?: string): void {
    this.helpBtn.node.active = !!helpId;
    if (helpId) this.helpBtn.setData(helpId);
    this.nameLab.string = title;
    const { node: plate } = this.plate;
    plate.width = this.nameLab.node.width + PLATE_ENDS;
    this.helpBtn.node.x = plate.x + plate.width - HELP_OVERLAP;
    if (background) this.plate.setSpriteFrame(ATLAS, background);
    if (closeButton) show(this.closeBtn.node.children[0]!, closeButton);
    if (helpButton) show(this.helpBtn.node, helpButton);
  }

  private closeView(): void {
    const view = this.node.parent && viewOf(this.node.parent);
    view?.close();
  }
}

function show(node: BComponent['node'], picture: string): void {
  (node.getComponent(ResSprite) ?? node.addComponent(ResSprite)).setSpriteFrame(ATLAS, picture);
}
