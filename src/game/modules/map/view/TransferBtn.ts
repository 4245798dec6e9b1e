/*
 * Shows one land as a button in one of three states: the hero is there, it can be reached by a
 * teleport, or it is covered by clouds. init picks the state, and the stored teleport then decides
 * whether a tap does anything. The scene must be set before init, which reads the land's name by
 * it.
 */
import { App } from '../../../../App';
import { CFG_Scene, CFG_Teleport } from '../../../../config/autoCFG/ConfigInterface';
import { GameEvent } from '../../../../config/GameEvent';
import { ViewId } from '../../../../config/ViewConst';
import type { Label } from '../../../../engine/components/Label';
import type { Node } from '../../../../engine/node/Node';
import { BComponent } from '../../../component/base/BComponent';
import type { UIButton } from '../../../component/buttons/UIButton';
import type { ResSprite } from '../../../component/pictures/ResSprite';
import { showHeroHead } from '../../commonComp/heroes/showHeroHead';
import { canTransfer } from '../model/transfer';

const REACHED = 0xffffff;
const LOCKED = 0x838790;

/** A land on the map of the world. A tap on its gate carries the hero there. */
export class TransferBtn extends BComponent {
  /** The land's scene. */
  scene = 0;
  btn!: UIButton;
  spr!: Node;
  /** Where the hero is. */
  mine!: Node;
  head!: ResSprite;
  clouds!: Node;
  nameLab!: Label;
  plate!: Node;
  minePlate!: Node;

  private teleport: CFG_Teleport | null = null;

  protected override onLoad(): void {
    this.btn.setOnClick(this.onTap, this);
  }

  /** Without a teleport the land lies under clouds. */
  init(teleport: number, isMine: boolean): void {
    // The hero's own land keeps no teleport, so a tap on it has no effect and its gate stays
    // hidden.
    this.teleport = isMine ? null : CFG_Teleport.getOrNull(teleport);
    this.mine.active = this.minePlate.active = isMine;
    this.spr.active = !!this.teleport;
    this.clouds.active = !isMine && !this.teleport;
    this.plate.active = !isMine;
    this.nameLab.string = CFG_Scene.getOrNull(this.scene)?.name ?? '';
    // Grey is for clouded lands only; the hero's own land counts as reached although it has no
    // teleport here.
    this.nameLab.node.color = this.clouds.active ? LOCKED : REACHED;
    if (isMine) showHeroHead(this.head);
  }

  private onTap(): void {
    const { teleport } = this;
    // canTransfer is asked only when there is a teleport; if it refuses, the view stays open and
    // no transfer starts.
    if (!teleport || !canTransfer()) return;
    App.EventManager.emitEvent(GameEvent.START_TRANSFER, teleport.id);
    App.ViewManager.closeByUri(ViewId.TRANSFER_VIEW);
  }
}
