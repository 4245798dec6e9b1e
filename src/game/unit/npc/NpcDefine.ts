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
  Ready,
  Active,
}

/** What becomes of a townsperson after he has been called upon. */
export enum NpcActiveOperate {
  None,
  Remove,
}

export const NPC_TASK_PREFAB_PATH = 'mapThing/npc/task/task_npc';

/** Townspeople with rules of their own. */
export enum SPECIAL_NPC_ID {
  /** The door out of the abyss. */
  ABYSS = 10,
}
