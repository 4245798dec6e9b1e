/*
 * Fills and places the tip of a talent when it opens. PetTalentTipView takes the talent and the
 * position from the view data, draws the talent with the same cell that lists use, and works out
 * its attribute bonus and score for the given level.
 */
import { CFG_BuffType } from '../../../../config/autoCFG/ConfigInterface';
import { CFG_PetTalentEx } from '../../../../config/newCfg/growth/pets';
import { ComAttr } from '../../../../config/struct/ComAttr';
import type { DataOf, ViewId } from '../../../../config/ViewConst';
import type { Label } from '../../../../engine/components/Label';
import type { Node } from '../../../../engine/node/Node';
import { markup } from '../../../../engine/parts/markup';
import { BaseTip } from '../../../component/base/BaseTip';
import { BaseView } from '../../../component/base/BaseView';
import type { QualityLabel } from '../../../component/texts/QualityLabel';
import type { RichTextEx } from '../../../component/texts/RichTextEx';
import type { PetTalentCell } from './PetTalentCell';

/** What a talent does. */
export class PetTalentTipView extends BaseView<DataOf<typeof ViewId.PET_TALENT_TIP_VIEW>> {
  itemnode!: Node;
  cell!: PetTalentCell;
  nameLab!: QualityLabel;
  descLab!: RichTextEx;
  scoreLab!: Label;

  protected override onLoad(): void {
    const { TalentInfo: talent, margin, position } = this.viewData;
    const row = CFG_PetTalentEx.getOrNull(talent.id);
    // A talent without a row leaves the tip unfilled and unplaced.
    if (!row) return;
    this.cell.initView(talent);
    this.nameLab.setName(`${row.name2} ${talent.level}级`, row.quality);
    // Only the first attribute is described; if there is none, the text stays as it was.
    const [attr] = row.getAttrTransformByTalentLevel(talent.level);
    if (attr) {
      const value = ComAttr.formatValue(attr.type, attr.value);
      this.descLab.string = markup`${CFG_BuffType.getOrNull(attr.type)?.name ?? ''}<color=#30E57C>+${value}</color>`;
    }
    // Grows evenly with the level: a talent worth 12 points scores 120 at level 10.
    this.scoreLab.string = `评分：${row.point * talent.level}`;
    // Placed last, after the texts have been written.
    this.getComponent(BaseTip)?.initPosLR(this.itemnode, margin, position, undefined, true);
  }
}
