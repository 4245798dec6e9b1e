/*
 * Maps the name of each config table to a pair of types: one for a single row and one for the
 * whole file. The five shapes declared first say how a file nests its rows, ConfigTables assigns
 * one of them to each name, and RowOf and FileOf pick the wanted half back out by name. Everything
 * here exists for the compiler alone: the imports are type-only and no line leaves code behind, so
 * a file that differs from its declared shape goes unnoticed at this point and shows up only where
 * its values are used.
 */
import type * as abyss from './rows/abyss';
import type * as activities from './rows/activities';
import type * as battles from './rows/battles';
import type * as companions from './rows/companions';
import type * as core from './rows/core';
import type * as cyclic from './rows/cyclic';
import type * as equipment from './rows/equipment';
import type * as growth from './rows/growth';
import type * as guild from './rows/guild';
import type * as items from './rows/items';
import type * as relics from './rows/relics';
import type * as shop from './rows/shop';
import type * as skills from './rows/skills';
import type * as tasks from './rows/tasks';
import type * as world from './rows/world';

/** A table that no feature reads yet. */
interface AnyRow {
  /**
   * The id is the sole field known for such a table, so reading any other field of its rows fails
   * to compile. A feature that needs more has to give the table a row type of its own in
   * ConfigTables.
   */
  id: number;
}

/** `{"7": {"id": 7}}`: rows by their id. */
export interface Keyed<Row> {
  /**
   * No object with the members row and file is ever read from disk. The two members carry types
   * for RowOf and FileOf, while the JSON itself has the type of file. The number keys are strings
   * in JSON, but file[7] still finds "7", because JavaScript turns a property key into a string.
   */
  row: Row;
  file: Record<number, Row>;
}
/** `{"201": {"1": {"id": 201, "level": 1}}}`: rows by two keys. */
export interface Keyed2<Row> {
  /**
   * The row is the innermost record, not the group that the first key leads to. In the example
   * above file[201] is a group of levels and file[201][1] is the row. An absent first key gives
   * undefined, so reading the second key without a check would throw.
   */
  row: Row;
  file: Record<number, Record<number, Row>>;
}
/** Rows by three keys. */
export interface Keyed3<Row> {
  /**
   * Two keys still end at a record of rows here; only file[a][b][c] is a row. Each of the first
   * two steps can come out undefined and needs its own check.
   */
  row: Row;
  file: Record<number, Record<number, Record<number, Row>>>;
}
/** `[{"id": 1, "step": 1}, {"id": 1, "step": 2}]`: rows that share ids; their order counts. */
export interface Rows<Row> {
  /**
   * An index into this file is a position, not an id: in the example above file[1] is the second
   * row, with id 1 and step 2. Rows of one id have to be gathered by going through the list. The
   * array is readonly because sorting or pushing in place would change the order for every other
   * reader; copy it first.
   */
  row: Row;
  file: readonly Row[];
}
/** `{"star_lv_limit": 20}`: one record of named values, without rows. */
export interface Settings<Values> {
  /**
   * RowOf still needs a row member to read, so a plain object stands in where there are no rows.
   * It has no named fields, which makes the compiler refuse code that treats a settings table as
   * rows; the values are reached through FileOf.
   */
  row: object;
  file: Values;
}

/** Every table of the game with the shape of its file. The name is also the name of the file. */
export interface ConfigTables {
  // Functions, properties, texts and the main screen
  CFG_Function: Keyed<core.FunctionRow>;
  CFG_PropId: Keyed<core.PropIdRow>;
  /**
   * Differs in shape from CFG_GlobalTable on the next line in spite of the similar name: this one
   * holds rows by id, the other a single record of named values.
   */
  CFG_GlobalDefine: Keyed<core.GlobalDefineRow>;
  /**
   * A value can be a list of its own. For instance, relive_consumes holds entries with type, id
   * and count, so the count of the first entry is relive_consumes[0].count once the entry is known
   * to exist.
   */
  CFG_GlobalTable: Settings<core.GlobalTableSettings>;
  CFG_Client: Keyed<core.ClientRow>;
  CFG_LevelInfo: Keyed<core.LevelInfoRow>;
  CFG_BuffType: Keyed<core.BuffTypeRow>;
  CFG_ADSConfig: Keyed<core.ADSConfigRow>;
  CFG_PopupFunc: Keyed<core.PopupFuncRow>;
  CFG_MainFunc: Keyed<core.MainFuncRow>;
  CFG_ActivityFunc: Keyed<core.ActivityFuncRow>;
  CFG_BrilliantActFunc: Keyed<core.BrilliantActFuncRow>;
  CFG_DeadViewFunc: Keyed<core.DeadViewFuncRow>;
  /**
   * The suffix _Int belongs to the table name and so to the file name, while the class that reads
   * the texts is called CFG_LanguageCustomize without it. Rows are keyed by id here; looking a
   * text up by its langId, such as 'language51', takes an index built on top of the file.
   */
  CFG_LanguageCustomize_Int: Keyed<core.LanguageCustomizeRow>;
  CFG_Describe: Keyed<core.DescribeRow>;
  /**
   * Several rows may carry the same id, so the id alone does not single out a row as it does in
   * the Keyed tables around this one.
   */
  CFG_Guide: Rows<core.GuideRow>;
  CFG_ChatEmoj: Keyed<core.ChatEmojRow>;

  // Scenes, heroes, monsters and other units
  CFG_HeadIcon: Keyed<world.HeadIconRow>;
  /**
   * An array of rows also fits the file type of a Keyed table, since an array is indexed by
   * numbers. Its keys are then positions: in [{id: 2}, {id: 1}] the key 0 leads to the row with id
   * 2.
   */
  CFG_Scene: Keyed<world.SceneRow>;
  CFG_Fuben: Keyed<world.FubenRow>;
  /**
   * Takes two keys, unlike the scene tables next to it, so file[id] gives a group of rows here.
   */
  CFG_SceneArea: Keyed2<world.SceneAreaRow>;
  CFG_SceneFog_Int: Keyed<world.SceneFogRow>;
  CFG_SceneNpc_Int: Keyed<world.SceneNpcRow>;
  CFG_NpcBuilding_Int: Keyed<world.NpcBuildingRow>;
  CFG_MainlineScene_Int: Keyed<world.MainlineSceneRow>;
  CFG_Bubbling_Int: Keyed<world.BubblingRow>;
  CFG_Teleport: Keyed<world.TeleportRow>;
  CFG_HeroBaseConfig: Keyed<world.HeroBaseConfigRow>;
  CFG_HeroGrade_Int: Keyed<world.HeroGradeRow>;
  CFG_ModelHeight_Int: Keyed<world.ModelHeightRow>;
  CFG_Monster_Int: Keyed<world.MonsterRow>;
  CFG_CallPets_Int: Keyed<world.CallPetsRow>;
  /**
   * Listed with the minimal row type so that the name counts as a TableName; beyond the id its
   * rows offer nothing to typed code.
   */
  CFG_Model_Int: Keyed<AnyRow>;
  /**
   * The values have no declared names, so the compiler rejects reading any of them until an
   * interface replaces object.
   */
  CFG_PKBase: Settings<object>;

  // Tasks, achievements and teams
  CFG_TeamBase: Settings<tasks.TeamSettings>;
  CFG_LimitActTask: Keyed<tasks.LimitActTaskRow>;
  CFG_Quest: Keyed<tasks.QuestRow>;
  CFG_TaskDialog: Keyed2<tasks.TaskDialogRow>;
  CFG_Achieve: Keyed<tasks.AchieveRow>;

  // Skills, their effects and bullets, buffs
  CFG_StdBuff: Keyed<skills.StdBuffRow>;
  CFG_StateType: Keyed<skills.StateTypeRow>;
  /**
   * The keys are the skill id and then the level: file[7][2] is level 2 of skill 7. Going through
   * a group yields level 1 before level 2 even if the file writes 2 first, because JavaScript
   * visits integer keys in ascending order.
   */
  CFG_Skill_Int: Keyed2<skills.SkillRow>;
  CFG_SkillEffect_Int: Keyed<skills.SkillEffectRow>;
  CFG_SkillModel_Int: Keyed<skills.SkillModelRow>;
  CFG_SkillBullet_Int: Keyed<skills.SkillBulletRow>;
  CFG_SkillGrid: Keyed<skills.SkillGridRow>;
  /**
   * Needs a second key, whereas CFG_SkillUpLevel_Int below is reached with one. Code copied from
   * one to the other has to change its lookup.
   */
  CFG_SkillStar_Int: Keyed2<skills.SkillStarRow>;
  CFG_SkillUpLevel_Int: Keyed<skills.SkillUpLevelRow>;
  CFG_SkillBase: Settings<skills.SkillSettings>;
  CFG_SkillActAward: Keyed<skills.SkillActAwardRow>;
  CFG_SkillDrawLibLv: Keyed<skills.SkillDrawLibLvRow>;
  CFG_SkillBreak: Rows<skills.SkillBreakRow>;
  CFG_PassiveSkill_Int: Keyed<skills.PassiveSkillRow>;
  /**
   * This table and the three after it declare only the id of their rows, although other skill
   * tables with similar names, such as CFG_SkillDrawLibLv, have full row types.
   */
  CFG_ChooseSkill: Keyed<AnyRow>;
  CFG_ChooseSkillLvUp: Keyed<AnyRow>;
  CFG_ChooseSkillStarUp: Keyed<AnyRow>;
  CFG_SkillDrawLib: Keyed<AnyRow>;

  // Items and where they come from
  CFG_Bag: Keyed<items.BagRow>;
  /**
   * The order in which the file writes its rows is lost for integer ids: 12, 3, 5 is visited as 3,
   * 5, 12. Keys that aren't integers follow in the order written. A table whose written order
   * matters has to be declared as Rows instead.
   */
  CFG_Item_Int: Keyed<items.ItemRow>;
  /**
   * A list although CFG_Item_Int is keyed: the id of an item can't be used as an index here, it
   * has to be compared with the id of each row.
   */
  CFG_Item_Gift: Rows<items.ItemGiftRow>;
  CFG_Item_RedPacket: Keyed<items.ItemRedPacketRow>;
  CFG_Item_Tips: Rows<items.ItemTipsRow>;
  CFG_MaterialItem: Rows<items.MaterialItemRow>;
  CFG_LotterySys: Keyed<items.LotterySysRow>;
  CFG_LotteryLib: Keyed<AnyRow>;

  // Equipment, its upgrades and the auction
  CFG_MaterialMerge: Keyed2<equipment.MaterialMergeRow>;
  CFG_MaterialMergeRedType: Keyed<equipment.MaterialMergeRedTypeRow>;
  CFG_EquipQualityAttr: Keyed<equipment.EquipQualityAttrRow>;
  CFG_DefendName: Keyed2<equipment.DefendNameRow>;
  /**
   * With three keys, a lookup that stops after two holds a record of rows and not a row. The
   * compiler notices this only when a field of the row is read.
   */
  CFG_EquipRandomAttr: Keyed3<equipment.EquipRandomAttrRow>;
  CFG_EquipRandomSuit: Keyed<equipment.EquipRandomSuitRow>;
  CFG_EquipRecycle: Keyed2<equipment.EquipRecycleRow>;
  CFG_AutoRecycleSet: Keyed<equipment.AutoRecycleSetRow>;
  CFG_Suit: Keyed3<equipment.SuitRow>;
  CFG_WeaponAttrType: Keyed<equipment.WeaponAttrTypeRow>;
  CFG_EquipBase: Settings<equipment.EquipSettings>;
  CFG_EquipStrongAttr: Keyed2<equipment.EquipStrongAttrRow>;
  CFG_EquipStrongConsume: Keyed<equipment.EquipStrongConsumeRow>;
  CFG_EquipWeaponRefined: Keyed<equipment.EquipWeaponRefinedRow>;
  CFG_EquipWeaponStar: Keyed<equipment.EquipWeaponStarRow>;
  CFG_EquipWeaponStarAttr: Keyed2<equipment.EquipWeaponStarAttrRow>;
  CFG_EquipWeaponStarRandom: Keyed2<equipment.EquipWeaponStarRandomRow>;
  CFG_RelicName: Keyed2<equipment.RelicNameRow>;
  CFG_EquipRelicBless: Keyed<equipment.EquipRelicBlessRow>;
  CFG_WeaponBook: Keyed<equipment.WeaponBookRow>;
  CFG_AuctionBase: Settings<equipment.AuctionSettings>;
  CFG_AuctionFollow: Keyed<equipment.AuctionFollowRow>;
  CFG_AuctionPrice: Keyed<equipment.AuctionPriceRow>;

  // Runes, gems, soul cards, element equipment and god gear
  CFG_FuWen: Keyed<relics.FuWenRow>;
  CFG_FuWenIcon: Keyed2<relics.FuWenIconRow>;
  CFG_FuWenUnlock: Keyed2<relics.FuWenUnlockRow>;
  CFG_SoulCardBase: Settings<relics.SoulCardSettings>;
  CFG_SoulCardGrid: Keyed<relics.SoulCardGridRow>;
  CFG_SoulCardGridLevel: Keyed2<relics.SoulCardGridLevelRow>;
  CFG_SoulCardStar: Keyed<relics.SoulCardStarRow>;
  CFG_SoulCardStarAttrLib: Keyed2<relics.SoulCardStarAttrLibRow>;
  CFG_ElementEquip: Keyed2<relics.ElementEquipRow>;
  CFG_ElementEquipBase: Settings<relics.ElementEquipSettings>;
  CFG_ElementEquipStrong: Keyed2<relics.ElementEquipStrongRow>;
  /**
   * One key is enough here, while the CFG_ElementEquip tables around it that hold rows need two.
   */
  CFG_EleEquipTemper: Keyed<relics.EleEquipTemperRow>;
  CFG_ElementEquipBreakIds: Keyed2<relics.ElementEquipBreakIdsRow>;
  CFG_ElementEquipBreak: Keyed2<relics.ElementEquipBreakRow>;
  CFG_DiamondStyle: Keyed2<relics.DiamondStyleRow>;
  CFG_DiamondAttrs: Keyed2<relics.DiamondAttrsRow>;
  CFG_ChessBoardAttrs: Keyed2<relics.ChessBoardAttrsRow>;
  CFG_DiamondLib: Keyed2<relics.DiamondLibRow>;
  CFG_DiamondBase: Settings<relics.DiamondSettings>;
  CFG_SoulGodEquipBase: Settings<relics.SoulGodEquipSettings>;
  CFG_SoulGodEquipItems: Keyed<relics.SoulGodEquipItemsRow>;
  CFG_SoulGodSkill: Keyed<relics.SoulGodSkillRow>;

  // Artifacts, dress-ups, collections, talents and emblems
  CFG_ArtifactItems: Keyed<growth.ArtifactItemsRow>;
  CFG_ArtifactBase: Settings<growth.ArtifactSettings>;
  CFG_ArtifactStar: Keyed<growth.ArtifactStarRow>;
  CFG_ArtifactBook: Keyed<growth.ArtifactBookRow>;
  CFG_CollectionBook: Keyed<growth.CollectionBookRow>;
  CFG_DressUp: Keyed<growth.DressUpRow>;
  /**
   * Star rows form a list, whereas CFG_DressUp itself is keyed by id, so joining the two means
   * filtering this one.
   */
  CFG_DressUpStar: Rows<growth.DressUpStarRow>;
  CFG_CollectionItems: Keyed<growth.CollectionItemsRow>;
  CFG_CollectionLvLib: Keyed<growth.CollectionLvLibRow>;
  CFG_CollectionStar: Rows<growth.CollectionStarRow>;
  CFG_CollectionBase: Settings<growth.CollectionSettings>;
  CFG_TalentLevel: Keyed<growth.TalentLevelRow>;
  CFG_TalentNode: Rows<growth.TalentNodeRow>;
  CFG_TalentNodeLv: Rows<growth.TalentNodeLvRow>;
  CFG_EmblemGroup: Keyed<growth.EmblemGroupRow>;
  CFG_EmblemAchieve: Keyed2<growth.EmblemAchieveRow>;

  // Mounts and pets
  CFG_PetBook: Keyed<companions.PetBookRow>;
  CFG_HorseConfig: Keyed<companions.HorseConfigRow>;
  CFG_RideLevelUp: Rows<companions.RideLevelUpRow>;
  CFG_RideBless: Keyed<companions.RideBlessRow>;
  CFG_PetConfig: Keyed<companions.PetConfigRow>;
  CFG_PetGlobal: Settings<companions.PetGlobalSettings>;
  CFG_PetQuality: Keyed<companions.PetQualityRow>;
  CFG_PetTalent: Keyed<companions.PetTalentRow>;
  /**
   * The spelling PetAdventrue runs through the table names, the row types and therefore the file
   * names. A name typed differently in one place is no TableName and fails to compile.
   */
  CFG_PetAdventrueBase: Settings<companions.PetAdventrueSettings>;
  CFG_PetAdventrueMap: Keyed<companions.PetAdventrueMapRow>;
  CFG_PetAdventrueQueue: Keyed<companions.PetAdventrueQueueRow>;

  // Abyss, secret realm, rift and training
  CFG_Elixir: Keyed<abyss.ElixirRow>;
  CFG_AbyssBase: Settings<abyss.AbyssSettings>;
  /**
   * The only table of this group with three keys; CFG_AbyssGridUnlock has two and the other keyed
   * ones have one.
   */
  CFG_AbyssBonds: Keyed3<abyss.AbyssBondsRow>;
  CFG_AbyssFund: Keyed<abyss.AbyssFundRow>;
  /**
   * Awards are listed row by row while CFG_AbyssFund is keyed. The same split returns for
   * CFG_FirstPayGift and CFG_GrowUpFund with their award tables.
   */
  CFG_AbyssFundAwards: Rows<abyss.AbyssFundAwardsRow>;
  CFG_AbyssGridUnlock: Keyed2<abyss.AbyssGridUnlockRow>;
  CFG_AbyssItemStyle: Keyed<abyss.AbyssItemStyleRow>;
  CFG_AbyssItems: Keyed<abyss.AbyssItemsRow>;
  CFG_AbyssLevel: Keyed<abyss.AbyssLevelRow>;
  CFG_AbyssTriggerBase: Settings<abyss.AbyssTriggerSettings>;
  CFG_AbyssTriggerFuben: Keyed<abyss.AbyssTriggerFubenRow>;
  CFG_WonderlandLevel: Keyed<abyss.WonderlandLevelRow>;
  CFG_HangUp: Keyed<abyss.HangUpRow>;
  CFG_HangUpBase: Settings<abyss.HangUpSettings>;
  CFG_HangUpShow: Keyed<abyss.HangUpShowRow>;
  CFG_TeamdungeonBase: Settings<abyss.TeamdungeonSettings>;
  CFG_Teamdungeon: Keyed<abyss.TeamdungeonRow>;
  CFG_TeamdungeonAward: Rows<abyss.TeamdungeonAwardRow>;

  // Arena, bosses and the campaign
  CFG_ArenaBase: Settings<battles.ArenaSettings>;
  CFG_ArenaBattleCountAward: Keyed<battles.ArenaBattleCountAwardRow>;
  CFG_ArenaScore: Keyed<battles.ArenaScoreRow>;
  CFG_ArenaDailyRankAward: Keyed<battles.ArenaDailyRankAwardRow>;
  CFG_ArenaWeekRankAward: Keyed<battles.ArenaWeekRankAwardRow>;
  CFG_BossGroup: Keyed<battles.BossGroupRow>;
  CFG_BossArr: Keyed2<battles.BossArrRow>;
  /**
   * A list between tables with two keys, so neither a group nor a boss can be picked by indexing.
   */
  CFG_BossInfo: Rows<battles.BossInfoRow>;
  CFG_BossFirstKill: Keyed2<battles.BossFirstKillRow>;
  CFG_BossKillTimes: Keyed2<battles.BossKillTimesRow>;
  CFG_FakeRecharge: Keyed<battles.FakeRechargeRow>;
  CFG_FakeRechargeBase: Settings<battles.FakeRechargeSettings>;
  CFG_ElementBossBase: Settings<battles.ElementBossSettings>;
  CFG_ElementBossTheme: Keyed<battles.ElementBossThemeRow>;
  CFG_ElementBossBigMap: Rows<battles.ElementBossBigMapRow>;
  CFG_ElementBossSmallLayer: Keyed<battles.ElementBossSmallLayerRow>;
  CFG_ElementBossSmallMapShow: Rows<battles.ElementBossSmallMapShowRow>;
  CFG_SparkExpeditionBase: Settings<battles.SparkExpeditionSettings>;
  CFG_SparkExpBuild: Keyed<battles.SparkExpBuildRow>;
  CFG_SparkExpEvent: Keyed2<battles.SparkExpEventRow>;
  CFG_SparkExpDailyAward: Keyed<battles.SparkExpDailyAwardRow>;
  CFG_SparkExpWeekAward: Keyed<battles.SparkExpWeekAwardRow>;
  CFG_SparkExpDayRankAward: Keyed<battles.SparkExpDayRankAwardRow>;
  CFG_SparkExpWeekRankAward: Keyed<battles.SparkExpWeekRankAwardRow>;
  CFG_SparkExpTreaLib: Rows<battles.SparkExpTreaLibRow>;
  CFG_SparkExpTreaScore: Keyed<battles.SparkExpTreaScoreRow>;

  // The guild
  CFG_GuildBase: Settings<guild.GuildSettings>;
  CFG_GuildLevel: Keyed<guild.GuildLevelRow>;
  CFG_GuildPos: Keyed<guild.GuildPosRow>;
  CFG_GuildDonate: Keyed<guild.GuildDonateRow>;
  CFG_GuildFlag: Keyed2<guild.GuildFlagRow>;
  /**
   * A file such as {"1": {"id": 1}} is too shallow for this shape: the row would have to sit two
   * levels further down, and so asking for id 1 is expected to find nothing.
   */
  CFG_GuildTech: Keyed3<guild.GuildTechRow>;
  CFG_GuildBossBase: Settings<guild.GuildBossSettings>;
  CFG_GuildBossMonster: Keyed<guild.GuildBossMonsterRow>;
  CFG_GuildBossBox: Keyed<guild.GuildBossBoxRow>;
  CFG_GuildBossProgress: Keyed<guild.GuildBossProgressRow>;
  CFG_GuildGiftBag: Keyed<guild.GuildGiftBagRow>;
  CFG_GuildGiftBargain: Keyed<guild.GuildGiftBargainRow>;

  // Shops, paid offers and privileges
  CFG_StoreBase: Settings<shop.StoreSettings>;
  CFG_StoreItem: Keyed2<shop.StoreItemRow>;
  CFG_StoreRmbItem: Keyed<shop.StoreRmbItemRow>;
  CFG_MysticShop: Keyed2<shop.MysticShopRow>;
  CFG_SeckillGift: Keyed2<shop.SeckillGiftRow>;
  CFG_DailyTotalRecharge: Keyed2<shop.DailyTotalRechargeRow>;
  CFG_FirstPayGift: Keyed<shop.FirstPayGiftRow>;
  CFG_FirstPayGiftAwards: Rows<shop.FirstPayGiftAwardsRow>;
  CFG_MonthCard: Keyed<shop.MonthCardRow>;
  CFG_SevenDayLogin: Keyed<shop.SevenDayLoginRow>;
  CFG_OpenDayBuyGift: Keyed<shop.OpenDayBuyGiftRow>;
  /**
   * Shares the prefix CFG_LAD_ with the cyclic tables further down, but its row type comes from
   * the shop rows and can't stand in for a CyclicResRow by name.
   */
  CFG_LAD_OpenDayRes: Keyed<shop.LADOpenDayResRow>;
  CFG_GrowUpFund: Keyed<shop.GrowUpFundRow>;
  CFG_GrowUpFundAwards: Rows<shop.GrowUpFundAwardsRow>;
  CFG_Survey: Keyed<shop.SurveyRow>;
  CFG_Sponsor: Keyed<shop.SponsorRow>;
  CFG_PrivilegeConfig: Keyed<shop.PrivilegeConfigRow>;

  // Activities of the server opening and the calendar
  CFG_OpenServerBase: Settings<activities.OpenServerSettings>;
  CFG_OpenCircle: Keyed<activities.OpenCircleRow>;
  CFG_OpenGridLib: Rows<activities.OpenGridLibRow>;
  CFG_OpenCircleAward: Keyed<activities.OpenCircleAwardRow>;
  CFG_OpenTask: Keyed<activities.OpenTaskRow>;
  CFG_PhysicBase: Settings<activities.PhysicSettings>;
  CFG_PhysicAward: Keyed<activities.PhysicAwardRow>;
  CFG_PhysicGame: Keyed<activities.PhysicGameRow>;
  CFG_PhysicGameTask: Keyed<activities.PhysicGameTaskRow>;
  CFG_SoulCelebrationBase: Settings<activities.SoulCelebrationSettings>;
  CFG_SoulCelebration: Keyed2<activities.SoulCelebrationRow>;
  CFG_SoulCelebrationTask: Keyed<activities.SoulCelebrationTaskRow>;
  CFG_OpenServerBossBase: Settings<activities.OpenServerBossSettings>;
  /**
   * Neither this table nor the next declares its values, so both files are opaque to typed code.
   */
  CFG_CarnivalActBase: Settings<object>;
  CFG_LAD_OpenBase: Settings<object>;

  // The cyclic activity: six themes share these tables
  CFG_LAD_RideRes: Keyed<cyclic.CyclicResRow>;
  /**
   * A theme consists of ten tables, from Res to Recharge, and the six themes repeat them with the
   * same row types in the same order. Code written against CyclicSettings or CyclicRankRow
   * therefore fits every theme, and a field added to one of these types is promised for all six
   * files.
   */
  CFG_LAD_RideBase: Settings<cyclic.CyclicSettings>;
  CFG_LAD_RideRank: Keyed<cyclic.CyclicRankRow>;
  CFG_LAD_RidePrayRank: Keyed<cyclic.CyclicPrayRankRow>;
  CFG_LAD_RideReach: Keyed<cyclic.CyclicReachRow>;
  CFG_LAD_RidePrayReach: Keyed<cyclic.CyclicPrayReachRow>;
  /**
   * The name lacks the word Ride, unlike the other nine tables of this theme. Names of this kind
   * of table follow no single pattern: CFG_LAD_PetPrayLib has both the theme and Pray,
   * CFG_LAD_TreasureLib and CFG_LAD_RuneLib leave Pray out. Joining a theme and a suffix therefore
   * doesn't give a valid name for all themes; a lookup has to spell them out.
   */
  CFG_LAD_PrayLib: Keyed<cyclic.CyclicPrayLibRow>;
  CFG_LAD_RideGift: Keyed<cyclic.CyclicGiftRow>;
  CFG_LAD_RideConsume: Keyed<cyclic.CyclicConsumeRow>;
  CFG_LAD_RideRecharge: Keyed<cyclic.CyclicRechargeRow>;
  /**
   * The second theme starts here; from now on each theme puts its own word into all ten names.
   */
  CFG_LAD_PetRes: Keyed<cyclic.CyclicResRow>;
  CFG_LAD_PetBase: Settings<cyclic.CyclicSettings>;
  CFG_LAD_PetRank: Keyed<cyclic.CyclicRankRow>;
  CFG_LAD_PetPrayRank: Keyed<cyclic.CyclicPrayRankRow>;
  CFG_LAD_PetReach: Keyed<cyclic.CyclicReachRow>;
  CFG_LAD_PetPrayReach: Keyed<cyclic.CyclicPrayReachRow>;
  CFG_LAD_PetPrayLib: Keyed<cyclic.CyclicPrayLibRow>;
  CFG_LAD_PetGift: Keyed<cyclic.CyclicGiftRow>;
  CFG_LAD_PetConsume: Keyed<cyclic.CyclicConsumeRow>;
  CFG_LAD_PetRecharge: Keyed<cyclic.CyclicRechargeRow>;
  CFG_LAD_TreasureRes: Keyed<cyclic.CyclicResRow>;
  CFG_LAD_TreasureBase: Settings<cyclic.CyclicSettings>;
  CFG_LAD_TreasureRank: Keyed<cyclic.CyclicRankRow>;
  CFG_LAD_TreasurePrayRank: Keyed<cyclic.CyclicPrayRankRow>;
  CFG_LAD_TreasureReach: Keyed<cyclic.CyclicReachRow>;
  CFG_LAD_TreasurePrayReach: Keyed<cyclic.CyclicPrayReachRow>;
  /**
   * Holds the same rows as CFG_LAD_PetPrayLib does for its theme, in spite of the shorter name.
   */
  CFG_LAD_TreasureLib: Keyed<cyclic.CyclicPrayLibRow>;
  CFG_LAD_TreasureGift: Keyed<cyclic.CyclicGiftRow>;
  CFG_LAD_TreasureConsume: Keyed<cyclic.CyclicConsumeRow>;
  CFG_LAD_TreasureRecharge: Keyed<cyclic.CyclicRechargeRow>;
  CFG_LAD_RuneRes: Keyed<cyclic.CyclicResRow>;
  CFG_LAD_RuneBase: Settings<cyclic.CyclicSettings>;
  CFG_LAD_RuneRank: Keyed<cyclic.CyclicRankRow>;
  CFG_LAD_RunePrayRank: Keyed<cyclic.CyclicPrayRankRow>;
  CFG_LAD_RuneReach: Keyed<cyclic.CyclicReachRow>;
  CFG_LAD_RunePrayReach: Keyed<cyclic.CyclicPrayReachRow>;
  CFG_LAD_RuneLib: Keyed<cyclic.CyclicPrayLibRow>;
  CFG_LAD_RuneGift: Keyed<cyclic.CyclicGiftRow>;
  CFG_LAD_RuneConsume: Keyed<cyclic.CyclicConsumeRow>;
  CFG_LAD_RuneRecharge: Keyed<cyclic.CyclicRechargeRow>;
  CFG_LAD_DiamondRes: Keyed<cyclic.CyclicResRow>;
  CFG_LAD_DiamondBase: Settings<cyclic.CyclicSettings>;
  CFG_LAD_DiamondRank: Keyed<cyclic.CyclicRankRow>;
  CFG_LAD_DiamondPrayRank: Keyed<cyclic.CyclicPrayRankRow>;
  CFG_LAD_DiamondReach: Keyed<cyclic.CyclicReachRow>;
  CFG_LAD_DiamondPrayReach: Keyed<cyclic.CyclicPrayReachRow>;
  CFG_LAD_DiamondPrayLib: Keyed<cyclic.CyclicPrayLibRow>;
  CFG_LAD_DiamondGift: Keyed<cyclic.CyclicGiftRow>;
  CFG_LAD_DiamondConsume: Keyed<cyclic.CyclicConsumeRow>;
  CFG_LAD_DiamondRecharge: Keyed<cyclic.CyclicRechargeRow>;
  CFG_LAD_ArtifactRes: Keyed<cyclic.CyclicResRow>;
  CFG_LAD_ArtifactBase: Settings<cyclic.CyclicSettings>;
  CFG_LAD_ArtifactRank: Keyed<cyclic.CyclicRankRow>;
  CFG_LAD_ArtifactPrayRank: Keyed<cyclic.CyclicPrayRankRow>;
  CFG_LAD_ArtifactReach: Keyed<cyclic.CyclicReachRow>;
  CFG_LAD_ArtifactPrayReach: Keyed<cyclic.CyclicPrayReachRow>;
  CFG_LAD_ArtifactPrayLib: Keyed<cyclic.CyclicPrayLibRow>;
  CFG_LAD_ArtifactGift: Keyed<cyclic.CyclicGiftRow>;
  CFG_LAD_ArtifactConsume: Keyed<cyclic.CyclicConsumeRow>;
  CFG_LAD_ArtifactRecharge: Keyed<cyclic.CyclicRechargeRow>;
}

/**
 * The union of all names above, so a mistyped table name is a compile error, and a new table
 * becomes usable by adding one line to ConfigTables. As an example, RowOf<'CFG_Skill_Int'> is
 * SkillRow, and FileOf<'CFG_Skill_Int'> is a record of records of SkillRow.
 */
export type TableName = keyof ConfigTables;
/** One row of a table as it stands in the file. */
export type RowOf<Name extends TableName> = ConfigTables[Name]['row'];
/** The whole file of a table. */
export type FileOf<Name extends TableName> = ConfigTables[Name]['file'];
