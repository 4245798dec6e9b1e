// Everything that glows, by the folder in which the game looks for it. Where it starts: bolts and blows at their middle, stun
// and curse on the crown of the head, all else at the feet. What has no colour beside its name is painted in those of its
// element.
import type { Glow } from '../magic/brush';

type Glows = Readonly<Record<string, Partial<Glow>>>;
const grades = Array.from({ length: 10 }, (_, i) => i + 1);

export const effects: Readonly<Record<'skill' | 'hit' | 'bullet' | 'buff' | 'levelUp' | 'other', Glows>> = {
  skill: {
    fire_cast: {},
    frost_cast: {},
    holy_cast: {},
    dark_cast: {},
    steel_cast: {},
    meteor: {},
    blizzard: {},
    heal: {},
    summon: {},
    quake: {},
    beam: {},
    chain: {},
    slash: { color: '#7fd8ff' },
    explosion: { color: '#ff9a3c' },
    warning: {},
  },
  hit: { hit: { color: '#ffc93f' }, fire_hit: {}, frost_hit: {}, holy_hit: {}, dark_hit: {}, steel_hit: {} },
  bullet: {
    fire_bolt: {},
    frost_bolt: {},
    holy_bolt: {},
    dark_bolt: {},
    steel_bolt: {},
    lead_bolt: {},
    star_bolt: {},
    blade_bolt: {},
  },
  // As long as a state lasts.
  buff: {
    aura: { color: '#6fe0ff' },
    burning: {},
    freeze: {},
    shield: {},
    curse: {},
    poison: {},
    shackle: {},
    stun: {},
    bleeding: {},
    haste: {},
  },
  // Behind the hero, before the hero, and over the whole window.
  levelUp: {
    level_up_001_2: { form: 'levelup_back', color: '#ffe07a' },
    level_up_001: { form: 'levelup_front', color: '#ffe07a' },
    level_up_002: { form: 'levelup', color: '#ffe07a' },
  },
  other: {
    revive: {},
    teleport: {},
    step_ember: {},
    step_frost: {},
    step_star: {},
    step_shadow: {},
    step_blossom: {},
    ball_red: { form: 'heart', color: '#ff5f6a' },
    ...Object.fromEntries(grades.map((grade) => [`drop_${grade}`, { form: 'drop', grade }])),
  },
};

/** What the game asks for by other paths: the journey through a gate, what falls, and what floats beside a hero. */
export const looseEffects: Glows = {
  // Behind and before the traveller, the moment of leaving, the arrival.
  'effect/ui/chuan/transferEff3': { form: 'aura', color: '#6fe0ff' },
  'effect/ui/chuan/transferEff4': { form: 'departure' },
  'effect/ui/chuan/transferEff1': { form: 'teleport' },
  'effect/ui/chuan/transferEff2': { form: 'teleport' },
  // A chest comes down from the sky.
  'effect/falldown/falldownAni': { form: 'meteor', clip: 'fx_idle3' },
  'effect/Hangings/follower_001': { form: 'lantern' },
  'effect/Hangings/follower_002': { form: 'starlet' },
  'effect/Hangings/follower_003': { form: 'butterfly' },
};

/** Things of the map that never stand still, and what the air carries over each land. */
export const moving = [
  'windmill mill campfire flag fireflies fish sunbowl carpets bunting torch incense bell vortex',
  'leaves dust snowfall spores petals',
]
  .join(' ')
  .split(' ');
