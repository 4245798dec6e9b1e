/** Kinds of scenes. */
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

/** What is special about a kind of scene. */
export interface SceneRules {
  /** Its panels on the main screen. */
  readonly panels: string;
  /** Two fighters cover the way there, instead of a picture of the land. */
  readonly cover?: 'ArenaFightReady' | 'CampaignFightReady';
  /** The server knows of bosses there that the small map shows. */
  readonly hasBosses?: true;
  /** Its map shows chests and strong monsters, instead of people and bosses. */
  readonly mapsChests?: true;
  /** Its map leads nobody home. */
  readonly keepsHero?: true;
  /** The fallen fill a bar: their energy flies there. */
  readonly gathersEnergy?: true;
  /** Its own bar takes the place of the target's. Other scenes that show a boss's health by themselves have both. */
  readonly replacesTargetBar?: true;
  /** The hero fights by himself once he is there; `again`: also after whatever has stopped him, except his player. */
  readonly autoFight?: 'once' | 'again';
  /** Who leaves it fights on by himself where he comes to. */
  readonly keepsAutoFight?: true;
  /** A death ends the fight: the run is lost, or what was reached counts. */
  readonly death?: 'loses' | 'settles';
  /** The fallen leave it by a button. */
  readonly fallenMayLeave?: true;
  /** No other adventure begins from here. */
  readonly isAdventure?: true;
}

/** Each kind of scene has its row. */
export const SCENES: Readonly<Record<MAIN_TYPE, SceneRules>> = {
  [MAIN_TYPE.default]: { panels: 'ui/mainUI/DefaultCom', hasBosses: true, keepsAutoFight: true },
  [MAIN_TYPE.abyssFuben]: {
    panels: 'ui/boxBag/AbyssCom',
    hasBosses: true,
    autoFight: 'again',
    keepsAutoFight: true,
    death: 'loses',
  },
  [MAIN_TYPE.secretRealm]: {
    panels: 'ui/abyss2/SecretRealmCom',
    mapsChests: true,
    keepsHero: true,
    gathersEnergy: true,
    autoFight: 'again',
    death: 'loses',
    isAdventure: true,
  },
  [MAIN_TYPE.guildBoss]: {
    panels: 'ui/guild/GuildBossFightCom',
    hasBosses: true,
    replacesTargetBar: true,
    autoFight: 'again',
    keepsAutoFight: true,
    death: 'settles',
  },
  [MAIN_TYPE.arena]: { panels: 'ui/arena/ArenaCom', cover: 'ArenaFightReady', autoFight: 'once' },
  [MAIN_TYPE.crossBoss]: { panels: 'ui/bossSys/CrossBossCom', hasBosses: true, keepsAutoFight: true },
  [MAIN_TYPE.pet]: { panels: 'ui/pet/PetBattleSceneCom', autoFight: 'once' },
  [MAIN_TYPE.campaignDragon]: { panels: 'ui/campaign/CampaignDragonCom', fallenMayLeave: true },
  [MAIN_TYPE.campaignBoss]: { panels: 'ui/campaign/CampaignBossCom', fallenMayLeave: true },
  [MAIN_TYPE.campaignPVP]: { panels: 'ui/campaign/CampaignPVPCom', cover: 'CampaignFightReady', autoFight: 'once' },
  [MAIN_TYPE.abyssBossFuben]: {
    panels: 'ui/boxBag/bossFubenFightCom',
    autoFight: 'once',
    fallenMayLeave: true,
    isAdventure: true,
  },
  [MAIN_TYPE.abyssTreasureFuben]: {
    panels: 'ui/boxBag/treasureFubenFightCom',
    autoFight: 'once',
    fallenMayLeave: true,
    isAdventure: true,
  },
  [MAIN_TYPE.abyssMaterialFuben]: { panels: 'ui/boxBag/materialFubenFightCom', autoFight: 'once', isAdventure: true },
  [MAIN_TYPE.spaceTimeRift]: {
    panels: 'ui/spacetimeRift/SpacetimeFightCom',
    replacesTargetBar: true,
    autoFight: 'once',
  },
  [MAIN_TYPE.elementBoss]: { panels: 'ui/elementalBoss/ElementalBossFightCom', hasBosses: true, keepsAutoFight: true },
  [MAIN_TYPE.elementBoss1]: {
    panels: 'ui/elementalBoss/ElementalBossFightCom1',
    hasBosses: true,
    keepsAutoFight: true,
    keepsHero: true,
  },
};
