const VILLAGE = /^\/assets\/(mainRes\/(game\.tsx|ui\/(common|mainUI)\/)|res\/(prefabs|mapThing\/npc\/model)\/)/;

/** The loaders of all prefabs, by their place in the project. Those of the first village come together. */
export const prefabs = import.meta.glob('/assets/*/**/*.tsx');

for (const [path, load] of Object.entries(prefabs))
  if (VILLAGE.test(path)) prefabs[path] = async () => (await import('./villagePrefabs')).villagePrefabs[path] ?? load();
