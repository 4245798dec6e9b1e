/*
 * Draws one target search on the map's bottom skill layer, reading the search's own `rangeArgs`.
 * `at` turns an angle and two distances into a point relative to the origin, `lane` and `drawBox`
 * put corners together, and `draw` closes them into a loop. Everything is drawn into a single
 * node, so destroying that node removes the whole picture.
 */
import { Graphics } from '../../../../engine/components/Graphics';
import { Node } from '../../../../engine/node/Node';
import type { Point } from '../../../../engine/node/space';
import { framework } from '../../../../framework/Framework';
import { MapManager } from '../../../map/MapManager';
import type { SearchParam } from '../../../skill/SearchParam';
import { SkillRangeWay } from '../../../skill/SkillEnums';
import type { Unit } from '../../../unit/base/Unit';
import { MathUtils } from '../../../utils/MathUtils';

const { None, Circle, Rect, FanShaped, MultiRect, CenterPosRect } = SkillRangeWay;
const HERO = 0x000000;
const OTHERS = 0xff9900;
const BODY = 0x00ff00;
const FAN = 0xff0000;
const WIDTH = 5;
const SHOWN_MS = 5000;
const DEGREES = 180 / Math.PI;
/**
 * Seventeen shares from -0.5 to 0.5 in steps of 1/16. Multiplied by the opening they give the
 * points of an arc: a fan of 90 degrees runs from -45 to 45, with a point every 5.625 degrees.
 */
const ARC = Array.from({ length: 17 }, (_, i) => i / 16 - 0.5);

/** For testers: shows for a few seconds where somebody has looked for targets, and the bodies that were compared. */
export function outline({ rangeArgs, atkRange, scale, direction }: SearchParam, origin: Point, tested: Unit[]): void {
  const map = MapManager.curMap;
  if (!map || !rangeArgs || !tested.length) return;
  const node = map.skillBottomLayer.addChild(new Node('search'));
  const pen = node.addComponent(Graphics);
  const color = tested.some((unit) => unit.isMainPlayer()) ? HERO : OTHERS;
  const [kind, a = 0, b = 0, c = 0, d = 0] = rangeArgs;
  const ahead = direction ? Math.atan2(direction.y, direction.x) * DEGREES : 0;
  // `far` runs along the angle and `aside` along that direction turned a quarter to the left, so a
  // lane keeps its width however it is turned.
  const at = (angle: number, far: number, aside = 0): Point => {
    const { x, y } = MathUtils.angleToVector(angle / DEGREES);
    return { x: origin.x + x * far - y * aside, y: origin.y + y * far + x * aside };
  };
  const draw = (corners: readonly Point[], ink: number): void => {
    pen.line([...corners, corners[0]!], WIDTH, ink);
  };
  const drawBox = (left: number, low: number, right: number, high: number, ink: number): void =>
    draw(
      [
        { x: left, y: low },
        { x: right, y: low },
        { x: right, y: high },
        { x: left, y: high },
      ],
      ink,
    );
  const lane = (from: number, width: number, length: number, ink: number, angle = ahead): void => {
    const [end, half] = [from + length, width / 2];
    draw([at(angle, from, half), at(angle, end, half), at(angle, end, -half), at(angle, from, -half)], ink);
  };
  if (kind === None || kind === Circle)
    pen.ring(origin.x, origin.y, (kind === None ? atkRange : a) * scale, WIDTH, color);
  else
    for (const unit of tested) {
      const { x, y, width, height } = unit.getCollisionBox();
      drawBox(x, y, x + width, y + height, BODY);
    }
  if (kind === Rect) lane(0, a, b * scale, color);
  // The origin is the middle of this one: a length of 100 starts 50 behind it and ends 50 ahead.
  if (kind === CenterPosRect) lane((-b * scale) / 2, a, b * scale, OTHERS);
  // `a` is the first turn and `b` the step, both clockwise, hence the minus. From 45 by 90 the
  // turns are 45, 135, 225 and 315, as 405 is the limit. With a step of 0 the limit is `a + 1` and
  // one lane is drawn.
  if (kind === MultiRect)
    for (let turn = a; turn < a + (b > 0 ? 360 : 1); turn += b || 1) lane(0, c, d * scale, color, ahead - turn);
  if (kind === FanShaped) {
    const fan = [origin, ...ARC.map((share) => at(ahead + a * scale * share, b * scale))];
    const [xs, ys] = [fan.map(({ x }) => x), fan.map(({ y }) => y)];
    drawBox(Math.min(...xs), Math.min(...ys), Math.max(...xs), Math.max(...ys), OTHERS);
    draw(fan, FAN);
  }
  framework.timer.once(SHOWN_MS, node, node.destroy);
}
