import type { Fields } from '#proto';
import { CFG_DressUp } from '../../config/autoCFG/ConfigInterface';
import { UnitType } from '../../config/GameDefine';
import { CFG_PropId_Const as Prop } from '../../config/newCfg/core/CFG_PropId_Const';
import { CFG_SkillLevel } from '../../config/newCfg/skills/CFG_SkillLevel';
import { CFG_Hero } from '../../config/newCfg/units/CFG_Hero';
import { Logger } from '../../framework/log/Logger';
import type { ActorPropertyModel } from '../data/ActorPropertyModel';
import { FightUtils } from '../skill/FightUtils';
import type { EntityCommon } from './GameObject';
import { PlayerCamp } from './PlayerType';
import { VoCharacter } from './VoCharacter';

/** An item in a weapon slot of the abyss. Its row names the item that it looks like. */
export interface AbyssWeapon {
  getItemCfg(): { readonly item_id?: number } | null;
}
/** An extra weapon of the abyss. */
interface SlotWeapon extends AbyssWeapon {
  /** Key of the item in its bag. */
  readonly id: string;
  bulletCount: number;
}
interface WeaponSlot {
  readonly slot: number;
  readonly item: SlotWeapon | null;
  /** Server time in milliseconds at which each skill is ready. */
  readonly CD: Map<number, number>;
}

/** One of the player's heroes, or another player. */
export class VoHero extends VoCharacter {
  isMainPlayer = false;
  /** Place in the player's party. */
  heroIndex = 0;
  camp = PlayerCamp.Own;
  /** He has attacked the player. */
  isAttackedSelfMark = false;
  readonly mulWeaponData = new Map<number, WeaponSlot>();

  override get identity(): number {
    return CFG_Hero.getOrNull(this.acModel.getHeroId())?.model ?? 0;
  }
  override get playerName(): string {
    return this.acModel.pureName;
  }
  get level(): number {
    return this.getAttr(Prop.CREATURE_LEVEL);
  }
  /** The body that is shown: a changed one, else a costume, else his own. */
  get dressHeroId(): number {
    const changed = this.acModel.getHeroChangeModelId();
    if (changed) return changed;
    const costume = this.getAttr(Prop.DressUpHero);
    return (costume > 0 && CFG_DressUp.getOrNull(costume)?.model) || this.identity;
  }

  init(common: Fields<EntityCommon> | null, properties: ActorPropertyModel): void {
    this.parseEntity(common);
    this.acModel = properties;
    properties.setHandler(this.handler);
    this.unitType = UnitType.Hero;
    this.camp = PlayerCamp.Own;
    this.rebornPosX = this.point.x = this.x;
    this.rebornPosY = this.point.y = this.y;
    this.x = this.y = 0;
    this.updateHero(properties.getHeroId());
  }

  updateHero(heroId: number): void {
    if (!CFG_Hero.getOrNull(heroId)) Logger.log('找不到英雄配置', heroId);
    this.idExcel = heroId;
    this.updateSkills(heroId);
  }

  updateSkills(heroId: number): void {
    const hero = CFG_Hero.getOrNull(heroId);
    const skill = hero && CFG_SkillLevel.getInSkillIdLevelIndex(hero.activeSkills, 1);
    this.skills = hero ? [skill ? [{ id: skill.id, level: skill.level }] : []] : [];
    Logger.log('英雄技能', this.skills);
  }

  /** Without his extra weapons. */
  override clone(): this {
    const copy = super.clone();
    const { isMainPlayer, heroIndex, modelConfig } = this;
    const { isOutOfRange, outOfRangeTime, lastHealTime, healInterval, healPercent } = this;
    Object.assign(copy, { isMainPlayer, heroIndex, modelConfig });
    Object.assign(copy, { isOutOfRange, outOfRangeTime, lastHealTime, healInterval, healPercent });
    copy.skills = this.skills.map((group) => group.map((skill) => ({ ...skill })));
    return copy;
  }

  // Extra weapons

  /** Slots with a weapon, in ascending order. */
  getMulWeaponKeys(): number[] {
    return [...this.mulWeaponData]
      .filter(([, { item }]) => item)
      .map(([slot]) => slot)
      .sort((a, b) => a - b);
  }
  updateSingleMulWeaponData(slot: number, item: SlotWeapon | null, readyAt: number): void {
    if (slot < 1 || slot > FightUtils.multiWeaponNum) return;
    const skills = FightUtils.getMultiWeaponItem(item)?.skills ?? [];
    this.mulWeaponData.set(slot, { slot, item, CD: new Map(skills.map((skill) => [skill, readyAt])) });
  }
  updateSingleMulWeaponCD(slot: number, skillId: number, readyAt: number): void {
    this.mulWeaponData.get(slot)?.CD.set(skillId, readyAt);
  }
  updateWeaponAttrValue(itemKey: string, bullets: number): void {
    for (const slot of this.getMulWeaponKeys()) {
      const { item } = this.mulWeaponData.get(slot)!;
      if (item?.id !== itemKey) continue;
      item.bulletCount = bullets;
      return;
    }
  }
}
