/*
 * Lets the player set the limits and exceptions of recycling and keeps them in the shared
 * userInfo. On start the stored values go into the switches, the two drop-downs and one toggle for
 * each defence suit. After that a click or a pick is written back, mostly through change, which
 * also tells other screens. While automatic adjusting is on, both limits follow the preset for the
 * player's level, and picking another limit ends it. The suit switch and the suit toggles keep
 * each other in step.
 */
import { App } from '../../../../App';
import { GameEvent } from '../../../../config/GameEvent';
import { CFG_AutoRecycleSetCfg } from '../../../../config/newCfg/equipment/CFG_AutoRecycleSetCfg';
import { CFG_EquipQualityAttrCfg } from '../../../../config/newCfg/equipment/CFG_EquipQualityAttrCfg';
import type { Node } from '../../../../engine/node/Node';
import { markup } from '../../../../engine/parts/markup';
import { instantiate, type Prefab } from '../../../../engine/prefab/prefab';
import { PlainView } from '../../../component/base/BaseView';
import type { UIButton } from '../../../component/buttons/UIButton';
import type { TabCom } from '../../../component/lists/dropDown/TabCom';
import { TabItemType, TabListItemType, type TabRecord } from '../../../component/lists/dropDown/TabDataDefind';
import { StringUtils } from '../../../utils/StringUtils';
import { ALL } from '../model/FilterType';
import { defenceSuits, suitName } from '../model/filterOptions';
import { AUTO_SKIN, offerSkin, ownsSkin } from '../model/skins';
import { SuitToggle } from './SuitToggle';

/** An entry of a drop-down; `index` is the limit that it stands for. */
const entry = (tabItemType: TabItemType, index: number, name: string, quality = 0): TabRecord => ({
  type: TabListItemType.TabItem1,
  tabItemType,
  data: { index, name, quality },
});

const { TabItemType1: LEVEL, TabBagRecycleType: QUALITY } = TabItemType;

/** What counts as rubbish. The recycling screen selects by it, and what recycles by itself follows it. */
export class RecycleSetView extends PlainView {
  clickBg!: UIButton;
  levelSwitch!: UIButton;
  lvTabCom!: TabCom;
  qualityTabCom!: TabCom;
  scoreSwitch!: UIButton;
  suitSwitch!: UIButton;
  relicSwitch!: UIButton;
  autoSwitch!: UIButton;
  suitContent!: Node;
  suitItemPrefab!: Prefab;
  private levels: readonly TabRecord[] = [];
  private qualities: readonly TabRecord[] = [];
  private suits: readonly SuitToggle[] = [];

  override showMask = true;

  private get settings() {
    return App.UserController.userInfo;
  }
  /** What the game proposes to a player of his level. */
  private get preset(): CFG_AutoRecycleSetCfg | null {
    // Level 0 stands in while there is no hero model. The result can be null, and the callers then
    // leave the limits as they are.
    return CFG_AutoRecycleSetCfg.getInfoByLevel(App.acModel?.lv ?? 0);
  }

  override addUIBindEvents(): void {
    this.clickBg.setOnClick(this.close, this);
    this.levelSwitch.setOnClick(this.switchAdjusting, this);
    // The handler takes checked as the new state, so it relies on the button having flipped before
    // it calls.
    this.scoreSwitch.setOnClick(() => this.change({ bagRecyRetainHighScore: this.scoreSwitch.checked }), this);
    this.relicSwitch.setOnClick(() => this.change({ bagRecyRetainSuitRelic: this.relicSwitch.checked }), this);
    this.suitSwitch.setOnClick(this.switchSuits, this);
    this.autoSwitch.setOnClick(this.switchAutomatic, this);
  }

  override addAllEventListener(): void {
    this.listen(GameEvent.OPEN_BAG_AUTO_RECYCLE, this.showAutomatic);
    // Both drop-downs report through this one event. The type that the entry carries decides which
    // limit changes, and entries of other types are ignored.
    this.listen(GameEvent.TAB_LIST_DATA, ({ tabItemType, data }) => {
      if (tabItemType === LEVEL) this.pickLevel(data.index);
      if (tabItemType === QUALITY) this.pickQuality(data.index);
    });
  }

  protected override start(): void {
    const { settings } = this;
    this.levelSwitch.checked = settings.bagRecyAutoAdjust;
    this.scoreSwitch.checked = settings.bagRecyRetainHighScore;
    this.relicSwitch.checked = settings.bagRecyRetainSuitRelic;
    this.suitSwitch.checked = settings.bagRecyRetainSuitDefense;
    this.showAutomatic();
    // Because a list reports the entry with which it opens, filling the lists can already lead to
    // pickLevel and pickQuality. A stored limit that differs from the preset then ends the
    // automatic adjusting.
    this.showLimits();
    this.showSuits();
  }

  /** Stores a choice. An open recycling screen selects anew. */
  private change(choice: Partial<typeof this.settings>): void {
    // The values must be in place before the event goes out, so that a listener that reads
    // userInfo finds the new choice.
    Object.assign(this.settings, choice);
    App.EventManager.emit(GameEvent.BAG_RECYLE_FILTER_UPDATE);
  }

  // Level and quality

  private showLimits(): void {
    // The first entry carries 0, and each later one the limit itself. Limits and positions are
    // therefore different numbers: with levels 50 and 100 in the table, the entries at 0, 1 and 2
    // carry 0, 50 and 100.
    this.levels = [
      entry(LEVEL, 0, ALL.sName),
      ...CFG_AutoRecycleSetCfg.getGroup().map(({ level }) => entry(LEVEL, level, `${level}级及以下`)),
    ];
    this.qualities = [
      entry(QUALITY, 0, ALL.sName),
      ...CFG_AutoRecycleSetCfg.getQualityList().map((quality) => {
        // A quality without a row gets the name of colour 1 and no rank, and a row whose class is
        // 0 has no rank either. With colour 5 and class 2 the label is the text of item_quality_5,
        // then the 2 as tranceChinies writes it, then the fixed ending.
        const row = CFG_EquipQualityAttrCfg.getAttrCfg(quality);
        const grade = App.getLanCustom(`item_quality_${row?.color ?? 1}`);
        const rank = row?.class ? `${StringUtils.tranceChinies(row.class)}阶` : '';
        return entry(QUALITY, quality, `${grade}${rank}及以下`, row?.color);
      }),
    ];
    // setTabList wants a position, so the stored limit is looked up first. Among limits 0, 50 and
    // 100, a stored 100 gives 2, while 70 is not found and gives 0 instead of −1.
    this.lvTabCom.setTabList(this.levels, placeOf(this.levels, this.settings.bagRecyLevelChoice));
    this.qualityTabCom.setTabList(this.qualities, placeOf(this.qualities, this.settings.bagRecyQualityChoice));
  }

  /** Each list also tells of the entry with which it opens. */
  private pickLevel(limit: number): void {
    this.qualityTabCom.setSvNodeActive(false);
    // With a preset level of 80, an entry of 80 leaves the adjusting on and one of 60 ends it.
    // That way the entry with which the list opens does no harm as long as it matches the preset.
    if (limit !== this.preset?.level) this.stopAdjusting();
    this.change({ bagRecyLevelChoice: limit });
  }
  private pickQuality(limit: number): void {
    this.lvTabCom.setSvNodeActive(false);
    if (limit !== this.preset?.quality) this.stopAdjusting();
    this.change({ bagRecyQualityChoice: limit });
  }

  private stopAdjusting(): void {
    // Without a preset the callers compare the limit with undefined and always end up here.
    // Returning keeps the player's switch as he left it.
    if (!this.preset) return;
    this.levelSwitch.checked = false;
    // Written without an event, since both callers go on to change, which announces this and the
    // new limit together.
    this.settings.bagRecyAutoAdjust = false;
  }

  private switchAdjusting(): void {
    const { preset, levelSwitch } = this;
    // Switching off keeps the limits last in force. Switching on without a preset stores only the
    // switch.
    if (levelSwitch.checked && preset) {
      const { level, quality } = preset;
      // Both limits are stored before the drop-downs move, so anything that reads the settings
      // meanwhile finds the preset's values.
      Object.assign(this.settings, { bagRecyLevelChoice: level, bagRecyQualityChoice: quality });
      this.lvTabCom.setTabSelect(placeOf(this.levels, level));
      this.qualityTabCom.setTabSelect(placeOf(this.qualities, quality));
    }
    this.change({ bagRecyAutoAdjust: levelSwitch.checked });
  }

  // Suits

  private showSuits(): void {
    // Meant to run once, from start. A second run would add another set of toggles below the
    // first, as nothing empties suitContent.
    this.suits = defenceSuits().map((suit) => {
      const toggle = this.suitContent.addChild(instantiate(this.suitItemPrefab)).getComponent(SuitToggle)!;
      toggle.setData(suit, suitName(suit), this.settings.getBagRecyDefenceSuit(suit));
      toggle.onChange = () => this.onSuit(toggle);
      return toggle;
    });
  }

  private onSuit({ suit, checked }: SuitToggle): void {
    this.settings.setBagRecyDefenceSuit(suit, checked);
    // The main switch is on as soon as one suit is. If one of three toggles is on and the player
    // clears it, the switch goes off and false is stored with it.
    this.suitSwitch.checked = this.suits.some((toggle) => toggle.checked);
    this.change({ bagRecyRetainSuitDefense: this.suitSwitch.checked });
  }

  private switchSuits(): void {
    const { checked } = this.suitSwitch;
    // Setting a toggle from here does not go through onSuit, so the setting of each suit is
    // written in the loop. The event follows once, after the last suit.
    for (const toggle of this.suits) {
      toggle.checked = checked;
      this.settings.setBagRecyDefenceSuit(toggle.suit, checked);
    }
    this.change({ bagRecyRetainSuitDefense: checked });
  }

  // By itself

  private showAutomatic(): void {
    // Runs on start and again on OPEN_BAG_AUTO_RECYCLE, so a value that changed elsewhere shows
    // while the view is open.
    this.autoSwitch.checked = this.settings.bagRecyAutoRecycle;
  }

  private switchAutomatic(): void {
    // Without the skin the switch falls back to off before its state is stored below, so this
    // button can't turn automatic recycling on until the skin is owned.
    if (!ownsSkin(AUTO_SKIN)) {
      offerSkin(AUTO_SKIN, markup`即可开启<color=#EED757>自动回收</color>功能`);
      this.autoSwitch.checked = false;
    }
    this.settings.bagRecyAutoRecycle = this.autoSwitch.checked;
  }
}

/** Where a limit stands in its list. One that isn't there shows as none. */
const placeOf = (entries: readonly TabRecord[], limit: number): number =>
  Math.max(
    0,
    entries.findIndex(({ data }) => data.index === limit),
  );
