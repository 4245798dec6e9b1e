/** The loaders of all prefabs, by their place in the project. */
export const allPrefabs = import.meta.glob('/assets/*/**/*.tsx');
