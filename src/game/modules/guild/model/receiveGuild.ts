/*
 * Turns each guild message from the server into a change of the shared guild data and then tells
 * the screens. Nearly every receiver keeps one order: store first, emit afterwards, because
 * listeners read the data when the event reaches them. Some go further and open or close views,
 * send a follow-up request or post a recruiting card in the chat. The rules themselves live in
 * GuildManager and GuildData.
 */
import { gameProto, type PushesOf } from '#proto';
import { App } from '../../../../App';
import { GameEvent } from '../../../../config/GameEvent';
import { ViewId } from '../../../../config/ViewConst';
import type { Receivers } from '../../../net/protocol/BaseProtocol';
import { Chat7 } from '../../../net/protocol/Chat7';
import { Guild11 } from '../../../net/protocol/Guild11';
import { Int64Utils } from '../../../utils/Int64Utils';
import type { VoItemData } from '../../bag/model/VoItemData';
import { GuildAuthDef } from './GuildData';
import { GuildManager, hasRight } from './GuildManager';

/**
 * Types the data that must accompany this view, so the call of show for message 18 is checked
 * against it.
 */
declare module '../../../../config/ViewConst' {
  interface ViewData {
    [ViewId.GUILD_BOSS_FUBEN_RESULT_VIEW]: { awardList: VoItemData[]; isMax: boolean; damage: number };
  }
}

const WORLD = gameProto.enum_def.ChatMsgType.Channel_World;
const guild = GuildManager.instance;
/**
 * May be held for good, since a reset refills this object and never replaces it.
 */
const data = guild.guildData;
/**
 * A function, so that the event manager is looked up at each use and not while the module loads.
 */
const events = () => App.EventManager;

/** What players write must not begin a tag. */
const plain = (text: string): string => text.replaceAll('<', '＜').replaceAll('>', '＞');

/** A card for the world's chat, on which others can apply. Its fields are read by their places; only the last may have commas. */
function recruitCard(push: PushesOf<11>['s_update_recruit_msg_11']): string {
  const { id, name, enter_type, enter_limit, msg } = push;
  // Level and member count come from the stored data, the rest from the push. A comma inside the
  // name would shift every later field, so it becomes full-width.
  const fields = [
    id,
    plain(name).replaceAll(',', '，'),
    enter_type,
    enter_limit,
    data.guildLv,
    data.guildMember,
    plain(msg),
  ];
  return `<gr>@@guild,${fields.join(',')},</gr>`;
}

/** He is in a guild now. */
function enterGuild(): void {
  App.ViewManager.show(ViewId.GUILD_ENTRANCE_VIEW);
  App.ViewManager.closeByUri(ViewId.GUILD_APPLY_MAIN_VIEW);
}

/** He belongs to no guild any more, by himself or because others wanted it. */
function leaveGuild(): void {
  App.ViewManager.closeByUri(ViewId.GUILD_ENTRANCE_VIEW);
  App.ViewManager.closeByUri(ViewId.GUILD_MAIN_VIEW);
  // Clears the time of the last request too, so the list of guilds can be fetched again at once.
  guild.resetData();
}

export const receiveGuild = (): Receivers<11> => ({
  s_guild_list_1(push) {
    data.initApplyGuildList(push);
    events().emitEvent(GameEvent.APPLY_GUILD_LIST);
  },
  s_create_guild_2({ id }) {
    // An id of 0 means that no guild was founded.
    if (id) enterGuild();
    else App.showTip('公会创建失败');
  },
  s_apply_join_guild_3(push) {
    data.updateMemberApplyList(push);
    events().emitEvent(GameEvent.GUILD_MEMBER_APPLY_LIST_CHANGE);
  },
  s_delete_join_4({ aid }) {
    if (!aid) return;
    data.deleteMemberApply(aid);
    events().emitEvent(GameEvent.GUILD_MEMBER_APPLY_LIST_CHANGE);
  },
  s_guild_event_5(push) {
    // The log is not stored. Listeners get the push itself, and an empty one is not announced.
    if (push.list.length) events().emitEvent(GameEvent.GUILD_EVENT_LIST_CHANGE, push);
  },
  s_guild_member_change_6(push) {
    data.updateMemberList(push);
    events().emitEvent(GameEvent.GUILD_MEMBER_LIST_CHANGE);
    if (!App.acModel || push.aid !== App.acModel.roleId) return;
    enterGuild();
    // The boss info is null after a reset, and the dots for fights and boxes stay dark until the
    // answer arrives.
    Guild11.sendGetGuildBossInfo();
  },
  s_update_guild_setting_7(push) {
    // The push may concern the player's own guild or one in the list of guilds to join. The
    // manager decides by id, and both kinds of screen are told.
    guild.updateGuildSetting(push);
    events().emitEvent(GameEvent.GUILD_SETTING_CHANGE);
    events().emitEvent(GameEvent.APPLY_GUILD_LIST);
  },
  s_guild_member_pos_change_8(push) {
    data.updateMemberGuildPos(push);
    events().emitEvent(GameEvent.GUILD_MEMBER_LIST_CHANGE);
    // The player's own number still has the old position.
    const isOwn = push.aid === App.acModel?.roleId;
    // Only the loss of the right counts: he had it by the model's position and lacks it by the
    // pushed one. From 4 to 2 keeps the applicants if both positions carry the right.
    if (!isOwn || !hasRight(GuildAuthDef.GuildAuth_Base) || hasRight(GuildAuthDef.GuildAuth_Base, push.pos)) return;
    guild.forgetApplicants();
  },
  s_update_guild_memo_9(push) {
    data.updateGuildMemo(push);
    events().emitEvent(GameEvent.GUILD_BASIC_INFO_CHANGE);
  },
  s_guild_member_list_10(push) {
    data.initMemberList(push);
    events().emitEvent(GameEvent.GUILD_MEMBER_LIST_CHANGE);
  },
  s_update_recruit_msg_11(push) {
    // Pushes about other guilds are ignored, so the card never mixes their name with this guild's
    // level.
    if (push.id === data.guildId) Chat7.sendChatMessage(WORLD, recruitCard(push));
  },
  s_guild_basic_data_12(push) {
    data.initData(push);
    events().emitEvent(GameEvent.GUILD_BASIC_INFO_CHANGE);
  },
  s_apply_join_success_13(push) {
    data.updateApplyStatus(push);
    // Replaces the earlier ids, whereas the applied marks in the list are only ever set here, not
    // taken back.
    data.applyedIds = push.id;
    events().emitEvent(GameEvent.APPLY_GUILD_LIST);
  },
  s_leave_guild_14: leaveGuild,

  s_guild_boss_init_15(push) {
    // Must be worked out before initBossInfo overwrites the old count. The first push after a
    // reset has nothing to compare with and never counts as a purchase.
    const wasBought = !!data.bossInfo && push.buycount > data.bossInfo.buycount;
    data.initBossInfo(push);
    events().emitEvent(GameEvent.GUILD_BOSS_INFO_CHANGE);
    if (!wasBought || !GuildManager.buyAndEnterFight) return;
    // Lowered before sending, so one purchase starts one fight even if further pushes follow.
    GuildManager.buyAndEnterFight = false;
    Guild11.sendEnterGuildBossFuben();
  },
  s_guild_boss_fuben_status_16(push) {
    data.updateBossFubenStatus(push);
    events().emitEvent(GameEvent.GUILD_BOSS_FUBEN_STATUS_CHANGE, push);
  },
  s_guild_boss_sync_progress_17(push) {
    data.updateBossFubenData(push);
    // The event carries the damage as a plain number, and it goes out even when no fight is stored
    // to be updated.
    const damage = Number(Int64Utils.longToString(push.damage));
    events().emitEvent(GameEvent.GUILD_BOSS_FUBEN_DAMAGE_CHANGE, damage, push.box);
  },
  s_guild_boss_battle_award_18: ({ awards, is_max, damage }) =>
    App.ViewManager.show(ViewId.GUILD_BOSS_FUBEN_RESULT_VIEW, {
      awardList: App.UserController.parseItemList(awards),
      isMax: is_max === 1,
      damage: Number(Int64Utils.longToString(damage)),
    }),
  s_guild_boss_notice_damage_19(push) {
    data.updateBossTotalDamage(push);
    const damage = Number(Int64Utils.longToString(push.guilddamage));
    events().emitEvent(GameEvent.GUILD_BOSS_TOTAL_DAMAGE_CHANGE, damage);
  },

  s_guild_tech_init_data_20(push) {
    data.initGuildTechData(push);
    // Tells listeners whether the push has isReq set to 1. An empty list leaves the stored
    // technologies alone, but the event still goes out.
    events().emitEvent(GameEvent.GUILD_TECH_INFO_CHANGE, push.isReq === 1);
  },
  s_guild_tech_update_21(push) {
    data.updateGuildTechData(push);
    // Needs the new level already added to the sum, and comes before the event so that listeners
    // find the mark of the next technology in place.
    guild.setBigTechNewState(push.id);
    events().emitEvent(GameEvent.GUILD_TECH_INFO_CHANGE);
  },
  s_guild_gift_data_22(push) {
    // With isInit the list of cuts starts afresh, otherwise the new ones are appended. Listeners
    // also get the push, which holds just the cuts of this message.
    data.updateGiftBargain(push);
    events().emitEvent(GameEvent.GUILD_GIFT_BARGAIN_CHANGE, push);
  },
});
