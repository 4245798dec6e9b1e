/*
 * Draws stars, discs, glows and bursts as SVG text around a middle at 0 0, which a translation
 * then moves into the field. The quality sets colours and the number of points; halo, large star,
 * disc and inner star divide the circle by that same number, so their tips and gems line up when
 * laid over each other. Angles are in radians: 0 is up, and they grow clockwise.
 */
import type { Drawing, Size } from './drawing';
import { across, art, BRASS, diamond, down, gem, HIGHEST, INK, paints, RAINBOW, round, stops } from './grades';
import { mix } from './paintIcon';
import { QUALITIES } from './pieces';

/** The star of the draws, and what bursts before their cards come. Its four layers lie over each other, round the same middle. */

const at = (angle: number, radius: number): string =>
  `${(Math.sin(angle) * radius).toFixed(2)} ${(-Math.cos(angle) * radius).toFixed(2)}`;
const circle = (radius: number, look: string): string => `<circle r="${radius}" ${look}/>`;

const pointsOf = (quality: number): number => (quality < 4 ? 6 : quality < 7 ? 8 : quality < HIGHEST ? 10 : 12);
/**
 * `share` is the way round the circle, from 0 to 1, and matters for the best quality alone. With
 * four colours in the rainbow, 0.6 gives place 2.4: 40% of the way from colour 2 to colour 3. At
 * 0.85 it is 3.4, and the remainder by 4 leads from colour 3 back to colour 0, so the ring closes.
 */
const toneAt = (quality: number, share: number): string => {
  if (quality < HIGHEST) return QUALITIES[quality]!;
  const place = share * RAINBOW.length;
  const from = Math.floor(place);
  return mix(RAINBOW[from % 4]!, RAINBOW[(from + 1) % 4]!, place - from);
};

/** A cut star: of each point one half lies in the light. */
function facets(quality: number, outer: number, inner: number, turn = 0): string {
  const count = pointsOf(quality);
  const step = Math.PI / count;
  // Neighbouring halves share a tip or a valley: counted in steps, i = 0 has tip 0 and valley 1, i
  // = 1 has tip 2 and the same valley 1.
  const halves = Array.from({ length: 2 * count }, (_, i) => {
    const [tip, valley] = [turn + (i + (i % 2)) * step, turn + (i + 1 - (i % 2)) * step];
    const middle = turn + (i + 0.5) * step;
    // The light comes from the upper left. What faces it is the half whose edge looks there.
    const edge = middle + (i % 2 ? -1 : 1) * 1.1;
    // 1 when the edge looks to the upper left, -1 when it looks away. With six points and no turn,
    // the right half of the top point has its edge at 78°, so light is about -0.55 and it goes 33%
    // towards ink; the left half gets 0.84 and goes 52% towards white.
    const light = Math.cos(edge + Math.PI / 4);
    // A turned star runs past the full circle, and `%` keeps the sign of a negative angle. Adding
    // 1 and taking the rest again keeps the share within one round.
    const tone = toneAt(quality, (((middle / 2 / Math.PI) % 1) + 1) % 1);
    const color = light > 0 ? mix(tone, '#ffffff', light * 0.62) : mix(tone, INK, -light * 0.6);
    return `<path d="M0 0L${at(tip, outer)}L${at(valley, inner)}z" fill="${color}" stroke="${color}" stroke-width=".6"/>`;
  });
  const rim = Array.from({ length: 2 * count }, (_, i) => at(turn + i * step, i % 2 ? inner : outer)).join('L');
  // Lies under the halves, so that only the outer 2.5 of its stroke shows. A radius of 184 thus
  // reaches 186.5 and still fits the 190 that `starPoints` has.
  return `<path d="M${rim}z" fill="${INK}" stroke="${INK}" stroke-width="5" stroke-linejoin="round"/>${halves.join('')}`;
}

const centred = (side: number, content: string): Drawing =>
  art([side, side], `<g transform="translate(${side / 2} ${side / 2})">${content}</g>`);

/** Outermost: rays and a ring of marks, all light. */
export function starHalo(quality: number): Drawing {
  const count = 2 * pointsOf(quality);
  const rays = Array.from({ length: count }, (_, i) => {
    const angle = (i * 2 * Math.PI) / count;
    // Long rays stand at the tips of `star`, short ones at those of `starPoints`, which is turned
    // by half a point.
    const [length, width] = i % 2 ? [208, 0.035] : [256, 0.06];
    return `<path d="M${at(angle - width, 90)}L${at(angle, length)}L${at(angle + width, 90)}z" fill="${toneAt(quality, i / count)}"/>`;
  });
  const color = toneAt(quality, 0.6);
  const light = mix(color, '#ffffff', 0.5);
  // Dash and gap make 12.32 together, and the circumference at radius 196 is about 1231.5, so 100
  // marks close the ring without a visible seam. Change the radius and the dashes together.
  return centred(
    520,
    `<defs>${round('glow', 256, [
      [0, color, 0.5],
      [0.45, color, 0.26],
      [1, color, 0],
    ])}${round('out', 256, [
      [0.3, '#fff', 0.85],
      [0.95, '#fff', 0],
    ])}<mask id="fade"><circle r="256" fill="url(#out)"/></mask></defs>
${circle(256, 'fill="url(#glow)"')}<g mask="url(#fade)">${rays.join('')}</g>
<g fill="none" stroke="${light}">${circle(186, 'stroke-opacity=".8" stroke-width="2"')}${circle(196, 'stroke-opacity=".5" stroke-width="9" stroke-dasharray="2 10.320"')}${circle(206, 'stroke-opacity=".6"')}</g>`,
  );
}

/** A large star, seen through. */
export const starPoints = (quality: number): Drawing =>
  centred(380, `<g opacity=".82">${facets(quality, 184, 92, Math.PI / pointsOf(quality))}</g>`);

/** The disc on which the inner star lies. */
export function starDisc(quality: number): Drawing {
  const { defs, light, dark } = paints(quality);
  const count = pointsOf(quality);
  const gems = Array.from({ length: 2 * count }, (_, i) => {
    const [x, y] = at((i * Math.PI) / count, 110)
      .split(' ')
      .map(Number) as [number, number];
    // The larger gems sit at the tips of the inner star, on the brass that shows between 102 and
    // 119.5.
    return gem(x, y, i % 2 ? 3 : 7, light);
  });
  return centred(
    250,
    `<defs>${defs}${down('brass', BRASS)}${round(
      'well',
      130,
      [
        [0, mix(dark, '#ffffff', 0.14)],
        [1, mix(dark, INK, 0.6)],
      ],
      'cx="-30" cy="-40"',
    )}</defs>
${circle(122, `fill="${INK}"`)}${circle(119.5, 'fill="url(#brass)"')}${circle(102, `fill="${INK}"`)}${circle(100, 'fill="url(#rim)"')}${circle(97, 'fill="url(#well)"')}${gems.join('')}`,
  );
}

/** The inner star. Skills lie on it, too. */
export const star = (quality: number): Drawing => centred(200, facets(quality, 95, 58));

/** A ball of glass in its ring, in which a skill lies. */
export function ball(quality: number): Drawing {
  const { defs, light, dark, rank } = paints(quality);
  // Rank 0 makes an empty list, so the divisions by rank are never reached. Otherwise four larger
  // gems mark top, right, bottom and left: with rank 2 there are eight, 45° apart, and 0, 2, 4 and
  // 6 are large.
  const gems = Array.from({ length: rank * 4 }, (_, i) => {
    const [x, y] = at((i * Math.PI) / (rank * 2), 58)
      .split(' ')
      .map(Number) as [number, number];
    return gem(x, y, i % rank ? 3.6 : 5.6, light);
  });
  return centred(
    132,
    `<defs>${defs}${round(
      'well',
      84,
      [
        [0, mix(dark, '#ffffff', 0.2)],
        [0.55, dark],
        [1, mix(dark, INK, 0.65)],
      ],
      'cx="-18" cy="-24"',
    )}${down('gloss', [
      [0, '#fff', 0.3],
      [1, '#fff', 0],
    ])}</defs>
${circle(64, `fill="${INK}" fill-opacity=".85"`)}${circle(62, 'fill="url(#rim)"')}${circle(54.5, `fill="${INK}"`)}${circle(53, 'fill="url(#well)"')}
<path d="M-44 -14A46 46 0 0 1 44 -14A60 40 0 0 0 -44 -14z" fill="url(#gloss)"/>${gems.join('')}`,
  );
}

/** Behind the whole star: the sky that it lights. */
export function starSky(quality: number): Drawing {
  const [near, far] = [toneAt(quality, 0.55), toneAt(quality, 0.85)];
  let seed = 7;
  const chance = (): number => {
    // With its fixed start this sequence gives the same sky on every run. The product stays far
    // below 2 ** 53, so it is exact.
    seed = (seed * 16807) % 2147483647;
    return seed / 2147483647;
  };
  // Chances are drawn in a fixed order: radius, angle, size, colour, opacity. One more call in
  // between changes all sparks that follow.
  const dust = Array.from({ length: 130 }, () => {
    const radius = 0.3 + 0.7 * chance() ** 0.7;
    const [x, y] = at(chance() * 2 * Math.PI, radius)
      .split(' ')
      .map(Number) as [number, number];
    const spark = diamond(Math.round(x * 640), Math.round(y * 330), +(1 + 2.6 * chance() ** 3).toFixed(1));
    const color = mix(near, '#ffffff', chance());
    return `<path d="${spark}" fill="${color}" fill-opacity="${((1.1 - radius) * (0.4 + 0.6 * chance())).toFixed(2)}"/>`;
  });
  const cloud = (id: string, color: string, opacity: number, [width, height]: Size) =>
    `<radialGradient id="${id}">${stops([
      [0, color, opacity],
      [0.4, color, opacity * 0.5],
      [1, color, 0],
    ])}</radialGradient><g transform="scale(${width} ${height})"><circle r="1" fill="url(#${id})"/></g>`;
  return art(
    [1366, 768],
    `<g transform="translate(683 384)">${cloud('far', mix(far, '#3040c0', 0.45), 0.42, [683, 384])}${cloud('near', near, 0.46, [460, 300])}${dust.join('')}</g>`,
  );
}

// What happens before the cards of a draw lie there.

/** Irregular, so that it looks like a blow and not like a wheel. */
const BURST = [1, 0.62, 0.86, 0.55, 0.95, 0.7, 0.8, 0.58, 1, 0.66, 0.9, 0.52, 0.84, 0.74, 0.96, 0.6];
export const burst = (): Drawing => {
  const star = (scale: number, valley: number, turn: number) =>
    BURST.flatMap((length, i) => {
      const angle = turn + (i * 2 * Math.PI) / BURST.length;
      // Tips follow the uneven lengths, while valleys share one radius: the first star has tips at
      // 250, 155, 215 and so on, and valleys at 75.
      return [at(angle, 250 * scale * length), at(angle + Math.PI / BURST.length, 250 * scale * valley)];
    }).join('L');
  return centred(
    512,
    `<defs>${round('hot', 250, [
      [0, '#ffffff'],
      [0.3, '#fff6d2'],
      [0.6, '#ffc75a', 0.9],
      [1, '#f0742a', 0],
    ])}${round('core', 190, [
      [0, '#ffffff'],
      [0.5, '#fffbe8', 0.95],
      [1, '#ffe08a', 0],
    ])}${round('heart', 170, [
      [0, '#ffffff'],
      [0.35, '#fffbe8', 0.9],
      [1, '#ffe9b0', 0],
    ])}</defs><path d="M${star(1, 0.3, 0)}z" fill="url(#hot)"/><path d="M${star(0.74, 0.34, 0.2)}z" fill="url(#core)"/>${circle(170, 'fill="url(#heart)"')}`,
  );
};

/** A blade of light, for weapons. */
export const blade = (): Drawing =>
  art(
    [300, 600],
    `<defs>${across('wide', [
      [0, '#8fdcff', 0],
      [0.5, '#e8fbff', 0.85],
      [1, '#8fdcff', 0],
    ])}<radialGradient id="glow">${stops([
      [0, '#d8f6ff', 0.9],
      [0.4, '#7cc8ff', 0.4],
      [1, '#4a8cff', 0],
    ])}</radialGradient></defs>
<g transform="translate(150 300)"><g transform="scale(150 300)"><circle r="1" fill="url(#glow)"/></g>
<path d="M0 -296L34 -190L20 190L0 296L-20 190L-34 -190z" fill="url(#wide)"/>
<path d="M0 -290L9 -180L6 180L0 290L-6 180L-9 -180z" fill="#fff"/>
<path d="M-146 -120L0 -131L146 -120L0 -109z" fill="#fff" fill-opacity=".9"/></g>`,
  );

/** Nobody knows yet what it is. */
export const question = (): Drawing => ({
  size: [250, 250],
  layers: [starDisc(4), { words: '?', height: 190, colors: ['#fff8dc', '#f09a3a'] }],
});
