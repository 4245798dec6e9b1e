/*
 * Turns what a cell names into the path where its picture, figure or sound must lie. PATHS holds a
 * function for each such column, by table and column, and the check of the cells calls it with the
 * cell and its row and looks for the result among the art found on disk. The paths must therefore
 * be written as findArt writes them: from the root of a bundle, with forward slashes and without
 * the file's ending, and for a picture inside an atlas with the atlas's path before its name.
 * Where a function gives null, nothing is looked for.
 */
import { gameProto } from '#proto';
import type { TableName } from '../../../src/config/autoCFG/ConfigTables';

/**
 * isWorn compares types by size, so it relies on the numbers of this enum and not just on its
 * names.
 */
const { ItemType } = gameProto.enum_def;

type Cell = string | number;
type Row = Readonly<Record<string, unknown>>;
/** The path of what a cell names; null if the cell names nothing that has one. */
type PathOf = (cell: Cell, row: Row) => string | null;

/**
 * under('image/skill') gives a function that turns 12 into "image/skill/12". It doesn't look at
 * the row.
 */
const under =
  (folder: string): PathOf =>
  (name) =>
    `${folder}/${name}`;
/**
 * The prefix already holds the start of the file's name, so no slash is added: 7 after "icon_dt_"
 * gives "icon_dt_007". Numbers of more than three digits stay whole.
 */
const numbered =
  (prefix: string): PathOf =>
  (number) =>
    prefix + String(number).padStart(3, '0');

/** Kinds whose pictures lie with the equipment. Those of armour and relics follow from other tables. */
const isWorn = (type: unknown): boolean => Number(type) < ItemType.itEquipMax;
/**
 * The folder of an item's picture depends on its type, which is why this function needs the row.
 * The order matters: everything below itEquipMax is settled first, and a row without a type falls
 * through to image/item.
 */
const itemPicture: PathOf = (icon, { type, attsType }) => {
  if (isWorn(type)) return `image/equipment/${icon}`;
  // Only an icon that is a number other than 0 is filled up to three digits. An artifact whose
  // icon is a text goes on to image/item like other items. The empty row is enough, because
  // numbered never reads it.
  if (type === ItemType.itArtifact && Number(icon)) return numbered('image/item/icon_sq_shenqi_')(icon, {});
  // The picture of a diamond follows from its attsType and not from its icon: attsType 3 gives
  // "image/baoshi/3_1".
  return type === ItemType.itDiamond ? `image/baoshi/${attsType}_1` : `image/item/${icon}`;
};

const COMMON = 'ui/common/common';
/**
 * Gives six tables the same columns: with the end "Res" they are CFG_LAD_RideRes, CFG_LAD_PetRes
 * and so on. The names are put together at run time, so the compiler can't tell if one is
 * misspelt, and the pictures of that table would then go unchecked.
 */
const feast = (columns: Readonly<Record<string, PathOf>>, end: string) =>
  Object.fromEntries(
    ['Ride', 'Pet', 'Treasure', 'Rune', 'Diamond', 'Artifact'].map((theme) => [`CFG_LAD_${theme}${end}`, columns]),
  );

/** Where the pictures, figures and sounds lie that the columns name. */
export const PATHS: Readonly<Partial<Record<TableName, Readonly<Record<string, PathOf>>>>> = {
  CFG_Function: { icon: under('image/moduleIcon') },
  CFG_PopupFunc: { icon: under('image/openIcon') },
  CFG_MainFunc: { bg: under('image/moduleIcon') },
  CFG_BuffType: { icon: under('ui/common/propIcon') },
  CFG_ChatEmoj: { icon: under('ui/chatEmoj/chatEmoj') },
  CFG_HeadIcon: { icon: under('image/item') },
  CFG_Scene: { music: under('sound/bg') },
  CFG_SceneNpc_Int: { model: under('mapThing/npc/model'), icon: numbered('ui/worldMap/map/icon_dt_') },
  CFG_NpcBuilding_Int: { prefabPath: under('mapThing/npc/model') },
  CFG_HeroBaseConfig: { head: under('image/hero'), model: under('mapThing/model') },
  CFG_Monster_Int: { icon: under('image/monster'), identity: under('mapThing/model') },
  CFG_CallPets_Int: { live_effect: under('mapThing/other') },
  CFG_StdBuff: { icon: under('image/buffIcon'), hitModel: under('mapThing/hit'), hitSound: under('sound/skill') },
  CFG_Skill_Int: { icon: under('image/skill') },
  CFG_PassiveSkill_Int: { icon: under('image/skill') },
  CFG_SkillModel_Int: {
    hitModel: under('mapThing/hit'),
    skillSound: under('sound/skill'),
    hitSound: under('sound/skill'),
  },
  CFG_SkillBullet_Int: {
    bulletModel: under('mapThing/bullet'),
    hitModel: under('mapThing/hit'),
    skillSound: under('sound/skill'),
    hitSound: under('sound/skill'),
  },
  CFG_Item_Int: { icon: itemPicture, shape: under('mapThing/weapon') },
  CFG_DefendName: { icon: under('image/equipment') },
  CFG_RelicName: { icon: under('image/equipment') },
  CFG_Suit: { suit_icon: under(COMMON) },
  CFG_FuWenIcon: { icon: under('image/item') },
  CFG_DressUp: { icon: under('image/item') },
  CFG_TalentLevel: { icon: under('image/talent') },
  CFG_TalentNode: { icon: numbered('image/talent/icon_tftb_big_') },
  CFG_EmblemGroup: { bg: under('texture/ui/emblem/bg'), icon: under('texture/ui/emblem/icon') },
  CFG_HorseConfig: { model: under('mapThing/horse'), headMini: under('image/item') },
  CFG_AbyssItems: { pic: under('image/abyssItem') },
  CFG_AbyssTriggerFuben: { bgRes: under('ui/boxBag/boxBag'), icon: under('ui/boxBag/boxBag') },
  CFG_WonderlandLevel: { bg: under('ui/boxBag/boxBag') },
  CFG_BossGroup: { img_normal: under('ui/bossSys/bossSys'), img_select: under('ui/bossSys/bossSys') },
  CFG_BossArr: { bg: under('texture/ui/bigBg') },
  CFG_ElementBossTheme: { theme_icon: under('image/moduleIcon') },
  CFG_SparkExpEvent: { icon: under('ui/campaign/campaign') },
  CFG_GuildTech: { icon: under('image/guildTech'), icon_sub: under('image/guildTech') },
  CFG_GuildFlag: { val: (value) => (String(value).startsWith('#') ? null : `ui/guild/guild/${value}`) },
  CFG_OpenDayBuyGift: { icon: under('image/item'), titleBg: under('ui/Activity/directPurchase') },
  CFG_LAD_OpenDayRes: { icon: under(COMMON), bg: under('texture/ui/bigBg') },
  ...feast({ icon: under(COMMON), bg: under('texture/ui/cycleAct'), titleBg: under('texture/ui/cycleAct') }, 'Res'),
  ...feast({ act_icon: under('image/moduleIcon'), act_title_bg: under(COMMON) }, 'Base'),
  ...feast({ bg: under('texture/ui/cycleAct') }, 'Gift'),
};
