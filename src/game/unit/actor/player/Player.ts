/*
 * Holds what the player's own hero and other heroes share: hanging weapons and a follower on the
 * body, building search areas for skills, and riding. Extra weapons are handed on to
 * `weaponSlots`, which is turned, cut, shown and stopped together with the hero. Mounting records
 * where the body parts stand, each frame then moves them to the saddle, and dismounting puts them
 * back. Models load without being waited for, so state and animation are set at once and each part
 * of the mount catches up when it arrives.
 */
import { App } from '../../../../App';
import { CFG_HorseConfig } from '../../../../config/autoCFG/ConfigInterface';
import { UnitAnim, UnitType } from '../../../../config/GameDefine';
import { CFG_PropId_Const as Prop } from '../../../../config/newCfg/core/CFG_PropId_Const';
import { CFG_SkillLevel } from '../../../../config/newCfg/skills/CFG_SkillLevel';
import { Node } from '../../../../engine/node/Node';
import { fromWorld, type Point, toWorld } from '../../../../engine/node/space';
import { RigidBody } from '../../../../engine/physics/RigidBody';
import { FightUtils } from '../../../skill/FightUtils';
import { SearchParam } from '../../../skill/SearchParam';
import { SkillRangeWay, SkillTargetType } from '../../../skill/SkillEnums';
import type { VoSkill } from '../../../skill/VoSkill';
import { Bundles } from '../../../utils/Bundles';
import { ColorUtils } from '../../../utils/ColorUtils';
import type { Unit } from '../../base/Unit';
import { UnitState } from '../../base/UnitState';
import { VisibleMode } from '../../base/VisibleMode';
import type { CastOptions, Skill } from '../../fight/fight';
import { clearHolder, hang } from '../base/hang';
import { hangWeapon } from '../base/weapon';
import { PlayerLights } from './PlayerLights';
import { WeaponSlots } from './WeaponSlots';

const MOUNT_HAND = 1;
const FOLLOWER_PLACE: Point = { x: 30, y: 130 };
/** While he rides. */
const FOLLOWER_HEIGHT = 160;
/** Whom heroes fight. */
const OPPONENTS = [UnitType.Hero, UnitType.Monster, UnitType.Pet] as const;

/** A hero: the player's own, or another player. */
export abstract class Player extends PlayerLights {
  override unitType = UnitType.Hero;
  private readonly weaponSlots = new WeaponSlots(this);
  /** Where the parts of the body lie on foot, while he rides. */
  private standing: readonly { readonly node: Node; readonly place: Point }[] = [];
  /** In seconds. */
  private lastBlow = 0;

  protected override onLoad(): void {
    this.initHangingCom();
  }
  protected override start(): void {
    // Slots already present in the data get their weapons here; later changes come slot by slot
    // through `updateMultiWeaponByIndex`.
    this.updateAllMultiWeaponNode();
  }
  protected override begin(): void {
    // A hero who is already dead skips the inherited beginning altogether.
    if (!this.isDie()) super.begin();
  }
  protected override update(dt: number): void {
    super.update(dt);
    this.updateFootprintSystem();
    // Other heroes' extra weapons get no tick of their fire from here.
    if (this.isMainPlayer()) this.weaponSlots.fire.update(dt);
    this.skillLearned.checkSkillLockDirty();
    // Last in the frame, so that the saddle has the final word on where the body parts lie.
    this.sitOnMount();
  }
  override removeSelf(): void {
    this.weaponSlots.clear();
    super.removeSelf();
  }

  protected override set_direction(degrees: number): void {
    // While the direction is locked the whole turn is dropped: no skill is cut and the extra
    // weapons keep their side.
    if (this.lockedDirection) return;
    super.set_direction(degrees);
    this.checkCutSkill();
    this.weaponSlots.face(this.isFaceLeft);
  }

  // Body

  /** Whatever touches him begins to do so anew. */
  override openCollision(): void {
    this.node.getComponent(RigidBody)?.apply();
  }
  /** The player takes the stick, and lets it go. */
  startControl(): void {
    // An imprisoned hero keeps his contacts as they are when the stick is taken; letting go renews
    // them without asking.
    if (!this.isImprisoned()) this.openCollision();
  }
  stopControl(): void {
    this.openCollision();
  }
  onStop(): void {
    this.state = UnitState.idle;
  }
  /** Nobody is told any more where he arrives. A hero who finds his way himself goes on. */
  stopNavMoveOnly(): void {
    // The callback that `Navigation` keeps for the player's own hero is a different one and stays
    // untouched.
    this.navCallBack = null;
  }

  // Fight

  override onBeAttack(playHit = true): void {
    super.onBeAttack(playHit);
    this.lastBlow = App.TimeManager.localTime;
  }
  isBeAttackIng(): boolean {
    // Zero means no blow yet. After a blow at 12.0 he counts as attacked up to and including 13.0,
    // but no longer at 13.1.
    return this.lastBlow > 0 && App.TimeManager.localTime - this.lastBlow <= 1;
  }

  /** Whom a skill can hit. Nothing for one that the tables don't know. */
  override getSearchEnemyParam(skillId: number, level: number): SearchParam | null {
    const skill = CFG_SkillLevel.getInSkillIdLevelIndex(skillId, level);
    if (!skill) return null;
    // Looking for enemies also stores the range, and `getSearchTreeParam` later reads it. A skill
    // without a row leaves the former range in place.
    this.selfBattleRange = FightUtils.getAttackRangeByCfg(this, skill);
    return Object.assign(this.lookAround(this.selfBattleRange, OPPONENTS), { skillTargetType: SkillTargetType.Enemy });
  }
  override getSearchFriendParam(range: number, skillTargetType: SkillTargetType): SearchParam {
    // Friends are heroes alone, and unlike the search for enemies this one leaves
    // `selfBattleRange` as it was.
    return Object.assign(this.lookAround(range, [UnitType.Hero]), { skillTargetType });
  }
  /** What he can gather around the place that he holds. */
  getSearchTreeParam(): SearchParam {
    const { x, y } = this.data.point;
    // Replaces the origin at the body's middle with the held point. Its coordinates are copied, so
    // a later change to the point doesn't shift this search.
    return Object.assign(this.lookAround(this.selfBattleRange, [UnitType.Tree]), { origin: { x, y } });
  }
  private lookAround(range: number, unitType: readonly UnitType[]): SearchParam {
    const { x, y } = this.node;
    const search = new SearchParam(this as Unit);
    search.unitType = unitType;
    search.atkRange = range;
    search.rangeArgs = [SkillRangeWay.Circle, range];
    // The circle is centred on the middle of the body, not on the feet: with y at 100 and a body
    // height of 120 the origin lies at 160.
    search.origin = { x, y: y + this.getBodyHeight() / 2 };
    return search;
  }

  // Over the head

  protected override createInfo(): void {
    // The updates of level, hangings, title and emblem do nothing without an `infoCom`, so
    // whatever changed before it was there is filled in by this callback.
    void this.makeInfo('PlayerInfoCom', this.getBodyHeight(), (info) => {
      info.setLv(this.data.level);
      if (!this.isMainPlayer()) {
        info.setBarColor(ColorUtils.BLUE);
        info.setNameColor(ColorUtils.BLUE);
      }
      this.refreshShowName();
      this.updateBuffIconList();
      this.updateHangings();
      this.updateTitle();
      this.updateEmblem();
    });
  }
  override updateLv(): void {
    this.infoCom?.setLv(this.data.level);
  }

  /** Where his follower floats. */
  private initHangingCom(): void {
    // Without a skin there is nothing to hang it on, and a second call must not add a second node.
    if (!this.skin || this.hangingNode) return;
    this.hangingNode = this.skin.addChild(new Node('hangingNode'), 0);
    this.hangingNode.setPosition(FOLLOWER_PLACE.x, FOLLOWER_PLACE.y);
  }
  override updateHangings(): void {
    this.infoCom?.updataHangings(this.data.getAttr(Prop.DressUpHead));
  }
  override updateTitle(): void {
    this.infoCom?.updataTitle(this.data.getAttr(Prop.TitleId));
  }
  override updateEmblem(): void {
    this.infoCom?.updateEmblemLv(this.data.getAttr(Prop.EmblemLevel));
  }

  // What he holds

  override updateWeapon(): void {
    // The main player passes no list; for anyone else the skills come from his data.
    this.skillLearned.initSkillGroup(this.isMainPlayer() ? undefined : this.data.getSkills());
    const { acModel } = this.data;
    // The weapon isn't waited for, so the cut check below may run before it hangs in his hand.
    void hangWeapon(this, acModel.getWeaponId(), acModel.getWeaponShape());
    this.checkCutSkill();
  }

  // Extra weapons, by the number of their slot

  updateMultiWeaponByIndex(slot: number): void {
    this.weaponSlots.update(slot);
  }
  updateAllMultiWeaponNode(): void {
    // Sorted as numbers, since a plain sort compares text and would put slot 10 before slot 2. The
    // keys are copied first because an iterator can't be sorted.
    for (const slot of [...this.data.mulWeaponData.keys()].sort((a, b) => a - b)) this.weaponSlots.update(slot);
  }
  updateMultiWeaponSingleCD(slot: number): void {
    // A slot without data gives an empty list, so nothing is updated.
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
    // Turning, changing the weapon and each step of the player's own hero come through here, so
    // the extra weapons are checked along with the hand.
    this.weaponSlots.cutAll();
  }
  /** On the map. Without a slot, of the weapon in his hand. */
  override getWorldFirePosition(out: Point = { x: 0, y: 0 }, index = 0, slot = 0): Point {
    // Slot 0 stands for the hand. A slot that has no fire position falls back to the hand as well.
    const fire = slot ? this.weaponSlots.getFirePosition(slot, index) : null;
    // The result is written into `out`, so a caller who passes his own point finds it changed.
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
      // Remembered once per ride. Changing mounts calls this again while he already sits, and
      // recording then would make the saddle his place on foot.
      if (!this.standing.length) {
        const parts = [this.ske_foot?.node, this.ske?.node];
        this.standing = parts.flatMap((node) => (node ? [{ node, place: { x: node.x, y: node.y } }] : []));
      }
      const { headX, headY, bodyX, bodyY } = row.offset;
      // The head and body halves load independently and may arrive in either order; a model `a`
      // gives `a/a_1` and `a/a_2`.
      void this.saddle(horseHeadNode, `${row.model}/${row.model}_1`, headX, headY);
      void this.saddle(horseBodyNode, `${row.model}/${row.model}_2`, bodyX, bodyY);
      if (withEffect) this.playMountEffect(row.mountEff);
    }
    this.afterMounting();
    // With a row the follower is hidden and this has no visible effect; without one he stays as he
    // was and merely floats higher.
    if (this.hangingNode) this.hangingNode.y = FOLLOWER_HEIGHT;
  }

  private async saddle(holder: Node, name: string, x: number, y: number): Promise<void> {
    const part = await hang(this, holder, `${Bundles.HORSE}${name}`);
    if (!part) return;
    part.setPosition(x, y);
    // Whichever half carries a `handNode` brings the hand to the mount, so this has to wait until
    // that half is there.
    if (part.getChildByName('handNode')) this.updateHand(MOUNT_HAND);
    // He may have set out or stopped while the half was loading, so its animation follows what he
    // does now.
    this.playHorseAnim(this.isMoving() ? UnitAnim.walk : UnitAnim.idle);
  }
  private playMountEffect(name: string): void {
    this.node.getChildByName('mount')?.destroy(); // with what is still on its way there
    const place = this.place('mount');
    place.y = this.getBodyHeight() / 2;
    // An empty name just removes the former effect, which is how a dismount without an effect ends
    // the one from mounting.
    if (name) void this.playLevelUpSpineOnNode(`${Bundles.HORSE_EFFECT}${name}`, place);
  }

  override dismountHorse(): void {
    clearHolder(this.horseHeadNode);
    clearHolder(this.horseBodyNode);
    // Put back before the list is emptied; the empty list lets the next mounting record the places
    // anew.
    for (const { node, place } of this.standing) node.setPosition(place.x, place.y);
    this.standing = [];
    if (this.hangingNode) {
      // Dismounting doesn't reveal a follower whose hero is hidden.
      this.hangingNode.active = !this.isOriginVisualHidden();
      this.hangingNode.y = FOLLOWER_PLACE.y;
      // One below the body, so the follower is drawn behind it.
      this.hangingNode.zIndex = (this.ske?.node.zIndex ?? 0) - 1;
    }
    this.checkWeaponNodeActive();
    this.setShowdowVisible();
    this.updateWeapon();
    this.infoCom?.updatePos();
    this.playMountEffect(CFG_HorseConfig.getOrNull(this.data.wearHorseId)?.dismountEff ?? '');
    // A blow, a charge or death keeps its own state and animation; otherwise he goes back to
    // walking or standing.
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
    // While the body half is still loading there is no seat, and the parts stay where they are.
    if (!seat) return;
    const place = toWorld(seat, { x: 0, y: 0 });
    for (const { node } of this.standing) {
      // The seat and the body parts hang under different parents, so the place goes through world
      // coordinates and back into each part's own parent.
      const { x, y } = fromWorld(node.parent!, place);
      node.setPosition(x, y);
    }
  }

  override onPreRiding(): void {
    // While this is set the player's own hero takes no orders and can't walk, so it must be
    // cleared again by `destructPreRiding`.
    this.isPreRiding = true;
    this.state = UnitState.preRide;
    this.playAnim(UnitAnim.wait, true);
  }
  override destructPreRiding(): void {
    this.isPreRiding = false;
    if (!this.attackIng && !this.isCharging && !this.isDie()) this.afterMounting();
  }

  protected override onVisibleModeChange(before: VisibleMode, mode: VisibleMode): void {
    super.onVisibleModeChange(before, mode);
    // After the inherited change, so that no mode brings the follower back during a ride.
    if (this.hangingNode && this.data.isRide) this.hangingNode.active = false;
    this.weaponSlots.show(mode === VisibleMode.FULL);
    this.infoCom?.setLodExtraVisible(mode === VisibleMode.FULL);
  }

  override onDead(): void {
    this.stopServerMovement();
    this.weaponSlots.stop();
    super.onDead();
    // Without this the body could keep the speed it had when he died and slide on.
    this.setLinearVelocity({ x: 0, y: 0 });
  }
}
