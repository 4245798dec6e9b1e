import type { Plugin } from 'vite';

/** Pixi would bring its touches, keys and page elements. `Screen` never asks for them; pages for measuring Pixi itself do. */
export const withoutPixiEvents: Plugin = {
  name: 'without-pixi-events',
  enforce: 'pre',
  apply: ({ build }, { command }) => command === 'build' && !build?.rollupOptions?.input,
  load: (id) => (/environment-(browser|webworker)[\\/]\w+All\.mjs$/.test(id) ? 'export {}' : null),
};
