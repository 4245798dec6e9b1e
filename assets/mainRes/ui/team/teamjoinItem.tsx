/*
 * Lays out one team in the join list: the captain's head, name and emblem, three places for
 * members, the target with its level range, and the apply button. TeamJoinItem receives the
 * changing parts through slots. Target picture and target label share one spot, and the label
 * comes later, so it lies on top.
 */
import { Badge, Button, Head, PathPicture, Picture, Text } from '#kit';
import { prefab, slots } from '#src/engine/prefab/prefab';
import { TeamJoinItem } from '#src/game/modules/team/view/TeamJoinItem';

const $ = slots(TeamJoinItem);
const SIZE = [742, 104] as const;
/**
 * Anchors a text at its left edge, so it grows to the right from its x.
 */
const LEFT = [0, 0.5] as const;
/**
 * Places are 60 apart, at -88, -28 and 32, which leaves 6 between them. In each, the free picture
 * comes before the head, so a shown head covers it.
 */
const PLACE = 54;

export default prefab(
  <Picture frame="row" size={SIZE}>
    <TeamJoinItem />
    <Head size={72} x={-322} slot={$.captain} />
    <Text look="itemName" color="name" x={-274} y={20} anchor={LEFT} maxWidth={150} slot={$.nameLab} />
    <Badge size={40} x={-246} y={-18} slot={$.emblem} />
    {[0, 1, 2].map((i) => (
      <node x={-88 + i * 60}>
        <Picture name="free" frame="skill-shade" size={[PLACE, PLACE]} nodeSlot={$.free[i]}>
          <Text text="空" look="tiny" color="note" />
        </Picture>
        <Head size={PLACE} slot={$.members[i]} />
      </node>
    ))}
    <PathPicture size={[142, 44]} x={154} y={16} slot={$.target} />
    <Text look="title" x={154} y={16} maxWidth={150} slot={$.targetLab} />
    <node name="levels" x={154} y={-20}>
      <Text look="small" color="note" x={-4} anchor={[1, 0.5]} slot={$.levelLab} />
      <Text look="small" x={2} anchor={LEFT} slot={$.rangeLab} />
    </node>
    <Button label="申请" size={[122, 50]} x={294} slot={$.btnApply} labelSlot={$.applyLab} />
  </Picture>,
  TeamJoinItem,
);
