import { Layout } from '#src/engine/components/Layout';
import { type Prefab, prefab, slots } from '#src/engine/prefab/prefab';
import type { SlotsOf } from '#src/engine/prefab/tree';
import { UIButton, UIButtonType } from '#src/game/component/buttons/UIButton';
import { NavBtn, NavBtnVir } from '#src/game/component/lists/navigation/NavBtn';
import { NavBtnBar } from '#src/game/component/lists/navigation/NavBtnBar';
import { NavBtnBarVir } from '#src/game/component/lists/navigation/NavBtnBarVir';
import type { NavBtnData } from '#src/game/component/lists/navigation/NavBtnData';
import { ViewStack } from '#src/game/component/lists/ViewStack';
import { Picture, type Place } from './basics';
import { TAB_SIZES, tabFace } from './buttons';
import { PathPicture } from './items';
import { List } from './lists';

const tab = slots(NavBtn);
const bar = slots(NavBtnBar);
const long = slots(NavBtnBarVir);

type TabKind = keyof typeof TAB_SIZES;

/** Between two tabs. */
const GAPS: Readonly<Record<TabKind, number>> = { top: 4, side: 8 };
const LOOK = { buttonType: UIButtonType.Radio, selectColor: 0xfff3d0 } as const;

function navTab(kind: TabKind, scrolls: boolean): Prefab<NavBtnData> {
  const size = TAB_SIZES[kind];
  const icon = <PathPicture name="icon" size={[42, 42]} x={33 - size[0] / 2} slot={tab.icon} />;
  return prefab(
    <node size={size}>
      {scrolls ? <NavBtnVir {...LOOK} /> : <NavBtn {...LOOK} />}
      {tabFace({ kind, size, icon: kind === 'side' ? icon : undefined })}
    </node>,
    NavBtn,
  );
}

type TabsProperties<Data extends NavBtnData> = Omit<Place, 'size'> & {
  /** `top`: a row on the edge of a panel. `side`: a column at the left edge of the screen. */
  readonly kind?: TabKind;
  /** Another button than the usual one, such as a `NavBtn`. */
  readonly tab?: Prefab<Data>;
  readonly gap?: number;
  readonly slot?: SlotsOf<NavBtnBar<Data>> | undefined;
};

/** The tabs of a window, made from data: `this.tabs.setData([{ navText: '强化' }])`. Its place is that of its first end. */
export const Tabs = <Data extends NavBtnData>({
  kind = 'top',
  tab: button,
  gap = GAPS[kind],
  slot,
  nodeSlot,
  ...place
}: TabsProperties<Data>) => {
  const Bar = NavBtnBar<Data>;
  return (
    <node {...place} slot={nodeSlot}>
      <Bar navBtnPrefab={button ?? navTab(kind, false)} slot={slot} />
      <node name="content" anchor={kind === 'top' ? [0, 0.5] : [0.5, 1]} slot={bar.content}>
        <Layout kind={kind === 'top' ? 'row' : 'column'} resize="container" gapX={gap} gapY={gap} />
      </node>
    </node>
  );
};

/** At the end of a long bar: something waits out of sight. A tap goes there. */
const EndMark = ({ angle, ...place }: Place & { readonly angle: number }) => (
  <node {...place} size={[44, 44]} active={false} slot={place.nodeSlot}>
    <UIButton />
    <Picture frame="button-next" size={[32, 32]} angle={angle} />
    <Picture frame="red-dot" size={[16, 16]} x={13} y={13} />
  </node>
);

type LongTabsProperties<Data extends NavBtnData> = Omit<TabsProperties<Data>, 'slot'> & {
  readonly size: readonly [width: number, height: number];
  readonly slot?: SlotsOf<NavBtnBarVir<Data>> | undefined;
};

/** Tabs that scroll, for windows with many. */
export const LongTabs = <Data extends NavBtnData>({
  kind = 'top',
  tab: button,
  gap = GAPS[kind],
  size,
  slot,
  nodeSlot,
  ...place
}: LongTabsProperties<Data>) => {
  const Bar = NavBtnBarVir<Data>;
  const [x, y] = kind === 'top' ? [size[0] / 2 - 8, 0] : [0, size[1] / 2 - 8];
  return (
    <node {...place} size={size} slot={nodeSlot}>
      <Bar navBtnPrefab={button ?? navTab(kind, true)} slot={slot} />
      <List size={size} gap={gap} rows={kind === 'top' ? 1 : 0} slot={long.scrollView} />
      <EndMark name="before" x={-x} y={y} angle={kind === 'top' ? 180 : 90} nodeSlot={long.barRed1} />
      <EndMark name="after" x={x} y={-y} angle={kind === 'top' ? 0 : -90} nodeSlot={long.barRed2} />
    </node>
  );
};

/** The pages behind the tabs of a window. It lies directly in the window's root. */
export const PageStack = ({
  paths = [],
  pages = [],
  slot,
  nodeSlot,
  ...place
}: Place & {
  /** Of the pages' prefabs, by tab. */
  readonly paths?: readonly string[];
  /** The prefabs themselves, for small pages that come with the window. */
  readonly pages?: readonly (Prefab | null)[];
  readonly slot?: SlotsOf<ViewStack> | undefined;
}) => (
  <node name="pages" {...place} slot={nodeSlot}>
    <ViewStack prefabPaths={paths} prefabs={pages} slot={slot} />
  </node>
);
