/*
 * Puts one warning shape under a node of its own and hands it the measures of a cast. The first
 * number of the shape array picks the component that draws it, and the whole array goes on to that
 * component, which reads the rest. A second draw replaces the shape of the first. clearDraw takes
 * away the lights but keeps the node ready for another draw, while destroy ends it together with
 * its node.
 */
import { Node } from '../../../../../engine/node/Node';
import type { Point } from '../../../../../engine/node/space';
import { Logger } from '../../../../../framework/log/Logger';
import { SkillRangeWay } from '../../../../skill/SkillEnums';
import type { SearchSafeArea } from '../../search/SearchSafeArea';
import { DrawCenterPosRectComp } from './range/DrawCenterPosRectComp';
import { DrawEllipseComp } from './range/DrawEllipseComp';
import { DrawMultiRectComp } from './range/DrawMultiRectComp';
import { DrawRectComp } from './range/DrawRectComp';
import { DrawSectorComp } from './range/DrawSectorComp';
import type { DrawShapeComp } from './range/DrawShapeComp';

const SHAPES: Readonly<Partial<Record<number, new () => DrawShapeComp>>> = {
  [SkillRangeWay.Circle]: DrawEllipseComp,
  [SkillRangeWay.Rect]: DrawRectComp,
  [SkillRangeWay.FanShaped]: DrawSectorComp,
  [SkillRangeWay.MultiRect]: DrawMultiRectComp,
  [SkillRangeWay.CenterPosRect]: DrawCenterPosRectComp,
};

/** Light on the ground that a cast is about to hit. It fills until the blow. */
export class SkillRange {
  private readonly node = new Node('skillRange');
  private shape: DrawShapeComp | null = null;

  attach(parent: Node): void {
    parent.addChild(this.node);
  }

  draw(
    origin: Point,
    target: Point,
    shape: readonly number[],
    time: number,
    angle = 0,
    scale = 1,
    bg = '',
    fill = '',
    safeArea: SearchSafeArea | null = null,
  ): void {
    const Shape = SHAPES[shape[0] ?? 0];
    if (!Shape) return Logger.error('找不到绘制的技能预警类', shape[0]);
    // An unknown kind has returned before this, so it leaves the earlier shape as it was.
    this.shape?.node.destroy();
    this.shape = this.node.addChild(new Node('shape')).addComponent(Shape);
    // The pictures have to be set before draw, which makes its lights from them at once.
    Object.assign(this.shape, { spriteBgPath: bg, spriteFillingPath: fill });
    this.shape.draw({ origin, target, shape, time, angle, scale, safeArea });
  }

  clearDraw(): void {
    this.shape?.clear();
  }
  destroy(): void {
    this.node.destroy();
  }
}
