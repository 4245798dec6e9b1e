// Clothes and what is worn on the back. A torso stands between y -73 (shoulders) and -24 (hem) and looks to the right,
// so its middle line lies at x 4. Broad people (`shoulder` 20 and more) have torsos of their own.
import type { Choices, Person } from '../brush/look';
import { cord, darker, fill, INK, lighter, oval, shape, stroke } from '../brush/paint';

/**
 * Turns colours into the drawn clothes of a person: tables map a name to a function that returns
 * one string of art, joined with `+` from pieces. The pieces stand in the order in which they are
 * painted, so a later one covers an earlier one, and belts rely on this to hide the seam between
 * top and skirt. Torsos take the whole look and pick their colours from it; the others are handed
 * one or two colours. What hangs behind lies at negative x, since people look to the right. No
 * state is kept between calls.
 */
const GOLD = '#ffd45e',
  STEEL = '#c9d4e8',
  PAPER = '#fff2dc';
/**
 * A belt centred on x 0 that is 8 high and sags by 4 in the middle; `w` is half its width. `y` is
 * the top at the sides: `sash(-48, 28, …)` runs from -48 to -40 there and from -44 to -36 in the
 * middle.
 */
const sash = (y: number, w: number, color: string) =>
  shape(`${-w},${y} 0,${y + 4} ${w},${y} ${w + 1},${y + 8} 0,${y + 12} ${-w - 1},${y + 8}`, color, {
    shade: 2,
    line: 2,
  });
const buckle = (x: number, y: number, r = 5.5, color = GOLD) => shape(oval(x, y, r), color, { shade: 2, line: 2 });
/**
 * Both ends count: from -52 to -34 in steps of 9 gives three buttons, at -52, -43 and -34. A
 * `from` greater than `to` gives an empty string, and a `step` of 0 would loop forever.
 */
const buttons = (x: number, from: number, to: number, color = GOLD, step = 9) => {
  let art = '';
  // The ink disc is larger and the coloured one sits 0.3 higher, which leaves a dark rim that is
  // thicker below.
  for (let y = from; y <= to; y += step) art += fill(oval(x, y, 2.8), INK) + fill(oval(x, y - 0.3, 1.7), color);
  return art;
};

/**
 * Colours come straight from the look; just `metal` and `shirt` have defaults, which step in when
 * the field is undefined.
 */
export const torsos: Choices<(look: Person) => string> = {
  // The band of trim repeats the points of the hem 2 higher (13,-22 in the outline, 13 -24 in the
  // stroke), so a new hem needs a new band.
  tunic: ({ top, trim, belt }) =>
    shape('-15,-73! 14,-73! 20,-60 18,-46 26,-27! 13,-22 0,-25 -13,-22 -26,-27! -18,-46 -20,-60', top, {
      shade: 7,
      inside: stroke('M-26 -29Q-13 -24 0 -27Q13 -24 26 -29', trim, 5) + stroke('M4 -74L6 -48', darker(top, 0.3), 2.2),
    }) +
    shape('-20,-49 0,-46 20,-49 21,-41 0,-38 -21,-41', belt, { shade: 2, line: 2 }) +
    shape('3,-49! 13,-49! 13,-38! 3,-38!', GOLD, { shade: 2, line: 2 }),
  // The skirt begins at -60 and the breastplate, painted after it, reaches down to -40 and hides
  // the skirt's upper edge. The belt, from -46 to -35, then covers the lower edge of the metal.
  plate: ({ top, trim, belt, metal = STEEL }) =>
    shape('-15,-60! 15,-60! 20,-46 27,-26! 12,-21 0,-24 -12,-21 -27,-26! -19,-46', top, {
      shade: 7,
      inside: stroke('M-27 -28Q-12 -23 0 -26Q12 -23 27 -28', trim, 4.5),
    }) +
    shape('-17,-73! 16,-73! 22,-60 18,-44! 2,-40 -18,-44! -22,-60', metal, {
      shade: 7,
      rim: 3,
      inside: stroke('M5 -74L5 -40', darker(metal, 0.3), 2.4),
    }) +
    shape('-19,-46 0,-42 19,-46 20,-39 0,-35 -20,-39', belt, { shade: 2, line: 2 }) +
    buckle(5, -41),
  // The front panel widens toward the feet and ends at -6, below the hem, so that no gap shows
  // above the edge. The band of trim lies over the panel and follows the hem 3 higher.
  robe: ({ top, trim, belt }) =>
    shape('-14,-73! 13,-73! 19,-58 18,-46 30,-13! 15,-8 0,-11 -15,-8 -30,-13! -18,-46 -19,-58', top, {
      shade: 8,
      inside:
        fill('-1,-74! 12,-74! 12,-44 20,-6! -6,-6! 0,-44', lighter(trim, 0.1)) +
        stroke('M-30 -16Q-15 -11 0 -14Q15 -11 30 -16', trim, 6) +
        stroke('M-12 -40Q-16 -26 -20 -14M-4 -38L-8 -14', darker(top, 0.25), 2),
    }) + shape('-19,-50 0,-46 19,-50 19,-43 0,-39 -19,-43', belt, { shade: 2, line: 2 }),
  // The bib starts at -68, below the shoulders, and two strokes in the belt's colour tie its upper
  // corners to the neckline at -74.
  apron: ({ top, trim, belt }) =>
    shape('-16,-73! 15,-73! 23,-58 22,-42 25,-24! 0,-21 -25,-24! -22,-42 -22,-58', top, 7) +
    shape('-6,-68! 15,-68! 17,-50 23,-46 24,-20! 6,-15 -12,-18! -14,-46', trim, { shade: 6, line: 2 }) +
    stroke('M-6 -68L-12 -74M15 -68L13 -74', belt, 3.5) +
    shape('0,-42! 16,-42! 15,-30 2,-30', lighter(trim, 0.2), { shade: 3, line: 1.8 }),
  // The chest is a whole body in skin colour down to -28. The rags lie over it, and their notches
  // cut up to -28 at most, so the lower edge of the chest stays hidden. The second stroke of
  // `belt` hides where the rags begin.
  rags: ({ top, belt, skin }) =>
    shape('-15,-73! 14,-73! 23,-56 22,-40 18,-30! 0,-28 -18,-30! -22,-42 -21,-58', skin, {
      shade: 7,
      inside: fill(oval(6, -44, 13, 15), lighter(skin, 0.45), 0.8),
    }) +
    shape('-22,-44 0,-40 22,-44 26,-24! 16,-28! 10,-18! 2,-26! -6,-17! -14,-27! -25,-22!', top, 6) +
    stroke('M-17 -72Q2 -58 20 -46', belt, 5.5) +
    stroke('M-21 -42Q0 -37 22 -42', belt, 4.5),

  // One of the broad torsos, 31 to either side. The fur begins at -44, the sash lies over that
  // edge, and the round buckle comes last, on top of the sash.
  pelt: (
    { skin, top, belt, trim }, // a bare chest and a skirt of fur
  ) =>
    shape('-22,-74! 22,-74! 31,-58 27,-40 24,-30! 0,-27 -24,-30! -28,-42 -31,-58', skin, {
      shade: 8,
      skin: true,
      inside:
        stroke('M-14 -57Q-2 -49 6 -57Q14 -50 25 -57M6 -68L6 -57M6 -50L6 -44', darker(skin, 0.35), 2.2) +
        stroke('M-20 -67L-4 -58M-17 -71L-1 -62', trim, 3.4),
    }) +
    shape('-29,-44 0,-39 28,-44 34,-22! 25,-27! 18,-15! 9,-24! 1,-13! -8,-24! -17,-14! -24,-26! -35,-20!', top, {
      shade: 7,
      inside: stroke('M-18 -34L-20 -28M-3 -33L-4 -26M14 -34L15 -28', darker(top, 0.35), 2.4),
    }) +
    sash(-48, 28, belt) +
    shape(oval(6, -41, 9), GOLD, { shade: 3, rim: 2.6, inside: fill(oval(6, -39, 3.4, 2.6), '#8a5230') }),
  // The shirt goes first, then its buttons, then the two fronts of the coat. These leave a gap
  // from x 1 to 13 at y -56, where the button at x 7 shows. Sash and buckle come last and hold
  // both fronts together.
  coat: (
    { top, trim, belt, shirt = PAPER }, // open, with long tails
  ) =>
    shape('-10,-73! 16,-73! 18,-48 16,-38! -8,-38!', shirt, { shade: 4, line: 2 }) +
    buttons(7, -56, -46, trim, 9) +
    shape('9,-74! 15,-73 21,-59 18,-46 29,-17! 17,-14! 11,-36 13,-56', top, {
      shade: 5,
      inside: stroke('M17 -14L11 -36L13 -56L9 -74', trim, 5),
    }) +
    shape('-15,-73! -1,-74! 1,-56 -2,-38 -7,-11! -32,-15! -19,-46 -21,-60', top, {
      shade: 7,
      inside:
        stroke('M-1 -74L1 -56L-2 -38L-7 -11L-32 -15', trim, 5) + stroke('M-15 -44L-19 -18', darker(top, 0.3), 2.2),
    }) +
    sash(-49, 19, belt) +
    shape('2,-50! 13,-50! 13,-38! 2,-38!', GOLD, { shade: 2, line: 2 }),
  // The trousers come first: their waist at -44 vanishes under the jacket, which reaches down to
  // -39, and the sash covers the jacket's lower edge in turn. The hanging end starts at -46,
  // within the sash, and the buckle sits on that spot.
  wrap: (
    { top, trim, belt, trousers }, // crossed over the chest, wide trousers below
  ) =>
    shape('-18,-44! 18,-44! 27,-17! 4,-14! 1,-27! -3,-13! -29,-16!', trousers, {
      shade: 6,
      inside: stroke('M-13 -40L-18 -16M11 -40L15 -17M-5 -40L-8 -15', darker(trousers, 0.4), 2.2),
    }) +
    shape('-15,-73! 14,-73! 19,-60 17,-42! 0,-39 -17,-42! -19,-60', top, {
      shade: 6,
      inside: stroke('M13 -75Q8 -62 -12 -48', trim, 5) + stroke('M-8 -75Q-2 -66 3 -62', trim, 5),
    }) +
    sash(-50, 18, belt) +
    shape('-8,-46! 2,-46! 0,-30 4,-20! -6,-18! -14,-22! -10,-34', belt, { shade: 3, line: 2.2 }) +
    buckle(-3, -43, 4.6, trim),
  // The scallops are drawn twice: as the hem and, 2 higher, as the band of trim, where the hem's
  // corner at 15,-23 becomes 15 -25. Keep both in step.
  frock: (
    { top, trim, belt }, // short and full, with a scalloped hem
  ) =>
    shape(
      '-13,-73! 12,-73! 17,-59 15,-48 31,-26! 24,-18 15,-23! 8,-15 -1,-22! -9,-14 -17,-22! -25,-18 -32,-26! -16,-48 -17,-59',
      top,
      {
        shade: 7,
        inside:
          stroke('M31 -28Q24 -20 15 -25Q8 -17 -1 -24Q-9 -16 -17 -24Q-25 -20 -32 -28', trim, 5) +
          stroke('M-9 -44L-14 -28M8 -44L13 -29', darker(top, 0.3), 2.2),
      },
    ) +
    sash(-52, 16, belt) +
    shape('5,-68! 12,-61! 5,-53! -2,-61!', trim, { shade: 2, line: 2 }),
  // Waistcoat, shirt and ink line are painted inside the body. The chain starts at 9 -43, right on
  // the middle one of the three buttons, so moving the buttons means moving the chain. Its ink
  // stroke of 4.6 under gold of 2 leaves an outline of 1.3 on both sides.
  paunch: (
    { top, trim, belt, shirt = PAPER }, // a good life in a waistcoat
  ) =>
    shape('-16,-73! 15,-73! 27,-57 33,-40 26,-23! 0,-18 -26,-23! -33,-40 -26,-57', top, {
      shade: 8,
      inside:
        fill('-4,-76! 16,-76! 29,-56 34,-40 28,-30 8,-26 -10,-30 -14,-44', trim) +
        fill('-1,-76! 14,-76! 7,-58!', shirt) +
        stroke('M-4 -76L-14 -44L-10 -29L8 -25L30 -30', INK, 2.2),
    }) +
    buttons(9, -52, -34) +
    stroke('M9 -43Q18 -32 27 -45', INK, 4.6) +
    stroke('M9 -43Q18 -32 27 -45', GOLD, 2) +
    shape('7,-70! -3,-76! -2,-63! 17,-76! 17,-63!', belt, { shade: 2, line: 2 }),
  // The second colour is a plain block from about x 5 out to 40, though the cloth ends at 29: it
  // counts on being cut off at the outline. The star is centred on x 5, right on the seam between
  // the colours.
  tabard: (
    { top, trim, belt }, // two colours, a dagged hem and a star
  ) =>
    shape(
      '-16,-73! 15,-73! 22,-58 20,-44 29,-22! 20,-13! 12,-22! 4,-11! -4,-21! -13,-12! -20,-22! -30,-15! -20,-44 -22,-58',
      top,
      { shade: 7, inside: fill('! 5,-80 40,-80 40,-5 4,-5', trim) },
    ) +
    sash(-46, 21, belt) +
    shape('! 5,-70 7.6,-64 14,-63.5 9,-59.5 10.6,-53 5,-56.5 -0.6,-53 1,-59.5 -4,-63.5 2.4,-64', GOLD, {
      shade: 2,
      line: 2,
    }),
  // Three toggles 13 apart, with ink under the coloured stroke for an outline. `join('')` is
  // needed because an array added to a string would put commas between the pieces.
  slicker: (
    { top, trim, belt }, // a raincoat with toggles
  ) =>
    shape('-15,-73! 14,-73! 21,-58 21,-44 30,-18! 14,-13 0,-16 -15,-13 -31,-18! -21,-44 -22,-58', top, {
      shade: 8,
      inside: stroke('M-31 -21Q-15 -16 0 -19Q14 -16 30 -21', trim, 4) + stroke('M6 -74L8 -14', darker(top, 0.35), 2.4),
    }) +
    [-60, -47, -34]
      .map(
        (y) =>
          stroke(`M0 ${y}L14 ${y}`, INK, 5) +
          stroke(`M0 ${y}L14 ${y}`, belt, 2.2) +
          fill(oval(3, y, 3.2), INK) +
          fill(oval(3, y, 2), PAPER),
      )
      .join(''),
  // The striped shirt is painted first, and the trousers with their bib cover it from -60 down.
  // The straps are drawn twice, ink at 7 and trim at 3.4, which leaves 1.8 of outline on both
  // sides; the buckles come after them and sit on their lower ends.
  dungarees: ({ top, trim, belt }) =>
    shape('-15,-73! 14,-73! 21,-58 19,-44 20,-30! 0,-27 -20,-30! -20,-44 -21,-58', top, {
      shade: 6,
      inside: stroke('M-24 -66H24M-24 -57H24M-24 -48H24', darker(top, 0.22), 3),
    }) +
    shape('-8,-60! 15,-60! 16,-46 22,-44 23,-22! 3,-19! 1,-27! -2,-18! -24,-21! -21,-43 -10,-46', trim, {
      shade: 6,
      line: 2.4,
    }) +
    stroke('M-7 -59L-12 -73M14 -59L12 -73', INK, 7) +
    stroke('M-7 -59L-12 -73M14 -59L12 -73', trim, 3.4) +
    buckle(-6, -57, 3) +
    buckle(13, -57, 3) +
    shape('-1,-54! 11,-54! 10,-43 0,-43', lighter(trim, 0.25), { shade: 2, line: 1.8 }) +
    stroke('M3 -49L8 -49', belt, 2.4),
  // As broad as `pelt`. The two dark ovals on the apron are painted inside it and darkened from
  // `trim`, so they follow a change of its colour.
  forge: (
    { top, trim, belt }, // broad, in scorched leather
  ) =>
    shape('-22,-74! 21,-74! 31,-57 28,-42 30,-24! 0,-20 -30,-24! -29,-42 -31,-57', top, 8) +
    shape('-11,-66! 20,-66! 22,-50 29,-46 31,-17! 24,-10! 6,-8 -14,-11! -18,-46', trim, {
      shade: 7,
      line: 2.4,
      inside: fill(oval(22, -20, 6, 4), darker(trim, 0.4), 0.7) + fill(oval(-4, -34, 4, 3), darker(trim, 0.4), 0.7),
    }) +
    stroke('M-11 -66L-17 -74M20 -66L19 -74', belt, 4.5) +
    sash(-47, 28, belt) +
    buckle(7, -40, 6),
  // Does without a belt. The zip runs down at x 8, and the gold pull, from x 5 to 11 at the top,
  // is centred on it.
  onesie: (
    { top, trim }, // a soft belly and a zip
  ) =>
    shape('-15,-73! 14,-73! 25,-56 28,-38 22,-20! 0,-15 -22,-20! -29,-38 -25,-56', top, {
      shade: 8,
      inside: fill(oval(7, -42, 16, 22), trim) + stroke('M8 -74L8 -22', darker(trim, 0.3), 2.4),
    }) + shape('5,-73 11,-73 10,-64 6,-64', GOLD, { shade: 1, line: 2 }),
  // The stripes run out to 30 and more at their ends, so that they reach the edge of the body on
  // both sides.
  bee: ({ top, trim }) =>
    shape('-15,-73! 14,-73! 26,-56 30,-38 20,-20 0,-15 -20,-20 -31,-38 -26,-56', top, {
      shade: 8,
      inside: stroke('M-34 -58Q0 -50 34 -58M-36 -40Q0 -32 36 -40M-30 -23Q0 -15 30 -23', trim, 8),
    }),
};

const tufts =
  '-28,-62! -25,-71 -14,-80 4,-79 18,-80 28,-71 30,-62! 23,-63! 21,-54! 13,-60! 8,-50! 1,-59! -5,-50! -11,-59! -18,-53! ' +
  '-21,-62!';
/**
 * The outlines cross the shoulder line at -73: they start between about -80 and -76 and end
 * between -63 and -49, so a collar laid over a torso covers its neckline.
 */
export const collars: Choices<(color: string) => string> = {
  scarf: (c) => shape('-20,-74 -10,-80 12,-80 22,-74 18,-65 0,-62 -18,-65', c, 5),
  lace: (c) => shape('-17,-75 0,-78 17,-75 16,-68! 9,-64 2,-67! -5,-63 -12,-66!', c, { shade: 3, line: 2 }),
  fur: (c) =>
    shape(tufts, c, { shade: 6, inside: stroke('M-16 -70L-18 -64M-2 -71L-2 -64M14 -70L15 -64', darker(c, 0.3), 2.2) }),
  jabot: (c) =>
    shape('-13,-76 4,-80 18,-76 15,-69! 12,-62 15,-55! 6,-49 -1,-55! 1,-62 -9,-68!', c, {
      shade: 3,
      line: 2.2,
      inside: stroke('M1 -63Q7 -60 13 -63M1 -56Q7 -53 13 -56', darker(c, 0.3), 2),
    }),
  shawl: (c) =>
    shape('-22,-66! -14,-77 2,-79 16,-77 24,-65! 16,-58 6,-50! -4,-57 -22,-54!', c, {
      shade: 6,
      inside: stroke('M-24 -58L-4 -61L6 -54L24 -68', lighter(c, 0.45), 3),
    }),
  // Both loops are one outline, pinched at x 5 in the middle; the lighter knot at x 4 hides the
  // pinch.
  bow: (c) =>
    shape('5,-66! -14,-76! -13,-57! 5,-64! 21,-57! 22,-76!', c, { shade: 3, line: 2.2 }) +
    shape(oval(4, -66, 4.6), lighter(c, 0.2), { shade: 2, line: 2 }),
  petals: (c) => shape('-22,-72 -12,-79 12,-79 22,-72 25,-62! 15,-65! 12,-56! 4,-63! -3,-56! -9,-64! -22,-60!', c, 5),
};

/** Cloth on three bones behind the shoulders. */
export const scarfTails: Choices<(color: string) => string> = {
  one: (c) => shape('-12,-76! -4,-64! -20,-54 -38,-50 -58,-38! -56,-46 -64,-52! -46,-62 -30,-72', c, 5),
  // The lower tail is darker and comes first, so the upper one overlaps it near the neck and the
  // two stay apart to the eye.
  two: (c) =>
    shape('-10,-74! -2,-62! -16,-46 -22,-26 -38,-12! -38,-22 -46,-24! -34,-38 -28,-58', darker(c, 0.18), 5) +
    shape('-12,-78! -4,-66! -24,-60 -44,-62 -70,-46! -66,-56 -76,-62! -54,-74 -32,-78', c, 5),
};
/**
 * The lining shows as a band along the hem, 2 above its points, while the folds are darkened from
 * the cloth.
 */
const cape = (c: string, lining: string) =>
  shape('-16,-74! 12,-74! 10,-44 6,-14! -12,-10 -24,-15 -42,-10! -36,-40 -24,-64', c, {
    shade: 8,
    inside:
      stroke('M-42 -12Q-24 -17 -12 -12L6 -16', lining, 5) +
      stroke('M-18 -64Q-26 -40 -28 -16M-8 -64Q-8 -40 -10 -14', darker(c, 0.3), 2.4),
  });
/**
 * Has the shoulders of `cape`, but the hem is notched up to -24. There is no band along it:
 * `lining` colours the two folds instead.
 */
const torn = (c: string, lining: string) =>
  shape('-16,-74! 12,-74! 10,-44 8,-16! 0,-24! -8,-8! -16,-22! -28,-6! -31,-20! -48,-10! -38,-40 -24,-64', c, {
    shade: 8,
    inside: stroke('M-18 -64Q-26 -40 -30 -22M-8 -64Q-8 -40 -10 -20', lining, 2.6),
  });
/**
 * A function may leave out a parameter it does not need. Of the packs, just `banner` uses `trim`;
 * the capes both do.
 */
type Dyed = (color: string, trim: string) => string;
export const capes: Choices<Dyed> = { cape, torn };

/** What is carried on the back; it follows the body. */
export const packs: Choices<Dyed> = {
  // The roll on top has a fixed colour and overlaps the upper edge of the bag at -80; the pocket
  // is a lighter shade of `c`.
  pack: (c) =>
    shape('-16,-78 -40,-80 -52,-66 -52,-40 -40,-28 -16,-30', c, {
      shade: 8,
      inside: stroke('M-34 -80L-36 -28', darker(c, 0.35), 4),
    }) +
    shape('-16,-84 -46,-88 -56,-80 -46,-72 -16,-72', '#e8d3a0', 4) +
    shape('-48,-56 -32,-56 -32,-40 -48,-40', lighter(c, 0.2), { shade: 4, line: 2 }),
  // The fish hangs head down: the tail, up to -154, comes first so that the body covers its root,
  // and the eye sits at -42. The pale belly reaches out to x -74, past the body, and counts on
  // being cut off at the outline. The cords come last, since they run over the fish.
  catch: (
    c, // today's fish, nearly as long as the fisher
  ) =>
    shape('-54,-128! -66,-150! -48,-143! -36,-154! -38,-132!', darker(c, 0.15), 4) +
    shape('-46,-134 -28,-112 -16,-80 -18,-48 -30,-22! -52,-34 -66,-62 -64,-98', c, {
      shade: 9,
      rim: 3,
      inside:
        fill('-74,-140! -52,-134 -56,-98 -52,-60 -34,-26 -30,-14 -74,-14!', lighter(c, 0.6)) +
        stroke('M-38 -104Q-32 -98 -34 -92M-46 -92Q-40 -86 -42 -80M-32 -84Q-26 -78 -28 -72', darker(c, 0.25), 2.2) +
        stroke('M-62 -58Q-42 -64 -20 -56', darker(c, 0.3), 2.6),
    }) +
    shape('-58,-88! -78,-92! -74,-70! -62,-70!', darker(c, 0.15), 3) +
    fill(oval(-42, -42, 5.4), '#ffffff') +
    fill(oval(-42, -42, 5.4), INK, 0) +
    stroke(oval(-42, -42, 5.4), INK, 2) +
    fill(oval(-42, -41, 2.6), INK) +
    cord('M-60 -112L-20 -100M-18 -96L-10 -74', '#e8c890', 3),
  // The glowing shoe is painted before the anvil, so its two ends at -112 disappear behind the top
  // face. It keeps its hot colours whatever `c` is. The strap is painted last and runs over the
  // metal.
  anvil: (
    c, // nobody has ever offered to carry it; a shoe still glows on it
  ) =>
    cord('M-64 -112Q-66 -142 -46 -142Q-28 -142 -30 -112', '#ff8a3a', 7) +
    stroke('M-64 -114Q-64 -138 -46 -139', '#ffe08a', 2.6) +
    shape(
      '-94,-110! -12,-112! -12,-92! -28,-86 -30,-70 -20,-62! -18,-46! -74,-46! -72,-62! -62,-70 -62,-86 -80,-96',
      c,
      { shade: 8, rim: 4, inside: stroke('M-74 -92H-12', darker(c, 0.3), 3) },
    ) +
    cord('M-50 -112L-48 -46', '#8a5234', 4),
  // Painted from back to front: the back wall, three rows of books, the boards, then the post on
  // the left. Wall, boards and post take their colour from `c`, the books have fixed ones.
  shelf: (c) => {
    // a bookcase with straps
    const books = (y: number, list: readonly (readonly [width: number, height: number, color: string])[]) => {
      // Left edge of the next book, set anew for each row. `map` moves it along, and the order
      // inside the template counts: the first two corners use the old `x`, then `x += w` gives the
      // right edge. A first book of width 9 spans -68 to -59, and the band on its spine finds its
      // left end again with `x - w`.
      let x = -68;
      return list
        .map(([w, h, color]) =>
          shape(`! ${x},${y} ${x},${y - h} ${(x += w)},${y - h} ${x},${y}`, color, {
            shade: 2,
            line: 1.8,
            rim: 2,
            inside: stroke(`M${x - w} ${y - h * 0.7}H${x}`, lighter(color, 0.6), 2),
          }),
        )
        .join('');
    };
    // The widths in a row add up to 46, so the books end at -22, within the back wall at -16.
    // Their feet stand 3 below the top of the board under them (-122 against -121 - 4 = -125), and
    // the boards, painted later, hide them. The tallest book, 32 high on the upper row, reaches
    // -154, clear of the top board, which ends at -159. A moved board needs its row moved too.
    return (
      shape('! -74,-164 -16,-164 -16,-28 -74,-28', darker(c, 0.45), { shade: 0 }) +
      books(-122, [
        [9, 28, '#e8504a'],
        [8, 32, '#3f8fe0'],
        [10, 25, '#ffc93f'],
        [8, 31, '#7a58b8'],
        [11, 27, '#4fb89c'],
      ]) +
      books(-80, [
        [11, 30, '#4fb89c'],
        [9, 26, '#ff9440'],
        [8, 32, '#e8504a'],
        [10, 28, '#f0e4d0'],
        [8, 31, '#3f8fe0'],
      ]) +
      books(-37, [
        [9, 31, '#7a58b8'],
        [11, 26, '#ffc93f'],
        [9, 30, '#3f8fe0'],
        [8, 27, '#e8504a'],
        [9, 31, '#4fb89c'],
      ]) +
      [-163, -121, -79, -36]
        .map((y) => shape(`! -77,${y - 4} -13,${y - 4} -13,${y + 4} -77,${y + 4}`, c, { shade: 2, rim: 2 }))
        .join('') +
      shape('! -78,-168 -70,-168 -70,-26 -78,-26', c, { shade: 2, rim: 0 })
    );
  },
  // Pole, knob and crossbar come first, and the cloth hangs over them. The star on the patch is
  // filled with `c`, so it looks like a hole that shows the cloth; it can be seen just when `trim`
  // differs from `c`.
  banner: (
    c,
    trim, // the guild's colours on a pole
  ) =>
    cord('M-26 -28L-34 -206', '#a8683c', 5) +
    shape(oval(-34, -208, 6), GOLD, 3) +
    cord('M-62 -196L-8 -199', '#a8683c', 4) +
    shape('-62,-194! -10,-197! -8,-130! -20,-140! -32,-122! -45,-138! -58,-126!', c, {
      shade: 7,
      inside:
        stroke('M-59 -190L-12 -193', trim, 5) +
        fill('! -34,-184 -18,-178 -20,-160 -34,-148 -48,-160 -51,-177', trim) +
        fill('! -34,-178 -31,-170 -23,-170 -29,-165 -27,-157 -34,-162 -41,-157 -39,-165 -46,-169 -38,-170', c),
    }),
  // The puppy is painted first, in fixed colours, and reaches down to -78. The basket starts at
  // -82 and hides its lower edge, and the rim from -86 to -77 then covers the top of the basket.
  basket: (
    c, // a puppy looks out
  ) =>
    shape(
      '-62,-100! -72,-114 -66,-124 -54,-118! -40,-118! -30,-122 -24,-112 -32,-100! -30,-86 -40,-78 -56,-78 -66,-86',
      '#f4dcb4',
      { shade: 5, inside: fill('-70,-126 -52,-120 -54,-98 -66,-96', '#a8683c') },
    ) +
    fill(oval(-54, -100, 2.6, 3.6), INK) +
    fill(oval(-41, -100, 2.6, 3.6), INK) +
    fill(oval(-47, -92, 3.6, 2.6), INK) +
    stroke('M-47 -90L-47 -87Q-51 -84 -53 -87M-47 -87Q-43 -84 -41 -87', INK, 2) +
    shape('-70,-82! -18,-82! -20,-50 -26,-30! -62,-30! -68,-52', c, {
      shade: 7,
      inside:
        stroke('M-70 -68H-18M-70 -54H-18M-68 -41H-18', darker(c, 0.3), 2.4) +
        stroke('M-58 -78V-32M-46 -78V-32M-34 -78V-32', darker(c, 0.22), 2),
    }) +
    shape('-73,-86 -16,-86 -16,-77 -73,-77', lighter(c, 0.25), { shade: 2 }),
  // The three lighter lines run from near the shoulder toward tips of the outline, such as -50 -96
  // toward -56,-108, so a moved tip needs its line moved too.
  quills: (
    c, // feathers behind the shoulders
  ) =>
    shape('-8,-70! -30,-98 -56,-108! -52,-94 -74,-92! -62,-80 -78,-70! -60,-64 -66,-50! -44,-50 -14,-52!', c, {
      shade: 6,
      inside: stroke('M-20 -72L-50 -96M-22 -66L-62 -80M-22 -60L-58 -60', lighter(c, 0.35), 2.4),
    }),
};

/** Wings beat on a bone of their own. */
export const wings: Choices<(color: string, skin: string) => string> = {
  // The first colour goes to the bones, the second to the skin between them, which is the larger
  // area. The four bones end within 2 of the wing's tips (-70 -120 for the tip at -70,-122), so
  // outline and strokes must change together.
  dragon: (c, skin) =>
    shape('-10,-66! -34,-100 -70,-122! -68,-106 -90,-98! -78,-88 -88,-72! -70,-70 -70,-56! -52,-60 -10,-52!', skin, {
      shade: 6,
      inside: stroke('M-12 -64Q-40 -98 -70 -120M-16 -62L-88 -98M-16 -58L-86 -72M-16 -56L-70 -57', c, 4.5),
    }),
  // Takes no colours, so these wings stay pale blue whatever the caller hands over. The lower wing
  // is painted second and overlaps the upper one near the root.
  bee: () =>
    shape('-10,-64! -34,-98 -62,-110 -80,-94 -66,-72 -34,-60', '#e4f8ff', {
      shade: 4,
      rim: 3,
      inside: stroke('M-14 -66Q-44 -84 -66 -94M-34 -76L-62 -80', '#9ad4f0', 2.2),
    }) +
    shape('-10,-60! -40,-64 -68,-56 -70,-40 -50,-35 -20,-46', '#d0f0ff', {
      shade: 3,
      inside: stroke('M-16 -57L-56 -48', '#9ad4f0', 2.2),
    }),
};
/** A dragon's tail, on three bones. */
export const tail = (c: string, belly: string) =>
  shape('-62,-58! -82,-70! -76,-48! -84,-34! -62,-42!', belly, 4) +
  shape('-6,-46! -26,-40 -42,-44 -56,-62! -66,-46 -58,-28 -40,-20 -20,-22 -6,-26!', c, {
    shade: 6,
    inside: stroke('M-6 -24Q-30 -16 -48 -26Q-60 -34 -60 -50', belly, 7),
  }) +
  shape('-28,-41! -33,-51! -40,-43!', belly, { shade: 2, line: 2.2 }) +
  shape('-14,-43! -18,-53! -25,-42!', belly, { shade: 2, line: 2.2 });
