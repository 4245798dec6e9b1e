/** How far a running skill is. */
export enum SkillState {
  None,
  Front,
  Casting,
  Back,
}

/** What an effect is laid on: a place of the unit, or a layer of the map. */
export enum SkillEffectNodeType {
  Front = 1,
  Back,
  Body,
  SkillBottom,
  EntityLayer,
  SkillTop,
  UILayer,
}

/** The shape in which a skill looks for its targets. */
export enum SkillRangeWay {
  None,
  Circle,
  Rect,
  FanShaped,
  MultiRect,
  SelectTarget = 6,
  CenterPosRect = 8,
}

/** Whom a skill can be aimed at, from the side of its caster. */
export enum SkillTargetType {
  Self = 1,
  Friend,
  Enemy,
  FriendExcuteSelf,
  None = 99,
}

/** What an effect does at its blow frame: each has a casting of its own. */
export enum SkillDamageType {
  Normal = 1,
  Skill,
  Buff = 4,
  OrbitingRing,
  Catapult,
  Bullet,
  TimerExcuteSubEff,
  JumpToTargetPos,
  RectMultistageInjury,
  RandomPos,
  PassDamage,
  FastMove = 14,
  MultiDamage,
  RandomTarget = 20,
  ExecuteSubEffByBuffOverlay,
  Attachment,
  ChangeModel,
  GroundAura = 27,
  PushBack,
  FireWall = 34,
  Back = 37,
  Flash = 62,
  Pet = 73,
  HealBall = 84,
  RandomSafeArea,
  Relive = 87,
  ContactDamage = 91,
  RotateLaser,
  LinkBar,
  MultiShadow,
  FixAngle,
  AngleRangeEnemy,
  BounceBetweenTargets,
  RetreatDamage,
  HitTargetScatter,
}
/** Their castings draw places, or units, that everybody who sees the cast must share. */
export const includeDownPointsDamageType: readonly SkillDamageType[] = [
  SkillDamageType.RectMultistageInjury,
  SkillDamageType.RandomPos,
];
export const includeRandTargetDamageType: readonly SkillDamageType[] = [SkillDamageType.RandomTarget];

/** What an effect is aimed at, and from where it looks for its targets. */
export enum SkillSelectType {
  Nearest = 1,
  Self,
  Target,
  HitTarget,
  /** The friend with the smallest share of his health. */
  Low_HP,
  /** The friend with the least health. */
  Low_HP1,
  Death,
  InheritParentEffectPos,
  /** Where the caster was when the cast began. */
  SelfCastPos,
}

/** A seat on a body. */
export enum HitPosType {
  Head,
  Waist,
  Foot,
}

/** How the picture of an effect turns. */
export enum SkillEffectDirection {
  None,
  /** Its offset turns with the weapon. */
  LookAt,
  LookAtFlip,
  LookAtFlipByWeapon,
  /** From the caster to the target, stretched over the way. */
  LookAtByAngle,
  WeaponBulletPos,
}

/** What is cut out of a warning on the ground. */
export enum SearchSafeAreaType {
  Circle,
  Rect,
  MultiRect,
}

export enum SkillBtnState {
  Default,
  Cooling,
  /** Another skill is in use. */
  GuideDisable,
  SceneDisable,
  MpNotEnough,
  SkillSlotNotOpen,
  DisableSkill,
}

export enum SkillConditionType {
  None,
  MiniHPPercent,
}
