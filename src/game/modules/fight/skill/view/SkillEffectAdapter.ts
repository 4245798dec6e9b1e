/*
 * Works out the path, parent, position, angle and flips of a picture from one table entry, without
 * creating a node. create picks the parent and then one of two ways. Pictures on a map layer are
 * placed in map coordinates, while those on the caster are placed relative to the body, with a
 * further step for casts from a weapon slot. Both ways share the anchor, aim and fire points, and
 * a picture on the UI layer stays at the origin.
 */
import { App } from '../../../../../App';
import type { CFG_SkillEffect } from '../../../../../config/newCfg/skills/CFG_SkillEffect';
import type { Node } from '../../../../../engine/node/Node';
import type { Point } from '../../../../../engine/node/space';
import { MapManager } from '../../../../map/MapManager';
import { HitPosType, SkillEffectDirection, SkillEffectNodeType, SkillSelectType } from '../../../../skill/SkillEnums';
import { isUnit } from '../../../../unit/base/IUnit';
import type { Unit } from '../../../../unit/base/Unit';
import { FightLogger } from '../../../../unit/fight/FightLogger';
import { Bundles } from '../../../../utils/Bundles';
import type { Aim } from '../../report/ISkillReport';
import type { Skill } from '../Skill';
import { placeOfSlot } from './weaponOfSlot';

const DEGREES = 180 / Math.PI;
/**
 * Degrees from the positive x axis, between -180 and 180: from (0, 0) to (0, 5) it is 90.
 */
const angleTo = (from: Point, to: Point): number => Math.atan2(to.y - from.y, to.x - from.x) * DEGREES;
/**
 * Turns -90 into 270 and 370 into 10. One turn is added first because % keeps the sign in
 * JavaScript.
 */
const wrapped = (angle: number): number => (angle + 360) % 360;
const plus = (a: Point, b: Point): Point => ({ x: a.x + b.x, y: a.y + b.y });
const minus = (a: Point, b: Point): Point => ({ x: a.x - b.x, y: a.y - b.y });

/** How high a seat lies above the feet, as a share of the body. */
const SEATS: Readonly<Record<HitPosType, number>> = {
  [HitPosType.Head]: 1,
  [HitPosType.Waist]: 0.5,
  [HitPosType.Foot]: 0,
};
/**
 * A unit 120 high has its waist 60 above its position. An aim that is a mere point has no body and
 * is used as it is.
 */
const seatOf = (aim: Aim, seat: HitPosType): Point =>
  isUnit(aim) ? plus(aim.position, { x: 0, y: aim.getBodyHeight() * (SEATS[seat] ?? 0) }) : aim;

/** Pictures that are neither on the ground nor among or over the units hang on the caster. */
const LAYERS: Readonly<Partial<Record<SkillEffectNodeType, 'skillBottomLayer' | 'entityLayer' | 'skillTopLayer'>>> = {
  [SkillEffectNodeType.SkillBottom]: 'skillBottomLayer',
  [SkillEffectNodeType.EntityLayer]: 'entityLayer',
  [SkillEffectNodeType.SkillTop]: 'skillTopLayer',
};

/**
 * Where a picture of a cast stands, and how it's turned. The tables write it as `name#layer#direction#seat`: on which layer or
 * part of the caster, turned by what, and at which height of the body.
 */
export class SkillEffectAdapter {
  /** Path of the prefab. */
  effectId = '';
  parent: Node | null = null;
  position: Point = { x: 0, y: 0 };
  offset: Point = { x: 0, y: 0 };
  scaleX = 1;
  scaleY = 1;
  alpha = 255;
  /** Without one, that of the prefab. */
  angle: number | null = null;
  flipX = false;
  flipY = false;
  /** Length of a beam. */
  maskWidth = 0;

  private constructor(
    private readonly caster: Unit,
    private readonly target: Aim | null,
    private readonly skill: Skill,
  ) {}

  static create(
    [name = '', node, direction, seat]: readonly string[],
    caster: Unit,
    target: Aim | null,
    skill: Skill,
    effect?: CFG_SkillEffect | null,
    [x, y]: readonly [x: number, y: number] = [0, 0],
  ): SkillEffectAdapter {
    const picture = new SkillEffectAdapter(caster, target, skill);
    // A missing or unreadable layer becomes NaN, which falls back to the default just as 0 does.
    const kind: SkillEffectNodeType = Number(node) || SkillEffectNodeType.Front;
    const turn: SkillEffectDirection = Number(direction) || SkillEffectDirection.None;
    // The seat is tested as text, so a written 0 is kept as a value and only a missing or empty
    // one becomes the waist.
    const height: HitPosType = seat ? Number(seat) : HitPosType.Waist;
    picture.effectId = `${Bundles.SKILL}${name}/${name}`;
    picture.parent = SkillEffectAdapter.getEffectNode(caster, kind);
    picture.offset = { x, y };
    // Without an effect row the picture is placed as if the caster had chosen himself.
    if (LAYERS[kind]) picture.placeOnMap(effect?.selectType ?? SkillSelectType.Self, turn, height);
    else if (kind !== SkillEffectNodeType.UILayer) picture.placeOnUnit(turn);
    return picture;
  }

  static getEffectNode(caster: Unit, kind: SkillEffectNodeType): Node | null {
    if (kind === SkillEffectNodeType.UILayer) return App.LayerManager.getLayer();
    const layer = LAYERS[kind];
    // There may be no current map, and then the parent is null.
    return layer ? (MapManager.curMap?.[layer] ?? null) : caster.getEffectNode(kind);
  }

  private get slot(): number {
    return this.skill.voSkill.fromWeaponSlotIndex;
  }
  /** From where the cast is made: the weapon's place, or the middle of the body. */
  private get anchor(): Point {
    const { caster, slot } = this;
    // Slot 0 stands for a cast without such a weapon.
    return slot ? plus(caster.position, placeOfSlot(caster, slot).place) : seatOf(caster, HitPosType.Waist);
  }
  private get aim(): Point {
    // Without a target the aim falls on the anchor, so a beam gets length 0.
    return this.target ? seatOf(this.target, HitPosType.Waist) : this.anchor;
  }
  private get fire(): Point {
    return this.caster.getWorldFirePosition(undefined, 0, this.slot);
  }

  /**
   * The selection gives a first position and angle, and the turn may then overwrite either, so the
   * two steps cannot change places.
   */
  private placeOnMap(select: SkillSelectType, turn: SkillEffectDirection, seat: HitPosType): void {
    const { caster, target, anchor, skill } = this;
    const { attackWeaponAngle: angle, attackWeaponIsFaceLeft: isLeft } = skill;
    if (select === SkillSelectType.Target || select === SkillSelectType.HitTarget) {
      this.position = target ? seatOf(target, seat) : anchor;
      if (turn) this.angle = wrapped(angleTo(anchor, this.position));
    } else if (select === SkillSelectType.Self || select === SkillSelectType.SelfCastPos) {
      this.position = this.slot ? anchor : seatOf(caster, seat);
      // An explicit 0 overrides the angle of the prefab, which null would leave alone.
      if (turn) this.angle = 0;
    }

    switch (turn) {
      case SkillEffectDirection.LookAt:
        this.turnOffset(isLeft);
        break;
      case SkillEffectDirection.LookAtFlip:
        this.flipX = caster.isFaceLeft;
        break;
      case SkillEffectDirection.LookAtFlipByWeapon:
        // To the left, a weapon angle of 30 becomes 150. Turned that far the picture would be
        // upside down, so it is flipped as well.
        this.angle = isLeft ? 180 - angle : angle;
        this.flipY = isLeft;
        FightLogger.log(() => `技能特效播放时角度：${this.angle} ${isLeft}`);
        break;
      case SkillEffectDirection.LookAtByAngle: {
        const { aim } = this;
        // The beam stands at the aim and points back to the anchor: with the target straight to
        // the right, the angle is 180. Rounding can turn 359.7 into 360, which the second
        // remainder makes 0.
        this.angle = Math.round(wrapped(angleTo(aim, anchor))) % 360;
        this.position = aim;
        // An aim 300 to the side and 400 above gives a beam of 500.
        this.maskWidth = Math.hypot(aim.x - anchor.x, aim.y - anchor.y);
        break;
      }
      case SkillEffectDirection.WeaponBulletPos: {
        const { fire } = this;
        const isBeast = caster.isMonster() || caster.isPet();
        // Monsters and pets point from the fire position to the aim, others follow the angle of
        // their weapon.
        this.angle = isBeast ? angleTo(fire, this.aim) : isLeft ? 180 - angle : angle;
        this.flipY = isLeft && !isBeast;
        this.position = fire;
      }
    }
  }

  private turnOffset(isLeft = false): void {
    const angle = this.skill.attackWeaponAngle / DEGREES;
    const { x } = this.offset;
    // The offset swings with the weapon: 100 at an angle of 30 becomes about (87, 50), or (-87,
    // 50) to the left.
    this.offset = { x: (isLeft ? -x : x) * Math.cos(angle), y: x * Math.sin(angle) };
  }

  /** The parent is turned with the body, so that everything is as if the caster looked to the right. */
  private placeOnUnit(turn: SkillEffectDirection): void {
    const { caster, anchor, slot, skill } = this;
    const { attackWeaponAngle: angle, attackWeaponIsFaceLeft: isLeft } = skill;
    const { isFaceLeft } = caster;
    // Differences taken on the map must change the sign of x before they fit a parent that is
    // mirrored with the body.
    const mirrored = (point: Point): Point => (isFaceLeft ? { x: -point.x, y: point.y } : point);
    // For a caster who looks left, a direction of 150 on the map is 30 within the parent.
    const seen = (direction: number): number => wrapped(isFaceLeft ? 180 - direction : direction);
    this.position = { x: 0, y: -caster.getBodyHeight() / 2 };

    if (turn === SkillEffectDirection.LookAt) this.turnOffset(isLeft);
    else if (turn === SkillEffectDirection.LookAtFlipByWeapon) {
      const { x, y } = this.offset;
      this.angle = angle;
      // Here the offset's own y is kept on top of the turn: (100, 20) at 30 degrees becomes about
      // (87, 70).
      this.offset = { x: x * Math.cos(angle / DEGREES), y: y + x * Math.sin(angle / DEGREES) };
    } else if (turn === SkillEffectDirection.LookAtByAngle) this.angle = seen(angleTo(anchor, this.aim));
    else if (turn === SkillEffectDirection.WeaponBulletPos) {
      const fire = mirrored(minus(this.fire, caster.position));
      const hasWeapon = caster.isHero() && !!caster.weaponBone;
      // For a weapon slot the fire point replaces the start half a body below the origin,
      // otherwise it is added to it.
      this.position = slot ? fire : plus(this.position, fire);
      this.angle = slot || hasWeapon ? angle : seen(angleTo(this.fire, this.aim));
    }
    // This comes last because it adds to the position and replaces the angle set above.
    if (slot) this.moveToWeapon(turn, isFaceLeft, isLeft);
  }

  private moveToWeapon(turn: SkillEffectDirection, bodyLeft: boolean, weaponLeft: boolean): void {
    const { place, shift } = placeOfSlot(this.caster, this.slot);
    // The position is already the fire point in this case, so only the height of the shift is
    // added and not the whole place of the weapon.
    const way = turn === SkillEffectDirection.WeaponBulletPos ? { x: 0, y: shift.y } : place;
    const angle = this.skill.attackWeaponAngle;
    this.position = plus(this.position, { x: bodyLeft ? -way.x : way.x, y: way.y });
    // If body and weapon look to different sides, 30 becomes 150 and the flip below keeps the
    // picture upright.
    this.angle = bodyLeft === weaponLeft ? angle : 180 - angle;
    if (bodyLeft !== weaponLeft) this.flipY = true;
  }
}
