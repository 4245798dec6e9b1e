import { CFG_Monster_Int } from '../../../../config/autoCFG/ConfigInterface';
import { BComponent } from '../../../component/base/BComponent';
import type { ResSprite } from '../../../component/pictures/ResSprite';
import { Bundles } from '../../../utils/Bundles';
import { CommonUtils } from '../../../utils/CommonUtils';

/** The face of a monster; grey while it is dead. */
export class MonsterFace extends BComponent {
  icon!: ResSprite;

  /** `monster` is the id of its row. */
  show(monster: number, isDead = false): void {
    const row = CFG_Monster_Int.getOrNull(monster);
    if (row) this.icon.setSpriteFrame(Bundles.MONSTER + row.icon);
    CommonUtils.setNodeSpriteGray(this.node, isDead);
  }
}
