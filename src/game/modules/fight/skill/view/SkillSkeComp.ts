/*
 * Shows a figure after a delay while a dark sheet fades in and out on the map's bottom skill
 * layer. The figure is a child of this node, but the sheet hangs on the map, so it's moved to the
 * hero in every update and removed separately in onDestroy. Without that layer only the figure
 * appears.
 */
import { Graphics } from '../../../../../engine/components/Graphics';
import { Skeleton } from '../../../../../engine/components/Skeleton';
import { Component } from '../../../../../engine/node/Component';
import { Node } from '../../../../../engine/node/Node';
import { windowSize } from '../../../../../engine/node/windowSize';
import { stopTweens, tween } from '../../../../../engine/tween/Tween';
import { ViewUtil } from '../../../../../framework/utils/ViewUtil';
import { MapManager } from '../../../../map/MapManager';

const BLACK = 0x000000;
const DARKEST = 200;

/** On the picture of a great skill: the ground grows dark around the player's hero, and a large figure comes before it. */
export class SkillSkeComp extends Component {
  /** Seconds until the figure moves, until it's darkest, and until it's light again. */
  delayPlayTime = 0.5;
  fadeDuration = 2;
  fadeOutDuration = 1;
  /** What the figure does. */
  clip = 'animation';
  private readonly shade = new Node('shade');

  private get figure(): Node | null {
    return this.node.getChildByName('ske');
  }

  protected override onLoad(): void {
    const { figure, shade } = this;
    const layer = MapManager.curMap?.skillBottomLayer;
    if (figure) figure.opacity = 0;
    this.scheduleOnce(this.showFigure, this.delayPlayTime);
    if (!layer) return;
    const { width, height } = windowSize;
    // One window to each side of the middle: a window of 1280 × 720 gives a sheet of 2560 × 1440.
    shade.addComponent(Graphics).rectangle(-width, -height, 2 * width, 2 * height, BLACK);
    shade.opacity = 0;
    layer.addChild(shade);
    this.follow();
    tween(shade)
      .to(this.fadeDuration, { opacity: DARKEST }, 'sineOut')
      .to(this.fadeOutDuration, { opacity: 0 }, 'sineIn')
      .call(() => shade.destroy())
      .start();
  }

  private showFigure(): void {
    const { figure } = this;
    if (!figure) return;
    figure.opacity = 255;
    // Multiplied, so the figure's own scale still counts; a second run would resize it again.
    figure.scale *= ViewUtil.resizeScale().x;
    figure.getComponent(Skeleton)?.play(this.clip, false);
  }

  protected override update(): void {
    this.follow();
  }
  private follow(): void {
    const hero = MapManager.curMap?.mainPlayer;
    // The sheet destroys itself after its fade, while this component may live on and still call
    // here.
    if (hero?.isValidUnit() && this.shade.isValid) this.shade.setPosition(hero.node.x, hero.node.y);
  }

  protected override onDestroy(): void {
    // The tween goes first, so it can't touch a destroyed sheet.
    stopTweens(this.shade);
    if (this.shade.isValid) this.shade.destroy();
  }
}
