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

/** The loaders of the login's prefabs, by their place in the project. */
export const loginPrefabs = import.meta.glob([
  '/assets/{main,Game}/*.tsx',
  '/assets/mainRes/ui/login/*.tsx',
  '/assets/mainRes/ui/offline/{offlineUI,MsgBoxEx}.tsx',
]);

/** Any other prefab. Those of the first village come together, and the long list of all comes when it is needed. */
export async function loadPrefab(path: string): Promise<unknown> {
  const isNear = VILLAGE.some((start) => path.startsWith(`/assets/${start}`));
  const there = isNear && (await import('./villagePrefabs')).villagePrefabs[path];
  return there || (await import('./allPrefabs')).allPrefabs[path]?.();
}
