import { Label } from '../../../engine/components/Label';
import { Component } from '../../../engine/node/Component';
import { ColorUtils } from '../../utils/ColorUtils';
import { GradientEffectController } from '../pictures/GradientEffectController';

/** A name in the colour of its quality. The highest grade stands under a gradient. */
export class QualityLabel extends Component {
  setName(text: string, grade = 0, color?: number): void {
    this.setName2(text, grade, color);
    let gradient = this.getComponent(GradientEffectController);
    const isShown = grade >= ColorUtils.GRADIENT_GRADE;
    if (!gradient && isShown) {
      gradient = new GradientEffectController();
      gradient.colors = ColorUtils.QUA10.colors;
      this.node.join(gradient);
    }
    if (gradient) gradient.enabled = isShown;
  }

  /** For labels that keep their look: captions of tabs, for example. */
  setName2(text: string, grade = 0, color = ColorUtils.getColorByQuality(grade)): void {
    const label = this.getComponent(Label);
    if (label) label.string = text;
    this.node.color = color;
  }
}
