import { App } from '../../../../App';
import { CFG_Teleport } from '../../../../config/autoCFG/ConfigInterface';
import { type Markup, markup } from '../../../../engine/parts/markup';
import { neighbours } from '../../../../neighbours';
import { MapManager } from '../../../map/MapManager';

/** The teleport into the first town. */
export const HOME = 33;

/** The table begins with the points of arrival. */
export const arrivalIn = (scene: number): CFG_Teleport | undefined =>
  CFG_Teleport.getList().find(({ scene_id }) => scene_id === scene);

/** Whether the hero stands still and nothing holds him. If not, a tip says what does. */
export function canTransfer({ isHome = false } = {}): boolean {
  const hero = MapManager.curMap?.mainPlayer;
  if (!hero) return false;
  const { GameController, SecretRealmAutoExecuteController: realm } = neighbours;
  const refusals: readonly (readonly [isSo: boolean, tip: Markup])[] = [
    [hero.isTransfering, markup`玩家正在传送中`],
    [hero.isPreRiding, markup`玩家正在骑乘，不能传送`],
    [
      hero.isCharging ||
        !GameController.isCanControlPlayer() ||
        hero.attackIng ||
        hero.isDie() ||
        (isHome && realm.isRunning),
      markup`玩家正在执行攻击动作、死亡、施法，不能传送`,
    ],
    [hero.hitIng, markup`玩家正在被攻击，不能传送`],
    [hero.isMoving(), markup`玩家正在移动，不能传送`],
  ];
  const tip = refusals.find(([isSo]) => isSo)?.[1];
  if (tip) App.showTip(tip);
  return !tip;
}
