import { Crest, FILL, growthRow, LevelStep, List, Picture, Rich } from '#kit';
import { Widget } from '#src/engine/components/Widget';
import { prefab, slots } from '#src/engine/prefab/prefab';
import { GodGearStateTips } from '#src/game/modules/godGear/view/GodGearStateTips';
import { Part, SuitSkill } from './parts';

const $ = slots(GodGearStateTips);

export default prefab(
  <node name="GodGearStateTips" size={[1366, 768]}>
    <GodGearStateTips showMask maskOpacity={217} canClickBgClose showAnimation />
    <Widget margins={FILL} />
    <Picture frame="lamp-rays" size={[620, 620]} y={150} opacity={140} />
    <Crest y={262} slot={$.title} />
    <node name="gains" slot={$.gains}>
      <Part size={120} y={150} slot={$.part} />
      <LevelStep y={46} slot={$.level} />
      <List cell={growthRow} size={[404, 180]} y={-80} slot={$.attrs} />
    </node>
    <SuitSkill width={540} x={-220} y={60} slot={$.skill} />
    <Rich align="center" y={-220} slot={$.hint} />
  </node>,
);
