/*
 * Draws what an aimed skill covers, with eight sprites that are made once, hang under one middle
 * node and are switched on and off. updateSkillRange clears the last picture, reads the skill's
 * indicator and passes the rest to the method for its shape, so each call draws anew. For a lock
 * skill with a SelectTarget indicator, the unit under the aim is kept in tempSelectTarget, where
 * the button looks for it at release. clearSkillRange hides the sprites and settles that unit's
 * mark.
 */
import type { CFG_SkillLevel } from '../../../../config/newCfg/skills/CFG_SkillLevel';
import { Sprite } from '../../../../engine/components/Sprite';
import { Component } from '../../../../engine/node/Component';
import { Node } from '../../../../engine/node/Node';
import type { Point } from '../../../../engine/node/space';
import { MapManager } from '../../../map/MapManager';
import { FightUtils } from '../../../skill/FightUtils';
import { SkillRangeWay, SkillTargetType } from '../../../skill/SkillEnums';
import type { VoSkill } from '../../../skill/VoSkill';
import type { MyPlayer } from '../../../unit/actor/player/MyPlayer';
import type { Unit } from '../../../unit/base/Unit';
import { angleOf } from '../../../unit/base/UnitBody';
import { Bundles } from '../../../utils/Bundles';
import { LockTargetController } from '../auto/LockTargetController';
import { cutToFan } from '../common/cutToFan';
import { middleOf } from '../search/middleOf';
import { RoleSelector } from '../search/RoleSelector';

const RING = 'box_zdjc_jinengfanwei_001';
const SPOT = 'box_zdjc_yuanxingzhishiqi_001';
const DISC = 'box_zdjc_shanxingzhishiqi_002';
const LANE = 'box_zdjc_fangxingjinengzhishiqi_002';
const LANE_GROUND = 'box_zdjc_fangxingjinengzhishiqi_001';
const FAN_EDGE = 'aim_edge';
const FAN_ARROW = 'aim_arrow';
const ARROW_SIZE = 44;
const EDGE_WIDTH = 10;
const USUAL_WIDTH = 20;
const CENTER: Point = { x: 0, y: 0 };
const USUAL_ANGLE = 60;

/** What the player does with the stick of a skill. */
interface Aim {
  readonly hero: MyPlayer;
  readonly skill: VoSkill;
  readonly row: CFG_SkillLevel;
  /**
   * Expected to have length 1, since along multiplies it by a distance.
   */
  readonly direction: Point;
  readonly share: number;
  /** Of the skill's own, instead of the usual ones. */
  readonly pictures: readonly string[];
}

const along = ({ x, y }: Point, length: number): Point => ({ x: x * length, y: y * length });

/** While the player aims: how far the skill reaches, what it covers, and at whom it points. It lies around the hero. */
export class NodeSkillRange extends Component {
  /** Who lies under the aim. */
  tempSelectTarget: Unit | null = null;
  private readonly middle = new Node('middle');
  /**
   * The parts are made while the fields are set up, and make hangs them under middle, so middle
   * has to stand above them.
   */
  private readonly reach = this.make('reach');
  private readonly fan = this.make('fan');
  private readonly edges = [this.make('edge'), this.make('edge')] as const;
  private readonly arrow = this.make('arrow');
  private readonly ground = this.make('ground');
  private readonly lane = this.make('lane');
  private readonly spot = this.make('spot');

  private make(name: string): Node {
    const node = this.middle.addChild(new Node(name));
    node.addComponent(Sprite).size = 'custom';
    return node;
  }
  protected override onLoad(): void {
    // Anchored at the middle of one end, a strip starts at its position and turns around that
    // point.
    for (const part of [this.ground, this.lane, ...this.edges]) part.setAnchor(0, 0.5);
    this.node.addChild(this.middle);
    this.clearSkillRange();
  }

  /** A step behind his feet, so that it's drawn just behind him. */
  protected override update(): void {
    const hero = MapManager.curMap?.mainPlayer;
    if (!hero?.isValidUnit()) return;
    this.node.setPosition(hero.node.x, hero.node.y + 1);
    // The step of 1 is taken back here: for a body 100 high, the node lies at y + 1 and middle at
    // 49, together 50 above the hero's position.
    this.middle.y = hero.getBodyHeight() / 2 - 1;
  }

  /** `share` is how far the finger is out, from 0 to 1. */
  updateSkillRange(skill: VoSkill, direction: Point, share: number): void {
    // Comes before the checks, so that a skill without an indicator leaves nothing of the last one
    // behind.
    this.clearSkillRange();
    const hero = MapManager.curMap?.mainPlayer;
    const row = skill.cfgSkill;
    if (!hero || !row?.indicator) return;
    // Moves everything to the hero at once instead of waiting for the next frame.
    this.update();
    const { type, ...grown } = FightUtils.getAttackRangeByParams(hero, row.indicator);
    // What is left open doesn't grow.
    const [val1, val2] = [row.indicator.val1 && grown.val1, row.indicator.val2 && grown.val2];
    const reach = FightUtils.getAttackRangeByCfg(hero, row);
    // 'a#b' names two pictures. An entry that is empty or left out gives way to the usual picture
    // in most shapes.
    const aim = { hero, skill, row, direction, share, pictures: row.indicatorTexture.split('#') };

    // The two values change places by shape. A circle has its radius in val1 and an inner one in
    // val2, while a lane or a fan has its length in val2 and its width or opening in val1. A value
    // of 0 takes the fallback, so a fan without val1 opens by 60. A type that isn't listed shows
    // nothing.
    if (type === SkillRangeWay.None) this.show(this.reach, aim.pictures[0] || DISC, reach);
    else if (type === SkillRangeWay.Circle) this.showCircle(aim, val1 || reach, val2);
    else if (type === SkillRangeWay.Rect) this.showLane(aim, val2 || reach, val1 || USUAL_WIDTH);
    else if (type === SkillRangeWay.FanShaped) this.showFan(aim, val2 || reach, val1 || USUAL_ANGLE);
    else if (type === SkillRangeWay.SelectTarget) this.showTarget(aim, val1 || reach);
  }

  /** What comes down somewhere is seen there, and everything else around the hero. */
  private showCircle({ row, direction, share, pictures }: Aim, radius: number, inner: number): void {
    this.show(this.reach, pictures[0] || RING, radius);
    // Here selectPoint is the radius of the spot, which follows the finger: with a radius of 300
    // and a share of 0.5 it lies 150 from the hero.
    if (row.selectPoint) this.show(this.spot, SPOT, row.selectPoint, along(direction, radius * share));
    else if (inner) this.show(this.spot, pictures[1] || SPOT, inner);
  }
  /** Bullets leave the muzzle, and everything else the middle of the body. */
  private showLane({ hero, row, direction, pictures }: Aim, length: number, width: number): void {
    this.show(this.reach, RING, length);
    const muzzle = hero.getWorldFirePosition();
    const middle = middleOf(hero);
    const from = row.hasBulletConsume() ? { x: muzzle.x - middle.x, y: muzzle.y - middle.y } : CENTER;
    const end = along(direction, length);
    // The lane still ends where the reach ends, so a start farther forward makes it shorter: with
    // a length of 400 and a muzzle 40 ahead in the same direction, it measures 360.
    const size = [Math.hypot(end.x - from.x, end.y - from.y), width] as const;
    // A skill with its own lane picture gets a ground only if it names a second picture. The usual
    // lane brings the usual ground.
    const ground = pictures[0] ? pictures[1] : LANE_GROUND;
    if (ground) this.showStrip(this.ground, ground, angleOf(direction), size, from);
    this.showStrip(this.lane, pictures[0] || LANE, angleOf(direction), size, from);
  }
  private showFan({ direction, pictures }: Aim, radius: number, opening: number): void {
    const angle = angleOf(direction);
    // The opening lies half on each side of the aim: at an angle of 90 with an opening of 60, the
    // edges stand at 60 and 120.
    const start = angle - opening / 2;
    this.show(this.reach, RING, radius);
    this.show(this.fan, pictures[0] || DISC, radius);
    cutToFan(this.fan, start, opening, radius);
    // Its centre stays a little inside the rim, by 44 / 5 = 8.8, so at a radius of 300 it sits
    // 291.2 out.
    this.show(this.arrow, FAN_ARROW, ARROW_SIZE / 2, along(direction, radius - ARROW_SIZE / 5));
    this.arrow.angle = angle;
    // The separate edge strips belong to the usual disc only.
    if (pictures[0]) return;
    for (const [i, edge] of this.edges.entries())
      this.showStrip(edge, FAN_EDGE, start + i * opening, [radius, EDGE_WIDTH]);
  }
  private showTarget({ hero, skill, row, direction, share, pictures }: Aim, radius: number): void {
    this.show(this.reach, pictures[0] || RING, radius);
    // Other skills show their reach, and nobody is picked for them.
    if (!skill.isLockTargetSkill()) return;
    const point = along(direction, radius * share);
    this.showStrip(this.lane, LANE, angleOf(direction), [radius * share, USUAL_WIDTH]);
    this.show(this.spot, SPOT, row.selectPoint || USUAL_WIDTH, point);
    const middle = middleOf(hero);
    // The drawn point is relative to the body's middle, but the collision boxes are compared in
    // map coordinates, so the middle is added again.
    this.pick({ x: middle.x + point.x, y: middle.y + point.y }, skill, hero);
  }

  private show(part: Node, picture: string, radius: number, { x, y }: Point = CENTER): void {
    part.active = true;
    part.getComponent(Sprite)!.picture = Bundles.SKILL_WARNING + picture;
    part.setSize(2 * radius, 2 * radius);
    part.setPosition(x, y);
  }
  private showStrip(
    strip: Node,
    picture: string,
    angle: number,
    [length, width]: readonly [number, number],
    from = CENTER,
  ): void {
    // The radius of 0 is only a filler, as the strip's real size is set right after.
    this.show(strip, picture, 0, from);
    strip.setSize(length, width);
    strip.angle = angle;
  }

  /** The first one who stands under the middle of the spot. */
  private pick({ x, y }: Point, skill: VoSkill, hero: Unit): void {
    const isForFriends = skill.isAttachmentSkill() || skill.getSelectTypeIsSelfOrFirend();
    const isFriend = (unit: Unit): boolean =>
      unit.isHero() && RoleSelector.checkPKMode(hero.data.handler, unit, SkillTargetType.Friend);
    // Where several boxes overlap, the first in the map's order wins, not the nearest. The hero
    // himself, the dead and the unattackable are passed over, and a skill for friends also passes
    // over everyone who isn't a friendly hero.
    for (const unit of MapManager.curMap?.entityMap.values() ?? []) {
      if (!unit.isValidUnit() || unit.isDie() || unit === hero) continue;
      const box = unit.getCollisionBox();
      const isUnder = x >= box.x && x <= box.x + box.width && y >= box.y && y <= box.y + box.height;
      if (!isUnder || RoleSelector.getIsUnattackable(unit) || (isForFriends && !isFriend(unit))) continue;
      this.tempSelectTarget = unit;
      return unit.showLockTargetComp(true);
    }
  }

  clearSkillRange(): void {
    for (const part of this.middle.children) part.active = false;
    // Read before the field is emptied, as the mark has to come off the unit picked last. One that
    // is no longer valid is left alone.
    const { tempSelectTarget: unit } = this;
    // The player's target keeps its mark.
    if (unit?.isValidUnit()) unit.showLockTargetComp(unit === LockTargetController.instance.target);
    this.tempSelectTarget = null;
  }
}
