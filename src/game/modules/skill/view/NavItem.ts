// The game doesn't use this: it has `SkillNavItem`.

import type { Label } from '../../../../engine/components/Label';
import type { Node } from '../../../../engine/node/Node';
import { ItemBase } from '../../../component/base/ItemBase';
import type { ResSprite } from '../../../component/pictures/ResSprite';
import { Bundles } from '../../../utils/Bundles';
import { installedSkill } from '../model/installedSkill';
import { NavItemState, type SkillNavData } from '../model/NavTypes';

/** A plain form of `SkillNavItem`: the name of the place and the skill in it. */
export class NavItem extends ItemBase<SkillNavData> {
  nameLabel!: Label;
  lockMask!: Node;
  installIcon!: ResSprite;

  override UpdateItem(item: SkillNavData, index = 0): void {
    super.UpdateItem(item, index);
    const picture = installedSkill(item.data)?.icon;
    this.nameLabel.string = item.name ?? '';
    this.lockMask.active = item.state === NavItemState.Locked;
    this.installIcon.node.active = item.state === NavItemState.UnlockedInstalled;
    if (picture) this.installIcon.setSpriteFrame(Bundles.SKILL_ICON + picture);
    else this.installIcon.clear();
    this.UpdateSelectionUI();
  }
}
