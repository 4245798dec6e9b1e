import { Graphics } from '../../../../engine/components/Graphics';
import { Sprite } from '../../../../engine/components/Sprite';
import { Component } from '../../../../engine/node/Component';
import { Node } from '../../../../engine/node/Node';
import type { Point } from '../../../../engine/node/space';
import { MapManager } from '../../../map/MapManager';
import { FightUtils } from '../../../skill/FightUtils';
import { SkillRangeWay, SkillTargetType } from '../../../skill/SkillEnums';
import type { VoSkill } from '../../../skill/VoSkill';
import type { Unit } from '../../../unit/base/Unit';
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
    const { cfgSkill } = skill;
    const { indicator } = cfgSkill ?? {};
    if (!hero || !cfgSkill || !indicator) return;
    this.update();
    const { type, ...grown } = FightUtils.getAttackRangeByParams(hero, indicator);
    // What is left open doesn't grow.
    const [val1, val2] = [indicator.val1 && grown.val1, indicator.val2 && grown.val2];
    const [first = '', second = ''] = cfgSkill.indicatorTexture.split('#');
    const reach = FightUtils.getAttackRangeByCfg(hero, cfgSkill);
    const angle = (Math.atan2(direction.y, direction.x) * 180) / Math.PI;
    const pointAt = (radius: number): Point => ({
      x: direction.x * radius * share,
      y: direction.y * radius * share,
    });

    if (type === SkillRangeWay.None) this.show(this.reach, first || RING, reach);
    else if (type === SkillRangeWay.Circle) {
      const radius = val1 || reach;
      this.show(this.reach, first || RING, radius);
      if (cfgSkill.selectPoint) this.show(this.spot, SPOT, cfgSkill.selectPoint, pointAt(radius));
      else if (val2) this.show(this.spot, second || SPOT, val2);
    } else if (type === SkillRangeWay.Rect) {
      const length = val2 || reach;
      this.show(this.reach, RING, length);
      this.show(this.lane, first || LANE, length / 2);
      // Bullets leave the muzzle, and everything else the middle of the body.
      const muzzle = hero.getWorldFirePosition();
      const from = cfgSkill.hasBulletConsume() ? { x: muzzle.x - this.node.x, y: muzzle.y - this.node.y } : CENTER;
      const way = { x: direction.x * length - from.x, y: direction.y * length - from.y };
      this.lane.setPosition(from.x, from.y);
      this.lane.setSize(Math.hypot(way.x, way.y), val1 || USUAL_WIDTH);
      this.lane.angle = angle;
    } else if (type === SkillRangeWay.FanShaped) {
      const [radius, opening] = [val2 || reach, val1 || USUAL_ANGLE];
      this.show(this.reach, RING, radius);
      this.fan?.fan(0, 0, radius, angle - opening / 2, angle + opening / 2, LIGHT, 90);
    } else if (type === SkillRangeWay.SelectTarget) {
      const radius = val1 || reach;
      this.show(this.reach, first || RING, radius);
      if (!skill.isLockTargetSkill()) return;
      const point = pointAt(radius);
      this.show(this.lane, LANE, 0);
      this.lane.setSize(radius * share, USUAL_WIDTH);
      this.lane.angle = angle;
      this.show(this.spot, SPOT, cfgSkill.selectPoint || USUAL_WIDTH, point);
      this.pick({ x: this.node.x + point.x, y: this.node.y + point.y }, skill, hero);
    }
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
