/*
 * Lays out the result of raising many skills at once: a band with a title and a single row of
 * skills, each with its old and new level.
 */
import { GrowthArrow, List, OpenBand, Skill, Text } from '#kit';
import { prefab, slots } from '#src/engine/prefab/prefab';
import { HorizontalAlignment } from '#src/framework/game/VirtualList/VirtualListTypes';
import { OneKeyUpSkillView, upSkillItem } from '#src/game/modules/skill/view/OneKeyUpSkillView';

const $ = slots(OneKeyUpSkillView);
const item = slots(upSkillItem);
/**
 * JSX takes a tag with a small first letter for a built-in element, so the class needs a
 * capitalised name here.
 */
const UpSkillItem = upSkillItem;

/**
 * The old level ends at -16 and the new one starts at 16, so longer numbers grow away from the
 * arrow.
 */
const cell = prefab(
  <node name="itemCell" size={[170, 230]}>
    <UpSkillItem />
    <Skill look="body" size={112} y={52} slot={item.card} />
    <Text name="level" look="fieldSmall" color="name" x={50} y={10} anchor={[1, 0.5]} slot={item.LvLab} />
    <Text look="small" x={-16} y={-88} anchor={[1, 0.5]} slot={item.oldLv} />
    <GrowthArrow size={18} y={-88} />
    <Text look="small" color="gain" x={16} y={-88} anchor={[0, 0.5]} slot={item.newLv} />
  </node>,
  upSkillItem,
);

/**
 * Centred, so that a few skills don't stick to the left.
 */
export default prefab(
  <node name="OneKeyUpSkillView" size={[1366, 768]}>
    <OneKeyUpSkillView />
    <OpenBand top={144} height={350} titleSlot={$.titleLab} light="title" />
    <List
      size={[1060, 240]}
      y={-40}
      rows={1}
      cell={cell}
      settings={{ horizontalAlignment: HorizontalAlignment.CENTER }}
      slot={$.list}
    />
  </node>,
);
