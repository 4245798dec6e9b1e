import { Widget } from '../../engine/components/Widget';
import { Component } from '../../engine/node/Component';
import { windowSize } from '../../engine/node/windowSize';
import { ViewUtil } from '../../framework/utils/ViewUtil';

/** Keeps its node as large as the window, whatever the size of its parent. */
export class FillWindow extends Component {
  /** The node holds a picture of the design's size: it is enlarged, and may be cut off at two sides. */
  scales = false;

  protected override onLoad(): void {
    this.fit();
    windowSize.on('resize', this.fit, this);
  }

  protected override onDestroy(): void {
    windowSize.offTarget(this);
  }

  private fit(): void {
    if (!this.scales) return this.node.setSize(windowSize.width, windowSize.height);
    this.node.scale = ViewUtil.resizeScale().x;
    this.node.getComponent(Widget)?.align(); // it doesn't hear of scales
  }
}
