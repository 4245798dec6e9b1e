import { CFG_DressUp, CFG_HorseConfig } from '../../../config/autoCFG/ConfigInterface';
import { ATTACK_ANIM_LIST, UnitAnim } from '../../../config/GameDefine';
import { CFG_PropId_Const as Prop } from '../../../config/newCfg/core/CFG_PropId_Const';
import type { Animation } from '../../../engine/components/Animation';
import { Skeleton } from '../../../engine/components/Skeleton';
import { frame } from '../../../engine/node/frame';
import type { Node } from '../../../engine/node/Node';
import { type Point, toParent } from '../../../engine/node/space';
import { tween } from '../../../engine/tween/Tween';
import { neighbours } from '../../../neighbours';
import { FightLogger } from '../fight/FightLogger';
import type { VoUnit } from '../VoUnit';
import { angleOf, UnitBody } from './UnitBody';
import { UnitState } from './UnitState';

const USUAL_SECONDS = 0.5;
const FADE_SECONDS = 3;
/** Clips that go on when they are asked for again. */
const STEADY: readonly string[] = [UnitAnim.idle, UnitAnim.idle2, UnitAnim.walk];
const HAND_SLOT = 'hand';
/** Later than the end of any clip. */
const END = 999;

export type Bone = NonNullable<ReturnType<Skeleton['findBone']>>;

/** Weapons and mounts have it; with several skeletons inside, each plays what it has. */
interface Moving {
  playAnim(clip: string, loop?: boolean): void;
}
const movingPart = (holder: Node | null): Moving | undefined =>
  holder?.children[0]?.components.find((one): one is typeof one & Moving => 'playAnim' in one);

/** Which clip each part of a unit plays. */
export abstract class UnitMoves<Data extends VoUnit = VoUnit> extends UnitBody<Data> {
  // What the body shows, and what it therefore refuses
  attackIng = false;
  hitIng = false;
  isDead = false;
  isCharging = false;
  isPreRiding = false;
  /** The player aims a skill. */
  preAttacking = false;
  /** The weapon points at somebody. */
  private isAiming = false;
  private readonly fist = { updateLayout: () => this.layFist() };

  /** Whether a skill just used keeps the unit from turning. */
  protected abstract lockedDirection: boolean;

  /** Seconds that the clip takes. */
  playAnim(clip: string, loop = false): number {
    return this.play(clip, loop);
  }

  /** The body may refuse a clip; the legs follow all but the attacks. */
  play(clip: string, loop = true, speed = 1): number {
    FightLogger.log(() => `${this.data.handler} play ${clip} 0 ${loop} ${speed}`);
    let seconds = USUAL_SECONDS;
    if (this.anim) seconds = this.anim.play(clip) / this.anim.speed || seconds;
    if (this.ske) {
      const played = this.playBodyAnimation(clip, loop, speed);
      if (played) seconds = this.ske.durationOf(played) || seconds;
      if (!ATTACK_ANIM_LIST.includes(clip)) this.playFootAnimation(clip, loop);
    }
    playLayer(this.anim_back, `${clip}_back`);
    playLayer(this.anim_front, `${clip}_front`);
    return seconds;
  }

  /** The clip that begins, or none. */
  playBodyAnimation(clip: string, loop: boolean, speed = 1): string | null {
    const { ske } = this;
    if (!ske || !this.allows(clip)) return null;
    const [chosen, repeats] = this.chooseClip(ske, clip, loop);
    ske.speed = speed;
    if (!(STEADY.includes(chosen) && ske.animation === chosen) && start(ske, chosen, repeats) && !repeats)
      ske.onComplete = (name) => this.onAnimationComplete(name);
    this.playWeaponAnimation(chosen, repeats);
    return chosen;
  }

  private allows(clip: string): boolean {
    const { attackIng, hitIng, isDead, isCharging } = this;
    if (attackIng && clip !== UnitAnim.dead && !isAttack(clip)) {
      FightLogger.log(() => `[BodyAnimation] ${refusal(attackIng, clip)}`);
      return false;
    }
    if (!hitIng && !isDead && !isCharging) return true;
    if (!isDead || clip !== UnitAnim.dead)
      FightLogger.log(
        () => `[BodyAnimation] 跳过身体动画播放 - 当前状态: hitIng=${hitIng}, isDead=${isDead}, 请求动画=${clip}`,
      );
    return false;
  }

  private chooseClip(ske: Skeleton, clip: string, loop: boolean): [clip: string, loop: boolean] {
    const choose = (kind: string, chosen: string, repeats = loop): [string, boolean] => {
      FightLogger.log(() => `[BodyAnimation] 播放${kind}动画: ${chosen}`);
      return [chosen, repeats];
    };
    const orFirst = (name: string): string => (ske.has(name) || !ske.has(`${name}1`) ? name : `${name}1`);
    if (clip === UnitAnim.dead) {
      this.isDead = true;
      return choose('死亡', clip, false);
    }
    if (isAttack(clip)) {
      this.attackIng = true;
      return choose('攻击', ske.has(clip) ? clip : UnitAnim.attack1);
    }
    if (clip === UnitAnim.hit) {
      this.hitIng = true;
      return choose('受击', orFirst(clip), false);
    }
    if (clip === UnitAnim.wait) {
      this.isCharging = !this.isPreRiding;
      return choose('蓄力', orFirst(clip));
    }
    if (!this.data.isRide) return choose('身体', clip);
    this.playHorseAnim(clip, loop);
    return choose('身体', this.ridingClip(clip));
  }

  /** How the rider sits. */
  private ridingClip(clip: string): string {
    const own = CFG_HorseConfig.getOrNull(this.data.rideHorseId)?.roleAni;
    return own || (this.ske?.has(UnitAnim.ride) ? UnitAnim.ride : clip);
  }

  /** Also called at the end of each round of a clip that repeats. */
  protected onAnimationComplete(clip: string): void {
    FightLogger.log(() => `[AnimationComplete] 处理动画完成: ${clip}`);
    if (clip === UnitAnim.hit || clip === 'hit1') {
      this.hitIng = false;
      this.goOn(this.isMoving() || this.state === UnitState.walk);
    } else if (clip === UnitAnim.attack || isAttack(clip)) {
      this.attackIng = this.preAttacking = false;
      this.goOn(this.isMoving());
    } else if (clip === UnitAnim.dead) {
      if (!this.isMonster() && !this.isPet()) return;
      tween(this.node)
        .to(FADE_SECONDS, { opacity: 0 })
        .call(() => neighbours.MapManager.bury(this.data))
        .start();
    } else FightLogger.log(() => `[AnimationComplete] 未知动画完成: ${clip}`);
  }

  /** It leaves the clip that it plays, as if it had ended. */
  endClip(): void {
    this.onAnimationComplete(this.currentClipName);
  }

  private goOn(walking: boolean): void {
    if (this.isDie()) return;
    if (!walking && this.state === UnitState.walk) this.state = UnitState.idle; // it came to rest meanwhile
    const clip = walking ? UnitAnim.walk : UnitAnim.idle;
    this.playBodyAnimation(clip, true);
    this.playFootAnimation(clip);
    this.resetPlayerHeadBoneY();
  }

  playFootAnimation(clip: string, loop = true): void {
    const { ske_foot } = this;
    if (!ske_foot) return;
    if (clip === UnitAnim.dash) {
      FightLogger.log(() => `[FootAnimation] ${refusal(this.attackIng, clip)}`);
      return;
    }
    const chosen = this.data.isRide && isStep(clip) ? this.ridingClip(clip) : clip;
    if (isStep(chosen) && ske_foot.animation === chosen) return;
    if (start(ske_foot, chosen, loop && chosen !== UnitAnim.dead && chosen !== UnitAnim.hit))
      FightLogger.log(() => `[FootAnimation] 播放脚部动画: ${chosen}, 循环: ${loop}`);
  }
  /** Whatever the unit does otherwise. */
  playFootAnimationForce(clip: string, loop = true): void {
    this.ske_foot?.play(clip, loop);
  }

  playWeaponAnimation(clip: string, loop = false): void {
    const ske = this.ske_weapon_node?.active && this.ske_weapon_node.getComponentInChildren(Skeleton);
    if (ske && !(isStep(clip) && ske.animation === clip)) start(ske, clip, loop);
  }

  playHorseAnim(clip: string, loop = true): void {
    movingPart(this.horseHeadNode)?.playAnim(clip, loop);
    movingPart(this.horseBodyNode)?.playAnim(clip, loop);
  }

  clearAniState(): void {
    this.attackIng = this.hitIng = this.isDead = this.isPreRiding = false;
  }
  clearTrackEntry(): void {
    if (this.ske) this.ske.onComplete = null;
  }

  get currentClipName(): string {
    return this.anim ? this.anim.current : (this.ske?.animation ?? '');
  }
  hasAnimClip(name: string, animation: Animation | null): boolean {
    return !!animation?.find(name);
  }

  /** Of all parts that move, without the places between them. */
  setSkeletonScale(scale: number): void {
    const { ske, ske_foot, ske_weapon_node, horseBodyNode, horseHeadNode } = this;
    const held = [ske_weapon_node, horseBodyNode, horseHeadNode].map((holder) => holder?.children[0]);
    for (const node of [ske?.node, ske_foot?.node, ...held]) if (node) node.scale = scale;
  }

  // Aiming

  /** A point in front of a hero: his neck turns towards it. No clip moves it. */
  get headBone(): Bone | null {
    return this.ske?.findBone('body_direction') ?? null;
  }
  /** Around it the weapon turns to aim. */
  get weaponBone(): Bone | null {
    return this.ske_weapon_node?.getComponentInChildren(Skeleton)?.findBone('weapon') ?? null;
  }

  resetPlayerHeadBoneY(): void {
    if (this.lockedDirection) return;
    const { headBone, weaponBone } = this;
    if (headBone) headBone.pose.y = headBone.data.setupPose.y;
    if (weaponBone) weaponBone.pose.rotation = restOf(weaponBone);
    this.isAiming = false;
  }
  /** In each frame. Many blows are cut short, and some casts have none: their end doesn't tell that the aim is over. */
  protected endAim(isCasting: boolean): void {
    if (!this.isAiming || isCasting || this.preAttacking || isAttack(this.currentClipName)) return;
    this.resetPlayerHeadBoneY();
  }

  getWeaponBoneAngle(): number {
    const { weaponBone } = this;
    return weaponBone ? restOf(weaponBone) - weaponBone.pose.rotation : 0;
  }

  /** Turns the unit and its weapon the way a skill is aimed. */
  onSkillDirectionUpdate(aim: Point, _force?: number, preAttack = false): void {
    const angle = angleOf(aim);
    if (!this.isDie()) {
      if (preAttack) this.preAttacking = true;
      if (Math.abs(angle) > 90 !== this.isFaceLeft) this.lockedDirection = false;
      this.direction = angle;
    }
    const { weaponBone } = this;
    if (!weaponBone) return;
    aimBone(weaponBone, angle, this.isFaceLeft);
    this.isAiming = true;
  }

  // The fist around the grip

  /** A weapon says which fist holds it; 0 for none. */
  updateHand(kind: number): void {
    if (!this.handNode) return;
    this.handNode.active = kind > 0;
    if (!kind) return;
    const costume = this.data.getAttr(Prop.DressUpHero);
    const model = (costume > 0 && CFG_DressUp.getOrNull(costume)?.model) || this.data.identity;
    this.handNode.getComponent(Skeleton)?.setAttachment(HAND_SLOT, `${model}_hand${kind}`);
  }

  /** When the bones have moved: otherwise the fist would be a frame behind each blow. */
  protected updateHandPos(): void {
    if (this.handNode?.active) frame.layouts.add(this.fist);
  }
  private layFist(): void {
    const { handNode } = this;
    if (!handNode?.isValid) return;
    const grip = this.data.isRide
      ? (gripOf(this.horseBodyNode) ?? gripOf(this.horseHeadNode))
      : gripOf(this.ske_weapon_node);
    if (grip) carry(handNode, grip);
  }
}

const restOf = ({ data }: Bone): number => data.setupPose.rotation;
/** Turns a weapon, of something that may look left, to a direction in degrees. */
export function aimBone(bone: Bone, angle: number, isFaceLeft: boolean): void {
  bone.pose.rotation = restOf(bone) - (isFaceLeft ? 180 - angle : angle);
}

const isStep = (clip: string): boolean => clip === UnitAnim.walk || clip === UnitAnim.idle;
const isAttack = (clip: string): boolean => clip === UnitAnim.dash || ATTACK_ANIM_LIST.includes(clip);

const refusal = (attackIng: boolean, clip: string): string =>
  `攻击中跳过非攻击动画播放 - 当前状态: attackIng=${attackIng}, 请求动画=${clip}`;

/** False if it has no such clip. A skeleton whose data is still on the way begins with it when it arrives. */
const start = (ske: Skeleton, clip: string, loop: boolean): boolean => ske.play(clip, loop) || !ske.data;

/** An effect around the body. Without one for this clip, the last one comes to its end. */
function playLayer(layer: Animation | null, clip: string): void {
  if (layer?.find(clip)) layer.play(clip);
  else if (layer?.current) layer.play(layer.current, END);
}

/** What a weapon or a mount is held by: a node on the bone of that name. */
const gripOf = (holder: Node | null): Node | null =>
  holder?.children[0]?.getChildByName('hand') ?? holder?.children[0]?.getChildByName('handNode') ?? null;

/** Lays a node onto another, which lies elsewhere in the same figure. */
function carry(node: Node, onto: Node): void {
  const place = { x: 0, y: 0 };
  let angle = 0;
  for (let up = onto; up !== node.parent; up = up.parent!) {
    toParent(up, place);
    angle += up.angle;
  }
  node.setPosition(place.x, place.y);
  node.angle = angle;
  node.scaleX = onto.scaleX;
  node.scaleY = onto.scaleY;
}
