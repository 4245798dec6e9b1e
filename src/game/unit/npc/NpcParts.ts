/*
 * Finds the parts of an NPC by node name, hangs several of them in layers of the map or screen,
 * and switches them on and off by state. initUI has to run first; until then the parts are null
 * and the state methods pass over them. Parts that were moved are no longer children of the NPC's
 * node, so placeAt, hideSelfNode and removeSelf reach them through one shared list. Each changeTo
 * method hides the state nodes with resetState before it shows those it needs.
 */
import { App } from '../../../App';
import { CFG_NpcBuilding_Int } from '../../../config/autoCFG/ConfigInterface';
import { Label } from '../../../engine/components/Label';
import type { Component } from '../../../engine/node/Component';
import type { Node } from '../../../engine/node/Node';
import { fromWorld, type Point, toWorld } from '../../../engine/node/space';
import { UIButton } from '../../component/buttons/UIButton';
import { ResSprite } from '../../component/pictures/ResSprite';
import { MapManager } from '../../map/MapManager';
import { QuadtreeManager } from '../../map/quadtree/QuadtreeManager';
import { Entity } from '../base/Entity';
import { Legible } from '../info/Legible';
import { NpcControlComponent } from './NpcControlComponent';
import { NpcFlagComponent } from './NpcFlagComponent';

/**
 * Serves as a z order: initUI gives it to the floor, and its negative to the flag.
 */
export const HIGHEST = 32767;
/** Of the panel, from the middle of the screen: beside the hero. */
const PANEL = { x: 173, y: -105 };
const READY_WIDTH = 200;

/**
 * Passes over a node that is missing or destroyed, so callers can hand in optional parts
 * unchecked.
 */
export const show = (node: Node | null | undefined, visible = true): void => {
  if (node?.isValid) node.active = visible;
};

/**
 * What an NPC is made of, by the names of the nodes in its prefab. Each part may be missing. Some of them hang in layers of
 * the map or of the screen, so that each is drawn at its own depth, and go with the NPC.
 */
export abstract class NpcParts extends Entity {
  /** Row of the buildings' table. */
  buildingId = -1;
  /** In its disabled state a home shows the level that it needs. */
  isShowDisableNum = false;

  /**
   * Not one node per state: changeToReady shows readyState and disabledState together.
   */
  protected activeState: Node | null = null;
  protected readyState: Node | null = null;
  /** The floor. */
  protected disabledState: Node | null = null;
  protected nodeUnLockLevel: Label | null = null;
  protected nodeHomeDisabled: Node | null = null;
  btnUnlock: UIButton | null = null;
  btnActive: UIButton | null = null;
  nodeFlag: Node | null = null;
  compNpcFlag: NpcFlagComponent | null = null;
  protected nodeControl: Node | null = null;
  compControlFlag: NpcControlComponent | null = null;
  protected labBuildName: Label | null = null;
  protected talkFlag: Node | null = null;
  protected flagIcon: ResSprite | null = null;
  protected flagIcon2: ResSprite | null = null;
  protected nodeDiZuo: Node | null = null;
  protected fogBg: Node | null = null;
  protected spRewardIcon: ResSprite | null = null;
  protected labReward: Label | null = null;

  protected initUI(): void {
    const find = (name: string): Node | null => this.node.find(name);
    // Takes the component from the named node itself, and gives null if either the node or the
    // component is missing.
    const on = <T extends Component>(type: abstract new () => T, name: string): T | null =>
      find(name)?.getComponent(type) ?? null;
    this.activeState = find('active');
    this.readyState = find('ready');
    this.disabledState = find('disabled');
    this.nodeUnLockLevel = on(Label, 'lblUnLockLevel');
    this.nodeHomeDisabled = find('base_home_disabled');
    this.btnUnlock = on(UIButton, 'btnUnlock');
    this.btnActive = on(UIButton, 'btnActive');
    this.nodeFlag = find('base_flag');
    this.compNpcFlag = on(NpcFlagComponent, 'base_flag');
    this.nodeControl = find('base_control');
    this.compControlFlag = on(NpcControlComponent, 'base_control');
    this.labBuildName = on(Label, 'labBuildName');
    this.labBuildName?.node.addComponent(Legible);
    this.talkFlag = find('talkFlag');
    this.flagIcon = on(ResSprite, 'flagIcon');
    this.flagIcon2 = on(ResSprite, 'flagIcon2');
    this.nodeDiZuo = find('dizuo');
    this.fogBg = find('fogBg');
    this.spRewardIcon = on(ResSprite, 'spRewardIcon');
    this.labReward = on(Label, 'labReward');

    const map = MapManager.curMap;
    // The moves come after all the searches: find starts at this.node and couldn't reach a part
    // that hangs elsewhere, nor the floor by the name 'disabled' once it is renamed.
    this.moveTo(map?.mapLayer, this.disabledState, HIGHEST);
    if (this.disabledState) this.disabledState.name = 'NpcFloor';
    this.moveTo(map?.fogLayer, this.nodeFlag, -HIGHEST);
    this.moveTo(map?.topUILayer, this.labBuildName?.node);
    this.moveTo(map?.topUILayer, this.talkFlag);
    this.moveTo(map?.roadLayer, this.nodeDiZuo);
    this.moveTo(map?.roadLayer, this.fogBg);
    show(this.talkFlag, false);
    show(this.activeState, false);
    if (this.readyState) {
      // With the vertical anchor and y both at 0, the node's edge, not its middle, lies on its
      // parent's origin.
      this.readyState.setAnchor(this.readyState.anchorX, 0);
      this.readyState.y = 0;
      this.readyState.width = READY_WIDTH;
    }
    show(this.readyState, false);
    // Detached first, because checkInit hangs the panel up only while it has no parent.
    this.nodeControl?.detach();
    show(this.nodeControl, false);
    this.checkInit();
    // A default from the buildings' table. The || catches a missing row as well as a blank name. A
    // subclass can set another name afterwards.
    this.setBuildingName(CFG_NpcBuilding_Int.getOrNull(this.buildingId)?.name || '没配置');
    this.showBuildingName();
  }

  /** Into another layer, at the same place. */
  private moveTo(layer: Node | undefined, node: Node | null | undefined, order = 0): void {
    // Without its layer a node stays where the prefab has it.
    if (!node || !layer) return;
    // The world position has to be read before the parent changes. A node at world (500, 300),
    // moved into an unscaled, unturned layer whose origin is at world (100, 200), gets (400, 100).
    const { x, y } = fromWorld(layer, toWorld(node, { x: 0, y: 0 }));
    layer.addChild(node).setPosition(x, y);
    node.zIndex = order;
  }

  /** The main screen, in which the panel lies, may come later than the map. */
  checkInit(): void {
    const { nodeControl } = this;
    const layer = App.LayerManager.getBackLayer();
    // Makes repeated calls harmless: nothing happens once the panel hangs somewhere, is destroyed,
    // or the layer isn't there yet.
    if (!nodeControl?.isValid || nodeControl.parent || !layer?.isValid) return;
    layer.addChild(nodeControl).setPosition(PANEL.x, PANEL.y);
  }

  /** What hangs in other layers. */
  private get around(): (Node | null | undefined)[] {
    // Built anew from the fields at each call. Destroyed nodes stay in it, so its users check
    // isValid where it matters.
    const { disabledState, nodeFlag, nodeDiZuo, fogBg, labBuildName, nodeControl, talkFlag } = this;
    return [disabledState, nodeFlag, nodeDiZuo, fogBg, labBuildName?.node, nodeControl, talkFlag];
  }

  /** Elsewhere on the map, with whatever hangs in other layers. */
  placeAt({ x, y }: Point): void {
    // The shift is worked out before the node moves. From (100, 50) to (130, 40) it is (30, -10),
    // which takes a floor at (400, 100) to (430, 90). This counts on the layers sharing one scale.
    // The control panel is left out, as it has a fixed place on the screen.
    const [dx, dy] = [x - this.node.x, y - this.node.y];
    for (const part of this.around)
      if (part?.isValid && part !== this.nodeControl) part.setPosition(part.x + dx, part.y + dy);
    this.node.setPosition(x, y);
    QuadtreeManager.instance.moveNpc(this.node, dx, dy);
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
  setTalkFlagVisible(visible: boolean): void {
    show(this.talkFlag, visible);
  }

  // States

  resetState(): void {
    // The flag, the control panel and nodeHomeDisabled aren't in this list; the changeTo methods
    // deal with them where they need to.
    for (const node of [this.activeState, this.readyState, this.disabledState, this.nodeDiZuo, this.fogBg])
      show(node, false);
  }
  changeToNone(): void {
    this.resetState();
    this.hideFlag();
  }
  changeToDisabled(): void {
    this.resetState();
    this.hideFlag();
    show(this.disabledState);
    show(this.nodeHomeDisabled, this.isShowDisableNum);
  }
  changeToReady(): void {
    this.resetState();
    this.showFlag();
    show(this.readyState);
    // resetState has just hidden the floor, so it is switched on again beneath the ready node.
    show(this.disabledState);
    show(this.nodeHomeDisabled, false);
    show(this.fogBg);
  }
  changeToActive(): void {
    this.resetState();
    this.hideFlag();
    // An NPC that has just become active may still have its panel open.
    this.compControlFlag?.hideNode();
    show(this.activeState);
    show(this.nodeDiZuo);
  }

  // Out of view, and gone

  hideSelfNode(): void {
    // Covers only what hangs in other layers; this.node itself isn't switched here.
    for (const node of this.around) show(node, false);
  }

  override removeSelf(): void {
    // These wouldn't go with this.node, since they are not its children. They are destroyed before
    // the base class removes the rest.
    for (const node of this.around) node?.destroy();
    super.removeSelf();
  }
}
