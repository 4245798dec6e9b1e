import type { RowOf } from '../../../src/config/autoCFG/ConfigTables';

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
  /** Before its first blow, if not the caster's own movement says so. */
  readonly warning?: number;
  /** From its first blow to its last. */
  readonly lasts?: number;
  /** Done to everybody whom this one hits. */
  readonly then?: readonly Deed[];
}
export type Deeds = readonly Deed[];

export const circle = (radius: number): Shape => ({ type: 1, val1: radius });
/** From the caster forward. */
export const lane = (width: number, length: number): Shape => ({ type: 2, val1: width, val2: length });
export const fan = (degrees: number, radius: number): Shape => ({ type: 3, val1: degrees, val2: radius });

const ENEMIES = 3;
const FRIENDS = 2;
/** Where the search for units begins. */
const FROM = { self: 2, target: 3, hit: 4 } as const;

interface Look {
  /** Effects at the caster and at the target: name, node, direction, seat. */
  readonly self?: string;
  readonly target?: string;
  readonly sound?: string;
  readonly shake?: number;
}
const lookOf =
  ({ self = '', target = '', sound, shake = 0 }: Look) =>
  (style: Style): Partial<Picture> => ({
    selfModel: self,
    targetModel: target,
    hitModel: style.hit,
    skillSound: sound ?? style.sound,
    hitSound: style.hitSound,
    shake,
  });

/** Hits everybody in front of the caster, or around him. */
export const strike = (shape: Shape, look: Look = {}, then: Deeds = []): Deed => ({
  effect: { dmgType: 2, rangeWay: shape, selectType: FROM.self },
  text: String,
  picture: lookOf(look),
  then,
});

/** Hits everybody around the place aimed at, after a warning on the ground. */
export const blast = (radius: number, warning: number, look: Look = {}, then: Deeds = []): Deed => ({
  effect: {
    dmgType: 2,
    rangeWay: circle(radius),
    selectType: FROM.target,
    skillWarning: warning ? `1#${warning}` : '',
  },
  warning,
  text: String,
  picture: lookOf(look),
  then,
});

/** What happens around somebody who was hit. */
export const burst = (radius: number, look: Look = {}): Deed => ({
  effect: { dmgType: 2, rangeWay: circle(radius), selectType: FROM.hit },
  text: String,
  picture: lookOf(look),
});

/** Hits the same place again and again. */
export const flurry = (shape: Shape, hits: number, time: number, look: Look = {}): Deed => ({
  effect: { dmgType: 15, rangeWay: shape, selectType: FROM.self },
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
  picture: lookOf({ target: 'chain#6#1#1' }),
});

/** The caster rushes towards the aim. */
export const dash = (distance: number, time: number): Deed => ({
  effect: { dmgType: 14, selectType: FROM.target, targetType: 99 },
  text: () => `${distance}#${time}`,
  lasts: time,
});

/** Makes friends stronger, or heals them. What it gives is up to the server. */
export const aid = (radius: number, look: Look): Deed => ({
  effect: { dmgType: 4, rangeWay: circle(radius), selectType: FROM.self, targetType: FRIENDS },
  text: String,
  picture: (style) => ({ ...lookOf({ sound: 'buff', ...look })(style), hitModel: '', hitSound: '' }),
});

/** Weakens or holds enemies. */
export const curse = (shape: Shape, look: Look = {}): Deed => ({
  effect: { dmgType: 4, rangeWay: shape, selectType: FROM.self },
  text: String,
  picture: lookOf({ sound: 'debuff', ...look }),
});

interface Shots {
  readonly count?: number;
  /** Beside each other, or spread by so many degrees. */
  readonly spread?: number;
  readonly flight?: 'line' | 'arc' | 'homing' | 'boomerang';
  readonly speed?: number;
  readonly range?: number;
  /** Flies on through whomever it hits. */
  readonly pierces?: boolean;
  readonly sound?: string;
}
const FLIGHTS = { line: 1, arc: 2, homing: 3, boomerang: 6 } as const;
/** How long a homing bullet seeks, and how it turns: degrees a second, then ms before it begins to turn. */
const SEEKING = { parameter: 3000, turning: '#360#100' } as const;
const LANE = 40;

export const shoot = (
  { count = 1, spread = 0, flight = 'line', speed = 900, range = 600, pierces = false, sound }: Shots = {},
  then: Deeds = [],
): Deed => {
  const homing = flight === 'homing';
  return {
    effect: { dmgType: 7, rangeWay: lane(40, range), selectType: FROM.target },
    lasts: homing ? SEEKING.parameter : ((flight === 'boomerang' ? 2 : 1) * 1000 * range) / speed,
    text: (id) => `${id}#${spread ? 2 : 1}#${count}#${FLIGHTS[flight]}#${spread || LANE}#1`,
    bullet: (style) => ({
      vanishType: homing ? 5 : pierces || flight === 'boomerang' ? 1 : flight === 'arc' ? 2 : 0,
      parameter: homing ? SEEKING.parameter : range,
      bulletExpression: `${speed}#0${homing ? SEEKING.turning : ''}`,
      bulletModel: style.bolt,
      hitModel: style.hit,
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
    hitModel: style.hit,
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
  bulletExpression: '900#0',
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
): { readonly ids: readonly number[]; readonly end: number } {
  const style = STYLES[damageType] ?? STYLES[0];
  let next = skill * ROOM;
  let end = 0;
  const write = (deed: Deed, start: number, before: number): number => {
    const id = ++next;
    if (id >= (skill + 1) * ROOM) throw new Error(`Skill ${skill} has more than ${ROOM - 1} effects.`);
    const first = deed.warning || start;
    const last = before + first + (deed.lasts ?? 0);
    end = Math.max(end, last);
    const then = (deed.then ?? []).map((one) => write(one, 0, last));
    effects.push({
      ...EFFECT,
      attType: damageType,
      atkFrameBefore: first,
      ...deed.effect,
      id,
      effect: deed.text(id),
      subEffect: then.length ? then : 0,
    });
    if (deed.picture) pictures.push({ ...PICTURE, ...deed.picture(style), id });
    if (deed.bullet) bullets.push({ ...BULLET, ...deed.bullet(style), id });
    return id;
  };
  return { ids: deeds.map((deed) => write(deed, blow, 0)), end: Math.ceil(end) };
}
