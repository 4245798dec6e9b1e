/*
 * Shows one member of the guild with the actions open to the player: befriend, appoint, hand over
 * the guild or remove. The view is opened with a member's data, but looks him up again in
 * GuildManager whenever it needs him. Buttons are shown or hidden once, on loading. Handing over
 * and removing first ask for a confirmation, and appointing goes on in a window of its own.
 */
import { gameProto } from '#proto';
import { App } from '../../../../App';
import { ViewId } from '../../../../config/ViewConst';
import type { Label } from '../../../../engine/components/Label';
import { toWorld } from '../../../../engine/node/space';
import { escape, type Markup, markup } from '../../../../engine/parts/markup';
import { neighbours } from '../../../../neighbours';
import { BaseView } from '../../../component/base/BaseView';
import type { UIButton } from '../../../component/buttons/UIButton';
import { Friend14 } from '../../../net/protocol/Friend14';
import { Guild11 } from '../../../net/protocol/Guild11';
import type { GuildFlagItem } from '../../commonComp/heroes/GuildFlagItem';
import type { HeadItem } from '../../commonComp/heroes/HeadItem';
import { ask } from '../../msgBox/model/ask';
import { GuildAuthDef, type GuildMemberVo } from '../model/GuildData';
import { GuildManager, hasRight } from '../model/GuildManager';

interface Opening {
  readonly data: GuildMemberVo;
}
/**
 * Adds this view's entry to the shared map of opening data, which ties the view's id to the data
 * it has to be opened with.
 */
declare module '../../../../config/ViewConst' {
  interface ViewData {
    [ViewId.GUILD_MEMBER_INFO_VIEW]: Opening;
  }
}

/** Another member, and what the player can do about him. */
export class GuildMemberInfoView extends BaseView<Opening> {
  head!: HeadItem;
  nameLab!: Label;
  guildLab!: Label;
  idLab!: Label;
  flag!: GuildFlagItem;
  btnAdd!: UIButton;
  btnAppoint!: UIButton;
  btnTransfer!: UIButton;
  btnKick!: UIButton;

  override showMask = true;
  override canClickBgClose = true;

  protected override onLoad(): void {
    this.btnAdd.setOnClick(this.befriend, this);
    this.btnAppoint.setOnClick(this.appoint, this);
    this.btnTransfer.setOnClick(this.transfer, this);
    this.btnKick.setOnClick(this.kick, this);
    this.updateInfo();
  }

  /** As he is now: his position may have changed. */
  private get member(): GuildMemberVo {
    const { data } = this.viewData;
    // If he is no longer in the list, the data from the opening is used, so the view can still
    // draw him and the getter never gives undefined.
    return GuildManager.instance.guildData.memberList.find(({ playerId }) => playerId === data.playerId) ?? data;
  }
  private get name(): Markup {
    // Escaped because it is set into the markup of the questions below. The label in updateInfo
    // takes the plain name instead.
    return escape(this.member.info?.name ?? '');
  }

  private updateInfo(): void {
    const { info, playerId } = this.member;
    const { guildData } = GuildManager.instance;
    this.head.setInfo(info, true, false);
    this.nameLab.string = info?.name ?? '';
    this.guildLab.string = guildData.guildName;
    this.idLab.string = `ID：${guildData.guildId}`;
    this.flag.setData(guildData.guildFlagColor, guildData.guildFlagIcon);
    this.btnAdd.node.active = !neighbours.FriendManager.isFriend(playerId);
    this.btnAppoint.node.active = hasRight(GuildAuthDef.GuildAuth_Appoint);
    // Handing over the guild has no test of its own here: both buttons depend on the right to
    // remove members.
    this.btnTransfer.node.active = this.btnKick.node.active = hasRight(GuildAuthDef.GuildAuth_Kick);
  }

  private befriend(): void {
    const { playerId } = this.member;
    // Asked again at the tap, as the two may have become friends since the button was drawn. The
    // view closes either way.
    if (!neighbours.FriendManager.isFriend(playerId))
      Friend14.sendAddSocial(playerId, gameProto.SocialRelation.SOCIAL_FRIEND);
    this.close();
  }

  private appoint(): void {
    const { playerId, position: guildPos } = this.member;
    const { node } = this.btnAppoint;
    // The place of the button's own origin in world coordinates, with its height as the margin,
    // goes along so that the next window can set itself beside the button.
    const place = { margin: node.height, position: toWorld(node, { x: 0, y: 0 }) };
    App.ViewManager.show(ViewId.GUILD_APPOINT_VIEW, { guildPos, playerId, ...place });
  }

  private transfer(): unknown {
    return this.ask(
      markup`确认将公会转让给<color=#EED757>${this.name}</color>？<br/><color=#FB5762>注意：此操作无法撤回！</color>`,
      () => Guild11.sendChangeGuildLeader(this.member.playerId),
    );
  }
  private kick(): unknown {
    return this.ask(
      markup`确认将<color=#EED757>${this.name}</color>请离公会？公会活动达到当<br/>日次数上限后，公会无法再获得公会金币，公会<br/>经验等。`,
      () => Guild11.sendRemoveGuildMember(this.member.playerId),
    );
  }
  private async ask(text: Markup, act: () => void): Promise<void> {
    // Anything but a yes ends here and leaves this view open. After a yes the request goes out
    // first and the view closes without waiting for the server's reply.
    if (!(await ask({ text }))) return;
    act();
    this.close();
  }
}
