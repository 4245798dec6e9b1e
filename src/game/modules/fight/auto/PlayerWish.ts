import type { SceneRules } from '../../../../config/SceneType';
import { neighbours } from '../../../../neighbours';
import { MapManager } from '../../../map/MapManager';
import type { MyPlayer } from '../../../unit/actor/player/MyPlayer';
import { HeroManager } from '../../../unit/team/HeroManager';

/** What the player wants of the fight that goes on by itself, whatever stops it for a while. */
export class PlayerWish {
  private scene: Partial<SceneRules> = {};
  private isPaused = (): boolean => false;
  private isWanted = false;

  /** A run has a pause when it has something else to do. */
  enter(scene: Partial<SceneRules>, isPaused: () => boolean): void {
    this.scene = scene;
    this.isPaused = isPaused;
  }
  /** Gives the scene that he leaves. */
  leave(): Partial<SceneRules> {
    const { scene } = this;
    this.scene = {};
    return scene;
  }

  /** The fight has begun or ended. What comes after hosted play is up to the player. */
  hear(isOn: boolean, byPlayer: boolean): void {
    if (neighbours.SecretRealmAutoExecuteController.isRunning) this.isWanted = false;
    else if (isOn || byPlayer) this.isWanted = isOn;
  }

  /** On a run he fights again after whatever has stopped him, unless his player has. */
  get isDue(): boolean {
    const hero = MapManager.curMap?.mainPlayer;
    return this.isWanted && this.scene.autoFight === 'again' && !!hero && isFree(hero) && !this.isPaused();
  }
}

/** Neither dead nor in somebody else, and not sent anywhere by the player. */
const isFree = (hero: MyPlayer): boolean =>
  !hero.isDie() &&
  !hero.data.isAttachment &&
  !HeroManager.instance.isSteered &&
  !hero.isNavMove() &&
  !hero.isRunningPro();
