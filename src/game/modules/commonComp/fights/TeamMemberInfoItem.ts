/*
 * Shows one member of the party in a row and opens a card about him when his head is tapped.
 * `setData` draws the row and keeps the member, and the tap reads him from there, so the card is
 * about whoever was set last. The file also declares what data that card's view takes, so that the
 * call which opens it is type-checked.
 */
import { App } from '../../../../App';
import { ViewId } from '../../../../config/ViewConst';
import type { Label } from '../../../../engine/components/Label';
import type { ProgressBar } from '../../../../engine/components/ProgressBar';
import { type Point, toWorld } from '../../../../engine/node/space';
import { setEffect } from '../../../../engine/parts/effects';
import { neighbours } from '../../../../neighbours';
import { BComponent } from '../../../component/base/BComponent';
import type { TeamMember } from '../../team/team';
import type { HeadItem } from '../heroes/HeadItem';

/**
 * Adds an entry to an interface of another module, by declaration merging.
 */
declare module '../../../../config/ViewConst' {
  interface ViewData {
    [ViewId.TEAM_MEMBER_INFO_VIEW]: MemberCard;
  }
}
interface MemberCard {
  readonly data: NonNullable<TeamMember['info']>;
  readonly isFriend: boolean;
  readonly isLeader: boolean;
  readonly isSelf: boolean;
  readonly guildName: string;
  /** The card keeps this far from the place. */
  readonly margin: number;
  readonly position: Point;
}

/**
 * Added to the width of the head, so the card keeps clear of it.
 */
const MARGIN = 260;
const BELOW = 200;

/** A companion: how he fares, and a tap on his head tells more. */
export class TeamMemberInfoItem extends BComponent {
  playerName!: Label;
  state!: Label;
  head!: HeadItem;
  hpBar!: ProgressBar;
  private data: TeamMember | null = null;

  protected override onLoad(): void {
    this.head.setClickCallback(() => this.onHead());
  }

  setData(member: TeamMember): void {
    // Kept even without `info`; a tap then does nothing, since `onHead` asks for it again.
    this.data = member;
    const { info, cap, hpRate, offline_time } = member;
    const isOffline = offline_time > 0;
    // The row keeps its former look if there is nothing to show.
    if (!info) return;
    this.playerName.string = info.name;
    this.head.setInfo(info, true, true, cap === 1);
    // Being offline comes first: an offline member with no health reads as offline, not as
    // reviving.
    this.state.string = isOffline ? '离线中' : hpRate > 0 ? '' : '复活中';
    // The rate is in percent, the bar goes from 0 to 1: 45 becomes 0.45.
    this.hpBar.value = hpRate / 100;
    for (const node of [this.head.node, this.hpBar.node]) setEffect(node, { grey: isOffline ? 255 : 0 });
  }

  private onHead(): void {
    const { node } = this.head;
    const info = this.data?.info;
    // The player's own model is needed as well, to tell whether the card is about himself.
    if (!info || !App.acModel) return;
    App.ViewManager.show(ViewId.TEAM_MEMBER_INFO_VIEW, {
      data: info,
      isFriend: false,
      isLeader: neighbours.TeamManager.isLeader,
      isSelf: info.aid === App.acModel.roleId,
      guildName: info.guild || '暂无公会',
      margin: node.width + MARGIN,
      position: toWorld(node, { x: 0, y: -BELOW }),
    });
  }
}
