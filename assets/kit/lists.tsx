import { Mask } from '#src/engine/components/Mask';
import { PageView } from '#src/engine/components/PageView';
import { ScrollView } from '#src/engine/components/ScrollView';
import type { Frame } from '#src/engine/parts/Frame';
import { type Prefab, prefab, slots } from '#src/engine/prefab/prefab';
import type { Properties, SlotsOf } from '#src/engine/prefab/tree';
import { ScrollDirection, ViewLayoutType } from '#src/framework/game/VirtualList/VirtualListTypes';
import { VirtualViewList } from '#src/framework/game/VirtualList/VirtualViewList';
import { UIButton } from '#src/game/component/buttons/UIButton';
import { ExpandableList } from '#src/game/component/lists/ExpandableList/ExpandableList';
import { ExpandableListChildItem } from '#src/game/component/lists/ExpandableList/ExpandableListChildItem';
import { ExpandableListGroupItem } from '#src/game/component/lists/ExpandableList/ExpandableListGroupItem';
import type { ExpandableRow } from '#src/game/component/lists/ExpandableList/ExpandableListTypes';
import { PageViewEx } from '#src/game/component/lists/PageViewEx';
import { ScrollThumb } from '#src/game/component/lists/ScrollThumb';
import { Picture, type Place, Text } from './basics';
import { kit } from './looks';

/** For those that have compared what a list holds with what its cells draw. */
const AnyList = VirtualViewList<never>;
const AnyMenu = ExpandableList<never>;
const list = slots(VirtualViewList);
const scroll = slots(ScrollView);
const thumb = slots(ScrollThumb);
const menu = slots(ExpandableList);
const header = slots(ExpandableListGroupItem);
const child = slots(ExpandableListChildItem);
const button = slots(UIButton);
const pages = slots(PageViewEx);

type Settings = Omit<Properties<VirtualViewList>, 'scrollView' | 'cell' | 'enabled'>;

type ListProperties<Data> = Omit<Place, 'size'> & {
  readonly size: readonly [width: number, height: number];
  /** The prefab of a cell, such as an `ItemBase`. Lists with several kinds register their templates. */
  readonly cell?: Prefab<Data>;
  /** Between the cells. */
  readonly gap?: number;
  /** Cells side by side in a list that scrolls up and down. */
  readonly columns?: number;
  /** Cells one above the other in a list that scrolls sideways; 1 makes a single row. */
  readonly rows?: number;
  /** Shows how far it is scrolled, in the 14 pixels to the right of it. */
  readonly thumb?: boolean;
  /** Stands there while the list is empty. */
  readonly empty?: string;
  /** Everything else that a list can do. */
  readonly settings?: Settings;
  readonly slot?: SlotsOf<VirtualViewList<Data>> | undefined;
};

function layoutOf(gap: number, columns: number, rows: number): Settings {
  if (rows === 1) return { layoutType: ViewLayoutType.HORIZONTAL, itemSpacing: gap };
  if (columns === 1 && !rows) return { itemSpacing: gap };
  const gaps = {
    girdVertRowsSpacing: gap,
    girdVertColsSpacing: gap,
    girdHoriColsSpacing: gap,
    girdHoriRowsSpacing: gap,
  };
  const layoutType = ViewLayoutType.GRID;
  return rows
    ? { layoutType, rows, scrollDirection: ScrollDirection.HORIZONTAL, ...gaps }
    : { layoutType, cols: columns, ...gaps };
}

/** Stands where there is nothing to show yet. Lists have their own: see `empty`. */
export const Empty = (properties: Parameters<typeof Text>[0]) => (
  <Text look="small" color="note" align="center" {...properties} />
);

/** A list or grid of any length: `this.list.ShowData(records)` gives each record a cell. */
export const List = <Data,>({
  size,
  cell,
  gap = 6,
  columns = 1,
  rows = 0,
  thumb: hasThumb,
  empty,
  settings,
  slot,
  nodeSlot,
  ...place
}: ListProperties<Data>) => (
  <node {...place} size={size} slot={nodeSlot}>
    <ScrollView slot={hasThumb ? [list.scrollView, thumb.scrollView] : list.scrollView} />
    <AnyList
      {...(cell ? { cell } : {})}
      {...layoutOf(gap, columns, rows)}
      {...settings}
      slot={slot as SlotsOf<VirtualViewList> | undefined}
    />
    <node name="view" size={size}>
      <Mask />
      <node name="content" size={size} slot={scroll.content} />
    </node>
    {empty ? <Empty text={empty} active={false} nodeSlot={list.emptyNode} /> : null}
    {hasThumb ? <ScrollThumb /> : null}
    {hasThumb ? (
      <Picture name="thumb" frame="scroll-thumb" size={[10, 40]} x={size[0] / 2 + 9} nodeSlot={thumb.thumb} />
    ) : null}
  </node>
);

const ROW = 52;

/** The look of a button that is on while it is checked. */
const Face = ({ frame, size }: { readonly frame: string; readonly size: readonly [number, number] }) => (
  <node size={size}>
    <Picture name="normal" frame={frame} size={size} nodeSlot={button.normalNode} />
    <Picture name="selected" frame={`${frame}-selected`} size={size} active={false} nodeSlot={button.selectedNode} />
  </node>
);

const menuHeader = (width: number): Prefab<ExpandableRow> =>
  prefab(
    <node name="group" size={[width, ROW]}>
      <ExpandableListGroupItem selectColor={0xfff3d0} />
      <Face frame="row" size={[width, ROW]} />
      <Text
        look="tab"
        x={20 - width / 2}
        anchor={[0, 0.5]}
        maxWidth={width - 64}
        slot={[header.titleLabel, button.buttonTitle]}
      />
      <Picture name="arrow" frame="arrow-down" x={width / 2 - 24} nodeSlot={header.arrowNode} />
    </node>,
    ExpandableListGroupItem,
  );

const menuRow = (width: number): Prefab<ExpandableRow> =>
  prefab(
    <node name="child" size={[width, ROW - 8]}>
      <ExpandableListChildItem selectColor={0xfff3d0} />
      <Face frame="chip" size={[width - 24, ROW - 10]} />
      <Text look="body" anchor={[0.5, 0.5]} maxWidth={width - 56} slot={[child.textLabel, button.buttonTitle]} />
    </node>,
    ExpandableListChildItem,
  );

type MenuProperties<Data> = Omit<Place, 'size'> & {
  readonly size: readonly [width: number, height: number];
  /** Other rows than the usual ones. */
  readonly group?: Prefab<ExpandableRow<Data>>;
  readonly child?: Prefab<ExpandableRow<Data>>;
  readonly slot?: SlotsOf<ExpandableList<Data>> | undefined;
};

/** A menu of two levels. */
export const Menu = <Data,>({ size, group, child: row, slot, nodeSlot, ...place }: MenuProperties<Data>) => (
  <node {...place} size={size} slot={nodeSlot}>
    <AnyMenu
      groupPrefab={group ?? menuHeader(size[0])}
      childPrefab={row ?? menuRow(size[0])}
      slot={slot as SlotsOf<ExpandableList<never>> | undefined}
    />
    <List size={size} slot={menu.scrollView} />
  </node>
);

const MARK = 18;

type PagesProperties<Data> = Omit<Place, 'size'> & {
  readonly size: readonly [width: number, height: number];
  /** The prefab of a cell. For texts and pictures, anything with a label or a sprite will do. */
  readonly page: Data extends string | number | Frame ? Prefab : Prefab<NoInfer<Data>>;
  /** How many marks there is room for, in the middle below the pages. */
  readonly marks?: number;
  readonly settings?: Omit<Properties<PageViewEx>, 'pageView' | 'itemPrefab' | 'indicatorContainer' | 'enabled'>;
  readonly slot?: SlotsOf<PageViewEx<Data>> | undefined;
};

/** Pages that turn by themselves and go round. */
export const Pages = <Data = string>({
  size,
  page,
  marks = 0,
  settings,
  slot,
  nodeSlot,
  ...place
}: PagesProperties<Data>) => (
  <node {...place} size={size} slot={nodeSlot}>
    <PageViewEx
      itemPrefab={page}
      normalIndicator={kit('radio')}
      highlightIndicator={kit('radio-on')}
      indicatorWidth={MARK}
      indicatorHeight={MARK}
      {...settings}
      slot={slot as SlotsOf<PageViewEx> | undefined}
    />
    <PageView slot={pages.pageView} />
    <node name="view" size={size}>
      <Mask />
      <node name="content" size={size} slot={scroll.content} />
    </node>
    <node name="marks" x={MARK - (marks * (MARK + 5) - 5) / 2} y={MARK - size[1] / 2} slot={pages.indicatorContainer} />
  </node>
);
