import { UnitType } from '../../config/GameDefine';
import type { Point } from '../../engine/node/space';
import { GameObject } from './GameObject';

/** What the client knows of something that the server shows on the map. */
export class VoEntity extends GameObject {
  unitType = UnitType.None;
  /** Grade of a monster, or kind of a tree. */
  subType = 0;
  /** Row of its table. */
  idExcel = 0;
  bodyRadius = 60;
  /** What a hero guards: where he appeared, later the middle of his party. */
  readonly point: Point = { x: 0, y: 0 };

  private _identity = 0;

  /** Folder and prefab name of its model. */
  get identity(): number {
    return this._identity;
  }
  set identity(identity: number) {
    this._identity = identity;
  }

  get unitId(): number {
    return this.getHandlerNum();
  }

  getHpHeight(): number {
    return Number.NaN;
  }

  /** The map brings the unit back to life. */
  reborn(): void {}
}
