/** Where the player is. */
export class MapInfo {
  zoneId = 0;
  mapId = 0;
  /** The next map is the first one after a login. */
  isWorldMapActive = true;

  clear(): void {
    this.zoneId = this.mapId = 0;
  }
  destroy(): void {
    this.clear();
    this.isWorldMapActive = true;
  }
}
