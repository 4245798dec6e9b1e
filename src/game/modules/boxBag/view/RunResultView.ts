/*
 * The end of a run is played as a timed sequence. At first only the hero, the land and the time
 * are seen; then the bags fade in and their things fly out, and at last the bags give way to the
 * sum. Closing is blocked until the sum has faded in. A subclass supplies the hero's pose and the
 * bags that count, and the figures come from showWorth in the base class.
 */
import { App } from '../../../../App';
import { GameEvent } from '../../../../config/GameEvent';
import { ViewId } from '../../../../config/ViewConst';
import type { Label } from '../../../../engine/components/Label';
import type { Node } from '../../../../engine/node/Node';
import { tween } from '../../../../engine/tween/Tween';
import { SoundId, SoundType } from '../../../../manager/sound/SoundId';
import { neighbours } from '../../../../neighbours';
import { land } from '../../../component/pictures/blow';
import type { ResSprite } from '../../../component/pictures/ResSprite';
import { MapManager } from '../../../map/MapManager';
import { TimerUtil } from '../../../utils/TimerUtil';
import type { HeroCom } from '../../commonComp/heroes/HeroCom';
import { BagType } from '../model/grid';
import { faceOf, type LandFaces } from '../model/lands';
import { RunWorthView } from './RunWorthView';

const { FIGHT, SAFE } = BagType;
/** Seconds after which the bags open, and after which it's clear what they were worth. */
const BAGS_AFTER = 0.8;
/**
 * Both delays run from start, not one after the other. This one must leave room for the bags: they
 * fade in from 0.8 to 1.1 seconds, and at 2 they begin to fade out.
 */
const SUM_AFTER = 2;
/**
 * Also the wait before things fly and before closing is allowed, so that both follow a finished
 * fade.
 */
const FADE = 0.3;

/** How a run has ended: the hero, the things that fly out of his bags, and what they bring. */
export abstract class RunResultView<Data = undefined> extends RunWorthView<Data> {
  timeLab!: Label;
  hero!: HeroCom;
  /** Beside his bags he stands once more. */
  heroNode!: Node;
  heroCom2!: HeroCom;
  land!: ResSprite;
  bagNode!: Node;
  resultNode!: Node;
  lands!: LandFaces;

  override shows = 'prizes' as const;

  /** As it was when the run ended. */
  private rate = 0;

  /** What the hero does. */
  protected abstract readonly pose: readonly [clip: string, repeats: boolean];
  /** Bags that count. */
  protected abstract readonly opened: readonly BagType[];

  protected override start(): void {
    const { bags } = this;
    // Read once and used again for each redraw, so the percentage stays the same if the bags
    // change while the window is open.
    this.rate = bags.calItemsRate();
    App.ViewManager.closeByUri(ViewId.BOX_BAG_REWARD_VIEW);
    // A tap during the sequence would leave the run before the sum is seen. showSum turns touch on
    // again, about 2.3 seconds after the start.
    this.closeMaskBtn.touchEnable = false;
    this.closeMaskBtn.setOnClick(() => {
      // While hosted play is running a tap doesn't leave.
      if (!neighbours.SecretRealmAutoExecuteController.isRunning) this.leave();
    }, this);
    this.showHero(this.hero);
    this.land.setSpriteFrame(faceOf(this.lands, bags.runKind, bags.curChapterId).picture);
    // Hidden until their step comes: hero and bags in showBags, the result in showSum.
    this.heroNode.active = this.bagNode.active = this.resultNode.active = false;
    this.showTime();
    this.showWorth(this.rate);
    // How it ended is the server's word, which may come only now.
    this.redrawOn([GameEvent.ABYSS_FUBEN_STATUS], () => {
      this.showTime();
      this.showWorth(this.rate);
    });
    this.scheduleOnce(this.showBags, BAGS_AFTER);
    this.scheduleOnce(this.showSum, SUM_AFTER);
  }

  /**
   * Used for both figures of the hero, so they take the same pose.
   */
  private showHero(hero: HeroCom): void {
    hero.loadHeroActrualy(App.UserController.heroInfo.getMainHero()!.acModel, false, ...this.pose);
  }
  private showTime(): void {
    this.timeLab.string = TimerUtil.getTimeToDayHourMinSec(this.bags.totalTime);
  }

  // One after the other

  private readonly showBags = (): void => {
    // An arrow function in a field, as is showSum, because the scheduler gets it as a bare
    // function and it still needs this view.
    const { bags, bagNode } = this;
    this.heroNode.active = true;
    this.fade(bagNode, true);
    this.showHero(this.heroCom2);
    for (const [com, bag] of [
      [this.fightBagCom, FIGHT],
      [this.safeBagCom, SAFE],
    ] as const) {
      // Both bags are filled, but things fly only out of those named in opened, and only once the
      // fade is over.
      com.setBagItems(bags.getBagItems(bag), true);
      if (this.opened.includes(bag)) this.scheduleOnce(() => com.playFlyItems(), FADE);
    }
  };
  private readonly showSum = (): void => {
    this.fade(this.bagNode, false);
    this.fade(this.resultNode, true);
    this.scheduleOnce(() => {
      // From here on the player can leave, because the sum is now fully visible.
      this.closeMaskBtn.touchEnable = true;
      land(this.resultLab.node);
      if (this.bags.isWin) App.SoundManager.playEffect(`${SoundId.UI}coins`, SoundType.UI);
    }, FADE);
  };
  private fade(node: Node, isShown: boolean): void {
    // The node is made active before either fade, since a hidden one wouldn't be drawn. After
    // fading out it is switched off again, so it doesn't stay in place unseen.
    node.active = true;
    node.opacity = isShown ? 0 : 255;
    this.trackTween(
      tween(node)
        .to(FADE, { opacity: isShown ? 255 : 0 })
        .call(() => {
          node.active = isShown;
        })
        .start(),
    );
  }

  /**
   * Without a map or a player on it the answer is false.
   */
  protected get isHeroDead(): boolean {
    return !!MapManager.curMap?.mainPlayer?.isDead;
  }
}
