/*
 * Builds the element equipment window: a hero between two columns of worn pieces at the left, and
 * the bag with its filter and actions at the right. ElementEquipView holds each worn place by
 * index and the rest through single slots. A worn place is an ElementPlace, which in turn gets its
 * flash, cell and strength label. Red dots on the strengthen and combine buttons start hidden and
 * are turned on through the view's slots.
 */
import {
  ActionRow,
  Button,
  DropDown,
  EquipmentCell,
  IconButton,
  Panel,
  Picture,
  type Place,
  Stage,
  Tabs,
  Text,
  Window,
} from '#kit';
import { Widget } from '#src/engine/components/Widget';
import { prefab, slots } from '#src/engine/prefab/prefab';
import type { SlotsOf } from '#src/engine/prefab/tree';
import { HeroCom } from '#src/game/modules/commonComp/heroes/HeroCom';
import { HeroRoom } from '#src/game/modules/commonComp/heroes/HeroRoom';
import { Flash } from '#src/game/modules/commonComp/lights/Flash';
import { ElementEquipView } from '#src/game/modules/elementEquip/view/ElementEquipView';
import { ElementPlace } from '#src/game/modules/equipment/elements/ElementPlace';
import { Pieces } from './pieces';

const $ = slots(ElementEquipView);
/**
 * Joins the parts of a worn piece to its ElementPlace; the caller's slot then joins that component
 * to the view.
 */
const place = slots(ElementPlace);

/**
 * Side of a worn piece. Rows are 88 apart, which leaves 12 between pieces, and the strength label
 * is placed from this size, 6 in from the right edge.
 */
const CELL = 76;
/**
 * Centres of the two columns. Halfway between them is -177, where the stage and the 快速强化 button
 * stand, with the two round buttons 154 to either side. Moving a column means moving these as
 * well.
 */
const [LEFT, RIGHT] = [-429, 75];
/**
 * Pieces in a column. The first seven indices go left and the next seven right: index 9 is row 2
 * of the right column, at y 226 - 2 * 88 = 50. The last row is at -302.
 */
const ROWS = 7;

/**
 * The slot is taken out of the props because it belongs to the component; what remains is the
 * position, which goes to the node.
 */
const WornPiece = ({ slot, ...at }: Omit<Place, 'size'> & { readonly slot: SlotsOf<ElementPlace> }) => (
  <node {...at} size={[CELL, CELL]}>
    <ElementPlace slot={slot} />
    <Flash slot={place.flash} />
    <EquipmentCell size={CELL} slot={place.cell} />
    <Text look="fieldSmall" color="note" x={CELL / 2 - 6} y={13 - CELL / 2} anchor={[1, 0.5]} slot={place.strongLab} />
  </node>
);

/**
 * The hero's room gets its limits from HeroRoom beside the model, not from the columns' numbers.
 * The 一键装备 action asks for no price places, since prices is 0. The filter and the grid share the
 * panel, and the node for the tabs is held to the left edge of the screen by its widget.
 */
export default prefab(
  <Window
    name="elementEquipView"
    money={[$.money]}
    backdropSlot={$.backdrop}
    backdrop="texture/ui/bigBg/bg_yszl_big_001"
  >
    <ElementEquipView />
    <Stage x={-177} y={-189} width={314} lightSlot={$.light}>
      <HeroRoom left={206} right={206} aside={80} />
      <node name="hero" y={4} scale={2.1}>
        <HeroCom slot={$.heroCom} />
      </node>
    </Stage>
    {Array.from({ length: 2 * ROWS }, (_, i) => (
      <WornPiece x={i < ROWS ? LEFT : RIGHT} y={226 - (i % ROWS) * 88} slot={$.places[i]!} />
    ))}
    <IconButton
      frame="button-round"
      icon="func-element"
      label="元素套装"
      size={[60, 60]}
      x={-331}
      y={-306}
      slot={$.btnSuit}
    />
    <Button name="btnStrong" label="快速强化" size={[186, 54]} x={-177} y={-320} slot={$.btnStrong}>
      <Picture frame="red-dot" x={88} y={22} active={false} nodeSlot={$.strongRed} />
    </Button>
    <IconButton
      frame="button-round"
      icon="func-power"
      label="元素淬炼"
      size={[60, 60]}
      x={-23}
      y={-306}
      slot={$.btnRefine}
    />
    <Panel kind="window" size={[512, 640]} x={403} y={-40}>
      <Pieces size={[484, 496]} y={6} columns={5} slot={$.grid} />
      <Button name="btnRecycle" label="元素回收" size={[148, 54]} x={-167} y={-278} slot={$.btnRecycle} />
      <Button name="btnCombine" label="快速合成" size={[148, 54]} x={-6} y={-278} slot={$.btnCombine}>
        <Picture frame="red-dot" x={70} y={22} active={false} nodeSlot={$.combineRed} />
      </Button>
      <ActionRow label="一键装备" prices={0} width={160} x={161} y={-278} slot={$.wear} />
      <DropDown label="装备部位" width={250} rows={9} x={-115} y={282} slot={$.kinds} />
    </Panel>
    <node name="sides" size={[176, 0]}>
      <Widget margins={{ left: 0 }} />
      <Tabs kind="side" x={-6} y={284} slot={$.tabs} />
    </node>
  </Window>,
);
