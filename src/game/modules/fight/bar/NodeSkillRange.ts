import type { CFG_SkillLevel } from '../../../../config/newCfg/skills/CFG_SkillLevel';
import { Graphics } from '../../../../engine/components/Graphics';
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
import { RoleSelector } from '../search/RoleSelector';

const RING = 'box_zdjc_jinengfanwei_001';
const SPOT = 'box_zdjc_yuanxingzhishiqi_001';
const LANE = 'box_zdjc_fangxingjinengzhishiqi_002';
const LIGHT = 0xffc36a;
const USUAL_WIDTH = 20;
const CENTER: Point = { x: 0, y: 0 };
const USUAL_ANGLE = 60;

/** What the player does with the stick of a skill. */
interface Aim {
  readonly hero: MyPlayer;
  readonly skill: VoSkill;
  readonly row: CFG_SkillLevel;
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
  private readonly reach = this.make('reach');
  private readonly spot = this.make('spot');
  private readonly lane = this.make('lane');
  private fan: Graphics | null = null;

  private make(name: string): Node {
    const node = new Node(name);
    node.addComponent(Sprite).size = 'custom';
    return node;
  }
  protected override onLoad(): void {
    this.fan = this.node.addChild(new Node('fan')).addComponent(Graphics);
    this.lane.setAnchor(0, 0.5);
    for (const part of [this.reach, this.lane, this.spot]) this.node.addChild(part);
    this.clearSkillRange();
  }

  protected override update(): void {
    const hero = MapManager.curMap?.mainPlayer;
    if (!hero?.isValidUnit()) return;
    this.node.setPosition(hero.node.x, hero.node.y + hero.getBodyHeight() / 2);
  }

  /** `share` is how far the finger is out, from 0 to 1. */
  updateSkillRange(skill: VoSkill, direction: Point, share: number): void {
    this.clearSkillRange();
    const hero = MapManager.curMap?.mainPlayer;
    const row = skill.cfgSkill;
    if (!hero || !row?.indicator) return;
    this.update();
    const { type, ...grown } = FightUtils.getAttackRangeByParams(hero, row.indicator);
    // What is left open doesn't grow.
    const [val1, val2] = [row.indicator.val1 && grown.val1, row.indicator.val2 && grown.val2];
    const reach = FightUtils.getAttackRangeByCfg(hero, row);
    const aim = { hero, skill, row, direction, share, pictures: row.indicatorTexture.split('#') };

    if (type === SkillRangeWay.None) this.showReach(reach, aim.pictures[0]);
    else if (type === SkillRangeWay.Circle) this.showCircle(aim, val1 || reach, val2);
    else if (type === SkillRangeWay.Rect) this.showLane(aim, val2 || reach, val1 || USUAL_WIDTH);
    else if (type === SkillRangeWay.FanShaped) this.showFan(aim, val2 || reach, val1 || USUAL_ANGLE);
    else if (type === SkillRangeWay.SelectTarget) this.showTarget(aim, val1 || reach);
  }

  private showReach(radius: number, picture?: string): void {
    this.show(this.reach, picture || RING, radius);
  }
  /** What comes down somewhere is seen there, and everything else around the hero. */
  private showCircle({ row, direction, share, pictures }: Aim, radius: number, inner: number): void {
    this.showReach(radius, pictures[0]);
    if (row.selectPoint) this.show(this.spot, SPOT, row.selectPoint, along(direction, radius * share));
    else if (inner) this.show(this.spot, pictures[1] || SPOT, inner);
  }
  /** Bullets leave the muzzle, and everything else the middle of the body. */
  private showLane({ hero, row, direction, pictures }: Aim, length: number, width: number): void {
    this.showReach(length);
    const muzzle = hero.getWorldFirePosition();
    const from = row.hasBulletConsume() ? { x: muzzle.x - this.node.x, y: muzzle.y - this.node.y } : CENTER;
    const end = along(direction, length);
    this.showBeam(pictures[0] || LANE, direction, Math.hypot(end.x - from.x, end.y - from.y), width, from);
  }
  private showFan({ direction }: Aim, radius: number, opening: number): void {
    this.showReach(radius);
    const angle = angleOf(direction);
    this.fan?.fan(0, 0, radius, angle - opening / 2, angle + opening / 2, LIGHT, 90);
  }
  private showTarget({ hero, skill, row, direction, share, pictures }: Aim, radius: number): void {
    this.showReach(radius, pictures[0]);
    if (!skill.isLockTargetSkill()) return;
    const point = along(direction, radius * share);
    this.showBeam(LANE, direction, radius * share, USUAL_WIDTH);
    this.show(this.spot, SPOT, row.selectPoint || USUAL_WIDTH, point);
    this.pick({ x: this.node.x + point.x, y: this.node.y + point.y }, skill, hero);
  }

  private showBeam(picture: string, direction: Point, length: number, width: number, from = CENTER): void {
    this.show(this.lane, picture, 0, from);
    this.lane.setSize(length, width);
    this.lane.angle = angleOf(direction);
  }
  private show(part: Node, picture: string, radius: number, { x, y }: Point = CENTER): void {
    part.active = true;
    part.getComponent(Sprite)!.picture = Bundles.SKILL_WARNING + picture;
    part.setSize(2 * radius, 2 * radius);
    part.setPosition(x, y);
  }

  /** The first one who stands under the middle of the spot. */
  private pick({ x, y }: Point, skill: VoSkill, hero: Unit): void {
    const isForFriends = skill.isAttachmentSkill() || skill.getSelectTypeIsSelfOrFirend();
    const isFriend = (unit: Unit): boolean =>
      unit.isHero() && RoleSelector.checkPKMode(hero.data.handler, unit, SkillTargetType.Friend);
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
    for (const part of [this.reach, this.spot, this.lane]) part.active = false;
    this.fan?.clear();
    const { tempSelectTarget: unit } = this;
    // The player's target keeps its mark.
    if (unit?.isValidUnit()) unit.showLockTargetComp(unit === LockTargetController.instance.target);
    this.tempSelectTarget = null;
  }
}
