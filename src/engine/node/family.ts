import type { Component } from './Component';

/** The steps of a component's life in which each class that it extends does a part of its own. */
export type Step = 'onLoad' | 'start' | 'onDestroy' | 'ended';
type Part = (this: Component) => void;
type Family = Readonly<Record<Step, readonly Part[]>>;

const NOBODY: Family = { onLoad: [], start: [], onDestroy: [], ended: [] };
const families = new WeakMap<object, Family>();

/**
 * The parts of a class, by its prototype, and of all its bases: the base begins first and ends last. No subclass has to
 * call what its base needs.
 */
export function familyOf(prototype: object): Family {
  const known = families.get(prototype);
  if (known) return known;
  const above = Object.getPrototypeOf(prototype) as object | null;
  const base = above ? familyOf(above) : NOBODY;
  const family: Family = {
    onLoad: [...base.onLoad, ...take(prototype, 'onLoad')],
    start: [...base.start, ...take(prototype, 'start')],
    onDestroy: [...take(prototype, 'onDestroy'), ...base.onDestroy],
    ended: [...take(prototype, 'ended'), ...base.ended],
  };
  families.set(prototype, family);
  return family;
}

/** Leaves something in its place that fails: a `super` call would do the part a second time. */
function take(prototype: object, step: Step): Part[] {
  if (!Object.hasOwn(prototype, step)) return [];
  const methods = prototype as Record<Step, Part>;
  const part = methods[step];
  methods[step] = () => {
    throw new Error(`${prototype.constructor.name}.${step} runs by itself. Leave out the call of it.`);
  };
  return [part];
}
