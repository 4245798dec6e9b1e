import type { PushesOf } from '#proto';
import { App } from '../../../../App';
import { CFG_Scene } from '../../../../config/autoCFG/ConfigInterface';
import { CFG_PropId_Const as Prop } from '../../../../config/newCfg/core/CFG_PropId_Const';
import { ownNumber } from '../../../../manager/ownNumber';
import { MapManager } from '../../../map/MapManager';
import type { BossPos } from './BossPos';

type FirstKill = PushesOf<15>['s_boss_first_kill_12']['list'][number];

const CLOSED = -1;

/** What the server tells of the bosses of the lands: where they are, when they are back, and who was first to beat them. */
export class BossSysMgr {
  static readonly instance = new BossSysMgr();

  /** On the maps, in the order in which they were first told. */
  readonly bossPosInfos = new Map<string, BossPos>();
  /** On the lines of their maps. */
  readonly bossSysInfos = new Map<string, BossPos>();
  firstKillInfoList: FirstKill[] = [];

  getBossPos(key: string): BossPos | undefined {
    return this.bossPosInfos.get(key);
  }
  setBossPos(key: string, boss: BossPos): void {
    this.bossPosInfos.set(key, boss);
  }
  getBossPos2(key: string): BossPos | undefined {
    return this.bossSysInfos.get(key);
  }
  setBossPos2(key: string, boss: BossPos): void {
    this.bossSysInfos.set(key, boss);
  }

  /** Those of the scene that the player is in. */
  filterBossPosInfos(bosses: ReadonlyMap<string, BossPos> = this.bossPosInfos): BossPos[] {
    return [...bosses.values()].filter(({ sceneId }) => sceneId === MapManager.curMapId);
  }

  getBossPosByBossIdAndSceneId(bossId: number, sceneId: number): BossPos | undefined {
    return this.filterBossPosInfos().find((boss) => boss.bossId === bossId && boss.sceneId === sceneId);
  }

  setBossFirstKill({ list }: PushesOf<15>['s_boss_first_kill_12']): void {
    for (const kill of list) {
      const known = this.firstKillInfoList.findIndex(({ boss_id }) => boss_id === kill.boss_id);
      if (known < 0) this.firstKillInfoList.push(kill);
      else this.firstKillInfoList[known] = kill;
    }
  }

  getBossFirstKillInfo(bossId: number): FirstKill | null {
    return this.firstKillInfoList.find(({ boss_id }) => boss_id === bossId) ?? null;
  }

  /** How many bosses of soul cards can still be the player's own, and how many at most. */
  getSoulBossBelongCount(): number {
    return ownNumber(Prop.SoulCardBossLeftTimes);
  }
  getSoulBossMaxBelongCount(): number {
    return ownNumber(Prop.SoulCardBossMaxTimes);
  }

  /** Until a line closes: 0 if it never does, below 0 if it has. */
  getLeftTimeIn(sceneId: number): number {
    const scene = CFG_Scene.getOrNull(sceneId);
    if (!scene) return CLOSED;
    const { get_out_day: lastDay } = scene;
    if (lastDay <= 0) return 0;
    const left = App.TimeManager.getDayZeroSecond(lastDay);
    return left > 0 ? left : CLOSED;
  }

  clear(): void {
    this.bossPosInfos.clear();
    this.bossSysInfos.clear();
    this.firstKillInfoList = [];
  }
}
