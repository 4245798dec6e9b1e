import { Graphics } from '../../../../engine/components/Graphics';
import { Node } from '../../../../engine/node/Node';
import type { Point } from '../../../../engine/node/space';
import { framework } from '../../../../framework/Framework';
import { MapManager } from '../../../map/MapManager';
import type { SearchParam } from '../../../skill/SearchParam';
import { SkillRangeWay } from '../../../skill/SkillEnums';
import { MathUtils } from '../../../utils/MathUtils';

const { None, Circle, Rect, FanShaped, MultiRect, CenterPosRect } = SkillRangeWay;
const OWN = 0x000000;
const OTHERS = 0xff9900;
const WIDTH = 5;
const SHOWN_MS = 5000;
const DEGREES = 180 / Math.PI;

/** For testers: shows for a few seconds where somebody has looked for targets. */
export function outline({ rangeArgs, atkRange, scale, direction, casterId }: SearchParam, { x, y }: Point): void {
  const map = MapManager.curMap;
  if (!map || !rangeArgs) return;
  const node = map.skillBottomLayer.addChild(new Node('search'));
  node.setPosition(x, y);
  node.angle = direction ? Math.atan2(direction.y, direction.x) * DEGREES : 0;
  const pen = node.addComponent(Graphics);
  const color = casterId === map.mainPlayer?.data.handler ? OWN : OTHERS;
  const [kind, a = 0, b = 0, c = 0, d = 0] = rangeArgs;
  const rectangle = (from: number, width: number, length: number, turn = 0): void => {
    const along = MathUtils.angleToVector(-turn / DEGREES);
    const at = (far: number, aside: number): Point => ({
      x: along.x * far - along.y * aside,
      y: along.y * far + along.x * aside,
    });
    const corners = [
      at(from, width / 2),
      at(from + length, width / 2),
      at(from + length, -width / 2),
      at(from, -width / 2),
    ];
    pen.line([...corners, corners[0]!], WIDTH, color);
  };
  if (kind === None || kind === Circle) pen.ring(0, 0, (kind === None ? atkRange : a) * scale, WIDTH, color);
  if (kind === Rect) rectangle(0, a, b * scale);
  if (kind === CenterPosRect) rectangle((-b * scale) / 2, a, b * scale);
  if (kind === MultiRect)
    for (let turn = a; turn < a + (b > 0 ? 360 : 1); turn += b || 1) rectangle(0, c, d * scale, turn);
  if (kind === FanShaped) {
    const edge = (turn: number): Point => {
      const along = MathUtils.angleToVector(turn / DEGREES);
      return { x: along.x * b * scale, y: along.y * b * scale };
    };
    const arc = Array.from({ length: 17 }, (_, i) => edge(a * scale * (i / 16 - 0.5)));
    pen.line([{ x: 0, y: 0 }, ...arc, { x: 0, y: 0 }], WIDTH, color);
  }
  framework.timer.once(SHOWN_MS, node, node.destroy);
}
