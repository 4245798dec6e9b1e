/*
 * Edits the recycling choices, which live in the user info and not in the view. A click writes its
 * choice there at once, with no step to confirm it, and then emits an event on which the recycling
 * screen selects its pieces anew. start goes the other way and sets the switches and the stage
 * list from what is stored.
 */
import { App } from '../../../../App';
import { GameEvent } from '../../../../config/GameEvent';
import { CFG_ElementEquipCfg } from '../../../../config/newCfg/equipment/elementGear';
import { PlainView } from '../../../component/base/BaseView';
import type { UIButton } from '../../../component/buttons/UIButton';
import type { TabCom } from '../../../component/lists/dropDown/TabCom';
import { TabItemType, TabListItemType } from '../../../component/lists/dropDown/TabDataDefind';

/** All pieces have the same stages. */
const ELEMENT_EQUIP_FIRST_ID = 3001;

/** Which gear of the elements counts as rubbish. */
export class ElementRecycleSetView extends PlainView {
  clickBg!: UIButton;
  scoreSwitch!: UIButton;
  manual!: UIButton;
  automatic!: UIButton;
  stages!: TabCom;
  /**
   * The entry picked last: 0 for all stages, n for stage n and below.
   */
  private selectIndex = 0;

  override showMask = true;

  private get settings() {
    return App.UserController.userInfo;
  }

  override addUIBindEvents(): void {
    this.clickBg.setOnClick(this.close, this);
    this.scoreSwitch.setOnClick(() => this.change({ elementEquipRetainHighScore: this.scoreSwitch.checked }), this);
    this.manual.setOnClick(() => this.setAutomatic(false), this);
    this.automatic.setOnClick(() => this.setAutomatic(true), this);
  }

  override addAllEventListener(): void {
    this.listen(GameEvent.TAB_LIST_DATA, ({ tabItemType, data }) => {
      // The event isn't bound to one list, so the entries made in start carry this type and others
      // are ignored.
      if (tabItemType === TabItemType.TabItemType1) this.onStage(data.index);
    });
  }

  protected override start(): void {
    const { settings } = this;
    this.scoreSwitch.checked = settings.elementEquipRetainHighScore;
    this.manual.checked = settings.elementEquipManChecked;
    this.automatic.checked = settings.elementEquipAutoChecked;
    const most = CFG_ElementEquipCfg.getMaxLv(ELEMENT_EQUIP_FIRST_ID);
    const limit = settings.elementEquipLevelChoice;
    // Settled before the list is filled, so that onStage ignores a report of this first selection.
    // With a highest stage of 5, a stored 3 selects entry 3, while 7 or -1 selects entry 0.
    this.selectIndex = limit >= 0 && limit <= most ? limit : 0;
    const names = ['全部', ...Array.from({ length: most }, (_, i) => `${i + 1}阶及以下`)];
    this.stages.setTabList(
      names.map((name, index) => ({
        type: TabListItemType.TabItem1,
        tabItemType: TabItemType.TabItemType1,
        data: { index, name, quality: 0 },
      })),
      this.selectIndex,
    );
  }

  /** Stores a choice. An open recycling screen selects anew. */
  private change(choice: Partial<typeof this.settings>): void {
    // Stored before the event goes out, so that listeners find the new values.
    Object.assign(this.settings, choice);
    App.EventManager.emit(GameEvent.ELEMENT_EQUIP_RECYLE_FILTER_UPDATE);
  }

  private setAutomatic(isAutomatic: boolean): void {
    // Both flags change in one call. They stay opposites, and listeners hear of it once.
    this.change({ elementEquipManChecked: !isAutomatic, elementEquipAutoChecked: isAutomatic });
  }

  /** The limit counts only for pieces that are selected by themselves. */
  private onStage(index: number): void {
    if (index === this.selectIndex) return;
    this.selectIndex = index;
    this.settings.elementEquipLevelChoice = index;
    if (this.settings.elementEquipAutoChecked) App.EventManager.emit(GameEvent.ELEMENT_EQUIP_RECYLE_FILTER_UPDATE);
  }
}
