/** What stands on a map for the player to use. The map's file tags its things with it. */
export enum NpcType {
  None,
  Home,
  Task,
  Fog,
  Dungeon,
  Teleport,
  TownPortal,
  Building,
  CrossTeleport,
}

export enum NpcStatus {
  None,
  Disabled,
  /** It can be unlocked. */
  Ready,
  Active,
}

/** What becomes of it after it has been called upon. */
export enum NpcActiveOperate {
  None,
  Remove,
}

export enum NpcCfgType {
  Fog = 1,
  Building,
  Task,
  Duplicate,
  BackHome,
}

/** Buildings of the player's home, by their rows. */
export enum NpcHomeEnum {
  Recruit = 100,
  Training = 110,
  Equipment = 120,
  Lumberyard = 200,
  PsychicPulse = 201,
  MintShop = 202,
  StoreHouse = 301,
  Rebuild = 401,
  Teleport = 500,
  DailyDup = 600,
  ExchangeShop = 700,
  Refine = 800,
}

export const NPC_HOME_PREFAB_PATH = 'mapThing/npc/';
export const NPC_TASK_PREFAB_PATH = 'mapThing/npc/task/task_npc';
export const NPC_FOG_PREFAB_PATH = 'mapThing/npc/building_fog';
export const NPC_DUNGEON_PREFAB_PATH = 'mapThing/npc/building_dungeon';
export const NPC_TELEPORT_PREFAB_PATH = 'mapThing/npc/building_wild_teleport';
export const NPC_TOWN_PORTAL_PREFAB_PATH = 'mapThing/npc/building_town_portal';
export const NPC_CROSS_TELEPORT_PREFAB_PATH = 'mapThing/npc/building_cross_teleport';

/** Townspeople with rules of their own. */
export enum SPECIAL_NPC_ID {
  /** The door out of the abyss. */
  ABYSS = 10,
}
