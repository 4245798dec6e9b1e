import type { PushesOf } from '#proto';
import type { Feature } from '../../Feature';
import type { BossPos } from '../bossSys/model/BossPos';

declare module '../../../neighbours' {
  interface Neighbours {
    ElementBossMgr: {
      /** The day that the oldest server of the player's group is in; 0 if he has none. */
      getMaxOpenDay(): number;
      /** The element of these days, 1 to 5. */
      getTheme(): number;
      /** Those on one of the small maps. */
      initSmallMapBossInfo(bosses: readonly BossPos[]): void;
      /** All bosses of the scene, or those that have changed. */
      updateMapMonInfos(bosses: SceneBosses, isBigMap: boolean): void;
      refMapMonInfos(bosses: SceneBosses, isBigMap: boolean): void;
    };
  }
}

/** How the bosses of a scene fare. */
type SceneBosses = PushesOf<15>['s_scene_boss_hp_info_13' | 's_scene_boss_hp_change_14'];

const newcomer = {
  getMaxOpenDay: () => 0,
  getTheme: () => 0,
  initSmallMapBossInfo: () => {},
  updateMapMonInfos: () => {},
  refMapMonInfos: () => {},
};

/** Bosses of the element whose days it is. */
export const elementalBoss = {
  isPlot: true,
  managers: { ElementBossMgr: () => newcomer },
} satisfies Feature;
