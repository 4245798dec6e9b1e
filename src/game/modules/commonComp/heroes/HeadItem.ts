/*
 * Shows a head and a level from either of two sources: a brief from the server through `setInfo`,
 * or a live model through `setInfoByModel`. Both end in `setData`, which passes on to
 * `updateContent`. Only the model is followed afterwards, by events that redraw it with the flags
 * used last. Only the brief makes the head answer a tap, since `onClickHead` needs its `data`.
 */
import { App } from '../../../../App';
import { dynEvent, GameEvent } from '../../../../config/GameEvent';
import { CFG_PropId_Const as Prop } from '../../../../config/newCfg/core/CFG_PropId_Const';
import { ViewId } from '../../../../config/ViewConst';
import type { Label } from '../../../../engine/components/Label';
import type { Node } from '../../../../engine/node/Node';
import { toWorld } from '../../../../engine/node/space';
import { neighbours } from '../../../../neighbours';
import { BComponent } from '../../../component/base/BComponent';
import { UIButton } from '../../../component/buttons/UIButton';
import type { ResSprite } from '../../../component/pictures/ResSprite';
import type { ActorPropertyModel } from '../../../data/ActorPropertyModel';
import { Bundles } from '../../../utils/Bundles';
import { CommonUtils } from '../../../utils/CommonUtils';
import { StringUtils } from '../../../utils/StringUtils';
import type { TeamMember } from '../../team/team';

/** What the server tells of a player in short. */
export type Brief = NonNullable<TeamMember['info']>;
/**
 * Added to the width of the button, so that the card keeps clear of the head: a button 100 wide
 * gives a margin of 120.
 */
const BESIDE = 20;

/** The head of a player, with his level. A tap on that of somebody else tells more about him. */
export class HeadItem extends BComponent {
  bg: Node | null = null;
  frame: Node | null = null;
  icon!: ResSprite;
  /** On a badge of its own. */
  lv: Label | null = null;
  leaderFlag: Node | null = null;
  btn: UIButton | null = null;
  private acModel: ActorPropertyModel | null = null;
  private data: Brief | null = null;
  private showLv = true;
  private isLeader = false;
  private canClick = false;
  private onTap: ((player: Brief) => void) | null = null;

  protected override onLoad(): void {
    // A button that is already set or sits on the node is used; otherwise the node gets one, so a
    // head needs none of its own.
    this.btn ??= this.node.getComponent(UIButton) ?? this.node.addComponent(UIButton);
    this.btn.setOnClick(this.onClickHead, this);
    for (const property of [Prop.Icon, Prop.IconFrame])
      this.listen(dynEvent(GameEvent.ACMODEL_PROP, property), (handler) => {
        // The event comes for other actors too, so the handler is compared first. The stored flags
        // keep badge and leader mark as the last caller wanted them.
        if (this.acModel?.handler === handler) this.setInfoByModel(this.acModel, this.showLv, this.isLeader);
      });
  }

  setInfo(player: Brief | null | undefined, showLv = true, canClick = true, isLeader = false): void {
    if (!player) return;
    // Done here as well, because `setData` leaves the badge alone when the level is 0.
    this.showBadge(showLv);
    this.data = player;
    this.canClick = canClick;
    this.setData(player.lv, player.icon?.icon ?? 0, showLv, isLeader);
  }
  /**
   * Doesn't touch `data` or `canClick`: a head filled only this way stays silent when tapped.
   */
  setInfoByModel(actor: ActorPropertyModel | null, showLv = true, isLeader = false): void {
    if (!actor) return;
    this.showBadge(showLv);
    this.acModel = actor;
    this.setData(actor.lv, actor.getPropValueAsNumber(Prop.Icon), showLv, isLeader);
  }
  /** A level or a head of 0 leaves what is shown. */
  setData(level: number, head: number, showLv = true, isLeader = false): void {
    if (level > 0) this.showBadge(showLv);
    this.showLv = showLv;
    this.isLeader = isLeader;
    this.updateContent(level, head);
    if (this.leaderFlag) this.leaderFlag.active = isLeader;
  }
  updateContent(level: number, head: number): void {
    if (level > 0 && this.lv) this.lv.string = `${level}`;
    // Head 0 is also what `setInfo` passes for a player without an icon, so the picture that was
    // there remains.
    if (head > 0) this.icon.setSpriteFrame(`${Bundles.HEAD}head_zjm_${StringUtils.getIdStr(head)}`);
  }

  /** Of somebody who isn't there. */
  setHeadGray(isGray: boolean): void {
    for (const node of [this.icon.node, this.frame, this.bg]) if (node) CommonUtils.setNodeSpriteGray(node, isGray);
  }
  /** In place of the player's card. */
  setClickCallback(onTap: ((player: Brief) => void) | null): void {
    this.onTap = onTap;
  }

  private showBadge(isShown: boolean): void {
    // The parent of the label is switched, so the ground of the badge goes with the number.
    const badge = this.lv?.node.parent;
    if (badge) badge.active = isShown;
  }

  private onClickHead(): void {
    const { data, btn } = this;
    if (!data || !this.canClick || !App.acModel) return;
    const isSelf = data.aid === App.acModel.roleId;
    // One's own head answers only within a team, that is with a team id above 0.
    if (isSelf && neighbours.TeamManager.teamId <= 0) return;
    // Comes after the checks, so a callback of one's own is bound by the same conditions as the
    // card.
    if (this.onTap) return this.onTap(data);
    // `isLeader` tells here whether the player who taps leads the team, not whether the tapped
    // head carries the flag.
    App.ViewManager.show(ViewId.TEAM_MEMBER_INFO_VIEW, {
      data,
      isFriend: neighbours.FriendManager.isFriend(data.aid),
      isLeader: neighbours.TeamManager.isLeader,
      isSelf,
      guildName: data.guild || '暂无公会',
      margin: btn!.node.width + BESIDE,
      position: toWorld(btn!.node, { x: 0, y: 0 }),
    });
  }
}
