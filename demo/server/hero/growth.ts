import { CFG_BuffType_Const as Attr } from '../../../src/config/newCfg/core/CFG_BuffType_Const';
import type { AttrEntry, AttrList } from '../../../src/config/struct/cells';
import { gains, readJourney, SYSTEMS } from '../../tables/journey';
import type { Actor } from '../accounts/Accounts';
import type { Source, Strength } from './strength';

// What heroes have made of themselves, and how far others of their level have come.

const USUAL = readJourney('growth');
const COPIES = new Map(SYSTEMS.map(({ system, copies }) => [system, Number(copies)]));

const ATTRIBUTES = { attack: Attr.aAttackAdd, defence: Attr.aDefenceAdd, health: Attr.aMaxHpAdd } as const;

export function strengthOf(attrs: readonly AttrEntry[]): Strength {
  const of = (attribute: Attr): number =>
    attrs.reduce((total, { type, value }) => (type === attribute ? total + value : total), 0);
  return { attack: of(ATTRIBUTES.attack), defence: of(ATTRIBUTES.defence), health: of(ATTRIBUTES.health) };
}

const times = ({ attack, defence, health }: Strength, count: number): Strength => ({
  attack: attack * count,
  defence: defence * count,
  health: health * count,
});

/** A line of the journey's systems. `attrsOf`: what this hero has of it. */
export const giving = (system: string, attrsOf: (actor: Actor) => AttrList): Source => ({
  has: (actor) => strengthOf(attrsOf(actor)),
  usual(level) {
    const step = Number(USUAL[Math.min(level, USUAL.length) - 1]![system]);
    return step ? times(strengthOf(gains(system, step)), COPIES.get(system)!) : { attack: 0, defence: 0, health: 0 };
  },
});

/** The same by steps. `stepsOf`: how far this hero has come with each copy that he has. */
export const growing = (system: string, stepsOf: (actor: Actor) => readonly number[]): Source =>
  giving(system, (actor) => stepsOf(actor).flatMap((step) => (step > 0 ? gains(system, step) : [])));
