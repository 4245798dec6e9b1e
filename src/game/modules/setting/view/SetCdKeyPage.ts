/*
 * Sends the typed code to the server, or asks for one if the field is empty. The picture over the
 * field follows its state through three editing events.
 */
import { App } from '../../../../App';
import type { EditBox } from '../../../../engine/components/EditBox';
import type { Node } from '../../../../engine/node/Node';
import { BasePage } from '../../../component/base/BasePage';
import type { UIButton } from '../../../component/buttons/UIButton';
import { Misc15 } from '../../../net/protocol/Misc15';

/** Gift codes. What is in them comes by mail. */
export class SetCdKeyPage extends BasePage {
  keyEditBox!: EditBox;
  /** Decorates the empty field. */
  imgNode!: Node;
  btn!: UIButton;

  protected override onLoad(): void {
    this.btn.setOnClick(this.redeem, this);
    for (const event of ['editingBegan', 'editingEnded', 'typed'] as const)
      this.keyEditBox.node.on(event, () => this.decorate(), this);
    // No event has come yet, so the first state is set by hand.
    this.decorate();
  }

  private decorate(): void {
    const { isEditing, string } = this.keyEditBox;
    // Both conditions count: the picture goes when editing begins, before a character is typed,
    // and comes back only if the field is left empty.
    this.imgNode.active = !isEditing && !string;
  }

  private redeem(): void {
    const { string } = this.keyEditBox;
    if (string) Misc15.sendCdKey(string);
    else App.showTip('请输入兑换码');
  }
}
