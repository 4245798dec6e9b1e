/*
 * Draws a dialog with a lit sign and four tabs on the left, and a level, attributes and an action
 * on the right. The caller passes its own slots, so one layout serves several pages.
 */
import { ActionRow, Dialog, Divider, growthRow, Heading, LevelStep, Light, List, Picture, Struck, Tab } from '#kit';
import type { Children, Slots } from '#src/engine/prefab/tree';
import type { TrainingPage } from '#src/game/modules/mount/view/TrainingPage';

/**
 * Only places the heading: 190 - 210 + 8 = -12 is its left edge. The list and the divider have
 * their own 404.
 */
const WIDTH = 420;
/**
 * Centre of the right half; the level, list, divider and action all hang on it.
 */
const X = 190;

/** What both dialogs of trainings have. The four grades stand on the left, in the light. */
export const TrainingDialog = ({
  $,
  title,
  tabs,
  button,
  sign,
  children,
}: {
  /**
   * Slots of a page that has at least what TrainingPage has; a subclass may bring more for its
   * children.
   */
  readonly $: Slots<TrainingPage>;
  readonly title: string;
  /**
   * May be shorter than four. All four tabs are built regardless, and those without an entry get
   * an empty label.
   */
  readonly tabs: readonly string[];
  readonly button: string;
  /** What is trained, if it is always the same. */
  readonly sign?: string;
  /**
   * Placed last, in the coordinates of the dialog.
   */
  readonly children?: Children;
}) => (
  <Dialog title={title} titleSlot={$.title} size={[920, 530]} closes>
    <Light size={360} x={-160} y={-16} slot={$.light} />
    <Light size={250} x={-160} y={-16} angle={15} slot={$.innerLight} />
    <Picture name="stand" frame="pedestal" size={[190, 52]} x={-160} y={-104} />
    <Struck size={150} x={-160} y={-16} slot={$.flash}>
      <Picture name="thing" frame={sign ?? ''} size={[150, 150]} slot={$.sign} />
    </Struck>
    {[0, 1, 2, 3].map((i) => (
      <Tab kind="side" label={tabs[i] ?? ''} x={-366} y={130 - i * 84} slot={$.tabs[i]} />
    ))}
    <LevelStep size={22} x={X} y={152} slot={$.level} />
    <Heading text="属性" width={240} x={X - WIDTH / 2 + 8} y={96} />
    <List cell={growthRow} size={[404, 180]} x={X} y={-20} slot={$.attrs} />
    <Divider width={404} x={X} y={-142} />
    <ActionRow label={button} x={X} y={-206} slot={$.action} />
    {children}
  </Dialog>
);
