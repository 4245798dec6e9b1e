/*
 * Runs the dice game on the ring. A tap asks the server for a roll; its answer already holds the
 * new square, and the page then plays the way there: the die falls in a window of its own, the
 * hero walks square by square, and the awards are shown when he stands. A roll of ten skips die
 * and walk. The server's state is always ahead of what is seen, so `place`, `laps` and `awards`
 * hold back what the player may not see yet, and `stand` brings the page level with the server
 * again.
 */
import { App } from '../../../../App';
import { CFG_OpenCircleAward, CFG_OpenServerBase } from '../../../../config/autoCFG/ConfigInterface';
import { UnitAnim } from '../../../../config/GameDefine';
import { GameEvent } from '../../../../config/GameEvent';
import { CFG_PropId_Const as Prop } from '../../../../config/newCfg/core/CFG_PropId_Const';
import { ViewId } from '../../../../config/ViewConst';
import type { Label } from '../../../../engine/components/Label';
import type { Node } from '../../../../engine/node/Node';
import { type Tween, tween } from '../../../../engine/tween/Tween';
import { Throttle } from '../../../../framework/utils/Decorators';
import type { EventMap } from '../../../../manager/event/EventMap';
import { GlobalFunc, TIPS_TYPE } from '../../../../manager/GlobalFunc';
import { Store } from '../../../../manager/settings/Store';
import { SoundId, SoundType } from '../../../../manager/sound/SoundId';
import { BasePage } from '../../../component/base/BasePage';
import type { UIButton } from '../../../component/buttons/UIButton';
import { blow, crouch, MIDDLE, relax } from '../../../component/pictures/blow';
import type { ResSprite } from '../../../component/pictures/ResSprite';
import { OpenServe22 } from '../../../net/protocol/OpenServe22';
import { request } from '../../../net/protocol/request';
import type { VoItemData } from '../../bag/model/VoItemData';
import type { HeroCom } from '../../commonComp/heroes/HeroCom';
import type { NormalModelCom } from '../../commonComp/heroes/NormalModelCom';
import type { CarnivalOpening } from '../../commonComp/rewards/CarnivalView';
import type { RewardColumn } from '../../commonComp/rewards/RewardColumn';
import { depthOf, diePicture, libraryAfter, pathBetween, rewardsOf, SQUARES } from '../model/board';
import { type DieKind, diceOf, lapAwardState, OpenServerLaunchMgr } from '../model/OpenServerLaunchMgr';
import type { DiceBoard } from './DiceBoard';

type Awards = EventMap[typeof GameEvent.LUCKY_DICE_AWARD_POP_VIEW][0];

/**
 * So many common dice go at once in a roll of ten.
 */
const MANY = 10;
const STEP_SECONDS = 0.2;
const FIRST_FACE = 6;
/** He stands behind the reward of his square. */
const BEHIND = 0.5;
const launch = OpenServerLaunchMgr.instance;

/** A ring of squares: the die says how far the hero walks, and what lies there is his. */
export class DicePage extends BasePage<CarnivalOpening> {
  board!: DiceBoard;
  /** Moves over the board; within it, the hero looks to the left or the right. */
  token!: Node;
  figure!: Node;
  hero!: HeroCom;
  /** Behind the die. */
  host!: NormalModelCom;
  die!: ResSprite;
  column!: RewardColumn;
  moveBtn!: UIButton;
  moveLab!: Label;
  moveDot!: Node;
  tenBtn!: UIButton;
  choiceBtn!: UIButton;
  choiceDot!: Node;
  taskBtn!: UIButton;
  taskDot!: Node;

  /** Where he is seen. */
  private place = 0;
  /** From the tap on a die until he stands. */
  private isMoving = false;
  /**
   * Belongs to the last roll sent, unlike `isTen`, which is the saved setting and may change
   * meanwhile.
   */
  private isTenRoll = false;
  /** What the last roll has brought, until he stands and it is told. */
  private awards: Awards = [];
  /**
   * Zero until rewards have been drawn, so the first drawing doesn't flash.
   */
  private library = 0;
  private face = FIRST_FACE;
  /** Up to these the bar is full. */
  private laps = 0;
  /**
   * Kept so that `stand` can break off a walk.
   */
  private walking: Tween<Node> | null = null;

  protected override onLoad(): void {
    this.hero.loadHeroCopy(App.acModel!);
    this.host.setData(CFG_OpenServerBase.getOrign()?.model[0]);
    this.moveBtn.setOnClick(this.onMove, this);
    this.tenBtn.setOnClick(this.onTen, this);
    this.choiceBtn.setOnClick(this.onChoice, this);
    this.taskBtn.setOnClick(() => App.ViewManager.show(ViewId.DICE_TASK_PAGE), this);
    this.column.setOnClaim(OpenServe22.sendGetOpenCircleAward);
    this.listen(GameEvent.ITEM_CHANGE, this.showDice);
    this.listen(GameEvent.OPEN_SERVER_INFO_UPDATE, this.onInfo);
    this.listen(GameEvent.DICE_CIRCLE_CHANGE, this.showSquares);
    this.listen(GameEvent.UNIVERSAL_DICE_CLICK, (face) => void this.roll(false, face));
    this.listen(GameEvent.LUCKY_DICE_AWARD_POP_VIEW, this.onAwards);
    this.listen(GameEvent.DICE_MOVE_START, () => this.showDie(false));
    this.listen(GameEvent.DICE_MOVE_COMPLETE, this.walk);
  }

  /** Whatever went on when it was last seen is over. */
  override onPage(): void {
    // Goes first, as it ends a walk that was broken off and takes the hero to his square. Awards
    // kept back by that walk are told at the end.
    this.stand();
    this.showSquares();
    this.showDice();
    this.column.scrollToFill();
    this.showAwards();
  }
  /** On another tab no die is thrown. */
  protected override onDisable(): void {
    // An answer still on its way finds this false and starts nothing.
    this.isMoving = false;
  }

  // What the server says

  private onInfo(): void {
    // The state is surely there, as the message is stored before the event goes out. During a roll
    // the bar keeps its old length.
    this.showColumn();
    this.taskDot.active = launch.hasAdventureTaskRedPoint();
    // An answer that nobody waits for any more: he just is where he is.
    if (!this.isMoving && launch.openServerData!.cur_grid_idx !== this.place) this.stand();
  }
  private onAwards(awards: Awards): void {
    this.awards = awards;
    // After a roll of ten nobody walks, so nothing else would show them. For a single roll they
    // wait for `arrive`.
    if (this.isTenRoll) this.showAwards();
  }
  private showAwards(): void {
    const { awards } = this;
    // Emptied before the window opens, so that the same awards aren't told twice.
    this.awards = [];
    if (!awards.length) return;
    App.ViewManager.closeByUri(ViewId.AWARD_POP_VIEW);
    App.ViewManager.show(ViewId.AWARD_POP_VIEW, awards as readonly VoItemData[]);
  }

  // What is seen

  private showSquares(): void {
    const library = libraryAfter(launch.openServerData?.circle_times ?? 0);
    // Several laps may share one set of rewards; then there is nothing to redraw.
    if (library === this.library) return;
    const rewards = rewardsOf(library);
    this.board.show(rewards);
    if (this.library) this.board.flash(rewards);
    this.library = library;
  }

  /** The bar waits until the die has fallen. */
  private showColumn(hasFallen = !this.isMoving): void {
    // The column gets both numbers: the true laps and those up to which it is filled. If the third
    // lap ends during a roll, it gets 3 and 2, and 3 and 3 once the die has fallen.
    const laps = launch.openServerData?.circle_times ?? 0;
    if (hasFallen) this.laps = laps;
    const steps = CFG_OpenCircleAward.getList().map((step) => ({
      at: step.lib_id,
      item: GlobalFunc.parseItems(step.awards)[0] ?? null,
      state: lapAwardState(step),
    }));
    this.column.show(steps, laps, this.laps);
  }

  private showDice(): void {
    const has = diceOf('normal');
    // With nine dice left the saved setting falls back to single rolls. It has to happen before
    // the lines below read it.
    if (this.isTen && has < MANY) Store.setItemServer(Store.DICE_ANIMATION_TEN, 0);
    this.tenBtn.checked = this.isTen;
    this.moveLab.string = this.isTen ? '前进X10' : '前进';
    this.moveDot.active = has > 0;
    this.choiceDot.active = diceOf('special') > 0;
    this.taskDot.active = !!launch.openServerData && launch.hasAdventureTaskRedPoint();
  }
  private get isTen(): boolean {
    return Store.getItemServer(Store.DICE_ANIMATION_TEN) === 1;
  }

  private showDie(isVisible: boolean): void {
    if (isVisible) this.die.setSpriteFrame(diePicture(this.face));
    // Made transparent rather than inactive while the other window throws the die.
    this.die.node.opacity = isVisible ? 255 : 0;
  }

  /** He stands where the server has him, and everything is ready for the next roll. */
  private stand(): void {
    // The order matters: the old square goes dark before `place` is overwritten, and `isMoving` is
    // false before `showColumn`, which would otherwise leave the bar behind.
    this.walking?.stop();
    this.isMoving = false;
    this.board.light(this.place, false);
    this.place = launch.openServerData?.cur_grid_idx ?? 0;
    this.board.light(this.place, true);
    const { x, y, dir } = SQUARES[this.place]!;
    this.token.setPosition(x, y);
    // On square 0 the depth is 1263.277, so he gets 1262.777: behind what lies there, but in front
    // of anything on squares farther away.
    this.token.zIndex = depthOf(this.place) - BEHIND;
    this.figure.scaleX = dir;
    this.showDie(true);
    this.showColumn();
    this.hero.playAni(UnitAnim.idle);
  }

  // Rolling

  @Throttle()
  private onMove(): void {
    const count = this.isTen ? MANY : 1;
    if (!this.tellsToWait() && hasDice('normal', count)) void this.roll(true, count);
  }
  private onChoice(): void {
    if (hasDice('special', 1) && !this.tellsToWait()) App.ViewManager.show(ViewId.UNIVERSAL_DICE_VIEW);
  }
  private tellsToWait(): boolean {
    if (this.isMoving) App.showTip('还在行走中!!!');
    return this.isMoving;
  }
  private onTen(): void {
    const { checked } = this.tenBtn;
    // The button has already flipped by itself. After a refusal the setting is unchanged, and
    // `showDice` sets the button back to it.
    if (checked && diceOf('normal') < MANY) App.showTip('骰子不足');
    else Store.setItemServer(Store.DICE_ANIMATION_TEN, Number(checked));
    this.showDice();
  }

  /** `point`: how many common dice, or the number chosen. Lost without a connection: sent later it would be a second roll. */
  private async roll(isNormal: boolean, point: number): Promise<void> {
    // Stays as it was while the answer comes in, because `setData` puts a new object in its place
    // instead of changing this one.
    const before = launch.openServerData;
    if (this.isMoving || !before) return;
    if (!App.Socket.isReady) return App.showTip('网络还没有连上，请稍后再试');
    // Set before the wait, so a second tap meanwhile is turned away.
    this.isMoving = true;
    this.isTenRoll = isNormal && point === MANY;
    crouch(this.die.node);
    const answer = await request(
      () => OpenServe22.sendRollDice(isNormal, point),
      's_openserver_info_1',
      // He hears of tasks in the same way.
      (now) => now.cur_grid_idx !== before.cur_grid_idx || now.circle_times !== before.circle_times,
    );
    // The page may have been closed or hidden during the wait; `onPage` then puts things right.
    if (!this.isValid || !this.isMoving) return;
    if (!answer) {
      relax(this.die.node);
      return this.stand();
    }
    if (this.isTenRoll) {
      this.stand();
      return blow(this.board.slabs[this.place]!.node, MIDDLE);
    }
    // Counted round the end of the ring: from 22 to 1 it is (1 - 22 + 24) % 24 = 3.
    const steps = (answer.cur_grid_idx - this.place + SQUARES.length) % SQUARES.length;
    // If the throw can't be shown, its end is never announced, and without this the hero would not
    // set off.
    const onFailed = (): void => this.walk();
    App.ViewManager.show(ViewId.DICE_ANIMATION_VIEW, { steps, from: this.face }, { onFailed });
    // Only now, because the throw had to start from the old face.
    this.face = steps;
  }

  private walk(): void {
    const target = launch.openServerData?.cur_grid_idx ?? this.place;
    this.showDie(true);
    this.showColumn(true);
    // Nothing to walk when the roll was given up in the meantime or he is there already; he is
    // simply put in place.
    if (!this.isMoving || target === this.place) return this.arrive();
    // The path includes the square he stands on: from 22 to 1 it is 22, 23, 0, 1, which makes
    // three steps.
    const [start, ...path] = pathBetween(this.place, target) as [number, ...number[]];
    this.hero.playAni(UnitAnim.walk);
    // The first step leads to where he stands.
    const way = tween(this.token).delay(STEP_SECONDS);
    let last = start;
    for (const place of path) {
      // A constant for each step, as the callbacks run long after the loop has ended and `last`
      // has moved on to the target.
      const from = last;
      const { x, y, dir } = SQUARES[place]!;
      way
        .call(() => {
          // The square goes dark when he leaves it, and he turns for the next one before he moves.
          this.board.light(from, false);
          this.figure.scaleX = dir;
        })
        .to(STEP_SECONDS, { x, y }, 'sineOut')
        .call(() => {
          // Follows him at every landing, so that a walk broken off halfway leaves the right
          // square for `stand` to darken.
          this.place = place;
          this.token.zIndex = depthOf(place) - BEHIND;
          this.board.sink(place);
          App.SoundManager.playEffect(SoundId.XUANZEKA2, SoundType.COMMON);
        });
      last = place;
    }
    // A short wait and then one beat for each square: three steps take about 0.8 seconds.
    this.walking = this.trackTween(way.call(() => this.arrive()).start());
  }

  /**
   * First `stand`, which settles `place`, then the bounce of that square, and last the awards,
   * which cover the board.
   */
  private arrive(): void {
    this.stand();
    blow(this.board.slabs[this.place]!.node, MIDDLE);
    this.showAwards();
  }
}

/** Whoever has too few learns where there are more. */
const hasDice = (kind: DieKind, count: number): boolean =>
  GlobalFunc.isEnough({ type: Prop.Item, id: CFG_OpenServerBase.getOrign()?.[kind] ?? 0, count }, TIPS_TYPE.matrial)[0];
