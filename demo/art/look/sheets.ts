/*
 * Lays out which atlases share a page and which function makes the pictures of each atlas. The
 * table holds the functions uncalled, so a reader of the table gets names and drawings by calling
 * them, and pays for the drawing only then. The module icons are the exception: their `early` list
 * calls two of the functions while this module loads, just to read the names. Small helpers join
 * or narrow records from other modules, so one source can feed several pages: `common()` and
 * `icons.functions()` each serve their own page and lend a few pictures to the login page.
 */
import { FIRST_FRAMES, FIRST_ICONS } from '../../../assets/kit/first';
import { abyssThings } from './abyss';
import * as backdrops from './backdrops';
import { privilegeCards } from './cards';
import { common } from './common';
import { EARLY, LATE_FUNCTIONS } from './early';
import * as events from './events';
import { feast } from './feast';
import { fragments } from './fragments';
import { invasions, moreFunctions } from './functions';
import { gear } from './gear';
import * as growth from './growth';
import * as hud from './hud';
import * as icons from './icons';
import { looks } from './looks';
import type { Pictures } from './pieces';
import { guildStudies } from './studies';

/**
 * Copies the entries under their old names, so a picture is called the same on both pages. The `!`
 * only satisfies the type checker: a name that `pictures` lacks still gets a key, with undefined
 * as its drawing. FIRST_FRAMES must therefore name pictures of `common()`, and FIRST_ICONS
 * pictures of `icons.functions()`. A name given twice ends up as one entry.
 */
const pick = (pictures: Pictures, names: readonly string[]): Pictures =>
  Object.fromEntries(names.map((name) => [name, pictures[name]!]));

/**
 * The later spread wins, so a name found in both records gets its drawing from `moreFunctions()`.
 * Three atlases of the module icon page build on this function, and each call makes a new record,
 * so changing one result leaves the others alone.
 */
const functions = (): Pictures => ({ ...icons.functions(), ...moreFunctions() });

/**
 * All atlases: which page they lie on, and their names beside it. The game finds a picture by the path of its atlas and
 * its own name, `image/item/potion_red`. Pages and atlases are given below `assets`.
 */
export const SHEETS: readonly {
  /**
   * No two entries have the same page. One page path may begin another, as `res/image/item` does
   * `res/image/item/fragments`, so compare whole paths and not beginnings.
   */
  readonly page: string;
  /**
   * The key is the name of the atlas, and it is not unique in the table: `baoshi` stands on three
   * pages and `shop` on two. Only page and key together tell an atlas. The functions take no
   * arguments, which lets members of the imported modules stand here as they are.
   */
  readonly atlases: Readonly<Record<string, () => Pictures>>;
  /**
   * Set for the common, login and boss bar pages. Elsewhere it is left out, so a reader meets
   * undefined there and not false.
   */
  readonly exact?: boolean;
  /** Pixels for each design pixel, where it isn't 2. */
  readonly scale?: number;
  /** What the first village shows, if it is only a few of them: see `Sheet`. */
  readonly early?: readonly string[];
  /** Each picture has a page of its own. */
  readonly apart?: true;
}[] = [
  {
    page: 'mainRes/ui/common/common',
    atlases: { common, commonDb: hud.commonDb },
    exact: true,
    early: EARLY.common,
  },
  {
    page: 'mainRes/ui/login/login',
    atlases: { login: () => ({ ...pick(common(), FIRST_FRAMES), ...pick(icons.functions(), FIRST_ICONS) }) },
    exact: true,
  },
  { page: 'mainRes/ui/common/propIcon', atlases: { propIcon: hud.attributes } },
  { page: 'mainRes/ui/shop/shop', atlases: { shop: hud.shop } },
  { page: 'mainRes/ui/boxBag/boxBag', atlases: { boxBag: events.boxBag } },
  { page: 'mainRes/ui/mainUI/mainUI2', atlases: { mainUI2: hud.mainUI } },
  { page: 'mainRes/ui/worldMap/map', atlases: { map: hud.map } },
  { page: 'mainRes/ui/emblem/emblem', atlases: { emblem: growth.emblem } },
  { page: 'mainRes/ui/arena/arena', atlases: { arena: events.arena } },
  { page: 'mainRes/ui/guild/guild', atlases: { guild: events.guild } },
  { page: 'mainRes/ui/chat/chat', atlases: { chat: hud.chat } },
  { page: 'mainRes/ui/chat/emoji', atlases: { emoji: hud.emoji } },
  { page: 'mainRes/ui/chatEmoj/chatEmoj', atlases: { chatEmoj: hud.allEmoji } },
  { page: 'mainRes/ui/pet/pet', atlases: { pet: growth.pet } },
  { page: 'mainRes/ui/skill/skill', atlases: { skill: growth.skill } },
  { page: 'mainRes/ui/skill/skilldraw', atlases: { skilldraw: growth.skillDraw }, scale: 1.5 },
  { page: 'mainRes/ui/talent/collection', atlases: { collection: growth.collectionUI } },
  { page: 'mainRes/ui/hero2/hero', atlases: { hero: growth.hero } },
  { page: 'mainRes/ui/campaign/campaign', atlases: { campaign: events.campaign } },
  { page: 'mainRes/ui/elementalBoss/elementalBoss', atlases: { elementalBoss: events.elementBoss } },
  { page: 'mainRes/ui/elementEquip/elementEquip', atlases: { elementEquip: growth.elementEquip } },
  { page: 'mainRes/ui/Artifact/Artifact', atlases: { Artifact: growth.artifact } },
  { page: 'mainRes/ui/firstCharge/firstCharge', atlases: { firstCharge: events.firstCharge } },
  { page: 'mainRes/ui/sevenDayLogin/sevenDayLogin', atlases: { sevenDayLogin: events.sevenDays } },
  {
    page: 'mainRes/ui/Activity/InvestPlan',
    atlases: { InvestPlan: events.investPlan, directPurchase: events.directPurchase },
  },
  { page: 'mainRes/ui/openServerLaunch/openServerLaunch', atlases: { openServerLaunch: events.launch } },
  { page: 'mainRes/ui/physicsActivity/physicsActivity', atlases: { physicsActivity: events.physics } },
  { page: 'mainRes/ui/cycleAct/cycleAct', atlases: { cycleAct: events.cycleAct } },
  { page: 'mainRes/ui/team/team', atlases: { team: events.team } },
  { page: 'mainRes/ui/weapon/weaponDraw', atlases: { weaponDraw: growth.weaponDraw } },
  { page: 'mainRes/ui/baoshi/baoshi', atlases: { baoshi: growth.gemBoard, baoshiItem: growth.gemSquares } },
  { page: 'mainRes/ui/relicBless/relicBless', atlases: { relicBless: growth.relicBless } },
  { page: 'mainRes/ui/bossSys/bossSys', atlases: { bossSys: events.bosses } },
  { page: 'mainRes/ui/godGear/godGear', atlases: { godGear: growth.godGearUI, godGear2: growth.godGearUI2 } },
  {
    page: 'mainRes/ui/banners',
    atlases: {
      Activity: backdrops.investPlans,
      physicsActivity: backdrops.physicsBanners,
    },
    scale: 1,
  },
  { page: 'mainRes/ui/popup/popUpImg', atlases: { popUpImg: backdrops.popUps } },

  {
    page: 'res/texture/ui/backdrops',
    atlases: { bigBg: backdrops.windows, cycleAct: backdrops.festivals },
    scale: 0.7,
    apart: true,
  },
  {
    page: 'res/texture/ui/cards',
    atlases: {
      bigPng: backdrops.bigPictures,
      baoshi: backdrops.gemRims,
    },
    scale: 1,
  },
  { page: 'res/texture/ui/wares', atlases: { shop: backdrops.shopCards, sponsor: backdrops.privileges } },
  { page: 'res/texture/ui/emblem/icon', atlases: { icon: backdrops.emblems, bg: backdrops.emblemSeats } },

  { page: 'res/image/item', atlases: { item: icons.items }, early: EARLY.item },
  { page: 'res/image/item/fragments', atlases: { fragments } },
  { page: 'res/image/item/looks', atlases: { looks, cards: privilegeCards } },
  {
    page: 'res/image/equipment',
    atlases: { equipment: () => ({ ...icons.equipment(), ...icons.anySoul() }) },
    early: EARLY.equipment,
  },
  { page: 'res/image/equipment/gear', atlases: { gear } },
  { page: 'res/image/skill', atlases: { skill: icons.skills, buffIcon: icons.buffs }, early: EARLY.skill },
  { page: 'res/image/skill/feats', atlases: { feats: icons.feats } },
  { page: 'res/image/skill/awakened', atlases: { awakened: icons.awakened } },
  {
    page: 'res/image/moduleIcon',
    atlases: {
      // Later spreads win here too, so a menu plate would replace a function icon of the same
      // name. The `early` list below reads its names from `icons.functions()` and
      // `icons.recharges()` alone and then drops those in LATE_FUNCTIONS. A picture added by way
      // of `moreFunctions()`, `invasions()` or `menuPlates()` thus lies on the page without
      // becoming early by itself.
      moduleIcon: () => ({ ...functions(), ...icons.recharges(), ...invasions(), ...hud.menuPlates() }),
      sourceIcon: functions,
      openIcon: functions,
    },
    early: Object.keys({ ...icons.functions(), ...icons.recharges() }).filter((name) => !LATE_FUNCTIONS.includes(name)),
  },
  {
    page: 'res/image/collection',
    atlases: {
      baoshi: icons.gems,
      talent: icons.talents,
      soulcard: growth.soulCards,
    },
  },
  { page: 'res/image/title', atlases: { title: icons.titles } },
  { page: 'res/image/guildTech', atlases: { guildTech: guildStudies } },
  { page: 'res/image/feast', atlases: { feast } },
  { page: 'res/image/abyssItem', atlases: { abyssItem: abyssThings } },
  { page: 'res/image/bossHpBar', atlases: { bossHpBar: hud.bossBars }, exact: true },
];
