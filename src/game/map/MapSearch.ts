/*
 * Answers questions about what is on a map from two sources: the lists of units already shown, and
 * the records kept for the map, which also cover units that aren't shown. Searches for the nearest
 * end in one helper that measures from a given place. Where that place is the main player's, the
 * answer is null while there is no main player. Range searches filter the records by hit points
 * and distance, and a look along a line asks the map's data cell by cell. None of these questions
 * changes the map.
 */
import { UnitType } from '../../config/GameDefine';
import { CFG_Client_Const } from '../../config/newCfg/core/CFG_Client_Const';
import { CFG_ClientEx } from '../../config/newCfg/core/CFG_ClientEx';
import { distance, type Point } from '../../engine/node/space';
import { Logger } from '../../framework/log/Logger';
import type { Unit } from '../unit/base/Unit';
import type { DropObject } from '../unit/ground/DropObject';
import { NpcShell } from '../unit/npc/NpcShell';
import { TreeType } from '../unit/PlayerType';
import { VoMonster } from '../unit/VoMonster';
import { VoUnit } from '../unit/VoUnit';
import { MapUnits } from './MapUnits';
import { MapRoadUtils } from './road/MapRoadUtils';

/** Pixels between two places that a look along a line tests. */
const LOOK = 10;

/**
 * Keeps the least length found so far, starting from Infinity, so an empty list gives null. At
 * equal length the earlier thing stays: 30, 20, 20 gives the second.
 */
function nearestTo<Thing>(place: Point, things: readonly Thing[], placeOf: (thing: Thing) => Point): Thing | null {
  let nearest: Thing | null = null;
  let least = Infinity;
  for (const thing of things) {
    const length = distance(place, placeOf(thing));
    if (length >= least) continue;
    nearest = thing;
    least = length;
  }
  return nearest;
}

/** Questions about who is on the map, and where. */
export abstract class MapSearch extends MapUnits {
  // Units

  getOtherPlayerList(): readonly Unit[] {
    // The list itself and not a copy, so later changes to it show through to whoever keeps it.
    return this.otherPlayerList;
  }
  getBoss(): readonly Unit[] {
    return this.bossList;
  }
  getMonsterByRace(race: number): Unit[] {
    return this.monsterList.filter(({ data }) => data instanceof VoMonster && data.cfgMonster?.race === race);
  }

  /** The one nearest to the player. */
  _getUnitNearest(units: readonly Unit[]): Unit | null {
    return this.mainPlayer && nearestTo(this.mainPlayer.position, units, ({ position }) => position);
  }
  getMonsterNearest(): Unit | null {
    return this._getUnitNearest(this.monsterList);
  }
  getNearestMonsterByRace(race: number): Unit | null {
    return this._getUnitNearest(this.getMonsterByRace(race));
  }

  /** Of what the player may take, within the reach of his automatic attack. */
  getNearestDropItem({ position }: Unit, isWanted: (drop: DropObject) => boolean = () => true): DropObject | null {
    // Without a configured range the reach is 0, and as a distance must be less than that, nothing
    // is found.
    const reach = CFG_ClientEx.getValue(CFG_Client_Const.auto_attack_search_range) ?? 0;
    // Distance is tested first, so isWanted and canPick are asked only about drops within reach.
    const near = this.dropItemList.filter(
      (drop) => distance(position, drop.position) < reach && isWanted(drop) && drop.canPick(false),
    );
    return nearestTo(position, near, (drop) => drop.position);
  }

  /** 1: bosses, then the elite. 2: other players. Else: all other monsters, then pets. */
  getEnemyByPriority(priority: number): Unit[] {
    // Each case builds a new array, so a caller may sort or cut it without disturbing the map's
    // own lists.
    if (priority === 2) return [...this.otherPlayerList];
    const isElite = ({ data }: Unit): boolean => data instanceof VoMonster && data.isElite;
    if (priority === 1) return [...this.bossList, ...this.monsterList.filter(isElite)];
    // Bosses are left out by their place in bossList and the elite by their record, so none of
    // these monsters is also in the answer for 1.
    return [...this.monsterList.filter((unit) => !this.bossList.includes(unit) && !isElite(unit)), ...this.petList];
  }

  getAliveHero(): Unit | null {
    return this.heroMgr.getAliveHero() ?? null;
  }
  getHeroCount(): number {
    return this.addedHeroCount;
  }

  // Records: also of those whom nobody has seen yet

  private records(kind: UnitType, isWanted: (record: VoUnit) => boolean = () => true): VoUnit[] {
    // The test for the class comes first, so isWanted can rely on the fields of a VoUnit.
    return this.getEntityListByType(kind).filter(
      (record): record is VoUnit => record instanceof VoUnit && isWanted(record),
    );
  }
  private pointNearest(records: readonly VoUnit[]): Point | null {
    const player = this.mainPlayer;
    // A record has an x and a y and so serves as its own place. Without a player, or without a
    // record, the answer is null.
    return (player && nearestTo(player.position, records, (record) => record)?.getPosition()) ?? null;
  }
  getMonsterPointNearest(): Point | null {
    return this.pointNearest(this.records(UnitType.Monster));
  }
  getMonsterPointById(id: number): Point | null {
    return this.pointNearest(this.records(UnitType.Monster, ({ idExcel }) => idExcel === id));
  }
  getMonsterPointByType(type: number): Point | null {
    return this.pointNearest(this.records(UnitType.Monster, ({ subType }) => subType === type));
  }
  getTreePointNearest(): Point | null {
    return this.pointNearest(this.records(UnitType.Tree, ({ subType }) => subType === TreeType.Tree));
  }
  getOrePointNearest(): Point | null {
    return this.pointNearest(this.records(UnitType.Tree, ({ subType }) => subType === TreeType.Ore));
  }

  private aliveWithin(kind: UnitType, place: Point, reach: number): VoUnit[] {
    // The edge counts here: a record at exactly this reach is taken, unlike a drop in
    // getNearestDropItem.
    return this.records(kind, (record) => record.getHp() > 0 && distance(place, record) <= reach);
  }
  getAliveRangeMonster(x: number, y: number, reach: number): VoUnit[] {
    return this.aliveWithin(UnitType.Monster, { x, y }, reach);
  }
  getAliveRangeTree(x: number, y: number, reach: number): VoUnit[] {
    return this.aliveWithin(UnitType.Tree, { x, y }, reach);
  }
  getAliveRangeOre(x: number, y: number, reach: number): VoUnit[] {
    // Ore is a subtype within the tree kind, so the living trees in range are fetched first and
    // then narrowed down.
    return this.getAliveRangeTree(x, y, reach).filter(({ subType }) => subType === TreeType.Ore);
  }

  getBuildingById(id: number): Point | null {
    // The class is tested before npcData is read, as other entities are in the same list. The
    // first shell with this id wins.
    const shell = this.getEntityList().find((record) => record instanceof NpcShell && record.npcData.id === id);
    return shell?.getPosition() ?? null;
  }

  /** For testers. */
  printUnit(unitId: number): void {
    const unit = this.units.find(({ data }) => data.unitId === unitId);
    if (!unit) return;
    const { data } = unit;
    // Rounded down: 120.7 and 88.2 are printed as 120#88.
    const place = `${Math.floor(data.rebornPosX)}#${Math.floor(data.rebornPosY)}`;
    Logger.trace(data.playerName, data.id, data.acModel.attack, data.getHp(), data.getMaxHp(), '出生点:', place);
  }

  // Ground

  /** Whether nothing stands between a unit and another place. */
  isPassable({ position }: Unit, target: Point): boolean {
    const length = distance(position, target);
    // A length of 35 gives 4 steps, and i runs from 0 to 2: the places at 0, 10 and 20 pixels are
    // tested, the target itself is not. Up to a length of 10 nothing is tested and the way counts
    // as free, so a length of 0 is never divided by.
    const steps = Math.ceil(length / LOOK);
    for (let i = 0; i < steps - 1; i++) {
      const share = (i * LOOK) / length;
      const x = position.x + (target.x - position.x) * share;
      const y = position.y + (target.y - position.y) * share;
      const cell = MapRoadUtils.instance.getWorldPointByPixel(x, y);
      // Without map data a tested place counts as blocked.
      if (!this.data?.isPassableByWorldPoint(cell.x, cell.y)) return false;
    }
    return true;
  }
}
