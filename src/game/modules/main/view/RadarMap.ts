/*
 * Redraws a round radar five times a second with the hero fixed in the middle. Map positions are
 * taken relative to him and scaled down; the ground slides underneath the opposite way, and dots
 * mark the units within the rim.
 */
import { CFG_Scene } from '../../../../config/autoCFG/ConfigInterface';
import type { Graphics } from '../../../../engine/components/Graphics';
import type { Label } from '../../../../engine/components/Label';
import { Component } from '../../../../engine/node/Component';
import type { Point } from '../../../../engine/node/space';
import { MapManager } from '../../../map/MapManager';
import { MapRoadUtils } from '../../../map/road/MapRoadUtils';
import type { Unit } from '../../../unit/base/Unit';
import type { RadarGround } from './RadarGround';

const SECONDS = 0.2;
/** Pixels of the map that reach from the middle to the rim. */
const RANGE = 1400;
const RADIUS = 64;
/**
 * About 0.046, so a unit 700 map pixels away is drawn 32 from the middle, halfway to the rim.
 */
const SCALE = RADIUS / RANGE;
const PLAYER = 0x65b4ff;
const ENEMY = 0xfb5762;
const HERO = 0xffffff;
const DOT = 3;
const ARROW: readonly Point[] = [
  { x: 9, y: 0 },
  { x: -6, y: 6 },
  { x: -3, y: 0 },
  { x: -6, y: -6 },
];

/**
 * Turns the arrow about the origin, its notch nearer the middle than its wings. At 90 degrees the
 * tip moves from (9, 0) to (0, 9).
 */
function arrow(degrees: number): Point[] {
  const [cos, sin] = [Math.cos((degrees * Math.PI) / 180), Math.sin((degrees * Math.PI) / 180)];
  return ARROW.map(({ x, y }) => ({ x: x * cos - y * sin, y: x * sin + y * cos }));
}

/** Who is around the hero. */
export class RadarMap extends Component {
  nameLab!: Label;
  placeLab!: Label;
  /** Dots are drawn in here, around the hero. */
  around!: Graphics;
  ground!: RadarGround;

  protected override onLoad(): void {
    this.schedule(this.look, SECONDS);
  }

  private readonly look = (): void => {
    const map = MapManager.curMap;
    const player = map?.mainPlayer;
    // Between maps, or without a valid hero, the last picture stays as it is.
    if (!map || !player?.isValidUnit()) return;
    this.nameLab.string = CFG_Scene.getOrNull(map.sceneId)?.name ?? '';
    const { x, y } = player.node;
    const cell = MapRoadUtils.instance.getWorldPointByPixel(x, y);
    const place = MapRoadUtils.instance.getGridPointByWorldPoint(cell.x, cell.y);
    this.placeLab.string = `${place.x}, ${place.y - 1}`; // from the lower left corner
    if (map.data) this.ground.show(map.sceneId, map.data, SCALE);
    // Minus the hero's scaled position, so the spot he stands on falls in the middle: at (2800,
    // 1400) the ground moves to (-128, -64).
    this.ground.node.setPosition(-x * SCALE, -y * SCALE);
    this.around.clear();
    const mark = ({ node }: Unit, color: number): void => {
      const [dx, dy] = [(node.x - x) * SCALE, (node.y - y) * SCALE];
      // A dot is left out once its centre reaches the rim.
      if (Math.hypot(dx, dy) < RADIUS) this.around.circle(dx, dy, DOT, color);
    };
    for (const monster of map.monsterList) mark(monster, ENEMY);
    for (const other of map.otherPlayerList) mark(other, PLAYER);
    this.around.fill(arrow(player.direction), HERO);
  };
}
