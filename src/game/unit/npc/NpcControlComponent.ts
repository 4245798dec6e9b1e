import { App } from '../../../App';
import type { CFG_SceneNpc_Int } from '../../../config/autoCFG/ConfigInterface';
import { CFGFunction } from '../../../config/newCfg/core/CFGFunction';
import type { Label } from '../../../engine/components/Label';
import { Component } from '../../../engine/node/Component';
import type { Node } from '../../../engine/node/Node';
import { Store } from '../../../manager/Store';
import { StoreKeys } from '../../../manager/StoreKeys';
import type { ResSprite } from '../../component/ResSprite';
import type { UIButton } from '../../component/UIButton';
import { Bundles } from '../../utils/Bundles';
import { type NpcTalk, surroundings } from '../surroundings';

/** What a townsperson offers to somebody who stands beside him: his feature, and a talk about the present task. */
export class NpcControlComponent extends Component {
  functionButton!: UIButton;
  labName!: Label;
  spIcon!: ResSprite;
  talkButton!: UIButton;
  /** Points at the talk button until the player has pressed one for the first time. */
  guide!: Node;

  private npcId = 0;
  private talk: NpcTalk | null = null;

  get hasTalk(): boolean {
    return !!this.talk;
  }

  init({ id, funcId, active_name, icon }: CFG_SceneNpc_Int): void {
    this.npcId = id;
    this.labName.string = App.getLan(active_name);
    this.spIcon.setSpriteFrame(`${Bundles.COMMON}common`, `icon_npc_${String(icon).padStart(3, '0')}`);
    this.functionButton.node.active = !!funcId;
    this.functionButton.setOnClick(() => CFGFunction.openView(funcId), this);
    this.talkButton.setOnClick(this.onTalk, this);
  }

  showNode(talkFlag: Node | null): void {
    if (!this.node.isValid) return;
    this.node.active = true;
    this.talk = surroundings.talkOf(this.npcId);
    this.talkButton.node.active = !!this.talk;
    this.guide.active = !!this.talk && !Store.getItemServer(StoreKeys.NPC_TALK_BUTTON_GUIDE);
    const [give, take] = [talkFlag?.getChildByName('flagIcon2'), talkFlag?.getChildByName('flagIcon')];
    if (give) give.active = this.talk?.kind === 'accept';
    if (take) take.active = this.talk?.kind === 'commit';
  }
  hideNode(): void {
    if (this.node.isValid) this.node.active = false;
  }

  private onTalk(): void {
    Store.setItemServer(StoreKeys.NPC_TALK_BUTTON_GUIDE, 1);
    this.guide.active = false;
    this.talk?.open();
  }
}
