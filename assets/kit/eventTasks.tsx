/*
 * Lays out a window of daily tasks: the caller's component, then a dialog with a list of task rows
 * and a note below it.
 */
import { prefab, slots } from '#src/engine/prefab/prefab';
import type { Children } from '#src/engine/prefab/tree';
import { EventTaskRow, EventTasksView } from '#src/game/modules/commonComp/rewards/EventTasks';
import { Text } from './basics';
import { Dialog } from './dialogs';
import { List } from './lists';
import { TierRow } from './offers';

/**
 * Slots of the base class, so the component given as a child must extend it for the list to reach
 * its field.
 */
const $ = slots(EventTasksView);

const taskRow = prefab(
  <TierRow name="task" size={[900, 98]} cellSize={70} cells={3} wordsWidth={330}>
    <EventTaskRow />
  </TierRow>,
  EventTaskRow,
);

/** The daily tasks of a feast. Its first child is its component, which extends `EventTasksView`. */
export const EventTasks = ({
  name,
  title,
  note,
  children,
}: {
  readonly name: string;
  readonly title: string;
  readonly note: string;
  /**
   * Placed before the dialog, directly on the root.
   */
  readonly children?: Children;
}) => (
  <node name={name} size={[1366, 768]}>
    {children}
    <Dialog size={[976, 676]} title={title} closes>
      <List cell={taskRow} size={[900, 522]} y={6} slot={$.list} />
      <Text text={note} look="small" color="note" y={-302} />
    </Dialog>
  </node>
);
