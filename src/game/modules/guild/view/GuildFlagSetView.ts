/*
 * Lets the player put a flag together from two lists, badges and colours, of which one is seen at
 * a time. The choice is a draft held in this view, and every accepted tap redraws the sample flag
 * and both lists from it. Only the use button copies the draft to GuildManager's static fields and
 * then emits GUILD_FLAG_SET_CHANGE, on which GuildSetView redraws its flag. Nothing is sent to the
 * server from here.
 */
import { App } from '../../../../App';
import { GameEvent } from '../../../../config/GameEvent';
import { CFG_GuildFlagCfg, FlagPart } from '../../../../config/newCfg/guild/guild';
import { ConditionStd } from '../../../../config/struct/ConditionStd';
import type { VirtualViewList } from '../../../../framework/game/VirtualList/VirtualViewList';
import { PlainView } from '../../../component/base/BaseView';
import type { UIButton } from '../../../component/buttons/UIButton';
import type { GuildFlagItem } from '../../commonComp/heroes/GuildFlagItem';
import { GuildManager } from '../model/GuildManager';
import type { FlagPartData } from './FlagPartItem';

/** Makes a flag of a badge and a colour, for whoever founds a guild or changes its settings. */
export class GuildFlagSetView extends PlainView {
  flag!: GuildFlagItem;
  btnBadge!: UIButton;
  btnColor!: UIButton;
  badges!: VirtualViewList<FlagPartData>;
  colors!: VirtualViewList<FlagPartData>;
  btnUse!: UIButton;
  /**
   * The draft starts from the flag last put into GuildManager. As taps change only these two
   * fields, closing the view without using the flag leaves the shared choice as it was.
   */
  private icon = GuildManager.selectIconIdx;
  private color = GuildManager.selectColorIdx;

  override showMask = true;
  override canClickBgClose = true;

  protected override onLoad(): void {
    this.btnBadge.setOnClick(() => this.showTab(true), this);
    this.btnColor.setOnClick(() => this.showTab(false), this);
    this.badges.itemClickEvents = [(_cell, _index, _isSelected, data) => this.choose(data, true)];
    this.colors.itemClickEvents = [(_cell, _index, _isSelected, data) => this.choose(data, false)];
    this.btnUse.setOnClick(this.onClickUse, this);
  }
  protected override start(): void {
    this.showTab(true);
    this.refresh();
  }

  private showTab(isBadge: boolean): void {
    // Each tab's button and list get the same value and the other tab gets the opposite, so
    // exactly one list is active.
    this.btnBadge.checked = this.badges.node.active = isBadge;
    this.btnColor.checked = this.colors.node.active = !isBadge;
  }

  private choose(data: FlagPartData | null, isBadge: boolean): void {
    // A cell without data, or a part whose condition is not met, changes nothing: the earlier
    // choice stays and no redraw follows.
    if (!data || !ConditionStd.checkAllMet(data.row.condition, true)) return;
    if (isBadge) this.icon = data.row.idx;
    else this.color = data.row.idx;
    this.refresh();
  }

  private refresh(): void {
    const { icon, color } = this;
    this.flag.setData(color, icon);
    // Rows are built anew each time because the chosen mark is part of the row's data. Choosing
    // badge 3 after badge 1 has to change two cells.
    this.badges.UpdateData(CFG_GuildFlagCfg.getGuildFlagIconList().map((row) => ({ row, isChosen: row.idx === icon })));
    // Colour rows also carry the chosen badge, so a new badge must redraw this list as well, even
    // though the colour stays the same.
    this.colors.UpdateData(
      CFG_GuildFlagCfg.getGuildFlagColorList().map((row) => ({ row, isChosen: row.idx === color, icon })),
    );
  }

  /** Only if there is such a flag. */
  private onClickUse(): void {
    const { icon, color } = this;
    const parts = [CFG_GuildFlagCfg.getByKeys(FlagPart.Icon, icon), CFG_GuildFlagCfg.getByKeys(FlagPart.Colour, color)];
    // One missing part is enough to stop here, before either shared field is touched.
    if (parts.includes(null)) return;
    GuildManager.selectIconIdx = icon;
    GuildManager.selectColorIdx = color;
    App.showTip('旗帜制作成功');
    // Emitted after both fields are set, since GuildSetView reads them from GuildManager and the
    // event carries no data.
    App.EventManager.emitEvent(GameEvent.GUILD_FLAG_SET_CHANGE);
  }
}
