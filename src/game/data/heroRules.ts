import type { CFG_PropId_Const as Prop } from '../../config/newCfg/core/CFG_PropId_Const';
import type { ActorPropertyModel } from './ActorPropertyModel';

type Rule = (value: number, before: number, hero: ActorPropertyModel) => void;
export type HeroRules = { readonly [Property in Prop]?: Rule };

const rules = new Map<number, Rule[]>();

/** What the features let follow when a property of the player's own hero has changed, in their order. */
export const heroRules = {
  clear(): void {
    rules.clear();
  },
  add(more: HeroRules = {}): void {
    for (const [id, rule] of Object.entries(more)) rules.set(Number(id), [...(rules.get(Number(id)) ?? []), rule]);
  },
  follow(id: number, ...change: Parameters<Rule>): void {
    for (const rule of rules.get(id) ?? []) rule(...change);
  },
};
