/*
 * Lays out the window in which a collectible is raised, by stars on one page and by levels on the
 * other. The collectible stays at the left, while both pages share the spot at x 169 and differ in
 * which is active. Tabs, dots and pages are paired by index: 0 is stars and starts active, 1 is
 * levels and starts inactive, so a change of order has to be made in all of them.
 */
import {
  ActionRow,
  Bar,
  Dialog,
  Divider,
  GrowthArrow,
  GrowthRow,
  Heading,
  LevelStep,
  List,
  Panel,
  Stars,
  Tab,
  Text,
} from '#kit';
import { prefab, slots } from '#src/engine/prefab/prefab';
import { CollectionUpView } from '#src/game/modules/collection/view/CollectionUpView';
import { AttrHaveNextCell } from '#src/game/modules/commonComp/attributes/AttrHaveNextCell';
import { Face, Tiers } from './collectible';

const $ = slots(CollectionUpView);
/**
 * The panel is 614 wide, so 580 leaves 17 free on both sides. Headings start at -INSIDE / 2 =
 * -290, flush with the left edge of the lists.
 */
const INSIDE = 580;
/**
 * Both attribute lists use this one cell, so its width has to stay that of the lists.
 */
const growth = prefab(<GrowthRow width={INSIDE} />, AttrHaveNextCell);

export default prefab(
  <node name="collectionUpView" size={[1366, 768]}>
    <CollectionUpView />
    <Dialog size={[996, 646]} titleSlot={$.titleLab} closes>
      <Face x={-325} y={0} slot={$.face} flashSlot={$.flash} />
      <node name="pieces" x={-325} y={-130} slot={$.track}>
        <Bar color="blue" width={240} slot={$.pb} barSlot={$.bar} textSlot={$.lblProgress} />
      </node>
      {['升星', '升级'].map((label, i) => (
        <Tab label={label} x={-69 + 128 * i} y={234} slot={$.tabs[i]} dotSlot={$.dots[i]} />
      ))}
      <Panel kind="window" size={[614, 364]} x={169} y={28} />
      <node name="node1" x={169} slot={$.pages[0]}>
        <Stars size={40} x={-128} y={172} slot={$.nowStar} />
        <GrowthArrow size={32} y={172} nodeSlot={$.nextImg} />
        <Stars size={40} x={132} y={172} slot={$.nextStar} />
        <Heading text="属性" x={-INSIDE / 2} y={122} />
        <List size={[INSIDE, 84]} y={58} cell={growth} gap={8} slot={$.attrList} />
        <Heading text="星级属性" x={-INSIDE / 2} y={-24} />
        <Tiers y={-94} slot={$.starList} />
        <Divider width={596} y={-178} />
        <Text text="消耗材料" look="small" color="note" x={-298} y={-206} anchor={[0, 0.5]} nodeSlot={$.starCost} />
        <ActionRow label="升星" width={596} y={-262} slot={$.starAction} />
      </node>
      <node name="node2" x={169} active={false} slot={$.pages[1]}>
        <LevelStep size={46} y={158} slot={$.level} />
        <Heading text="属性" x={-INSIDE / 2} y={104} />
        <List size={[INSIDE, 176]} y={-6} cell={growth} gap={8} slot={$.attrLvList} />
        <Text text="消耗" look="small" color="note" x={-298} y={-222} anchor={[0, 0.5]} nodeSlot={$.levelCost} />
        <ActionRow label="升级" isPriced width={596} y={-270} slot={$.levelAction} />
      </node>
    </Dialog>
  </node>,
);
