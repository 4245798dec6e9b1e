import { CFG_PropId_Const as Prop } from '../../../config/newCfg/core/CFG_PropId_Const';
import { type Examples, ViewId } from '../../../config/ViewConst';

const rewardList = [
  { type: Prop.GuildMoney, id: 0, count: 100 },
  { type: Prop.BindDomain, id: 0, count: 60 },
  { type: Prop.Coin, id: 0, count: 12_000 },
];

export const examples: Examples = {
  [ViewId.GUILD_BOSS_REWARD_VIEW]: () => ({ title: '公会伤害达到4M', rewardList, isReceived: false }),
  [`${ViewId.GUILD_BOSS_REWARD_VIEW}#received` as const]: () => ({
    ...{ title: '公会伤害达到1M', rewardList, isReceived: true },
  }),
};
