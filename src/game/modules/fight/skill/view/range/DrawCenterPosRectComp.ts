/*
 * Draws a rectangular warning with holes where nobody is hurt. holesOf turns the safe area into
 * middles and sizes, measured from the middle of the field. place then nests one inverted mask in
 * the other and moves the lights into the innermost, so each mask cuts its own hole out of the
 * same lights. Pictures for the safe spots are added outside the masks, or they would be cut away
 * too.
 */
import { Mask } from '../../../../../../engine/components/Mask';
import { Node } from '../../../../../../engine/node/Node';
import type { Point } from '../../../../../../engine/node/space';
import { SearchSafeAreaType } from '../../../../../skill/SkillEnums';
import { Bundles } from '../../../../../utils/Bundles';
import type { SearchSafeArea } from '../../../search/SearchSafeArea';
import { DrawShapeComp } from './DrawShapeComp';

/** A hole in the light. */
export interface Hole extends Point {
  readonly width: number;
  readonly height: number;
}

/** Two quadrants that lie side by side are one hole, since each hole costs a mask. */
const HALVES = [
  [1, 2, 0, 1],
  [3, 4, 0, -1],
  [2, 3, -1, 0],
  [1, 4, 1, 0],
] as const;
const QUADRANTS = [
  [1, 1],
  [-1, 1],
  [-1, -1],
  [1, -1],
] as const;

/**
 * Quadrants count anticlockwise from the upper right. On a field of 800 × 600, number 3 has its
 * middle at -200, -150 and measures 400 × 300.
 */
const quadrant = (number: number, width: number, height: number): Hole => {
  const [x, y] = QUADRANTS[number - 1]!;
  return { x: (x * width) / 4, y: (y * height) / 4, width: width / 2, height: height / 2 };
};

/** Where nobody is hurt, in as few pieces as possible. */
export function holesOf({ type, safeQuadrants, ...area }: SearchSafeArea, width: number, height: number): Hole[] {
  const { centerPos, radius } = area;
  if (type === SearchSafeAreaType.Circle) return [{ ...centerPos, width: 2 * radius, height: 2 * radius }];
  if (type === SearchSafeAreaType.Rect) return [{ ...centerPos, width: area.width, height: area.height }];
  // The set drops duplicates, and the filter drops numbers outside 1 to 4.
  const left = new Set(safeQuadrants.filter((number) => QUADRANTS[number - 1]));
  if (left.size === QUADRANTS.length) return [{ x: 0, y: 0, width, height }];
  const holes: Hole[] = [];
  // Used quadrants are deleted, so the order of the pairs decides: 1, 2 and 3 become the upper
  // half and quadrant 3, not the left half and quadrant 1.
  for (const [a, b, x, y] of HALVES) {
    if (!left.has(a) || !left.has(b)) continue;
    left.delete(a);
    left.delete(b);
    const size = x ? { width: width / 2, height } : { width, height: height / 2 };
    holes.push({ x: (x * width) / 4, y: (y * height) / 4, ...size });
  }
  return [...holes, ...[...left].sort().map((number) => quadrant(number, width, height))];
}

/** A field around a place, with safe spots that show where to stand. It's never turned, and grows from the middle to both sides. */
export class DrawCenterPosRectComp extends DrawShapeComp {
  protected override place(): void {
    const { safeArea, shape } = this.warning;
    const [, width = 0, height = 0] = shape;
    if (!safeArea) return;
    const isRound = safeArea.type === SearchSafeAreaType.Circle;
    const lights = new Node('lights');
    let parent = this.node;
    let at: Point = { x: 0, y: 0 };
    for (const hole of holesOf(safeArea, width, height)) {
      parent = parent.addChild(new Node('hole'));
      // A mask's place counts from the mask around it, so only the step between two middles is
      // set: after a hole at 0, 150 one at -200, -150 is placed at -200, -300.
      parent.setPosition(hole.x - at.x, hole.y - at.y);
      parent.setSize(hole.width, hole.height);
      const mask = parent.addComponent(Mask);
      mask.kind = isRound ? 'ellipse' : 'box';
      mask.inverted = true;
      at = hole;
    }
    // Takes back the sum of those steps, so the lights stay around the middle of the field.
    parent.addChild(lights).setPosition(-at.x, -at.y);
    for (const light of this.lights) lights.addChild(light);
    if (safeArea.safeAreaBg) this.showSafeSpots(safeArea, width, height);
  }

  private showSafeSpots(area: SearchSafeArea, width: number, height: number): void {
    const isSplit = area.type === SearchSafeAreaType.MultiRect;
    const spots = isSplit
      ? [...area.safeQuadrants].sort().map((number) => quadrant(number, width, height))
      : holesOf(area, width, height);
    for (const spot of spots) {
      // These lights aren't put into the list of lights, so the filling never resizes them.
      const light = this.addLight(Bundles.SKILL_WARNING + area.safeAreaBg);
      light.setPosition(spot.x, spot.y);
      light.setSize(spot.width, spot.height);
    }
  }

  protected override fill(light: Node, share: number): void {
    const [, width = 0, height = 0] = this.warning.shape;
    light.setSize(width * share, height);
  }
  override clear(): void {
    // Masks and safe spots have to go as well, and the inherited clear knows only the two lights.
    this.node.destroyChildren();
    this.lights = [];
  }
}
