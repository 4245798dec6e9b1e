/*
 * Lists trips in three kinds of tabs: boards that the server is asked for, and the player's own
 * raids, which come from the local manager. choose switches the tab and starts either path, and
 * both end in showRows, which stamps each row with the current tab. The rows change again when an
 * event reports new data for the kind of tab that is open. Refreshing a board also starts a
 * countdown on the button.
 */
import { CFG_PetAdventrueBase } from '../../../../config/autoCFG/ConfigInterface';
import { GameEvent } from '../../../../config/GameEvent';
import type { Label } from '../../../../engine/components/Label';
import { markup } from '../../../../engine/parts/markup';
import type { TextStyle } from '../../../../engine/parts/text';
import { FADE_IN } from '../../../../framework/game/VirtualList/VirtualListTypes';
import type { VirtualViewList } from '../../../../framework/game/VirtualList/VirtualViewList';
import { RedPointType as Dot } from '../../../../manager/redPoint/RedPointType';
import { PlainView } from '../../../component/base/BaseView';
import type { UIButton } from '../../../component/buttons/UIButton';
import type { RichTextEx } from '../../../component/texts/RichTextEx';
import { PetAdventrue103 } from '../../../net/protocol/PetAdventrue103';
import { ColorUtils } from '../../../utils/ColorUtils';
import { type PetAdventrueOtherItem, petAdventrueDataManager as trips } from '../model/PetAdventrueDataManager';
import type { RobRow } from './PetRobCell';

/**
 * Index of the tab with the player's raids. The tabs before it are boards, whose number in a
 * request is the index plus one.
 */
const MINE = 2;
const REFRESH_SECONDS = 5;
/** The button's word while it counts down. */
const WAITING = { size: 30, outline: [2, ColorUtils.BLACK] } as const;

/** Trips of others that can be robbed, and those that the player robs. */
export class PetLogView extends PlainView<readonly number[]> {
  override showMask = true;
  override canClickBgClose = true;
  tabs: UIButton[] = [];
  list!: VirtualViewList<RobRow>;
  emptyLab!: Label;
  countLab!: RichTextEx;
  refreshBtn!: UIButton;
  refreshLab!: Label;
  allBtn!: UIButton;
  private tab = 0;
  private wait = 0;
  private refreshStyle!: TextStyle;

  override fromLink(numbers: readonly number[]): readonly number[] {
    return numbers;
  }

  override addUIBindEvents(): void {
    // Taken before any countdown changes the label, because showWait goes back to this style at
    // the end.
    this.refreshStyle = this.refreshLab.style;
    this.list.SetItemAppearAnimation(FADE_IN);
    // Pressing the open tab does nothing, so it sends no second request.
    this.tabs.forEach((button, tab) => button.setOnClick(() => tab !== this.tab && this.choose(tab), this));
    this.refreshBtn.setOnClick(this.refresh, this);
    this.allBtn.setOnClick(() => PetAdventrue103.sendPetAdvenRobAwardAll(), this);
    this.bindRedPoint(Dot.PET_ADVENTURE_2, this.tabs[MINE]!.node);
    // A board's answer may arrive after the player has moved on to his raids; it must not replace
    // them.
    this.listen(GameEvent.PET_ADVENTURE_OTHER_DATA_CHANGE, (list) => this.tab !== MINE && this.showRows(list ?? []));
    this.listen(GameEvent.PET_ADVENTURE_ROB_DATA_CHANGE, () => this.onRaids());
    this.listen(GameEvent.PET_ADVENTURE_COUNT_CHANGE, this.showCount);
  }

  protected override start(): void {
    this.showCount();
    this.showRows([]);
    // Called directly, since the tab is already 0 and the guard on the buttons would refuse that
    // one.
    this.choose(this.viewData?.[0] ?? 0);
  }

  private choose(tab: number): void {
    // The tab is set first, because onRaids and showRows both read it.
    this.tab = tab;
    this.tabs.forEach((button, i) => {
      button.checked = i === tab;
    });
    this.refreshBtn.node.active = tab !== MINE;
    this.allBtn.node.active = tab === MINE;
    if (tab === MINE) this.onRaids();
    else PetAdventrue103.sendPetAdventrueRequest(tab + 1);
    this.list.ScrollToTop();
  }

  private onRaids(): void {
    // The raid with the smallest time comes first.
    if (this.tab === MINE) this.showRows(trips.getRobItemList().sort((a, b) => a.time - b.time));
  }

  private showRows(list: readonly PetAdventrueOtherItem[]): void {
    const { tab } = this;
    this.emptyLab.node.active = !list.length;
    this.emptyLab.string = tab === MINE ? '暂无数据' : '暂无可掠夺的探险';
    this.list.ShowData(
      list.map((trip) => ({ trip, tab })),
      { of: tab === MINE ? tab : undefined }, // the server always offers others
    );
  }

  private showCount(): void {
    const most = CFG_PetAdventrueBase.getOrign()?.max_energy ?? 0;
    // With 10 allowed and 4 used it reads 6/10. The count is held at 0 if more have been used than
    // the configuration allows.
    this.countLab.string = markup`剩余次数 <color=#EED757>${Math.max(0, most - trips.robCount)}</color>/${most}`;
  }

  private refresh(): void {
    this.wait = REFRESH_SECONDS;
    this.showWait();
    // A press during the countdown starts it anew from 5. Without this line the old tick might go
    // on beside the new one and count twice as fast.
    this.unschedule(this.tick);
    this.schedule(this.tick, 1);
    PetAdventrue103.sendPetAdventrueRequest(this.tab + 1);
  }
  /**
   * An arrow function in a field keeps its `this` and stays the same reference, which unschedule
   * needs to find it.
   */
  private readonly tick = (): void => {
    this.wait--;
    this.showWait();
    if (!this.wait) this.unschedule(this.tick);
  };
  private showWait(): void {
    this.refreshLab.string = this.wait ? `刷新(${this.wait})` : '刷新';
    // The waiting look is laid over a copy, so the stored style stays as it was.
    this.refreshLab.style = this.wait ? { ...this.refreshStyle, ...WAITING } : this.refreshStyle;
    this.refreshLab.node.color = this.wait ? ColorUtils.GRAY2 : ColorUtils.WHITE;
  }
}
