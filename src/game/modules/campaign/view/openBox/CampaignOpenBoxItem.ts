/*
 * Shows one kind of box from the values handed to setData and keeps no state of its own, so the
 * owner has to call it again after a change of count or choice.
 */
import type { Label } from '../../../../../engine/components/Label';
import type { Sprite } from '../../../../../engine/components/Sprite';
import type { Node } from '../../../../../engine/node/Node';
import { BComponent } from '../../../../component/base/BComponent';
import type { UIButton } from '../../../../component/buttons/UIButton';
import type { ResSprite } from '../../../../component/pictures/ResSprite';
import { Bundles } from '../../../../utils/Bundles';
import type { VoItemData } from '../../../bag/model/VoItemData';
import { showPicture } from '../../../commonComp/cells/showItem';

/**
 * Opacity out of 255, a little under half.
 */
const NONE_LEFT = 120;

/** One kind of treasure box, with how many of it the player has. */
export class CampaignOpenBoxItem extends BComponent {
  btn!: UIButton;
  frame!: Sprite;
  content!: Node;
  boxImg!: ResSprite;
  nameLab!: Label;
  countLab!: Label;
  redPoint!: Node;

  setData(box: VoItemData, count: number, isChosen: boolean): void {
    this.frame.picture = `${Bundles.KIT}/panel-card${isChosen ? '-selected' : ''}`;
    // A chosen kind stays fully opaque even at a count of 0; an empty kind that is not chosen is
    // dimmed.
    this.content.opacity = count > 0 || isChosen ? 255 : NONE_LEFT;
    showPicture(this.boxImg, box);
    this.nameLab.string = box.getName();
    this.countLab.string = `x${count}`;
    // The dot depends on the count alone, not on the choice.
    this.redPoint.active = count > 0;
  }
}
