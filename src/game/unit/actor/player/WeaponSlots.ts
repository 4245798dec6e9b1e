/*
 * Keeps a holder node on the player for each numbered slot, together with the weapon asked for and
 * the skills cast from it. A change in the record comes in through update, which loads or clears
 * the weapon, spreads the holders anew and tells the slot's trigger. A shot comes in through
 * useSkill, which turns the weapon, cuts short what may be cut, and then starts a new cast that
 * stays listed until removeSkill, stop or clear takes it out. Holders are made on demand, so many
 * methods must cope with a slot that has none yet.
 */
import type { CFG_Item } from '../../../../config/newCfg/items/CFG_Item';
import { Skeleton } from '../../../../engine/components/Skeleton';
import { Node } from '../../../../engine/node/Node';
import { type Point, toWorld } from '../../../../engine/node/space';
import { FightUtils } from '../../../skill/FightUtils';
import { SkillState } from '../../../skill/SkillEnums';
import type { VoSkill } from '../../../skill/VoSkill';
import { angleOf } from '../../base/UnitBody';
import { aimBone, type Bone } from '../../base/UnitMoves';
import { type CastOptions, fight, type Skill, type SlotFire } from '../../fight/fight';
import { clearHolder, hang } from '../base/hang';
import { weaponPath } from '../base/weapon';
import type { Player } from './Player';
import { Weapon } from './Weapon';

interface Slot {
  readonly holder: Node;
  /** The weapon that hangs there, or is on its way. */
  weapon: { readonly itemId: number } | null;
  /**
   * Casts begun from this slot and not yet removed, the newest last.
   */
  readonly skills: Skill[];
}

/** The extra weapons that float beside a hero. Each aims and fires by itself. */
export class WeaponSlots {
  private readonly slots = new Map<number, Slot>();
  private trigger: SlotFire | null = null;

  constructor(private readonly player: Player) {}

  /** Decides when the player's weapons shoot. Those of others do when the server says so. */
  get fire(): SlotFire {
    // Made at the first asking and then kept, even through clear.
    this.trigger ??= fight.createSlotFire(this.player);
    return this.trigger;
  }

  // What hangs there

  /** Shows what the record says of a slot. */
  update(slot: number): void {
    const { player } = this;
    const item = FightUtils.getMultiWeaponItem(player.data.mulWeaponData.get(slot)?.item);
    const known = this.slots.get(slot);
    this.layOut();
    // With neither an item nor a weapon both sides are undefined, and it ends here. So further
    // down, where the item is missing, the slot is sure to be known.
    if (known?.weapon?.itemId === item?.id) return;
    if (item) return void this.hangItem(slot, item);
    known!.weapon = null;
    clearHolder(known!.holder);
    this.fire.setSingleWeapon(slot);
  }

  private async hangItem(slot: number, item: CFG_Item): Promise<void> {
    const place = this.slots.get(slot) ?? this.make(slot);
    // The object itself marks this request. It's stored before the wait, so a second update with
    // the same item doesn't load again, and a failed load can tell whether a later request has
    // taken its place.
    const request = { itemId: item.id };
    place.weapon = request;
    // The layout in update ran before a new holder existed, so it's repeated now that there is
    // one.
    this.layOut();
    const weapon = await hang(this.player, place.holder, weaponPath(item.shape ?? 0));
    if (!weapon) {
      if (place.weapon === request) place.weapon = null; // it can be asked for again
      return;
    }
    const { x, y } = FightUtils.getMultiWeaponPosOffset(item.id);
    weapon.setPosition(x, y);
    weapon.name = `mul_weapon_${slot}`;
    weapon.scale = item.fbWeaponScale ?? 1;
    weapon.opacity = item.fbWeaponSkillAlpha ?? 255;
    // Told only now, when the weapon hangs in its holder.
    this.fire.setSingleWeapon(slot);
  }

  private make(slot: number): Slot {
    const holder = this.player.node.addChild(new Node(`MultiWeaponNode_${slot}`));
    // Slots count from 1 and places from 0: slot 3 takes the place at index 2, until layOut moves
    // it.
    const { x, y } = FightUtils.getMultiWeaponPos()[slot - 1]!;
    holder.setPosition(x, y);
    holder.zIndex = -1;
    holder.active = !this.player.isOriginVisualHidden();
    const made = { holder, weapon: null, skills: [] };
    this.slots.set(slot, made);
    // It goes through the map, so the new slot must already be in there to be turned.
    this.face(this.player.isFaceLeft);
    return made;
  }

  /**
   * Places depend on how many slots are filled, not on their numbers. If the keys are 2 and 5,
   * slot 2 gets the first of two places and slot 5 the second. A filled slot without a holder is
   * passed over.
   */
  private layOut(): void {
    const filled = this.player.data.getMulWeaponKeys();
    const places = FightUtils.getMultiWeaponPos(filled.length);
    filled.forEach((slot, index) => {
      const { x, y } = places[index]!;
      this.slots.get(slot)?.holder.setPosition(x, y);
    });
  }
  /** They aren't seen beside a player who is drawn as a simple figure. */
  show(visible: boolean): void {
    for (const { holder } of this.slots.values()) holder.active = visible;
  }

  /** Also of an empty slot. */
  getNode(slot: number): Node | null {
    const isSlot = slot >= 1 && slot <= FightUtils.multiWeaponNum;
    return isSlot ? (this.slots.get(slot) ?? this.make(slot)).holder : null;
  }
  private skeletonOf(slot: number): Skeleton | null {
    return this.slots.get(slot)?.holder.getComponentInChildren(Skeleton) ?? null;
  }
  private boneOf(slot: number): Bone | null {
    return this.skeletonOf(slot)?.findBone('weapon') ?? null;
  }

  // Aiming

  face(left: boolean): void {
    // Turns all holders alike, also one that aim had turned the other way.
    for (const { holder } of this.slots.values()) holder.scaleX = left ? -1 : 1;
  }
  aim(slot: number, direction: Point): void {
    const bone = this.boneOf(slot);
    if (!bone) return;
    const isLeft = direction.x < 0;
    // The holder is mirrored by itself, so a weapon can point left while the hero looks right.
    this.getNode(slot)!.scaleX = isLeft ? -1 : 1;
    aimBone(bone, angleOf(direction), isLeft);
  }
  /** In the world: where a shot leaves it. Without a weapon, where one would be. */
  getFirePosition(slot: number, index: number): Point | null {
    const holder = this.getNode(slot);
    if (!holder) return null;
    return holder.getComponentInChildren(Weapon)?.getFirePosition(index) ?? toWorld(holder, { x: 0, y: 0 });
  }

  /** Afterwards it's at rest again. */
  play(slot: number, clip: string, loop = false): void {
    const ske = this.skeletonOf(slot);
    ske?.play(clip, loop, () => {
      if (loop) return;
      ske.play('idle', true);
      const bone = this.boneOf(slot);
      if (bone) aimBone(bone, 0, false);
    });
  }

  // Skills

  useSkill(slot: number, skill: VoSkill, direction: Point, options: CastOptions): Skill {
    const { player } = this;
    skill.fromWeaponSlotIndex = slot;
    this.aim(slot, direction);
    // Before the new cast is listed, or it could be cut along with the old ones.
    this.cut(slot);
    const bone = this.boneOf(slot);
    const cast = player.createSkill(skill);
    (this.slots.get(slot) ?? this.make(slot)).skills.push(cast); // it may end within its start
    // The given options come first, so that caster, charge time and angle here win over them. The
    // angle is the bone's turn away from its setup pose: 90 there and 60 now give 30.
    cast.start({
      ...options,
      caster: player,
      chargeTime: 0,
      attackWeaponAngle: bone ? bone.data.setupPose.rotation - bone.pose.rotation : 0,
      attactWeaponIsFaceLeft: options.isFaceLeft ?? direction.x < 0,
    });
    return cast;
  }
  removeSkill(slot: number, skill: Skill): void {
    const skills = this.slots.get(slot)?.skills ?? [];
    const index = skills.indexOf(skill);
    // One that is no longer listed is still destroyed.
    if (index >= 0) skills.splice(index, 1);
    skill.destroy();
  }
  /** Ends those that can be cut short. */
  cut(slot: number): void {
    // Goes through a copy, as a skill that ends may be taken out of the list meanwhile.
    for (const skill of [...(this.slots.get(slot)?.skills ?? [])])
      if (skill.voSkill.cfgSkill?.orFinish && skill.state !== SkillState.None) skill.onReleaseEnd();
  }
  cutAll(): void {
    for (const slot of this.slots.keys()) this.cut(slot);
  }
  /** Who is gone doesn't go on shooting. */
  stop(): void {
    for (const { skills } of this.slots.values())
      for (const skill of skills.splice(0)) {
        skill.stopSkill();
        skill.destroy();
      }
  }

  clear(): void {
    this.stop();
    // Not through the getter, which would make a trigger just to clear it.
    this.trigger?.clear();
    for (const { holder } of this.slots.values()) holder.destroy();
    this.slots.clear();
  }
}
