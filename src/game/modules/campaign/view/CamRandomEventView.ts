/*
 * Shows a reel of cards, one for errands and one for each other event in the config table, and
 * lets it stop on the card that matches the find in the view data. The start method builds the
 * cards and a Reel that is told the chosen index, then update moves the reel by the clock and
 * places the cards. Once the reel has stopped, the cards are marked, and after a short pause the
 * find gets its own window and this one closes. The reel field is the switch for all this: while
 * it is null, update does nothing.
 */
import { App } from '../../../../App';
import { CFG_SparkExpEvent } from '../../../../config/autoCFG/ConfigInterface';
import { type ViewData, ViewId } from '../../../../config/ViewConst';
import type { Node } from '../../../../engine/node/Node';
import { instantiate, type Prefab } from '../../../../engine/prefab/prefab';
import { calm } from '../../../../engine/tween/calm';
import { SoundId, SoundType } from '../../../../manager/sound/SoundId';
import { BaseView } from '../../../component/base/BaseView';
import { BEAT, blow } from '../../../component/pictures/blow';
import { CampGridType } from '../model/CampaignGridVo';
import { Reel } from '../model/Reel';
import { ResultPage } from '../model/receiveCampaign';
import { CamRandomCell } from './CamRandomCell';

const GAP = 10;
const SEEN_SECONDS = 0.5;
/**
 * In seconds. After a halt of 3 seconds the reel goes on by 0.25 only, so it does not leap over
 * most of its run.
 */
const LONGEST_FRAME = 0.25;
/** As it runs fast, only every second card can be heard. */
const TICK_MS = 120;

/** A reel of all that may be found stops on what the player has found. */
export class CamRandomEventView extends BaseView<ViewData[typeof ViewId.CAMPAIGN_RANDOM_EVENT_VIEW]> {
  layout!: Node;
  card!: Prefab;
  arrows: Node[] = [];
  rays!: Node;

  /**
   * The errand is at 0 and the events follow in table order. The chosen field is an index into
   * this list.
   */
  private cards: CamRandomCell[] = [];
  private chosen = 0;
  private reel: Reel | null = null;
  private frameAt = 0;
  private tickedAt = 0;

  protected override start(): void {
    const { type = 0, buildId = 0, bossIdx = 0 } = this.viewData?.[0] ?? {};
    // This relies on the order of the enum. After this return the reel is still null, so update
    // stays idle.
    if (type < CampGridType.TASK || type > CampGridType.BOSS_EVENT) {
      console.warn(`type error ${type}`);
      return this.close();
    }
    // Errands have one card for all
    const events = CFG_SparkExpEvent.getList().filter(({ id }) => id !== CampGridType.TASK);
    const wanted = type === CampGridType.BUILD_EVENT ? buildId : bossIdx;
    // The errand card takes index 0, so a find at 2 among the events is card 3. An errand has no
    // row there: -1 becomes 0, its own card.
    this.chosen = 1 + events.findIndex(({ id, idx }) => id === type && idx === wanted);
    this.cards = [{ id: 0, idx: 0 }, ...events].map(({ id, idx }) => {
      const card = this.layout.addChild(instantiate(this.card)).getComponent(CamRandomCell)!;
      card.setEventInfo(id, idx);
      return card;
    });
    // One height serves for all cards, so they must be equally tall.
    this.reel = new Reel(this.cards.length, this.cards[0]!.node.height + GAP, this.chosen);
    this.frameAt = Date.now();
    if (calm.isOn) this.reel.stop();
    this.place();
    // What it leads to shall be there at once
    const next = type === CampGridType.TASK ? ViewId.CAMPAIGN_GRID_TIP_VIEW : ViewId.CAMPAIGN_RESULT_WIN;
    void this.getPrefab(next).catch(() => null);
  }

  /** By the clock, so that nobody waits longer on a slow phone. */
  protected override update(): void {
    // The old frameAt is taken out before it is overwritten, as the time passed is the difference
    // of the two.
    const { reel, frameAt } = this;
    if (!reel) return;
    this.frameAt = Date.now();
    const { passed } = reel;
    reel.run(Math.min(LONGEST_FRAME, (this.frameAt - frameAt) / 1000));
    this.place();
    if (reel.hasStopped) this.settle();
    else if (reel.passed !== passed) this.tick();
  }
  private place(): void {
    for (const [i, card] of this.cards.entries()) card.node.y = this.reel!.heightOf(i);
  }
  private tick(): void {
    // If a card sounds at 0 ms, one passing at 80 ms is silent and one at 160 ms is heard.
    if (Date.now() - this.tickedAt < TICK_MS) return;
    this.tickedAt = Date.now();
    App.SoundManager.playEffect(SoundId.XUANZEKA2, SoundType.COMMON);
  }

  private settle(): void {
    // From here on update returns at once, so the cards settle a single time.
    this.reel = null;
    for (const [i, card] of this.cards.entries()) card.settle(i === this.chosen);
    for (const arrow of this.arrows) blow(arrow, BEAT);
    this.rays.active = true;
    App.SoundManager.playEffect(`${SoundId.UI}gongxihuode`, SoundType.UI);
    this.scheduleOnce(this.tell, SEEN_SECONDS);
  }
  /** What is found has a window of its own. */
  private readonly tell = (): void => {
    const [found] = this.viewData;
    const { ViewManager } = App;
    if (found.type === CampGridType.TASK) ViewManager.show(ViewId.CAMPAIGN_GRID_TIP_VIEW, [found.grid]);
    else {
      // An errand leads to the tip of its cell. The other two kinds share the result window, and
      // this picks its page.
      const viewIndex = found.type === CampGridType.BOSS_EVENT ? ResultPage.Beast : ResultPage.Find;
      ViewManager.show(ViewId.CAMPAIGN_RESULT_WIN, { isWin: true, viewIndex, s_spark_exp_show_win_9: found });
    }
    this.close();
  };
}
