import { distance, type Point } from '../../engine/node/space';

const DEGREES = 180 / Math.PI;
const PRECISION = 1e6;

const turnOf = (from: Point, to: Point): number => Math.atan2(to.y - from.y, to.x - from.x);
const fullTurn = (degrees: number): number => (degrees < 0 ? degrees + 360 : degrees);
const lies = (value: number, a: number, b: number): boolean => (value - a) * (value - b) <= 0;

/**
 * Directions and shapes on the map, with y pointing up. Angles are degrees counter-clockwise from the right; those of
 * names with CW are clockwise from the top, as the server has them.
 */
export class MathUtils {
  static precisionRevise(value: number): number {
    return Math.round(value * PRECISION) / PRECISION;
  }

  static radiansToDegrees(radians: number): number {
    return MathUtils.precisionRevise(57.29577951 * radians);
  }

  static degreesToRadians(degrees: number): number {
    return MathUtils.precisionRevise(0.01745329252 * degrees);
  }

  // Directions

  /** Whole degrees from 0 to 360. */
  static calculateAngle(from: Point, to: Point): number {
    return Math.round(fullTurn(turnOf(from, to) * DEGREES));
  }

  static calculateAngleCW(from: Point, to: Point): number {
    return MathUtils.vectorToAngleCW(to.x - from.x, to.y - from.y);
  }

  static vectorToAngleCW(x: number, y: number): number {
    return fullTurn(Math.atan2(x, y) * DEGREES);
  }

  /** Above -180, up to 180. */
  static vectorToAngle(x: number, y: number): number {
    return Math.atan2(y, x) * DEGREES;
  }

  static get2DDirection(x: number, y: number): number {
    return MathUtils.vectorToAngle(x, y);
  }

  static angleCWToVector(degrees: number): Point {
    return { x: Math.sin(degrees / DEGREES), y: Math.cos(degrees / DEGREES) };
  }

  static getAngleFromAngleCw(degrees: number): number {
    return (((90 - degrees) % 360) + 360) % 360;
  }

  static computeDegrees(from: Point, to: Point): number {
    return MathUtils.radiansToDegrees(turnOf(from, to));
  }

  static getAngle(from: Point, to: Point): number {
    return turnOf(from, to) * DEGREES;
  }

  /** The one angle in radians. */
  static angleToVector(radians: number): Point {
    return { x: Math.cos(radians), y: Math.sin(radians) };
  }

  /** Of a point on an ellipse by its parameter in radians: above 0, up to 360. */
  static calculateEllipseAngle(parameter: number, radiusX: number, radiusY: number): number {
    const degrees = Math.atan2((radiusX * Math.sin(parameter)) / radiusY, Math.cos(parameter)) * DEGREES;
    return degrees <= 0 ? degrees + 360 : degrees;
  }

  // Places

  static getDistance(a: Point, b: Point): number {
    return distance(a, b);
  }

  static getDistancePosition(ax: number, ay: number, bx: number, by: number): number {
    return Math.hypot(bx - ax, by - ay);
  }

  /** Whole pixels, rounded down. */
  static getPosInCircle(degrees: number, radius: number, centre: Point): Point {
    const { x, y } = MathUtils.angleToVector(degrees / DEGREES);
    return { x: Math.floor(centre.x + radius * x), y: Math.floor(centre.y + radius * y) };
  }

  /** Points side by side on a circle, about the direction from its centre to a place. */
  static getFanShapedPoint(
    centre: Point | null | undefined,
    toward: Point | null | undefined,
    span: number,
    count: number,
    radius: number,
  ): Point[] | null {
    if (!centre || !toward) return null;
    const step = span / count;
    const first = MathUtils.getAngle(centre, toward) - step / count;
    return Array.from({ length: count }, (_, i) => {
      const { x, y } = MathUtils.angleToVector((first + i * step) / DEGREES);
      return { x: centre.x + radius * x, y: centre.y + radius * y };
    });
  }

  // Shapes

  /** 1 if the way over three points turns clockwise, -1 counter-clockwise, 0 straight on. */
  static clockwise(a: Point, b: Point, c: Point): number {
    return Math.sign(MathUtils.areaDouble(a, b, c));
  }

  static areaDouble(a: Point, b: Point, c: Point): number {
    return (c.x - a.x) * (b.y - a.y) - (c.y - a.y) * (b.x - a.x);
  }

  static CalculateTriangleArea(a: Point, b: Point, c: Point): number {
    return Math.abs(MathUtils.areaDouble(a, b, c)) / 2;
  }

  /** Where the ways from a to b and from c to d cross. False if they don't, or run side by side. */
  static segmentsIntr(a: Point, b: Point, c: Point, d: Point): Point | false {
    const across = (b.y - a.y) * (d.x - c.x) - (a.x - b.x) * (c.y - d.y);
    if (across === 0) return false;
    const x =
      ((b.x - a.x) * (d.x - c.x) * (c.y - a.y) + (b.y - a.y) * (d.x - c.x) * a.x - (d.y - c.y) * (b.x - a.x) * c.x) /
      across;
    const y =
      -((b.y - a.y) * (d.y - c.y) * (c.x - a.x) + (b.x - a.x) * (d.y - c.y) * a.y - (d.x - c.x) * (b.y - a.y) * c.y) /
      across;
    const isOnBoth = lies(x, a.x, b.x) && lies(y, a.y, b.y) && lies(x, c.x, d.x) && lies(y, c.y, d.y);
    return isOnBoth && { x, y };
  }
}
