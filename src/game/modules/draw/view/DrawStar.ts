/*
 * Draws a star of four stacked pictures with two lights, all chosen by one quality. The two rear
 * layers begin to turn on load and never stop; show only swaps pictures and colours, so it can be
 * called again for another quality without disturbing the turning.
 */
import { tween } from '../../../../engine/tween/Tween';
import { BComponent } from '../../../component/base/BComponent';
import type { ResSprite } from '../../../component/pictures/ResSprite';
import { Bundles } from '../../../utils/Bundles';
import { ColorUtils } from '../../../utils/ColorUtils';
import { StringUtils } from '../../../utils/StringUtils';
import type { LoopingLight } from '../../commonComp/lights/LoopingLight';

export const DRAW_ATLAS = `${Bundles.SKILL_UI}skilldraw`;
/** Seconds of a turn. */
const [HALO, POINTS] = [40, 60];
/** From this quality on, a second light turns against the first. */
const SPLENDID = 7;

/** The star of the draw of skills. It grows richer with the player's level. */
export class DrawStar extends BComponent {
  /** From behind. */
  halo!: ResSprite;
  points!: ResSprite;
  disc!: ResSprite;
  heart!: ResSprite;
  light!: LoopingLight;
  second!: LoopingLight;

  protected override onLoad(): void {
    // A full turn either way, with opposite signs: the halo gains 360 degrees in 40 seconds, the
    // points lose 360 in 60, so the layers slide against each other.
    for (const [layer, seconds, angle] of [
      [this.halo, HALO, 360],
      [this.points, POINTS, -360],
    ] as const)
      tween(layer.node)
        .forever((turn) => turn.by(seconds, { angle }))
        .start();
  }

  show(quality: number): void {
    const number = StringUtils.getIdStr(quality);
    this.halo.setSpriteFrame(`${Bundles.SKILL_ACTIVITY}jncj_stara_${number}`);
    this.points.setSpriteFrame(`${Bundles.SKILL_ACTIVITY}jncj_starb_${number}`);
    this.disc.setSpriteFrame(DRAW_ATLAS, `jncj_starc_${number}`);
    this.heart.setSpriteFrame(DRAW_ATLAS, `jncj_stard_${number}`);
    const color = ColorUtils.getColorByQuality(quality);
    this.light.show({ rays: color, glow: color });
    // Quality 6 passes no colours to the second light, quality 7 gives it rays but no glow.
    this.second.show(quality < SPLENDID ? {} : { rays: color });
  }
}
