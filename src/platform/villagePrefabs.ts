/** All prefabs of the first village in one file of the built page, instead of some sixty that wait for one another. */
export const villagePrefabs = import.meta.glob(
  [
    '/assets/mainRes/game.tsx',
    '/assets/mainRes/ui/common/**/*.tsx',
    '/assets/mainRes/ui/mainUI/**/*.tsx',
    '/assets/mainRes/ui/map/MapLoading.tsx',
    '/assets/mainRes/ui/offline/UIWaiting.tsx',
    '/assets/mainRes/ui/skill/skillInfoCom.tsx',
    '/assets/mainRes/ui/tips/MessageTip.tsx',
    '/assets/res/prefabs/**/*.tsx',
    '/assets/res/mapThing/npc/{model,task}/**/*.tsx',
    '/assets/res/mapThing/model/1001/*.tsx',
    '/assets/res/mapThing/weapon/3100000/*.tsx',
    '/assets/res/mapThing/other/windmill/*.tsx',
  ],
  { eager: true },
);
