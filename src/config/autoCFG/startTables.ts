/*
 * Works through a fixed list of table names in list order, and gives the thread back whenever a
 * run of reads has used up its share of a frame. The promise resolves after the last name has been
 * handled. An exception from a read rejects it and leaves the later names unread.
 */
import type { TableName } from './ConfigTables';
import { loadTable } from './OrignCfg';

/** Tables that nearly every player needs within the first minute. All others are read when somebody asks for them. */
export const START_TABLES: readonly TableName[] = [
  'CFG_Function',
  'CFG_Client',
  'CFG_MainFunc',
  'CFG_ActivityFunc',
  'CFG_HeroBaseConfig',
  'CFG_Fuben',
  'CFG_Scene',
  'CFG_SceneArea',
  'CFG_SceneFog_Int',
  'CFG_ModelHeight_Int',
  'CFG_HeroGrade_Int',
  'CFG_SceneNpc_Int',
  'CFG_Skill_Int',
  'CFG_Achieve',
  'CFG_SkillModel_Int',
  'CFG_SkillBullet_Int',
  'CFG_Bubbling_Int',
  'CFG_LanguageCustomize_Int',
  'CFG_NpcBuilding_Int',
  'CFG_SkillStar_Int',
  'CFG_SkillBase',
  'CFG_LevelInfo',
  'CFG_EquipRandomSuit',
  'CFG_EquipStrongConsume',
  'CFG_EquipStrongAttr',
  'CFG_EquipQualityAttr',
  'CFG_Suit',
  'CFG_WeaponAttrType',
  'CFG_EquipWeaponStar',
  'CFG_EquipWeaponStarAttr',
  'CFG_EquipWeaponStarRandom',
  'CFG_EquipWeaponRefined',
  'CFG_CollectionBase',
  'CFG_EquipRecycle',
  'CFG_EquipRandomAttr',
  'CFG_EquipRelicBless',
  'CFG_BossInfo',
  'CFG_RelicName',
  'CFG_DefendName',
  'CFG_EmblemAchieve',
  'CFG_EmblemGroup',
  'CFG_ChatEmoj',
  'CFG_TaskDialog',
  'CFG_Quest',
  'CFG_Guide',
  'CFG_PrivilegeConfig',
  'CFG_GuildLevel',
  'CFG_GuildPos',
  'CFG_GuildDonate',
  'CFG_GuildFlag',
  'CFG_GuildBossBox',
  'CFG_GuildBossProgress',
  'CFG_GuildBossMonster',
  'CFG_DailyTotalRecharge',
  'CFG_FuWen',
  'CFG_FuWenUnlock',
  'CFG_FuWenIcon',
  'CFG_GuildGiftBag',
  'CFG_GuildGiftBargain',
  'CFG_GuildTech',
  'CFG_AutoRecycleSet',
  'CFG_SoulCardGrid',
  'CFG_SoulCardGridLevel',
  'CFG_SoulCardStar',
  'CFG_SoulCardStarAttrLib',
  'CFG_FakeRecharge',
  'CFG_BossKillTimes',
  'CFG_BossFirstKill',
  'CFG_MaterialMerge',
  'CFG_MaterialMergeRedType',
  'CFG_MysticShop',
  'CFG_AbyssTriggerFuben',
  'CFG_ElementEquip',
  'CFG_ElementEquipStrong',
  'CFG_EleEquipTemper',
  'CFG_ElementEquipBreak',
  'CFG_ElementEquipBreakIds',
  'CFG_SoulCelebrationTask',
  'CFG_SoulCelebration',
];

/** What a frame can spare while the loading view moves, in milliseconds. */
const FRAME = 16;

/** Reads them while the loading view is up, and lets it draw in between. */
export async function loadStartTables(): Promise<void> {
  let start = performance.now();
  for (const name of START_TABLES) {
    loadTable(name);
    // The clock is checked only after a read, so one slow table can overrun the limit. With reads
    // of 5, 6 and 7 ms the sums are 5, 11 and 18, so the pause comes after the third.
    if (performance.now() - start < FRAME) continue;
    // A timer is needed here: awaiting an already resolved promise would continue as a microtask,
    // before the browser could draw.
    await new Promise((resolve) => setTimeout(resolve));
    // Starts a new allowance after the pause; otherwise the old time would count on and every
    // further table would pause.
    start = performance.now();
  }
}
