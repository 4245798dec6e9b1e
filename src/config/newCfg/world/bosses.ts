import { Logger } from '../../../framework/log/Logger';
import {
  CFG_BossArr,
  CFG_BossFirstKill,
  CFG_BossInfo,
  CFG_BossKillTimes,
  CFG_ElementBossSmallLayer,
  CFG_ElementBossSmallMapShow,
} from '../../autoCFG/ConfigInterface';
import { ConditionStd } from '../../struct/ConditionStd';
import type { ConditionList } from '../../struct/cells';

// Tables of the bosses. Types are 1 for those of the lands and 2 for those of the soul cards; their places count from 1.

const OPEN_DAY = 3;
const ELEMENTAL_POWER = 100023;

/** The places of each type. */
export class CFG_BossArrEx extends CFG_BossArr {
  static getData(id: number, group: number): CFG_BossArr | null {
    return CFG_BossArrEx.getByKeys(id, group);
  }
  static getListById(id: number): readonly CFG_BossArr[] {
    return CFG_BossArrEx.getList().filter((place) => place.id === id);
  }
}

/** Who lives there. */
export class CFG_BossInfoEx extends CFG_BossInfo {
  static readonly NORMAL_BOSS = 1;
  static readonly SOUL_BOSS = 2;

  static getInfoByMonsterId(mid: number): CFG_BossInfo | null {
    return CFG_BossInfoEx.getList().find((boss) => boss.mid === mid) ?? null;
  }
  static getInfoList(id: number, group: number): readonly CFG_BossInfo[] {
    return CFG_BossInfoEx.getList().filter((boss) => boss.id === id && boss.group === group);
  }
  /** Where the hall opens for a boss: his type, and the positions of his place and of himself, from 0. */
  static getBossTypeAndIdx(mid: number): [type: number, place: number, boss: number] {
    const boss = CFG_BossInfoEx.getInfoByMonsterId(mid);
    return boss ? [boss.id, boss.group - 1, CFG_BossInfoEx.getInfoList(boss.id, boss.group).indexOf(boss)] : [1, 0, 0];
  }
}

/** What the first victory over a boss brings. */
export class CFG_BossFirstKillCfg extends CFG_BossFirstKill {
  static getBossListByType(id: number): readonly CFG_BossFirstKill[] {
    const list = CFG_BossFirstKillCfg.getGroup(id);
    if (!list.length) Logger.error(`找不到boss首杀配置type ${id}`);
    return list;
  }
  /** A boss without such a row counts as one of the lands. */
  static getBossTypeByBossId(bossId: number): number {
    return CFG_BossFirstKillCfg.getList().find((row) => row.boss_id === bossId)?.id ?? CFG_BossInfoEx.NORMAL_BOSS;
  }
}

/** What comes for so many victories over a boss. */
export class CFG_BossKillTimesCfg extends CFG_BossKillTimes {
  static getBossKillTimesList(bossId: number): readonly CFG_BossKillTimes[] {
    const list = CFG_BossKillTimesCfg.getGroup(bossId);
    if (!list.length) Logger.error(`找不到boss击杀次数配置bossId ${bossId}`);
    return list;
  }
}

/** The layers of the splinter beside an invading planet, in their order. */
export class CFG_ElementBossSmallLayerEx extends CFG_ElementBossSmallLayer {
  static condsOf({ open_day, power }: Pick<CFG_ElementBossSmallLayer, 'open_day' | 'power'>): ConditionList {
    return [
      { type: OPEN_DAY, value: open_day },
      { type: ELEMENTAL_POWER, value: power },
    ];
  }
  /** The last one for which a hero of this power is strong enough; the first if there is none. */
  static getlayer(power: number): number {
    const isOpen = (layer: CFG_ElementBossSmallLayer): boolean =>
      power >= layer.power && ConditionStd.checkAllMet(CFG_ElementBossSmallLayerEx.condsOf(layer));
    return Math.max(0, CFG_ElementBossSmallLayerEx.getList().findLastIndex(isOpen)) + 1;
  }
}

export class CFG_ElementBossSmallMapShowEx extends CFG_ElementBossSmallMapShow {
  static getCfgByIdAndLayer(id: number, layer: number): CFG_ElementBossSmallMapShow | null {
    return CFG_ElementBossSmallMapShowEx.getList().find((row) => row.id === id && row.layer === layer) ?? null;
  }
}
