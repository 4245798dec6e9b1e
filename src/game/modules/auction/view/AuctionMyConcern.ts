/*
 * Edits the watch settings. Each choice goes straight into the Store but is held back from the
 * server, and what counts as watched stays as it was until saving. Saving sends the settings and
 * has auctionMgr read them again; resetting does the same with the defaults. Both then emit the
 * auction event, so that views which depend on the watch list redraw.
 */
import { App } from '../../../../App';
import { CFG_AuctionBase } from '../../../../config/autoCFG/ConfigInterface';
import { GameEvent } from '../../../../config/GameEvent';
import { CFG_RelicNameCfg } from '../../../../config/newCfg/equipment/CFG_RelicNameCfg';
import type { VirtualViewList } from '../../../../framework/game/VirtualList/VirtualViewList';
import { Store, StoreType } from '../../../../manager/settings/Store';
import { BComponent } from '../../../component/base/BComponent';
import type { UIButton } from '../../../component/buttons/UIButton';
import type { TabCom } from '../../../component/lists/dropDown/TabCom';
import { TabItemType } from '../../../component/lists/dropDown/TabDataDefind';
import type { RangeSelector } from '../../../component/numbers/RangeSelector';
import { auctionMgr } from '../model/AuctionMgr';
import { blessingChoices, gradeChoices } from './showOffer';

/**
 * The last argument holds the change back; saveAuctionMyConcernData syncs what has gathered.
 */
const write = (key: number, value: number, type = StoreType.int8): void => Store.setItemServer(key, value, type, false);

const { TabAuctionType1: GRADE, TabAuctionType2: BLESSING } = TabItemType;

/** What the player looks for. His choices count when he saves them. */
export class AuctionMyConcern extends BComponent {
  rangeSelector!: RangeSelector;
  tabQuality!: TabCom;
  btnZF!: UIButton;
  tabBlessedLevel!: TabCom;
  btnAll!: UIButton;
  btnAny!: UIButton;
  list!: VirtualViewList<readonly CFG_RelicNameCfg[]>;
  resetBtn!: UIButton;
  saveBtn!: UIButton;

  protected override onLoad(): void {
    this.rangeSelector.onSelect = (lower, upper) => this.writeLevels(lower, upper);
    // The event carries the type of its list, so choices from other lists are passed over. The
    // stored value is the index of the choice.
    this.listen(GameEvent.TAB_LIST_DATA, ({ tabItemType, data }) => {
      if (tabItemType === GRADE) write(Store.RELIC_QUALITY, data.index);
      if (tabItemType === BLESSING) write(Store.RELIC_BLESSED_LEVEL, data.index);
    });
    this.btnZF.setOnClick(() => write(Store.AUCTION_BLESSED_LIMIT, Number(this.btnZF.checked), StoreType.bit), this);
    this.btnAll.setOnClick(() => write(Store.AUCTION_FILTER_TYPE, 1, StoreType.bit), this);
    this.btnAny.setOnClick(() => write(Store.AUCTION_FILTER_TYPE, 0, StoreType.bit), this);
    this.resetBtn.setOnClick(this.reset, this);
    this.saveBtn.setOnClick(this.save, this);
  }
  protected override start(): void {
    this.show();
  }

  private get levels(): readonly number[] {
    return CFG_AuctionBase.getConstants().follow_level;
  }
  /**
   * Levels are stored as places from 1. In a list of 40, 60, 80 the level 60 becomes 2, and a
   * level that isn't in the list becomes 0, which means none.
   */
  private writeLevels(lower: number, upper: number): void {
    write(Store.RELIC_LEVEL1, this.levels.indexOf(lower) + 1);
    write(Store.RELIC_LEVEL2, this.levels.indexOf(upper) + 1);
  }

  private show(): void {
    // This also writes the page's settings back to the Store, so choices left unsaved on an
    // earlier visit are gone before anything is drawn.
    const { level1, level2, quality, blessedLevel, zf, filter } = auctionMgr.beginChoice();
    // A stored place of 0 reads index -1 and hands the selector undefined: nothing is chosen.
    this.rangeSelector.init(this.levels, this.levels[level1 - 1], this.levels[level2 - 1]);
    this.tabQuality.setTabList(gradeChoices(GRADE), quality);
    this.tabBlessedLevel.setTabList(blessingChoices(BLESSING, CFG_AuctionBase.getConstants().relicbless), blessedLevel);
    this.btnZF.checked = zf;
    // 1 asks for blessing and suit together, 0 for either of them.
    (filter ? this.btnAll : this.btnAny).checked = true;
    this.list.ShowData(CFG_RelicNameCfg.getAuctionSettingsList());
  }

  private save(): void {
    // Beside one chosen level, the other end is the last one there is.
    const [lower, upper] = this.rangeSelector.getSelectedData();
    // A lower end below 0 writes nothing, and the places stored before remain.
    if (lower >= 0) this.writeLevels(lower, upper);
    // Has to come before the manager reads the settings: without this mark it takes the usual
    // suits instead of the chosen ones, and no item counts as watched.
    write(Store.AUCTION_SAVE_CHECKED, 1, StoreType.bit);
    auctionMgr.saveAuctionMyConcernData();
    // Loads the saved values as the page's settings. Otherwise the next opening would write the
    // older ones back over them.
    auctionMgr.initDefaultSetting();
    App.EventManager.emitEvent(GameEvent.AUCTION_ITEM_DATA_CHANGE);
    App.showTip('保存完成!');
  }

  private reset(): void {
    // The page's settings have to be the defaults before show runs, since beginChoice writes them
    // to the Store.
    auctionMgr.resetDefaultSetting();
    auctionMgr.resetAuctionMyConcernData();
    this.show();
    App.EventManager.emitEvent(GameEvent.AUCTION_ITEM_DATA_CHANGE);
    App.showTip('重置完成!');
  }
}
