/*
 * Lays out an NPC that can be talked to: shadow, model holder, name, question and exclamation
 * marks, a tip panel above and two buttons. The tree holds no logic; it hands its parts to TaskNpc
 * and NpcControlComponent through slots. Parts without a slot carry a name at most, so code that
 * wants them has to find them in the tree.
 */
import { PathPicture, Picture, Text } from '#kit';
import { Layout } from '#src/engine/components/Layout';
import { prefab, slots } from '#src/engine/prefab/prefab';
import { UIButton } from '#src/game/component/buttons/UIButton';
import { NpcControlComponent } from '#src/game/unit/npc/NpcControlComponent';
import { NpcFlagComponent } from '#src/game/unit/npc/NpcFlagComponent';
import { TaskNpc } from '#src/game/unit/npc/TaskNpc';

/**
 * The model holder is the one TaskNpc field bound here.
 */
const $ = slots(TaskNpc);
/**
 * Filled from inside base_control: both buttons, the icon, the label and the guide ring.
 */
const panel = slots(NpcControlComponent);

/**
 * Shared by both buttons and their frames. Centred at y 34 and -34, they span 6 to 62 and -62 to
 * -6, which leaves a gap of 12 within the 130 of the content node.
 */
const BUTTON = [200, 56] as const;

/**
 * The tip panel, its Item, the talk button and the guide ring start inactive, so they stay unseen
 * until code turns them on.
 */
export default prefab(
  <node name="task_npc">
    <TaskNpc />
    <Picture name="dizuo" frame="mapThing/shadow" size={[92, 34]} />
    <node name="conModel" slot={$.conModel} />
    <Text name="labBuildName" look="field" color="level" y={14} />
    <node name="talkFlag">
      <Picture name="flagIcon" frame="button-round-gold" size={[44, 44]}>
        <Text text="?" look="heading" color="name" />
      </Picture>
      <Picture name="flagIcon2" frame="button-round-gold" size={[44, 44]}>
        <Text text="!" look="heading" color="name" />
      </Picture>
    </node>
    <node name="base_flag" anchor={[0.5, 0]} size={[150, 220]} y={270} active={false}>
      <NpcFlagComponent />
      <Picture name="bg" frame="panel-tip" size={[150, 220]} anchor={[0.5, 0]}>
        <node name="content" size={[150, 220]} anchor={[0.5, 0]}>
          <Layout kind="column" padding={[110, 0, 110, 0]} />
        </node>
        <node name="Item" size={[120, 100]} active={false}>
          <PathPicture name="spIcon" size={[72, 72]} y={10} />
          <Text name="labNum" look="field" color="name" y={-34} />
        </node>
      </Picture>
    </node>
    <node name="base_control" size={[200, 130]}>
      <NpcControlComponent />
      <node name="bg" size={[200, 130]}>
        <node name="content" size={[200, 130]}>
          <node name="Item" size={BUTTON} y={34}>
            <UIButton slot={panel.functionButton} />
            <Picture frame="button-plain" size={BUTTON} />
            <PathPicture size={[36, 36]} x={-66} slot={panel.spIcon} />
            <Text name="labName" look="field" color="name" x={16} maxWidth={130} slot={panel.labName} />
          </node>
          <node name="talkItem" size={BUTTON} y={-34} active={false}>
            <UIButton slot={panel.talkButton} />
            <Picture frame="button-gold" size={BUTTON} />
            <Picture frame="func-chat" size={[36, 36]} x={-66} />
            <Text text="对话" look="field" color="name" x={16} />
          </node>
        </node>
        <Picture name="yindao_01" frame="guide-ring" size={[96, 96]} y={-34} active={false} nodeSlot={panel.guide} />
      </node>
    </node>
  </node>,
);
