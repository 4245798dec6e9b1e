// What a description of the cast may say.
import { darker } from './paint';

/** The colours of a creature by what they paint. A description gives those that its form uses. */
interface Paints {
  readonly bark: string;
  readonly beak: string;
  readonly belly: string;
  readonly bone: string;
  readonly cap: string;
  readonly cloak: string;
  readonly cloth: string;
  readonly color: string;
  readonly core: string;
  readonly cover: string;
  readonly dark: string;
  readonly door: string;
  readonly face: string;
  readonly flame: string;
  readonly flower: string;
  readonly fruit: string;
  readonly fur: string;
  readonly gem: string;
  readonly glow: string;
  readonly gold: string;
  readonly hat: string;
  readonly head: string;
  readonly horn: string;
  readonly ice: string;
  readonly iris: string;
  readonly leaf: string;
  readonly leaves: string;
  readonly light: string;
  readonly limb: string;
  readonly mane: string;
  readonly moss: string;
  readonly pot: string;
  readonly ribbon: string;
  readonly roof: string;
  readonly sand: string;
  readonly scale: string;
  readonly scarf: string;
  readonly shell: string;
  readonly skin: string;
  readonly snow: string;
  readonly sock: string;
  readonly stem: string;
  readonly stone: string;
  readonly tongue: string;
  readonly trim: string;
  readonly wall: string;
  readonly wood: string;
  readonly wool: string;
}

/** A monster, pet or mount. */
export interface Creature extends Paints {
  readonly form: string;
  readonly size?: number;
  /** A penguin that attacks on its belly. */
  readonly slides?: boolean;
}

/** The same creature in darker colours, for limbs of the far side. */
export const shaded = (look: Creature, depth: number): Creature =>
  Object.fromEntries(
    Object.entries(look).map(([key, value]) => [key, String(value)[0] === '#' ? darker(String(value), depth) : value]),
  ) as Creature;

/** A hero, a townsperson or a monster that is built like one. */
export interface Person {
  readonly skin: string;
  readonly top: string;
  readonly trim: string;
  readonly belt: string;
  readonly trousers: string;
  readonly boots: string;
  readonly gloves?: string;
  readonly shirt?: string;
  readonly pelt?: string;
  readonly metal?: string;
  readonly outfit?: string;
  readonly sleeve?: string;
  /** Barefoot. */
  readonly bare?: boolean;

  readonly hair?: string;
  readonly hairColor?: string;
  readonly hat?: string;
  readonly hatColor?: string;
  readonly hatTrim?: string;
  readonly beard?: string;
  readonly beardColor?: string;
  readonly iris?: string;
  readonly lashes?: boolean;
  readonly gaze?: string;
  readonly browColor?: string;
  readonly mouth?: string;
  readonly specs?: string;
  readonly specsColor?: string;
  readonly paint?: string;
  readonly paintColor?: string;
  readonly goblin?: boolean;

  readonly collar?: string;
  readonly collarColor?: string;
  readonly scarf?: string;
  readonly scarfTail?: string;
  readonly cloak?: string;
  readonly cape?: string;
  readonly backpack?: string;
  readonly pack?: string;
  readonly packTrim?: string;
  readonly wings?: string;
  readonly wingColor?: string;
  readonly tail?: string;
  readonly tool?: string;

  /** Scales the whole person, `headSize` the head alone. */
  readonly size?: number;
  readonly headSize?: number;
  /** Half the distance between the arms: 16, broad people 24. */
  readonly shoulder?: number;
  /** Thickness of arms and legs: 1, strong people 1.45. */
  readonly limb?: number;
  /** How a hero stands, walks and strikes. */
  readonly temper?: string;
}

/** Pictures in words, by the name that a description uses. */
export type Choices<Draw> = Readonly<Record<string, Draw>>;

/** A clip of a figure: its length in frames and what moves. */
export type Clips = Readonly<Record<string, readonly [frames: number, moves: Readonly<Record<string, string>>]>>;
export type Place = readonly [x: number, y: number];
