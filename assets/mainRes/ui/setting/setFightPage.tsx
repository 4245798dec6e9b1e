/*
 * Lays out the combat settings page: a switch for target priority, the current order of targets,
 * and three conditions to choose from. The order is not spelled out in the tree. SetFightPage
 * receives sortItem as the prefab for its rows, and an empty node with a column layout is ready to
 * hold them.
 */
import { Choice, IconButton, Picture, Switch, Text } from '#kit';
import { Layout } from '#src/engine/components/Layout';
import { prefab, slots } from '#src/engine/prefab/prefab';
import { SetFightPage } from '#src/game/modules/setting/view/SetFightPage';
import { SetFightSortItem } from '#src/game/modules/setting/view/SetFightSortItem';
import { Group, LEFT, Row, WIDTH } from './parts';

const $ = slots(SetFightPage);
/**
 * Slots of one row in the order list, used only inside sortItem.
 */
const item = slots(SetFightSortItem);

/**
 * Each label is paired with its toggle; as const keeps the pairs as tuples, so that destructuring
 * them below gives a string and a slot.
 */
const CONDITIONS = [
  ['距离最近', $.toggle1],
  ['绝对血量最低', $.toggle2],
  ['百分比血量最低', $.toggle3],
] as const;

const sortItem = prefab(
  <node name="sortItem" size={[WIDTH, 58]}>
    <SetFightSortItem />
    <Picture frame="row" size={[WIDTH, 58]} />
    <Picture frame="badge-level" size={[38, 38]} x={LEFT + 38} />
    <Text look="itemName" color="name" x={LEFT + 38} slot={item.numLab} />
    <Text look="tab" color="name" x={LEFT + 74} anchor={[0, 0.5]} maxWidth={680} slot={item.nameLab} />
    <IconButton frame="button-next" size={[44, 44]} angle={90} x={-LEFT - 44} slot={item.arrBtn} />
  </node>,
);

/**
 * The order node is anchored at its top edge, so rows run down from y 70. Its height of 190 holds
 * three rows of 58 with two gaps of 6, 186 in all; a fourth would run into the group below.
 */
export default prefab(
  <node name="setFightPage">
    <SetFightPage randItem={sortItem} />
    <Group text="优先攻击目标" y={191} help={$.helpBtn0} />
    <Row text="优先攻击" y={136}>
      <Switch x={LEFT + 188} slot={$.targetSortSwitch} />
    </Row>
    <Text text="当前排序" look="small" color="note" x={LEFT + 4} y={88} anchor={[0, 0.5]} />
    <node name="order" size={[WIDTH, 190]} y={70} anchor={[0.5, 1]} slot={$.layout}>
      <Layout kind="column" gapY={6} />
    </node>
    <Group text="优先攻击条件" y={-162} help={$.helpBtn1} />
    <Row y={-216}>
      {CONDITIONS.map(([label, slot], i) => (
        <Choice label={label} width={280} x={LEFT + 20 + i * 292} slot={slot} />
      ))}
    </Row>
  </node>,
);
