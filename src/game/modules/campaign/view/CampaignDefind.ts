import { CFG_SparkExpBuildEx, CFG_SparkExpEventEx } from '../../../../config/newCfg/world/campaign';
import { Bundles } from '../../../utils/Bundles';
import type { Side } from '../../commonComp/OwnerBand';
import { type CampaignGridVo, CampGridType, CampType } from '../model/CampaignGridVo';
import type { CampaignTask } from '../model/CampaignMgr';

export const PICTURES = `${Bundles.CAMPAIGN}campaign`;

// How the land of a town looks, by its number.
export const SIDES: Readonly<Record<number, Side>> = { [CampType.RED]: 'red', [CampType.BLUE]: 'blue' };
export const GROUNDS: Readonly<Record<number, string>> = {
  [CampType.RED]: `${PICTURES}/box_xhyz_hong_001`,
  [CampType.BLUE]: `${PICTURES}/box_xhyz_lan_001`,
};
export const FLAGS: Readonly<Record<number, string>> = {
  [CampType.RED]: `${Bundles.KIT}/flag-red`,
  [CampType.BLUE]: `${Bundles.KIT}/flag-blue`,
};

/** Something that stands on the map. */
export interface Site {
  /** Of an errand there is none. */
  readonly name: string;
  readonly picture: string;
  readonly isCity: boolean;
}

const BASES: Readonly<Record<number, string>> = {
  [CampType.RED]: 'icon_xhyz_hongfangjidi_001',
  [CampType.BLUE]: 'icon_xhyz_lanfangjidi_001',
};
/** Cities of dragons show whose they are: nobody's, the blue side's and the red side's. */
const LOOKS: Readonly<Record<number, string>> = { [CampType.RED]: '003', [CampType.BLUE]: '002' };
const CITIES: Readonly<Record<string, string>> = {
  CampaignBuildDragon: 'icon_xhyz_shenshenglongcheng_',
  CampaignBuildDragon2: 'icon_xhyz_xiaoshenshenglongcheng_',
};

export function cityOf(id: number, owner: number): Site | null {
  const row = CFG_SparkExpBuildEx.getOrNull(id);
  if (!row) return null;
  const city = CITIES[row.model];
  return { name: row.name, picture: city ? city + (LOOKS[owner] ?? '001') : (BASES[id] ?? ''), isCity: true };
}

/** What was found on a cell, if anything. */
export function findOf({ gridData }: Pick<CampaignGridVo, 'gridData'>): Site | null {
  if (!gridData || gridData.type < CampGridType.BUILD_EVENT) return null;
  const { type, id } = gridData;
  const row =
    type === CampGridType.BOSS_EVENT ? CFG_SparkExpEventEx.getBossEvent(id) : CFG_SparkExpEventEx.getEvent(type, id);
  return row ? { name: row.desc, picture: row.icon, isCity: false } : null;
}

/** What an errand on one's cell is about. */
export function errandOf({ taskData }: CampaignTask): Site | null {
  const row = CFG_SparkExpEventEx.getEvent(CampGridType.TASK, taskData.id);
  return row && { name: '', picture: row.icon, isCity: false };
}
