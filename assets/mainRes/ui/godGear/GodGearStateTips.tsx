/*
 * Builds the screen that shows what a change of a part brought. An open band carries the title,
 * and over it lie the part with its level and attributes, a suit skill, and a hint line below.
 */
import { FILL, growthRow, LevelStep, List, OpenBand, Rich } from '#kit';
import { Layout } from '#src/engine/components/Layout';
import { Widget } from '#src/engine/components/Widget';
import { prefab, slots } from '#src/engine/prefab/prefab';
import { GodGearStateTips } from '#src/game/modules/godGear/view/GodGearStateTips';
import { Part, SuitSkill, SuitSkillIcon } from './parts';

/**
 * `gains` ties the part, level and attributes as one group, while `skill` is tied on its own. Both
 * use the same area: the attribute list spans y -186 to -6, and the skill stands at -50.
 */
const $ = slots(GodGearStateTips);

/**
 * The hint row starts with width 0 and leaves its width to the Layout, so picture and text are
 * spaced by 12 whatever the length of the text.
 */
export default prefab(
  <node name="GodGearStateTips" size={[1366, 768]}>
    <GodGearStateTips showMask maskOpacity={217} canClickBgClose showAnimation />
    <Widget margins={FILL} />
    <OpenBand top={90} height={350} titleSlot={$.title} light="title" />
    <node name="gains" slot={$.gains}>
      <Part size={150} y={206} slot={$.part} />
      <LevelStep y={32} slot={$.level} />
      <List cell={growthRow} size={[404, 180]} y={-96} slot={$.attrs} />
    </node>
    <SuitSkill width={540} x={-220} y={-50} slot={$.skill} />
    <node name="hint" size={[0, 56]} y={-220}>
      <Layout kind="row" resize="container" gapX={12} />
      <SuitSkillIcon size={56} slot={$.hintIcon} nodeSlot={$.hintPicture} />
      <Rich outline="black" slot={$.hint} />
    </node>
  </node>,
);
