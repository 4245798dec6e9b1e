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
