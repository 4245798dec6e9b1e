/*
 * Builds a monster's record from the message with which the server shows it. `init` puts hit
 * points, index and camp into the property model, then looks up the table row by `id`; name, model
 * and fallback level are read from that row on demand. Without a row it stops there, and nothing
 * after that point is set. Afterwards `changeVest` can alter the vest alone.
 */
import type { gameProto } from '#proto';
import { CFG_Monster_Int } from '../../config/autoCFG/ConfigInterface';
import { UnitType } from '../../config/GameDefine';
import { CFG_PropId_Const as Prop } from '../../config/newCfg/core/CFG_PropId_Const';
import { Logger } from '../../framework/log/Logger';
import { neighbours } from '../../neighbours';
import { Int64Utils } from '../utils/Int64Utils';
import { MonsterType, PlayerCamp } from './PlayerType';
import { VoCharacter } from './VoCharacter';

const STATIC_OBJECT = 18;

export class VoMonster extends VoCharacter {
  cfgMonster: CFG_Monster_Int | null = null;
  camp = PlayerCamp.Neutral;
  /** To whom kill and loot belong. */
  vestActorId = 0;
  vestActorName: string | null = null;
  /** Races that the guide arrow of the abyss points at. */
  readonly arrMonType: readonly number[] = [STATIC_OBJECT];

  override get identity(): number {
    return this.cfgMonster?.identity ?? 0;
  }
  override get playerName(): string {
    return this.cfgMonster?.name ?? '';
  }
  /**
   * A level of 0 in the properties counts as unset, and the row's level stands in; without a row
   * it's 0.
   */
  get level(): number {
    return this.getAttr(Prop.CREATURE_LEVEL) || (this.cfgMonster?.level ?? 0);
  }
  get isBoss(): boolean {
    return this.subType === MonsterType.BOSS;
  }
  get isElite(): boolean {
    return this.subType === MonsterType.Elite;
  }

  override getShield(): number {
    return 0;
  }

  /** A monster that the tables don't know keeps the unit type `None`, and never gets onto the map. */
  init(message: gameProto.s_monster_appear_3): void {
    this.parseEntity(message.common);
    this.acModel.setHandler(this.handler);
    this.setAttr(Prop.CREATURE_HP, Int64Utils.getInt64Field(message, 'cur_hp'));
    this.setAttr(Prop.CREATURE_MAXHP, Int64Utils.getInt64Field(message, 'max_hp'));
    this.setAttr(Prop.MONSTER_Idx, message.midx);
    this.setAttr(Prop.MONSTER_Camp, message.camp);
    const row = CFG_Monster_Int.getOrNull(this.id);
    this.cfgMonster = row;
    if (!row) {
      Logger.log('找不到怪物配置', this.id);
      return;
    }
    this.unitType = UnitType.Monster;
    this.idExcel = this.id;
    // The table holds a factor, while `scale` is in percent: 1.5 becomes 150.
    this.scale = 100 * row.scaleModel;
    this.rebornPosX = this.x;
    this.rebornPosY = this.y;
    this.subType = row.monsterType;
    this.takeSkills(message.skills);
    if (this.arrMonType.includes(row.race)) neighbours.MapManager.pointAt(this.handler);
    const ownCamp = neighbours.CampaignMgr.camp;
    // Camp 0 never matches: with both at 0 the monster stays neutral. With 2 and 2 it's `Own`,
    // with 2 and 3 neutral.
    this.camp = ownCamp > 0 && ownCamp === message.camp ? PlayerCamp.Own : PlayerCamp.Neutral;
    this.changeVest(message.target_id, message.target_name);
  }

  changeVest(actorId: number, name: string): void {
    this.vestActorId = actorId;
    // An empty name is kept as null.
    this.vestActorName = name || null;
  }
}
