/*
 * Drops a row of copies of the caster's hero, idle, at the places he passes. Timers spread the
 * copies over the configured time; each is made at the caster's position at that moment, keeps his
 * weapon angle through a small component, and goes after its lifetime. The casting holds those
 * that still stand in a set, so that stopping it can remove them early.
 */
import { UnitAnim } from '../../../../../config/GameDefine';
import { Component } from '../../../../../engine/node/Component';
import { Node } from '../../../../../engine/node/Node';
import { framework } from '../../../../../framework/Framework';
import { MapManager } from '../../../../map/MapManager';
import { FightCfgUtils } from '../../../../skill/FightCfgUtils';
import { HeroCom } from '../../../commonComp/heroes/HeroCom';
import { SkillNCasting } from '../SkillNCasting';

/** Holds the weapon of a picture as its hero held his. It may come later than the body. */
class HeldWeapon extends Component {
  turn = 0;

  protected override update(): void {
    const bone = this.node.getComponent(HeroCom)?.ske_weapon?.findBone('weapon');
    if (bone) bone.pose.rotation = bone.data.setupPose.rotation - this.turn;
  }
}

/** Leaves still pictures of the caster on his way, one after another. */
export class SkillMultiShadowCasting extends SkillNCasting {
  private readonly shadowNodes = new Set<Node>();

  override onCasting(): void {
    const [count = 0, time = 0] = this.numbers;
    // Four shadows in 400 ms come at 0, 100, 200 and 300. With a count of 0 the loop doesn't run,
    // so nothing is divided by it.
    for (let i = 0; i < count; i++) framework.timer.once((i * time) / count, this, this.createShadow, null, false);
  }

  private createShadow(): void {
    const { caster } = this;
    const layer = MapManager.curMap?.skillBottomLayer;
    if (!layer || !caster.isValidUnit()) return;
    const [, , lifetime = 0, color] = FightCfgUtils.getSplitArgs(this.effect?.effect);
    const shadow = layer.addChild(new Node('shadow'));
    shadow.setPosition(caster.node.x, caster.node.y);
    shadow.scaleX = caster.body?.scaleX ?? 1;
    const hero = shadow.addComponent(HeroCom);
    hero.loadHeroActrualy(caster.data.acModel.clone(), false, UnitAnim.idle);
    shadow.addComponent(HeldWeapon).turn = caster.getWeaponBoneAngle();
    // The colour is written in hexadecimal: ff8000 becomes 16744448.
    if (color) hero.setColor(Number.parseInt(color, 16));
    this.shadowNodes.add(shadow);
    framework.timer.once(Number(lifetime), this, this.removeShadow, shadow, false);
  }
  private removeShadow(shadow: Node): void {
    this.shadowNodes.delete(shadow);
    shadow.destroy();
  }

  override stop(): void {
    super.stop();
    // Deleting the current entry of a Set doesn't disturb the walk over it.
    for (const shadow of this.shadowNodes) this.removeShadow(shadow);
  }
}
