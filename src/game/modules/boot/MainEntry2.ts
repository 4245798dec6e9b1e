import type { EditBox } from '../../../engine/components/EditBox';
import type { Label } from '../../../engine/components/Label';
import { Component } from '../../../engine/node/Component';
import type { Node } from '../../../engine/node/Node';
import { openScene } from '../../../manager/openScene';
import { Store } from '../../../manager/Store';
import { PlatFormUtils } from '../../../platform/PlatFormUtils';
import type { UIButton } from '../../component/UIButton';
import { type GameParams, readGameParams } from './GameParams';
import { network } from './network';

const RETRY_SECONDS = 3;

/** The first scene: it finds out how the game was launched, and asks test accounts for their name. */
export class MainEntry2 extends Component {
  accountBox!: Node;
  account!: EditBox;
  enterBtn!: UIButton;
  progress!: Label;

  private params!: GameParams;
  private isEntering = false;
  private next: 'LoadingScene' | 'HotUpdateScene' = 'LoadingScene';

  protected override onLoad(): void {
    const { gameParams: last } = globalThis as { gameParams?: GameParams };
    this.params = readGameParams();
    if (this.needsUpdate && !last?.isUpdated) this.next = 'HotUpdateScene';
    const isTestAccount =
      this.params.sdkName === 'SdkBase' && !PlatFormUtils.isWxPlatform() && this.next === 'LoadingScene';
    this.accountBox.active = isTestAccount;
    this.account.string = String(Store.getItem('Guid'));
    this.enterBtn.setOnClick(this.onEnter, this);
    this.account.node.on('entered', this.onEnter, this);
    this.account.node.on('typed', () => this.tell(''), this);
    if (!isTestAccount) void this.enter();
  }
  protected override onDestroy(): void {
    network.end();
  }

  /** Phone builds that the stores are still reviewing are newer than any update. */
  private get needsUpdate(): boolean {
    return !!globalThis.nativeBridge && !(PlatFormUtils.isIOSPlatform() && this.params.isPreRelease);
  }

  private onEnter(): void {
    const account = this.account.string.trim();
    if (!account) return this.tell('请输入账号');
    if (this.isEntering) return;
    this.params.openId = account;
    void this.enter();
  }

  private async enter(): Promise<void> {
    this.isEntering = true;
    this.tell('正在加载…');
    await network.wait();
    try {
      await openScene(this.next, 'Game');
    } catch (error) {
      console.error('加载loading包异常!', error);
      this.isEntering = false;
      this.tell('加载失败，请检查网络后重试');
      // Without the box there is no button to try again.
      if (this.isValid && !this.accountBox.active) this.scheduleOnce(() => void this.enter(), RETRY_SECONDS);
    }
  }

  private tell(text: string): void {
    if (this.isValid) this.progress.string = text;
  }
}
