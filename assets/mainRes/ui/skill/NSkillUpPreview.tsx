/*
 * Lays out the notice that the draw level has risen: the old level, an arrow and the new level in
 * one row at y 90, and below it a list of `risenRow` cells for what changed.
 */
import { GrowthArrow, List, OpenBand, Text } from '#kit';
import { prefab, slots } from '#src/engine/prefab/prefab';
import { NSkillUpPreview } from '#src/game/modules/draw/view/NSkillBookPreview';
import { risenRow } from './odds';

const $ = slots(NSkillUpPreview);

export default prefab(
  <node name="NSkillUpPreview" size={[1366, 768]}>
    <NSkillUpPreview />
    <OpenBand top={150} height={400} title="升级成功" light="title" />
    <Text text="领悟等级" look="itemName" x={-230} y={90} anchor={[0, 0.5]} />
    <Text look="itemName" color="name" x={80} y={90} slot={$.nowLv} />
    <GrowthArrow x={140} y={90} />
    <Text look="itemName" color="gain" x={200} y={90} slot={$.nextLv} />
    <List size={[500, 280]} y={-80} cell={risenRow} slot={$.list} />
  </node>,
);
