/*
 * Celebrates a rise of the hero's level with his own effect, a sound, the new number and a light
 * that is loaded when needed. celebrate resets what is left of the last run and starts the
 * number's tween, while burst loads the light and hides everything at the end. Both share `turn`,
 * the number of the latest run, by which a late light or ending knows that it is out of date.
 */
import { App } from '../../../../../App';
import { GameEvent } from '../../../../../config/GameEvent';
import { CFG_PropId_Const as Prop } from '../../../../../config/newCfg/core/CFG_PropId_Const';
import type { Label } from '../../../../../engine/components/Label';
import { Skeleton } from '../../../../../engine/components/Skeleton';
import type { Node } from '../../../../../engine/node/Node';
import { stopTweens, tween } from '../../../../../engine/tween/Tween';
import { SoundId, SoundType } from '../../../../../manager/sound/SoundId';
import { BComponent } from '../../../../component/base/BComponent';
import { MapManager } from '../../../../map/MapManager';
import { Bundles } from '../../../../utils/Bundles';

const BURST = `${Bundles.LEVELUP}level_up_002/level_up_002`;
const STEP_SECONDS = 0.15;
const STAY_SECONDS = 0.2;

/** The player's hero has reached a new level: light around him, and the number in the middle of the screen. */
export class LevelUp extends BComponent {
  /** All that is seen. */
  allNode!: Node;
  lvLab!: Label;
  effNode!: Node;
  private turn = 0;

  protected override onLoad(): void {
    this.allNode.active = false;
    this.listen(GameEvent.MY_ACMODEL_PROP, (id, _value, change) => {
      if (id === Prop.CREATURE_LEVEL && change > 0) this.celebrate();
    });
  }

  /** A second level begins anew. */
  private celebrate(): void {
    const hero = MapManager.curMap?.mainPlayer;
    // Without a valid hero on the map nothing happens, not even the sound.
    if (!hero?.isValidUnit()) return;
    hero.playLevelUpSpine();
    const { node } = this.lvLab;
    App.SoundManager.playEffect(SoundId.LEVEL_UP, SoundType.COMMON);
    this.lvLab.string = `${App.acModel?.lv ?? 0}`;
    this.effNode.destroyChildren();
    // The tween of an earlier level would otherwise go on changing the same scale and opacity.
    stopTweens(node);
    this.allNode.active = true;
    const turn = ++this.turn;
    node.opacity = node.scale = 0;
    tween(node)
      .delay(0.1)
      .to(STEP_SECONDS, { scale: 0.9, opacity: 125 }, 'quadIn')
      .to(STEP_SECONDS, { scale: 1.8, opacity: 225 }, 'quadOut')
      .to(STEP_SECONDS, { scale: 1 }, 'quadOut')
      .delay(STAY_SECONDS)
      .set({ opacity: 0 })
      .start();
    void this.burst(turn);
  }

  private async burst(turn: number): Promise<void> {
    // A light that fails to load becomes null, so the number is still shown and hidden in time.
    const light = await this.getPrefabNode(BURST).catch(() => null);
    // During the loading another level may have come or the component may be gone. This light was
    // never added to the scene, so it has to be destroyed here.
    if (turn !== this.turn || !this.isValid) return light?.destroy();
    const skeleton = light?.getComponentInChildren(Skeleton);
    // Called when the animation ends, or else by a timer after 4 × 0.15 + 0.2 = 0.8 seconds. The
    // number's tween takes 0.1 + 3 × 0.15 + 0.2 = 0.75, so it is through by then.
    const end = (): void => {
      light?.destroy();
      if (turn === this.turn) this.allNode.active = false;
    };
    if (light) this.effNode.addChild(light).setPosition(0, 0);
    // Without its light, the number alone has its time.
    if (!skeleton?.play('animation', false, end)) this.scheduleOnce(end, 4 * STEP_SECONDS + STAY_SECONDS);
  }
}
