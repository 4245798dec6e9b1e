import { App } from '../../../App';
import type { Label } from '../../../engine/components/Label';
import type { ProgressBar } from '../../../engine/components/ProgressBar';
import { Component } from '../../../engine/node/Component';
import type { Node } from '../../../engine/node/Node';
import { UpdateEvents } from './UpdateEvents';

/** Starts the channel of a phone build, and shows how far its update has come. */
export class HotUpdatePanel extends Component {
  static instance: HotUpdatePanel | null = null;

  bar!: ProgressBar;
  percent!: Label;
  /** Stays at the end of the bar. */
  star!: Node;

  protected override onLoad(): void {
    HotUpdatePanel.instance = this;
    App.SdkManger.init();
    App.EventManager.addEventListener(
      UpdateEvents.V5_Update_Download_Progress,
      ({ percent }) => this.show(percent),
      this,
    );
    this.show(1);
    App.SdkManger.hideSplash();
  }
  protected override onDestroy(): void {
    App.EventManager.targetOff(this);
    HotUpdatePanel.instance = null;
  }

  private show(share: number): void {
    this.bar.value = share;
    this.percent.string = `${Math.ceil(share * 100)}%`;
    this.star.x = (share - 0.5) * this.bar.node.width;
  }
}
