import { App } from '../../../App';
import type { Label } from '../../../engine/components/Label';
import type { ProgressBar } from '../../../engine/components/ProgressBar';
import type { Node } from '../../../engine/node/Node';
import { GameComponent } from '../../component/base/GameComponent';
import { UpdateEvents } from './UpdateEvents';

/** Starts the channel of a phone build, and shows how far its update has come. */
export class HotUpdatePanel extends GameComponent {
  static instance: HotUpdatePanel | null = null;

  bar!: ProgressBar;
  percent!: Label;
  /** Stays at the end of the bar. */
  star!: Node;

  protected override onLoad(): void {
    HotUpdatePanel.instance = this;
    App.SdkManger.init();
    this.listen(UpdateEvents.V5_Update_Download_Progress, ({ percent }) => this.show(percent));
    this.show(1);
    App.SdkManger.hideSplash();
  }
  protected override onDestroy(): void {
    HotUpdatePanel.instance = null;
  }

  private show(share: number): void {
    this.bar.value = share;
    this.percent.string = `${Math.ceil(share * 100)}%`;
    this.star.x = (share - 0.5) * this.bar.node.width;
  }
}
