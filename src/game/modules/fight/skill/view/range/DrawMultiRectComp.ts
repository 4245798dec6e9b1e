/*
 * Draws lanes in several directions by giving each a DrawRectComp on a child node. The lanes own
 * their lights and clocks, so the list of lights here stays empty and the inherited update does
 * nothing.
 */
import { Node } from '../../../../../../engine/node/Node';
import { SkillRangeWay } from '../../../../../skill/SkillEnums';
import { DrawRectComp } from './DrawRectComp';
import { DrawShapeComp, type Warning } from './DrawShapeComp';

const UP = 90;
const MIDDLE = { x: 0, y: 0 };

/** Lanes around a place, turned as the blow turns them: clockwise, beginning with the direction of the cast. */
export class DrawMultiRectComp extends DrawShapeComp {
  override draw(warning: Warning): void {
    const { origin, target, shape, angle, scale } = warning;
    const [, start = 0, step = 0, width = 0, length = 0] = shape;
    this.warning = warning;
    this.clear();
    this.node.setPosition(origin.x, origin.y);
    this.node.scale = scale;
    // Two equal points have no direction and would count as 0 degrees, so such a cast points up.
    const ahead = origin.x === target.x && origin.y === target.y ? UP : this.direction;
    const count = step > 0 ? Math.floor(360 / step) : 1;
    for (let arm = 0; arm < count; arm++) {
      const lane = this.node.addChild(new Node('arm')).addComponent(DrawRectComp);
      lane.spriteBgPath = this.spriteBgPath;
      lane.spriteFillingPath = this.spriteFillingPath;
      // Place and scale already sit on the parent and would count twice. Equal points give a lane
      // direction 0, so its angle carries the whole turn.
      lane.draw({
        ...warning,
        origin: MIDDLE,
        target: MIDDLE,
        scale: 1,
        shape: [SkillRangeWay.Rect, width, length],
        angle: ahead - start - arm * step + angle,
      });
    }
  }
  protected override fill(): void {}
  override clear(): void {
    this.node.destroyChildren();
  }
}
