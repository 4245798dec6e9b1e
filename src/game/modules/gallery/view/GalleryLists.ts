/*
 * Puts two virtual lists under load beside a menu, a pager and a carousel. This class keeps the
 * records in its own arrays, and each insertion or removal changes the array first and then tells
 * the list the index. Buttons do this by hand, while a timer can mix it with scrolling. Two labels
 * show in every frame how many cells exist for how many items.
 */
import type { Label } from '../../../../engine/components/Label';
import { Component } from '../../../../engine/node/Component';
import type { VirtualViewList } from '../../../../framework/game/VirtualList/VirtualViewList';
import type { UIButton } from '../../../component/buttons/UIButton';
import type { CarouselView } from '../../../component/lists/CarouselView';
import type { ExpandableList } from '../../../component/lists/ExpandableList/ExpandableList';
import type { PageViewEx } from '../../../component/lists/PageViewEx';
import type { Traveller } from './GalleryRow';

const MANY = 10_000;
const NAMES = ['北辰', '阿梨', '青岚', '雾隐的小刀', '今天也要早睡', '岁岁平安', 'Moonlight'];
const MENU = [
  { text: '武器', children: [{ text: '单手剑' }, { text: '长枪' }, { text: '弓箭' }] },
  { text: '防具', children: [{ text: '头盔' }, { text: '铠甲' }] },
  { text: '材料', children: [{ text: '矿石' }, { text: '草药' }, { text: '皮革' }, { text: '木材' }] },
  { text: '全部' },
];

/**
 * Derives a record from its index alone, so pictures repeat exactly. Index 1 gives 阿梨2 with level
 * 38 and power 8919. Levels stay within 1 to 99.
 */
const traveller = (i: number): Traveller => ({
  name: `${NAMES[i % NAMES.length]}${i + 1}`,
  level: 1 + ((i * 37) % 99),
  power: 1000 + ((i * 7919) % 400_000),
});

/** Lists of 10,000 items that can be changed while they scroll, a menu of two levels, and things that turn by themselves. */
export class GalleryLists extends Component {
  rows!: VirtualViewList<Traveller>;
  grid!: VirtualViewList<number>;
  menu!: ExpandableList;
  pages!: PageViewEx<string>;
  clouds!: CarouselView;
  rowCount!: Label;
  gridCount!: Label;
  insertButton!: UIButton;
  removeButton!: UIButton;
  tourButton!: UIButton;

  private readonly travellers = Array.from({ length: MANY }, (_, i) => traveller(i));
  /**
   * Runs through all ten grades before repeating: 1, 8, 5, 2, 9, 6, 3, 10, 7, 4.
   */
  private readonly grades = Array.from({ length: MANY }, (_, i) => 1 + ((i * 7) % 10));
  private onTour = false;
  private steps = 0;

  protected override start(): void {
    this.rows.ShowData(this.travellers);
    this.grid.ShowData(this.grades);
    this.menu.setData(MENU, { opened: [0] });
    this.pages.setData(['今晚双倍掉落', '灯节将至', '新的旅人已到达营地']);
    this.clouds.initStart(['coin', 'pet_fox', 'mount_stag', 'coin'].map((name) => `image/item/${name}`));
    this.insertButton.setOnClick(this.insert, this);
    this.removeButton.setOnClick(this.remove, this);
    this.tourButton.setOnClick(this.tour, this);
  }

  protected override update(): void {
    this.rowCount.string = this.count(this.rows);
    this.gridCount.string = this.count(this.grid);
  }

  /** Living cells, and items. */
  private count<Data>(list: VirtualViewList<Data>): string {
    return `${list.GetTotalItemNodeCount()} / ${list.GetTotalItemCount()}`;
  }

  private insert(): void {
    // The length before insertion serves as the new index: with 10,000 travellers the new one is
    // named 今天也要早睡10001.
    insertInto(this.rows, this.travellers, traveller(this.travellers.length));
    insertInto(this.grid, this.grades, 7);
  }

  private remove(): void {
    removeFrom(this.rows, this.travellers);
    removeFrom(this.grid, this.grades);
  }

  /** Scrolls to and fro, and changes the lists on the way. */
  private tour(): void {
    this.onTour = !this.onTour;
    // The same method reference is used to start and to stop; a new closure here could not be
    // unscheduled.
    if (this.onTour) this.schedule(this.wander, 1.2);
    else this.unschedule(this.wander);
  }

  private wander(): void {
    // A round has four steps: scroll, insert, scroll, remove. After a full round the lists are as
    // long as before. The counter survives a stop, so a resumed tour goes on with the step that
    // was due.
    const step = this.steps++ % 4;
    if (step === 1) this.insert();
    else if (step === 3) this.remove();
    else
      for (const list of [this.rows, this.grid])
        list.ScrollToIndex(Math.floor(Math.random() * list.GetTotalItemCount()), 1);
  }
}

/** An item in view. */
const middleOf = <Data>({ mLastVisibleIndices: { start, end } }: VirtualViewList<Data>): number =>
  Math.floor((start + end) / 2);

/**
 * The index is taken once and used for both, in view so that the change can be seen: visible items
 * 20 to 31 give 25. The list is told the index but not the record, so the array has to be changed
 * before it.
 */
function insertInto<Data>(list: VirtualViewList<Data>, records: Data[], record: Data): void {
  const index = middleOf(list);
  records.splice(index, 0, record);
  list.InsertItemAt(index, '', true);
}

/**
 * Follows the same order as insertInto: array first, then list, with one shared index.
 */
function removeFrom<Data>(list: VirtualViewList<Data>, records: Data[]): void {
  const index = middleOf(list);
  records.splice(index, 1);
  list.RemoveItemAt(index, true);
}
