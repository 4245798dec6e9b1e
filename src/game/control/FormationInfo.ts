// The game doesn't use this: one hero fights at a time.

interface FormationRecord {
  readonly type: number;
  readonly mainHeroIdentity: number;
  readonly posList: readonly { readonly pos: number; readonly identity: number }[];
  readonly fighting: number;
  readonly equipFighting: number;
  readonly manualChange: boolean;
}

/** How the player's heroes stand in one kind of fight. */
export class FormationInfo {
  readonly type: number;
  readonly mainHeroIdentity: number;
  /** Hero by position. */
  readonly heroPosMap: ReadonlyMap<number, number>;
  readonly fighting: number;
  readonly equipFighting: number;
  /** The player has chosen it himself. */
  readonly isManualChange: boolean;

  constructor({ type, mainHeroIdentity, posList, fighting, equipFighting, manualChange }: FormationRecord) {
    this.type = type;
    this.mainHeroIdentity = mainHeroIdentity;
    this.heroPosMap = new Map(posList.map(({ pos, identity }) => [pos, identity]));
    this.fighting = fighting;
    this.equipFighting = equipFighting;
    this.isManualChange = manualChange;
  }
}
