export enum MonsterType {
  Normal = 1,
  Elite,
  BOSS,
}

/** On whose side a unit is, seen from the player. */
export enum PlayerCamp {
  Own = 1,
  Enemy,
  Neutral,
}

export enum PetShowType {
  Normal = 1,
  SemiTransparent,
  ChangeColor,
}

export enum TreeType {
  None,
  Tree,
  Ore,
}

/** On which occasion a hero says something. */
export enum QiPaoType {
  Dead = 1,
  ChangeScene,
  Idle,
  EnterSafeZone,
  ExitSafeZone,
}

/** On which occasion the player's hero may say something by chance. */
export enum RandomChatType {
  FirstLogin,
  Dead,
  Boss,
}

/** How much a hero's body is slowed down by itself, at rest and while steered. */
export const HERO_NORMAL_DAMPING = 0;
export const HERO_CONTROL_DAMPING = 0;

/** How far, in pixels, the player reaches when gathering. */
export const Player_collect = { AttackRange: 240 } as const;

/** Half the side of the square around the party in which it looks for something to do. */
export const Player_Init_data = { TeamSightRange: 2000 } as const;
