import { App } from '../../../../App';
import { CFG_DressUp, CFG_HorseConfig } from '../../../../config/autoCFG/ConfigInterface';
import { UnitAnim, UnitType } from '../../../../config/GameDefine';
import { CFG_PropId_Const as Prop } from '../../../../config/newCfg/core/CFG_PropId_Const';
import { Node } from '../../../../engine/node/Node';
import { fromWorld, type Point, toWorld } from '../../../../engine/node/space';
import type { VoSkill } from '../../../skill/VoSkill';
import { Bundles } from '../../../utils/Bundles';
import { UnitState } from '../../base/UnitState';
import { VisibleMode } from '../../base/VisibleMode';
import type { CastOptions, Skill } from '../../fight/fight';
import type { VoHero } from '../../VoHero';
import { Actor } from '../base/Actor';
import { clearHolder, hang } from '../base/hang';
import { hangWeapon } from '../base/weapon';
import { WeaponSlots } from './WeaponSlots';

const MOUNT_HAND = 1;
const FOLLOWER_PLACE: Point = { x: 30, y: 130 };

/** A hero: the player's own, or another player. */
export abstract class Player extends Actor<VoHero> {
  override unitType = UnitType.Hero;
  private readonly weaponSlots = new WeaponSlots(this);
  /** Where the parts of the body lie on foot, while he rides. */
  private standing: readonly { readonly node: Node; readonly place: Point }[] = [];

  protected override start(): void {
    if (!this.isDie()) super.start();
    this.updateHangings();
    this.updateAllMultiWeaponNode();
  }
  protected override update(dt: number): void {
    super.update(dt);
    if (this.isMainPlayer()) this.weaponSlots.fire.update(dt);
    this.skillLearned.checkSkillLockDirty();
    this.sitOnMount();
  }
  override removeSelf(): void {
    this.weaponSlots.clear();
    super.removeSelf();
  }

  protected override set_direction(degrees: number): void {
    if (this.lockedDirection) return;
    super.set_direction(degrees);
    this.checkCutSkill();
    this.weaponSlots.face(this.isFaceLeft);
  }

  // Over the head

  protected override createInfo(): void {
    void this.makeInfo('PlayerInfoCom', this.getBodyHeight(), (info) => {
      info.setLv(this.data.level);
      this.refreshShowName();
      this.updateBuffIconList();
    });
  }
  override updateLv(): void {
    this.infoCom?.setLv(this.data.level);
  }

  /** A small follower floats beside him. */
  override updateHangings(): void {
    const model = CFG_DressUp.getOrNull(this.data.getAttr(Prop.DressUpHead))?.model;
    const isSeen = this.isMainPlayer() || !App.UserController.userInfo.unshowOtherHanging;
    if (!model || !isSeen || !this.skin) return clearHolder(this, this.hangingNode);
    if (!this.hangingNode) {
      this.hangingNode = this.skin.addChild(new Node('hangingNode'), 0);
      this.hangingNode.setPosition(FOLLOWER_PLACE.x, FOLLOWER_PLACE.y);
      this.hangingNode.active = !this.data.isRide && !this.isOriginVisualHidden();
    }
    void hang(this, this.hangingNode, `${Bundles.HANGING}follower_${String(model).padStart(3, '0')}`);
  }

  // What he holds

  override updateWeapon(): void {
    this.skillLearned.initSkillGroup(this.isMainPlayer() ? undefined : this.data.getSkills());
    const { acModel } = this.data;
    void hangWeapon(this, acModel.getWeaponId(), acModel.getWeaponShape());
    this.checkCutSkill();
  }

  // Extra weapons, by the number of their slot

  updateMultiWeaponByIndex(slot: number): void {
    this.weaponSlots.update(slot);
  }
  updateAllMultiWeaponNode(): void {
    for (const slot of [...this.data.mulWeaponData.keys()].sort((a, b) => a - b)) this.weaponSlots.update(slot);
  }
  updateMultiWeaponSingleCD(slot: number): void {
    for (const [skillId, readyAt] of this.data.mulWeaponData.get(slot)?.CD ?? [])
      this.weaponSlots.fire.updateSkillInfo(slot, skillId, readyAt);
  }
  override getMultiWeaponNode(slot: number): Node | null {
    return this.weaponSlots.getNode(slot);
  }
  override mulWeaponUseSkill(slot: number, skill: VoSkill, direction: Point, options: CastOptions): Skill {
    return this.weaponSlots.useSkill(slot, skill, direction, options);
  }
  removeMulWeaponSkill(slot: number, skill: Skill): void {
    this.weaponSlots.removeSkill(slot, skill);
  }
  playMultiWeaponAnimation(slot: number, clip: string, loop = false): void {
    this.weaponSlots.play(slot, clip, loop);
  }
  override checkCutSkill(): void {
    super.checkCutSkill();
    this.weaponSlots.cutAll();
  }
  /** On the map. Without a slot, of the weapon in his hand. */
  override getWorldFirePosition(out: Point = { x: 0, y: 0 }, index = 0, slot = 0): Point {
    const fire = slot ? this.weaponSlots.getFirePosition(slot) : null;
    return fire ? Object.assign(out, fromWorld(this.node.parent!, fire)) : super.getWorldFirePosition(out, index);
  }

  // On a mount

  override updateHorse(withEffect = true): void {
    const { horseHeadNode, horseBodyNode, data } = this;
    if (!horseHeadNode || !horseBodyNode || !data.isRide) return;
    if (this.handNode) this.handNode.active = false;
    const row = CFG_HorseConfig.getOrNull(data.rideHorseId);
    if (row) {
      if (this.hangingNode) this.hangingNode.active = false;
      if (!this.standing.length) {
        const parts = [this.ske_foot?.node, this.ske?.node];
        this.standing = parts.flatMap((node) => (node ? [{ node, place: { x: node.x, y: node.y } }] : []));
      }
      const { headX, headY, bodyX, bodyY } = row.offset;
      void this.saddle(horseHeadNode, `${row.model}/${row.model}_1`, headX, headY);
      void this.saddle(horseBodyNode, `${row.model}/${row.model}_2`, bodyX, bodyY);
      if (withEffect) this.playMountEffect(row.mountEff);
    }
    this.afterMounting();
  }

  private async saddle(holder: Node, name: string, x: number, y: number): Promise<void> {
    const part = await hang(this, holder, `${Bundles.HORSE}${name}`);
    if (!part) return;
    part.setPosition(x, y);
    if (part.getChildByName('handNode')) this.updateHand(MOUNT_HAND);
    this.playHorseAnim(this.isMoving() ? UnitAnim.walk : UnitAnim.idle);
  }
  private playMountEffect(name: string): void {
    if (name) void this.playLevelUpSpineOnNode(`${Bundles.HORSE_EFFECT}${name}`, this.getEffect1Node());
  }

  override dismountHorse(): void {
    clearHolder(this, this.horseHeadNode);
    clearHolder(this, this.horseBodyNode);
    for (const { node, place } of this.standing) node.setPosition(place.x, place.y);
    this.standing = [];
    if (this.hangingNode) this.hangingNode.active = !this.isOriginVisualHidden();
    this.updateWeapon();
    this.infoCom?.updatePos();
    this.playMountEffect(CFG_HorseConfig.getOrNull(this.data.wearHorseId)?.dismountEff ?? '');
    if (!this.attackIng && !this.isCharging && !this.isDie()) this.afterMounting();
  }
  private afterMounting(): void {
    this.checkWeaponNodeActive();
    this.setShowdowVisible();
    this.state = this.isMoving() ? UnitState.walk : UnitState.idle;
    this.playAnim(this.isMoving() ? UnitAnim.walk : UnitAnim.idle, true);
  }

  /** Body and legs follow the saddle. */
  private sitOnMount(): void {
    if (!this.data.isRide) return;
    const seat = this.horseBodyNode?.children[0]?.getChildByName('roleNode');
    if (!seat) return;
    const place = toWorld(seat, { x: 0, y: 0 });
    for (const { node } of this.standing) {
      const { x, y } = fromWorld(node.parent!, place);
      node.setPosition(x, y);
    }
  }

  override onPreRiding(): void {
    this.isPreRiding = true;
    this.state = UnitState.preRide;
    this.playAnim(UnitAnim.wait, true);
  }
  override destructPreRiding(): void {
    this.isPreRiding = false;
    if (!this.attackIng && !this.isCharging && !this.isDie()) this.afterMounting();
  }

  // Lights around him

  override playLevelUpSpine(): void {
    const { LEVELUP } = Bundles;
    void this.playLevelUpSpineOnNode(`${LEVELUP}level_up_001_2/level_up_001_2`, this.holder('LevelUp_0'));
    void this.playLevelUpSpineOnNode(`${LEVELUP}level_up_001/level_up_001`, this.holder('LevelUp_1'));
  }
  playTransferSpine(path: string, holder: string, onDone?: () => void): void {
    this.removeTransferSpine(holder);
    void this.playLevelUpSpineOnNode(path, this.holder(holder), onDone);
  }
  removeTransferSpine(holder: string): void {
    this.node.getChildByName(holder)?.destroyChildren();
  }

  protected override onVisibleModeChange(before: VisibleMode, mode: VisibleMode): void {
    super.onVisibleModeChange(before, mode);
    const isRiding = mode === VisibleMode.FULL && this.data.isRide;
    for (const holder of [this.horseHeadNode, this.horseBodyNode]) if (holder) holder.active = isRiding;
  }

  override onDead(): void {
    this.stopServerMovement();
    this.weaponSlots.stop();
    super.onDead();
  }
}
