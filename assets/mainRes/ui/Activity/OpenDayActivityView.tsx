/*
 * Builds a window with tabs at the left edge, a column of gifts, a stage with three figures and a
 * panel with the chosen gift's picture, awards and buttons. Tabs and gifts are prefabs of their
 * own, handed to `Tabs` and `List` as templates, and each carries its own component. What belongs
 * to the page as a whole is bound to the slots of the main view, so that component is the one
 * place from which the page is filled. The `page` node holds what lies between backdrop and tabs
 * and has a slot itself, so it can be handled as one.
 */
import {
  AnyFigure,
  Backdrop,
  Button,
  CornerTag,
  Divider,
  ItemCells,
  List,
  Panel,
  PathPicture,
  Picture,
  Stage,
  Stamp,
  TAB_SIZES,
  Tabs,
  Text,
  tabFace,
  Window,
} from '#kit';
import { Widget } from '#src/engine/components/Widget';
import type { Node } from '#src/engine/node/Node';
import { type Prefab, prefab, slots } from '#src/engine/prefab/prefab';
import type { SlotsOf } from '#src/engine/prefab/tree';
import { SelectionMode } from '#src/framework/game/VirtualList/VirtualListTypes';
import { UIButton, UIButtonType } from '#src/game/component/buttons/UIButton';
import type { NavBtnData } from '#src/game/component/lists/navigation/NavBtnData';
import { ActivityGiftItem } from '#src/game/modules/shop/view/ActivityGiftItem';
import { OpenDayActivityView } from '#src/game/modules/shop/view/OpenDayActivityView';
import { OpenDayActNavItem } from '#src/game/modules/shop/view/OpenDayActNavItem';

const $ = slots(OpenDayActivityView);
/**
 * Slots of the cell's component, not of the window's: they may only be used inside the gift
 * prefab, where that component stands in the root. The same goes for `tab` in the side tab.
 */
const gift = slots(ActivityGiftItem);
const tab = slots(OpenDayActNavItem);
const button = slots(UIButton);
/**
 * Shared by the cell and both of its plates, so that the selected plate covers the plain one
 * exactly.
 */
const CARD = [152, 140] as const;
/**
 * Spread onto the tab's component itself, so whatever component stands there must take a button
 * type and a selected colour.
 */
const CHOICE = { buttonType: UIButtonType.Radio, selectColor: 0xfff3d0 } as const;

/**
 * The marker for what is new. The slot gets the node and not a text, as the word is fixed and only
 * its showing can change.
 */
const New = ({ x, y, slot }: { readonly x: number; readonly y: number; readonly slot: SlotsOf<Node> }) => (
  <CornerTag text="新" size={[42, 24]} x={x} y={y} nodeSlot={slot} />
);

/**
 * The icon's x counts from the tab's left edge: 33 less half the width puts its centre 33 inside,
 * whatever width `TAB_SIZES.side` has.
 */
const sideTab: Prefab<NavBtnData> = prefab(
  <node size={TAB_SIZES.side}>
    <OpenDayActNavItem {...CHOICE} />
    {tabFace({
      kind: 'side',
      size: TAB_SIZES.side,
      icon: <PathPicture name="icon" size={[42, 42]} x={33 - TAB_SIZES.side[0] / 2} slot={tab.icon} />,
    })}
    <New x={58} y={30} slot={tab.newTag} />
  </node>,
  OpenDayActNavItem,
);

/**
 * The selected plate starts inactive and follows the plain one, while icon, name and marks come
 * after both, so selecting a gift doesn't hide them. A card is 152 wide in a list of 168, which
 * leaves 8 at either side.
 */
const giftCell = prefab(
  <node name="gift" size={CARD}>
    <ActivityGiftItem />
    <Picture frame="panel-card" size={CARD} />
    <Picture frame="panel-card-selected" size={CARD} active={false} nodeSlot={gift.selectBg} />
    <PathPicture name="icon" size={[74, 74]} y={14} slot={gift.icon} />
    <Text look="field" y={-48} maxWidth={136} slot={gift.nameLab} />
    <Picture name="tick" frame="mark-check" size={[42, 36]} y={14} nodeSlot={gift.tick} />
    <Picture name="dot" frame="red-dot" x={70} y={64} nodeSlot={gift.dot} />
    <New x={-58} y={56} slot={gift.newTag} />
  </node>,
  ActivityGiftItem,
);

/** Whoever carries the gift. Previews are twice as large as the heroes themselves. */
const Carrier = ({ i, x, scale }: { readonly i: number; readonly x: number; readonly scale: number }) => (
  <AnyFigure name={`carrier${i}`} x={x} scale={scale} slot={$.models[i]!} />
);

/**
 * Money slots are passed in the order 2, 1, 0, so the window's first place belongs to the view's
 * last entry; the view has to declare at least three, as `!` silences the check. Buy button, fetch
 * button and the stamp for a fetched gift share y -246 and would cover each other, so one at most
 * should be active. The stage's middle figure is drawn at 1.25, its neighbours at 0.85 and 130 to
 * either side.
 */
export default prefab(
  <Window name="OpenDayActivityView" money={[2, 1, 0].map((i) => $.money[i]!)}>
    <OpenDayActivityView />
    <Backdrop frame="texture/ui/bigBg/bg_open_day_1" pathSlot={$.back} />
    <node name="page" slot={$.page}>
      <Panel kind="hud" size={[176, 648]} x={-399} y={-40}>
        <List
          cell={giftCell}
          gap={12}
          size={[168, 640]}
          settings={{ selectionMode: SelectionMode.SINGLE, paddingTop: 6 }}
          slot={$.gifts}
        />
      </Panel>
      <Stage width={470} x={-33} y={-252}>
        <Carrier i={0} x={0} scale={1.25} />
        <Carrier i={1} x={-130} scale={0.85} />
        <Carrier i={2} x={130} scale={0.85} />
      </Stage>
      <PathPicture name="title" size={[260, 78]} x={-33} y={242} slot={$.titleImg} />
      <Panel kind="window" size={[410, 648]} x={454} y={-40}>
        <Text look="windowTitle" color={0xffffff} y={270} maxWidth={340} slot={$.nameLab} />
        <Divider width={330} y={228} />
        <Picture frame="lamp-glow" size={[320, 300]} y={106} opacity={170} />
        <PathPicture name="picture" size={[190, 190]} y={106} slot={$.picture} />
        <ItemCells size={[360, 92]} gap={14} y={-80} slot={$.awards} />
        <Button kind="gold" size={[300, 76]} y={-246} slot={$.buyBtn} labelSlot={button.buttonTitle} />
        <Button kind="gold" label="领取" size={[300, 76]} y={-246} slot={$.getBtn}>
          <Picture frame="red-dot" x={145} y={33} />
        </Button>
        <Stamp text="已领取" y={-246} nodeSlot={$.doneNode} />
      </Panel>
    </node>
    <node name="sides" size={[176, 0]}>
      <Widget margins={{ left: 0 }} />
      <Tabs kind="side" x={-6} y={284} tab={sideTab} slot={$.navBar} />
    </node>
  </Window>,
);
