/*
 * Fills and places the shared part of the tips about pets. A subclass gathers the facts about a
 * pet, real or imagined, and passes them to showPet, which does the rest in one go. The view's
 * data itself needs to hold just where the tip is to stand.
 */
import type { CFG_PetConfig } from '../../../../config/autoCFG/ConfigInterface';
import type { AttrList } from '../../../../config/struct/cells';
import type { Label } from '../../../../engine/components/Label';
import { Layout } from '../../../../engine/components/Layout';
import type { Node } from '../../../../engine/node/Node';
import type { Point } from '../../../../engine/node/space';
import { ViewUtil } from '../../../../framework/utils/ViewUtil';
import { BaseTip } from '../../../component/base/BaseTip';
import { BaseView } from '../../../component/base/BaseView';
import type { ResSprite } from '../../../component/pictures/ResSprite';
import type { QualityLabel } from '../../../component/texts/QualityLabel';
import { ColorUtils } from '../../../utils/ColorUtils';
import type { AttrCell } from '../../commonComp/attributes/AttrCell';
import { showHeadGrade } from '../../commonComp/cells/showItem';
import { appearLater, SMALL_TIP_SECONDS, sizeWithGap } from '../../commonComp/notices/settleTip';
import type { PetTalent } from '../model/PetDataManager';
import type { PetSkill, PetSkillCell } from './PetSkillCell';
import type { PetTalentCell } from './PetTalentCell';
import { showKind, showPetElement } from './petLooks';

/**
 * Every tip's data must carry these two, whatever else it holds, for showPet reads them to place
 * the window.
 */
interface Beside {
  readonly margin: number;
  readonly position: Point;
}
interface PetFacts {
  readonly kind: CFG_PetConfig;
  readonly level: number;
  readonly star: number;
  readonly attrs: AttrList;
  readonly skills: readonly PetSkill[];
  readonly talents: readonly PetTalent[];
}

/** What all tips of pets tell. */
export abstract class PetAttrBaseView<Data extends Beside> extends BaseView<Data> {
  itemnode!: Node;
  frameImg!: ResSprite;
  iconImg!: ResSprite;
  qualityBg!: ResSprite;
  nameLab!: QualityLabel;
  qualityLab!: QualityLabel;
  typeLab!: Label;
  element!: ResSprite;
  starLab!: Label;
  /**
   * The number of cells laid out is the limit: attributes, skills or talents beyond it aren't
   * shown.
   */
  attrs: AttrCell[] = [];
  skills: PetSkillCell[] = [];
  talents: PetTalentCell[] = [];
  /** Hidden without talents. */
  talentNode!: Node;

  /**
   * Call it when the view's parts and data are in place. The contents come first, then the layout,
   * then the position, as each depends on the one before.
   */
  protected showPet({ kind, level, star, attrs, skills, talents }: PetFacts): void {
    this.nameLab.setName(`${kind.name}${level}级`, kind.quality);
    this.qualityLab.setName(ColorUtils.getQualityName(kind.quality), kind.quality);
    showHeadGrade(this.qualityBg, kind.quality);
    showKind(this.frameImg, this.iconImg, kind);
    showPetElement(this.element, kind);
    this.typeLab.string = kind.pet_setting;
    this.starLab.string = `${star}`;
    // A row without an attribute is hidden, so the layout can close the gap.
    this.attrs.forEach((row, i) => {
      const attr = attrs[i];
      row.node.active = !!attr;
      if (attr) row.UpdateItem(attr);
    });
    // Skill cells aren't hidden here; one without a skill is given null and decides for itself how
    // to look.
    this.skills.forEach((cell, i) => cell.setData(skills[i] ?? null));
    // Talents of level 0 are dropped before the cells are dealt out, so no hole remains: levels 3,
    // 0 and 1 fill the first two cells, and a third is hidden.
    const known = talents.filter((talent) => talent.level > 0);
    this.talentNode.active = known.length > 0;
    this.talents.forEach((cell, i) => {
      const talent = known[i];
      cell.node.active = !!talent;
      if (talent) cell.initView(talent);
    });
    // Rows have just been hidden or shown, so the layout is refreshed before the position is
    // worked out from the node's size.
    ViewUtil.refreshLayout(this.itemnode.getComponent(Layout));
    const { margin, position } = this.viewData;
    this.getComponent(BaseTip)?.initPosLR(this.itemnode, margin, position, sizeWithGap(this.itemnode));
    appearLater(this, [this.itemnode], SMALL_TIP_SECONDS);
  }
}
