import type { RowOf } from '../../../src/config/autoCFG/ConfigTables';
import { BUFF } from './buffKinds';

// What a skill does, in words: `strike(fan(120, 200))`. Lengths are pixels, times milliseconds.

export type Effect = RowOf<'CFG_SkillEffect_Int'>;
export type Picture = RowOf<'CFG_SkillModel_Int'>;
export type Bullet = RowOf<'CFG_SkillBullet_Int'>;
type Shape = Effect['rangeWay'];

/** Pictures and sounds that all skills of a damage type share, by its number: physical, fire, ice, holy, dark. */
const STYLES = [
  { cast: '', hit: 'hit', bolt: 'steel_bolt', sound: 'swing', hitSound: 'hit' },
  { cast: 'steel_cast', hit: 'steel_hit', bolt: 'steel_bolt', sound: 'swing', hitSound: 'hit_metal' },
  { cast: 'fire_cast', hit: 'fire_hit', bolt: 'fire_bolt', sound: 'fire', hitSound: 'fire_hit' },
  { cast: 'frost_cast', hit: 'frost_hit', bolt: 'frost_bolt', sound: 'ice', hitSound: 'ice_hit' },
  { cast: 'holy_cast', hit: 'holy_hit', bolt: 'holy_bolt', sound: 'light', hitSound: 'light_hit' },
  { cast: 'dark_cast', hit: 'dark_hit', bolt: 'dark_bolt', sound: 'dark', hitSound: 'dark_hit' },
] as const;
type Style = (typeof STYLES)[number];

/** One effect, its picture and its bullet: all three have the same id. */
interface Deed {
  readonly effect: Partial<Omit<Effect, 'id' | 'effect' | 'subEffect'>>;
  /** The `effect` column. */
  readonly text: (id: number) => string;
  readonly picture?: (style: Style) => Partial<Picture>;
  readonly bullet?: (style: Style) => Partial<Bullet>;
  /** When it strikes first, if not with the caster's own movement. */
  readonly at?: number;
  /** So much later than that. */
  readonly after?: number;
  /** From its first blow to its last. */
  readonly lasts?: number;
  /** Done to everybody whom this one hits. */
  readonly then?: readonly Deed[];
  readonly gift?: Gift;
}
export type Deeds = readonly Deed[];

/** What the server gives to whom an effect reaches. The percent of the skill says how much. */
export interface Gift {
  /** Without one, he is healed at once. */
  readonly buff?: (typeof BUFF)[keyof typeof BUFF];
  readonly seconds?: number;
  /** Monsters so near turn to the one who gets it. */
  readonly taunts?: number;
}
/** By the number of the effect. */
export const gifts = new Map<number, Gift>();

/** Help lasts so long; what hinders a fighter is over sooner. */
const HELP = 8;
const HINDRANCE = 3;
export const HEALING: Gift = {};
export const helps = (buff: keyof typeof BUFF, more?: Gift): Gift => ({ buff: BUFF[buff], seconds: HELP, ...more });
export const hinders = (buff: keyof typeof BUFF, seconds = HINDRANCE): Gift => ({ buff: BUFF[buff], seconds });

export const circle = (radius: number): Shape => ({ type: 1, val1: radius });
/** From the caster forward. */
export const lane = (width: number, length: number): Shape => ({ type: 2, val1: width, val2: length });
/** Around the caster, and never turned. */
export const rectangle = (width: number, height: number): Shape => ({ type: 8, val1: width, val2: height });
export const fan = (degrees: number, radius: number): Shape => ({ type: 3, val1: degrees, val2: radius });

const ENEMIES = 3;
const FRIENDS = 2;
const NOBODY = 99;
/** Where the search for units begins. */
const FROM = { self: 2, target: 3, hit: 4 } as const;

interface Look {
  /** Effects: name, node, direction, seat. That of the caster comes at the tap, the other one with the blow. */
  readonly self?: string;
  readonly target?: string;
  readonly offset?: readonly [x: number, y: number];
  /** When the second one comes, if not with the blow. */
  readonly from?: number;
  readonly sound?: string;
  /** Before the sound. */
  readonly soundDelay?: number;
  /** A single heavy blow has a larger spark. */
  readonly isHeavy?: boolean;
  /** What is heard of whoever is hit. */
  readonly hitSound?: string;
  readonly shake?: number;
  /** Whoever is hit goes on with what he does. */
  readonly isLight?: boolean;
}
const HERE = [0, 0] as const;
const lookOf =
  ({ self = '', target = '', offset = HERE, sound, soundDelay = 0, isHeavy, hitSound, shake = 0 }: Look) =>
  (style: Style): Partial<Picture> => ({
    selfModel: self,
    targetModel: target,
    offset: [HERE, offset],
    hitModel: isHeavy ? style.hit : `${style.hit}_small`,
    skillSound: sound ?? style.sound,
    soundDelay,
    hitSound: hitSound ?? style.hitSound,
    shake,
  });
const timesOf = ({ from = 0, isLight }: Look): Partial<Effect> => ({
  atkFrameEffDelay: from,
  hideHitAni: isLight ? 1 : 0,
});

/** Hits everybody in front of the caster, or around him. */
export const strike = (shape: Shape, look: Look = {}, then: Deeds = []): Deed => ({
  effect: { dmgType: 2, rangeWay: shape, selectType: FROM.self, ...timesOf(look) },
  text: String,
  picture: lookOf(look),
  then,
});

/** Not around the caster but around the place aimed at. */
export const aimed = (deed: Deed): Deed => ({ ...deed, effect: { ...deed.effect, selectType: FROM.target } });
export const blast = (radius: number, look?: Look): Deed => aimed(strike(circle(radius), look));

const LANE_LIGHT = { bg: 'warn_bg_rect', fill: 'warn_fill_rect' };
/** The ground lights up for so long, then it comes. */
export const announced = (time: number, deed: Deed): Deed => {
  const shape = deed.effect.rangeWay;
  const isLane = shape && 'type' in shape && (shape.type === 2 || shape.type === 8);
  return {
    ...deed,
    effect: { ...deed.effect, skillWarning: `1#${time}`, ...(isLane && { warningTexture: LANE_LIGHT }) },
    at: time,
  };
};

/** Nobody is hurt in some quarters of a rectangle: 1 is the upper right one, 2 the upper left, and so on. */
export const sparing = (quarters: readonly number[], deed: Deed): Deed => ({
  ...deed,
  effect: { ...deed.effect, safe_area: { type: 1, params: quarters, bg: 'warn_safe' } },
});

/** So much later, as after a rush. */
export const after = (time: number, deed: Deed): Deed => ({ ...deed, after: time });

/** Around somebody who was hit: those beside him are hit, too. */
export const burst = (radius: number, look: Look = {}): Deed => ({
  effect: { dmgType: 2, rangeWay: circle(radius), selectType: FROM.hit },
  text: String,
  picture: lookOf(look),
});

/** Only a picture and a sound, for nobody. */
export const show = (look: Look, selectType: number = FROM.self): Deed => ({
  effect: { dmgType: 2, rangeWay: circle(1), selectType, targetType: NOBODY },
  text: String,
  picture: (style) => ({ ...lookOf({ sound: '', ...look })(style), hitModel: '', hitSound: '' }),
});

/** A picture that is over sooner than its skill comes again and again. */
export const again = (times: number, pause: number, look: Look): Deeds =>
  Array.from({ length: times }, (_, i) => after((i + 1) * pause, show(look)));

/** Several places light up at once, one of them under the target. The server says where. */
export const scatter = (count: number, radius: number, ...then: Deeds): Deed => ({
  effect: { dmgType: 11, rangeWay: circle(radius), selectType: FROM.self },
  at: 0,
  text: () => String(count),
  then,
});

/** Hits the same place again and again. */
export const flurry = (shape: Shape, hits: number, time: number, look: Look = {}): Deed => ({
  effect: { dmgType: 15, rangeWay: shape, selectType: FROM.self, ...timesOf(look) },
  text: (id) => `${id}#${time}#${hits}`,
  lasts: time,
  picture: lookOf(look),
});

/** As long as it lasts, something is done to everybody in the place aimed at. */
export const field = (radius: number, time: number, interval: number, then: Deeds): Deed => ({
  effect: { dmgType: 8, rangeWay: circle(radius), selectType: FROM.target },
  text: () => `${time}#${interval}`,
  lasts: time,
  then,
});

const LEFT_THERE = { fire: 34, mist: 27 } as const;
/** Stays on the ground where it was aimed, and strikes whoever stands in it. The server keeps it. */
export const leave = (
  kind: keyof typeof LEFT_THERE,
  radius: number,
  time: number,
  interval: number,
  look: Look,
): Deed => ({
  effect: { dmgType: LEFT_THERE[kind], rangeWay: circle(radius), selectType: FROM.target },
  text: (id) => `${id}#${time}#${interval}`,
  picture: lookOf(look),
});

const BETWEEN_STRIKES = 110;

/** Strikes that fall on places spread over a rectangle around the caster, one after another. */
export const rain = (count: number, area: readonly [width: number, height: number], look: Look): Deed => ({
  effect: { dmgType: 10, rangeWay: { type: 8, val1: area[0], val2: area[1] }, selectType: FROM.self },
  text: (id) => `${id}#${count}#160#160#120#${BETWEEN_STRIKES}`,
  lasts: count * BETWEEN_STRIKES,
  picture: lookOf(look),
});

/** Jumps from one enemy to the next. */
export const chain = (radius: number, units: number): Deed => ({
  effect: { dmgType: 12, rangeWay: circle(420), selectType: FROM.target, targetLimit: { min: 0, max: 1 } },
  text: (id) => `${id}#${radius}#${units}#0`,
  lasts: units * 200,
  picture: lookOf({ target: 'chain_link#6#4#1' }),
});

/** The caster rushes towards the aim. */
export const dash = (distance: number, time: number): Deed => ({
  effect: { dmgType: 14, selectType: FROM.target, targetType: NOBODY },
  text: () => `${distance}#${time}`,
  lasts: time,
});

/** Pictures of the caster that stay behind on his way, as long as a rush takes. The colour is written in hexadecimal digits. */
export const shadows = (count: number, time: number, colour: string): Deed => ({
  effect: { dmgType: 94, selectType: FROM.self, targetType: NOBODY },
  text: () => `${count}#${time}#450#${colour}`,
  lasts: time + 450,
});

/** Makes friends stronger, or heals them. */
export const aid = (radius: number, gift: Gift, look: Look): Deed => ({
  effect: { dmgType: 4, rangeWay: circle(radius), selectType: FROM.self, targetType: FRIENDS },
  text: String,
  picture: (style) => ({ ...lookOf({ sound: 'buff', ...look })(style), hitModel: '', hitSound: '' }),
  gift,
});

/** Weakens or holds enemies. */
export const curse = (shape: Shape, gift: Gift, look: Look = {}): Deed => ({
  effect: { dmgType: 4, rangeWay: shape, selectType: FROM.self },
  text: String,
  picture: lookOf({ sound: '', ...look }),
  gift,
});

/** Throws whoever it reaches back, so often of 10 000 times. */
export const push = (shape: Shape, triggerRate: number): Deed => ({
  effect: { dmgType: 28, rangeWay: shape, selectType: FROM.self, triggerRate },
  text: () => '0',
});

interface Shots {
  readonly count?: number;
  /** Beside each other, or spread by so many degrees. */
  readonly spread?: number;
  readonly flight?: 'line' | 'arc' | 'homing' | 'boomerang';
  /** Pixels a second. */
  readonly speed?: number;
  readonly range?: number;
  /** Flies on through whomever it hits. */
  readonly pierces?: boolean;
  /** One of many, as monsters throw them. */
  readonly isSmall?: boolean;
  readonly sound?: string;
  /** What flies, instead of the bolt of its element. */
  readonly bolt?: string;
}
const FLIGHTS = { line: 1, arc: 2, homing: 3, boomerang: 6 } as const;
/** Bullets go so many steps a second, and count the pixels of one. */
const STEPS = 30;
const perStep = (speed: number): number => Math.round(speed / STEPS);
/** How long a homing bullet seeks, and how it turns: degrees a second, then ms before it begins to turn. */
const SEEKING = { parameter: 3000, turning: '#360#100' } as const;
const LANE = 40;

export const shoot = (
  {
    count = 1,
    spread = 0,
    flight = 'line',
    speed = 690,
    range = 600,
    pierces = false,
    isSmall = false,
    sound,
    bolt,
  }: Shots = {},
  then: Deeds = [],
): Deed => {
  const homing = flight === 'homing';
  // There and back.
  const ways = flight === 'boomerang' ? 2 : 1;
  return {
    effect: { dmgType: 7, rangeWay: lane(40, range), selectType: FROM.self },
    lasts: homing ? SEEKING.parameter : (ways * 1000 * range) / speed,
    text: (id) => `${id}#${spread ? 2 : 1}#${count}#${FLIGHTS[flight]}#${spread || LANE}#${count * ways}`,
    bullet: (style) => ({
      vanishType: homing ? 5 : pierces || ways > 1 ? 1 : flight === 'arc' ? 2 : 0,
      parameter: homing ? SEEKING.parameter : range,
      bulletExpression: `${flight === 'arc' ? speed : perStep(speed)}#0${homing ? SEEKING.turning : ''}`,
      bulletModel: bolt ?? (isSmall ? `${style.bolt}_small` : style.bolt),
      hitModel: `${style.hit}_${isSmall ? 'tiny' : 'small'}`,
      skillSound: sound ?? style.sound,
      hitSound: style.hitSound,
    }),
    then,
  };
};

/** Bullets that circle the caster. */
export const orbit = (count: number, radius: number, time: number): Deed => ({
  effect: { dmgType: 5, rangeWay: circle(radius), selectType: FROM.self },
  text: (id) => `${id}#${radius}#${count}#${time}#0#${count}`,
  lasts: time,
  bullet: (style) => ({
    vanishType: 3,
    parameter: time,
    bulletExpression: '240#0',
    bulletModel: style.bolt,
    hitModel: `${style.hit}_small`,
    skillSound: style.sound,
    hitSound: style.hitSound,
  }),
});

const EFFECT: Omit<Effect, 'id' | 'effect'> = {
  dmgType: 2,
  attType: 0,
  subEffect: 0,
  subEffectTimes: 0,
  rangeWay: { type: 0 },
  targetLimit: { min: 1, max: 0 },
  targetType: ENEMIES,
  selectType: FROM.target,
  selectTypeHigh: 0,
  triggerRate: 0,
  inheritType: 0,
  delay: 0,
  atkFrameBefore: 0,
  atkFrameEffDelay: 0,
  animationName: '',
  skillWarning: '',
  warningTexture: { bg: 'warn_bg', fill: 'warn_fill' },
  hideHitAni: 0,
};
const PICTURE: Omit<Picture, 'id'> = {
  selfModel: '',
  targetModel: '',
  hitModel: '',
  targetSeat: 1,
  offset: [
    [0, 0],
    [0, 0],
  ],
  skillSound: '',
  hitSound: '',
  soundDelay: 0,
  distance: 1,
  otherNotShow: 0,
  shake: 0,
};
const BULLET: Omit<Bullet, 'id'> = {
  vanishType: 0,
  parameter: 600,
  bulletExpression: '23#0',
  bulletModel: '',
  hitModel: '',
  skillSound: '',
  hitSound: '',
  targetSeat: 1,
  keepDir: 0,
  skew: 0,
};

export const effects: Effect[] = [];
export const pictures: Picture[] = [];
export const bullets: Bullet[] = [];

/** A plain blow has no skill's damage type, but it's no wonder either. */
const PHYSICAL = 1;
/** Most effects that a skill may have. */
const ROOM = 10;

/**
 * Writes the rows of a skill's deeds. `blow` is when the caster's own movement strikes. Gives the ids that the skill
 * names, and when the last of them is over: what isn't done by the end of a cast is lost.
 */
export function perform(
  skill: number,
  damageType: number,
  blow: number,
  deeds: Deeds,
  hitSound?: string,
): { readonly ids: readonly number[]; readonly end: number; readonly isShown: boolean } {
  const style = STYLES[damageType] ?? STYLES[0];
  let next = skill * ROOM;
  let [end, isShown] = [0, false];
  const write = (deed: Deed, start: number, before: number): number => {
    const id = ++next;
    if (id >= (skill + 1) * ROOM) throw new Error(`Skill ${skill} has more than ${ROOM - 1} effects.`);
    const first = (deed.at ?? start) + (deed.after ?? 0);
    const last = before + first + (deed.lasts ?? 0);
    end = Math.max(end, last);
    const then = (deed.then ?? []).map((one) => write(one, 0, last));
    effects.push({
      ...EFFECT,
      attType: damageType || PHYSICAL,
      atkFrameBefore: first,
      ...deed.effect,
      id,
      effect: deed.text(id),
      subEffect: then.length ? then : 0,
    });
    if (deed.gift) gifts.set(id, deed.gift);
    const picture = deed.picture?.(style);
    if (picture) pictures.push({ ...PICTURE, ...picture, ...(hitSound && picture.hitSound && { hitSound }), id });
    isShown ||= !!(picture?.selfModel || picture?.targetModel);
    if (deed.bullet) bullets.push({ ...BULLET, ...deed.bullet(style), id });
    return id;
  };
  const ids = deeds.map((deed) => write(deed, blow, 0));
  return { ids, end: Math.ceil(end), isShown };
}
