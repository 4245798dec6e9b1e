/*
 * Gives units a view of their map that outlives it. Each getter passes a question on to the map or
 * its hero manager and falls back to null, an empty list or false once `destroy` has dropped the
 * reference. The distances build on these getters and answer 0 in that case. Units may therefore
 * keep asking after the map has stopped, but have to expect nothing there.
 */
import type { Node } from '../../../engine/node/Node';
import { distance, type Point } from '../../../engine/node/space';
import { GameManager } from '../../../manager/GameManager';
import type { OtherManager } from '../../../manager/OtherManager';
import type { MyPlayer } from '../actor/player/MyPlayer';
import type { Unit } from '../base/Unit';
import type { HeroManager } from './HeroManager';

/** What units may know of the map they are on. */
interface FightMap {
  readonly heroMgr: HeroManager;
  readonly monsterList: readonly Unit[];
  readonly isInSafeArea: boolean;
  readonly mapLayer: Node;
  readonly effectLayer: Node;
  readonly skillBottomLayer: Node;
  readonly dropImgLayer: Node;
  readonly dropLabLayer: Node;
  readonly entityLayer: Node;
  readonly buildLayer: Node;
  readonly skillTopLayer: Node;
  readonly fogLayer: Node;
  readonly infoImgLayer: Node;
  readonly infoLabLayer: Node;
  readonly infoFlyLabLayer: Node;
}

/** The map as units see it. Once the map has stopped, everything on it is gone. */
export class FightContext {
  constructor(private map: FightMap | null) {}

  // Who is there

  get monsterList(): readonly Unit[] {
    // The map's own list, not a copy; a loop that may remove units should run over a copy.
    return this.map?.monsterList ?? [];
  }
  get players(): readonly MyPlayer[] {
    return this.map?.heroMgr.allPlayers ?? [];
  }
  get mainPlayer(): MyPlayer | null {
    // May be a dead hero, since the dead stay in the list.
    return this.map?.heroMgr.mainPlayer ?? null;
  }
  /** What the player's heroes hold while nobody steers them. */
  get guardCenterPos(): Point | null {
    return this.map?.heroMgr.guardCenterPos ?? null;
  }
  get isInSafeArea(): boolean {
    return !!this.map?.isInSafeArea;
  }

  /** Pieces that many units are made with. */
  get otherMgr(): OtherManager | null {
    // Comes from the game manager, not from the map, so `destroy` doesn't take it away.
    return GameManager.instance?.otherMgr ?? null;
  }

  // Layers, from back to front

  get mapLayer(): Node | null {
    return this.map?.mapLayer ?? null;
  }
  get effectLayer(): Node | null {
    return this.map?.effectLayer ?? null;
  }
  get SkillBottomLayer(): Node | null {
    return this.map?.skillBottomLayer ?? null;
  }
  get DropImgLayer(): Node | null {
    return this.map?.dropImgLayer ?? null;
  }
  get DropLabLayer(): Node | null {
    return this.map?.dropLabLayer ?? null;
  }
  get entityLayer(): Node | null {
    return this.map?.entityLayer ?? null;
  }
  get buildLayer(): Node | null {
    return this.map?.buildLayer ?? null;
  }
  get SkillTopLayer(): Node | null {
    return this.map?.skillTopLayer ?? null;
  }
  get fogLayer(): Node | null {
    return this.map?.fogLayer ?? null;
  }
  get InfoImgLayer(): Node | null {
    return this.map?.infoImgLayer ?? null;
  }
  get InfoLabLayer(): Node | null {
    return this.map?.infoLabLayer ?? null;
  }
  get InfoFlyLabLayer(): Node | null {
    return this.map?.infoFlyLabLayer ?? null;
  }

  // Distances: 0 from what isn't there

  getPlayerDistance({ position }: Unit): number {
    const { mainPlayer } = this;
    // A 0 can also mean that the unit stands right there; whoever must tell the two apart has to
    // ask for `mainPlayer` first.
    return mainPlayer ? distance(mainPlayer.position, position) : 0;
  }
  getCenterDistance({ position }: Unit): number {
    const { guardCenterPos } = this;
    return guardCenterPos ? distance(guardCenterPos, position) : 0;
  }
  /** From the middle of the player's heroes. */
  getPlayersCenterDistance({ position }: Unit): number {
    // Only the living count here, unlike in the distance to the main player.
    const points = this.map?.heroMgr.getHeroPoints() ?? [];
    // Without this, a party that is all dead would divide by zero and yield NaN.
    if (!points.length) return 0;
    // Heroes at x 0, 100 and 500 have their middle at 200.
    const mean = (axis: 'x' | 'y'): number => points.reduce((sum, point) => sum + point[axis], 0) / points.length;
    return distance({ x: mean('x'), y: mean('y') }, position);
  }

  destroy(): void {
    // Lets go of the map without touching it; calling this twice does no harm.
    this.map = null;
  }
}
