/** What `villagePrefabs.ts` has. */
const VILLAGE = [
  'mainRes/game.tsx',
  'mainRes/ui/common/',
  'mainRes/ui/mainUI/',
  'mainRes/ui/map/MapLoading.tsx',
  'mainRes/ui/offline/UIWaiting.tsx',
  'mainRes/ui/skill/skillInfoCom.tsx',
  'mainRes/ui/tips/MessageTip.tsx',
  'res/prefabs/',
  'res/mapThing/npc/model/',
  'res/mapThing/npc/task/',
  'res/mapThing/model/1001/',
  'res/mapThing/weapon/3100000/',
  'res/mapThing/other/windmill/',
];

/** The loaders of all prefabs, by their place in the project. Those of the first village come together. */
export const prefabs = import.meta.glob('/assets/*/**/*.tsx');

for (const [path, load] of Object.entries(prefabs))
  if (VILLAGE.some((start) => path.startsWith(`/assets/${start}`)))
    prefabs[path] = async () => (await import('./villagePrefabs')).villagePrefabs[path] ?? load();
