/*
 * Runs the knife game on the page: it turns the wheel, lets one knife fly at a time, judges the
 * hit and shows score, awards and remaining knives. The state goes from resting to turning on
 * start, to ending on a collision or a full wheel, and back to resting after a short pause. Every
 * arrival is reported to the server, while the page judges by the knives on its own wheel. The
 * model's knives are read when the page is enabled; later messages redraw the column, the task dot
 * and the rack, not the wheel.
 */
import { App } from '../../../../App';
import { CFG_PhysicAward, CFG_PhysicBase, CFG_PhysicGame } from '../../../../config/autoCFG/ConfigInterface';
import { GameEvent } from '../../../../config/GameEvent';
import { ViewId } from '../../../../config/ViewConst';
import type { Label } from '../../../../engine/components/Label';
import type { Node } from '../../../../engine/node/Node';
import { type Tween, tween } from '../../../../engine/tween/Tween';
import { GlobalFunc, TIPS_TYPE } from '../../../../manager/GlobalFunc';
import { SoundId, SoundType } from '../../../../manager/sound/SoundId';
import { BasePage } from '../../../component/base/BasePage';
import type { UIButton } from '../../../component/buttons/UIButton';
import { blow, land, SMALL } from '../../../component/pictures/blow';
import { Activity102 } from '../../../net/protocol/Activity102';
import type { CarnivalOpening } from '../../commonComp/rewards/CarnivalView';
import type { RewardColumn } from '../../commonComp/rewards/RewardColumn';
import { PhysicsActivityMgr } from '../model/PhysicsActivityMgr';
import { FIELDS, fieldsIn } from '../model/wheel';
import type { NeedleWheel } from './NeedleWheel';

/** Degrees a second, with the clock. */
const TURN = -60;
/**
 * Meanwhile the wheel turns 60 * 0.25 = 15 degrees, slightly more than a field of 14.4, so the
 * field below at the throw is usually not the one that is hit.
 */
const FLIGHT_SECONDS = 0.25;
/** Where the knife waits, and where its point meets the wheel. */
const START_Y = -220;
const HIT_Y = -153;
/**
 * Shared by the fall of a missed knife and the pause before the next game, so that both finish
 * together.
 */
const END_SECONDS = 0.5;
/** How high as many knives lie as the wheel has fields. */
export const RACK = 225;
/** Steel on steel. */
const COLD = 0xa9d4ff;

const carnival = PhysicsActivityMgr.instance;
const playSound = (name: string): void => App.SoundManager.playEffect(SoundId.SKILL + name, SoundType.SKILL);

/** A wheel turns, and each knife needs a field of its own. What stuck is counted when one hits another, or all are full. */
export class NeedlePage extends BasePage<CarnivalOpening> {
  wheel!: NeedleWheel;
  knife!: Node;
  column!: RewardColumn;
  /** On the wheel until somebody begins. */
  startBtn!: UIButton;
  throwBtn!: UIButton;
  scoreLab!: Label;
  coinLab!: Label;
  knivesLab!: Label;
  /** Shows as many of his knives as he has. */
  rack!: Node;
  taskBtn!: UIButton;
  taskDot!: Node;

  /** It stands until somebody begins, and while a game ends. */
  private state: 'rests' | 'turns' | 'ends' = 'rests';
  /**
   * Set while a knife flies, which blocks a second throw, and again while a missed one falls.
   */
  private flight: Tween<Node> | null = null;

  protected override onLoad(): void {
    this.startBtn.setOnClick(this.onStart, this);
    this.throwBtn.setOnClick(this.onThrow, this);
    this.taskBtn.setOnClick(() => App.ViewManager.show(ViewId.PHYSICS_TASK_PAGE), this);
    this.column.setOnClaim(() => Activity102.requestPhysicsScoreReward());
    this.redrawOn([GameEvent.PHYSICS_SCORE_CHANGE, GameEvent.PHYSICS_CHANGE], this.showColumn);
    this.redrawOn([GameEvent.PHYSICS_TASK_CHANGE], this.showTasks);
    this.redrawOn([GameEvent.ITEM_CHANGE], this.showKnives);
  }

  /** A game that was left goes on with the knives that are in the wheel. */
  protected override onEnable(): void {
    // The wheel starts unturned, whatever angle it had when the page was left.
    this.wheel.disc.angle = 0;
    this.rest(fieldsIn(carnival.physicsData.pinPos));
    this.showColumn();
    this.column.scrollToFill();
    this.showTasks();
    this.showKnives();
  }
  /**
   * Stopping the flight keeps arrive from running on a closed page, so a knife still in the air is
   * not reported. Clearing the timers also drops a pending return to rest; onEnable makes up for
   * it by calling rest itself.
   */
  protected override onDisable(): void {
    this.flight?.stop();
    this.flight = null;
    this.unscheduleAll();
  }

  protected override update(dt: number): void {
    // A full turn takes six seconds. The angle keeps falling and isn't wrapped here.
    if (this.state === 'turns') this.wheel.disc.angle += TURN * dt;
  }

  // What is seen

  private rest(fields: readonly number[] = []): void {
    this.state = 'rests';
    this.startBtn.node.active = true;
    // Has to come before showGame, which counts the knives on the wheel.
    this.wheel.show(fields);
    this.readyKnife();
    this.showGame();
  }
  private readyKnife(): void {
    // A tween that still runs would go on moving the knife after it was put back. Angle and
    // opacity are reset below because a miss changes both.
    this.flight?.stop();
    this.flight = null;
    this.knife.active = true;
    this.knife.setPosition(0, START_Y);
    this.knife.angle = 0;
    this.knife.opacity = 255;
  }
  /** What the knives in the wheel are worth. */
  private showGame(): void {
    const { count } = this.wheel;
    // The row is found by the number of knives in the wheel; without a row both labels show 0.
    const game = count < FIELDS ? CFG_PhysicGame.getOrNull(count) : null;
    this.scoreLab.string = `${game?.score ?? 0}`;
    this.coinLab.string = `${game?.awards[0]?.count ?? 0}`;
  }
  private showColumn(): void {
    const steps = CFG_PhysicAward.getList().map((step) => ({
      at: step.score,
      item: GlobalFunc.parseItems(step.awards)[0] ?? null,
      state: carnival.stepState(step),
    }));
    this.column.show(steps, carnival.physicsData.score);
  }
  private showTasks(): void {
    this.taskDot.active = carnival.hasPhysicsTaskRedPoint();
  }
  private showKnives(): void {
    const { id = 0 } = CFG_PhysicBase.getOrign()?.consume[0] ?? {};
    const count = App.UserController.bagInfo.getItemNumById(id);
    this.knivesLab.string = `拥有飞刀：${count}`;
    // Ten knives give 225 * 10 / 25 = 90; from 25 on the rack stays at its full height.
    this.rack.height = RACK * Math.min(1, count / FIELDS);
  }

  // Throwing

  private hasKnife(tips?: TIPS_TYPE): boolean {
    // Without a configured price the answer is no, so no game can begin.
    const price = CFG_PhysicBase.getOrign()?.consume[0];
    return !!price && GlobalFunc.isEnough(price, tips)[0];
  }

  private onStart(): void {
    // Starting asks for a knife with a tip type, whereas onThrow passes none.
    if (this.state !== 'rests' || !this.hasKnife(TIPS_TYPE.matrial)) return;
    this.state = 'turns';
    this.startBtn.node.active = false;
  }

  private onThrow(): void {
    // The supply is checked again for each throw, as having had a knife at the start says nothing
    // about the next one.
    if (this.state !== 'turns' || this.flight || this.wheel.count === FIELDS || !this.hasKnife()) return;
    playSound('swing');
    this.flight = this.trackTween(
      tween(this.knife)
        .to(FLIGHT_SECONDS, { y: HIT_Y }, 'sineOut')
        .call(() => this.arrive())
        .start(),
    );
  }

  private arrive(): void {
    this.flight = null;
    const { wheel } = this;
    // Read on arrival, because the wheel has turned since the throw.
    const { field } = wheel;
    // Sent before the hit is judged, so the server hears of misses too. It counts fields from 1:
    // field 0 is sent as 1.
    Activity102.requestPhysicsUse(field + 1);
    if (wheel.holds(field)) return this.miss();
    wheel.stick(field);
    playSound('hit');
    this.showGame();
    land(this.scoreLab.node);
    // With a field still free the same knife node returns to its start for the next throw.
    if (wheel.count < FIELDS) return this.readyKnife();
    this.knife.active = false;
    // The result waits until the wheel has come to rest. The count is passed as a constant, since
    // by then the wheel is empty.
    this.end(() => this.tell(FIELDS));
  }

  /** It falls, turning. */
  private miss(): void {
    const { knife } = this;
    // Must come before end, which empties the wheel and with it the count.
    this.tell(this.wheel.count);
    this.end();
    blow(knife, SMALL, COLD);
    playSound('hit_metal');
    // The knife rises 14 for 0.12 seconds, then drops 330 in the remaining 0.38, and fades during
    // the second half. When the time is up, rest puts it back.
    this.flight = this.trackTween(
      tween(knife)
        .parallel(
          (way) => way.by(0.12, { y: 14 }, 'quadOut').by(END_SECONDS - 0.12, { y: -330 }, 'quadIn'),
          (way) => way.by(END_SECONDS, { x: 90, angle: -400 }),
          (way) => way.delay(END_SECONDS / 2).to(END_SECONDS / 2, { opacity: 0 }),
        )
        .start(),
    );
  }

  /** The wheel stops and lets go of its knives. */
  private end(then?: () => void): void {
    // Leaving the turning state halts the wheel in update and makes both buttons ineffective until
    // rest.
    this.state = 'ends';
    this.wheel.show([]);
    this.scheduleOnce(() => {
      this.rest();
      then?.();
    }, END_SECONDS);
  }

  /** What so many knives were worth. */
  private tell(count: number): void {
    // A full wheel is the win; any smaller count opens the other page. Without an award in the
    // config no page opens.
    const isWin = count === FIELDS;
    const [award] = GlobalFunc.parseItems(CFG_PhysicGame.getOrNull(count)?.awards ?? []);
    if (award)
      App.ViewManager.show(isWin ? ViewId.PHYSICS_RESULT_WIN_PAGE : ViewId.PHYSICS_RESULT_LOSE_PAGE, {
        count,
        isWin,
        award,
      });
  }
}
