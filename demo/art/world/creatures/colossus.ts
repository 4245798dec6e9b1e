// Bosses built of boulders that a glowing core holds together.
import type { Clips, Creature } from '../brush/look';
import { darker, fill, halo, INK, lighter, shadow, shape, stroke } from '../brush/paint';
import { Rig } from '../brush/rig';

/** A boulder: corners, a lit upper facet, cracks, and moss that hangs over the top. */
interface Boulder {
  /**
   * Points of the lit plane, without the leading corner mark, which boulder() adds. They repeat
   * corners of the outline so that the edges meet.
   */
  readonly facet?: string;
  /**
   * Path data with M and L, not a point list like facet and moss, because it is stroked and not
   * filled.
   */
  readonly cracks?: string;
  /**
   * A point list that sets its own corner marks, so the hanging edge can mix round and sharp
   * points.
   */
  readonly moss?: string;
  readonly green?: string;
  /**
   * Path data like the cracks, but stroked twice to make it glow.
   */
  readonly runes?: string;
}
/**
 * Returns the art as one string, built from the inner layers, the stone around them and the moss
 * on top.
 */
function boulder(points: string, color: string, look: Boulder = {}): string {
  // A field left out gets a falsy default, and the && before each layer then skips it. Without the
  // defaults, text such as "undefined" or "NaN" would end up in the art.
  const { facet = '', cracks = '', moss = '', green = '#7cc84a', runes = '' } = look;
  // Later layers cover earlier ones: cracks run across the lit facet, and runes lie over both.
  // Each rune is first a wide stroke of 8 at 0.4 opacity, then a pale line of 3.6 in its middle;
  // swapped, the glow would dull the line.
  const inside =
    (facet && fill(`! ${facet}`, lighter(color, 0.3), 0.75)) +
    (cracks && stroke(cracks, darker(color, 0.45), 3)) +
    (runes && stroke(runes, '#5ff0ff', 8, 0.4) + stroke(runes, '#d8ffff', 3.6));
  // The moss is a shape after the stone and not one of its inner layers, so it has an outline of
  // its own and may stand out over the edge. On the torso it rises to y -240 while the stone ends
  // at -234.
  return (
    shape(`! ${points}`, color, { shade: 13, rim: 3.5, line: 3.4, inside }) +
    (moss && shape(moss, green, { shade: 5, rim: 3, line: 3 }))
  );
}

/**
 * The ridge is the bright side of the crystal and shares corners with the outline, so moving a tip
 * means changing both strings.
 */
const crystal = (points: string, ridge: string) =>
  shape(`! ${points}`, '#4fd8f0', { shade: 6, rim: 3, line: 3, inside: fill(`! ${ridge}`, '#d8ffff', 0.8) });
/**
 * The glow is wider than r and the solid disc smaller: for r = 26 the halo gets 41.6 and the
 * circle 18.2.
 */
const core = (x: number, y: number, r: number) =>
  `${halo(x, y, r * 1.6)}<circle cx="${x}" cy="${y}" r="${r * 0.7}" fill="#5ff0ff" fill-opacity=".8"/>`;

/**
 * Positive y is upwards in the tracks, although it is downwards in the drawings, so a jaw at -9
 * hangs open. Attacks return to their resting pose at the last key, while die repeats its final
 * values up to 50 and the stones stay where they fell. In attack3 the arms first move inwards
 * (near +26, far -26 at 24), then fly apart to -20 and 18 at 33. The eyes only change in opacity
 * here, since this boss has a single eye part.
 */
const moves: Clips = {
  idle: [
    60,
    {
      body: 'y ~2.5 | r ~0.8@4',
      head: 'r ~1.8@9 | y ~2@7',
      jaw: 'y ~0.8@9*2',
      arm_near: 'r ~2.5@8 | y ~1.5@6',
      fist_near: 'r ~3@14',
      arm_far: 'r ~-2.5@10 | y ~1.5@8',
      fist_far: 'r ~-3@16',
      crystals: 'r ~1@12',
      '@eyes': 'o 0:1 26:1 30:0.55 34:1 60:1',
    },
  ],
  walk: [
    36,
    {
      fall: 'y ~3@-4*2 | r ~2.5',
      body: 'r ~2@3+-5',
      head: 'r ~3@4*2 | y ~2@3*2',
      leg_near: 'r ~20 | y 0:10 9:4 18:0 27:0 36:10',
      leg_far: 'r ~-20 | y 0:0 9:0 18:10 27:4 36:0',
      arm_near: 'r ~-18@1',
      fist_near: 'r ~-9@4+10',
      arm_far: 'r ~18@1',
      fist_far: 'r ~9@4+10',
    },
  ],
  attack1: [
    42,
    {
      // one fist, from above
      ground: 'x 0:0 14:-14 20:34 28:34 42:0',
      body: 'r 0:0 14:13 20:-17 25:-14 42:0 | y 0:0 14:5 20:-11 23:-6 42:0',
      head: 'r 0:0 14:-8 20:16 26:10 42:0',
      jaw: 'y 0:0 14:-9 24:-9 42:0',
      arm_near: 'r 0:0 14:150 17:146 20:78 26:70 42:0',
      fist_near: 'r 0:0 14:36 20:-16 42:0',
      arm_far: 'r 0:0 14:-24 20:-30 42:0',
      leg_far: 'r 0:0 18:12 26:12 42:0 | x 0:0 18:10 26:10 42:0',
      leg_near: 'r 0:0 18:-10 42:0',
      crystals: 'r 0:0 14:-4 21:8 42:0',
    },
  ],
  attack2: [
    48,
    {
      // both fists
      ground: 'x 0:0 16:-14 24:32 34:32 48:0',
      fall: 'y 0:0 14:-4 20:12 24:0 48:0',
      body: 'r 0:0 16:15 24:-20 32:-15 48:0 | y 0:0 16:8 24:-14 28:-8 48:0',
      head: 'r 0:0 16:-12 24:20 34:10 48:0',
      jaw: 'y 0:0 12:-9 34:-9 48:0',
      arm_near: 'r 0:0 16:160 20:154 24:80 32:70 48:0',
      fist_near: 'r 0:0 16:28 24:-10 48:0',
      arm_far: 'r 0:0 16:150 20:144 24:62 32:54 48:0',
      fist_far: 'r 0:0 16:28 24:-10 48:0',
      crystals: 'r 0:0 16:-5 25:10 48:0',
    },
  ],
  attack3: [
    62,
    {
      // draws in its stones until the core glares between them, then bursts open
      body: 'y 0:0 20:-14 24:-12 28:-15 33:12 40:6 62:0 | r 0:0 26:5 33:-5 62:0 | sx 0:1 26:0.95 33:1.06 62:1',
      head: 'x 0:0 24:-12 33:6 62:0 | y 0:0 24:-16 33:8 42:3 62:0 | r 0:0 33:10 62:0',
      jaw: 'y 0:0 24:3 33:-8 46:-7 62:0',
      arm_near: 'x 0:0 24:26 33:-20 46:-14 62:0 | r 0:0 24:34 27:30 33:-46 46:-38 62:0',
      fist_near: 'r 0:0 24:50 33:-30 62:0',
      arm_far: 'x 0:0 24:-26 33:18 46:12 62:0 | r 0:0 24:-34 27:-30 33:50 46:42 62:0',
      fist_far: 'r 0:0 24:-50 33:30 62:0',
      crystals: 'y 0:0 24:-26 33:14 44:4 62:0 | sy 0:1 24:0.9 33:1.2 62:1',
      leg_near: 'r 0:0 33:-8 46:-8 62:0',
      leg_far: 'r 0:0 33:8 46:8 62:0',
      '@eyes': 'o 0:1 10:0.4 14:1 18:0.4 22:1 62:1',
    },
  ],
  hit: [10, { body: 'r 0:0 3:4 10:0', head: 'r 0:0 3:8 10:0' }],
  die: [
    50,
    {
      // the core goes out, the stones come down one after another
      '@eyes': 'o 0:1 4:0.2 7:1 12:0 50:0',
      '@core': 'o 0:1 12:0 50:0',
      body: 'y 0:0 10:4 22:-62 25:-57 28:-62 50:-62 | r 0:0 10:6 22:-9 50:-8',
      head: 'y 0:0 14:2 26:-66 29:-58 32:-66 50:-66 | x 0:0 14:4 26:44 50:50 | r 0:0 14:-8 26:-66 50:-78',
      jaw: 'y 0:0 12:-10 50:-8',
      arm_near: 'r 0:0 10:12 20:-34 50:-30 | y 0:0 10:0 20:-22 50:-22',
      fist_near: 'r 0:0 20:40 24:26 50:30',
      arm_far: 'r 0:0 10:12 22:44 50:40 | y 0:0 10:0 22:-26 50:-26',
      fist_far: 'r 0:0 22:-30 50:-26',
      leg_near: 'r 0:0 12:0 22:-24 50:-24 | x 0:0 22:-16 50:-16',
      leg_far: 'r 0:0 12:0 22:24 50:24 | x 0:0 22:18 50:18',
      crystals: 'r 0:0 24:14 50:12',
    },
  ],
};

/**
 * Here each stone has a bone of its own and nothing bends, unlike limbs drawn in one piece. The
 * moss colour is renamed to green to fit the field of Boulder.
 */
export function colossus({ stone, moss: green }: Creature): Rig[] {
  // The helper fills in the moss colour of the creature before spreading the extras, so a stone
  // could still bring its own green. The far arm, fist and leg pass the darker tone as their last
  // argument.
  const far = darker(stone, 0.28),
    rock = (points: string, extra: Boulder, color = stone) => boulder(points, color, { green, ...extra });
  // The chains decide what is carried along: the jaw turns with the head, the fist with its arm,
  // and head, arms and crystals with the body. The legs hang on fall, so the body can lean back or
  // sink between them. The pivots lie where stones meet, such as the near wrist at -82,-122 inside
  // both arm and fist.
  const rig = new Rig()
    .bone('ground', 'root', 0, 0)
    .part('shadow', 'ground', shadow(132, 34))
    .bone('fall', 'ground', 0, 0)
    .bone('body', 'fall', 0, -92)
    .bone('crystals', 'body', -30, -190)
    .bone('leg_far', 'fall', 36, -82)
    .bone('leg_near', 'fall', -34, -82)
    .bone('arm_far', 'body', 74, -186)
    .bone('fist_far', 'arm_far', 96, -124)
    .bone('head', 'body', 50, -212)
    .bone('jaw', 'head', 70, -212)
    .bone('arm_near', 'body', -64, -190)
    .bone('fist_near', 'arm_near', -82, -122);
  // Stones are added from back to front. The far arm covers the top of its fist, while on the near
  // side the fist comes last and covers the arm. The crystals stand before the torso in the list,
  // so their roots, around y -210, vanish behind its upper edge. The three lights of the core also
  // lie behind the torso, at both shoulders and the neck, and show where stones part. The eyes are
  // separate from the head with its dark sockets, so they can fade while the sockets remain.
  rig
    .part(
      'fist_far',
      'fist_far',
      rock(
        '66,-118 92,-134 122,-122 132,-88 118,-56 86,-50 64,-72',
        { facet: '78,-126 92,-134 122,-122 112,-106 84,-108' },
        far,
      ),
    )
    .part(
      'arm_far',
      'arm_far',
      rock(
        '58,-198 84,-208 106,-190 112,-150 104,-116 80,-112 64,-140',
        { facet: '62,-196 84,-208 106,-190 88,-180' },
        far,
      ),
    )
    .part(
      'leg_far',
      'leg_far',
      rock('14,-100 62,-100 68,-58 82,-34 86,0 18,0 12,-40', { cracks: 'M30 -30L42 -22L40 -8' }, far),
    )
    .part(
      'crystals',
      'crystals',
      crystal('-74,-200 -102,-248 -98,-276 -74,-262 -40,-214', '-98,-276 -74,-262 -40,-214 -56,-208 -84,-254') +
        crystal('-46,-210 -54,-290 -36,-322 -16,-298 6,-220', '-36,-322 -16,-298 6,-220 -14,-212 -32,-290') +
        crystal('-6,-216 8,-272 26,-294 36,-270 30,-216', '26,-294 36,-270 30,-216 16,-216 22,-268'),
    )
    .part(
      'leg_near',
      'leg_near',
      rock('-64,-104 -6,-104 -8,-58 8,-34 12,0 -74,0 -70,-36', {
        facet: '-60,-48 -40,-58 -14,-50 -18,-38 -50,-34',
        cracks: 'M-30 -30L-20 -18L-24 -6',
      }),
    )
    .part('core', 'body', core(-62, -176, 26) + core(70, -178, 24) + core(44, -208, 26))
    .part(
      'torso',
      'body',
      rock('-78,-196 -44,-228 18,-234 66,-214 92,-166 80,-112 44,-80 -22,-74 -66,-98 -90,-150', {
        facet: '-70,-192 -44,-228 18,-234 60,-214 30,-192 -30,-186',
        cracks: 'M-62 -140L-44 -128L-48 -108M-30 -96L-14 -104L-4 -92M70 -150L56 -140',
        runes: 'M22 -176L46 -150L22 -124L-2 -150ZM22 -162L22 -138M-2 -150L-22 -150M46 -150L62 -150',
        moss: '-84,-186! -70,-210 -44,-234 -10,-240 24,-240 50,-228! 44,-216 34,-222 24,-206 10,-220 -4,-214 -14,-198 -28,-212 -42,-206 -52,-186 -64,-198 -74,-180',
      }),
    )
    .part(
      'jaw',
      'jaw',
      rock('40,-216 96,-214 100,-196 84,-184 52,-186 38,-200', {}) +
        fill('! 52,-214 60,-204 66,-214', '#f4f0e0') +
        fill('! 78,-214 85,-203 92,-214', '#f4f0e0'),
    )
    .part(
      'head',
      'head',
      rock('26,-246 46,-274 84,-276 108,-252 110,-224 98,-210 44,-210 28,-222', {
        facet: '32,-246 46,-274 84,-276 104,-252 70,-250',
        moss: '24,-244! 32,-268 52,-284 80,-284 96,-270! 88,-262 78,-270 68,-258 56,-268 44,-254 36,-258',
      }) +
        fill('! 46,-246 74,-238 74,-224 50,-226', INK) +
        fill('! 82,-238 104,-244 102,-228 84,-224', INK),
    )
    .part(
      'eyes',
      'head',
      halo(62, -233, 16) +
        halo(92, -233, 14) +
        fill('! 52,-239 70,-234 69,-227 54,-229', '#7ff6ff') +
        fill('! 86,-234 100,-238 98,-230 87,-227', '#7ff6ff'),
    )
    .part(
      'arm_near',
      'arm_near',
      rock('-98,-206 -66,-222 -36,-204 -36,-158 -50,-112 -84,-108 -104,-148', {
        facet: '-94,-204 -66,-222 -36,-204 -60,-190',
        cracks: 'M-84 -150L-70 -140L-74 -124',
        moss: '-106,-192! -94,-216 -66,-230 -38,-216 -30,-200! -42,-190 -52,-204 -64,-188 -78,-202 -90,-184',
      }),
    )
    .part(
      'fist_near',
      'fist_near',
      rock('-122,-104 -96,-128 -56,-124 -36,-92 -42,-50 -74,-34 -110,-44 -128,-72', {
        facet: '-114,-104 -96,-128 -56,-124 -48,-104 -84,-100',
        cracks: 'M-48 -70L-62 -70M-46 -84L-62 -86M-54 -54L-66 -56',
        runes: 'M-100 -80L-84 -92L-72 -76L-86 -64Z',
      }),
    );
  // Tracks find their target by name, so renaming a bone, or the parts core and eyes, means
  // renaming it in the clips too.
  for (const [clip, move] of Object.entries(moves)) rig.clip(clip, ...move);
  return [rig];
}
