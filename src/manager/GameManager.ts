import { Component } from '../engine/node/Component';
import { stage } from '../engine/node/Stage';
import { OtherManager } from './OtherManager';

/** Comes with the first game scene and stays for all later ones. */
export class GameManager extends Component {
  static instance: GameManager | null = null;

  protected override onLoad(): void {
    if (GameManager.instance?.isValid) return this.node.destroy();
    GameManager.instance = this;
    stage.persist(this.node);
  }

  get otherMgr(): OtherManager {
    return this.node.getComponentInChildren(OtherManager)!;
  }
}
