import type { Label } from '../../../engine/components/Label';
import type { Sprite } from '../../../engine/components/Sprite';
import { BComponent } from '../../component/base/BComponent';
import { Bundles } from '../../utils/Bundles';
import { ColorUtils } from '../../utils/ColorUtils';
import { StringUtils } from '../../utils/StringUtils';
import type { LoopingLight } from './LoopingLight';

/** Pets above this quality stand in their light. */
const LAST_PLAIN = 3;

/** A plate in the colour of a quality; 0 is grey. */
export const namePlate = (quality: number): string => `${Bundles.KIT}/box_common_${StringUtils.getIdStr(quality + 45)}`;

/** A name on the plate of its quality. */
export class NamePlate extends BComponent {
  plate!: Sprite;
  nameLab!: Label;
  /** Where pets are offered or arrive, their plates are of another kind. */
  isOffer = false;
  /** In place of the plate for a pet of high quality. */
  light: LoopingLight | null = null;

  show(name: string, quality: number): void {
    const color = ColorUtils.getColorByQuality(quality);
    const isLit = !!this.light && quality > LAST_PLAIN;
    this.nameLab.string = name;
    this.plate.picture = this.isOffer
      ? `${Bundles.PET}pet/box_cwTitle_${StringUtils.getIdStr(quality)}`
      : namePlate(quality);
    this.plate.node.active = !isLit;
    this.light?.show(isLit ? { rays: color, glow: color } : {});
  }
}
