import type { Node } from '../../../engine/node/Node';
import type { Npc } from './Npc';
import { NpcStatus } from './NpcDefine';
import { show } from './NpcParts';

const HOME_SIGN = 'base_home_active';

/** The state of an NPC, and what of it can be touched in that state when the player is near. */
export class NpcController {
  private _state = NpcStatus.None;
  private readonly _bg: Node | null;

  /** What the prefab shows stays until the first change. */
  constructor(private readonly entity: Npc) {
    this._bg = entity.node.find(HOME_SIGN);
  }

  get state(): NpcStatus {
    return this._state;
  }
  changeToNone(): void {
    this.enter(NpcStatus.None);
  }
  changeToDisabled(): void {
    this.enter(NpcStatus.Disabled);
  }
  changeToReady(): void {
    this.enter(NpcStatus.Ready);
  }
  changeToActive(): void {
    this.enter(NpcStatus.Active);
  }
  private enter(state: NpcStatus): void {
    this._state = state;
    this.refreshCurState();
  }

  /** Shows it anew. */
  refreshCurState(): void {
    const { entity } = this;
    if (this._state === NpcStatus.None) entity.changeToNone();
    else if (this._state === NpcStatus.Disabled) entity.changeToDisabled();
    else if (this._state === NpcStatus.Ready) entity.changeToReady();
    else entity.changeToActive();
    entity.checkMainPlayer();
  }

  /** The player is near. */
  triggerState(): void {
    if (this._state === NpcStatus.Disabled) this.touchDisabled();
    else if (this._state === NpcStatus.Ready) this.touchReady();
    else if (this._state === NpcStatus.Active) this.touchActive();
  }
  private touchDisabled(): void {
    this.entity.strategy.checkDisabledLock();
    show(this.entity.node.find(HOME_SIGN), false);
  }
  private touchReady(): void {
    show(this.entity.nodeFlag);
    show(this.entity.btnUnlock?.node);
  }
  private touchActive(): void {
    this.entity.showHomeResourceNpcProgress();
    show(this.entity.btnActive?.node);
    show(this.entity.node.find(HOME_SIGN));
  }

  /** The player is away. */
  haltState(): void {
    const { entity } = this;
    entity.hideHomeResourceNpcProgress();
    show(entity.nodeFlag, false);
    show(entity.btnUnlock?.node, false);
    show(entity.btnActive?.node, false);
    show(this._bg, false);
  }
}
