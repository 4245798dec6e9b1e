/*
 * Presents a look that was just gained, with its name, skill and a headline for its kind. The id
 * from the opening data leads to the look's row, and the kind then decides between the weapon
 * model and the hero. The flash is given whichever of the two was chosen.
 */
import { CFG_DressUpEx } from '../../../../config/newCfg/growth/CFG_DressUpEx';
import type { ViewData, ViewId } from '../../../../config/ViewConst';
import type { Label } from '../../../../engine/components/Label';
import { BaseView } from '../../../component/base/BaseView';
import type { QualityLabel } from '../../../component/texts/QualityLabel';
import type { WeaponModelCom } from '../../commonComp/heroes/dressUpModels';
import type { HeroCom } from '../../commonComp/heroes/HeroCom';
import type { Flash } from '../../commonComp/lights/Flash';
import { DressUpKind, kindOf } from '../model/looks';
import type { DressSkill } from './DressSkill';
import { showLook } from './showLook';

const HEADLINES: Readonly<Record<DressUpKind, string>> = {
  [DressUpKind.Hero]: '新皮肤!',
  [DressUpKind.Weapon]: '新皮肤!',
  [DressUpKind.HangIngs]: '新挂件!',
  [DressUpKind.Title]: '新称号!',
};

/** The player has a new look. A weapon is shown without a hero. */
export class DressUpPopup extends BaseView<ViewData[typeof ViewId.DRESSUP_GET_VIEW]> {
  qualityLab!: QualityLabel;
  heroCom!: HeroCom;
  flash!: Flash;
  weaponNode!: WeaponModelCom;
  skill!: DressSkill;
  tips!: Label;

  override shows = 'prizes' as const;

  protected override start(): void {
    const look = CFG_DressUpEx.getOrNull(this.viewData.data.id);
    // An id without a row leaves the view as it was laid out.
    if (!look) return;
    const kind = kindOf(look);
    this.qualityLab.setName(look.name, look.quality);
    // A look without a skill hides this part by itself, so the result is not needed.
    this.skill.setLook(look);
    this.tips.string = HEADLINES[kind];
    this.heroCom.node.active = kind !== DressUpKind.Weapon;
    // Neither model is waited for; the flash below starts regardless.
    if (kind === DressUpKind.Weapon) void this.weaponNode.initSp(look.id);
    else showLook(this.heroCom, look);
    this.flash.arrive(kind === DressUpKind.Weapon ? this.weaponNode.node : this.heroCom.node, this.qualityLab.node);
  }
}
