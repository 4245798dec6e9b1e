/*
 * Lays out the tracker with its two tabs, one for tasks and one for the team. The tasks lie in a
 * scroll view as a column of three sections, of which the first holds the main and emblem tasks
 * from the start and the others are empty. The limited and urgent entries come in as prefabs
 * through the properties of TaskCom. The team panel takes the same area and starts inactive.
 */
import { Panel, Tab } from '#kit';
import { Layout } from '#src/engine/components/Layout';
import { Mask } from '#src/engine/components/Mask';
import { ScrollView } from '#src/engine/components/ScrollView';
import { TouchBlock } from '#src/engine/components/TouchBlock';
import { Widget } from '#src/engine/components/Widget';
import { prefab, slots } from '#src/engine/prefab/prefab';
import type { Children } from '#src/engine/prefab/tree';
import { TaskCom } from '#src/game/modules/task/view/TaskCom';
import { emblemTask, limitedTask, mainTask, urgentTask, WIDTH } from './entries';
import { TeamPanel } from './member';

const $ = slots(TaskCom);
/**
 * The content node fills two slots, one of TaskCom and this one, because the scroll view has to
 * know what it moves.
 */
const scroll = slots(ScrollView);

/**
 * Leaves 4 on both sides of the entries.
 */
const PANEL = WIDTH + 8;
const UPPER = [0.5, 1] as const;

/**
 * A section starts inactive with height 0, and its Layout resizes it to fit the column of its
 * children. The content node does the same one level up, so the heights add up from the entries to
 * the whole list.
 */
const Section = ({ name, slot, children }: { name: string; slot: typeof $.zeroNode; children?: Children }) => (
  <node name={name} size={[WIDTH, 0]} anchor={UPPER} active={false} slot={slot}>
    <Layout kind="column" resize="container" />
    {children}
  </node>
);

/** Below the hero's plate. Its place is the middle of its upper edge. */
export default prefab(
  <node name="taskCom" size={[PANEL, 0]} anchor={UPPER}>
    <Widget margins={{ left: 12, top: 150 }} />
    <TaskCom LimitActTaskPrefab={limitedTask} sparkTaskPrefab={urgentTask} />
    <Panel name="panel" kind="hud" size={[PANEL, 116]} anchor={UPPER} nodeSlot={$.panel}>
      <TouchBlock />
    </Panel>
    <node name="tabs" y={-26}>
      <Tab label="任务" size={[112, 38]} x={-58} slot={$.taskBtn} />
      <Tab label="队伍" size={[112, 38]} x={58} slot={$.teamBtn} />
    </node>
    <node name="sv" size={[WIDTH, 60]} anchor={UPPER} y={-52} slot={$.taskNode}>
      <ScrollView />
      <node name="view" size={[WIDTH, 60]} anchor={UPPER}>
        <Mask slot={$.viewMask} />
        <node name="content" size={[WIDTH, 60]} anchor={UPPER} slot={[$.content, scroll.content]}>
          <Layout kind="column" resize="container" />
          <Section name="zero" slot={$.zeroNode} />
          <Section name="first" slot={$.firstNode}>
            {mainTask}
            {emblemTask}
          </Section>
          <Section name="second" slot={$.secondNode} />
        </node>
      </node>
    </node>
    <TeamPanel y={-54} active={false} slot={$.team} />
  </node>,
);
