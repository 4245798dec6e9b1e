/** Names of the basic resources, by resource number. */
export const ResourcesName: Readonly<Record<number, string>> = {
  1: '金币',
  2: '钻石',
  3: '角色经验',
  4: '木材',
  5: '肉',
  6: '矿石',
};

/** Buildings of the map that players use. */
export enum MapNpcType {
  TransferDoor_Return = 10,
  Pub = 100,
  HomeLumberyard = 200,
  HomePsychicPulse = 201,
  HomeMintShop = 202,
  HomeStoreHouse = 300,
}

/** Battle attributes, from 201 on. The prefixes ll, mj and zl are three kinds that each have the same five values. */
export enum BattleAttr {
  hp = 201,
  maxHp,
  atk,
  def,
  hpRate,
  atkRate,
  defRate,
  dmgRate,
  hit,
  dodge,
  crit,
  critDmgRate,
  vampireRate,
  reduceDmg,
  reduceDmgRate,
  cdSpdRate,
  moveSpd,
  moveSpdRate,
  atkSpd,
  atkSpdRate,
  dmgbl,
  dmg,
  llmaxRate,
  lldmgRate,
  mjmaxRate,
  mjdmgRate,
  zlmaxRate,
  zldmgRate,
  woodDmg,
  mineDmg,
  llmax,
  lldmg,
  mjmax,
  mjdmg,
  zlmax,
  zldmg,
  battleRange,
  llpvedmg,
  mjpvedmg,
  zlpvedmg,
  pvedmg,
  fovRange,
  reducecrit,
}

/** Numbered otherwise than `UnitType`; neither is ever turned into the other. */
export enum CharacterType {
  None,
  Hero,
  Monster,
  NPC,
}

/** Collision groups, by their names in the table of colliding pairs. */
export enum GameGroup {
  defalut = 'default',
  player = 'player',
  monster = 'monster',
  bullet = 'bullet',
  wall = 'wall',
}

/** Where a unit looks and walks: clockwise in steps of 45 degrees. */
export enum MoveDir {
  down,
  left_down,
  left,
  left_up,
  up,
  right_up,
  right,
  right_down,
}

/** What a unit on the map is. The server has its own numbers for the same: `EntityType`. */
export enum UnitType {
  None,
  Hero,
  Npc,
  Monster,
  Tree,
  Building,
  DropItem,
  FireWall,
  Pet,
  GroundAura,
}

/** Animations by their names in the units' skeletons. */
export enum UnitAnim {
  idle = 'idle',
  idle2 = 'idle2',
  walk = 'walk',
  attack = 'attack',
  attack1 = 'attack1',
  attack2 = 'attack2',
  attack3 = 'attack3',
  attack4 = 'attack4',
  attack5 = 'attack5',
  attack6 = 'attack6',
  attack7 = 'attack7',
  attack8 = 'attack8',
  attack9 = 'attack9',
  attack10 = 'attack10',
  attack11 = 'attack11',
  attack12 = 'attack12',
  attack13 = 'attack13',
  attack14 = 'attack14',
  dead = 'die',
  skill01 = 'skill01',
  skill02 = 'skill02',
  cuttrees = 'cuttrees',
  mine = 'mine',
  dash = 'dash',
  hit = 'hit',
  wait = 'wait',
  ride = 'ride',
}

export enum DungeonType {
  World = 2,
  Daily = 1,
}

export const UIColor = {
  /** A count that has reached its target. */
  GREEN: 0x0fff2f,
  /** A count that hasn't. */
  RED: 0xff5a5b,
  WHITE: 0xffffff,
} as const;

export const TOWN_PORTAL_COOL_DOWN = 3;

/** Part of its reach at which a unit that walks up to its target stops. */
export const CHASE_WALK_RATE = 1;

/** Tables and server give rates in ten-thousandths. */
export const WAN_NUMBER = 10000;
export const WAN_RATE = 0.0001;

/** The numbered attacks. The plain `UnitAnim.attack` isn't one of them. */
export const ATTACK_ANIM_LIST: readonly string[] = [
  UnitAnim.attack1,
  UnitAnim.attack2,
  UnitAnim.attack3,
  UnitAnim.attack4,
  UnitAnim.attack5,
  UnitAnim.attack6,
  UnitAnim.attack7,
  UnitAnim.attack8,
  UnitAnim.attack9,
  UnitAnim.attack10,
  UnitAnim.attack11,
  UnitAnim.attack12,
  UnitAnim.attack13,
  UnitAnim.attack14,
];
