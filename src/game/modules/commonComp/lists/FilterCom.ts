/*
 * Shows two levels of filter options and stores what is chosen. `updateView` builds the buttons
 * for a type from the stored filter and must run before any choice, since the handlers rely on the
 * type it keeps. A tap goes through `chooseFirst` or `chooseSecond` to `store`, which saves both
 * choices and then sends the event. Opening and closing only switches the node and leaves the
 * choices alone.
 */
import { App } from '../../../../App';
import { GameEvent } from '../../../../config/GameEvent';
import type { Label } from '../../../../engine/components/Label';
import type { Node } from '../../../../engine/node/Node';
import { instantiate, instantiateIn, type Prefab } from '../../../../engine/prefab/prefab';
import { neighbours } from '../../../../neighbours';
import { BComponent } from '../../../component/base/BComponent';
import type { UIButton } from '../../../component/buttons/UIButton';
import { ALL, type FilterChoice, type FilterType } from '../../bag/model/FilterType';
import { filterLevels, filterOf, goesWith } from '../../bag/model/filterOptions';
import { FilterBtnItem } from './FilterBtnItem';

/** Narrows a list of equipment down by two properties, such as slot and suit. Whoever shows the list hears of each choice. */
export class FilterCom extends BComponent {
  /** Made when it is opened for the first time. */
  panel!: Prefab;
  optionPrefab!: Prefab;
  /** Lies under the panel: a tap beside it closes it. */
  clickBg!: UIButton;
  titles: Label[] = [];
  /** Where the options of both levels stand. */
  levels: Node[] = [];
  private type: FilterType | null = null;
  /**
   * By level, then by option. `chooseFirst` needs the second level to change its buttons in place.
   */
  private buttons: FilterBtnItem[][] = [];

  protected override onLoad(): void {
    instantiateIn(this.node, this.panel);
    this.clickBg.setOnClick(() => this.setOpen(false), this);
  }

  setOpen(isOpen: boolean): void {
    this.node.active = isOpen;
  }

  updateView(type: FilterType): void {
    this.type = type;
    const chosen = filterOf(type);
    this.buttons = filterLevels(type).map(({ title, options }, place) => {
      // The place of a level is also its index in `titles`, `levels` and the stored pair, so all
      // of them must keep the same order.
      this.titles[place]!.string = title;
      const level = this.levels[place]!;
      level.destroyChildren();
      return options.map((option) => {
        const button = level.addChild(instantiate(this.optionPrefab)).getComponent(FilterBtnItem)!;
        // The first level is always free to choose; in the second, only what goes with the stored
        // first choice can be tapped.
        const fits = place === 0 || goesWith(type, chosen[0].id, option.id);
        button.setData(option, fits, option.id === chosen[place]!.id);
        button.setSelectCallBack((choice) => (place ? this.chooseSecond(choice) : this.chooseFirst(choice)));
        return button;
      });
    });
  }

  private chooseFirst(first: FilterChoice): void {
    for (const button of this.buttons[1] ?? []) {
      const { id } = button.option;
      // The old second choice might not go with the new first one, so it falls back to `ALL`. The
      // mark moves there too, in step with what is stored below.
      button.setData(button.option, goesWith(this.type!, first.id, id), id === ALL.id);
    }
    this.store(first, ALL);
  }

  private chooseSecond(second: FilterChoice): void {
    // The first choice is read from the store, which `chooseFirst` keeps up to date, and is saved
    // again unchanged.
    this.store(filterOf(this.type!)[0], second);
  }

  private store(first: FilterChoice, second: FilterChoice): void {
    // Saved before the event goes out, so that listeners who read the filter find the new one.
    neighbours.EquipmentManager.setFilterTypeList(this.type!, first, second);
    App.EventManager.emit(GameEvent.BAG_EQUIP_FILTER_CHANGE);
  }
}
