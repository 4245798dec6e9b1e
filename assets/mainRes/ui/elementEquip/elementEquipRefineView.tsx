/*
 * Lays out the refining dialog: six powers to choose from at the left, and the chosen one's level,
 * attributes and cost at the right. The powers are ElementRefineItem components placed in the
 * view's items by index, and the panel beside them is filled by the view itself. The cost title
 * has a slot of its own, so it can be hidden apart from the list above it.
 */
import {
  ActionRow,
  Dialog,
  growthRow,
  Heading,
  LevelStep,
  List,
  Panel,
  PathPicture,
  Picture,
  type Place,
  Text,
} from '#kit';
import { Label } from '#src/engine/components/Label';
import { prefab, slots } from '#src/engine/prefab/prefab';
import type { SlotsOf } from '#src/engine/prefab/tree';
import { UIButton } from '#src/game/component/buttons/UIButton';
import { QualityLabel } from '#src/game/component/texts/QualityLabel';
import { ElementEquipRefineView } from '#src/game/modules/elementEquip/view/ElementEquipRefineView';
import { ElementRefineItem } from '#src/game/modules/elementEquip/view/ElementRefineItem';

const $ = slots(ElementEquipRefineView);
/**
 * One set of slots serves all six powers; the slot prop of Power is what puts each component in
 * its own entry of the view.
 */
const item = slots(ElementRefineItem);

/**
 * Entries stand 238 apart across and 150 down, so this size leaves gaps of 10 and 18. The button,
 * the card and its selected rim cover the same area.
 */
const ENTRY = [228, 132] as const;
/**
 * Width of the contents of the right panel, which is 40 wider and so keeps 20 free at either side.
 * Headings start at its left edge, -202.
 */
const INSIDE = 404;

const Power = ({ slot, ...place }: Omit<Place, 'size'> & { readonly slot: SlotsOf<ElementRefineItem> }) => (
  <node {...place} size={ENTRY}>
    <ElementRefineItem slot={slot} />
    <UIButton slot={item.btn} />
    <Picture frame="panel-card" size={ENTRY} />
    <Picture frame="panel-card-selected" size={ENTRY} active={false} nodeSlot={item.selected} />
    <PathPicture size={[84, 84]} x={-60} slot={item.icon} />
    <node x={-8} y={16} anchor={[0, 0.5]}>
      <Label style={{ size: 22, outline: [2, 0x151517] }} maxWidth={112} />
      <QualityLabel slot={item.nameLab} />
    </node>
    <Text look="field" x={-8} y={-18} anchor={[0, 0.5]} slot={item.levelLab} />
  </node>
);

/**
 * Powers fill two columns row by row: an odd index goes right, and each pair moves down by 150.
 * Index 3, for example, lands at x 119 and y 0. The view's items must follow that order.
 */
export default prefab(
  <node name="elementEquipRefineView" size={[1366, 768]}>
    <ElementEquipRefineView />
    <Dialog size={[1000, 590]} title="元素淬炼" closes>
      <node name="powers" x={-240} y={-30}>
        {Array.from({ length: 6 }, (_, i) => (
          <Power x={i % 2 ? 119 : -119} y={150 - Math.floor(i / 2) * 150} slot={$.items[i]!} />
        ))}
      </node>
      <Panel kind="well" size={[INSIDE + 40, 476]} x={250} y={-30}>
        <node y={200}>
          <Label style={{ size: 28, face: 'title', outline: [2.5, 0x23110c] }} maxWidth={300} />
          <QualityLabel slot={$.nameLab} />
        </node>
        <LevelStep size={46} y={142} slot={$.level} />
        <Heading text="属性" width={260} x={-INSIDE / 2} y={90} />
        <List size={[INSIDE, 126]} y={4} cell={growthRow} slot={$.attrs} />
        <Heading text="消耗" width={260} x={-INSIDE / 2} y={-92} nodeSlot={$.costTitle} />
        <ActionRow label="淬炼" width={INSIDE} y={-172} slot={$.action} />
      </Panel>
    </Dialog>
  </node>,
);
