import type { gameProto } from '#proto';
import { CFG_Monster_Int } from '../../../../config/autoCFG/ConfigInterface';
import { CFG_SparkExpBuildEx, CFG_SparkExpEventEx } from '../../../../config/newCfg/world/campaign';
import { Logger } from '../../../../framework/log/Logger';
import { Bundles } from '../../../utils/Bundles';
import { CampGridType, CampType } from './CampaignGridVo';
import { CampaignMgr } from './CampaignMgr';

const PICTURES = `${Bundles.CAMPAIGN}campaign/`;

/** Something that stands on the map. */
export interface Site {
  readonly name: string;
  /** Of a beast, its head. */
  readonly picture: string;
  readonly owner: CampType;
  readonly isCity: boolean;
  /** Its row of the monsters, 0 if it isn't one. */
  readonly beast: number;
}

const HOMES: Readonly<Record<number, string>> = {
  [CampType.RED]: 'icon_xhyz_hongfangjidi_001',
  [CampType.BLUE]: 'icon_xhyz_lanfangjidi_001',
};
/** Cities of dragons show whose they are: nobody's, the blue side's and the red side's. */
const LOOKS: Readonly<Record<number, string>> = { [CampType.RED]: '003', [CampType.BLUE]: '002' };
const CITIES: Readonly<Record<string, string>> = {
  CampaignBuildDragon: 'icon_xhyz_shenshenglongcheng_',
  CampaignBuildDragon2: 'icon_xhyz_xiaoshenshenglongcheng_',
};

export function cityOf(id: number, owner: CampType): Site | null {
  const row = CFG_SparkExpBuildEx.getOrNull(id);
  if (!row) return null;
  const city = CITIES[row.model];
  const picture = PICTURES + (city ? city + (LOOKS[owner] ?? '001') : (HOMES[id] ?? ''));
  return { name: row.name, picture, owner, isCity: true, beast: 0 };
}

/** What was found on a cell, if anything. */
export function findOf(cell: Pick<gameProto.spark_exp_grid, 'type' | 'id' | 'owner'> | null | undefined): Site | null {
  if (!cell || cell.type < CampGridType.BUILD_EVENT) return null;
  const { type, id, owner } = cell;
  const isBeast = type === CampGridType.BOSS_EVENT;
  const row = isBeast ? CFG_SparkExpEventEx.getBossEvent(id) : CFG_SparkExpEventEx.getEvent(type, id);
  if (!row) {
    if (isBeast) Logger.error(`星火远征事件配置不存在: ${type}, ${id}`); // the table itself tells of the others
    return null;
  }
  const site = { name: row.desc, owner, isCity: false };
  if (!isBeast) return { ...site, picture: PICTURES + row.icon, beast: 0 };
  const monster = CFG_Monster_Int.getOrNull(id);
  return { ...site, picture: monster ? Bundles.MONSTER + monster.icon : '', beast: id };
}

/** What is drawn on a cell. A city has one where it stands, and covers others. */
export function siteAt(index: number): Site | null {
  const data = CampaignMgr.instance.getGridData(index)?.gridData;
  const city = CFG_SparkExpBuildEx.getBuildByGrid(index);
  return city ? cityOf(city.id, data?.owner ?? CampType.DEFAULT) : findOf(data);
}
