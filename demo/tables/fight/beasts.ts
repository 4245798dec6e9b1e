// biome-ignore-all format: one attack a line

import type { MONSTERS } from '../../art/world/cast/numbers';
import { aimed, announced, blast, circle, type Effect, fan, type Gift, hinders, lane, rectangle, scatter, shoot, show, sparing, strike } from './deeds';
import { BASIC, type Clip, CORE, DARK, FIRE, ICE, OTHERS, PHYSICAL, type Skill, skill } from './move';

// How each kind of monsters fights. The game shows it by these skills, the server strikes by the same shapes and times.

export type Shape = Effect['rangeWay'];

/** Times are milliseconds, lengths pixels. */
export interface Attack {
  readonly skill: number;
  /** The effect that hurts: its spark and its sound. */
  readonly effect: number;
  /** Where: ahead of the monster, around it, in places that light up, or wherever a shot flies. */
  readonly way: 'ahead' | 'around' | 'places' | 'shot';
  readonly shape: Shape;
  /** From its beginning to the blow, and from there until the monster does something else. */
  readonly blow: number;
  readonly rest: number;
  /** One that the ground announces hits harder. */
  readonly isAnnounced: boolean;
  /** Of what such a blow takes from others. */
  readonly force: number;
  readonly places: number;
  /** The picture of the blow is shown all over the shape. */
  readonly isFilled: boolean;
  /** A shot, a second. */
  readonly speed: number;
  /** The monster jumps to the place, from then on and for so long. */
  readonly leap?: readonly [start: number, time: number];
  /** The ground goes on burning for so long. */
  readonly burns: number;
  readonly gift?: Gift;
  /** Quarters of a rectangle in which nobody is hurt. */
  readonly safe?: readonly number[];
}

interface Look {
  readonly target?: string;
  readonly sound?: string;
  readonly element?: number;
}
const PLAIN = { isAnnounced: false, force: 1, places: 0, isFilled: false, speed: 0, burns: 0 } as const;
const skills: Skill[] = [];
const firstEffect = (id: number): number => 10 * id + 1;

const clip = (name: string, time: number, blow: number): Clip => ({ name, time, blow });

/** Bites come so often, and reach over the room that two bodies need beside each other. */
const BITE_MS = 1500;
const BITE_REACH = 160;
/** Somebody who is bitten isn't held by it. */
const HELD = { isLight: true } as const;
function bite(id: number, move: Clip, shape: Shape = fan(120, BITE_REACH)): Attack {
  skills.push(skill(id, 0, BASIC, OTHERS, { name: '扑咬', desc: '', cooldown: BITE_MS, range: 110, clip: move, deeds: [strike(shape, HELD)] }));
  return { ...PLAIN, skill: id, effect: firstEffect(id), way: 'ahead', shape, blow: move.blow, rest: BITE_MS - move.blow };
}

/** Easy to sidestep. */
const SHOT_SPEED = 420;
const SHOT_RANGE = 460;
function shot(id: number, name: string, element: number, move: Clip, gift?: Gift): Attack {
  skills.push(skill(id, element, BASIC, OTHERS, { name, desc: '', cooldown: BITE_MS, range: SHOT_RANGE, clip: move, deeds: [shoot({ speed: SHOT_SPEED, range: SHOT_RANGE, isSmall: true })] }));
  return { ...PLAIN, skill: id, effect: firstEffect(id), way: 'shot', shape: lane(40, SHOT_RANGE), blow: move.blow, rest: BITE_MS - move.blow, speed: SHOT_SPEED, ...(gift && { gift }) };
}

const FIRST_BOSS = 620;
/**
 * It cries when the ground lights up. The clip and the light end together. A hero needs time to see it (350 ms), to end a
 * blow that he has begun (280 ms), and to run out of it at 300 pixels a second.
 */
function light(id: number, name: string, move: Clip, shape: Shape, warning: number, rest: number, { target = 'quake_large#4#0#2', sound = 'earth', element = 0 }: Look = {}, more: Partial<Attack> = {}): Attack {
  const { places = 0, isFilled, safe } = more;
  const cry = id < FIRST_BOSS ? 'cry_middle' : 'cry_large';
  const look = { target: isFilled ? '' : target, sound: cry, isHeavy: true, hitSound: 'hit_heavy' };
  const lit = announced(warning, places ? blast(Number((shape as { val1: number }).val1), look) : strike(shape, look));
  const blow = safe ? sparing(safe, lit) : lit;
  skills.push(skill(id, element || PHYSICAL, CORE, OTHERS, {
    name, desc: '', cooldown: 8000, range: 400, clip: move, pause: warning - move.blow,
    deeds: [
      places ? scatter(places, 400, blow) : blow,
      ...(isFilled ? [scatter(1, 400, aimed({ ...show({ target }), at: warning }))] : []),
      show({ sound, soundDelay: warning }),
    ],
  }));
  const isAround = 'type' in shape && (shape.type === 1 || shape.type === 8);
  return { ...PLAIN, skill: id, effect: firstEffect(id) + (places ? 1 : 0), way: places ? 'places' : isAround ? 'around' : 'ahead', shape, blow: warning, rest, isAnnounced: true, ...more };
}

/** It shows itself, and hurts nobody. */
function entry(id: number, name: string, move: Clip, sound: string, target = ''): number {
  skills.push(skill(id, 0, CORE, OTHERS, { name, desc: '', clip: move, deeds: [show({ target, sound })] }));
  return id;
}

export interface Manner {
  /** What it does all the time. */
  readonly usual: Attack;
  /** Now and then one of these, in turn. */
  readonly strong: readonly Attack[];
  /** From one of them to the next. */
  readonly pause: number;
  /** How it comes into a fight, and how long it needs for that. */
  readonly entry: { readonly skill: number; readonly time: number } | null;
}
const STRONG_MS = 8000;
const BOSS_REACH = 280;
const always = (usual: Attack): Manner => ({ usual, strong: [], pause: 0, entry: null });

const BITE = bite(601, clip('attack1', 800, 400));
const biter = always(BITE);
const thrower = always(shot(602, '投掷', 0, clip('attack2', 1000, 520)));
/** Half of what it does comes later. */
const poisoner = always(shot(603, '喷毒', DARK, clip('attack2', 1000, 520), hinders('poison')));
const freezer = always(shot(605, '寒气', ICE, clip('attack2', 1000, 520), hinders('slow')));

/** While somebody is in it, a ghost does nothing. */
const POSSESSION = shot(604, '附身', DARK, clip('attack2', 1000, 520), hinders('possessed'));
const POSSESSES_MS = 20_000;

const RISE = { skill: entry(610, '咆哮', clip('attack2', 1000, 500), 'cry_middle'), time: 1000 };
const elite = (strong: Attack): Manner => ({ usual: BITE, strong: [strong], pause: STRONG_MS, entry: RISE });

/** `id` is the first of ten. Its bite reaches as far as its body does, and a little farther. */
const boss = (id: number, usual: Clip, grandest: Clip, strong: (id: number) => readonly Attack[], pause = STRONG_MS): Manner => ({
  usual: bite(id, usual, fan(120, BOSS_REACH)),
  strong: strong(id),
  pause,
  // Then a moment to look at it.
  entry: { skill: entry(id + 9, '登场', grandest, 'cry_boss', 'quake_huge#4#0#2'), time: grandest.time + 1500 },
});
const CALM = 700;
const FILLED = { isFilled: true } as const;
/** Who fights by himself doesn't leave the light. Against the first two bosses he wins all the same, with a third of his health, and against all the strong ones that a task asks for, in a row. */
const MILD = { force: 0.3 } as const;
const FIRST = { force: 0.5 } as const;
const FIRST_PAUSE_MS = 10_000;

const SOME: Readonly<Partial<Record<keyof typeof MONSTERS, Manner>>> = {
  goblin: always(shot(606, '投掷', 0, clip('attack1', 600, 280))),
  wasp: poisoner, snapper: poisoner, cobra: poisoner, spider: poisoner, worm: poisoner,
  cactus: thrower, snowman: thrower,
  frost: freezer, ghost: { ...freezer, strong: [POSSESSION], pause: POSSESSES_MS },
  penguin: always(bite(607, clip('attack1', 1000, 540))),

  wolf: elite(light(611, '扑击', clip('attack2', 1133, 960), circle(170), 1000, 1400, {}, FIRST)),
  whirl: elite(light(612, '沙旋', clip('attack2', 1067, 550), circle(180), 1000, 1200, { sound: 'wind' })),
  bear: elite(light(613, '站起', clip('attack2', 1133, 960), circle(190), 1000, 1200, {}, FIRST)),
  ember: elite(light(614, '吐火', clip('attack2', 1067, 550), fan(60, 280), 1000, 1200, { target: 'explosion#6#0#2', sound: 'fire', element: FIRE }, { ...FILLED, ...FIRST })),
  golem: elite(light(615, '挥拳', clip('attack2', 1600, 720), fan(90, 260), 1100, 1100, {}, FIRST)),

  // The first of them gives more time than the others, so that players learn to leave.
  toad: boss(620, clip('attack1', 1400, 600), clip('attack3', 2000, 1000), (id) => [
    light(id + 1, '舌头', clip('attack1', 1400, 600), lane(90, 420), 1100, CALM, { target: '', sound: 'swing_heavy' }, FIRST),
    light(id + 2, '起跳', clip('attack2', 1800, 990), circle(190), 1600, CALM, { target: 'quake_large#6#0#2' }, { ...FIRST, places: 1, leap: [1230, 360] }),
  ], FIRST_PAUSE_MS),
  treant: boss(630, clip('attack1', 1533, 700), clip('attack3', 2133, 1100), (id) => [
    light(id + 1, '双臂', clip('attack2', 1867, 980), fan(120, 300), 1200, CALM, {}, MILD),
    light(id + 2, '树根', clip('attack3', 2133, 1100), circle(100), 1300, CALM, { target: 'quake_small#6#0#2' }, { ...MILD, places: 5 }),
  ]),
  sandworm: boss(640, clip('attack1', 1533, 780), clip('attack3', 2200, 1300), (id) => [
    light(id + 1, '咬', clip('attack1', 1533, 780), lane(140, 260), 1050, CALM, { target: '' }),
    light(id + 2, '从地下', clip('attack2', 2200, 1180), circle(200), 1450, CALM, { target: 'quake_large#6#0#2' }, { places: 1 }),
    light(id + 3, '喷沙', clip('attack3', 2200, 1300), fan(50, 420), 1400, CALM, { target: 'quake#4#0#2', sound: 'wind' }, FILLED),
  ]),
  mammoth: boss(650, clip('attack1', 1467, 680), clip('attack2', 1933, 1020), (id) => [
    light(id + 1, '长牙', clip('attack1', 1467, 680), lane(160, 260), 1050, CALM, { target: '', sound: 'swing_heavy' }),
    light(id + 2, '践踏', clip('attack2', 1933, 1020), circle(230), 1100, CALM, { target: 'quake_huge#4#0#2' }),
    light(id + 3, '寒气', clip('attack3', 2067, 1080), lane(160, 460), 1200, CALM, { target: 'frost_cast#4#0#2', sound: 'ice', element: ICE }, { ...FILLED, gift: hinders('slow') }),
  ], 5000),
  dragon: boss(660, clip('attack1', 1400, 620), clip('attack2', 2333, 1030), (id) => [
    light(id + 1, '龙炎', clip('attack2', 2333, 1030), fan(70, 440), 1350, CALM, { target: 'explosion#6#0#2', sound: 'fire', element: FIRE }, { ...FILLED, burns: 900 }),
    light(id + 2, '落地', clip('attack3', 2200, 1400), circle(240), 1500, CALM, { target: 'quake_huge#4#0#2' }),
    light(id + 3, '水晶', clip('attack1', 1400, 620), circle(100), 1300, CALM, { target: 'dark_cast#6#0#2', element: DARK }, { places: 6 }),
  ]),
  boneking: boss(670, clip('attack1', 1600, 850), clip('attack3', 2267, 1230), (id) => [
    light(id + 1, '挥剑', clip('attack1', 1600, 850), fan(140, 300), 1100, CALM, { target: 'slash_wide#1#3#1', sound: 'swing_heavy' }),
    light(id + 2, '刺', clip('attack2', 1533, 700), lane(150, 380), 1050, CALM, { target: '', sound: 'thrust' }, { gift: hinders('pulled', 2) }),
    light(id + 3, '亡者之召', clip('attack3', 2267, 1230), circle(120), 1400, CALM, { target: 'summon#6#0#2', element: DARK }, { places: 5, gift: hinders('soulLost', 6) }),
    light(id + 4, '长夜', clip('attack3', 2267, 1230), rectangle(900, 640), 2200, CALM, { target: 'quake_huge#4#0#2', element: DARK }, { safe: [2, 4] }),
  ]),
};

export const mannerOf = (figure: keyof typeof MONSTERS): Manner => SOME[figure] ?? biter;
export const beastSkills: readonly Skill[] = skills;
