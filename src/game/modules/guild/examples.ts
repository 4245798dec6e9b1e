/*
 * Gives the guild's views fixed data to be shown with. Each entry maps a view id to a function
 * that prepares the shared managers and returns the view's arguments, or undefined if it passes
 * none. Most entries go through `lead`, which fills `guildData` and the player's properties
 * afresh. A suffix such as `#free` adds a second example of the same view.
 */
import { App } from '../../../App';
import { GameEvent } from '../../../config/GameEvent';
import { CFG_LanguageCustomize } from '../../../config/newCfg/core/CFG_LanguageCustomize';
import { CFG_PropId_Const as Prop } from '../../../config/newCfg/core/CFG_PropId_Const';
import { type Examples, ViewId } from '../../../config/ViewConst';
import { MIDDLE } from '../../component/examples';
import { GuildManager } from './model/GuildManager';
import { GuildNoticeType } from './view/GuildRecruitView';

const rewardList = [
  { type: Prop.GuildMoney, id: 0, count: 100 },
  { type: Prop.BindDomain, id: 0, count: 60 },
  { type: Prop.Coin, id: 0, count: 12_000 },
];

const GUILDS = ['星火同盟', '灯塔守夜人', '早睡早起', '云端信使', '糖醋里脊', '夜行小队', '团团转'] as const;
const NAMES = ['北辰', '阿梨', '青岚', '雾隐的小刀', '今天也要早睡', '岁岁平安', 'Moonlight', '雪团'] as const;
/**
 * Everything follows from `aid`: 2 gives the third name, level 92 and icon 3. Names repeat from 8
 * on, icons from 6 on.
 */
const person = (aid: number) => ({
  aid,
  name: NAMES[aid % NAMES.length]!,
  lv: 98 - aid * 3,
  emblemLv: 3,
  guild: GUILDS[0],
  icon: { icon: 1 + (aid % 6), icon_frame: 0, icon_url: '' },
});
const settings = { recruit: '每晚八点一起打公会首领，缺一位会吹口哨的。', enter_type: 2, flag_icon: 2, flag_color: 5 };

/** The player leads a guild with some members, and there are others. */
function lead(): undefined {
  const { guildData } = GuildManager.instance;
  const guild = { id: 10_086, name: GUILDS[0], leader: '青岚', exp: 12_800, member: 42, contrib: 58_200, level: 8 };
  const memo = '今晚八点打公会首领，提前吃好药剂。三天未上线请先留言。';
  guildData.initData({ ...settings, ...guild, memo, enter_limit: 30, change_name_free_cnt: 0 });
  // Row 0 is the player's own guild, and its formulas must agree with the data above: id 10_086,
  // level 8, 42 members, flag colour 5 and icon 2. Fields after the spread override `settings`.
  const list = GUILDS.map((name, i) => ({
    ...settings,
    id: 10_086 + i,
    name,
    level: 8 - i,
    member: i === 1 ? 55 : 42 - 4 * i,
    create_time: i,
    master_name: NAMES[i]!,
    flag_color: 1 + ((i + 4) % 10),
    flag_icon: 2 + i,
    enter_limit: [30, 20, 0, 60][i % 4]!,
    applied: i === 2 || i === 5,
  }));
  guildData.initApplyGuildList({ list });
  const now = App.TimeManager.serverTime;
  // The first four have 0 for `online`, the others an ever earlier time. `pos` needs an entry for
  // each name.
  const info = NAMES.map((_, i) => ({
    info: person(i),
    contrib: 2480 - 280 * i,
    online: i < 4 ? 0 : now - 9000 * i * i,
    scene_id: 1 + i,
    pos: [5, 4, 2, 3, 1, 1, 1, 1][i]!,
  }));
  guildData.initMemberList({ info });
  // `lead` runs for many examples, so the list is emptied before the same three applicants are put
  // in.
  guildData.memberApplyList = [];
  guildData.updateMemberApplyList({ info: [5, 6, 7].map(person) });
  // The player model must exist by now. `GuildId` has to match the guild given to `guildData`.
  for (const [id, value] of [
    [Prop.GuildId, guild.id],
    [Prop.GuildPos, 5],
    [Prop.GuildMoney, 1260],
    [Prop.ENTITY_ID, 2],
  ] as const)
    App.acModel!.setPropValue(id, value);
  // The undefined lets `lead() ?? {…}` go on to the arguments, which are thus built after the data
  // is filled.
  return undefined;
}

export const examples: Examples = {
  [ViewId.GUILD_ENTRANCE_VIEW]: lead,
  [ViewId.GUILD_MAIN_VIEW]: lead,
  [ViewId.GUILD_APPLY_MAIN_VIEW]: lead,
  [ViewId.GUILD_FLAG_SET_VIEW]: lead,
  [ViewId.GUILD_SETTING_VIEW]: lead,
  [ViewId.GUILD_APPLY_LIST_VIEW]: lead,
  [ViewId.GUILD_LOG_VIEW]: () => {
    const lines = [
      ['donate', '北辰', '高级捐献'],
      ['join', '阿梨'],
      ['leave', '<b>雪团'],
      ['found', '青岚'],
    ] as const;
    // Each event needs its `guild_log_` entry in the language table, or reading `id` throws. Only
    // the donation has a `p0`; the others get an empty one. Times go back by 9000 a line, newest
    // first.
    const list = lines.map(([event, name, p0 = ''], i) => ({
      eid: CFG_LanguageCustomize.findInLangIdIndex(`guild_log_${event}`)!.id,
      name,
      p0,
      tick: App.TimeManager.serverTime - 9e3 * i,
    }));
    // Sent later, because the view gets its arguments only after this function has returned; it
    // must be listening by then.
    setTimeout(() => App.EventManager.emitEvent(GameEvent.GUILD_EVENT_LIST_CHANGE, { list }), 300);
    return undefined;
  },
  [ViewId.GUILD_RECRUIT_VIEW]: () => lead() ?? { type: GuildNoticeType.Memo },
  [ViewId.GUILD_CHANGE_NAME_VIEW]: () => lead() ?? { isFirst: false, cost: { type: Prop.Doamin, id: 0, count: 100 } },
  [`${ViewId.GUILD_CHANGE_NAME_VIEW}#free` as const]: () => ({
    isFirst: true,
    cost: { type: Prop.Doamin, id: 0, count: 100 },
  }),
  [ViewId.GUILD_EXIT_TIPS]: lead,
  // `memberList` is read after `lead` has filled it, and needs at least three members.
  [ViewId.GUILD_MEMBER_INFO_VIEW]: () => lead() ?? { data: GuildManager.instance.guildData.memberList[2]! },
  [ViewId.GUILD_APPOINT_VIEW]: () => lead() ?? { playerId: 3, guildPos: 2, position: MIDDLE, margin: 52 },
  [ViewId.GUILD_DONATE_VIEW]: () => {
    // Sets bits 16 and 8, which makes 65,792. `lead` doesn't touch this property, so the value is
    // still there when the view opens.
    App.acModel!.setPropValue(Prop.guildDonateFlag, (1 << 16) | (1 << 8));
    return lead();
  },
  [ViewId.GUILD_SHOP_MAIN_VIEW]: lead,
  [ViewId.GUILD_BOSS_REWARD_VIEW]: () => ({ title: '公会伤害达到4M', rewardList, isReceived: false }),
  [`${ViewId.GUILD_BOSS_REWARD_VIEW}#received` as const]: () => ({
    title: '公会伤害达到1M',
    rewardList,
    isReceived: true,
  }),
};
