import { AppConfig } from '../../AppConfig';
import { GameGroup, UnitType } from '../../config/GameDefine';
import type { Component, ComponentClass } from '../../engine/node/Component';
import { Node } from '../../engine/node/Node';
import type { Point } from '../../engine/node/space';
import { BaseClass } from '../../framework/assets/BaseClass';
import { Logger } from '../../framework/log/Logger';
import { Monster } from '../unit/actor/monster/Monster';
import { Pet } from '../unit/actor/pet/Pet';
import { MyPlayer } from '../unit/actor/player/MyPlayer';
import { OtherPlayer } from '../unit/actor/player/OtherPlayer';
import { Unit } from '../unit/base/Unit';
import { fight } from '../unit/fight/fight';
import { NPC_TASK_PREFAB_PATH, SPECIAL_NPC_ID } from '../unit/npc/NpcDefine';
import { NpcManager } from '../unit/npc/NpcManager';
import { TaskNpc } from '../unit/npc/TaskNpc';
import type { VoGroundEffect } from '../unit/VoGroundEffect';
import type { VoHero } from '../unit/VoHero';
import type { VoUnit } from '../unit/VoUnit';
import { Bundles } from '../utils/Bundles';
import { MathUtils } from '../utils/MathUtils';
import type { MapUnitBase } from './MapUnitBase';
import { QuadtreeManager } from './quadtree/QuadtreeManager';

/** An effect that doesn't turn with its caster. */
const LIES_FLAT = 0;
/** Brings its own component. */
const DROP = 'prefabs/game/map/drop';

/** Turns a record into a unit on its map. What arrives after the map has stopped is given back. */
export class MapUnitFactory extends BaseClass {
  constructor(private readonly map: MapUnitBase) {
    super();
  }

  /** Nothing if the record can't be shown. */
  create(record: VoUnit): Promise<Unit | null> {
    switch (record.unitType) {
      case UnitType.Hero:
        return this.createHero(record as VoHero);
      case UnitType.Monster:
        return this.createFigure(record, record.identity, Monster);
      case UnitType.Pet:
        return this.createFigure(record, record.identity, Pet);
      case UnitType.DropItem:
        return this.createDrop(record);
      case UnitType.FireWall:
      case UnitType.GroundAura:
        return this.createGroundEffect(record as VoGroundEffect);
      default:
        Logger.error('MapUnitFactory.createAsync 未知的单位类型', record.unitType);
        return Promise.resolve(null);
    }
  }

  private createHero(record: VoHero): Promise<Unit | null> {
    return this.createFigure(record, record.dressHeroId, record.isMainPlayer ? MyPlayer : OtherPlayer);
  }

  private async createFigure(
    record: VoUnit,
    model: number,
    type: ComponentClass<MyPlayer | OtherPlayer | Monster | Pet>,
  ): Promise<Unit | null> {
    const path = `${Bundles.MODEL}${model}/${model}`;
    const node = await this.load(path);
    if (!node) return null;
    const unit = node.addComponent(type) as unknown as Unit;
    unit.takeFigure();
    unit.bundlePath = path;
    this.place(unit, record, this.map.entityLayer);
    unit.initInfo();
    unit.updateWeapon();
    unit.updateHorse(false);
    fight.effects.showRoleStateEffect(unit);
    return unit;
  }

  private place(unit: Unit, record: VoUnit, layer: Node): void {
    const { node } = unit;
    node.group = GameGroup.player;
    unit.data = record;
    unit.context = this.map.context;
    unit.scale = record.scale / 100;
    record.x = record.rebornPosX;
    record.y = record.rebornPosY;
    node.setPosition(record.x, record.y);
    node.zIndex = -Math.round(record.y);
    layer.addChild(node);
    const { x, y } = MathUtils.angleCWToVector(record.dir);
    unit.direction = MathUtils.get2DDirection(x, y);
  }

  private async createDrop(record: VoUnit): Promise<Unit | null> {
    const node = await this.load(DROP);
    const drop = node?.components.find((part): part is Unit => part instanceof Unit);
    if (!drop) return null;
    drop.bundlePath = DROP;
    record.rebornPosX = record.x;
    record.rebornPosY = record.y;
    this.place(drop, record, this.map.skillBottomLayer);
    drop.initInfo();
    return drop;
  }

  /** Flames and lights on the ground: all pictures of a skill under one node. */
  private async createGroundEffect(record: VoGroundEffect): Promise<Unit | null> {
    const pictures = record.effStr.map((text) => text.split('#'));
    const nodes = await Promise.all(pictures.map(([name]) => this.load(`${Bundles.SKILL}${name}/${name}`)));
    if (!this.isOpen) return null;
    const unit = new Node('ground').addComponent(Unit);
    record.rebornPosX = record.x;
    record.rebornPosY = record.y;
    this.place(unit, record, this.map.skillBottomLayer);
    nodes.forEach((node, i) => {
      if (!node) return;
      unit.node.addChild(node);
      if (Number(pictures[i]![2] ?? 0) !== LIES_FLAT) node.angle = unit.direction;
    });
    return unit;
  }

  // Townspeople

  /** One after the other, as the map lists them. One that can't be had doesn't keep the others away. */
  async createTaskNpc(): Promise<void> {
    for (const place of this.map.mapData?.listOf('task') ?? []) {
      if (NpcManager.instance.hasTaskNpc(place.id)) continue;
      const layer = place.id === SPECIAL_NPC_ID.ABYSS ? this.map.skillBottomLayer : this.map.entityLayer;
      const npc = await this.createNpc(layer, NPC_TASK_PREFAB_PATH, TaskNpc, place);
      if (!npc) continue;
      NpcManager.instance.addTaskNpc(place.id, npc);
      npc.node.group = GameGroup.player;
      const isMet = (): boolean => NpcManager.instance.isActiveTaskNpc(place.id);
      QuadtreeManager.instance.addNpc(place, npc.node, npc, isMet);
      npc.setParams(place.id);
    }
  }

  async createNpc<Npc extends Component>(
    layer: Node,
    path: string,
    type: ComponentClass<Npc>,
    { id, x, y }: Point & { readonly id: number },
  ): Promise<Npc | null> {
    const node = await this.load(path);
    if (!node) return null;
    node.name = `npc_${id}`;
    node.setPosition(x, y);
    node.zIndex = -Math.round(y);
    const npc = node.getComponent(type) ?? node.addComponent(type);
    layer.addChild(node);
    return npc;
  }

  /** Gives back what the unit was made of, before it's removed. */
  recycle({ node }: Unit): void {
    for (const part of [...(node?.children ?? []), node]) this.clearSingleNodeAssetCount(part);
  }

  private async load(path: string): Promise<Node | null> {
    const node = await this.getPrefabNode(path, AppConfig.getBundleName(path)).catch(() => null);
    if (this.isOpen) return node;
    this.clearSingleNodeAssetCount(node);
    node?.destroy();
    return null;
  }
  private get isOpen(): boolean {
    return !!this.map.context.entityLayer;
  }
}
