/*
 * Loads the prefab for a record, takes or adds the component of its kind and fills it from the
 * record. createAsync picks the way by unit type: figures that walk share one path, while trees,
 * drops and ground effects have their own, and all of them meet in place, which ties unit, record
 * and context together. Loading looks before and after the wait whether the map is still open, so
 * a failed load and a stopped map both come out as null. Task NPCs take another route:
 * createTaskNpc works through the places in the map's data and paces itself by the loading cover.
 */
import { App } from '../../App';
import { AppConfig } from '../../AppConfig';
import { CFG_CallPets_Int } from '../../config/autoCFG/ConfigInterface';
import { GameGroup, UnitType } from '../../config/GameDefine';
import type { ComponentClass } from '../../engine/node/Component';
import { Node } from '../../engine/node/Node';
import type { Point } from '../../engine/node/space';
import { BoxCollider } from '../../engine/physics/BoxCollider';
import { EffectSingleCase } from '../../framework/animator-effect/EffectSingleCase';
import { BaseClass } from '../../framework/assets/BaseClass';
import { framework } from '../../framework/Framework';
import { Logger } from '../../framework/log/Logger';
import { GameManager } from '../../manager/GameManager';
import { CameraController } from '../camera/CameraController';
import { Monster } from '../unit/actor/monster/Monster';
import { Pet } from '../unit/actor/pet/Pet';
import { MyPlayer } from '../unit/actor/player/MyPlayer';
import { OtherPlayer } from '../unit/actor/player/OtherPlayer';
import type { Entity } from '../unit/base/Entity';
import type { Unit } from '../unit/base/Unit';
import { fight } from '../unit/fight/fight';
import { DropObject } from '../unit/ground/DropObject';
import { FireWall, GroundAura, type GroundEffect } from '../unit/ground/GroundEffect';
import { Tree } from '../unit/ground/Tree';
import { DropNumObj } from '../unit/info/DropNumObj';
import { NPC_TASK_PREFAB_PATH, SPECIAL_NPC_ID } from '../unit/npc/NpcDefine';
import { NpcManager } from '../unit/npc/NpcManager';
import { TaskNpc } from '../unit/npc/TaskNpc';
import type { VoDropItem } from '../unit/VoDropItem';
import type { VoGroundEffect } from '../unit/VoGroundEffect';
import type { VoHero } from '../unit/VoHero';
import type { VoMonster } from '../unit/VoMonster';
import type { VoPet } from '../unit/VoPet';
import type { VoTree } from '../unit/VoTree';
import type { VoUnit } from '../unit/VoUnit';
import { Bundles } from '../utils/Bundles';
import { MathUtils } from '../utils/MathUtils';
import type { MapUnitBase } from './MapUnitBase';
import { QuadtreeManager } from './quadtree/QuadtreeManager';

/** An effect that doesn't turn with its caster. */
const LIES_FLAT = 0;
const DROP = 'prefabs/game/map/drop';
/** Behind the letters, above and below. */
const LABEL_MARGIN = 5;
const BEAM_SCALE = 0.8;
/** Frames from one to the next when the player is there already. */
const BETWEEN_NPCS = 8;

/** From what the window shows. */
function distanceOf(place: Point): number {
  // 0 stands for "on the screen". Without a camera each place counts as being there.
  const camera = CameraController.instance;
  if (!camera || camera.shows(place)) return 0;
  const { x, y } = camera.getCenterPosition();
  return Math.hypot(place.x - x, place.y - y);
}

/** Turns a record into a unit on its map. What arrives after the map has stopped is dropped. */
export class MapUnitFactory extends BaseClass {
  constructor(private readonly map: MapUnitBase) {
    super();
  }

  /** Nothing if the record can't be shown. */
  createAsync(record: VoUnit): Promise<Unit | null> {
    // The casts rely on unitType alone, so a record must carry the type that fits its class.
    switch (record.unitType) {
      case UnitType.Hero:
        return this.createHeroAsync(record as VoHero);
      case UnitType.Monster:
        return this.createMonsterAsync(record as VoMonster);
      case UnitType.Pet:
        return this.createPetAsync(record as VoPet);
      case UnitType.Tree:
        return this.createTreeAsync(record as VoTree);
      case UnitType.DropItem:
        return this.createDropItemAsync(record as VoDropItem);
      case UnitType.FireWall:
        return this.createGroundEffect(record as VoGroundEffect, FireWall);
      case UnitType.GroundAura:
        return this.createGroundEffect(record as VoGroundEffect, GroundAura);
      default:
        Logger.error('MapUnitFactory.createAsync 未知的单位类型', record.unitType);
        return Promise.resolve(null);
    }
  }

  // Whoever walks

  private async createHeroAsync(record: VoHero): Promise<Unit | null> {
    // dressHeroId is copied before the wait, so the look that was loaded can be compared
    // afterwards with the one the record has by then.
    const { dressHeroId, isMainPlayer, playerName, identity } = record;
    const type = isMainPlayer ? MyPlayer : OtherPlayer;
    const hero = await this.createFigure(record, dressHeroId, type, `H:${playerName}>${identity}`);
    if (!hero || record.dressHeroId === dressHeroId) return hero;
    // He has changed while this picture was on the way.
    hero.removeSelf();
    // Starts over with the new look, and does so again if it changes once more, until picture and
    // record agree. A load that fails isn't repeated.
    return this.createHeroAsync(record);
  }

  private async createMonsterAsync(record: VoMonster): Promise<Unit | null> {
    const name = record.isBoss ? 'uncombined' : record.playerName;
    const monster = await this.createFigure(record, record.identity, Monster, name);
    if (!monster) return null;
    const box = monster.node.getComponent(BoxCollider);
    // The collider has to grow with the figure, whose scale was set in place. A box of 60 by 80 at
    // scale 1.5 becomes 90 by 120, and an offset of 60, half the new height, puts its lower edge
    // at the node's origin.
    if (box) {
      box.width *= monster.scale;
      box.height *= monster.scale;
      box.offsetY = box.height / 2;
      box.apply();
    }
    monster.skillLearned.initSkillGroup(record.getSkills());
    return monster;
  }

  /** A light tells that it comes. */
  private createPetAsync(record: VoPet): Promise<Unit | null> {
    const light = CFG_CallPets_Int.getOrNull(record.id)?.live_effect;
    const { x, y } = record;
    // Nobody waits for the light: the figure loads meanwhile, and a light that fails is ignored
    // and doesn't keep the pet away.
    if (light)
      EffectSingleCase.instance
        .show(`${light}/${light}`, this.map.skillTopLayer, { pos: { x, y }, loopCount: 1 }, Bundles.MAP_OTHER)
        .catch(() => {});
    return this.createFigure(record, record.identity, Pet, record.playerName);
  }

  private async createFigure(
    record: VoUnit,
    model: number,
    type: ComponentClass<MyPlayer | OtherPlayer | Monster | Pet>,
    name: string,
  ): Promise<Unit | null> {
    const path = `${Bundles.MODEL}${model}/${model}`;
    Logger.trace('create', name, path);
    const node = await this.load(path);
    if (!node) return null;
    node.name = name;
    node.group = GameGroup.player;
    const unit = node.addComponent(type) as Unit;
    unit.takeFigure();
    unit.bundlePath = path;
    // Gives the unit its data and context, so it comes before the calls that set up info, weapon
    // and horse.
    this.place(unit, record, this.map.entityLayer, { x: record.rebornPosX, y: record.rebornPosY });
    unit.initInfo();
    unit.updateWeapon();
    unit.updateHorse(false);
    fight.effects.showRoleStateEffect(unit);
    return unit;
  }

  /** Without a layer it stays in its own. */
  private place(unit: Unit, record: VoUnit, layer: Node | null, { x, y }: Point): void {
    const { node } = unit;
    unit.data = record;
    unit.context = this.map.context;
    // The record holds a percentage: 150 gives a scale of 1.5.
    unit.scale = record.scale / 100;
    // The record follows the place that was chosen, so that record and node agree from the start.
    // For a figure this is the reborn place, which may differ from the old x and y.
    record.x = x;
    record.y = y;
    node.setPosition(x, y);
    // Who stands lower is drawn in front: a y of 80 gives -80, which is above the -120 of a y of
    // 120.
    node.zIndex = -Math.round(y);
    layer?.addChild(node);
    // The angle in dir becomes a vector first, as get2DDirection takes an x and a y.
    const to = MathUtils.angleCWToVector(record.dir);
    unit.direction = MathUtils.get2DDirection(to.x, to.y);
  }

  // Whatever stands or lies

  private async createTreeAsync(record: VoTree): Promise<Unit | null> {
    const path = `${Bundles.TREE}${record.identity}`;
    // The component has to be part of the prefab; it isn't added here, and without it the answer
    // is null.
    const tree = (await this.load(path))?.getComponent(Tree) as Unit | null | undefined;
    if (!tree) return null;
    const { unitId, rebornPosX: x, rebornPosY: y } = record;
    tree.bundlePath = path;
    this.place(tree, record, this.map.entityLayer, { x, y });
    tree.node.name = `T:${unitId}>${x}.${y}`;
    tree.refreshHp();
    return tree;
  }

  private async createDropItemAsync(record: VoDropItem): Promise<Unit | null> {
    const drop = (await this.load(DROP))?.getComponent(DropObject);
    if (!drop) return null;
    const unit: Unit = drop;
    unit.bundlePath = DROP;
    // The record serves as its own place: a drop lies at x and y, not at the reborn place that
    // figures and trees use.
    this.place(unit, record, this.map.skillBottomLayer, record);
    unit.initInfo();
    // A buff gets neither a name nor the jump. A drop with a count of 0 jumps but has no name.
    if (record.dropCount > 0 && !record.isBuff) this.nameDrop(drop, record);
    if (!record.isBuff) drop.jumpOut();
    return unit;
  }

  /** Its name lies below it, and a light over what is worth more. */
  private nameDrop(drop: DropObject, record: VoDropItem): void {
    const makers = GameManager.instance?.otherMgr;
    if (!makers) return;
    const { dropLabLayer, dropImgLayer, effectLayer } = this.map;
    const { x, y } = record;
    const below = y - drop.node.height / 2;
    // Name, background and beam hang in layers of the map and not under the drop. The drop keeps
    // them in its fields, since removing its own node wouldn't remove them.
    drop.numNode = dropLabLayer.addChild(makers.getDropNumObject());
    drop.numNode.setPosition(x, below);
    const label = drop.numNode.getComponent(DropNumObj)!;
    label.data = record;
    drop.numBgNode = dropImgLayer.addChild(makers.getDropNumBgObject());
    drop.numBgNode.setPosition(x, below);
    const background = drop.numBgNode.getChildByName('bgNode');
    // A label 60 wide and 20 high gets a background of 80 by 25.
    background?.setSize((label.lab?.node.width ?? 0) + 4 * LABEL_MARGIN, label.getHeight() + LABEL_MARGIN);
    const quality = record.getQuality();
    // Only a quality above 0 earns a beam.
    if (quality <= 0) return;
    const beam = makers.getDropBeam(quality);
    beam.name = 'beamEff';
    beam.scale = BEAM_SCALE;
    beam.setPosition(x, y);
    drop.beamNode = effectLayer.addChild(beam);
  }

  /** Flames and lights on the ground: all pictures of a skill under one node. */
  private async createGroundEffect(record: VoGroundEffect, type: ComponentClass<GroundEffect>): Promise<Unit | null> {
    const { effStr, unitId, x, y } = record;
    // Parts stand between # signs: the first names the picture, the third says whether an aura's
    // picture turns with the unit. A missing third part reads as 0, so the picture lies flat.
    const pictures = effStr.map((text) => text.split('#'));
    // Promise.all keeps the order, so node i belongs to picture i. One that can't be loaded is
    // null and leaves a gap without shifting the others.
    const nodes = await Promise.all(pictures.map(([name]) => this.load(`${Bundles.SKILL}${name}/${name}`)));
    if (!this.isOpen) {
      // load destroys what arrives after the map has stopped. Pictures that came before that,
      // while others were still on the way, have to be destroyed here.
      for (const node of nodes) node?.destroy();
      return null;
    }
    const ground = new Node('ground').addComponent(type);
    const unit = ground as Unit;
    unit.node.group = GameGroup.player;
    // The parent is given here, which is why place gets null for the layer.
    ground.init({ parent: this.map.skillBottomLayer });
    this.place(unit, record, null, record);
    const isAura = type === GroundAura;
    nodes.forEach((node, i) => {
      if (!node) return;
      node.name = `${isAura ? 'groundAura' : 'fireWall'}: eff:${i} unitId:${unitId}>${x}.${y}`;
      node.zIndex = i;
      unit.node.addChild(node);
      if (isAura) node.angle = Number(pictures[i]![2] ?? 0) === LIES_FLAT ? 0 : unit.direction;
    });
    return unit;
  }

  // Townspeople

  /**
   * One after the other; one that can't be had doesn't keep the others away. While the game loads, the player waits for
   * those on his first screen alone. The others come when he is there, the nearest first, with time between them.
   */
  async createTaskNpc(): Promise<void> {
    // A copy, as sorting and shifting would otherwise change the map's own list.
    const waiting = [...(this.map.data?.listOf('task') ?? [])];
    // Read once for the whole run. Without a cover at the start, the NPCs are made in the order of
    // the list and without pauses.
    const isLoading = !!App.LayerManager.cover;
    while (waiting.length && this.isOpen) {
      if (isLoading) {
        // Sorted anew in each round, because the camera may have moved since the last one.
        waiting.sort((a, b) => distanceOf(a) - distanceOf(b));
        const isCovered = !!App.LayerManager.cover;
        const isAwaited = isCovered && distanceOf(waiting[0]!) === 0;
        // With distances 0, 0 and 300 under the cover, the first two are made without a pause. The
        // third is looked at again after each single frame until the cover is gone; then it's made
        // after a pause of 8 frames.
        if (!isAwaited) await this.rest(isCovered ? 1 : BETWEEN_NPCS);
        if (isCovered && !isAwaited) continue;
      }
      const place = waiting.shift()!;
      // Asked after the pause, since another call may have added this NPC in the meantime.
      if (NpcManager.instance.hasTaskNpc(place.id)) continue;
      const layer = place.id === SPECIAL_NPC_ID.ABYSS ? this.map.skillBottomLayer : this.map.entityLayer;
      const npc = await this.createNpc(layer, NPC_TASK_PREFAB_PATH, TaskNpc, place);
      // The place has already left the list, so a failed one isn't tried again.
      if (!npc) continue;
      NpcManager.instance.addTaskNpc(place.id, npc);
      npc.node.group = GameGroup.player;
      // Handed over as a function and not as a value, so an activation that comes later, as from
      // requestNPCData, still counts.
      const isMet = (): boolean => NpcManager.instance.isActiveTaskNpc(place.id);
      QuadtreeManager.instance.addNpc(place, npc.node, npc, isMet);
      npc.setParams(place.id);
    }
  }

  private rest(frames: number): Promise<void> {
    return new Promise((resolve) => framework.timer.frameOnce(frames, this, resolve, null, false));
  }

  /** Nobody stands on the edge of a map: such a place was never set. */
  async createNpc<Npc extends Entity>(
    layer: Node,
    path: string,
    type: ComponentClass<Npc>,
    { id, x, y }: Point & { readonly id: number },
  ): Promise<Npc | null> {
    // With an x or y of 0 nothing is loaded and the answer is null.
    const node = x && y ? await this.load(path) : null;
    if (!node) return null;
    node.name = `npc_${id}`;
    node.setPosition(x, y);
    node.zIndex = -Math.round(y);
    // A prefab that brings the component keeps its own, with its settings; otherwise a new one is
    // added.
    const npc = node.getComponent(type) ?? node.addComponent(type);
    npc.bundlePath = path;
    layer.addChild(node);
    return npc;
  }

  private async load(path: string): Promise<Node | null> {
    // Asked before the wait to spare a load, and again after it, because the map may have stopped
    // meanwhile. A node that comes too late has no owner and is destroyed.
    if (!this.isOpen) return null;
    // A load that is rejected becomes null, so the methods that create units test for null and
    // needn't catch.
    const node = await this.getPrefabNode(path, AppConfig.getBundleName(path)).catch(() => null);
    if (this.isOpen) return node;
    node?.destroy();
    return null;
  }
  private get isOpen(): boolean {
    // The entity layer of the context is the sign that the map still runs. It's read anew at each
    // question, as it can go during a wait.
    return !!this.map.context.entityLayer;
  }
}
