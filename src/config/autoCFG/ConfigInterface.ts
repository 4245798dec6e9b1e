/*
 * Gives the configuration tables classes that the rest of the program can import by name, and
 * hands on `tableStore` as the default export. Each class gets all it can do from the base that
 * `table` returns for the name it is given; the bodies are empty. Those calls run while this
 * module loads, from top to bottom, so `./OrignCfg` must have finished loading first and must not
 * need this module while it does. The default export keeps the value that `tableStore` has at that
 * moment: a later assignment to the variable would not reach those who import it from here.
 */
import { table, tableStore } from './OrignCfg';

// One class for each table. A class in `newCfg` that extends one adds its finders and gives its rows methods.

export default tableStore;

// Functions, properties, texts and the main screen
export class CFG_Function extends table('CFG_Function') {}
/**
 * The string is all that `table` learns, because the call runs before the class exists. Class and
 * string are written alike on each line; to rename a class for the code alone, leave the string as
 * it is, and for a new table write the name in both places.
 */
export class CFG_PropId extends table('CFG_PropId') {}
/**
 * Static members of the base are reached through the class by inheritance. Reading finds the
 * base's member, but assigning to a plain static field through the class creates a separate one on
 * that class and leaves the base as it was.
 */
export class CFG_GlobalDefine extends table('CFG_GlobalDefine') {}
export class CFG_GlobalTable extends table('CFG_GlobalTable') {}
export class CFG_Client extends table('CFG_Client') {}
/**
 * The empty body has no constructor, so `new` passes its arguments on to the base unchanged.
 */
export class CFG_LevelInfo extends table('CFG_LevelInfo') {}
export class CFG_BuffType extends table('CFG_BuffType') {}
export class CFG_ADSConfig extends table('CFG_ADSConfig') {}
export class CFG_PopupFunc extends table('CFG_PopupFunc') {}
export class CFG_MainFunc extends table('CFG_MainFunc') {}
export class CFG_ActivityFunc extends table('CFG_ActivityFunc') {}
export class CFG_BrilliantActFunc extends table('CFG_BrilliantActFunc') {}
export class CFG_DeadViewFunc extends table('CFG_DeadViewFunc') {}
/**
 * The ending `_Int` belongs to the table's name. Some tables have it and others do not, even side
 * by side, as with `CFG_SceneArea` and `CFG_SceneFog_Int`, so it can be neither added nor dropped
 * by rule.
 */
export class CFG_LanguageCustomize_Int extends table('CFG_LanguageCustomize_Int') {}
export class CFG_Describe extends table('CFG_Describe') {}
export class CFG_Guide extends table('CFG_Guide') {}
/**
 * Spelled without a final "i" in both places; a search for the full word does not find it.
 */
export class CFG_ChatEmoj extends table('CFG_ChatEmoj') {}

// Scenes, heroes, monsters and other units
export class CFG_HeadIcon extends table('CFG_HeadIcon') {}
export class CFG_Scene extends table('CFG_Scene') {}
export class CFG_Fuben extends table('CFG_Fuben') {}
export class CFG_SceneArea extends table('CFG_SceneArea') {}
export class CFG_SceneFog_Int extends table('CFG_SceneFog_Int') {}
export class CFG_SceneNpc_Int extends table('CFG_SceneNpc_Int') {}
export class CFG_NpcBuilding_Int extends table('CFG_NpcBuilding_Int') {}
export class CFG_MainlineScene_Int extends table('CFG_MainlineScene_Int') {}
export class CFG_Bubbling_Int extends table('CFG_Bubbling_Int') {}
export class CFG_Teleport extends table('CFG_Teleport') {}
export class CFG_HeroBaseConfig extends table('CFG_HeroBaseConfig') {}
export class CFG_HeroGrade_Int extends table('CFG_HeroGrade_Int') {}
export class CFG_ModelHeight_Int extends table('CFG_ModelHeight_Int') {}
export class CFG_Monster_Int extends table('CFG_Monster_Int') {}
export class CFG_CallPets_Int extends table('CFG_CallPets_Int') {}
export class CFG_Model_Int extends table('CFG_Model_Int') {}
export class CFG_PKBase extends table('CFG_PKBase') {}

// Tasks, achievements and teams
export class CFG_TeamBase extends table('CFG_TeamBase') {}
export class CFG_LimitActTask extends table('CFG_LimitActTask') {}
export class CFG_Quest extends table('CFG_Quest') {}
export class CFG_TaskDialog extends table('CFG_TaskDialog') {}
export class CFG_Achieve extends table('CFG_Achieve') {}

// Skills, their effects and bullets, buffs
export class CFG_StdBuff extends table('CFG_StdBuff') {}
export class CFG_StateType extends table('CFG_StateType') {}
/**
 * A class can't be used before its own line has run. A module that extends this one needs it as
 * soon as it loads, so it must not be imported, even by a detour, from `./OrignCfg`: the cycle
 * would let it run first and end in a ReferenceError.
 */
export class CFG_Skill_Int extends table('CFG_Skill_Int') {}
export class CFG_SkillEffect_Int extends table('CFG_SkillEffect_Int') {}
export class CFG_SkillModel_Int extends table('CFG_SkillModel_Int') {}
export class CFG_SkillBullet_Int extends table('CFG_SkillBullet_Int') {}
export class CFG_SkillGrid extends table('CFG_SkillGrid') {}
export class CFG_SkillStar_Int extends table('CFG_SkillStar_Int') {}
export class CFG_SkillUpLevel_Int extends table('CFG_SkillUpLevel_Int') {}
export class CFG_SkillBase extends table('CFG_SkillBase') {}
export class CFG_SkillActAward extends table('CFG_SkillActAward') {}
/**
 * Goes by nearly the same name as `CFG_SkillDrawLib`, which stands at the end of this group. They
 * are two tables, so mind the ending when an editor completes the import.
 */
export class CFG_SkillDrawLibLv extends table('CFG_SkillDrawLibLv') {}
export class CFG_SkillBreak extends table('CFG_SkillBreak') {}
export class CFG_PassiveSkill_Int extends table('CFG_PassiveSkill_Int') {}
export class CFG_ChooseSkill extends table('CFG_ChooseSkill') {}
/**
 * Names for a rise in level are not formed alike: `LvUp` here, `UpLevel` in `CFG_SkillUpLevel_Int`
 * and `LevelUp` in `CFG_RideLevelUp`. Look a table up here instead of composing its name.
 */
export class CFG_ChooseSkillLvUp extends table('CFG_ChooseSkillLvUp') {}
export class CFG_ChooseSkillStarUp extends table('CFG_ChooseSkillStarUp') {}
export class CFG_SkillDrawLib extends table('CFG_SkillDrawLib') {}

// Items and where they come from
export class CFG_Bag extends table('CFG_Bag') {}
export class CFG_Item_Int extends table('CFG_Item_Int') {}
export class CFG_Item_Gift extends table('CFG_Item_Gift') {}
export class CFG_Item_RedPacket extends table('CFG_Item_RedPacket') {}
export class CFG_Item_Tips extends table('CFG_Item_Tips') {}
export class CFG_MaterialItem extends table('CFG_MaterialItem') {}
export class CFG_LotterySys extends table('CFG_LotterySys') {}
export class CFG_LotteryLib extends table('CFG_LotteryLib') {}

// Equipment, its upgrades and the auction
export class CFG_MaterialMerge extends table('CFG_MaterialMerge') {}
export class CFG_MaterialMergeRedType extends table('CFG_MaterialMergeRedType') {}
export class CFG_EquipQualityAttr extends table('CFG_EquipQualityAttr') {}
export class CFG_DefendName extends table('CFG_DefendName') {}
export class CFG_EquipRandomAttr extends table('CFG_EquipRandomAttr') {}
export class CFG_EquipRandomSuit extends table('CFG_EquipRandomSuit') {}
export class CFG_EquipRecycle extends table('CFG_EquipRecycle') {}
export class CFG_AutoRecycleSet extends table('CFG_AutoRecycleSet') {}
export class CFG_Suit extends table('CFG_Suit') {}
export class CFG_WeaponAttrType extends table('CFG_WeaponAttrType') {}
export class CFG_EquipBase extends table('CFG_EquipBase') {}
export class CFG_EquipStrongAttr extends table('CFG_EquipStrongAttr') {}
export class CFG_EquipStrongConsume extends table('CFG_EquipStrongConsume') {}
export class CFG_EquipWeaponRefined extends table('CFG_EquipWeaponRefined') {}
export class CFG_EquipWeaponStar extends table('CFG_EquipWeaponStar') {}
export class CFG_EquipWeaponStarAttr extends table('CFG_EquipWeaponStarAttr') {}
export class CFG_EquipWeaponStarRandom extends table('CFG_EquipWeaponStarRandom') {}
export class CFG_RelicName extends table('CFG_RelicName') {}
export class CFG_EquipRelicBless extends table('CFG_EquipRelicBless') {}
export class CFG_WeaponBook extends table('CFG_WeaponBook') {}
export class CFG_AuctionBase extends table('CFG_AuctionBase') {}
export class CFG_AuctionFollow extends table('CFG_AuctionFollow') {}
export class CFG_AuctionPrice extends table('CFG_AuctionPrice') {}

// Runes, gems, soul cards, element equipment and god gear
export class CFG_FuWen extends table('CFG_FuWen') {}
export class CFG_FuWenIcon extends table('CFG_FuWenIcon') {}
export class CFG_FuWenUnlock extends table('CFG_FuWenUnlock') {}
export class CFG_SoulCardBase extends table('CFG_SoulCardBase') {}
export class CFG_SoulCardGrid extends table('CFG_SoulCardGrid') {}
export class CFG_SoulCardGridLevel extends table('CFG_SoulCardGridLevel') {}
export class CFG_SoulCardStar extends table('CFG_SoulCardStar') {}
export class CFG_SoulCardStarAttrLib extends table('CFG_SoulCardStarAttrLib') {}
export class CFG_ElementEquip extends table('CFG_ElementEquip') {}
export class CFG_ElementEquipBase extends table('CFG_ElementEquipBase') {}
export class CFG_ElementEquipStrong extends table('CFG_ElementEquipStrong') {}
/**
 * Shortens to `Ele` what its neighbours write out as `Element`, so a search for `CFG_ElementEquip`
 * passes it by.
 */
export class CFG_EleEquipTemper extends table('CFG_EleEquipTemper') {}
/**
 * A table of its own beside `CFG_ElementEquipBreak`; the two names differ only in the ending
 * `Ids`.
 */
export class CFG_ElementEquipBreakIds extends table('CFG_ElementEquipBreakIds') {}
export class CFG_ElementEquipBreak extends table('CFG_ElementEquipBreak') {}
export class CFG_DiamondStyle extends table('CFG_DiamondStyle') {}
export class CFG_DiamondAttrs extends table('CFG_DiamondAttrs') {}
export class CFG_ChessBoardAttrs extends table('CFG_ChessBoardAttrs') {}
export class CFG_DiamondLib extends table('CFG_DiamondLib') {}
/**
 * Not to be confused with `CFG_LAD_DiamondBase`, which belongs to the cyclic activity.
 * `CFG_ArtifactBase` and `CFG_LAD_ArtifactBase` form the same kind of pair.
 */
export class CFG_DiamondBase extends table('CFG_DiamondBase') {}
export class CFG_SoulGodEquipBase extends table('CFG_SoulGodEquipBase') {}
export class CFG_SoulGodEquipItems extends table('CFG_SoulGodEquipItems') {}
/**
 * Lacks the `Equip` that the two tables before it carry, so the three share only the beginning
 * `CFG_SoulGod`.
 */
export class CFG_SoulGodSkill extends table('CFG_SoulGodSkill') {}

// Artifacts, dress-ups, collections, talents and emblems
export class CFG_ArtifactItems extends table('CFG_ArtifactItems') {}
export class CFG_ArtifactBase extends table('CFG_ArtifactBase') {}
export class CFG_ArtifactStar extends table('CFG_ArtifactStar') {}
export class CFG_ArtifactBook extends table('CFG_ArtifactBook') {}
export class CFG_CollectionBook extends table('CFG_CollectionBook') {}
export class CFG_DressUp extends table('CFG_DressUp') {}
export class CFG_DressUpStar extends table('CFG_DressUpStar') {}
export class CFG_CollectionItems extends table('CFG_CollectionItems') {}
export class CFG_CollectionLvLib extends table('CFG_CollectionLvLib') {}
export class CFG_CollectionStar extends table('CFG_CollectionStar') {}
export class CFG_CollectionBase extends table('CFG_CollectionBase') {}
export class CFG_TalentLevel extends table('CFG_TalentLevel') {}
export class CFG_TalentNode extends table('CFG_TalentNode') {}
export class CFG_TalentNodeLv extends table('CFG_TalentNodeLv') {}
export class CFG_EmblemGroup extends table('CFG_EmblemGroup') {}
export class CFG_EmblemAchieve extends table('CFG_EmblemAchieve') {}

// Mounts and pets
export class CFG_PetBook extends table('CFG_PetBook') {}
export class CFG_HorseConfig extends table('CFG_HorseConfig') {}
/**
 * From here the names say `Ride`, while the table before says `Horse`; a search for one word
 * misses the other. The cyclic activity has `Ride` tables too, and those begin with `CFG_LAD_`.
 */
export class CFG_RideLevelUp extends table('CFG_RideLevelUp') {}
export class CFG_RideBless extends table('CFG_RideBless') {}
export class CFG_PetConfig extends table('CFG_PetConfig') {}
export class CFG_PetGlobal extends table('CFG_PetGlobal') {}
export class CFG_PetQuality extends table('CFG_PetQuality') {}
export class CFG_PetTalent extends table('CFG_PetTalent') {}
/**
 * `Adventrue` is spelled this way in this name and the next two, in class and string alike.
 * Correcting the string would ask `table` for another name.
 */
export class CFG_PetAdventrueBase extends table('CFG_PetAdventrueBase') {}
export class CFG_PetAdventrueMap extends table('CFG_PetAdventrueMap') {}
export class CFG_PetAdventrueQueue extends table('CFG_PetAdventrueQueue') {}

// Abyss, secret realm, rift and training
export class CFG_Elixir extends table('CFG_Elixir') {}
export class CFG_AbyssBase extends table('CFG_AbyssBase') {}
export class CFG_AbyssBonds extends table('CFG_AbyssBonds') {}
export class CFG_AbyssFund extends table('CFG_AbyssFund') {}
/**
 * Ends in the plural `Awards`, as do `CFG_FirstPayGiftAwards` and `CFG_GrowUpFundAwards`. Others
 * take the singular, for example `CFG_TeamdungeonAward` and `CFG_PhysicAward`.
 */
export class CFG_AbyssFundAwards extends table('CFG_AbyssFundAwards') {}
export class CFG_AbyssGridUnlock extends table('CFG_AbyssGridUnlock') {}
export class CFG_AbyssItemStyle extends table('CFG_AbyssItemStyle') {}
export class CFG_AbyssItems extends table('CFG_AbyssItems') {}
export class CFG_AbyssLevel extends table('CFG_AbyssLevel') {}
export class CFG_AbyssTriggerBase extends table('CFG_AbyssTriggerBase') {}
export class CFG_AbyssTriggerFuben extends table('CFG_AbyssTriggerFuben') {}
export class CFG_WonderlandLevel extends table('CFG_WonderlandLevel') {}
export class CFG_HangUp extends table('CFG_HangUp') {}
export class CFG_HangUpBase extends table('CFG_HangUpBase') {}
export class CFG_HangUpShow extends table('CFG_HangUpShow') {}
/**
 * The "d" of `dungeon` is small in this name and the next two. Names are compared by case, so
 * `CFG_TeamDungeonBase` would be a different one.
 */
export class CFG_TeamdungeonBase extends table('CFG_TeamdungeonBase') {}
export class CFG_Teamdungeon extends table('CFG_Teamdungeon') {}
export class CFG_TeamdungeonAward extends table('CFG_TeamdungeonAward') {}

// Arena, bosses and the campaign
export class CFG_ArenaBase extends table('CFG_ArenaBase') {}
export class CFG_ArenaBattleCountAward extends table('CFG_ArenaBattleCountAward') {}
export class CFG_ArenaScore extends table('CFG_ArenaScore') {}
export class CFG_ArenaDailyRankAward extends table('CFG_ArenaDailyRankAward') {}
export class CFG_ArenaWeekRankAward extends table('CFG_ArenaWeekRankAward') {}
export class CFG_BossGroup extends table('CFG_BossGroup') {}
export class CFG_BossArr extends table('CFG_BossArr') {}
export class CFG_BossInfo extends table('CFG_BossInfo') {}
export class CFG_BossFirstKill extends table('CFG_BossFirstKill') {}
export class CFG_BossKillTimes extends table('CFG_BossKillTimes') {}
/**
 * This table and the next stand with the bosses, although their names would suggest the paid
 * offers.
 */
export class CFG_FakeRecharge extends table('CFG_FakeRecharge') {}
export class CFG_FakeRechargeBase extends table('CFG_FakeRechargeBase') {}
export class CFG_ElementBossBase extends table('CFG_ElementBossBase') {}
export class CFG_ElementBossTheme extends table('CFG_ElementBossTheme') {}
export class CFG_ElementBossBigMap extends table('CFG_ElementBossBigMap') {}
export class CFG_ElementBossSmallLayer extends table('CFG_ElementBossSmallLayer') {}
export class CFG_ElementBossSmallMapShow extends table('CFG_ElementBossSmallMapShow') {}
/**
 * The one table of this family that writes `Expedition` out; those that follow begin with
 * `CFG_SparkExp`. A search for that shorter beginning finds them all, this one included.
 */
export class CFG_SparkExpeditionBase extends table('CFG_SparkExpeditionBase') {}
export class CFG_SparkExpBuild extends table('CFG_SparkExpBuild') {}
export class CFG_SparkExpEvent extends table('CFG_SparkExpEvent') {}
export class CFG_SparkExpDailyAward extends table('CFG_SparkExpDailyAward') {}
export class CFG_SparkExpWeekAward extends table('CFG_SparkExpWeekAward') {}
/**
 * `Day` here, but `Daily` in `CFG_SparkExpDailyAward` and in the arena's
 * `CFG_ArenaDailyRankAward`. The weekly tables say `Week` in both families.
 */
export class CFG_SparkExpDayRankAward extends table('CFG_SparkExpDayRankAward') {}
export class CFG_SparkExpWeekRankAward extends table('CFG_SparkExpWeekRankAward') {}
export class CFG_SparkExpTreaLib extends table('CFG_SparkExpTreaLib') {}
export class CFG_SparkExpTreaScore extends table('CFG_SparkExpTreaScore') {}

// The guild
export class CFG_GuildBase extends table('CFG_GuildBase') {}
export class CFG_GuildLevel extends table('CFG_GuildLevel') {}
export class CFG_GuildPos extends table('CFG_GuildPos') {}
export class CFG_GuildDonate extends table('CFG_GuildDonate') {}
export class CFG_GuildFlag extends table('CFG_GuildFlag') {}
export class CFG_GuildTech extends table('CFG_GuildTech') {}
export class CFG_GuildBossBase extends table('CFG_GuildBossBase') {}
export class CFG_GuildBossMonster extends table('CFG_GuildBossMonster') {}
export class CFG_GuildBossBox extends table('CFG_GuildBossBox') {}
export class CFG_GuildBossProgress extends table('CFG_GuildBossProgress') {}
export class CFG_GuildGiftBag extends table('CFG_GuildGiftBag') {}
export class CFG_GuildGiftBargain extends table('CFG_GuildGiftBargain') {}

// Shops, paid offers and privileges
export class CFG_StoreBase extends table('CFG_StoreBase') {}
export class CFG_StoreItem extends table('CFG_StoreItem') {}
export class CFG_StoreRmbItem extends table('CFG_StoreRmbItem') {}
export class CFG_MysticShop extends table('CFG_MysticShop') {}
export class CFG_SeckillGift extends table('CFG_SeckillGift') {}
export class CFG_DailyTotalRecharge extends table('CFG_DailyTotalRecharge') {}
export class CFG_FirstPayGift extends table('CFG_FirstPayGift') {}
export class CFG_FirstPayGiftAwards extends table('CFG_FirstPayGiftAwards') {}
export class CFG_MonthCard extends table('CFG_MonthCard') {}
export class CFG_SevenDayLogin extends table('CFG_SevenDayLogin') {}
export class CFG_OpenDayBuyGift extends table('CFG_OpenDayBuyGift') {}
/**
 * The beginning `CFG_LAD_` alone does not mark a table of the cyclic activity: this one and
 * `CFG_LAD_OpenBase` have it and belong to other groups.
 */
export class CFG_LAD_OpenDayRes extends table('CFG_LAD_OpenDayRes') {}
export class CFG_GrowUpFund extends table('CFG_GrowUpFund') {}
export class CFG_GrowUpFundAwards extends table('CFG_GrowUpFundAwards') {}
export class CFG_Survey extends table('CFG_Survey') {}
export class CFG_Sponsor extends table('CFG_Sponsor') {}
export class CFG_PrivilegeConfig extends table('CFG_PrivilegeConfig') {}

// Activities of the server opening and the calendar
export class CFG_OpenServerBase extends table('CFG_OpenServerBase') {}
export class CFG_OpenCircle extends table('CFG_OpenCircle') {}
export class CFG_OpenGridLib extends table('CFG_OpenGridLib') {}
export class CFG_OpenCircleAward extends table('CFG_OpenCircleAward') {}
export class CFG_OpenTask extends table('CFG_OpenTask') {}
export class CFG_PhysicBase extends table('CFG_PhysicBase') {}
export class CFG_PhysicAward extends table('CFG_PhysicAward') {}
export class CFG_PhysicGame extends table('CFG_PhysicGame') {}
export class CFG_PhysicGameTask extends table('CFG_PhysicGameTask') {}
export class CFG_SoulCelebrationBase extends table('CFG_SoulCelebrationBase') {}
/**
 * The bare name is a table as well, next to the ones ending in `Base` and `Task`.
 */
export class CFG_SoulCelebration extends table('CFG_SoulCelebration') {}
export class CFG_SoulCelebrationTask extends table('CFG_SoulCelebrationTask') {}
export class CFG_OpenServerBossBase extends table('CFG_OpenServerBossBase') {}
export class CFG_CarnivalActBase extends table('CFG_CarnivalActBase') {}
/**
 * Three names come close to each other in this group: `CFG_OpenServerBase`,
 * `CFG_OpenServerBossBase` and this one. Each stands for its own table.
 */
export class CFG_LAD_OpenBase extends table('CFG_LAD_OpenBase') {}

// The cyclic activity: six themes share these tables
export class CFG_LAD_RideRes extends table('CFG_LAD_RideRes') {}
/**
 * Each theme brings ten tables in the same order: `Res`, `Base`, `Rank`, `PrayRank`, `Reach`,
 * `PrayReach`, the library, `Gift`, `Consume` and `Recharge`. Six themes make sixty classes.
 * Keeping the order makes it easy to see whether a theme lacks one.
 */
export class CFG_LAD_RideBase extends table('CFG_LAD_RideBase') {}
export class CFG_LAD_RideRank extends table('CFG_LAD_RideRank') {}
/**
 * `Rank` and `Reach` each come twice in a theme, without and with `Pray`. The two are separate
 * tables, so code that serves all themes must keep both.
 */
export class CFG_LAD_RidePrayRank extends table('CFG_LAD_RidePrayRank') {}
export class CFG_LAD_RideReach extends table('CFG_LAD_RideReach') {}
export class CFG_LAD_RidePrayReach extends table('CFG_LAD_RidePrayReach') {}
/**
 * The library is the one table whose name does not follow the theme. It is `CFG_LAD_PrayLib` here,
 * with no theme in it, `PrayLib` after the theme for `Pet`, `Diamond` and `Artifact`, and plain
 * `Lib` for `Treasure` and `Rune`. Putting `CFG_LAD_`, a theme and `PrayLib` together would thus
 * give `CFG_LAD_RidePrayLib`, which no class here bears; the other nine names can be formed that
 * way.
 */
export class CFG_LAD_PrayLib extends table('CFG_LAD_PrayLib') {}
export class CFG_LAD_RideGift extends table('CFG_LAD_RideGift') {}
export class CFG_LAD_RideConsume extends table('CFG_LAD_RideConsume') {}
export class CFG_LAD_RideRecharge extends table('CFG_LAD_RideRecharge') {}
export class CFG_LAD_PetRes extends table('CFG_LAD_PetRes') {}
export class CFG_LAD_PetBase extends table('CFG_LAD_PetBase') {}
export class CFG_LAD_PetRank extends table('CFG_LAD_PetRank') {}
export class CFG_LAD_PetPrayRank extends table('CFG_LAD_PetPrayRank') {}
export class CFG_LAD_PetReach extends table('CFG_LAD_PetReach') {}
export class CFG_LAD_PetPrayReach extends table('CFG_LAD_PetPrayReach') {}
/**
 * Here the theme is part of the library's name. Without it the name would be that of the `Ride`
 * theme's library, which is also a valid class, so the slip would not show as a missing import.
 */
export class CFG_LAD_PetPrayLib extends table('CFG_LAD_PetPrayLib') {}
export class CFG_LAD_PetGift extends table('CFG_LAD_PetGift') {}
export class CFG_LAD_PetConsume extends table('CFG_LAD_PetConsume') {}
export class CFG_LAD_PetRecharge extends table('CFG_LAD_PetRecharge') {}
export class CFG_LAD_TreasureRes extends table('CFG_LAD_TreasureRes') {}
export class CFG_LAD_TreasureBase extends table('CFG_LAD_TreasureBase') {}
export class CFG_LAD_TreasureRank extends table('CFG_LAD_TreasureRank') {}
export class CFG_LAD_TreasurePrayRank extends table('CFG_LAD_TreasurePrayRank') {}
export class CFG_LAD_TreasureReach extends table('CFG_LAD_TreasureReach') {}
export class CFG_LAD_TreasurePrayReach extends table('CFG_LAD_TreasurePrayReach') {}
/**
 * `Treasure` is the theme's name here, while the tables for artifacts have a theme of their own
 * further down.
 */
export class CFG_LAD_TreasureLib extends table('CFG_LAD_TreasureLib') {}
export class CFG_LAD_TreasureGift extends table('CFG_LAD_TreasureGift') {}
export class CFG_LAD_TreasureConsume extends table('CFG_LAD_TreasureConsume') {}
export class CFG_LAD_TreasureRecharge extends table('CFG_LAD_TreasureRecharge') {}
export class CFG_LAD_RuneRes extends table('CFG_LAD_RuneRes') {}
export class CFG_LAD_RuneBase extends table('CFG_LAD_RuneBase') {}
export class CFG_LAD_RuneRank extends table('CFG_LAD_RuneRank') {}
export class CFG_LAD_RunePrayRank extends table('CFG_LAD_RunePrayRank') {}
export class CFG_LAD_RuneReach extends table('CFG_LAD_RuneReach') {}
export class CFG_LAD_RunePrayReach extends table('CFG_LAD_RunePrayReach') {}
export class CFG_LAD_RuneLib extends table('CFG_LAD_RuneLib') {}
export class CFG_LAD_RuneGift extends table('CFG_LAD_RuneGift') {}
export class CFG_LAD_RuneConsume extends table('CFG_LAD_RuneConsume') {}
export class CFG_LAD_RuneRecharge extends table('CFG_LAD_RuneRecharge') {}
export class CFG_LAD_DiamondRes extends table('CFG_LAD_DiamondRes') {}
/**
 * Differs from `CFG_DiamondBase` only by `LAD_`. Both are exported from this module, so a wrong
 * import still resolves.
 */
export class CFG_LAD_DiamondBase extends table('CFG_LAD_DiamondBase') {}
export class CFG_LAD_DiamondRank extends table('CFG_LAD_DiamondRank') {}
export class CFG_LAD_DiamondPrayRank extends table('CFG_LAD_DiamondPrayRank') {}
export class CFG_LAD_DiamondReach extends table('CFG_LAD_DiamondReach') {}
export class CFG_LAD_DiamondPrayReach extends table('CFG_LAD_DiamondPrayReach') {}
export class CFG_LAD_DiamondPrayLib extends table('CFG_LAD_DiamondPrayLib') {}
export class CFG_LAD_DiamondGift extends table('CFG_LAD_DiamondGift') {}
export class CFG_LAD_DiamondConsume extends table('CFG_LAD_DiamondConsume') {}
export class CFG_LAD_DiamondRecharge extends table('CFG_LAD_DiamondRecharge') {}
export class CFG_LAD_ArtifactRes extends table('CFG_LAD_ArtifactRes') {}
/**
 * The same holds for this table and `CFG_ArtifactBase`, which stands with the artifacts
 * themselves.
 */
export class CFG_LAD_ArtifactBase extends table('CFG_LAD_ArtifactBase') {}
export class CFG_LAD_ArtifactRank extends table('CFG_LAD_ArtifactRank') {}
export class CFG_LAD_ArtifactPrayRank extends table('CFG_LAD_ArtifactPrayRank') {}
export class CFG_LAD_ArtifactReach extends table('CFG_LAD_ArtifactReach') {}
export class CFG_LAD_ArtifactPrayReach extends table('CFG_LAD_ArtifactPrayReach') {}
export class CFG_LAD_ArtifactPrayLib extends table('CFG_LAD_ArtifactPrayLib') {}
export class CFG_LAD_ArtifactGift extends table('CFG_LAD_ArtifactGift') {}
export class CFG_LAD_ArtifactConsume extends table('CFG_LAD_ArtifactConsume') {}
export class CFG_LAD_ArtifactRecharge extends table('CFG_LAD_ArtifactRecharge') {}
