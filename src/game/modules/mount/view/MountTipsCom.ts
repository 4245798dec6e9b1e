/*
 * Shows how one mount can be improved and sends the player's wishes to the server. Two pages,
 * stars and levels, share the attribute list, the costs and the action button; checkIndex tells
 * which is open. A tap only sends a request: the display changes when MOUNT_DATA_CHANGE arrives,
 * and onMounts then compares the new state with `shown` to see what has grown.
 */
import { gameProto } from '#proto';
import { App } from '../../../../App';
import { GameEvent } from '../../../../config/GameEvent';
import { CFG_PropId_Const as Prop } from '../../../../config/newCfg/core/CFG_PropId_Const';
import { CFG_HorseConfigEx, CFG_RideLevelUpEx } from '../../../../config/newCfg/growth/mounts';
import type { AttrEntry, CostList } from '../../../../config/struct/cells';
import { ViewId } from '../../../../config/ViewConst';
import type { Label } from '../../../../engine/components/Label';
import type { Node } from '../../../../engine/node/Node';
import type { VirtualViewList } from '../../../../framework/game/VirtualList/VirtualViewList';
import { afford, TIPS_TYPE } from '../../../../manager/global/costs';
import { BComponent } from '../../../component/base/BComponent';
import type { UIButton } from '../../../component/buttons/UIButton';
import { BEAT, blow, land } from '../../../component/pictures/blow';
import type { QualityLabel } from '../../../component/texts/QualityLabel';
import { Misc15 } from '../../../net/protocol/Misc15';
import { requestRecord } from '../../../net/protocol/request';
import type { GrowingAttr } from '../../commonComp/attributes/AttrHaveNextCell';
import type { CollectionStarCell } from '../../commonComp/growth/CollectionStarCell';
import type { GrowthAction } from '../../commonComp/growth/GrowthAction';
import { GrowthPage } from '../../commonComp/growth/StarAndLevelView';
import { attrsAtLevel, type OwnMount, ownMount, wornMount } from '../model/mounts';

/** What can be done with a mount, as the server counts it. */
enum Action {
  Star = 1,
  Level = 2,
  Break = 3,
  /**
   * Sent with a mount's id to put it on, and with 0 to take the worn one off.
   */
  Wear = 5,
}
const stepText = ([stage, level]: readonly [number, number]): string => `${stage}阶${level}级`;

/** What a mount can become: better by stars, and by the levels of its stages. */
export class MountTipsCom extends BComponent {
  /** Stars, then levels. */
  tabs: UIButton[] = [];
  /**
   * One for each tab, in the same order.
   */
  dots: Node[] = [];
  Namelab!: QualityLabel;
  starNode!: Node;
  nowStarNode!: CollectionStarCell;
  nextStarNode!: CollectionStarCell;
  /** Arrow and next star. */
  nextStar!: Node;
  lvNode!: Node;
  nowLvLab!: Label;
  nextLvLab!: Label;
  /** Arrow and next level. */
  nextLv!: Node;
  arrows: Node[] = [];
  list!: VirtualViewList<GrowingAttr>;
  costLab!: Label;
  action!: GrowthAction;
  battleBtn!: UIButton;
  downBtn!: UIButton;
  /**
   * Null until initView, so whatever events may call has to allow for that.
   */
  private cfg: CFG_HorseConfigEx | null = null;
  private checkIndex = GrowthPage.Star;
  /**
   * What the open page asks for its next step. Empty means that there is nothing to buy, and pay
   * then sends nothing.
   */
  private costs: CostList = [];
  /** As it was shown last: whoever sees more of it now has gained something. */
  private shown: OwnMount | null = null;

  protected override onLoad(): void {
    this.tabs.forEach((tab, page) => {
      // The index of a tab serves as its GrowthPage, so the order of the tabs must match that
      // enum.
      tab.setOnClick(() => this.choose(page), this);
    });
    this.battleBtn.setOnClick(() => this.cfg && Misc15.sendRide(this.cfg.id, Action.Wear), this);
    this.downBtn.setOnClick(() => Misc15.sendRide(0, Action.Wear), this);
    this.listen(GameEvent.MOUNT_DATA_CHANGE, this.onMounts);
    this.redrawOn([GameEvent.ITEM_CHANGE], this.showDots);
    this.listenOwn([Prop.WearRideID], this.showWorn);
  }

  initView(row: CFG_HorseConfigEx): void {
    this.cfg = row;
    this.Namelab.setName(row.name, row.quality);
    this.tabs[GrowthPage.Star]!.checked = true;
    this.choose(GrowthPage.Star);
  }

  /** Only levels go on while the button is held. */
  private choose(page: GrowthPage): void {
    // Set before refresh, which draws the page named here.
    this.checkIndex = page;
    if (page === GrowthPage.Star) this.action.setOnTap(this.raiseStar, this);
    else this.action.setOnStep(this.raiseLevel, this);
    this.refresh();
  }

  private refresh(): void {
    const { cfg } = this;
    if (!cfg) return;
    // Read before anything is drawn: both pages and isBreaking work from this record.
    this.shown = ownMount(cfg.id);
    const isStar = this.checkIndex === GrowthPage.Star;
    this.starNode.active = isStar;
    this.lvNode.active = !isStar;
    if (isStar) this.showStars(cfg);
    else this.showLevels(cfg);
    this.showWorn();
    this.showDots();
  }

  private showStars(cfg: CFG_HorseConfigEx): void {
    const star = this.shown?.lv ?? 0;
    const hasNext = star < cfg.max_star;
    // A mount not yet called has star 0 and is shown as it would be with its first star, without a
    // next one. With star 3 of 5, the page compares 3 with 4.
    this.nowStarNode.UpdateStar(Math.max(1, star));
    this.nextStar.active = star > 0 && hasNext;
    this.nextStarNode.UpdateStar(star + 1);
    const next = star > 0 && hasNext ? cfg.getAttrTransformByLevel(star + 1) : null;
    this.showAttrs(cfg.getAttrTransformByLevel(Math.max(1, star)), next);
    // The same button calls a mount and raises its star; only the label differs. At the highest
    // star, null takes the costs away.
    this.offer(star ? '升星' : '激活', hasNext ? cfg.star_consume : null);
  }

  private showLevels(cfg: CFG_HorseConfigEx): void {
    // A mount the player lacks is shown from stage 0, level 0.
    const { stage, level, val } = this.shown ?? { stage: 0, level: 0, val: 0 };
    const track = CFG_RideLevelUpEx.getCfg(cfg.quality, stage, level);
    // Null at the end of the track or without a row for it. The next pair may lie in another
    // stage.
    const next = track && !track.lvMax(val) ? track.parseNextClassAndLevel(val) : null;
    this.nowLvLab.string = stepText([stage, level]);
    this.nextLv.active = !!next;
    if (next) this.nextLvLab.string = stepText(next);
    this.showAttrs(attrsAtLevel(cfg, stage, level), next && attrsAtLevel(cfg, ...next));
    const breaks = !!track?.breakThroughMax(val);
    // The step into a new stage has a price of its own in place of the one for a level.
    const costs = breaks ? track?.break_consume : track?.getConsumeTransform(level);
    // Without a next step no costs are offered, even if the row names some.
    this.offer(breaks ? '突破' : '升级', (next && costs) || null);
  }

  private showAttrs(now: readonly AttrEntry[], next: readonly AttrEntry[] | null): void {
    // An attribute missing from the next step counts as 0 there.
    const valueOf = (type: number): number => next?.find((attr) => attr.type === type)?.value ?? 0;
    const rows = now.map((attr) => ({ ...attr, nextValue: valueOf(attr.type), isShowNext: !!next }));
    this.list.ShowData(
      rows.filter(({ value, nextValue }) => value || nextValue),
      { of: `${this.cfg?.id} ${this.checkIndex}` },
    );
    this.list.ScrollToTop(0);
  }

  private offer(label: string, costs: CostList | null): void {
    // Kept for pay, so that what is charged for is what the button shows.
    this.costs = costs ?? [];
    this.costLab.string = costs ? `${label}消耗` : '';
    this.action.btnLabel.string = label;
    if (costs) this.action.setCosts(costs);
    else this.action.setDone('已满星');
  }

  private showWorn(): void {
    const id = this.cfg?.id ?? 0;
    const isWorn = wornMount() === id;
    // Only an owned mount can be put on, and the worn one offers the other button instead.
    this.battleBtn.node.active = !!ownMount(id) && !isWorn;
    this.downBtn.node.active = isWorn;
  }

  private showDots(): void {
    if (!this.cfg) return;
    const { id } = this.cfg;
    // In the order of the pages, stars first, so that checkIndex also picks the light for the
    // action button.
    const waits = [CFG_HorseConfigEx.checkRedPoint1(id), CFG_HorseConfigEx.checkRedPoint2(id)];
    this.dots.forEach((dot, page) => {
      dot.active = waits[page]!;
    });
    this.action.setRed(waits[this.checkIndex]!);
  }

  private pay(raise: () => unknown): unknown {
    return this.costs.length ? afford(this.costs, TIPS_TYPE.matrial, raise) : undefined;
  }

  private raiseStar(): unknown {
    const { id } = this.cfg ?? {};
    if (!id) return;
    const send = (): void => Misc15.sendRide(id, Action.Star);
    // The request is wrapped and handed to pay, so nothing is sent before the costs have been
    // looked at. The result goes back to the button.
    return this.pay(() => requestRecord(send, gameProto.enum_def.ActorDataType.ADT_RideData, id));
  }

  private raiseLevel(): void {
    // The getter is read once, before anything is sent, so the request and the stop below follow
    // the same answer.
    const { cfg, isBreaking } = this;
    if (cfg) this.pay(() => Misc15.sendRide(cfg.id, isBreaking ? Action.Break : Action.Level));
    if (isBreaking) this.action.btn.stopLongPress(); // the next stage is a decision of its own
  }
  /** The next step leads to another stage. */
  private get isBreaking(): boolean {
    const { cfg, shown } = this;
    return !!cfg && !!shown && !!CFG_RideLevelUpEx.getCfg(cfg.quality, shown.stage, 0)?.breakThroughMax(shown.val);
  }

  /** Only what has really grown is celebrated. */
  private onMounts(): void {
    // The earlier state has to be taken before refresh, which overwrites `shown`.
    const { cfg, shown: before } = this;
    const now = cfg && ownMount(cfg.id);
    this.refresh();
    // A mount that has just been called has no earlier state, so nothing is celebrated here.
    if (!before || !now) return;
    // From star 2 to 3 this preview opens. From one level to the next within a stage neither
    // preview does, and only the effects below play.
    if (now.lv > before.lv) App.ViewManager.show(ViewId.MOUNTUPPREVIEW_VIEW, { type: GrowthPage.Star, data: cfg });
    if (now.stage > before.stage)
      App.ViewManager.show(ViewId.MOUNTUPPREVIEW_VIEW, {
        type: GrowthPage.Level,
        data: cfg,
        lastStage: before.stage,
        lastLv: before.level,
      });
    if (now.val !== before.val || now.lv !== before.lv) {
      this.action.rise(null, this.list);
      // Lands on the label of the part that grew: the level if the star is the same, otherwise the
      // star.
      land(now.lv === before.lv ? this.nowLvLab.node : this.nowStarNode.node);
      for (const arrow of this.arrows) blow(arrow, BEAT);
    }
  }
}
