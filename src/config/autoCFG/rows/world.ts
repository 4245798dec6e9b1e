import type { AttrList, ConditionList, CostList, ItemPairs, Ref } from '../../struct/cells';

// Rows of scenes, heroes, monsters and other units.

/** A picture of a player or a unit. */
export interface HeadIconRow {
  /** hero id, also the id of a weapon's recommendation tag */
  id: number;
  /** picture under image/item/ */
  icon: string;
}

/** A scene: its map, rules and music. */
export interface SceneRow {
  /** scene id */
  id: number;
  /** scene name */
  name: string;
  /** 1 open world, 2 abyss, 3 secret realm, 4 guild boss, 5 arena, 6 cross boss, 7 pet duel, 8 to 10 campaign, 11 to 13 abyss side dungeons, 14 rift, 15, 16 invasion */
  type: number;
  /** danger: 1 peace, 2 contest, 3 danger */
  scene_type: number;
  /** description in the map details (rich text) */
  scene_des: string;
  /** bundle names joined by #; the first, X_Y, loads map/X_Y/Y and the configuration map/Y */
  mapResource: string;
  /** zone, first key of the scene areas; absent = 1 */
  area_id?: number;
  /** minimap picture under texture/smallMap/ */
  small_map: string;
  /** 1 = the minimap draws fog */
  need_fog: number;
  /** 0 = map details may be opened, anything else = refused with a tip */
  minimap_limit: number;
  /** track under sound/bg/ */
  music: string;
  /** attack modes offered: 0 peace, 1 all, 2 guild, 3 team, 4 cross; [] = fixed */
  pk_select: readonly number[];
  /** server day from which a boss line is closed; 0 or below = never */
  get_out_day: number;
  /** boss line number shown */
  line: number;
  /** patrol points of the automatic realm run in map cells (column spelt so) */
  onlie_point: readonly { x: number; y: number }[];
  /** revival modes: 2 on the spot, 4 leave, 5 automatic only */
  relive_type: readonly number[];
  /** 0 hides the shortcuts under the revival dialog */
  show_strong: number;
}

/** A dungeon, or the open world (row 0). */
export interface FubenRow {
  /** dungeon id; 0 = the open world, its row should exist */
  id: number;
  /** auto battle: 1 normal attack, 2 full, 3 locked target, 4 when taunted; 0 or absent = 1 */
  auto_atk_type?: number;
  /** what unit bars show, each above 0 = yes */
  show_obj: { name?: number; lv?: number; hpLab?: number; fullHpBar?: number };
}

/** A region of a map: camera and passage. */
export interface SceneAreaRow {
  /** own id for the loader; first key = zone, second key = region number of the map grid */
  id: number;
  /** camera zoom inside the region, 1 = normal */
  vision: number;
  /** 1 passable; absent = 1 */
  canThrough?: number;
}

/** A patch of fog that opens with the player's progress. */
export interface SceneFogRow {
  /** fog NPC id */
  id: number;
  /** main-line scene; 0 = none */
  mainlineId: number;
  /** key of the area in fog_grid_list of the map file */
  fogId: number;
  /** zone; 0 = none */
  belongZoneId: number;
  /** player level that may clear it; 0 = any */
  openLevel: number;
  /** after clearing: 0 stays, 1 vanishes */
  activeOperate: number;
  /** fog NPC that must be cleared first; 0 = none */
  unlockArea: number;
  /** price shown on the flag */
  openCosts: CostList;
}

/** A person or thing that the player talks to. */
export interface SceneNpcRow {
  /** NPC id = cfgId in the map file; 10 is the dungeon door */
  id: number;
  /** name (text key of the language list) */
  name: string;
  /** title over the name; empty = none */
  title: string;
  /** folder and prefab under mapThing/npc/model/ */
  model: string;
  /** skeleton scale, 1 = as drawn */
  scale: number;
  /** caption of the action button (text key) */
  active_name: string;
  /** function of the action button; 0 = none */
  funcId: Ref<'CFG_Function'>;
  /** 3 = teleport point on the minimap, else 0 */
  active: number;
  /** minimap icon number icon_dt_NNN */
  icon: number;
  /** NPC becomes active once all are met */
  condition: ConditionList;
  /** packed id#count pairs joined by |; empty = none */
  questCosts: ItemPairs;
  /** after activation: 0 stays, 1 vanishes */
  activeOperate: number;
}

/** A building that stands in a scene. */
export interface NpcBuildingRow {
  /** building id = cfgId in the map file */
  id: number;
  /** name over the building; empty reads as not configured */
  name: string;
  /** text key of the name, not read */
  nameLang?: string;
  /** kind, not read; default 0 */
  type?: number;
  /** skin under mapThing/npc/model/, folder and prefab alike */
  prefabPath: string;
  /** function that it opens; 0 = none */
  functionId: Ref<'CFG_Function'>;
  /** player level that unlocks it; 0 = open */
  openCondition: number;
  /** default 0, not read */
  level?: number;
  /** after activation: 0 stays, 1 vanishes */
  activeOperate: number;
  /** skeleton scale */
  scaleModel: number;
}

/** A stage of the main story. */
export interface MainlineSceneRow {
  /** main-line scene */
  id: number;
  /** name */
  name: string;
  /** text key, default "" */
  nameLang: string;
  /** following scene; 0 = last */
  nextScene: Ref<'CFG_MainlineScene_Int'>;
  /** revival zone; default 0 */
  reviveZone?: number;
  /** scene that it names */
  sceneId: Ref<'CFG_Scene'>;
}

/** What a unit says above its head. */
export interface BubblingRow {
  /** bubble id */
  id: number;
  /** occasion: 1 death, 2 scene change, 3 idle, 4 enter safe zone, 5 leave it (2, 4, 5 show nothing) */
  objectType: number;
  /** who speaks; default 0, not read */
  playObject?: number;
  /** what is said (language key) */
  dialogue: string;
  /** default "", not read */
  dialogueLang?: string;
}

/** A place to travel to. */
export interface TeleportRow {
  /** teleport id; 33 leads into the new town */
  id: number;
  /** target x in map cells of 100 px */
  x: number;
  /** target y in map cells of 100 px */
  y: number;
  /** target scene; -1 = a point of the new town reached on foot */
  scene_id: Ref<'CFG_Scene'>;
  /** conditions of use */
  condition: ConditionList;
}

/** A hero. */
export interface HeroBaseConfigRow {
  /** hero id; 24 is shown on the welfare page */
  id: number;
  /** name */
  name: string;
  /** portrait under image/hero/ */
  head: string;
  /** model folder under mapThing/model/ */
  model: number;
  /** class number, part of picture names */
  prof: number;
  /** the one hero skill */
  activeSkills: Ref<'CFG_Skill_Int'>;
  /** the one trait */
  passiveSkills: Ref<'CFG_PassiveSkill_Int'>;
  /** recommended skills; entries 1 to 4 = basic, tactical, core, finishing */
  skillList: readonly (number | readonly number[])[];
  /** conditions to get the hero */
  unlock: ConditionList;
  /** price; without it the hero never shows a red dot */
  consumes: CostList;
  /** order in the list, smaller first */
  muns: number;
  /** attributes shown and given */
  attr: AttrList;
  /** tags on the card */
  tag: readonly { txt: string; pic: string; color: string }[];
  /** recommended weapon */
  weapon: Ref<'CFG_Item_Int'>;
  /** name of the recommended build */
  groupName: string;
  /** shadow scale, 1 = as drawn */
  shadow: number;
}

/** A grade of a hero. */
export interface HeroGradeRow {
  /** grade row id */
  id: number;
  /** hero of the grade */
  heroIdentity: Ref<'CFG_HeroBaseConfig'>;
  /** grade level, from 1 */
  level: number;
  /** player level needed; default 0 */
  playerLevel?: number;
  /** default 0, not read */
  costBody?: number;
  /** default "", not read */
  troopAttr?: string;
  /** text of a phase; empty = no phase starts here */
  phaseDesc: string;
  /** text key; default "" */
  phaseDescLang?: string;
  /** default 0, not read */
  breakLevel?: number;
  /** skills of the grade */
  skills: readonly Ref<'CFG_Skill_Int'>[];
  /** price of the grade, handed on as it is */
  costMaterial: CostList;
  /** attributes of the grade */
  levelAttribute: AttrList;
}

/** How high bars and names stand above a model. */
export interface ModelHeightRow {
  /** model number (hero model or monster identity) */
  id: number;
  /** px from the feet to the health bar at scale 100%; absent = 140 */
  hpHeight?: number;
  /** px to the mana bar; absent = 140 */
  manaHeight?: number;
  /** px; 0 or absent = no extra reach */
  bodyRadius?: number;
  /** shadow factor; absent = 0 */
  shadowScale?: number;
  /** px of the hit point; absent = 0 */
  beAttackHeight?: number;
}

/** A monster. */
export interface MonsterRow {
  /** monster id */
  id: number;
  /** name */
  name: string;
  /** level */
  level: number;
  /** picture under image/monster/ */
  icon: string;
  /** model number: mapThing/model/N/N, also a metrics row */
  identity: number;
  /** size factor, 1 = 100% */
  scaleModel: number;
  /** shadow scale */
  shadow: number;
  /** layers of a boss health bar; absent = one bar (20 in the rift) */
  hpPoints?: number;
  /** 1 normal, 2 elite, 3 boss */
  monsterType: number;
  /** 1 fighter, 12 gathering object, 18 box, 42 powder keg (entity kinds 0 to 43) */
  race: number;
  /** entity kind; 4 = pet, never attackable */
  entityType: number;
  /** 1 = hit effects turn towards the attacker */
  hitPosFaceDir: number;
  /** GatherLimit 1 marks the launch boss's gathering object; absent = none */
  flags?: { GatherLimit?: number };
}

/** A unit that a skill summons. */
export interface CallPetsRow {
  /** summoned pet id = id of the pet's record */
  id: number;
  /** effect on appearing, mapThing/other/N/N; empty = none */
  live_effect: string;
}
