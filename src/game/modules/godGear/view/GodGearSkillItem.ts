import type { CFG_SoulGodSkill } from '../../../../config/autoCFG/ConfigInterface';
import type { Label } from '../../../../engine/components/Label';
import type { Sprite } from '../../../../engine/components/Sprite';
import { markup } from '../../../../engine/parts/markup';
import { ItemBase } from '../../../component/base/ItemBase';
import type { ResSprite } from '../../../component/pictures/ResSprite';
import type { RichTextEx } from '../../../component/texts/RichTextEx';
import { Bundles } from '../../../utils/Bundles';
import { CommonUtils } from '../../../utils/CommonUtils';
import { GodGearMgr } from '../model/GodGearMgr';

const model = GodGearMgr.instance;

/** A skill of the suit: what it does, and how many parts it takes. */
export class GodGearSkillItem extends ItemBase<CFG_SoulGodSkill> {
  iconRes!: ResSprite;
  /** Under the name. */
  plate!: Sprite;
  nameLabel!: Label;
  countLabel!: RichTextEx;
  lvLabel!: Label;
  descRText!: RichTextEx;

  override UpdateItem(row: CFG_SoulGodSkill, index = 0): void {
    super.UpdateItem(row, index);
    this.refreshItem(row.id);
  }

  /** `level`: as it was when it awoke. Without it the row says how far the suit is now. */
  refreshItem(skill: number, level = 0): void {
    const need = model.getSuitNeedCount(skill);
    const count = level ? need : Math.min(need, model.getGodGearActiveCount());
    this.tell(skill, level || Math.max(1, model.getSkillLv(skill)), `taozhuangjinengming_${skill}`);
    this.countLabel.string = markup`<color=${count >= need ? '#30e57c' : '#fb5762'}>（${count}/${need}）</color>`;
    CommonUtils.setNodeSpriteGray(this.iconRes.node, count < need);
  }

  /** What it is from the start, for somebody who may have no part yet. */
  introduce(skill: number): void {
    this.tell(skill, 1, `jiesuotiaojian_${skill}`);
    const need = model.getSuitNeedCount(skill);
    this.countLabel.string = markup`<outline color=#000000 width=2>穿戴<color=#eed757>${need}</color>件灵魂神装</outline>`;
  }

  private tell(skill: number, level: number, plate: string): void {
    this.plate.picture = `${Bundles.GOD_GEAR}godGear2/box_lhsz_${plate}`;
    this.nameLabel.string = model.getSkillCfg(skill)?.name ?? '';
    this.lvLabel.string = `${level}级`;
    this.descRText.string = model.getSkillDesc(skill, level);
    this.iconRes.setSpriteFrame(model.getSkillIcon(skill));
  }
}
