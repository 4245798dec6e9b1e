import type { Node } from '../../engine/node/Node';
import type { Unit } from '../unit/base/Unit';

/** Updates between two looks at what stands before the hero. */
const LOOK = 8;
/** Farther away nothing is looked at. */
const NEAR = 900;
/** Shares of his height: who is hidden between them can't be found any more. */
const LOW = 0.35;
const HIGH = 0.75;
/** The rim of a crown has gaps. */
const RIM = 0.08;
const THIN = 110;
const SOLID = 255;
const PACE = 15;

/** Trees and houses between the player and his hero let him shine through. */
export class SeeThrough {
  private readonly thin: Node[] = [];
  private updates = 0;

  constructor(
    private readonly among: Node,
    private readonly above: Node,
  ) {}

  update(hero: Unit | null): void {
    const { thin, among, above } = this;
    if (++this.updates % LOOK === 0 && hero?.isValidUnit()) {
      this.look(among, hero, hero.node.zIndex);
      this.look(above, hero, Number.NEGATIVE_INFINITY);
    }
    for (let i = thin.length - 1; i >= 0; i--) {
      const node = thin[i]!;
      const isBefore = node.isValid && !!hero?.isValidUnit() && covers(node, hero);
      if (node.isValid)
        node.opacity = isBefore ? Math.max(THIN, node.opacity - PACE) : Math.min(SOLID, node.opacity + PACE);
      if (!node.isValid || (!isBefore && node.opacity === SOLID)) thin.splice(i, 1);
    }
  }

  private look({ children }: Node, hero: Unit, depth: number): void {
    for (let i = 0; i < children.length; i++) {
      const node = children[i]!;
      if (!node.active || node.name !== 'map_object' || node.zIndex <= depth) continue;
      if (Math.abs(node.x - hero.node.x) > NEAR || !covers(node, hero) || this.thin.includes(node)) continue;
      this.thin.push(node);
    }
  }
}

/** Whether his body lies within the picture. */
function covers({ x, y, width, height, anchorX, anchorY }: Node, hero: Unit): boolean {
  const right = hero.node.x - x + anchorX * width;
  const up = hero.node.y - y + anchorY * height;
  const tall = hero.getBodyHeight();
  return (
    right > width * RIM && right < width * (1 - RIM) && up + tall * LOW > 0 && up + tall * HIGH < height * (1 - RIM)
  );
}
