/*
 * Draws one team of the join list: its captain, the other members, the target and the level
 * limits, and lets the player apply. Whether his level fits is worked out in one getter, which
 * decides the colour of the range, the grey of the button and the check on a click. Applying only
 * sends a request; the row changes when TeamJoinView redraws.
 */
import { App } from '../../../../App';
import type { Label } from '../../../../engine/components/Label';
import type { Node } from '../../../../engine/node/Node';
import { ItemBase } from '../../../component/base/ItemBase';
import type { UIButton } from '../../../component/buttons/UIButton';
import type { ResSprite } from '../../../component/pictures/ResSprite';
import { Team20 } from '../../../net/protocol/Team20';
import { ColorUtils } from '../../../utils/ColorUtils';
import { CommonUtils } from '../../../utils/CommonUtils';
import type { EmblemCom } from '../../commonComp/heroes/EmblemCom';
import type { HeadItem } from '../../commonComp/heroes/HeadItem';
import { TeamManager, type TeamSummary } from '../model/TeamManager';

/** Of targets. */
const PICTURES = ['txt_zd_zuduimubiao_001', 'txt_zd_zuduimubiao_004', 'txt_zd_zuduimubiao_005'] as const;

/** A team that the player could join: who leads it, who is there, and whom it wants. */
export class TeamJoinItem extends ItemBase<TeamSummary> {
  captain!: HeadItem;
  nameLab!: Label;
  emblem!: EmblemCom;
  /** The places of the others, and what shows that one is free. */
  members: HeadItem[] = [];
  free: Node[] = [];
  target!: ResSprite;
  /** Says what no picture shows. */
  targetLab!: Label;
  levelLab!: Label;
  rangeLab!: Label;
  btnApply!: UIButton;
  applyLab!: Label;

  protected override onLoad(): void {
    this.btnApply.setOnClick(this.apply, this);
  }

  override UpdateItem(team: TeamSummary, index = 0): void {
    super.UpdateItem(team, index);
    const { aid, list, target, sub_target, level_min, level_max, apply } = team;
    // The team's aid is that of its captain. If he isn't in the list, the head and the emblem are
    // hidden and the name is empty.
    const captain = list.find((one) => one.aid === aid);
    this.captain.node.active = !!captain;
    this.captain.setInfo(captain, false, true, true);
    this.nameLab.string = captain?.name ?? '';
    this.emblem.node.active = (captain?.emblemLv ?? 0) > 0;
    this.emblem.setData(captain?.emblemLv ?? 0);
    // Compared by object, not by aid. Without a captain nobody is left out.
    const others = list.filter((one) => one !== captain);
    this.members.forEach((head, i) => {
      head.node.active = !!others[i];
      head.setInfo(others[i], false);
      // Each head shares its index with a free marker, so both arrays need the same length and
      // order. With one other member, head 0 shows and the markers from 1 on do.
      this.free[i]!.active = !others[i];
    });

    // Targets 0, 1 and 2 have a picture. Target 3 finds none, so the sprite is hidden and the name
    // is written instead.
    const picture = PICTURES[target];
    this.target.node.active = !!picture;
    if (picture) this.target.setSpriteFrame('ui/team/team', picture);
    this.targetLab.string = picture ? '' : TeamManager.instance.getTeamTargetName(target, sub_target);
    const isLimited = level_min > 0 || level_max > 0;
    this.levelLab.string = isLimited ? '等级限制' : '';
    this.rangeLab.string = isLimited ? `${level_min}-${level_max}` : '';
    // isFitting works from mData, not from the argument, so super.UpdateItem has to come first.
    this.rangeLab.node.color = this.isFitting ? ColorUtils.WHITE : ColorUtils.RED;
    this.applyLab.string = apply ? '已申请' : '申请';
    CommonUtils.setNodeSpriteGray(this.btnApply.node, !!apply || !this.isFitting);
  }

  private get isFitting(): boolean {
    const { level_min = 0, level_max = 0 } = this.mData ?? {};
    const level = App.acModel?.lv ?? 0;
    // With both limits at 0 everybody fits. For 10 to 50, both ends included, level 50 fits and
    // level 51 doesn't.
    return (level_min <= 0 && level_max <= 0) || (level >= level_min && level <= level_max);
  }

  private apply(): void {
    const team = this.mData;
    if (!team) return;
    // Asked first, so a team already applied to gives this tip even if the level doesn't fit.
    if (team.apply) App.showTip('该队伍已申请');
    else if (team.level_max > 0 && !this.isFitting) App.showTip('入队等级不在限制范围内');
    else Team20.sendApplyTeam([team.id]);
  }
}
