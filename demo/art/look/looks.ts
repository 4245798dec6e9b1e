import { effect } from '../world/magic/effects';
import type { Painting } from './paintIcon';
import type { Pictures } from './pieces';
import { framed, lying } from './weapons';

/** Titles, by their numbers, and who makes a living of old armour. */
const SIGNS = {
  title_1: { icon: 'hut', front: 'wood', inlay: 'ember' },
  title_2: { icon: 'walking-boot', front: 'leather', inlay: 'gold' },
  title_3: { icon: 'torch', front: 'wood', inlay: 'ember' },
  title_4: { icon: 'dragon-shield', front: 'steel', inlay: 'ruby' },
  title_5: { icon: 'laurel-crown', front: 'gold' },
  title_6: { icon: 'gold-stack', front: 'gold', inlay: 'ember' },
  title_7: { icon: 'wildfires', front: 'ember', inlay: 'gold' },
  title_8: { icon: 'throne-king', front: 'gold', inlay: 'ruby' },
  title_9: { icon: 'anvil', front: 'iron' },
  title_10: { icon: 'lorgnette', front: 'brass', inlay: 'frost' },
  collector: { icon: 'lantern', front: 'jade', inlay: 'gold' },
} as const satisfies Readonly<Record<string, Painting>>;

const LIGHTS = ['glow', 'dust'];

/** Who floats behind a hero, as he is seen there, without what shines around him. */
const followers = (): Pictures =>
  Object.fromEntries(
    ['lantern', 'starlet', 'butterfly'].map((form) => {
      const parts = effect(form, { form, color: '#ffffff' }).flatMap((rig) => rig.parts);
      const body = parts.filter(({ picture }) => !LIGHTS.some((light) => picture.startsWith(light)));
      return [form, framed(body.map(({ pictures, picture }) => pictures[picture]).join(''), 64)];
    }),
  );

/** What heroes, weapons and company can look like. Below `image/item/looks`. */
export const looks = (): Pictures => ({
  ...Object.fromEntries(Object.entries(SIGNS).map(([name, sign]) => [name, { ...sign, size: 64 }])),
  ...followers(),
  rose: lying('whip', 64),
  firebird: lying('firebird', 64),
});
