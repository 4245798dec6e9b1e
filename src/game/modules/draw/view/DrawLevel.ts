/*
 * Shows how far the player has come at drawing skills: level, progress to the next one, and the
 * look and certain quality that go with it. It fills itself on load and again whenever the number
 * of draws changes, reading everything afresh from the table and the player's numbers.
 */
import { CFG_SkillDrawLibLv } from '../../../../config/autoCFG/ConfigInterface';
import { CFG_PropId_Const as Prop } from '../../../../config/newCfg/core/CFG_PropId_Const';
import type { Label } from '../../../../engine/components/Label';
import type { ProgressBar } from '../../../../engine/components/ProgressBar';
import { ownNumber } from '../../../../manager/ownNumber';
import { BComponent } from '../../../component/base/BComponent';
import type { ResSprite } from '../../../component/pictures/ResSprite';
import { Bundles } from '../../../utils/Bundles';
import { StringUtils } from '../../../utils/StringUtils';
import { drawLevel } from '../model/drawLevel';
import { DRAW_ATLAS, type DrawStar } from './DrawStar';

/** Backdrops follow the stars in the same numbers. */
const FIRST_BACKDROP = 32;

/** Only skills have levels of drawing: the more one has drawn, the better they get. */
export class DrawLevel extends BComponent {
  backdrop!: ResSprite;
  star!: DrawStar;
  /** The quality that is certain. */
  word!: ResSprite;
  lvLab!: Label;
  expBar!: ProgressBar;
  expLab!: Label;

  protected override onLoad(): void {
    this.listenOwn([Prop.SkillDrawTimes], this.refresh);
    this.refresh();
  }

  private refresh(): void {
    const rows = CFG_SkillDrawLibLv.getList();
    const level = ownNumber(Prop.SkillLibLv);
    // Levels count from 0 and may pass the table. With 10 rows, level 9 shows Lv.10 with its
    // progress; level 10 still shows Lv.10, but with a full bar and no numbers.
    const isOver = level >= rows.length;
    const needed = rows[level]?.consume[0]?.count ?? 0;
    const experience = ownNumber(Prop.SkillLibExp);
    this.lvLab.string = `Lv.${Math.min(level + 1, rows.length)}`;
    // A row without a cost leaves the bar empty instead of dividing by zero.
    this.expBar.value = isOver ? 1 : needed ? Math.min(1, experience / needed) : 0;
    this.expLab.string = isOver ? '' : `${experience}/${needed}`;
    // Held within the table, unlike the level above, so past the end the last row's pictures stay.
    const row = rows[drawLevel()];
    if (!row) return;
    this.star.show(row.quality1);
    this.backdrop.setSpriteFrame(
      `${Bundles.SKILL_ACTIVITY}bg_jncj_${StringUtils.getIdStr(row.quality1 + FIRST_BACKDROP)}`,
    );
    this.word.setSpriteFrame(DRAW_ATLAS, `jncj_txt_${StringUtils.getIdStr(row.quality2)}`);
  }
}
