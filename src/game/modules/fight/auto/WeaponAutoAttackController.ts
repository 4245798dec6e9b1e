/*
 * Lets the hero's floating weapons fire without any input. setSingleWeapon() fills a slot with the
 * skills of its weapon; update() then goes through the equipped slots twice a second, and fire()
 * tries the skill whose turn it is. A shot needs a cooldown that has run out, enough to consume,
 * and a target in reach of the weapon itself. castSkill() tells the server, plays the skill,
 * starts the cooldown and passes the turn on.
 */
import { App } from '../../../../App';
import { CFG_PropId_Const as Prop } from '../../../../config/newCfg/core/CFG_PropId_Const';
import type { Point } from '../../../../engine/node/space';
import { GlobalFunc } from '../../../../manager/GlobalFunc';
import { Skill5 } from '../../../net/protocol/Skill5';
import { FightUtils } from '../../../skill/FightUtils';
import { SearchParam } from '../../../skill/SearchParam';
import { SkillRangeWay, SkillTargetType } from '../../../skill/SkillEnums';
import { VoSkill } from '../../../skill/VoSkill';
import type { Player } from '../../../unit/actor/player/Player';
import { Weapon } from '../../../unit/actor/player/Weapon';
import type { Unit } from '../../../unit/base/Unit';
import type { SlotFire } from '../../../unit/fight/fight';
import { middleOf } from '../search/middleOf';
import { RoleCamp } from '../search/RoleCamp';
import { RoleSelector } from '../search/RoleSelector';
import { replayOf } from '../skill/CastReplay';
import { Skill } from '../skill/Skill';
import { SkillManager } from '../skill/SkillManager';
import { towards } from './castSkill';
import { LockTargetController } from './LockTargetController';
import { NO_ENEMIES } from './targets';

/** Seconds between two looks around. */
const INTERVAL = 0.5;

/** The skills of a weapon take turns. */
interface Slot {
  skills: VoSkill[];
  /**
   * Index in skills of the one whose turn it is.
   */
  next: number;
}

/** The weapons that float around the player's hero fire by themselves, each at what it reaches. */
export class WeaponAutoAttackController implements SlotFire {
  private readonly slots = new Map<number, Slot>();
  private sinceCheck = 0;

  constructor(private readonly player: Player) {}

  setSingleWeapon(slot: number): void {
    const weapon = this.player.data.mulWeaponData.get(slot)?.item;
    const item = FightUtils.getMultiWeaponItem(weapon);
    // A weapon whose item can't be found leaves the slot as it was. An empty slot goes on and gets
    // an empty list, so it never fires.
    if (weapon && !item) return;
    const skills = (item?.skills ?? []).map((id) => {
      const skill = new VoSkill();
      skill.init(id, 1);
      return skill;
    });
    this.slots.set(slot, { skills, next: 0 });
  }
  updateSkillInfo(slot: number, skillId: number, readyAt: number): void {
    const skill = this.slots.get(slot)?.skills.find((one) => one.skillId === skillId);
    // The time is compared with the server's clock in milliseconds. Skills that the slot doesn't
    // hold are ignored.
    if (skill) skill.cdTime = readyAt;
  }
  clear(): void {
    this.slots.clear();
  }

  update(dt: number): void {
    const { player } = this;
    if (player.isDie() || !player.isMainPlayer()) return;
    this.sinceCheck += dt;
    if (this.sinceCheck < INTERVAL) return;
    // Starts again from zero, without carrying over what exceeds the interval: 0.49 and a step of
    // 0.03 make 0.52, and the next look is again a full 0.5 away.
    this.sinceCheck = 0;
    for (const { slot, item } of player.data.mulWeaponData.values()) if (item) this.fire(slot);
  }

  private fire(slot: number): void {
    const { player } = this;
    // The defaults cover a slot that was never set up: there is no skill then, and the check below
    // ends the attempt.
    const { skills = [], next = 0 } = this.slots.get(slot) ?? {};
    const skill = skills[next];
    const holder = player.getMultiWeaponNode(slot);
    const weapon = holder?.getComponentInChildren(Weapon)?.node;
    if (!skill?.cfgSkill || !holder || !weapon || !this.checkCastConditions(slot, skill)) return;
    const { x, y } = player.position;
    // Adds the offsets of holder and weapon to the hero's position: 100, 20 and 5 give 125. Reach
    // and direction are measured from there, not from the hero.
    const from = { x: x + holder.x + weapon.x, y: y + holder.y + weapon.y };
    const target = this.findTarget(skill, from);
    if (target) this.castSkill(slot, skill, target, from);
  }

  /** It waits for what it has fired last. */
  private checkCastConditions(slot: number, skill: VoSkill): boolean {
    const { skills, next } = this.slots.get(slot)!;
    // At next 0 this reads index -1, the last of the list, so with three skills the first waits
    // for the third. A single skill waits for itself.
    const last = skills.at(next - 1) ?? skill;
    return (
      last.cdTime <= App.TimeManager.serverTimeMs &&
      this.checkSkillConsume(slot, skill) &&
      SkillManager.instance.checkUseSkillConditions(skill, true)
    );
  }
  private checkSkillConsume(slot: number, { cfgSkill }: VoSkill): boolean {
    const bullets = this.player.data.mulWeaponData.get(slot)?.item?.bulletCount ?? 0;
    // A skill that consumes nothing passes, as every() is true for an empty list. Bullets are
    // counted on the weapon in the slot: with 2 left, a skill that needs 3 stays silent unless
    // ammunition is free.
    return (cfgSkill?.consume ?? []).every(({ id, type, count }) =>
      type === Prop.Bullet
        ? App.acModel?.isAmmoFree || bullets >= count
        : GlobalFunc.parseItem(id, type, count)?.getEnough(),
    );
  }

  /** The player's target, if it reaches him; else somebody near it. */
  private findTarget({ cfgSkill }: VoSkill, from: Point): Unit | null {
    const { player } = this;
    const reach = FightUtils.getAttackRangeByCfg(player, cfgSkill!);
    const lock = LockTargetController.instance;
    const param = new SearchParam(player);
    param.rangeArgs = [SkillRangeWay.Circle, reach];
    param.origin = param.selfPosition = from;
    param.unitType = RoleCamp.getOtherUnitType(player.data.unitType);
    param.selfDisCheck = false;
    param.skillTargetType = SkillTargetType.Enemy;
    param.excludeEntityType = NO_ENEMIES;
    const found = RoleSelector.search(param)?.[0] ?? null;
    // The locked target only takes the place of somebody the search has found; if it found nobody,
    // the weapon doesn't fire. A locked target that is dead or gone gives way to the one found.
    return found && lock.checkLockTargetIsInVaildDistance(reach, from) ? (lock.target ?? found) : found;
  }

  private castSkill(slot: number, skill: VoSkill, target: Unit, from: Point): void {
    const { player } = this;
    const place = middleOf(target);
    const direction = towards(from, place);
    Skill5.sendUseMjSkill(player.data.unitId, skill.skillId, slot);
    const cast = player.mulWeaponUseSkill(slot, skill, direction, { target, isFaceLeft: direction.x < 0 });
    // Only a cast that is a Skill can be turned into a replay to send.
    if (cast instanceof Skill) Skill5.sendSkillFrameProxy(replayOf(cast, target, direction, place));
    // Starts the cooldown here at once: at 10,000 with 1,500 to wait, it is ready at 11,500.
    // updateSkillInfo() can overwrite this later.
    skill.cdTime = App.TimeManager.serverTimeMs + (skill.cfgSkill?.cdTime ?? 0);
    const fired = this.slots.get(slot)!;
    // The remainder closes the circle: with three skills the turns go 0, 1, 2 and back to 0.
    fired.next = (fired.next + 1) % fired.skills.length;
  }
}
