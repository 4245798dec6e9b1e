import type { Node } from '../../../engine/node/Node';
import type { Point } from '../../../engine/node/space';
import type { MyPlayer } from '../actor/player/MyPlayer';
import type { Unit } from '../base/Unit';

/** What units may know of the map they are on. */
export interface FightMap {
  readonly monsterList: readonly Unit[];
  readonly allPlayers: readonly MyPlayer[];
  readonly mainPlayer: MyPlayer | null;
  readonly isInSafeArea: boolean;
  readonly skillBottomLayer: Node;
  readonly skillTopLayer: Node;
  readonly entityLayer: Node;
  readonly infoFlyLabLayer: Node;
}

/** The map as units see it. Once the map has stopped, everything on it is gone. */
export class FightContext {
  constructor(private map: FightMap | null) {}

  get monsterList(): readonly Unit[] {
    return this.map?.monsterList ?? [];
  }
  get players(): readonly MyPlayer[] {
    return this.map?.allPlayers ?? [];
  }
  get mainPlayer(): MyPlayer | null {
    return this.map?.mainPlayer ?? null;
  }
  get isInSafeArea(): boolean {
    return !!this.map?.isInSafeArea;
  }
  get SkillBottomLayer(): Node | null {
    return this.map?.skillBottomLayer ?? null;
  }
  get SkillTopLayer(): Node | null {
    return this.map?.skillTopLayer ?? null;
  }
  get entityLayer(): Node | null {
    return this.map?.entityLayer ?? null;
  }
  get InfoFlyLabLayer(): Node | null {
    return this.map?.infoFlyLabLayer ?? null;
  }

  /** 0 without a player. */
  getPlayerDistance(unit: Unit): number {
    return this.mainPlayer?.getDistance(unit) ?? 0;
  }
  /** Where the player's heroes are, on average. */
  getPlayersCenter(): Point | null {
    const alive = this.players.filter((player) => !player.isDie());
    if (!alive.length) return null;
    const sum = (axis: 'x' | 'y'): number => alive.reduce((total, { node }) => total + node[axis], 0);
    return { x: sum('x') / alive.length, y: sum('y') / alive.length };
  }

  destroy(): void {
    this.map = null;
  }
}
