/*
 * Sorts the units of a map into one list per kind and moves them between the living and the
 * fallen. `addUnitAfter` files a unit by the type in its record, and `removeUnitAfter` takes it
 * out again. Death strikes it from its list but leaves its record in `rebornList`, from which
 * `rebornUnit` brings it back or `removeReborn` drops it. The player's heroes go to `heroMgr` and
 * dropped items to `drops`, so neither kind stands in the lists here. `clearMapData` removes the
 * units and empties the collections.
 */
import { App } from '../../App';
import { UnitType } from '../../config/GameDefine';
import { GameEvent } from '../../config/GameEvent';
import type { Node } from '../../engine/node/Node';
import type { Point } from '../../engine/node/space';
import { Logger } from '../../framework/log/Logger';
import { FootprintManager } from '../unit/actor/player/FootprintManager';
import type { MyPlayer } from '../unit/actor/player/MyPlayer';
import { Entity } from '../unit/base/Entity';
import type { Unit } from '../unit/base/Unit';
import { fight } from '../unit/fight/fight';
import { SkillEvent } from '../unit/fight/SkillEvent';
import type { DropObject } from '../unit/ground/DropObject';
import { VisibleLodManager } from '../unit/VisibleLodManager';
import type { VoEntity } from '../unit/VoEntity';
import { VoHero } from '../unit/VoHero';
import { VoMonster } from '../unit/VoMonster';
import type { VoUnit } from '../unit/VoUnit';
import { DropPicker } from './DropPicker';
import { MapEntities } from './MapEntities';

/**
 * Removes the first match and tells whether there was one. Without the check, an index of -1 would
 * make `splice` cut off the last item.
 */
function take<Item>(list: Item[], item: Item): boolean {
  const index = list.indexOf(item);
  if (index >= 0) list.splice(index, 1);
  return index >= 0;
}

/** Everybody on the map by kind: who is there, who has fallen, and who comes back. The player's heroes are their manager's. */
export abstract class MapUnits extends MapEntities {
  readonly monsterList: Unit[] = [];
  /** They are monsters as well. */
  readonly bossList: Unit[] = [];
  readonly otherPlayerList: Unit[] = [];
  readonly treeList: Unit[] = [];
  readonly petList: Unit[] = [];
  readonly fireWallList: Unit[] = [];
  readonly groundAuraList: Unit[] = [];
  readonly npcList: Unit[] = [];
  readonly drops = new DropPicker();
  /**
   * Leads from a type to the very arrays declared above, so those fields must be initialised
   * first, and a change through either name shows in both. Dropped items have no entry, and
   * `onUnitDie` passes over whatever has none.
   */
  private readonly lists: Partial<Record<UnitType, Unit[]>> = {
    [UnitType.Monster]: this.monsterList,
    [UnitType.Hero]: this.otherPlayerList,
    [UnitType.Tree]: this.treeList,
    [UnitType.Pet]: this.petList,
    [UnitType.FireWall]: this.fireWallList,
    [UnitType.GroundAura]: this.groundAuraList,
    [UnitType.Npc]: this.npcList,
  };

  /** Records of the dead, and the stumps of trees by id. */
  readonly rebornList: VoUnit[] = [];
  readonly rebornTreeMap = new Map<number, Unit>();
  /** Heroes of the player that have come since the map was cleared. */
  protected addedHeroCount = 0;

  get mainPlayer(): MyPlayer | null {
    return this.heroMgr.mainPlayer;
  }
  get allPlayers(): readonly MyPlayer[] {
    return this.heroMgr.allPlayers;
  }
  get guardCenterPos(): Point | null {
    return this.heroMgr.guardCenterPos;
  }
  set guardCenterPos(place: Point | null) {
    this.heroMgr.guardCenterPos = place;
  }
  get dropItemList(): readonly DropObject[] {
    return this.drops.list;
  }

  // Who comes and goes

  protected override addUnitAfter(unit: Unit, record: VoEntity): void {
    const { data } = unit;
    const isOwn = unit.isMainPlayer();
    // Own heroes are sorted out before the type is asked: by type alone a hero would land in
    // `otherPlayerList`.
    if (isOwn) {
      this.heroMgr.add(unit as MyPlayer);
      App.EventManager.emitEvent(SkillEvent.UPDATE_SKILL_DATA);
      App.EventManager.emitEvent(GameEvent.RIDE_STATE_CHANGE);
    } else if (record.unitType === UnitType.DropItem) this.drops.add(unit as Unit as DropObject);
    else this.lists[record.unitType]?.push(unit);
    if (data instanceof VoMonster && data.isBoss) this.bossList.push(unit);
    // A hero whose health is already 0 on arrival falls at once, but only after he has been filed
    // above.
    if (data instanceof VoHero && unit.getHp() <= 0) unit.onDead();
    for (const buff of data.buffs) fight.effects.addBuffEffect(unit, buff, buff.isNew);
    unit.setOpacity();
    if (isOwn) App.EventManager.emitEvent(GameEvent.ACTOR_BUFF_CHANGE, data.handler);
    // Told after filing and buffs, so a listener already finds the unit in its list.
    App.EventManager.emitEvent(GameEvent.ADD_UNIT, unit);
    if (isOwn) this.onHeroAdded();
  }
  protected abstract onHeroAdded(): void;

  protected override removeUnitAfter(unit: Unit, record: VoEntity): void {
    if (unit.isMainPlayer()) this.heroMgr.remove(unit);
    else if (record.unitType === UnitType.DropItem) this.drops.remove(unit as Unit as DropObject);
    else this.strike(unit);
  }
  /**
   * Tells whether the unit stood in the list of its kind. False is normal on removal, since a
   * fallen unit was struck when it died; the boss list doesn't count towards the answer.
   */
  private strike(unit: Unit): boolean {
    take(this.bossList, unit);
    const list = this.lists[unit.data.unitType];
    return !!list && take(list, unit);
  }

  /**
   * The record must leave `rebornList` too, or it would still be found there as one that may
   * return.
   */
  override deleteForever(record: VoEntity): void {
    fight.lock.onEntityDisappear(record.handler);
    this.removeReborn(record.unitId);
    super.deleteForever(record);
  }

  // Death and return

  /** The player's own heroes keep their places. Of the others only the record is left, in case they come back. */
  protected onUnitDie(unit: Unit): void {
    const { data } = unit;
    if (!unit.isMainPlayer()) {
      if (!this.lists[data.unitType]) return;
      // -1 means no time is set: `isReborn` accepts only times above 0, so the unit isn't due
      // until a real one is written.
      data.rebornTime = -1;
      if (!this.strike(unit)) Logger.log(`die${UnitType[data.unitType]}`, -1);
      // `strike` has just taken the tree off its list, so this map holds on to the unit itself for
      // `clearMapData` to remove.
      if (data.unitType === UnitType.Tree) this.rebornTreeMap.set(data.unitId, unit);
    }
    if (this.rebornList.includes(data)) Logger.log('dieEntity rebornList', this.rebornList.indexOf(data));
    else this.rebornList.push(data);
    unit.deleteShadow();
    unit.deleteSelected();
    unit.destroyLockTargetComp();
  }

  /**
   * Undoes `onUnitDie`: the record leaves the fallen, and the unit is registered and listed again
   * before it is told to revive. On a stopped map, or for a unit no longer valid, nothing changes.
   */
  rebornUnit(unit: Unit): void {
    const { data } = unit;
    if (this.isStopped || !unit.isValidUnit()) return;
    take(this.rebornList, data);
    data.rebornTime = 0;
    this.addEntity(data);
    this.keep(unit);
    // The checks for presence keep a unit that never left its list from standing in it twice.
    const list = this.lists[data.unitType];
    if (unit.isMainPlayer()) this.heroMgr.add(unit as MyPlayer);
    else if (list && !list.includes(unit)) list.push(unit);
    if (data instanceof VoMonster && data.isBoss && !this.bossList.includes(unit)) this.bossList.push(unit);
    data.reborn();
    unit.reborn();
  }

  /** It won't come back. */
  removeReborn(unitId: number): void {
    // Searches from the end and removes one record at most; an unknown id changes nothing.
    const index = this.rebornList.findLastIndex((record) => record.unitId === unitId);
    if (index >= 0) this.rebornList.splice(index, 1);
  }
  getRebornListById(unitId: number): VoUnit | undefined {
    return this.rebornList.find((record) => record.unitId === unitId);
  }
  /**
   * Only monsters and trees fall due by time. With the server at 10000, a time of 9000 or 10000 is
   * due, 10001 isn't yet, and 0 or -1 never is.
   */
  isReborn({ unitType, rebornTime }: VoUnit): boolean {
    const canReturn = unitType === UnitType.Monster || unitType === UnitType.Tree;
    return canReturn && rebornTime > 0 && rebornTime <= App.TimeManager.serverTimeMs;
  }

  // Clearing

  protected clearMapData(): void {
    // Fetched before `forgetEntities`, because the units are still needed for removal further
    // down.
    const { units } = this;
    this.addedHeroCount = 0;
    VisibleLodManager.instance.onMapClear();
    this.forgetEntities();
    this.heroMgr.clearPlayer();
    for (const layer of [this.buildLayer, this.entityLayer, this.skillBottomLayer]) clearLayer(layer);
    // Loops over a copy, so units that drop out of a collection while being removed can't make the
    // loop skip others.
    for (const unit of [...units, ...this.rebornTreeMap.values()]) unit.removeSelf();
    // Emptied in place: `lists` and the public fields share these arrays, and a new array under
    // one name would part them.
    for (const list of [...Object.values(this.lists), this.bossList, this.rebornList]) list.length = 0;
    this.rebornTreeMap.clear();
    this.drops.clear();
    FootprintManager.instance.clear();
    fight.leaveMap();
    App.UserController.mapInfo.clear();
  }
}

/** Units, townspeople and houses know what else belongs to them. */
function clearLayer(layer: Node): void {
  // Copied first, because removing a node changes `children` during the walk. Nodes that have no
  // `Entity` and aren't called `map_object` stay on the layer.
  for (const node of [...layer.children].reverse()) {
    const entity = node.getComponent(Entity as abstract new () => Entity);
    if (entity) entity.removeSelf();
    else if (node.name === 'map_object') node.destroy();
  }
}
