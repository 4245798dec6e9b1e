import { readJourney } from '../journey';

export const LAND_NAMES = {
  village: '晨光镇',
  forest: '翠语森林',
  desert: '金沙海',
  snow: '霜冠雪原',
  cave: '水晶矿洞',
  ruins: '云顶神殿',
} as const;
/** Of its level, as most of them are. Stronger ones say so by their looks. */
const COMMON = 1;
const hunted = readJourney('monsters').filter(({ rank }) => Number(rank) === COMMON);

/** "1-16". Nobody is hunted in town. */
export function landLevels(land: keyof typeof LAND_NAMES): string {
  const levels = hunted.filter((monster) => monster.land === land).map(({ level }) => Number(level));
  return levels.length ? `${Math.min(...levels)}-${Math.max(...levels)}` : '';
}
/** With the levels that one should have there: "翠语森林 1-16". */
export const landName = (land: keyof typeof LAND_NAMES): string => `${LAND_NAMES[land]} ${landLevels(land)}`.trim();
