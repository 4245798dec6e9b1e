/** All prefabs of the first village in one file of the built page, instead of some sixty that wait for one another. */
export const villagePrefabs = import.meta.glob(
  [
    '/assets/mainRes/game.tsx',
    '/assets/mainRes/ui/common/**/*.tsx',
    '/assets/mainRes/ui/mainUI/**/*.tsx',
    '/assets/res/prefabs/**/*.tsx',
    '/assets/res/mapThing/npc/model/**/*.tsx',
  ],
  { eager: true },
);
