/*
 * This variant of the entrance window deals with the floors of the secret realm and adds ways to
 * idle rewards, hosted play, potions, a timed challenge and a choice of rate. Which of these ways
 * are open is looked up again every second, while the challenge button follows its own event and
 * countdown. Entering uses the checks of the base class, then passes the chosen rate along and
 * closes the window. Numbers from a link are kept as view data and can name the page to open.
 */
import { App } from '../../../../App';
import { CFG_AbyssBase, CFG_HangUpBase, CFG_WonderlandLevel } from '../../../../config/autoCFG/ConfigInterface';
import { GameEvent } from '../../../../config/GameEvent';
import { CFGFunction } from '../../../../config/newCfg/core/CFGFunction';
import { FuncId } from '../../../../config/newCfg/core/FuncId';
import { ViewId } from '../../../../config/ViewConst';
import type { Node } from '../../../../engine/node/Node';
import { Throttle } from '../../../../framework/utils/Decorators';
import { RedPointType } from '../../../../manager/redPoint/RedPointType';
import { neighbours } from '../../../../neighbours';
import type { UIButton } from '../../../component/buttons/UIButton';
import type { CustomTimeLab } from '../../../component/numbers/CustomTimeLab';
import type { ResSprite } from '../../../component/pictures/ResSprite';
import { MapManager } from '../../../map/MapManager';
import { Misc15 } from '../../../net/protocol/Misc15';
import { Bundles } from '../../../utils/Bundles';
import type { Land } from '../../commonComp/runs/LandCard';
import type { RateChoice } from '../../commonComp/runs/RateChoice';
import { canHost, offerHosting, storedRate, storeRate } from '../../commonComp/runs/rates';
import { BoxBagMgr } from '../model/BoxBagMgr';
import { AbyssSystemType } from '../model/levels';
import { challengeFace } from '../model/sideAwards';
import { BoxBagView } from './BoxBagView';

/** The page, from 0. A number also opens what the lamp has gathered. */
type Opening = readonly number[] | undefined;
declare module '../../../../config/ViewConst' {
  interface ViewData {
    [ViewId.SECRET_REALM_VIEW]: Opening;
  }
}

/** The server counts first what has come by now. */
const COUNT_SECONDS = 0.1;

/** The entrance to the secret realm: its floors, and the ways to all that belongs to it. */
export class SecretRealmView extends BoxBagView<Opening> {
  idleBtn!: UIButton;
  hostBtn!: UIButton;
  potionBtn!: UIButton;
  challengeBtn!: UIButton;
  challengeFace!: ResSprite;
  challengeIcon!: ResSprite;
  challengeTime!: CustomTimeLab;
  ratesNode!: Node;
  rates!: RateChoice;
  protected override readonly kind = AbyssSystemType.SECRET_REALM;
  protected override readonly dot = RedPointType.SECRET_REALM_PAGE;

  protected override get rows(): readonly CFG_WonderlandLevel[] {
    return CFG_WonderlandLevel.getList();
  }
  protected override get firstPage(): number {
    // No number or a negative one means the last open floor, as in the base class.
    const [page = -1] = this.viewData ?? [];
    if (page < 0) return super.firstPage;
    // Tests whether the index exists: with 10 rows 9 is accepted, while 10 falls back to the first
    // page. Whether that floor is open isn't asked.
    return page in this.rows ? page : 0;
  }
  /**
   * The picture comes straight from the row, and no light is given.
   */
  protected override tabFace({ bg }: CFG_WonderlandLevel): Pick<Land, 'picture'> {
    return { picture: `${Bundles.ABYSS}boxBag/${bg}` };
  }
  override fromLink(numbers: readonly number[]): Opening {
    return numbers;
  }
  /** The page that is open. */
  override getViewParams(): number {
    // Levels count from 1 and pages from 0, so level 3 gives 2. That is the same count firstPage
    // expects in the view data.
    return this.level - 1;
  }

  protected override start(): void {
    const { auto_funId } = CFG_AbyssBase.getConstants();
    this.idleBtn.setOnClick(this.openIdle, this);
    this.hostBtn.setOnClick(this.host, this, auto_funId);
    this.potionBtn.setOnClick(this.openPotions, this, FuncId.AbyssFuben);
    // The map is looked at when the button is tapped, not when the window opens, as the player may
    // have entered an adventure since.
    this.challengeBtn.setOnClick(
      () =>
        MapManager.curMap?.rules.isAdventure
          ? App.showTip('奇遇副本中，不能再次进入')
          : BoxBagMgr.instance.openTriggerFuben(),
      this,
    );
    // When the countdown ends the data is read again, and with no time left the button hides
    // itself.
    this.challengeTime.node.on('complete', this.showChallenge, this);
    this.bindRedPoint(RedPointType.ABYSS_IDLE, this.idleBtn.node);
    this.bindRedPoint(RedPointType.ABYSS_FUBEN_ADS, this.potionBtn.node);
    this.listen(GameEvent.ABYSS_TRIGGER_DATA_UPDATE, this.showChallenge);
    // The handler is in place before the stored rate is chosen, so a choice reported at once is
    // already heard.
    this.rates.picked = storeRate;
    this.rates.choose(storedRate());
    this.showWays();
    this.showChallenge();
    // The first tick comes only after a second, which is why showWays was also called directly
    // above.
    this.schedule(this.showWays, 1);
    // Hosted play opens this window before each of its runs.
    if (this.viewData?.length && !neighbours.SecretRealmAutoExecuteController.isRunning)
      App.ViewManager.show(ViewId.IDLE_VIEW);
  }

  /** Some open while the player reads. */
  private showWays(): void {
    // Without a configuration row the question is asked for id 0.
    this.idleBtn.node.active = CFGFunction.isOpen(CFG_HangUpBase.getOrign()?.sys_open_id ?? 0);
    this.hostBtn.node.active = CFGFunction.isOpen(FuncId.MonthlyCard);
    this.potionBtn.node.active = CFGFunction.isOpen(FuncId.AbyssFubenAds);
    this.ratesNode.active = CFGFunction.isOpen(CFG_AbyssBase.getConstants().rate_funId);
    this.rates.showLocks();
  }
  private showChallenge(): void {
    const data = BoxBagMgr.instance.getTriggerFubenData();
    // No data is treated like time that has run out, so both cases share the way out below.
    const left = data ? App.TimeManager.getLeftTimeBySerEnd(data.time) : 0;
    this.challengeBtn.node.active = left > 0;
    // The button is hidden by now. Stopping the clock as well keeps an old countdown from running
    // on behind it.
    if (!data || left <= 0) return this.challengeTime.stop();
    const { picture, icon } = challengeFace(data);
    this.challengeFace.setSpriteFrame(`${Bundles.ABYSS}boxBag`, picture);
    // A challenge without an icon leaves the sprite as it was.
    if (icon) this.challengeIcon.setSpriteFrame(icon);
    this.challengeTime.startMs(left);
  }

  private openIdle(): void {
    // The request goes first and the window follows after a tenth of a second. The delay is fixed:
    // it doesn't wait for an answer.
    Misc15.sendHangupData();
    this.scheduleOnce(() => App.ViewManager.show(ViewId.IDLE_VIEW), COUNT_SECONDS);
  }
  private host(): void {
    // Matching is checked first, so during it neither the hosting window nor the offer appears.
    // The offer is for those who can't host.
    if (neighbours.SpacetimeRiftMgr.isMatching()) App.showTip('匹配中，无法开启自动托管');
    else if (canHost()) App.ViewManager.show(ViewId.SECRET_ATTACH_VIEW);
    else offerHosting();
  }
  private openPotions(): void {
    // Refused during an adventure, like the challenge button.
    if (MapManager.curMap?.rules.isAdventure) App.showTip('奇遇副本中，不能观看广告');
    else App.ViewManager.showByLink(ViewId.ADYSS_FUBEN_ADS_VIEW, []);
  }

  /**
   * Keeps quick repeated taps from starting the same run more than once. The checks stay in the
   * base class, which then calls begin below.
   */
  @Throttle()
  protected override enter(): void {
    super.enter();
  }
  /**
   * Differs from the base class in two ways: the picked rate goes along with the request, and the
   * window closes right after it.
   */
  protected override begin(): void {
    BoxBagMgr.instance.enterFuben(this.kind, this.level, this.rates.rate);
    this.close();
  }
}
