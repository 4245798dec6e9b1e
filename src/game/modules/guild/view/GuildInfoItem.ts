/*
 * Draws one row of the member list and opens the details of that member on a tap. Each update
 * fills the row from the member's data, with colours that depend on his position and on whether he
 * is away. The player's own row is marked and does not react to taps.
 */
import { App } from '../../../../App';
import { CFG_Scene } from '../../../../config/autoCFG/ConfigInterface';
import { CFG_GuildPosCfg } from '../../../../config/newCfg/guild/guild';
import { ViewId } from '../../../../config/ViewConst';
import type { Label } from '../../../../engine/components/Label';
import type { Node } from '../../../../engine/node/Node';
import { ItemBase } from '../../../component/base/ItemBase';
import type { UIButton } from '../../../component/buttons/UIButton';
import { ColorUtils } from '../../../utils/ColorUtils';
import { TimerUtil } from '../../../utils/TimerUtil';
import type { HeadItem } from '../../commonComp/heroes/HeadItem';
import { type GuildMemberVo, GuildPositionDef } from '../model/GuildData';

const POSITION_COLORS: Readonly<Record<number, number>> = {
  [GuildPositionDef.LEADER]: 0xfe7d22,
  [GuildPositionDef.VICE_LEADER]: 0xca80ef,
};
/**
 * Positions without a colour of their own, all but leader and vice leader, share this blue.
 */
export const colorOfPosition = (position: number): number => POSITION_COLORS[position] ?? 0x72b6e3;
const GREY = 0x909090;

/** Where he is now, or how long he has been away. */
function stateOf({ online, sceneId }: GuildMemberVo): string {
  const time = App.TimeManager;
  // Mind the sense of online: a truthy value means the member is away, and the time passed is
  // worked out from it. That time is divided by 1000 and rounded down, so 90500 becomes 90. With 0
  // he is here, and the name of his scene is shown, or nothing if the scene has no row.
  return online
    ? TimerUtil.getRelativeTime(Math.floor(time.getPassTimeBySerEnd(online) / 1000))
    : (CFG_Scene.getOrNull(sceneId)?.name ?? '');
}

/** A member of the guild. A tap on somebody else tells more, and what can be done about him. */
export class GuildInfoItem extends ItemBase<GuildMemberVo> {
  btn!: UIButton;
  head!: HeadItem;
  nameLab!: Label;
  positionLab!: Label;
  levelLab!: Label;
  contribLab!: Label;
  stateLab!: Label;
  own!: Node;

  protected override onLoad(): void {
    this.btn.setOnClick(this.onTap, this);
  }

  override UpdateItem(member: GuildMemberVo, index = 0): void {
    super.UpdateItem(member, index);
    const { info, position, contrib, online } = member;
    this.head.setInfo(info, true, false);
    this.nameLab.string = info?.name ?? '';
    this.positionLab.string = CFG_GuildPosCfg.getGuildPositionName(position);
    this.positionLab.node.color = colorOfPosition(position);
    this.levelLab.string = `${info?.lv ?? 0}`;
    this.contribLab.string = `${contrib}`;
    this.stateLab.string = stateOf(member);
    // Follows the same test as stateOf: grey goes with the time away, green with a scene's name.
    this.stateLab.node.color = online ? GREY : ColorUtils.GREEN;
    // isOwn looks at mData, not at the argument, so this relies on the call to super.UpdateItem at
    // the top.
    this.own.active = this.isOwn;
  }

  private get isOwn(): boolean {
    return this.mData?.playerId === App.acModel?.roleId;
  }

  private onTap(): void {
    // The test of mData is needed besides isOwn, because a row without data has nobody to show.
    if (this.mData && !this.isOwn) App.ViewManager.show(ViewId.GUILD_MEMBER_INFO_VIEW, { data: this.mData });
  }
}
