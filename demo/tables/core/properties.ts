/*
 * Builds the table that describes each property by its number: a label, the item that stands for
 * it and its place on the attribute screen. The lists above the result each cover one sort of
 * property, and all of them pass through row, which fills in what a list leaves out. `rows` then
 * joins them in a fixed order when the module loads. Nothing here merges two rows with the same
 * id, so a new property belongs in just one of the lists. Several lists count upwards from a first
 * property and rely on the numbering in Prop.
 */
import type { RowOf } from '../../../src/config/autoCFG/ConfigTables';
import { attributeName } from '../fight/attributes';
import { pieces } from '../items/pieces';
import { THING, type ThingName } from '../items/things';
import { table } from '../table';
import { Attr, Prop } from '../words';

/**
 * As a Partial it is also what row accepts in `more`, so a caller may replace any default.
 */
type Row = RowOf<'CFG_PropId'>;
/**
 * Looks up the name for `keyCol` by number in Prop, and leaves it empty for a number without a
 * name. `more` is spread last, so what it holds wins: the pieces bring a `keyCol` of their own,
 * and purse replaces the item 0. `attrType` and `flyCount` have no default and are missing unless
 * the caller gives them. A plain row such as that of Prop.CREATURE_MP therefore has 0 for `item`,
 * `attrId` and `attrSort` and neither of those two keys.
 */
const row = (id: number, comment: string, more?: Partial<Row>): Row => ({
  id,
  keyCol: Prop[id] ?? '',
  comment,
  item: 0,
  attrId: 0,
  attrSort: 0,
  ...more,
});

/** Money and points. A gain of at least `flies` is seen flying to the purse. */
const purse = (id: Prop, comment: string, thing: ThingName, flies = 1): Row =>
  row(id, comment, { item: THING[thing], flyCount: flies });

/** On the attribute screen, in this order, under the headings pro_title_1 to 4. */
const SCREEN: readonly (readonly (readonly [property: number, kind: Attr])[])[] = [
  [
    [Prop.CREATURE_MAXHP, Attr.aMaxHpAdd],
    [Prop.CREATURE_MAXMP, Attr.aMaxMpAdd],
    [Prop.CREATURE_ATTACK, Attr.aAttackAdd],
    [Prop.CREATURE_DEFENCE, Attr.aDefenceAdd],
    [Prop.CREATURE_MovePixel, Attr.aMoveSpeedAdd],
    [Prop.CREATURE_AttackSpeed, Attr.aAttackSpeedAdd],
  ],
  [
    [Prop.CREATURE_AttrCrit, Attr.attrCrit],
    [Prop.CREATURE_CRIT_VALUE, Attr.aCritValueRate],
    [Prop.CREATURE_AttrDodge, Attr.attrDodge],
    [Prop.CREATURE_IgnoreDodge, Attr.aIgnoreDodge],
    [Prop.CREATURE_AttrSuckHp, Attr.attrSuckHp],
    [Prop.CREATURE_DAMAGE_ADDRATE, Attr.aDamageAddRate],
    [Prop.CREATURE_DAMAGE_DECREASE, Attr.aDamageReduceRate],
    [Prop.CREATURE_HP_RENEW, Attr.aRecoverHpPerSec],
    [Prop.CREATURE_MP_RENEW, Attr.aRecoverMpPerSec],
  ],
  [0, 1, 2, 3, 4].map((i) => [Prop.ACTOR_ShowAttr1 + i, Attr.aPhysicalDamage + i] as const),
  [
    [Prop.ACTOR_ShowAttr19, Attr.aAbyssAwardAdd],
    [Prop.ACTOR_ShowAttr1 + 5, Attr.aHitBoss],
    [Prop.ACTOR_ShowAttr1 + 6, Attr.a2MonDamageAdd],
    [Prop.ACTOR_ShowAttr1 + 7, Attr.aExpPower],
    [Prop.ACTOR_ShowAttr1 + 8, Attr.aDropProbAdd],
    [Prop.ACTOR_ShowAttr1 + 9, Attr.aReduceSkillCDRate],
  ],
];

/** Counters that conditions ask for. {0} is the number that is needed. */
const COUNTERS: Readonly<Record<number, string>> = {
  [Prop.CREATURE_HP]: '生命',
  [Prop.CREATURE_LEVEL]: '等级达到{0}级',
  [Prop.RechargeDays]: '累计充值{0}天',
  [Prop.LoginDays]: '累计登录{0}天后开放',
  [Prop.CurBattle]: '战力达到{0}',
  [Prop.MaxBattle]: '最高战力达到{0}',
  [Prop.SkillLibExp]: '领悟经验',
  [Prop.SkillLibLv]: '领悟等级达到{0}级',
  [Prop.SkillDrawTimes]: '领悟{0}次技能',
  [Prop.AbyssLevel]: '通关秘境第{0}层',
  [Prop.WeaponLotteryTimes]: '打造{0}次武器',
  [Prop.TalentLv]: '天赋达到{0}级',
  [Prop.AllRechargeCount]: '累计充值{0}元',
  [Prop.EmblemLevel]: '纹章达到{0}阶',
  [Prop.CollectionLotteryTimes]: '寻珍{0}次',
  [Prop.AbyssUseTime]: '今日深渊时间',
  [Prop.WonderlandUseTime]: '今日秘境时间',
  [Prop.RideBlessLevel1]: '初级驯养达到{0}级',
  [Prop.RideBlessLevel2]: '中级驯养达到{0}级',
  [Prop.RideBlessLevel3]: '高级驯养达到{0}级',
  [Prop.RideBlessLevel4]: '究极驯养达到{0}级',
  [Prop.sevenDayLoginNum]: '登录{0}天',
  [Prop.AbyssFund_1]: '已领取基金',
  [Prop.AbyssFund_2]: '已领取基金',
  [Prop.AbyssFund_3]: '已领取基金',
  [Prop.TotalSummonPetTimes]: '召唤{0}次宠物',
  [Prop.AbyssFightGridAdd]: '解锁{0}格作战背包',
  [Prop.AbyssSafeGridAdd]: '解锁{0}格安全箱',
  [Prop.DailyTotalRecharge]: '今日充值{0}元',
  [Prop.arenaWeekCount]: '本周挑战{0}次',
  [Prop.FirstRechargeFlag1]: '首充奖励',
  [Prop.FirstRechargeFlag2]: '首充奖励',
  [Prop.FirstRechargeFlag3]: '首充奖励',
  [Prop.growUpFundVal1]: '坐骑总等级达到{0}级',
  [Prop.growUpFundVal2]: '宠物总等级达到{0}级',
  [Prop.growUpFundVal3]: '远征{0}次',
  [Prop.growUpFundVal4]: '宝石总品质达到{0}',
  [Prop.growUpFundVal5]: '神器总等级达到{0}级',
  [Prop.growUpFundVal6]: '异象达到{0}级',
  [Prop.ArtifactLotteryTimes]: '召唤{0}次神器',
  [Prop.TeamDungeonLevel]: '通关第{0}层时空裂缝',
  [Prop.TeamDungeonCount]: '裂缝奖励次数',
  [Prop.Bag1Add]: '武器背包扩充',
  [Prop.Bag2Add]: '防具背包扩充',
  [Prop.Bag3Add]: '遗物背包扩充',
  [Prop.Bag4Add]: '道具背包扩充',
  [Prop.Bag5Add]: '仓库扩充',
  [Prop.Bag6Add]: '魂卡背包扩充',
};
/** Levels of the elixirs: four tiers for heroes, pets, gems and artifacts. */
const BLESSINGS = ['英雄', '宠物', '宝石', '神器'].flatMap((what) =>
  ['初级', '中级', '高级', '究极'].map((tier) => `${what}${tier}灵药达到{0}级`),
);
/** Which steps of the growth funds were claimed, for free and paid. */
const CLAIMS = [
  Prop.growUpFundFlag1,
  Prop.growUpFundFlag2,
  Prop.growUpFundFlag3,
  Prop.growUpFundFlag4,
  Prop.growUpFundFlag5,
  Prop.growUpFundFlag6,
  Prop.growUpFundExFlag1,
  Prop.growUpFundExFlag2,
  Prop.growUpFundExFlag3,
  Prop.growUpFundExFlag4,
  Prop.growUpFundExFlag5,
  Prop.growUpFundExFlag6,
];

/**
 * Group and place on the screen come from the position in SCREEN, counted from 1:
 * Prop.CREATURE_DEFENCE, fourth in the first group, gets `attrType` 1 and `attrSort` 4. Moving a
 * line there moves it on the screen. COUNTERS has numbers as keys, which come back as text and in
 * rising order, hence Number(id). The sixteen BLESSINGS count on from Prop.HeroBlessLevel1, four
 * tiers to each subject: index 6 is 1 × 4 + 2, the third tier for pets. Prop must number them in
 * just that order, or levels get the label of another elixir.
 */
const rows = [
  ...SCREEN.flatMap((group, i) =>
    group.map(([id, attrId], place) =>
      row(id, attributeName(attrId), { attrId, attrType: i + 1, attrSort: place + 1 }),
    ),
  ),
  row(Prop.CREATURE_MP, '法力'),
  row(Prop.Item, '道具'),
  row(Prop.ShowItem, '道具'),
  row(Prop.Bullet, '弹药'),
  row(Prop.Skill, '技能'),
  row(Prop.Collection, '藏品'),
  row(Prop.HpWPercent, '生命'),
  purse(Prop.AwardExp, '经验', 'experience', 100),
  purse(Prop.GuildExp, '公会经验', 'guildExperience'),
  purse(Prop.Coin, '金币', 'coin', 100),
  purse(Prop.BindCoin, '绑定金币', 'bindCoin', 100),
  purse(Prop.Doamin, '钻石', 'diamond'),
  purse(Prop.BindDomain, '绑定钻石', 'boundDiamond'),
  purse(Prop.StarCoin, '星币', 'starCoin'),
  purse(Prop.BindStarCoin, '绑定星币', 'boundStarCoin'),
  purse(Prop.AbyssMoney, '深渊钞票', 'abyssMoney'),
  purse(Prop.GuildMoney, '公会币', 'guildMoney'),
  purse(Prop.GuildContrib, '公会贡献', 'guildContribution'),
  purse(Prop.GuildPoints, '科研点', 'guildPoints'),
  purse(Prop.Arena_Score, '竞技积分达到{0}', 'arenaScore', 0),
  purse(Prop.ArenaPoints, '竞技币', 'arenaPoints'),
  purse(Prop.PrimaryTreaMap, '初级藏宝图', 'mapPlain'),
  purse(Prop.IntermeTreaMap, '中级藏宝图', 'mapFine'),
  purse(Prop.AdvancedTreaMap, '高级藏宝图', 'mapRoyal'),
  purse(Prop.TreaMap_1, '木宝箱', 'boxWood'),
  purse(Prop.TreaMap_2, '铁宝箱', 'boxIron'),
  purse(Prop.TreaMap_3, '金宝箱', 'boxGold'),
  purse(Prop.TreaMap_4, '星辉宝箱', 'boxViolet'),
  purse(Prop.TreaMap_5, '龙纹宝箱', 'boxChoice'),
  purse(Prop.TreaMapScore, '寻宝积分', 'treasurePoints'),
  purse(Prop.AdventureCoin, '冒险币', 'adventureCoin'),
  purse(Prop.PhysicCoin, '物理币', 'physicsCoin'),
  purse(Prop.SoulCarditem1, '魂丝', 'soulThread'),
  purse(Prop.SoulCarditem2, '梦羊毛', 'dreamWool'),
  purse(Prop.sparkExpeditionEnergy, '远征体力', 'energy'),
  purse(Prop.Spark_Energy, '远征体力', 'energy'),
  purse(Prop.SparkExpScore, '远征积分', 'warScore', 0),
  // They don't fly: that would give away the cards of a draw.
  ...pieces.map(({ property, keyCol, item, name }) => row(property, name, { keyCol, item })),
  ...Object.entries(COUNTERS).map(([id, comment]) => row(Number(id), comment)),
  ...CLAIMS.map((id) => row(id, '已领取基金')),
  ...BLESSINGS.map((comment, i) => row(Prop.HeroBlessLevel1 + i, comment)),
];

/**
 * A list of one table, in the same shape as `functions` and `textTables`.
 */
export const properties = [table('CFG_PropId', rows)];
