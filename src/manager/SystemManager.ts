import { AppConfig } from '../AppConfig';
import { Component } from '../engine/node/Component';
import { Node } from '../engine/node/Node';
import { stage } from '../engine/node/Stage';
import { framework } from '../framework/Framework';

let instance: SystemManager | null = null;

/** The heartbeat: runs the frame timer before everything else of a frame, in every scene, as long as the page lives. */
export class SystemManager extends Component {
  static override order = -1000;

  /** Made on first use. */
  static get instance(): SystemManager {
    if (instance?.isValid) return instance;
    const node = new Node('SystemManager');
    node.zIndex = 1000;
    instance = node.addComponent(SystemManager);
    stage.persist(node);
    return instance;
  }

  startup(): void {
    framework.log.trace('SystemManager 启动系统管理');
  }

  protected override onLoad(): void {
    stage.frameRate = AppConfig.frameRate;
  }

  protected override update(): void {
    framework.execute();
  }
}
