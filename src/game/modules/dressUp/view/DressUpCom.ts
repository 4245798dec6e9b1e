/*
 * Holds what is chosen in the wardrobe: a kind, an entry of that kind, and the index of one of its
 * looks. Opening a tab runs initList, which fills the list and ends in choose; choose finds the
 * look to begin with, and tryOn moves to another one. Both emit DRESS_SELECTINDEX_CHANGE without
 * data, so a listener reads the result from the look getter. When the dress-up data changes,
 * reorder rebuilds the list around the entry that was chosen.
 */
import { App } from '../../../../App';
import { GameEvent } from '../../../../config/GameEvent';
import type { CFG_DressUpEx } from '../../../../config/newCfg/growth/CFG_DressUpEx';
import type { VirtualViewList } from '../../../../framework/game/VirtualList/VirtualViewList';
import { RedPointType as Dot } from '../../../../manager/redPoint/RedPointType';
import { BComponent } from '../../../component/base/BComponent';
import type { UIButton } from '../../../component/buttons/UIButton';
import type { WideningList } from '../../commonComp/lists/WideningList';
import { canGrow, type DressEntry, DressUpKind, dressEntries, lookEntry, wornLook } from '../model/looks';

const DOTS: Readonly<Record<DressUpKind, string>> = {
  [DressUpKind.Hero]: Dot.DRESS_UP_HERO,
  [DressUpKind.Weapon]: Dot.DRESS_UP_WEAPON,
  [DressUpKind.HangIngs]: Dot.DRESS_UP_HANGINGS,
  [DressUpKind.Title]: Dot.DRESS_UP_TITLE,
};

/** The wardrobe: kinds of looks, whom or what they are for, and the looks that heroes and weapons have. */
export class DressUpCom extends BComponent {
  /** By kind. */
  tabs: UIButton[] = [];
  List!: VirtualViewList<DressEntry>;
  column!: WideningList;
  /** The looks of a hero or a weapon. */
  looks!: VirtualViewList<DressEntry>;
  private kind = DressUpKind.Hero;
  private entry: DressEntry | null = null;
  private index = 0;

  /** The look that is tried on. */
  get look(): CFG_DressUpEx | null {
    // Null when no entry is chosen or when the index lies outside its looks.
    return this.entry?.looks[this.index] ?? null;
  }

  protected override onLoad(): void {
    // The position of a tab is used as its kind, so the buttons must stand in the order of the
    // DressUpKind numbers.
    this.tabs.forEach((tab, kind) => {
      tab.setOnClick(() => this.openTab(kind), this);
      tab.bindRedType(DOTS[kind as DressUpKind]);
    });
    this.List.itemClickEvents.push((_, __, ___, entry) => entry && this.choose(entry));
    this.looks.itemClickEvents.push((_, index) => this.tryOn(index));
    this.listen(GameEvent.DRESSUP_DATA_CHANGE, this.reorder);
  }

  private openTab(kind: DressUpKind): void {
    if (kind === this.kind) return;
    this.initList(kind);
    // After a tap the list ends at its top, while initList alone leaves it at the chosen entry.
    this.List.ScrollToTop(0);
  }

  /** Begins with what is asked for, else with what can grow. */
  initList(kind: DressUpKind, id = 0): void {
    // Set before choose runs, which reads it to find the worn look and to decide whether the
    // second list is shown.
    this.kind = kind;
    this.tabs[kind]!.checked = true;
    this.column.narrow();
    const entries = dressEntries(kind);
    // An id of 0 asks for nobody in particular. An id that is not in the list leads to the first
    // entry, not to one that can grow.
    const first = id ? entries.find((entry) => entry.id === id) : entries.find(canGrow);
    const entry = first ?? entries[0] ?? null;
    this.show(entries, entry);
    this.List.ScrollToIndex(place(entries, entry), 0);
    this.choose(entry);
  }

  /** Whoever was chosen stays chosen, wherever he moves. */
  private reorder(): void {
    const entries = dressEntries(this.kind);
    // Compared by id, since dressEntries is asked for the list anew and place needs an entry out
    // of that same list.
    const entry = entries.find(({ id }) => id === this.entry?.id) ?? entries[0] ?? null;
    if (this.kind === DressUpKind.Weapon) {
      const index = place(entries, entry);
      this.entry = entry;
      this.List.UpdateData(entries);
      this.List.SetItemSelected(index, true);
      return this.List.ScrollToIndex(index);
    }
    this.show(entries, entry);
  }

  private show(entries: readonly DressEntry[], entry: DressEntry | null): void {
    this.entry = entry;
    // The selection is set before the data, so that the list is filled with the right cell already
    // marked.
    this.List.SetDefaultSelectedIndex(place(entries, entry));
    this.List.ShowData(entries);
  }

  private choose(entry: DressEntry | null): void {
    this.entry = entry;
    const looks = entry?.looks ?? [];
    const hasMany = this.kind === DressUpKind.Hero || this.kind === DressUpKind.Weapon;
    const worn = wornLook(this.kind);
    // findIndex gives −1 when none of these looks is worn, and the maximum turns that into 0. With
    // looks 11 and 12, wearing 12 gives index 1, and wearing 30 gives index 0.
    this.index = Math.max(
      0,
      looks.findIndex(({ id }) => id === worn),
    );
    this.looks.node.active = hasMany;
    if (hasMany) {
      this.looks.SetDefaultSelectedIndex(this.index);
      this.looks.ShowData(looks.map(lookEntry));
    }
    // Emitted for a null entry too, so that listeners can clear what they show.
    App.EventManager.emitEvent(GameEvent.DRESS_SELECTINDEX_CHANGE);
  }

  private tryOn(index: number): void {
    this.index = index;
    App.EventManager.emitEvent(GameEvent.DRESS_SELECTINDEX_CHANGE);
  }
}

/** −1 for nobody. */
const place = (entries: readonly DressEntry[], entry: DressEntry | null): number =>
  entry ? entries.indexOf(entry) : -1;
