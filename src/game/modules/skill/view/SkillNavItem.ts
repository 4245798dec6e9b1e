import { ConditionStd } from '../../../../config/struct/ConditionStd';
import type { Label } from '../../../../engine/components/Label';
import type { Node } from '../../../../engine/node/Node';
import { ItemBase } from '../../../component/base/ItemBase';
import type { ResSprite } from '../../../component/pictures/ResSprite';
import { Bundles } from '../../../utils/Bundles';
import { showElement } from '../../commonComp/skills/skillPictures';
import { installedSkill } from '../model/installedSkill';
import { NavItemState, type SkillNavData } from '../model/NavTypes';

/** Before the picture of the first kind of place. */
const PICTURES = 38;
/** Its skills may work in the secret realm only. */
const REALM = 4;
const RED_POINT = 'SKILL_ASSEMBLE';
/** The red dots count the places by their id, and the second and third stand the other way round. */
const RED_PARAMS = [0, 2, 1];

/** A place for a skill: the skill in it, a plus while it is empty, or what opens it. */
export class SkillNavItem extends ItemBase<SkillNavData> {
  typeImg!: ResSprite;
  typeIcon!: ResSprite;
  nameLab!: Label;
  /** What opens it. */
  lockDesc!: Label;
  installIcon!: ResSprite;
  addImg!: Node;
  lock!: Node;
  bg1!: Node;
  bg2!: Node;
  lab!: Node;

  override UpdateItem(item: SkillNavData, index = 0): void {
    super.UpdateItem(item, index);
    const { state, type } = item;
    const isInstalled = state === NavItemState.UnlockedInstalled;
    const isLocked = state === NavItemState.Locked;
    this.nameLab.string = item.name ?? '';
    this.lockDesc.string = isLocked ? ConditionStd.getName(item.conds.condition) : '';
    this.installIcon.node.active = isInstalled;
    this.typeIcon.node.active = isInstalled;
    this.addImg.active = state === NavItemState.UnlockedNotInstalled;
    this.lock.active = isLocked;
    if (isInstalled) this.showSkill(item);
    this.typeImg.setSpriteFrame(Bundles.KIT, `icon_common_0${PICTURES + type}`);
    this.bg1.active = type !== REALM;
    this.bg2.active = type === REALM;
    this.lab.active = type === REALM;
    this.UpdateSelectionUI();
    this.updataRedPoint();
  }

  private showSkill({ data }: SkillNavData): void {
    const skill = installedSkill(data);
    const picture = skill?.icon;
    if (!skill || !picture) {
      this.typeIcon.clear();
      return this.installIcon.clear();
    }
    showElement(this.typeIcon, skill.attsType);
    this.installIcon.setSpriteFrame(Bundles.SKILL_ICON + picture);
  }

  updataRedPoint(): void {
    const { index } = this.mData!;
    this.changeRedPoint(RED_POINT, RED_PARAMS[index] ?? index);
  }
}
