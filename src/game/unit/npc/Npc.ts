import { App } from '../../../App';
import { CFGGlobalDefine } from '../../../config/newCfg/core/CFGGlobalDefine';
import { Label } from '../../../engine/components/Label';
import type { Node } from '../../../engine/node/Node';
import { fromWorld, toWorld } from '../../../engine/node/space';
import { framework } from '../../../framework/Framework';
import { MapManager } from '../../map/MapManager';
import { Entity } from '../base/Entity';
import { NpcStatus, type NpcType } from './NpcDefine';

/** Updates between two looks at whether the player is near. */
const PATIENCE = 20;
const HIGHEST = 32767;

/**
 * Somebody or something that stands on the map and offers something. What lies around it (its name, its floor) hangs in
 * the layers of the map, so that each is drawn at its own depth, and goes with it.
 */
export abstract class Npc extends Entity {
  abstract readonly buildingType: NpcType;
  /** Row of its table. */
  params = -1;
  /** Whether it takes notice of the player. */
  isInit = true;

  status = NpcStatus.None;
  protected labBuildName: Node | null = null;
  protected talkFlag: Node | null = null;
  protected nodeControl: Node | null = null;
  private floor: Node | null = null;
  private pedestal: Node | null = null;
  private updates = 0;

  /** Looks where it stands and takes the state that its kind asks for. */
  abstract checkState(): void;
  /** The player has come near while it's active, or has gone. */
  protected abstract onPlayerNear(): void;
  protected abstract onPlayerAway(): void;

  protected override onLoad(): void {
    const map = MapManager.curMap;
    this.floor = this.moveOut('disabledState', map?.mapLayer, HIGHEST);
    this.pedestal = this.moveOut('dizuo', map?.roadLayer);
    this.labBuildName = this.moveOut('labBuildName', map?.topUILayer);
    this.talkFlag = this.moveOut('talkFlag', map?.topUILayer);
    this.nodeControl = this.moveOut('base_control', App.LayerManager.getBackLayer());
    this.setTalkFlagVisible(false);
    if (this.nodeControl) this.nodeControl.active = false;
  }

  /** Into another layer, at the same place. */
  private moveOut(name: string, layer: Node | null | undefined, order = 0): Node | null {
    const node = this.node.find(name);
    if (!node || !layer) return node;
    const { x, y } = fromWorld(layer, toWorld(node, { x: 0, y: 0 }));
    layer.addChild(node).setPosition(x, y);
    node.zIndex = order;
    return node;
  }

  setParams(id: number): void {
    this.params = id;
    this.checkState();
  }

  setBuildingName(name: string): void {
    const label = this.labBuildName?.getComponent(Label);
    if (label) label.string = name;
  }
  setTalkFlagVisible(visible: boolean): void {
    if (this.talkFlag) this.talkFlag.active = visible;
  }

  protected changeTo(status: NpcStatus): void {
    this.status = status;
    this.showState();
    this.checkMainPlayer();
  }
  private showState(): void {
    if (this.floor) this.floor.active = this.status === NpcStatus.Disabled || this.status === NpcStatus.Ready;
    if (this.pedestal) this.pedestal.active = this.status === NpcStatus.Active;
  }

  protected override update(_dt: number): void {
    if (this.updates++ % PATIENCE === 0) this.checkMainPlayer();
  }

  private checkMainPlayer(): void {
    const player = MapManager.curMap?.mainPlayer;
    if (!this.isInit || !player?.isValidUnit() || !this.node.isValid) return;
    const distance = Math.hypot(this.node.x - player.node.x, this.node.y - player.node.y);
    const isNear = distance <= Number(CFGGlobalDefine.getByKey('building_distance') ?? 0);
    if (isNear && this.status === NpcStatus.Active) this.onPlayerNear();
    else if (!isNear) this.onPlayerAway();
  }

  // In and out of the window

  hideSelfNode(): void {
    for (const node of this.around) if (node) node.active = false;
  }
  showSelfNode(): void {
    if (this.labBuildName) this.labBuildName.active = true;
    this.showState();
    this.checkMainPlayer();
  }
  private get around(): (Node | null)[] {
    return [this.floor, this.pedestal, this.labBuildName, this.talkFlag, this.nodeControl];
  }

  override removeSelf(): void {
    for (const node of this.around) if (node?.isValid) node.destroy();
    super.removeSelf();
  }

  protected override onDestroy(): void {
    framework.timer.clearAll(this);
    super.onDestroy();
  }
}
