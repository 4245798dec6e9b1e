import { Component } from '../node/Component';
import { windowSize } from '../node/windowSize';

/** Keeps a scene's root as large as the window and in its middle. */
export class Canvas extends Component {
  protected override onLoad(): void {
    this.fit();
    windowSize.on('resize', this.fit, this);
  }

  protected override onDestroy(): void {
    windowSize.offTarget(this);
  }

  private fit(): void {
    const { width, height } = windowSize;
    this.node.setPosition(width / 2, height / 2);
    this.node.setSize(width, height);
  }
}
