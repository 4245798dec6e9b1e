import { CFG_Scene } from '../../../../config/autoCFG/ConfigInterface';
import type { Label } from '../../../../engine/components/Label';
import { Component } from '../../../../engine/node/Component';
import type { Node } from '../../../../engine/node/Node';
import { copy } from '../../../../engine/prefab/copy';
import { MapManager } from '../../../map/MapManager';
import { MapRoadUtils } from '../../../map/road/MapRoadUtils';
import type { Unit } from '../../../unit/base/Unit';

const SECONDS = 0.2;
/** Pixels of the map that reach from the middle to the rim. */
const RANGE = 1400;
const RADIUS = 64;
const PLAYER = 0x65b4ff;
const ENEMY = 0xfb5762;
const HERO_TURN = -90;

/** Who is around the hero. */
export class RadarMap extends Component {
  nameLab!: Label;
  placeLab!: Label;
  arrow!: Node;
  /** One for everybody who is seen. */
  dot!: Node;
  private readonly dots: Node[] = [];

  protected override onLoad(): void {
    this.dot.active = false;
    this.schedule(this.look, SECONDS);
  }

  private readonly look = (): void => {
    const map = MapManager.curMap;
    const player = map?.mainPlayer;
    if (!map || !player?.isValidUnit()) return;
    this.nameLab.string = CFG_Scene.getOrNull(map.sceneId)?.name ?? '';
    const { x, y } = player.node;
    const cell = MapRoadUtils.instance.getWorldPointByPixel(x, y);
    this.placeLab.string = `${cell.x}, ${cell.y}`;
    this.arrow.angle = player.direction + HERO_TURN;
    const seen: [Unit, number][] = [];
    for (const unit of map.otherPlayerList) seen.push([unit, PLAYER]);
    for (const unit of map.monsterList) seen.push([unit, ENEMY]);
    let count = 0;
    for (const [{ node }, color] of seen) {
      const [dx, dy] = [((node.x - x) / RANGE) * RADIUS, ((node.y - y) / RANGE) * RADIUS];
      if (Math.hypot(dx, dy) > RADIUS) continue;
      const dot = (this.dots[count++] ??= this.dot.parent!.addChild(copy(this.dot)));
      dot.active = true;
      dot.color = color;
      dot.setPosition(dx, dy);
    }
    for (const dot of this.dots.slice(count)) dot.active = false;
  };
}
