/*
 * Shows the steps of the abyss fund in a list that scrolls sideways, the next great prize beside
 * it, and a stage where prize models take turns. A change in the counters or the gift data goes
 * through refresh, which redraws locks, list and great prize together. The end of a scroll redraws
 * only the great prize, because that depends on what is in sight. The stage runs apart from this:
 * turn shows one model and sets the timer for the next.
 */
import { App } from '../../../../App';
import { CFG_DressUp, CFG_HorseConfig, CFG_WonderlandLevel } from '../../../../config/autoCFG/ConfigInterface';
import { GameEvent } from '../../../../config/GameEvent';
import { CFG_AbyssFundAwardsEx } from '../../../../config/newCfg/abyss/CFG_AbyssFundAwardsEx';
import { CFG_PropId_Const as Prop } from '../../../../config/newCfg/core/CFG_PropId_Const';
import { ViewId } from '../../../../config/ViewConst';
import type { Label } from '../../../../engine/components/Label';
import type { Node } from '../../../../engine/node/Node';
import { escape, markup } from '../../../../engine/parts/markup';
import type { VirtualViewList } from '../../../../framework/game/VirtualList/VirtualViewList';
import { BasePage } from '../../../component/base/BasePage';
import type { UIButton } from '../../../component/buttons/UIButton';
import type { RichTextEx } from '../../../component/texts/RichTextEx';
import type { HeroCom } from '../../commonComp/heroes/HeroCom';
import { type FundStep, fetchShares, fundSteps, isFundOwn, takenIn } from '../model/fund';
import type { abyssCell } from './abyssCell';

/**
 * The three tracks of the fund. The first decides where the list opens, the other two each have a
 * lock.
 */
const [FREE, SECOND, THIRD] = [1, 2, 3] as const;
const COUNTERS = [Prop.AbyssFund_1, Prop.AbyssFund_2, Prop.AbyssFund_3];
const TURN_SECONDS = 5;
/** Kinds of previews: a costume, a weapon that the hero holds, a mount. */
const [COSTUME, HELD, MOUNT] = [1, 2, 3] as const;

/** The abyss fund: what each floor of the realm gives, and the great prizes among it. */
export class abyssActivityPage extends BasePage<readonly number[] | undefined> {
  heroCom!: HeroCom;
  nameLab!: Label;
  lab!: RichTextEx;
  btn_l!: UIButton;
  btn_r!: UIButton;
  points: Node[] = [];
  list!: VirtualViewList<FundStep>;
  lock1!: Node;
  lock2!: Node;
  /** The next great prize, beside what scrolls. */
  itemNode!: Node;
  prize!: abyssCell;
  btn!: UIButton;
  upBtn!: UIButton;
  private preview = 0;

  protected override start(): void {
    this.btn.setOnClick(fetchShares);
    this.upBtn.setOnClick(() => App.ViewManager.show(ViewId.ABYSS_ACTIVITY_VIEW), this);
    this.btn_l.setOnClick(() => this.turn(-1), this);
    this.btn_r.setOnClick(() => this.turn(1), this);
    this.list.node.on('scrollEnded', this.showPrize, this);
    this.listenOwn(COUNTERS, this.refresh);
    this.redrawOn([GameEvent.GIFTBAG_DATA_CHANGE], this.refresh);
    const floor = CFG_WonderlandLevel.getOrNull(App.acModel?.abyssFinishRound ?? 0);
    if (floor) this.lab.string = markup`当前深渊副本通关进度：<color=#fff15a>${escape(floor.id_name)}</color>`;
    const steps = fundSteps();
    this.list.ShowData(steps);
    // A turn by 0 shows the first model and starts the timer.
    this.turn(0);
    this.refresh();
    // Opens where the free track has been taken up to. When all is taken the number would lie past
    // the end: 30 of 30 steps becomes index 29.
    this.list.ScrollToIndex(Math.min(takenIn(FREE), steps.length - 1));
  }
  override onPage(): void {
    this.trackPayEvent();
  }

  private refresh(): void {
    this.lock1.active = !isFundOwn(SECOND);
    this.lock2.active = !isFundOwn(THIRD);
    // The button stays as long as one of the two tracks is still locked.
    this.upBtn.node.active = this.lock1.active || this.lock2.active;
    this.list.UpdateData(fundSteps());
    this.showPrize();
  }

  /** The first great one that lies beyond what is seen, if anything does. */
  private showPrize(): void {
    const steps = fundSteps();
    const { scrollView, view } = this.list;
    // How many cells lie before the right edge, a partly visible one included. A view 600 wide,
    // scrolled to an offset of -250, with cells of 100: 850 / 100 gives 9.
    const seen = Math.ceil((view.width - scrollView!.offset.x) / this.prize.node.width);
    const isNext = ([row]: FundStep): boolean => row?.exhibition === 1 && row.idx >= seen;
    const place = Math.max(0, steps.findIndex(isNext));
    // Once the last step is in sight, nothing lies beyond and the extra cell is hidden.
    this.itemNode.active = seen < steps.length;
    if (this.itemNode.active) this.prize.UpdateItem(steps[place]!, place);
  }

  // On the stage

  private turn(by: number): void {
    const shown = CFG_AbyssFundAwardsEx.getListByNeedIcon();
    // With no models the timer is not started either.
    if (!shown.length) return;
    // The length is added so that a step back from the first does not go below 0: with four
    // models, (0 - 1 + 4) % 4 is 3, the last.
    this.preview = (this.preview + by + shown.length) % shown.length;
    this.points.forEach((point, i) => {
      point.active = i === this.preview;
    });
    // Missing numbers get defaults: natural size, in the middle. A kind of 0 fits none of the
    // branches below, so no model is loaded for it.
    const [kind = 0, id = 0, scaleX = 1, scaleY = 1, x = 0, y = 0] = shown[this.preview]!.modelNews;
    this.heroCom.node.setPosition(x, y);
    Object.assign(this.heroCom.node, { scaleX, scaleY });
    if (kind === COSTUME) this.heroCom.getDressHeroModel(id);
    else if (kind === HELD) void this.heroCom.showDressHeroModelWithWeapon(id);
    else if (kind === MOUNT) void this.heroCom.getHorseModel(id);
    // Mounts have their names in a table of their own; the other kinds share the costumes' table.
    // Without a row the name is empty.
    this.nameLab.string = (kind === MOUNT ? CFG_HorseConfig.getOrNull(id) : CFG_DressUp.getOrNull(id))?.name ?? '';
    // The timer starts over with each turn, so a model chosen by hand also stays its full five
    // seconds.
    this.unschedule(this.next);
    this.schedule(this.next, TURN_SECONDS);
  }
  /**
   * Kept in a field so that unschedule gets the very function that was scheduled; a new arrow each
   * time would leave the old timers running.
   */
  private readonly next = (): void => this.turn(1);
}
