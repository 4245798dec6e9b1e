import type { Label } from '../../../../../engine/components/Label';
import type { Sprite } from '../../../../../engine/components/Sprite';
import type { Node } from '../../../../../engine/node/Node';
import type { Markup } from '../../../../../engine/parts/markup';
import { BComponent } from '../../../../component/base/BComponent';
import { Bundles } from '../../../../utils/Bundles';
import { ColorUtils } from '../../../../utils/ColorUtils';

/** A step of a bond. Those that are reached are green; the highest of them counts, and is lit. */
export class BondStepRow extends BComponent {
  face!: Sprite;
  tick!: Node;
  lock!: Node;
  countLab!: Label;
  nameLab!: Label;
  valueLab!: Label;

  /** `ahead`: below 0 for what is reached. */
  show(count: string, name: Markup, value: Markup, ahead: number): void {
    const isReached = ahead < 0;
    this.face.picture = `${Bundles.KIT}/row${ahead === -1 ? '-selected' : ''}`;
    this.tick.active = isReached;
    this.lock.active = !isReached;
    this.countLab.string = count;
    this.nameLab.string = name;
    this.valueLab.string = value;
    for (const label of [this.countLab, this.nameLab, this.valueLab])
      label.node.color = isReached ? ColorUtils.GREEN : ColorUtils.GRAY1;
  }
}
