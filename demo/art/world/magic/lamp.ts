import { box, cord, fill, halo, INK, oval, shape, stroke } from '../brush/paint';
import type { Rig } from '../brush/rig';
import { both, Effect, flame } from './brush';

const BRASS = '#c98a48';
const PANE = { left: -30, top: -112, width: 60, height: 74 } as const;

/**
 * A lamp for the bench on which skeletons are tried out. It has what artists' skeletons may have and the game's own don't
 * need: a pane that cuts off what flies past it, and a moth, painted in grey, whose dark places have a colour of their own.
 * The first and the last slot are marks that nobody is to see.
 */
export function lamp(): Rig {
  const { left, top, width, height } = PANE;
  const mark = stroke('M-70 -150L70 10M70 -150L-70 10', '#ff2ad2', 8);
  const moth =
    [-1, 1]
      .map(
        (side) =>
          fill(`0,0! ${side * 30},-26 ${side * 38},-4 ${side * 16},8! ${side * 24},24 ${side * 6},18`, '#000000') +
          fill(oval(side * 22, -8, 8, 6), '#ffffff') +
          fill(oval(side * 14, 13, 4), '#a0a0a0'),
      )
      .join('') + fill(oval(0, 4, 4.5, 14), '#ffffff');
  const frame =
    stroke(oval(0, -142, 9), INK, 8) +
    stroke(oval(0, -142, 9), BRASS, 3.4) +
    shape('0,-136! 40,-114! -40,-114!', BRASS, 4) +
    [left, left + width].map((x) => cord(`M${x} ${top}V${top + height}`, BRASS, 4)).join('') +
    shape(box(-38, top + height, 76, 14, 4), BRASS, 4);
  const it = new Effect();
  it.sprite('first', mark, 'r 0:0', undefined, { picture: 'mark' });
  it.sprite('glow', halo(0, -76, 100, 'fire'), both('~0.05*2'));
  it.sprite('night', fill(box(left, top, width, height), '#2a3350'), 'r 0:0');
  it.window('pane', [left, top, left + width, top, left + width, top + height, left, top + height], 'moth');
  it.sprite('flame', flame(44, 66, ['#f0562a', '#ffb02e', '#fff3b0']), 'x ~24 | y 0:42 60:42 | sy ~0.12@5*3');
  it.sprite('moth', moth, 'x ~46@12 | y ~14*2+84 | sx ~0.3*6', undefined, { dark: '6a2fb8', color: 'ffe9a0ff' });
  it.sprite('frame', frame, 'r 0:0');
  it.sprite('last', mark, 'r 0:0', undefined, { picture: 'mark' });
  return it.run(60);
}
