import type { Label } from '../../../../engine/components/Label';
import type { Sprite } from '../../../../engine/components/Sprite';
import { BComponent } from '../../../component/base/BComponent';
import { Bundles } from '../../../utils/Bundles';
import { ColorUtils } from '../../../utils/ColorUtils';
import { StringUtils } from '../../../utils/StringUtils';
import type { LoopingLight } from '../lights/LoopingLight';

/** A plate in the colour of a quality; 0 is grey. */
export const namePlate = (quality: number): string => `${Bundles.KIT}/box_common_${StringUtils.getIdStr(quality + 45)}`;

/** A name on the plate of its quality. */
export class NamePlate extends BComponent {
  plate!: Sprite;
  nameLab!: Label;
  /** Path of other plates, to which the quality is added. */
  frames = '';
  /** Takes the place of the plate above this quality. */
  light: LoopingLight | null = null;
  litAbove = 0;

  show(name: string, quality: number): void {
    const color = ColorUtils.getColorByQuality(quality);
    const isLit = !!this.light && quality > this.litAbove;
    this.nameLab.string = name;
    this.plate.picture = this.frames ? this.frames + StringUtils.getIdStr(quality) : namePlate(quality);
    this.plate.node.active = !isLit;
    this.light?.show(isLit ? { rays: color, glow: color } : {});
  }
}
