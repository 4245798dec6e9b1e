/*
 * Fills one list cell from a BookSkill, for two lists that isBook tells apart. UpdateItem takes
 * the configured row, the form to show and the player's own copy, hands picture, quality and stars
 * to the card, and then sets the marks around it. isBook has to be set before UpdateItem runs,
 * because it decides whether awards are looked up and which upgrade test is used. Parts that exist
 * in one list only stay null in the other.
 */
import { App } from '../../../../App';
import { CFG_HeadIcon, CFG_SkillActAward } from '../../../../config/autoCFG/ConfigInterface';
import { CFG_SkillLevel } from '../../../../config/newCfg/skills/CFG_SkillLevel';
import type { Label } from '../../../../engine/components/Label';
import type { Node } from '../../../../engine/node/Node';
import { setEffect } from '../../../../engine/parts/effects';
import { GlobalFunc } from '../../../../manager/GlobalFunc';
import { ItemBase } from '../../../component/base/ItemBase';
import type { ResSprite } from '../../../component/pictures/ResSprite';
import { Bundles } from '../../../utils/Bundles';
import { ColorUtils } from '../../../utils/ColorUtils';
import { show, write } from '../../commonComp/cells/cellParts';
import { showFrame, showPicture } from '../../commonComp/cells/showItem';
import type { SkillCard } from '../../commonComp/skills/SkillCard';
import { SkillInfoManager } from '../model/SkillInfoManager';
import type { BookSkill } from '../model/skillRows';

/** A skill in the lists of the bar and of the book. Marks say what a tap does. */
export class SkillItem extends ItemBase<BookSkill> {
  /** The book shows levels, the bar stars that can be had. */
  isBook = false;
  card!: SkillCard;
  /** In the book. */
  lvLab: Label | null = null;
  isWear!: Node;
  upLv!: Node;
  upQuality!: Node;
  /** In the book: what waits for who has found the skill. */
  award: Node | null = null;
  awardFrame: ResSprite | null = null;
  awardIcon: ResSprite | null = null;
  awardNum: Label | null = null;
  /** "Recommended", in the list for the bar, and for whom. */
  tjNode: Node | null = null;
  tjIcon: ResSprite | null = null;

  override UpdateItem(skill: BookSkill, index = 0): void {
    super.UpdateItem(skill, index);
    this.node.name = `skillItem${index}`;
    const { row, shown, own, isRecommended } = skill;
    // The higher of the two qualities counts: an old 3 and a present 4 give 4. A skill that isn't
    // owned is drawn with quality 1.
    const quality = own ? Math.max(own.skillOldQuality, own.skillQuality) : 1;
    const waits = this.isBook && SkillInfoManager.instance.getSkillCanAward(row.id);
    this.card.show({ icon: shown.icon, name: shown.name, attsType: row.attsType }, quality, own?.skillStar);
    // Only an owned skill without a waiting award gets its full colours. One that isn't owned, or
    // whose award waits, has a grey face.
    setEffect(this.card.face, { grey: own && !waits ? 0 : 255 });
    if (!own) this.card.nameLab.node.color = ColorUtils.GRAY2;
    write(this.lvLab, `LV.${own?.skillLv ?? 0}`);
    show(this.isWear, !!own?.skillGrid);
    show(this.award, waits);
    if (waits) this.showAward(row.id);
    show(this.tjNode, isRecommended);
    const head = CFG_HeadIcon.getOrNull(App.acModel?.getHeroId() ?? 0);
    if (head) this.tjIcon?.setSpriteFrame(Bundles.ITEM + head.icon);
    show(this.upQuality, this.isBook && !!own?.skillMaxQuality);
    // The book tests for the next level, the bar for the next star.
    show(this.upLv, this.isBook ? CFG_SkillLevel.upLvIsEnough(own, row.attsType) : CFG_SkillLevel.upStarIsEnough(own));
    this.UpdateSelectionUI();
  }

  private showAward(skill: number): void {
    // Only the first award of the row is drawn. Without a row, or with an empty list, the method
    // ends early and the award's parts keep what they had.
    const [award] = CFG_SkillActAward.getOrNull(skill)?.type ?? [];
    const item = award && GlobalFunc.parseItem(award.id, award.type, award.count);
    if (!item) return;
    showFrame(this.awardFrame, item.getQuality());
    showPicture(this.awardIcon, item);
    write(this.awardNum, `${item.count}`);
  }
}
