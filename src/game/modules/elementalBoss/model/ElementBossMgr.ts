import type { PushesOf } from '#proto';
import { App } from '../../../../App';
import { CFG_ElementBossBigMap, CFG_ElementBossTheme } from '../../../../config/autoCFG/ConfigInterface';
import { GameEvent } from '../../../../config/GameEvent';
import { CFG_PropId_Const as Prop } from '../../../../config/newCfg/core/CFG_PropId_Const';
import { ownNumber } from '../../../../manager/ownNumber';
import type { BossPos } from '../../bossSys/model/BossPos';

/** How the bosses of a scene fare. */
type SceneBosses = PushesOf<15>['s_scene_boss_hp_info_13' | 's_scene_boss_hp_change_14'];
type GroupServer = PushesOf<105>['s_cross_group_info_4']['servers'][number];

export interface ElementBossInfo {
  readonly bossId: number;
  /** 0 is dead, or not there. */
  readonly hp_pct: number;
  /** A lord or one of his guards, on the great ground. */
  readonly isBigMap: boolean;
  /** When he is back, in the server's milliseconds. */
  readonly time: number;
}

const SECOND = 1000;
/** By the planet, from 1 on. */
const POWERS = [Prop.PhysicalPower, Prop.ForstPower, Prop.FlamePower, Prop.HolyPower, Prop.LightPower];
const byId = (one: ElementBossInfo, other: ElementBossInfo): number => one.bossId - other.bossId;

/** The planet that has fallen on the town, and how those who came with it fare. */
export class ElementBossMgr {
  static readonly instance = new ElementBossMgr();

  private theme = 1;
  private power = 1000;
  private bigMapInfo: PushesOf<105>['s_element_boss_bigmap_info_1'] | null = null;
  private smallMapInfo: readonly BossPos[] = [];
  private readonly servers = new Map<number, GroupServer>();
  private mapMonInfos: ElementBossInfo[] = [];

  getTheme(): number {
    return this.theme;
  }
  setTheme(theme: number): void {
    this.theme = theme;
  }
  /** The player's, in the element of the planet. */
  getPower(): number {
    const property = POWERS[this.theme - 1];
    if (property) this.power = ownNumber(property);
    return this.power;
  }

  // How many are awake on the great ground, and who is on a layer of the small planet

  getBigMapInfo(): typeof this.bigMapInfo {
    return this.bigMapInfo;
  }
  initBigMapInfo(info: PushesOf<105>['s_element_boss_bigmap_info_1']): void {
    this.bigMapInfo = info;
    App.EventManager.emitEvent(GameEvent.ELEMENTALCNT_CHANGE);
  }
  get smallMapBossInfos(): readonly BossPos[] {
    return this.smallMapInfo;
  }
  initSmallMapBossInfo(bosses: readonly BossPos[]): void {
    this.smallMapInfo = [...bosses];
    App.EventManager.emitEvent(GameEvent.ELEMENTALSMALLINFO_CHANGE);
  }

  // The servers whose heroes fight together

  /** Those that aren't named stay, before the others. */
  initGroup(servers: readonly GroupServer[]): void {
    for (const server of servers) {
      this.servers.delete(server.srv_id);
      this.servers.set(server.srv_id, server);
    }
    App.EventManager.emitEvent(GameEvent.ELEMENTALSERVERINFO_CHANGE);
  }
  getGroupList(): readonly GroupServer[] {
    return [...this.servers.values()];
  }
  getMaxOpenDay(): number {
    return Math.max(0, ...this.getGroupList().map(({ open_day }) => open_day));
  }

  // The scene that the player is in

  getMapMonInfos(): readonly ElementBossInfo[] {
    return this.mapMonInfos;
  }
  /** On the great ground all of the planet have a row, also those whom nobody names. */
  updateMapMonInfos({ bosses }: SceneBosses, isBigMap = true): void {
    const all = isBigMap
      ? invadersOf(this.theme).map(({ id }) => bosses.find((boss) => boss.id === id) ?? { id })
      : bosses;
    this.mapMonInfos = all.map((boss) => infoOf(boss, isBigMap)).sort(byId);
  }
  refMapMonInfos({ bosses }: SceneBosses, isBigMap = true): void {
    this.mapMonInfos = [...this.mapMonInfos];
    for (const boss of bosses) {
      const place = this.mapMonInfos.findIndex(({ bossId }) => bossId === boss.id);
      if (place >= 0) this.mapMonInfos[place] = infoOf(boss, isBigMap);
    }
  }
}

/** It is the great ground of a planet. */
export const isInvaded = (scene: number): boolean =>
  CFG_ElementBossTheme.getList().some(({ big_scene }) => big_scene === scene);

/** Who comes with a planet, its lord first, and where each of them stands. */
export const invadersOf = (theme: number, rows = Infinity) =>
  CFG_ElementBossBigMap.getList()
    .filter(({ id }) => id === theme)
    .slice(0, rows)
    .flatMap(({ boss_list }) => boss_list);

const infoOf = (
  { id, hp_pct = 0, rfs_left_time = 0 }: { id: number; hp_pct?: number; rfs_left_time?: number },
  isBigMap: boolean,
): ElementBossInfo => ({
  bossId: id,
  hp_pct,
  isBigMap,
  time: App.TimeManager.getCurServerMS() + rfs_left_time * SECOND,
});
