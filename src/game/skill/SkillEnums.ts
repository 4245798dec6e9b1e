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
