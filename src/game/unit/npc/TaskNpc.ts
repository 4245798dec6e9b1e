import { App } from '../../../App';
import { CFG_SceneNpc_Int } from '../../../config/autoCFG/ConfigInterface';
import { GameEvent } from '../../../config/GameEvent';
import { Skeleton } from '../../../engine/components/Skeleton';
import type { Node } from '../../../engine/node/Node';
import { Logger } from '../../../framework/log/Logger';
import { MapManager } from '../../map/MapManager';
import { Bundles } from '../../utils/Bundles';
import { Npc } from './Npc';
import { NpcControlComponent } from './NpcControlComponent';
import { NpcActiveOperate, NpcStatus, NpcType, SPECIAL_NPC_ID } from './NpcDefine';
import { NpcManager } from './NpcManager';

const REST = 'animation';
const FLAG_ABOVE_NAME = 70;

/** A townsperson who gives tasks or opens a feature. Who comes near is offered it. */
export class TaskNpc extends Npc {
  readonly buildingType = NpcType.Task;
  /** Its figure hangs in here. */
  conModel!: Node;

  private figure: Node | null = null;
  private panel: NpcControlComponent | null = null;
  private readonly recheck = (): void => this.checkState();

  protected override onLoad(): void {
    super.onLoad();
    this.panel = this.nodeControl?.getComponent(NpcControlComponent) ?? null;
    App.EventManager.addEventListener(GameEvent.NPC_STATE_CHECK, this.recheck, this);
  }
  protected override onDestroy(): void {
    App.EventManager.removeEventListener(GameEvent.NPC_STATE_CHECK, this.recheck, this);
    super.onDestroy();
  }

  private get isDoor(): boolean {
    return this.params === SPECIAL_NPC_ID.ABYSS;
  }

  override setParams(id: number): void {
    const row = CFG_SceneNpc_Int.getOrNull(id);
    this.isInit = !!row;
    if (!row) Logger.trace('>>>找不到NPC的消耗：', id);
    super.setParams(id);
    if (!row) return;
    this.panel?.init(row);
    this.setBuildingName(App.getLan(row.name));
    void this.loadFigure(row);
  }

  private async loadFigure({ model, scale }: CFG_SceneNpc_Int): Promise<void> {
    const path = `${Bundles.NPC_MODEL}${model}/${model}`;
    const figure = await this.getPrefabNode(path).catch(() => null);
    if (!figure || !this.node.isValid) return;
    this.figure = this.conModel.addChild(figure);
    const ske = figure.find('ske');
    if (ske) ske.scale = scale || 1;
    const skin = figure.find('Skin');
    if (this.labBuildName) {
      this.labBuildName.y += (skin?.height ?? 0) * (scale || 1);
      if (this.talkFlag) this.talkFlag.y = this.labBuildName.y + FLAG_ABOVE_NAME;
    }
    this.playAni(REST, true);
  }

  /** Townspeople are there for whoever meets their condition; the door of the abyss once its run is over. */
  checkState(): void {
    const isOpen = NpcManager.instance.isActiveTaskNpc(this.params);
    this.changeTo(isOpen ? NpcStatus.Active : NpcStatus.Disabled);
    const player = MapManager.curMap?.mainPlayer;
    if (!isOpen || !this.isDoor || !player) return;
    player.activeArrow2(this.params);
    App.EventManager.emitEvent(GameEvent.NPC_TASK_ACTIVE_PAYMENT, this.params);
  }

  protected onPlayerNear(): void {
    if (this.isDoor || !this.panel) return;
    this.panel.showNode(this.talkFlag);
    this.setTalkFlagVisible(this.panel.hasTalk);
  }
  protected onPlayerAway(): void {
    this.panel?.hideNode();
  }

  /** The player calls upon it. Some can be called upon once only. */
  active(): void {
    this.changeTo(NpcStatus.Disabled);
    if (CFG_SceneNpc_Int.getOrNull(this.params)?.activeOperate === NpcActiveOperate.Remove) this.node.active = false;
  }

  playAni(clip: string, loop: boolean, onDone?: () => void): void {
    this.figure?.find('ske')?.getComponent(Skeleton)?.play(clip, loop, onDone);
  }

  override hideSelfNode(): void {
    super.hideSelfNode();
    if (this.figure) this.figure.active = false;
  }
  override showSelfNode(): void {
    super.showSelfNode();
    if (this.figure) this.figure.active = true;
  }
}
