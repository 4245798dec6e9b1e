/** Kinds of scenes. Each has its own rules and its own panels on the main screen. */
export enum MAIN_TYPE {
  default = 1,
  abyssFuben,
  secretRealm,
  guildBoss,
  arena,
  crossBoss,
  pet,
  campaignDragon,
  campaignBoss,
  campaignPVP,
  abyssBossFuben,
  abyssTreasureFuben,
  abyssMaterialFuben,
  spaceTimeRift,
  elementBoss,
  elementBoss1,
}
