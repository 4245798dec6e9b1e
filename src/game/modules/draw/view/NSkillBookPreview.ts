/*
 * Shows the chances of each quality in two views that share one kind of row. The first compares
 * the player's present level of drawing with the next and shows the experience on the way there;
 * the second celebrates a level just reached. Both ask the model for the level and for the odds
 * when they start and don't refresh afterwards, so they show the state at opening.
 */
import { CFG_SkillDrawLibLv } from '../../../../config/autoCFG/ConfigInterface';
import { CFG_PropId_Const as Prop } from '../../../../config/newCfg/core/CFG_PropId_Const';
import type { Label } from '../../../../engine/components/Label';
import type { ProgressBar } from '../../../../engine/components/ProgressBar';
import type { Sprite } from '../../../../engine/components/Sprite';
import type { Node } from '../../../../engine/node/Node';
import type { VirtualViewList } from '../../../../framework/game/VirtualList/VirtualViewList';
import { ownNumber } from '../../../../manager/ownNumber';
import { PlainView } from '../../../component/base/BaseView';
import { ItemBase } from '../../../component/base/ItemBase';
import { land, slideIn } from '../../../component/pictures/blow';
import type { QualityLabel } from '../../../component/texts/QualityLabel';
import type { RichTextEx } from '../../../component/texts/RichTextEx';
import { ColorUtils } from '../../../utils/ColorUtils';
import { StringUtils } from '../../../utils/StringUtils';
import { drawLevel, type Odds, oddsOf, risenOdds } from '../model/drawLevel';
import { DRAW_ATLAS } from './DrawStar';

/**
 * Added to the quality to get the number of the badge: quality 4 takes picture 15, or 35 in rows
 * that have a mark for risen chances.
 */
const [BADGES, LIT_BADGES] = [11, 31];
const rowPicture = (number: number): string => `${DRAW_ATLAS}/box_jncj_${StringUtils.getIdStr(number)}`;

/** The chance of a quality, now and after a step. */
export class NSkillBookPreviewCell extends ItemBase<Odds> {
  ground!: Sprite;
  badge!: Sprite;
  nameLab!: QualityLabel;
  nowLab!: Label;
  nextLab!: Label;
  /** Of a new level: on qualities that have become more likely. */
  rise: Node | null = null;

  override UpdateItem(odds: Odds, index = 0): void {
    super.UpdateItem(odds, index);
    const { quality, now, next } = odds;
    this.ground.picture = rowPicture(quality + 1);
    this.badge.picture = rowPicture(quality + (this.rise ? LIT_BADGES : BADGES));
    this.nameLab.setName(ColorUtils.getQualityName(quality), quality);
    this.nowLab.string = `${now}%`;
    this.nextLab.string = next === null ? '' : `${next}%`;
    // A chance that stays at 5 gets no mark, one that goes from 5 to 6 does. No next value counts
    // as 0 and so never as a rise.
    if (this.rise) this.rise.active = (next ?? 0) > now;
  }
}

/** How likely each quality is, at the player's level of drawing and at the next one. */
export class NSkillBookPreview extends PlainView {
  nowLv!: Label;
  nextLv!: Label;
  descLab!: RichTextEx;
  nextDescLab!: RichTextEx;
  /** The step to the next level, or the mark of the last one. */
  next!: Node;
  last!: Node;
  bar!: ProgressBar;
  expLab!: Label;
  list!: VirtualViewList<Odds>;
  override showMask = true;
  override canClickBgClose = true;

  protected override start(): void {
    const level = drawLevel();
    // The level counts from 0 here, as an index into the table: level 2 takes rows 2 and 3 and is
    // shown as "LV.3" and "LV.4". On the last row there is no next one.
    const [row, next] = CFG_SkillDrawLibLv.getList().slice(level);
    const hasNext = !!next;
    const experience = ownNumber(Prop.SkillLibExp);
    const needed = row?.consume[0]?.count ?? 0;
    this.nowLv.string = `LV.${level + 1}`;
    this.nextLv.string = `LV.${level + 2}`;
    this.next.active = hasNext;
    this.last.active = !hasNext;
    this.descLab.string = row?.desc1 ?? '';
    this.nextDescLab.string = next?.desc1 ?? '';
    // With 30 of 40 the bar stands at 0.75, and surplus experience stops at 1. The last level, or
    // a step without a price, shows a full bar, which also avoids a division by 0.
    this.bar.value = hasNext && needed ? Math.min(1, experience / needed) : 1;
    this.expLab.string = hasNext ? `${experience}/${needed}` : '';
    this.list.ShowData(oddsOf(level));
  }
}

/** The player has become better at drawing: what is more likely now. */
export class NSkillUpPreview extends PlainView {
  nowLv!: Label;
  nextLv!: Label;
  list!: VirtualViewList<Odds>;
  override showMask = true;
  override maskOpacity = 217;
  override canClickBgClose = true;

  protected override start(): void {
    // This is already the new level, still counted from 0. Level 2 therefore shows "LV.2" as the
    // old and "LV.3" as the new one, one less than in the view above.
    const level = drawLevel();
    this.nowLv.string = `LV.${level}`;
    this.nextLv.string = `LV.${level + 1}`;
    this.list.ShowData(risenOdds(level));
    land(this.nextLv.node);
    slideIn(this.list.node);
  }
}
