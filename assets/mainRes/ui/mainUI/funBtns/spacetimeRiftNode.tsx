import { Text } from '#kit';
import { prefab, slots } from '#src/engine/prefab/prefab';
import { SpacetimeRiftNode } from '#src/game/modules/main/view/menu/panels/SpacetimeRiftNode';
import { EDGE, Line } from './Line';

const $ = slots(SpacetimeRiftNode);

export default prefab(
  <node name="spacetimeRiftNode">
    <SpacetimeRiftNode />
    <Text text="今日领奖次数:" look="fieldSmall" color="note" x={EDGE} y={12} anchor={[1, 0.5]} />
    <Line y={-12} slot={$.rewLab} />
  </node>,
);
