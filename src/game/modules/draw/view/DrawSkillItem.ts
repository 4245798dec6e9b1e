import { BComponent } from '../../../component/base/BComponent';
import type { ResSprite } from '../../../component/pictures/ResSprite';

/** A prize on the ring. */
export class DrawSkillItem extends BComponent {
  icon!: ResSprite;

  updateData(picture: unknown): void {
    this.icon.setSpriteFrame(String(picture));
  }
}
