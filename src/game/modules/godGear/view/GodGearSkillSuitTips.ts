import { PlainView } from '../../../component/base/BaseView';
import { CommonUtils } from '../../../utils/CommonUtils';
import { GodGearMgr } from '../model/GodGearMgr';
import type { GodGearSkillItem } from './GodGearSkillItem';

type Opening = { readonly skillId?: number } | undefined;
declare module '../../../../config/ViewConst' {
  interface ViewData {
    [ViewId.GOD_GEAR_SKILL_SUIT_TIPS]: Opening;
  }
}

/** A skill of the suit: the one for all parts, if nothing else is asked for. */
export class GodGearSkillSuitTips extends PlainView<Opening> {
  skill!: GodGearSkillItem;

  protected override start(): void {
    this.skill.refreshItem(this.viewData?.skillId || GodGearMgr.instance.getLastSkillId());
    CommonUtils.setNodeSpriteGray(this.skill.iconRes.node, false); // it's a preview, whether it is awake or not
  }
}
