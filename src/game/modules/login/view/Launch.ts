/*
 * Looks up the record of the chosen platform, writes its type to the trace and opens the login
 * scene. If that scene can't be opened, the error is only logged.
 */
import { Component } from '../../../../engine/node/Component';
import { Node } from '../../../../engine/node/Node';
import { Logger } from '../../../../framework/log/Logger';
import { openScene } from '../../../../manager/views/openScene';
import { GamePlatformConfig, GamePlatformType } from '../../../../platform/GamePlatform';

/** Starts a build that is made for one platform. */
export class Launch extends Component {
  type = GamePlatformType.pc;
  /** Below it lie the records of all platforms. */
  platformConfig!: Node;

  protected override start(): void {
    const { type } = this.findPlatform();
    Logger.trace(`当前选择的游戏平台为 ${GamePlatformType[type]}`);
    openScene('login', 'Game').catch((error: unknown) => console.error('加载loading包异常!', error));
  }

  private findPlatform(): GamePlatformConfig {
    const records = this.platformConfig.getComponentsInChildren(GamePlatformConfig);
    return records.findLast(({ type }) => type === this.type) ?? ordinary();
  }
}

function ordinary(): GamePlatformConfig {
  // The component needs a node to sit on; this one is not added to the scene.
  const record = new Node('platform').addComponent(GamePlatformConfig);
  record.type = GamePlatformType.pc;
  return record;
}
