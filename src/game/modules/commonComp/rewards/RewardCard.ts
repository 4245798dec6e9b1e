import type { RewardEntry } from '../../../../config/struct/cells';
import type { Label } from '../../../../engine/components/Label';
import type { Node } from '../../../../engine/node/Node';
import { ItemBase } from '../../../component/base/ItemBase';
import type { UIButton } from '../../../component/buttons/UIButton';
import type { ResSprite } from '../../../component/pictures/ResSprite';
import type { VoItemData } from '../../bag/model/VoItemData';
import { type AssetComp, PLAIN } from '../prices/AssetComp';

/** A reward that one can have only once, as a card. What the player has already turns into fragments, and the card says so. */
export class RewardCard extends ItemBase<VoItemData> {
  Btn!: UIButton;
  tipsBg!: ResSprite;
  imag!: ResSprite;
  typeIcon!: ResSprite;
  nameLab!: Label;
  /** Over the card of what the player has. */
  maskNode!: Node;
  awCell!: AssetComp;

  protected override onLoad(): void {
    this.Btn.setOnClick(this.showTip, this);
  }

  protected showOwned(isOwned: boolean, fragments: RewardEntry | undefined): void {
    this.maskNode.active = isOwned;
    if (isOwned && fragments) this.awCell.setData(fragments, PLAIN);
  }

  /** What a tap tells about it. */
  protected showTip(): void {}
}
