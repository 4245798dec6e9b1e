// The game doesn't use this: on its maps stand a `TaskNpc` and a `BuildingNpc`.

import type { Label } from '../../../engine/components/Label';
import type { Node } from '../../../engine/node/Node';
import type { UIButton } from '../../component/buttons/UIButton';
import type { Npc } from './Npc';
import type { NpcFlagComponent } from './NpcFlagComponent';
import { show } from './NpcParts';

/** The look of an NPC that is made elsewhere. Whoever makes it fills in its parts. */
export class NpcView {
  /**
   * The parts are null until somebody fills them in; the methods below pass over those that are
   * missing.
   */
  disabledState: Node | null = null;
  readyState: Node | null = null;
  activeState: Node | null = null;
  nodeDiZuo: Node | null = null;
  fogBg: Node | null = null;
  compNpcFlag: NpcFlagComponent | null = null;
  labBuildName: Label | null = null;
  btnUnlock: UIButton | null = null;
  btnActive: UIButton | null = null;

  constructor(readonly entity: Npc) {}

  /** The floor stays. */
  resetState(): void {
    // NpcParts hides the floor in its resetState, whereas here it is switched on. A state without
    // a floor must therefore hide it afterwards.
    show(this.disabledState);
    for (const node of [this.readyState, this.activeState, this.nodeDiZuo, this.fogBg]) show(node, false);
  }
  changeToNone(): void {
    this.resetState();
    this.hideFlag();
  }
  changeToDisabled(): void {
    this.resetState();
    // Nothing more to show: the floor is on since resetState.
    this.hideFlag();
  }
  changeToReady(): void {
    this.resetState();
    this.showFlag();
    // These join the floor that resetState has left visible.
    show(this.readyState);
    show(this.fogBg);
  }
  changeToActive(): void {
    this.resetState();
    this.hideFlag();
    show(this.activeState);
    show(this.nodeDiZuo);
    // Has to come after resetState, which has just switched the floor on.
    show(this.disabledState, false);
  }

  setBuildingName(name: string): void {
    if (this.labBuildName) this.labBuildName.string = name;
  }
  showBuildingName(): void {
    show(this.labBuildName?.node);
  }
  hideBuildingName(): void {
    show(this.labBuildName?.node, false);
  }
  showFlag(): void {
    this.compNpcFlag?.showNode();
  }
  hideFlag(): void {
    this.compNpcFlag?.hideNode();
  }

  setBtnUnlockGrayEffect(isGray: boolean): void {
    setGray(this.btnUnlock, isGray);
  }
  setBtnActiveGrayEffect(isGray: boolean): void {
    setGray(this.btnActive, isGray);
  }

  clear(): void {
    // Takes the whole NPC away, not just its look. The parts held here are not set to null.
    this.entity.removeSelf();
  }
}

function setGray(button: UIButton | null, isGray: boolean): void {
  if (!button) return;
  // Gray and untouchable go together: isGray true gives touchEnable false, and isGray false brings
  // back both touch and colour.
  button.touchEnable = !isGray;
  button.setGrayEffect(isGray);
}
