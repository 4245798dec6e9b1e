import { App } from '../../../../App';
import { MapManager } from '../../../map/MapManager';

const SECOND = 1000;

/** Messages without a scene mean the one that the player is in. */
export const sceneOf = (sid: number): number => (sid > 0 ? sid : MapManager.curMapId);

/** Where a boss lives, and when he is back. */
export class BossPos {
  /** In the server's milliseconds. Before that he is down. */
  time = 0;

  constructor(
    readonly bossId: number,
    readonly sceneId: number,
    /** In cells of the map, from its lower left corner. */
    readonly bossPosX: number,
    readonly bossPosY: number,
    /** Seconds until he is back, as last told. */
    public bossRelive: number,
    /** He belongs to the invasion of the elements, and has no level. */
    readonly isBigMap = false,
  ) {
    this.tell(bossRelive);
  }

  tell(relive: number, seconds = relive): void {
    this.bossRelive = relive;
    this.time = App.TimeManager.getCurServerMS() + seconds * SECOND;
  }

  /** He can't be fought at present. */
  get isDown(): boolean {
    return this.bossRelive !== 0 || this.leftTime > 0;
  }
  get leftTime(): number {
    return this.time - App.TimeManager.getCurServerMS();
  }

  /** For the maps: one boss may live at several places. */
  static getKey(bossId: number, x: number, y: number, sceneId: number): string {
    return [bossId, x, y, 'mapId', sceneId].join('_');
  }
  /** For lists of bosses by their lines. */
  static getKey2(sceneId: number, bossId: number): string {
    return `${sceneId}_${bossId}`;
  }
}
