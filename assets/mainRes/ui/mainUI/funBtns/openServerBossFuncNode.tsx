/*
 * Sets up one menu entry whose single line of text, centred at height 0, is filled by the
 * component through actLab.
 */
import { prefab, slots } from '#src/engine/prefab/prefab';
import { OpenServerBossFuncNode } from '#src/game/modules/main/view/menu/panels/OpenServerBossFuncNode';
import { Line } from './Line';

const $ = slots(OpenServerBossFuncNode);

export default prefab(
  <node name="openServerBossFuncNode">
    <OpenServerBossFuncNode />
    <Line y={0} slot={$.actLab} />
  </node>,
);
