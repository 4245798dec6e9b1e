/*
 * Shows a prize's picture on top of a ball whose look follows the player's level of drawing. The
 * owner hands in the picture through updateData, which redraws the ball too; from onLoad on, a
 * change of that level redraws it as well.
 */
import { CFG_SkillDrawLibLv } from '../../../../config/autoCFG/ConfigInterface';
import { CFG_PropId_Const as Prop } from '../../../../config/newCfg/core/CFG_PropId_Const';
import { ownNumber } from '../../../../manager/ownNumber';
import { BComponent } from '../../../component/base/BComponent';
import type { ResSprite } from '../../../component/pictures/ResSprite';
import { StringUtils } from '../../../utils/StringUtils';
import { DRAW_ATLAS } from './DrawStar';

/** A prize on the ring. */
export class DrawSkillItem extends BComponent {
  icon!: ResSprite;
  /** Below a skill: as fine as the level before the present one. */
  ball: ResSprite | null = null;

  /**
   * Without a ball there is nothing to keep up to date, so no listener is set.
   */
  protected override onLoad(): void {
    if (this.ball) this.listenOwn([Prop.SkillLibLv], this.updateBg);
  }

  updateData(picture: unknown): void {
    this.icon.setSpriteFrame(String(picture));
    this.updateBg();
  }

  private updateBg(): void {
    // The level counts from 1 and the list from 0: level 3 reads row 2, while levels 0 and 1 both
    // read row 0.
    const row = CFG_SkillDrawLibLv.getList()[Math.max(0, ownNumber(Prop.SkillLibLv) - 1)];
    if (row) this.ball?.setSpriteFrame(DRAW_ATLAS, `jncj_ball_${StringUtils.getIdStr(row.quality1)}`);
  }
}
