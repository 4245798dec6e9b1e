import { IconButton, PathPicture, Picture, Text } from '#kit';
import { prefab, slots } from '#src/engine/prefab/prefab';
import { UIButton } from '#src/game/component/UIButton';
import { NpcControlComponent } from '#src/game/unit/npc/NpcControlComponent';
import { TaskNpc } from '#src/game/unit/npc/TaskNpc';

const $ = slots(TaskNpc);
const panel = slots(NpcControlComponent);

export default prefab(
  <node name="task_npc">
    <TaskNpc />
    <Picture name="dizuo" frame="mapThing/shadow" size={[92, 34]} />
    <node name="conModel" slot={$.conModel} />
    <node name="labBuildName" y={26}>
      <Text name="label" look="field" color="level" />
    </node>
    <node name="talkFlag">
      <Picture name="flagIcon" frame="button-round-gold" size={[38, 38]}>
        <Text text="?" look="field" color="name" />
      </Picture>
      <Picture name="flagIcon2" frame="button-round-gold" size={[38, 38]}>
        <Text text="!" look="field" color="name" />
      </Picture>
    </node>
    <node name="base_control" size={[220, 150]}>
      <NpcControlComponent />
      <node name="Item" size={[208, 56]} y={34}>
        <UIButton slot={panel.functionButton} />
        <Picture frame="button-plain" size={[208, 56]} />
        <PathPicture size={[36, 36]} x={-72} slot={panel.spIcon} />
        <Text look="field" color="name" x={16} maxWidth={140} slot={panel.labName} />
      </node>
      <IconButton frame="button-round-gold" size={[60, 60]} label="对话" y={-34} slot={panel.talkButton} />
      <Picture frame="guide-ring" size={[86, 86]} y={-34} nodeSlot={panel.guide} />
    </node>
  </node>,
);
