/** The loaders of all prefabs, by their place in the project. The gallery's aren't part of the game. */
export const allPrefabs = {
  ...import.meta.glob(['/assets/*/**/*.tsx', '!/assets/mainRes/ui/gallery/*.tsx']),
  ...(import.meta.env.DEV && import.meta.glob('/assets/mainRes/ui/gallery/*.tsx')),
};
