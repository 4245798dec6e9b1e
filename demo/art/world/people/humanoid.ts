// People: heroes (body and legs as two skeletons), townsfolk and humanoid monsters (one skeleton).
// A description names the pieces and colours; see cast/people.ts.
import type { Moves } from '../brush/clip';
import type { Choices, Person } from '../brush/look';
import { box, darker, fill, INK, lighter, oval, shadow, shape, stroke, turn } from '../brush/paint';
import { type BoneExtra, Rig } from '../brush/rig';
import { capes, collars, packs, scarfTails, tail, torsos, wings } from './clothes';
import { beards, eyes, goblinEyes, goblinHead, hair, head, paints, specs } from './faces';
import { type Hat, hats } from './hats';
import { moves } from './moves';
import { tempers } from './tempers';
import { looseLines, type Tool, tools } from './tools';

// Builds: `size` scales a whole person, `headSize` the head alone; `shoulder` is half the distance between the arms,
// `limb` the thickness of arms and legs.
const scaled = (size: number): BoneExtra => (size === 1 ? {} : { scaleX: size, scaleY: size });
/**
 * Gives a function that places a point `dx` from the limb's axis `x`, stretched by `limb` and
 * rounded to a tenth: widen(-7, 1.2)(8) is -7 + 9.6 = 2.6. Only widths grow, lengths stay, so the
 * joints keep their heights.
 */
const widen =
  (x: number, limb = 1) =>
  (dx: number) =>
    Math.round((x + dx * limb) * 10) / 10;

/**
 * Width of the ink edge round the joint disc in addLimb().
 */
const LINE = 2.6;

/**
 * An arm or a leg in two halves. The upper one is rounded at the joint and lies under the lower one, so that both make a whole
 * limb however far it bends. `draw` draws what lies within a path of the whole limb.
 */
function addLimb(
  rig: Rig,
  [upper, lower]: readonly [upper: string, lower: string],
  [x, y, thick]: readonly [x: number, y: number, thick: number],
  draw: (within: string) => string,
  { hand = '', end = '' },
): void {
  // The ink disc is larger than the cut-out of the upper half by LINE, so the bent joint keeps an
  // outline: for a leg 7.9 + 2.6 = 10.5.
  const round = fill(oval(x, y, thick + LINE), INK);
  // The lower half has no corners at the joint: they would cut a notch into the inner side of a bent limb.
  const below = `M${x + 5 - thick} ${y}H${x - 5 + thick}l80 40H${x - 75 - thick}Z`;
  // The lower half starts only 2 * (thick - 5) wide at the joint, 5.8 for a leg, and flares out
  // below, so `thick` has to stay above 5. The upper half ends at the joint but for its disc.
  // `hand` lies under the sleeve and `end` over it.
  rig
    .part(upper, upper, round + draw(box(x - 40, y - 40, 80, 40) + oval(x, y, thick)))
    .part(lower, lower, hand + draw(below) + end);
}

/**
 * Used both for the pivot of the shin bone and for the cut through the drawing; the two must agree
 * or the leg would come apart when it bends. ELBOW does the same for the arms.
 */
const KNEE = -22;
function addLeg(rig: Rig, side: 'far' | 'near', x: number, { trousers, boots, skin, bare, limb = 1 }: Person): void {
  const tint = (color: string) => (side === 'far' ? darker(color, 0.22) : color),
    at = widen(x, limb);
  const shoe = tint(boots);
  // The heel is at -8 and the toes reach to 15 or 16, so both feet point right. The boot's lighter
  // band comes last and covers its upper edge.
  const foot = bare
    ? shape(`${at(-8)},-12! ${at(6)},-12! ${at(15)},-6 ${at(15)},0! ${at(-8)},0!`, tint(skin), 4)
    : shape(`${at(-8)},-17! ${at(8)},-17! ${at(8)},-10 ${at(15)},-6 ${at(16)},0! ${at(-8)},0!`, shoe, 4) +
      shape(`${at(-9)},-20 ${at(9)},-20 ${at(9)},-14 ${at(-9)},-14`, lighter(shoe, 0.25), { shade: 2, line: 2 });
  const tube = `${at(-8)},-44! ${at(8)},-44! ${at(8)},-22 ${at(6)},-10! ${at(-6)},-10! ${at(-8)},-22`;
  // addLimb() calls this twice, once for each half, with the same outline but another `within`; so
  // the halves match at the knee.
  const draw = (within: string): string => shape(tube, tint(trousers), { shade: 4, rim: 0, within });
  addLimb(rig, [`leg_${side}`, `shin_${side}`], [x, KNEE, 7.9 * limb], draw, { end: foot });
}

/**
 * Drawn round the origin and then moved into place. The hand grows with the root of `limb`, slower
 * than the arm: a limb of 1.44 gives a hand 1.2 times as big.
 */
const fist = (x: number, y: number, color: string, limb = 1) =>
  turn(
    shape(oval(0, 0, 7.6, 7.2), color, { shade: 4, skin: true }) +
      stroke('M2 -2L6 -2M2 1.5L6 1.5', darker(color, 0.4), 1.6),
    x,
    y,
    0,
    Math.sqrt(limb),
  );

const ELBOW = -49;
/** Sleeves: long, short, wide, plate (with a shoulder piece), bare (with a bracer), fur (bare under a pelt), puff. */
function addArm(rig: Rig, side: 'far' | 'near', x: number, look: Person): void {
  const { top, skin, gloves, sleeve = 'long', trim, limb = 1, metal = '#c9d4e8', pelt } = look;
  const tint = (color: string) => (side === 'far' ? darker(color, 0.2) : color),
    at = widen(x, limb);
  // The pattern lists the sleeves that leave the lower arm bare. It matches parts of words, so
  // mind the name of any new sleeve.
  const cloth = tint(top),
    isWide = sleeve === 'wide',
    naked = /short|bare|fur|puff/.test(sleeve);
  const draw = (within: string): string =>
    shape(
      `${at(-6)},-68 ${at(5)},-68 ${at(7)},-54 ${at(6)},-38! ${at(-5)},-38! ${at(-7)},-54`,
      naked ? tint(skin) : cloth,
      { shade: 4, skin: naked, within },
    ) +
    (isWide
      ? shape(`${at(-6)},-56! ${at(6)},-56! ${at(12)},-34! ${at(0)},-31 ${at(-11)},-34!`, cloth, {
          shade: 5,
          rim: 0,
          within,
        })
      : '');
  const bracer = (): string =>
    shape(`${at(-8)},-49! ${at(8)},-49! ${at(7)},-37! ${at(-7)},-37!`, tint(trim), { shade: 3, line: 2.2 });
  const cuff = (): string =>
    shape(`${at(-7)},-43 ${at(7)},-43 ${at(7)},-36 ${at(-7)},-36`, tint(trim), { shade: 2, line: 2 });
  // Functions, so that only the chosen end gets drawn. Short and puff have no entry; the result is
  // then undefined and addLimb() falls back to an empty `end`.
  const ends: Partial<Record<typeof sleeve, () => string>> = {
    long: cuff,
    plate: cuff,
    wide: () => stroke(`M${at(-10)} -35Q${at(0)} -32 ${at(11)} -35`, tint(trim), 3),
    bare: bracer,
    fur: bracer,
  };
  const shoulders: typeof ends = {
    short: () => shape(`${at(-7)},-70 ${at(6)},-70 ${at(9)},-54! ${at(-9)},-54!`, cloth, 4),
    puff: () => shape(`${at(-9)},-66 ${at(-5)},-74 ${at(5)},-74 ${at(10)},-65 ${at(8)},-55 ${at(-8)},-55`, cloth, 4),
    plate: () =>
      shape(`${at(-11)},-60! ${at(-9)},-73 ${at(2)},-76 ${at(11)},-68 ${at(11)},-57! ${at(0)},-61`, tint(metal), {
        shade: 5,
        rim: 3,
      }),
    fur: () =>
      shape(
        `${at(-12)},-57! ${at(-11)},-70 ${at(0)},-78 ${at(10)},-71 ${at(12)},-57! ${at(7)},-60! ${at(4)},-52! ` +
          `${at(0)},-59! ${at(-5)},-51! ${at(-7)},-60!`,
        tint(pelt ?? top),
        5,
      ),
  };
  // Without gloves the fist takes the skin colour. A wide sleeve needs the thicker joint.
  const hand = fist(at(1), -32, tint(gloves ?? skin), limb),
    thick = (isWide ? 7.8 : 6.8) * limb;
  addLimb(rig, [`arm_${side}`, `fore_${side}`], [x, ELBOW, thick], draw, {
    hand,
    end: ends[sleeve]?.(),
  });
  // A part of its own on the upper arm's bone: it follows the shoulder, not the elbow, and lies
  // over both halves of the arm.
  const shoulder = shoulders[sleeve]?.();
  if (shoulder) rig.part(`shoulder_${side}`, `arm_${side}`, shoulder);
}

function addLegs(rig: Rig, look: Person): void {
  const apart = (look.limb ?? 1) * 7.5;
  // Whole numbers, one unit further out on the far side: a limb of 1 gives 8 and -7, a limb of 1.2
  // gives 10 and -9.
  const far = Math.round(apart + 0.5),
    near = -Math.round(apart - 0.5);
  rig
    .bone('hip', 'fall', 0, -38)
    .bone('leg_far', 'hip', far, -38)
    .bone('shin_far', 'leg_far', far, KNEE)
    .bone('leg_near', 'hip', near, -38)
    .bone('shin_near', 'leg_near', near, KNEE);
  // Parts are stacked in the order they are added, so the far leg has to come before the near one.
  addLeg(rig, 'far', far, look);
  addLeg(rig, 'near', near, look);
}

function addBody(rig: Rig, look: Person): void {
  const { skin, collar, scarf, cloak, backpack, goblin, shoulder = 16, headSize = 1 } = look;
  // Without a hairstyle this is `none`, whose empty front adds no part.
  const locks = hair[look.hair ?? 'none'](look.hairColor ?? '#7a4a2c');
  // A hat is either a plain drawing or an object that may also hold a plume; the next line turns
  // both into the object form.
  const drawnHat = look.hat ? hats[look.hat](look.hatColor ?? look.top, look.hatTrim ?? look.trim) : '';
  const hat: Hat = typeof drawnHat === 'string' ? { front: drawnHat } : drawnHat;
  // Parents come before their children. The weapon takes only its position from the hand, so the
  // angle a clip gives it does not change with the arm. Both arms are set out from `shoulder`, and
  // the hands 1 to the right of their elbows.
  rig
    .bone('body', 'fall', 0, -38)
    .bone('back1', 'body', -8, -72)
    .bone('back2', 'back1', -18, -52)
    .bone('back3', 'back2', -24, -32)
    .bone('arm_far', 'body', shoulder, -64)
    .bone('fore_far', 'arm_far', shoulder, ELBOW)
    .bone('hand_far', 'fore_far', shoulder + 1, -33)
    .bone('neck', 'body', 2, -72)
    .bone('head', 'neck', 2, -75, scaled(headSize))
    .bone('hair1', 'head', -12, -108)
    .bone('hair2', 'hair1', -14, -76)
    .bone('arm_near', 'body', -shoulder, -64)
    .bone('fore_near', 'arm_near', -shoulder, ELBOW)
    .bone('hand_near', 'fore_near', 1 - shoulder, -33)
    .bone('weapon', 'hand_near', 1 - shoulder, -33, { inherit: 'onlyTranslation' });

  if (look.tail) rig.bone('tail1', 'body', -8, -34).bone('tail2', 'tail1', -34, -30).bone('tail3', 'tail2', -56, -38);
  if (look.wings) rig.bone('wing', 'body', -10, -60);
  // From here on the order of the parts is the order of the layers, from the back to the front.
  // Wings without a colour take the trim.
  if (look.wings) rig.part('wing', 'wing', wings[look.wings](look.wingColor ?? look.trim, look.tail ?? look.top));
  if (locks.tail) rig.part('hair_tail', ['hair1', 'hair2'], locks.tail, { tip: [-16, -40] });
  if (cloak)
    rig.part('cape', ['back1', 'back2', 'back3'], capes[look.cape ?? 'cape'](cloak, look.trim), { tip: [-28, -10] });
  if (look.tail) rig.part('tail', ['tail1', 'tail2', 'tail3'], tail(look.tail, look.trim), { tip: [-78, -58] });
  if (backpack) rig.part('pack', 'body', packs[look.pack ?? 'pack'](backpack, look.packTrim ?? look.trim));
  if (scarf)
    rig.part('scarf', ['back1', 'back2', 'back3'], scarfTails[look.scarfTail ?? 'one'](scarf), { tip: [-60, -40] });
  addArm(rig, 'far', shoulder, look);
  rig.part('torso', 'body', torsos[look.outfit ?? 'tunic'](look));
  if (collar) rig.part('collar', 'body', collars[collar](look.collarColor ?? look.scarf ?? look.trim));
  // The plume needs its anchor `at` for a bone to sway on. It is added before the head and so
  // rises from behind it.
  if (hat.plume && hat.at) rig.bone('plume', 'head', ...hat.at).part('plume', 'plume', hat.plume);
  const paint = look.paint ? paints[look.paint](look.paintColor ?? '#8a3f3a') : '';
  rig.part('head', 'head', goblin ? goblinHead(skin) : head(skin, look.mouth, paint));
  const { eyes: open, ...others } = goblin ? goblinEyes : eyes(look);
  rig.part('eyes', 'head', open, { swap: others });
  if (look.specs && look.specs !== 'goggles')
    rig.part('specs', 'head', specs[look.specs](look.specsColor ?? '#ffd45e', look.trim));
  if (look.beard) rig.part('beard', 'head', beards[look.beard](look.beardColor ?? look.hairColor ?? INK));
  if (locks.front) rig.part('hair', 'head', locks.front);
  // Goggles rest on the hair, so they wait until it is drawn, but a hat still covers them.
  if (look.specs === 'goggles') rig.part('specs', 'head', specs.goggles(look.specsColor ?? '#ffd45e', look.trim));
  if (hat.front) rig.part('hat', 'head', hat.front);
  if (look.tool) {
    const { art, loose = [] } = tools[look.tool],
      [gripX, gripY] = [1 - shoulder, -33];
    // The tool is drawn round its grip at the origin and moved to the fist, (-15,-33) for a
    // shoulder of 16. The bones `hand_near` and `weapon` stand at the same point.
    rig.bone('tool', 'weapon', gripX, gripY).part('tool', 'tool', turn(art, gripX, gripY, 0));
    for (const [name, [x, y], bit] of loose) {
      rig
        .bone(`loose_${name}`, 'tool', gripX + x, gripY + y)
        .part(`loose_${name}`, `loose_${name}`, bit, { local: true, color: 'ffffff00' });
    }
  }
  // The near arm comes last so that its fist closes over the tool.
  addArm(rig, 'near', -shoulder, look);
}

/**
 * `own` replaces whole lines, one bone at a time: a temper that gives `body` for "walk" must
 * repeat every channel it wants to keep there, while bones it leaves out keep the common line.
 * Each name must exist in `moves`.
 */
function animate(rig: Rig, names: readonly string[], own: Choices<Moves> = {}): void {
  for (const name of names) rig.clip(name, moves[name][0], { ...moves[name][1], ...own[name] });
}
/**
 * The size is applied at the sole, so a bigger person still stands on the ground. `fall` lies
 * below `ground` in the chain and can lift the body without the shadow.
 */
const grounded = (name: string, { size = 1 }: Person): Rig =>
  new Rig(name).bone('ground', 'root', 0, 0, scaled(size)).bone('fall', 'ground', 0, 0);

/** A hero: legs, body, and the fist that the game draws over the grip of a weapon or the reins. */
export function hero(model: string, look: Person): Rig[] {
  const legs = grounded('ske_foot', look),
    body = grounded('ske', look),
    hand = new Rig('ske_hand');
  const palm = fist(0, 0, look.gloves ?? look.skin, look.limb);
  // Shared by the fist on the body and the separate hand: both start hidden and offer the same two
  // pictures, the second turned by -35.
  const grips = {
    hidden: true,
    local: true,
    swap: { [`${model}_hand1`]: palm, [`${model}_hand2`]: turn(palm, 0, 0, -35) },
  };
  const temper = look.temper ? tempers[look.temper] : {};
  addLegs(legs, look);
  addBody(body, look);
  body.part('hand', 'hand_near', palm, grips);
  body.bone('body_direction', 'body', 302, -72).aim('neck', 'body_direction', 0.3);
  animate(legs, ['idle', 'idle2', 'walk', 'die', 'hit', 'wait', 'ride'], temper);
  animate(body, Object.keys(moves), temper);
  // The game mirrors this skeleton upside down when it follows a grip, so it is made upside down.
  hand.bone('grip', 'root', 0, 0, { scaleY: -1 }).part('hand', 'grip', palm, grips);
  return [legs, body, hand];
}

/** A townsperson (idle, and the gesture of the trade) or a humanoid monster (all it needs to fight) in one skeleton. */
export function person(look: Person, clips: readonly string[] = ['idle']): Rig[] {
  // Added first to lie under everything. Shoulders above 18 get the wide shadow; 18 itself still
  // gets 32.
  const rig = grounded('ske', look).part('shadow', 'ground', shadow((look.shoulder ?? 16) > 18 ? 38 : 32));
  const tool: Partial<Tool> = look.tool ? tools[look.tool] : {},
    { act } = tool;
  const hold = { ...tool.hold, ...looseLines(tool, 3) };
  addLegs(rig, look);
  addBody(rig, look);
  // "idle2" is added only if the tool has an act. Its lines start from the common idle, then come
  // the hold, the act and the loose bits; for the same bone the later one wins.
  animate(rig, act ? [...clips, 'idle2'] : clips, {
    idle: hold,
    idle2: { ...moves.idle[1], ...hold, ...act, ...looseLines(tool, 4) },
  });
  return [rig];
}

/** A townsperson at work: the game loops "animation" and plays the gesture "idle2" now and then. */
export function townsperson(look: Person): Rig[] {
  const [rig] = person(look);
  const { idle, ...others } = rig.clips;
  // Renames the clip, so "idle" no longer exists afterwards.
  rig.clips = { animation: idle, ...others };
  return [rig];
}
