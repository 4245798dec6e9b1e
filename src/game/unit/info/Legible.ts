import { Label } from '../../../engine/components/Label';
import { Component } from '../../../engine/node/Component';
import { legibleScale } from '../../camera/legibleScale';

/** A name in the world. */
export class Legible extends Component {
  /**
   * The scale follows from the label's font size and is written only when it differs; a `Label`
   * must sit on the same node.
   */
  protected override lateUpdate(): void {
    const scale = legibleScale(this.getComponent(Label)!.size);
    if (scale !== this.node.scaleX) this.node.scale = scale;
  }
}
