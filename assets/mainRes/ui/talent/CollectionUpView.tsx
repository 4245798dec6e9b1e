import {
  ActionRow,
  Dialog,
  Divider,
  GrowthArrow,
  GrowthRow,
  Heading,
  List,
  Panel,
  Picture,
  Stars,
  Tab,
  Text,
} from '#kit';
import { prefab, slots } from '#src/engine/prefab/prefab';
import { CollectionUpView } from '#src/game/modules/collection/view/CollectionUpView';
import { AttrHaveNextCell } from '#src/game/modules/commonComp/AttrHaveNextCell';
import { Flash } from '#src/game/modules/commonComp/Flash';
import { BigLevel } from '../equipstrengthen/parts';
import { Face, Tiers } from './collectible';

const $ = slots(CollectionUpView);
const INSIDE = 580;
const growth = prefab(<GrowthRow width={INSIDE} />, AttrHaveNextCell);

export default prefab(
  <node name="collectionUpView" size={[1366, 768]}>
    <CollectionUpView />
    <Dialog size={[996, 646]} titleSlot={$.titleLab} closes>
      <Face x={-325} y={0} slot={$.face} />
      <Picture name="flash" frame="lamp-glow" size={[360, 360]} x={-325} y={100} active={false}>
        <Flash growth={1.4} slot={$.flash} />
      </Picture>
      {['升星', '升级'].map((label, i) => (
        <Tab label={label} x={-69 + 128 * i} y={234} slot={$.tabs[i]} />
      ))}
      {[0, 1].map((i) => (
        <Picture frame="red-dot" x={-13 + 128 * i} y={256} active={false} nodeSlot={$.dots[i]} />
      ))}
      <Panel kind="window" size={[614, 364]} x={169} y={28} />
      <node name="node1" x={169} slot={$.nodes[0]}>
        <Stars size={36} x={-128} y={172} slot={$.nowStar} />
        <GrowthArrow size={32} y={172} nodeSlot={$.nextImg} />
        <Stars size={36} x={132} y={172} slot={$.nextStar} />
        <Heading text="属性" x={-INSIDE / 2} y={122} />
        <List size={[INSIDE, 84]} y={58} cell={growth} gap={8} slot={$.attrList} />
        <Heading text="星级属性" x={-INSIDE / 2} y={-24} />
        <Tiers y={-94} slot={$.starList} />
        <Divider width={596} y={-178} />
        <Text text="消耗材料" look="small" color="note" x={-298} y={-206} anchor={[0, 0.5]} />
        <ActionRow label="升星" width={596} y={-262} slot={$.action} />
      </node>
      <node name="node2" x={169} active={false} slot={$.nodes[1]}>
        <BigLevel y={158} slot={$.level} />
        <Heading text="属性" x={-INSIDE / 2} y={104} />
        <List size={[INSIDE, 176]} y={-6} cell={growth} gap={8} slot={$.attrLvList} />
        <ActionRow label="升级" prices={2} width={596} y={-270} slot={$.levelAction} />
      </node>
    </Dialog>
  </node>,
);
