import { CHASE_WALK_RATE, UnitType } from '../../config/GameDefine';
import type { Node } from '../../engine/node/Node';
import { distance, type Point } from '../../engine/node/space';
import { BoxCollider } from '../../engine/physics/BoxCollider';
import { CircleCollider } from '../../engine/physics/CircleCollider';
import { Logger } from '../../framework/log/Logger';
import type { Unit } from '../unit/base/Unit';
import { Player_collect } from '../unit/PlayerType';
import { MapManager } from './MapManager';
import { MapRoadUtils } from './road/MapRoadUtils';
import { PathFindingAgent } from './road/PathFindingAgent';

/** A thing with a body that walks or stands on the map. */
export interface Body {
  readonly node: Node | null;
  readonly isValid: boolean;
}

/** What the questions below ask of the present map. The map manager puts it here. */
export interface Ground {
  /** Cells outside of the map can be walked on. */
  isPassableByWorldPoint(cx: number, cy: number): boolean;
  /** Cells. */
  readonly mapWidth: number;
  readonly mapHeight: number;
  /** Heroes of other players, and monsters: nobody walks through them. */
  readonly others: readonly Body[];
  readonly monsters: readonly Body[];
}

interface BodySize {
  readonly width: number;
  readonly height: number;
  readonly radius: number;
}

const NO_BODY: BodySize = { width: 0, height: 0, radius: 0 };
const USUAL_BODY: BodySize = { width: 35, height: 60, radius: 20 };
/** Pixels between two places that a walk tests. */
const SAMPLE = 3;
const STEP = 5;
/** Stones of the grid on which a place near a point is drawn by lot. */
const LOT = 120;
const USUAL_STEP = 50;
/** No body reaches so far. */
const FAR = 100;
const CORNERS = [
  [-2, -2],
  [2, -2],
  [-2, 2],
  [2, 2],
] as const;

const between = (a: Point, b: Point, share: number): Point => ({
  x: a.x + (b.x - a.x) * share,
  y: a.y + (b.y - a.y) * share,
});
const along = ({ x, y }: Point, angle: number, length: number): Point => ({
  x: x + Math.cos(angle) * length,
  y: y + Math.sin(angle) * length,
});
const rounded = ({ x, y }: Point): Point => ({ x: Math.round(x), y: Math.round(y) });

/** Whether a way leads along an axis, within one degree. */
function isAxisAligned(a: Point, b: Point): boolean {
  const angle = (Math.atan2(b.y - a.y, b.x - a.x) * 180) / Math.PI;
  return Math.abs(angle - Math.round(angle / 90) * 90) <= 1;
}

export function shuffled<Item>(list: readonly Item[]): Item[] {
  const mixed = [...list];
  for (let i = mixed.length - 1; i > 0; i--) {
    const j = Math.floor(Math.random() * (i + 1));
    [mixed[i], mixed[j]] = [mixed[j]!, mixed[i]!];
  }
  return mixed;
}

/** Questions about space on the present map, in map pixels. */
export class MapHelper {
  static ground: Ground | null = null;

  private static hasGround(question: string): boolean {
    if (!MapHelper.ground) Logger.trace(`[MapHelper] ${question}: tiledMap is null`);
    return !!MapHelper.ground;
  }

  // Bodies

  static getUnitColliderInfo(unit: Body | null | undefined): BodySize {
    if (!unit?.node) return NO_BODY;
    const { width = 0, height = 0 } = unit.node.getChildByName('playerWall')?.getComponent(BoxCollider) ?? {};
    const radius = unit.node.getComponent(CircleCollider)?.radius ?? 0;
    return width || height || radius ? { width, height, radius } : USUAL_BODY;
  }

  private static isCellFree({ x, y }: Point): boolean {
    const cell = MapRoadUtils.instance.getWorldPointByPixel(x, y);
    return !!MapHelper.ground?.isPassableByWorldPoint(cell.x, cell.y);
  }

  private static isInside({ x, y }: Point): boolean {
    const { ground } = MapHelper;
    const cell = MapRoadUtils.instance.getWorldPointByPixel(x, y);
    return !!ground && cell.x >= 0 && cell.y >= 0 && cell.x < ground.mapWidth && cell.y < ground.mapHeight;
  }

  /** Whether a body whose feet stand there touches only free cells. */
  static checkColliderArea({ x, y }: Point, { width, height }: Omit<BodySize, 'radius'>): boolean {
    if (!MapHelper.isCellFree({ x, y })) return false;
    if (!width && !height) return true;
    const corners = [
      { x: x - width / 2, y },
      { x: x + width / 2, y },
      { x: x - width / 2, y: y + height },
      { x: x + width / 2, y: y + height },
    ];
    return corners.every(MapHelper.isCellFree);
  }

  /** One other hero never blocks the way, two do: a lone companion must not lock the player in. */
  static checkEntityCollisionWithOthers(unit: Body, point: Point, half: number): boolean {
    const { ground } = MapHelper;
    if (!ground) return false;
    const { others, monsters } = ground;
    return (
      (others.length > 1 && MapHelper.isAnyInTheWay(others, unit, point, half)) ||
      MapHelper.isAnyInTheWay(monsters, unit, point, half)
    );
  }

  /** Runs some twenty times for each step of the player, over everybody on the map. */
  private static isAnyInTheWay(units: readonly Body[], unit: Body, point: Point, half: number): boolean {
    for (const other of units) {
      if (other === unit || !other?.isValid || !other.node) continue;
      if (Math.abs(other.node.x - point.x) > FAR || Math.abs(other.node.y - point.y) > FAR) continue;
      if (MapHelper.checkAABBCollision(point, half, other)) return true;
    }
    return false;
  }

  /** Touching counts. */
  static checkAABBCollision({ x, y }: Point, half: number, { node }: Body): boolean {
    const wall = node?.getChildByName('playerWall');
    if (!node || !wall) return false;
    const [dx, dy] = [Math.abs(x - node.x), Math.abs(y - node.y)];
    const circle = wall.getComponent(CircleCollider);
    if (circle) return dx <= half + circle.radius && dy <= half + circle.radius;
    const box = wall.getComponent(BoxCollider);
    if (!box) return false;
    const [middleX, middleY] = [node.x + box.offsetX, node.y + box.offsetY];
    return Math.abs(x - middleX) <= half + box.width / 2 && Math.abs(y - middleY) <= half + box.height / 2;
  }

  private static canStand(point: Point, unit: Body | null | undefined, size: BodySize): boolean {
    if (!MapHelper.checkColliderArea(point, size)) return false;
    return !unit || !MapHelper.checkEntityCollisionWithOthers(unit, point, Math.max(size.width, size.height) / 2);
  }

  // Walking straight on

  /** Tested closely enough that nobody slips between two blocked cells that touch at a corner. */
  static isPassablePoint(start: Point, end: Point, unit?: Body | null): boolean {
    if (!start || !end || !MapHelper.hasGround('isPassablePoint')) return false;
    const size = MapHelper.getUnitColliderInfo(unit);
    const isFree = (point: Point): boolean => MapHelper.canStand(point, unit, size);
    const length = distance(start, end);
    if (length < STEP) return isFree(end);
    const straight = isAxisAligned(start, end);
    const count = Math.max(straight ? 5 : 8, Math.ceil(length / SAMPLE));
    for (let i = 0; i <= count; i++) {
      const point = between(start, end, i / count);
      if (!isFree(point)) return false;
      if (i === count) break;
      for (const share of straight ? [0.5] : [0.5, 0.25, 0.75])
        if (!isFree(between(start, end, (i + share) / count))) return false;
      if (!straight && !CORNERS.every(([x, y]) => isFree({ x: point.x + x, y: point.y + y }))) return false;
    }
    return true;
  }

  /** Where a walk that meets a wall ends. Along the axes it doesn't begin. Null if only its very end is blocked. */
  static getStopPoint(start: Point, end: Point, unit?: Body | null): Point | null {
    if (isAxisAligned(start, end)) return start;
    if (!MapHelper.hasGround('getStopPoint')) return null;
    const size = MapHelper.getUnitColliderInfo(unit);
    const angle = Math.atan2(end.y - start.y, end.x - start.x);
    const count = Math.ceil(distance(start, end) / STEP) - 1;
    const nearest = (): Point => MapHelper.findNearestPassablePoint(start, end, angle, STEP, size);
    if (count <= 0) return MapHelper.canStand(end, unit, size) ? end : nearest();
    for (let i = 0; i < count; i++) {
      if (MapHelper.canStand(along(start, angle, i * STEP), unit, size)) continue;
      return i ? along(start, angle, (i - 1) * STEP) : nearest();
    }
    return MapHelper.canStand(end, unit, size) ? end : null;
  }

  /** It may lie behind the obstacle. */
  static findNearestPassablePoint(start: Point, end: Point, angle: number, step: number, size: BodySize): Point {
    const count = Math.ceil(distance(start, end) / step) + 10;
    for (let i = 1; i <= count; i++) {
      const point = along(start, angle, i * step);
      if (!MapHelper.isInside(point)) break;
      if (MapHelper.checkColliderArea(point, size)) return point;
    }
    return start;
  }

  /** How far a body gets on a straight line. Other units don't stop it. */
  static getFarthestPassablePointOnLine(start: Point, end: Point, unit?: Body | null): Point {
    const length = distance(start, end);
    if (!MapHelper.hasGround('getFarthestPassablePointOnLine') || length < 0.001) return start;
    const angle = Math.atan2(end.y - start.y, end.x - start.x);
    return MapHelper.findFarthestPassablePoint(start, angle, length, STEP, MapHelper.getUnitColliderInfo(unit));
  }

  /** In equal steps of about `step` pixels. */
  static findFarthestPassablePoint(start: Point, angle: number, length: number, step: number, size: BodySize): Point {
    const count = Math.max(1, Math.ceil(length / (step > 0 ? step : 1)));
    let farthest = start;
    for (let i = 1; i <= count; i++) {
      const point = along(start, angle, (length * i) / count);
      if (!MapHelper.isInside(point) || !MapHelper.checkColliderArea(point, size)) break;
      farthest = point;
    }
    return farthest;
  }

  /** How a blocked step goes on: along the wall, if it can. Null if the unit has to stand still. */
  static findSmartMoveDirection(
    start: Point,
    direction: Point,
    unit: (Body & { readonly movePixel?: number }) | null,
  ): { readonly point: Point; readonly direction: Point } | null {
    const step = unit?.movePixel || USUAL_STEP;
    const [x, y] = [direction.x > 0 ? 1 : -1, direction.y > 0 ? 1 : -1];
    const isWide = Math.abs(direction.x) > Math.abs(direction.y);
    const [main, side] = isWide
      ? [
          { x, y: 0 },
          { x: 0, y },
        ]
      : [
          { x: 0, y },
          { x, y: 0 },
        ];
    const candidates = [main, side, { x, y }, { x: 0 - side.x, y: 0 - side.y }, { x: 0 - main.x, y: 0 - main.y }];
    for (const [i, candidate] of candidates.entries()) {
      const point = rounded({ x: start.x + candidate.x * step, y: start.y + candidate.y * step });
      if (MapHelper.isPassablePoint(start, point, unit))
        return { point, direction: i && candidate.x && !candidate.y ? candidate : direction };
    }
    const stop = MapHelper.getStopPoint(
      start,
      { x: start.x + direction.x * step, y: start.y + direction.y * step },
      unit,
    );
    return stop && { point: rounded(stop), direction };
  }

  // Places near a point

  /** A free place at that distance, on the side from which somebody comes. */
  static findNearPos(target: Point, from: Point, away = 100): Point | null {
    const same = target.x === from.x && target.y === from.y;
    const angle = same ? Math.random() * 2 * Math.PI : Math.atan2(from.y - target.y, from.x - target.x);
    const place = along(target, angle, away);
    if (MapHelper.isCellFree(place)) return place;
    for (let i = 0; i < 16; i++) {
      const other = along(place, (i * Math.PI) / 8, 50);
      if (MapHelper.isInside(other) && MapHelper.isCellFree(other)) return other;
    }
    return null;
  }

  /** Adds the free places of a ring. Seen from above and in front, it is an ellipse. */
  static searchCirclePoint(centre: Point, places: Point[], radius: number, gap: number): void {
    const step = (2 * Math.atan(gap / radius) * 180) / Math.PI;
    const count = Math.floor(360 / step);
    for (let i = 1; i <= count; i++) {
      const angle = Math.PI / 2 + (i * 2 * Math.PI) / count;
      const place = { x: centre.x + Math.cos(angle) * radius, y: centre.y + 0.6 * Math.sin(angle) * radius - 30 };
      if (MapHelper.isCellFree(place)) places.push(place);
    }
  }

  /** Where a team stands around a point, its first hero in the middle. There may be more places than heroes, or fewer. */
  static getHeroPositionList(centre: Point, count: number): Point[] {
    const places: Point[] = [];
    for (let ring = 2; ring <= 10 && count > 1 && places.length < count - 1; ring++)
      MapHelper.searchCirclePoint(centre, places, ring * LOT, LOT);
    return [centre, ...shuffled(places)];
  }

  /** The middle of some cell near a point that the player can reach; the point itself if there is none. */
  static getRandomPassAblePoint(point: Point, outer: number, inner: number): Point {
    const player = MapManager.curMap?.mainPlayer?.position;
    if (!player) return point;
    const { x: cx, y: cy } = MapRoadUtils.instance.getWorldPointByPixel(point.x, point.y);
    const range = (cell: number, radius: number): [number, number] => [
      Math.floor((LOT * cell - radius) / LOT),
      Math.floor((LOT * cell + radius) / LOT),
    ];
    const [[left, right], [top, bottom]] = [range(cx, outer), range(cy, outer)];
    const [[innerLeft, innerRight], [innerTop, innerBottom]] = [range(cx, inner), range(cy, inner)];
    const found: Point[] = [];
    for (let x = left; x < right; x++) {
      for (let y = top; y < bottom; y++) {
        if (x >= innerLeft && x <= innerRight && y >= innerTop && y <= innerBottom) continue;
        const place = MapRoadUtils.instance.getPixelByWorldPoint(x, y);
        if (distance(place, point) <= outer && MapHelper.ground?.isPassableByWorldPoint(x, y)) found.push(place);
      }
    }
    const agent = PathFindingAgent.instance;
    return shuffled(found).find(({ x, y }) => agent.seekPath(player.x, player.y, x, y, 100).length > 0) ?? point;
  }

  /** How near somebody goes to his target. */
  static getNearestDistance(attacker: Unit, target: Unit): number {
    const isTree = target.unitType === UnitType.Tree;
    return (isTree ? Player_collect.AttackRange : attacker.skillLearned.getNormalAtkDistance()) * CHASE_WALK_RATE;
  }

  static Range(a: number, b: number): number {
    return a + Math.random() * (b - a);
  }

  static worldToMiniMapPos({ x, y }: Point, mapWidth: number, mapHeight: number, width: number, height: number): Point {
    return { x: (x * width) / mapWidth, y: (y * height) / mapHeight };
  }
}
