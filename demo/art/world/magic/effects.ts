// Effects: light and smoke on bones that start at the middle, in one clip named "animation".
import type { Rig } from '../brush/rig';
import { Effect, type Glow } from './brush';
import { dark } from './dark';
import { fire } from './fire';
import { followers } from './followers';
import { frost } from './frost';
import { holy } from './holy';
import { signs } from './signs';
import { steel } from './steel';

const make = { ...fire, ...frost, ...holy, ...dark, ...steel, ...signs, ...followers };

export function effect(name: string, look: Glow): Rig[] {
  const fx = new Effect();
  make[look.form ?? name](fx, look);
  const { animation, ...others } = fx.clips;
  if (look.clip) fx.clips = { ...others, [look.clip]: animation };
  return [fx];
}
