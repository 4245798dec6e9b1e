import type { Label } from '../../../../../engine/components/Label';
import type { Node } from '../../../../../engine/node/Node';
import { UIButton } from '../../../../component/buttons/UIButton';
import type { ResSprite } from '../../../../component/pictures/ResSprite';

/** A vein of gems that the player can choose. */
export class BaoshiDrawItem extends UIButton {
  lbName!: Label;
  icon!: ResSprite;
  dot!: Node;
}
