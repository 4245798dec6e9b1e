// Bosses are drawn with the same brush, only heavier.
import { type Strokes, shape } from '../../brush/paint';

export const bulk = (points: string, color: string, strokes: Strokes | number = {}): string =>
  shape(points, color, {
    line: 3.4,
    rim: 3.6,
    shade: 12,
    ...(typeof strokes === 'number' ? { shade: strokes } : strokes),
  });
