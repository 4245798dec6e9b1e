/*
 * Builds the data with which the guild views can be opened as samples, keyed by view id, with
 * variants of a view under the same id and a `#` suffix. Most entries call join() first, which
 * writes player props and guild data into the shared models, and then return the view's opening
 * data or undefined. As that state is shared, a variant makes its changes after join(), which
 * would otherwise overwrite them. The boss result entries need no guild and just return awards and
 * damage.
 */
import { App } from '../../../../App';
import { GameEvent } from '../../../../config/GameEvent';
import { CFG_PropId_Const as Prop } from '../../../../config/newCfg/core/CFG_PropId_Const';
import { CFG_GuildTechCfg } from '../../../../config/newCfg/guild/guildTech';
import { type Examples, ViewId } from '../../../../config/ViewConst';
import { GlobalFunc } from '../../../../manager/GlobalFunc';
import { GuildManager } from '../model/GuildManager';

const { guildData } = GuildManager.instance;
/**
 * Object.entries gives the ids back as strings, so each goes through Number. The player model has
 * to exist by now.
 */
const set = (values: Readonly<Partial<Record<Prop, number>>>): void => {
  for (const [id, value] of Object.entries(values)) App.acModel!.setPropValue(Number(id), value);
};

/** In a guild that has come some way with everything. */
function join(): void {
  const now = App.TimeManager.serverTime;
  App.TimeManager.initOpenServerTime(now - 86_400);
  set({ [Prop.GuildId]: 10_086, [Prop.GuildMoney]: 1260, [Prop.GuildPoints]: 1840 });
  set({ [Prop.guildTechSpeed]: 7, [Prop.guildTechTick]: now + 2530 });
  guildData.bossInfo = { bossIdx: 1, awardIndex: 1, buycount: 0, count: 0, guildDamage: 1_820_000, maxDamage: 128_640 };
  // One row for each big tech, one number for each part. Whatever the config has beyond these rows
  // counts as level 0.
  const levels = [
    [5, 5, 4, 3, 2],
    [3, 1, 0, 0],
    [0, 0, 0],
  ];
  const info = Array.from({ length: CFG_GuildTechCfg.getTotalBigTechNum() }, (_, i) => ({
    item: CFG_GuildTechCfg.getTechAllSubIdByBigId(i + 1).map((_id, j) => {
      // The third part of the first tech is the one being studied: level 4, progress 30, done 950
      // after now. The others have time 0 and progress 0 or 10 by turns.
      const isStudied = i === 0 && j === 2;
      return { lv: levels[i]?.[j] ?? 0, progress: isStudied ? 30 : 10 * (j % 2), time: isStudied ? now + 950 : 0 };
    }),
  }));
  guildData.initGuildTechData({ isReq: 1, info });
  const cuts = ['北辰', '阿梨', '夜行人', '雾隐的小刀', '今天也要早睡', 'Moonlight', '岁岁平安'];
  // Each name needs its amount at the same place in the array. The seven cuts make 410, beside the
  // 190 that is left.
  const list = cuts.map((name, i) => ({ aid: i + 1, name, money: [60, 70, 60, 70, 50, 60, 40][i]!, time: now }));
  guildData.updateGiftBargain({ isInit: true, lastMoney: 190, list });
}
const tech = (id: number, part: number) => {
  join();
  return { techType: 1, techData: CFG_GuildTechCfg.getTechLevelInfoByIdAndLv(id, part, 1)! };
};
/**
 * The amounts rise by 20, so awards(5) runs from 20 to 100. There are seven types, and a higher
 * count gives no more.
 */
const awards = (count: number) =>
  [Prop.GuildMoney, Prop.Coin, Prop.BindDomain, Prop.StarCoin, Prop.GuildPoints, Prop.Doamin, Prop.AwardExp]
    .slice(0, count)
    .map((type, i) => GlobalFunc.parseItem(0, type, 20 * (i + 1))!);

export const examples: Examples = {
  [ViewId.GUILD_BOSS_VIEW]: () => join() as undefined,
  [`${ViewId.GUILD_BOSS_VIEW}#used` as const]: () => {
    join();
    // The spread keeps the damage figures that join() has just set.
    guildData.bossInfo = { ...guildData.bossInfo!, bossIdx: 4, count: 2, awardIndex: 2 };
    return undefined;
  },
  [ViewId.GUILD_BOSS_FUBEN_RESULT_VIEW]: () => ({ awardList: awards(5), isMax: true, damage: 128_640 }),
  [`${ViewId.GUILD_BOSS_FUBEN_RESULT_VIEW}#many` as const]: () => ({ awardList: awards(7), isMax: false, damage: 912 }),
  [ViewId.GUILD_TECH_MAIN_VIEW]: () => {
    join();
    // The delay gives the view time to open and listen; an event sent at once would come too
    // early.
    setTimeout(() => App.EventManager.emitEvent(GameEvent.GUILD_TECH_INFO_CHANGE, true), 300); // the server's answer
    return undefined;
  },
  [ViewId.GUILD_TECH_DETAIL_VIEW]: () => tech(1, 3),
  [`${ViewId.GUILD_TECH_DETAIL_VIEW}#open` as const]: () => tech(1, 4),
  [`${ViewId.GUILD_TECH_DETAIL_VIEW}#poor` as const]: () => {
    const data = tech(1, 4);
    // Has to follow tech(), because the join() in it sets the points to 1840.
    set({ [Prop.GuildPoints]: 0 });
    return data;
  },
  [`${ViewId.GUILD_TECH_DETAIL_VIEW}#locked` as const]: () => tech(3, 1),
  [`${ViewId.GUILD_TECH_DETAIL_VIEW}#full` as const]: () => tech(1, 1),
  [ViewId.GUILD_BARGAIN_VIEW]: () => join() as undefined,
  [`${ViewId.GUILD_BARGAIN_VIEW}#bought` as const]: () => {
    join();
    // The bargain view then counts down from about 499 on its call button.
    set({ [Prop.guildBargainBuy]: 1, [Prop.guildBargainCD]: App.TimeManager.serverTime + 500 });
    return undefined;
  },
};
