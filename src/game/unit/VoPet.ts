/*
 * Fills a pet's record from the message with which the server shows it. `init` looks up no table
 * row of its own: name, owner and kind come from the message, and the getters read plain fields
 * and properties. The entity must be parsed first, since the steps after it use its handler and
 * position.
 */
import type { gameProto } from '#proto';
import { App } from '../../App';
import { UnitType, WAN_NUMBER } from '../../config/GameDefine';
import { CFG_PropId_Const as Prop } from '../../config/newCfg/core/CFG_PropId_Const';
import { Logger } from '../../framework/log/Logger';
import { Int64Utils } from '../utils/Int64Utils';
import { PetShowType, PlayerCamp } from './PlayerType';
import { VoCharacter } from './VoCharacter';

const TEMPORARY = 1;

/** A pet, or something that a skill has called. */
export class VoPet extends VoCharacter {
  name = '';
  camp = PlayerCamp.Neutral;
  /** Handle of the owner. */
  belongPlayer = '0';
  petShowType = PetShowType.Normal;
  monsterId = 0;
  isTemp = false;

  override get identity(): number {
    return this.model;
  }
  override get playerName(): string {
    return this.name;
  }
  get weaponId(): number {
    return this.getAttr(Prop.CREATURE_WeaponId);
  }
  get showType(): PetShowType {
    return this.petShowType;
  }
  get belongPlayerHandler(): string {
    return this.belongPlayer;
  }

  init(message: gameProto.s_pet_appear_10): void {
    this.parseEntity(message.common);
    this.unitType = UnitType.Pet;
    this.acModel.setHandler(this.handler);
    this.setAttr(Prop.CREATURE_HP, Int64Utils.getInt64Field(message, 'cur_hp'));
    this.setAttr(Prop.CREATURE_MAXHP, Int64Utils.getInt64Field(message, 'max_hp'));
    this.setAttr(Prop.CREATURE_WeaponId, message.weapon);
    this.rebornPosX = this.x;
    this.rebornPosY = this.y;
    this.name = message.name;
    this.belongPlayer = Int64Utils.getInt64Field(message, 'handle');
    // Needs `belongPlayer` from the step before. While there's no player model the comparison is
    // with undefined, and the pet is neutral.
    this.camp = this.belongPlayer === App.acModel?.handler ? PlayerCamp.Own : PlayerCamp.Neutral;
    this.takeSkills(message.skills);
    Logger.log('初始化召唤物技能列表', this.handler, this.name, message.skills);
    this.petShowType = message.type;
    this.monsterId = message.monster_id;
    // `model_large` is an addition in parts of `WAN_NUMBER`: 0 leaves the scale as it is, and a
    // value equal to `WAN_NUMBER` turns 100 into 200.
    this.scale = (this.scale * (WAN_NUMBER + message.model_large)) / WAN_NUMBER;
    this.isTemp = message.source === TEMPORARY;
  }
}
