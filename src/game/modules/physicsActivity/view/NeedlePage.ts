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
import { request } from '../../../net/protocol/request';
import type { CarnivalOpening } from '../../commonComp/CarnivalView';
import type { RewardColumn } from '../../commonComp/RewardColumn';
import { PhysicsActivityMgr } from '../model/PhysicsActivityMgr';
import { FIELDS, fieldsIn } from '../model/wheel';
import type { NeedleWheel } from './NeedleWheel';

/** Degrees a second, with the clock. */
const TURN = -60;
const FLIGHT_SECONDS = 0.25;
/** Where the knife waits, and where its point meets the wheel. */
const START_Y = -220;
const HIT_Y = -153;
const END_SECONDS = 0.5;
/** How high as many knives lie as the wheel has fields. */
export const RACK = 225;
/** Steel on steel. */
const COLD = 0xa9d4ff;
const DOUBLE_TAP_SECONDS = 0.3;

const carnival = PhysicsActivityMgr.instance;
const playSound = (name: string): void => App.SoundManager.playEffect(SoundId.SKILL + name, SoundType.SKILL);

/** A wheel turns, and each knife needs a field of its own. What stuck is counted when one hits another, or all are full. */
export class NeedlePage extends BasePage<CarnivalOpening> {
  wheel!: NeedleWheel;
  knife!: Node;
  column!: RewardColumn;
  throwBtn!: UIButton;
  throwLab!: Label;
  countLab!: Label;
  freeLab!: Label;
  scoreLab!: Label;
  coinLab!: Label;
  knivesLab!: Label;
  /** Shows as many of his knives as he has. */
  rack!: Node;
  taskBtn!: UIButton;
  taskDot!: Node;

  /** It stands until somebody begins, and while a game ends. */
  private state: 'rests' | 'turns' | 'ends' = 'rests';
  private flight: Tween<Node> | null = null;
  /** Throws that the server hasn't answered yet. */
  private pending = 0;

  protected override onLoad(): void {
    this.throwBtn.setOnClick(this.onThrow, this);
    this.taskBtn.setOnClick(() => App.ViewManager.show(ViewId.PHYSICS_TASK_PAGE), this);
    this.column.setOnClaim(() => request(() => Activity102.requestPhysicsScoreReward(), 's_physic_game_data_13'));
    this.redrawOn([GameEvent.PHYSICS_SCORE_CHANGE, GameEvent.PHYSICS_CHANGE], this.showColumn);
    this.redrawOn([GameEvent.PHYSICS_TASK_CHANGE], this.showTasks);
    this.redrawOn([GameEvent.ITEM_CHANGE], this.showKnives);
    // Answers that come late, and what the server says after a lost connection.
    for (const event of [GameEvent.PHYSICS_SCORE_CHANGE, GameEvent.PHYSICS_CHANGE] as const)
      this.listen(event, this.agree);
  }

  /** A game that was left goes on with the knives that are in the wheel. */
  override onPage(): void {
    this.wheel.disc.angle = 0;
    this.rest();
    this.showColumn();
    this.column.scrollToFill();
    this.showTasks();
    this.showKnives();
  }
  protected override onDisable(): void {
    this.flight?.stop();
    this.flight = null;
  }

  protected override update(dt: number): void {
    if (this.state === 'turns') this.wheel.disc.angle += TURN * dt;
  }

  // What is seen

  private rest(): void {
    this.state = 'rests';
    this.throwLab.string = '开始游戏';
    this.wheel.show(fieldsIn(carnival.physicsData.pinPos));
    this.readyKnife();
    this.showGame();
  }
  private readyKnife(): void {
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
    const game = CFG_PhysicGame.getOrNull(count);
    this.countLab.string = `${count}`;
    this.freeLab.string = `${FIELDS - count}`;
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
    this.rack.height = RACK * Math.min(1, count / FIELDS);
  }

  // Throwing

  /** Also for those that are still on their way to the server. */
  private hasKnife(tips?: TIPS_TYPE): boolean {
    const price = CFG_PhysicBase.getOrign()?.consume[0];
    return !!price && GlobalFunc.isEnough({ ...price, count: price.count * (this.pending + 1) }, tips)[0];
  }

  private onThrow(): unknown {
    if (this.state === 'ends' || this.flight) return;
    if (!this.hasKnife(this.state === 'rests' ? TIPS_TYPE.matrial : undefined)) return;
    // Sent later, it would hit another field.
    if (!App.Socket.isReady) return App.showTip('网络还没有连上，请稍后再试');
    if (this.state === 'rests') {
      this.state = 'turns';
      this.throwLab.string = '投掷';
      // Whoever taps twice to begin doesn't want to throw yet.
      return new Promise<void>((resolve) => this.scheduleOnce(() => resolve(), DOUBLE_TAP_SECONDS));
    }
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
    const { field } = wheel;
    const isHit = !wheel.holds(field);
    const answer = this.tell(field);
    if (!isHit) return void this.miss(answer);
    wheel.stick(field);
    playSound('hit');
    this.showGame();
    land(this.countLab.node);
    if (wheel.count < FIELDS) return this.readyKnife();
    this.knife.active = false;
    void this.end(answer, true);
  }

  /** It falls, turning. */
  private miss(answer: Promise<boolean>): void {
    const { knife } = this;
    blow(knife, SMALL, COLD);
    playSound('hit_metal');
    this.flight = this.trackTween(
      tween(knife)
        .parallel(
          (way) => way.by(0.12, { y: 14 }, 'quadOut').by(END_SECONDS - 0.12, { y: -330 }, 'quadIn'),
          (way) => way.by(END_SECONDS, { x: 90, angle: -400 }),
          (way) => way.delay(END_SECONDS / 2).to(END_SECONDS / 2, { opacity: 0 }),
        )
        .start(),
    );
    void this.end(answer, false);
  }

  /** False if it didn't count. */
  private async tell(field: number): Promise<boolean> {
    this.pending++;
    const answer = await request(() => Activity102.requestPhysicsUse(field + 1), 's_physic_game_use_14');
    this.pending--;
    if (!this.isValid) return false;
    this.agree();
    return !!answer;
  }

  /** What the server has in the wheel is what counts. */
  private agree(): void {
    if (this.pending || this.state === 'ends') return;
    const fields = fieldsIn(carnival.physicsData.pinPos);
    if (fields.length === this.wheel.count && fields.every((field) => this.wheel.holds(field))) return;
    this.wheel.show(fields);
    this.showGame();
  }

  /** The wheel stops. What the game was worth is told when the server has counted it. */
  private async end(answer: Promise<boolean>, isWin: boolean): Promise<void> {
    this.state = 'ends';
    const { count } = this.wheel;
    const fall = new Promise<void>((resolve) => this.scheduleOnce(() => resolve(), END_SECONDS));
    const [isCounted] = await Promise.all([answer, fall]);
    if (!this.isValid) return;
    this.rest();
    const [award] = GlobalFunc.parseItems(CFG_PhysicGame.getOrNull(count)?.awards ?? []);
    if (!isCounted || !award) return;
    App.ViewManager.show(isWin ? ViewId.PHYSICS_RESULT_WIN_PAGE : ViewId.PHYSICS_RESULT_LOSE_PAGE, {
      ...{ count, isWin, award },
    });
  }
}
