import type { Label } from '../../../engine/components/Label';
import { Component } from '../../../engine/node/Component';
import type { Node } from '../../../engine/node/Node';
import { Logger } from '../../../framework/log/Logger';
import { openScene } from '../../../manager/views/openScene';
import { PlatFormUtils } from '../../../platform/PlatFormUtils';
import type { AccountBox } from './AccountBox';
import { type GameParams, readGameParams } from './GameParams';
import { network } from './network';
import { showStatistics } from './Statistics';

const RETRY_SECONDS = 3;

/** The first scene: it finds out how the game was launched, and asks test accounts for their name. */
export class MainEntry2 extends Component {
  accountBox!: AccountBox;
  /** Shown while the game is fetched. */
  lamp!: Node;
  progress!: Label;

  private params!: GameParams;
  private isEntering = false;

  protected override onLoad(): void {
    this.params = readGameParams();
    showStatistics(this.params.debug === '1');
    // Phones ask after their update, and mini-games know who plays.
    const asks = this.params.sdkName === 'SdkBase' && !this.needsUpdate && !PlatFormUtils.isMiniGame();
    this.accountBox.node.active = asks;
    this.accountBox.onEnter = (account) => {
      if (this.isEntering) return;
      this.params.openId = account;
      void this.enter();
    };
    if (!asks) void this.enter();
  }
  protected override onDestroy(): void {
    network.end();
  }

  /** Phone builds that the stores are still reviewing are newer than any update. */
  private get needsUpdate(): boolean {
    return !!globalThis.nativeBridge && !(PlatFormUtils.isIOSPlatform() && this.params.isPreRelease);
  }

  private async enter(): Promise<void> {
    this.isEntering = true;
    await network.wait();
    this.tell('0%', true);
    try {
      if (this.needsUpdate) Logger.tm_log('hot update scene', Date.now());
      await openScene(this.needsUpdate ? 'HotUpdateScene' : 'LoadingScene', 'Game', (share) =>
        this.tell(`${Math.round(share * 100)}`, true),
      );
    } catch (error) {
      console.error(this.needsUpdate ? '加载updatescene包异常!' : '加载loading包异常!', error);
      this.isEntering = false;
      this.tell('加载失败，请检查网络后重试');
      // Without the box there is no button to try again.
      if (this.isValid && !this.accountBox.node.active) this.scheduleOnce(() => void this.enter(), RETRY_SECONDS);
    }
  }

  private tell(text: string, isLoading = false): void {
    if (!this.isValid) return;
    this.progress.string = text;
    this.lamp.active = isLoading;
    this.accountBox.enterBtn.node.active = !isLoading;
  }
}
