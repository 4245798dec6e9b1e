import { App } from '../../../../App';
import { GameEvent } from '../../../../config/GameEvent';
import { CFG_PropId_Const as Prop } from '../../../../config/newCfg/core/CFG_PropId_Const';
import type { Label } from '../../../../engine/components/Label';
import type { ProgressBar } from '../../../../engine/components/ProgressBar';
import type { Node } from '../../../../engine/node/Node';
import type { Point } from '../../../../engine/node/space';
import { tween } from '../../../../engine/tween/Tween';
import { Logger } from '../../../../framework/log/Logger';
import { BComponent } from '../../../component/base/BComponent';
import { MapManager } from '../../../map/MapManager';
import { FightCfgUtils } from '../../../skill/FightCfgUtils';
import type { VoSkill } from '../../../skill/VoSkill';
import type { Unit } from '../../../unit/base/Unit';
import { SkillEvent } from '../../../unit/fight/SkillEvent';
import type { BulletCom } from './BulletCom';

/** Shares of a charge at which its marks light up. */
const MARKS = [0.33, 0.66, 0.9] as const;
/** The way of the pointer along a charge. */
const POINTER_WAY: Point = { x: 135, y: 5 };
/** Where the hero can't walk, he's told so below his feet. */
const BELOW = -40;
const GLOW_SECONDS = 0.4;
const MAGAZINES: readonly number[] = [Prop.ACTOR_MaxBullets, Prop.ACTOR_MaxFlySwords, Prop.ACTOR_MaxDarts];

/** Something that takes a while, by the server's clock: it goes on while nobody looks. */
class Span {
  private begin = 0;
  private time = 0;

  start(milliseconds: number): void {
    this.begin = App.TimeManager.serverTimeMs;
    this.time = milliseconds;
  }
  stop(): void {
    this.time = 0;
  }
  get isRunning(): boolean {
    return this.time > 0;
  }
  get left(): number {
    return this.time - (App.TimeManager.serverTimeMs - this.begin);
  }
  /** 1 and more once it's over. */
  get share(): number {
    return 1 - this.left / this.time;
  }
}

/** Small bars around the player's hero: a skill that charges, his bullets, how long he must stand, and mounting. */
export class SkillInfoCom extends BComponent {
  private unit!: Unit;

  nodeCharge!: Node;
  chargeBar!: ProgressBar;
  /** Each has a picture `fill`, and in it a `glow`. */
  chargeMarks: Node[] = [];
  chargeArrowNode!: Node;
  bullets!: BulletCom;
  nodeDisableMove!: Node;
  disableMoveBar!: ProgressBar;
  remainTime!: Label;
  skillName!: Label;
  nodePreRide!: Node;
  preRideBar!: ProgressBar;

  private readonly charge = new Span();
  private readonly standing = new Span();
  private readonly mounting = new Span();
  private pointerPlace: Point = { x: 0, y: 0 };

  /** Before it's shown. */
  setUnit(unit: Unit): void {
    this.unit = unit;
  }

  protected override onLoad(): void {
    const { x, y } = this.chargeArrowNode;
    this.pointerPlace = { x, y };
    this.listen(SkillEvent.SKILL_START_CHARGE, this.onCharge);
    this.listen(SkillEvent.SKILL_CANCEL_CHARGE, this.cancelCharge);
    this.listen(SkillEvent.SKILL_START_DISABLE_MOVE, this.startDisableMove);
    this.listen(SkillEvent.SKILL_END_DISABLE_MOVE, this.endDisableMove);
    this.listen(GameEvent.EQUIPMENT_WEAR, this.checkShowBulletNode);
    this.listen(GameEvent.EQUIPMENT_UPDATE, this.onBulletChange);
    this.listen(GameEvent.MY_ACMODEL_PROP, this.onProperty);
    this.listen(GameEvent.ACTOR_BUFF_CHANGE, this.onBuffs);
    this.listen(GameEvent.RIDE_PREPARE_ACTION, this.startPreRide);
    this.listen(GameEvent.CANCEL_RIDE_PREPARE_ACTION, this.cancelPreRide);
    this.listen(GameEvent.RIDE_STATE_CHANGE, this.onRide);
    this.checkShowBulletNode();
    this.onRide(); // he may have come on his mount
  }
  protected override onDestroy(): void {
    this.nodeDisableMove.destroy(); // it may lie on the map
  }

  private onRide(): void {
    this.node.active = !this.unit.data.isRide;
  }

  protected override update(): void {
    this.showCharge();
    this.showDisableMove();
    this.showPreRide();
  }
  protected override lateUpdate(): void {
    if (this.unit.isValidUnit()) this.node.setPosition(this.unit.node.x, this.unit.node.y);
  }

  // A skill that grows while the player holds its button

  private onCharge({ cfgSkill }: VoSkill): void {
    const [time, ...more] = FightCfgUtils.getSplitArgs(cfgSkill?.charge);
    if (more.length) this.startCharge(Number(time));
  }
  startCharge(milliseconds: number): void {
    if (!(milliseconds > 0)) return Logger.log('蓄力时间必须大于0');
    this.charge.start(milliseconds);
    this.showCharge();
  }
  cancelCharge(): void {
    this.charge.stop();
    this.showCharge();
  }
  private showCharge(): void {
    const { charge, pointerPlace, chargeBar } = this;
    const share = charge.isRunning ? Math.min(1, charge.share) : 0;
    if (this.nodeCharge.active || charge.isRunning) {
      chargeBar.value = share;
      this.chargeMarks.forEach((mark, i) => light(mark, share >= MARKS[i]!));
      this.chargeArrowNode.setPosition(pointerPlace.x + POINTER_WAY.x * share, pointerPlace.y + POINTER_WAY.y * share);
    }
    this.nodeCharge.active = charge.isRunning;
    if (share >= 1) charge.stop(); // it's seen full for one frame
  }

  // Bullets

  checkShowBulletNode(): void {
    this.bullets.refresh(this.unit.data);
  }
  onBulletChange(): void {
    this.bullets.refreshCount();
  }
  private onProperty(id: number): void {
    if (MAGAZINES.includes(id)) this.checkShowBulletNode();
  }
  private onBuffs(handler: string): void {
    if (handler === this.unit.data.handler) this.checkShowBulletNode();
  }

  // A skill during which he can't walk

  /** What says so stays where the skill began, also if the hero is pushed away. */
  startDisableMove(milliseconds: number, skillName: string): void {
    const { nodeDisableMove: group, node } = this;
    this.standing.start(milliseconds);
    this.skillName.string = skillName;
    MapManager.curMap?.infoImgLayer.addChild(group).setPosition(node.x, node.y + BELOW);
    this.showDisableMove();
  }
  endDisableMove(): void {
    this.standing.stop();
    this.node.addChild(this.nodeDisableMove).setPosition(0, BELOW);
    this.nodeDisableMove.active = false;
  }
  private showDisableMove(): void {
    const { standing } = this;
    if (!standing.isRunning) return;
    if (standing.left <= 0) return this.endDisableMove();
    this.nodeDisableMove.active = true;
    this.disableMoveBar.value = 1 - standing.share;
    this.remainTime.string = `${Math.round(standing.left / 100) / 10}s`;
  }

  // Before he mounts

  startPreRide(milliseconds: number): void {
    this.mounting.start(milliseconds);
    this.showPreRide();
  }
  cancelPreRide(): void {
    this.mounting.stop();
    this.showPreRide();
  }
  private showPreRide(): void {
    const { mounting } = this;
    if (mounting.isRunning && mounting.share >= 1) mounting.stop();
    this.nodePreRide.active = mounting.isRunning;
    if (mounting.isRunning) this.preRideBar.value = mounting.share;
  }
}

/** It flashes when it lights up. */
function light(mark: Node, isLit: boolean): void {
  const fill = mark.getChildByName('fill');
  const glow = fill?.getChildByName('glow');
  if (!fill || !glow || fill.active === isLit) return;
  fill.active = isLit;
  glow.opacity = 255;
  glow.scale = 1;
  if (isLit) tween(glow).to(GLOW_SECONDS, { opacity: 0, scale: 2.2 }, 'quadOut').start();
}
