/*
 * Builds a masked row that scrolls sideways. The content node is anchored at its left edge, so a
 * row that gets longer grows to the right.
 */
import { Mask } from '#src/engine/components/Mask';
import { ScrollView } from '#src/engine/components/ScrollView';
import type { Node } from '#src/engine/node/Node';
import { slots } from '#src/engine/prefab/prefab';
import type { Children, SlotsOf } from '#src/engine/prefab/tree';

const scroll = slots(ScrollView);

/** A row of things that may be longer than its place. */
export const SideScroll = ({
  size,
  y,
  content,
  children,
}: {
  readonly size: readonly [width: number, height: number];
  readonly y: number;
  /**
   * The caller's slots for the very node the ScrollView moves. Both go into one flat list, so
   * either may be a single slot or several.
   */
  readonly content: SlotsOf<Node>;
  /** The layout of the row. */
  readonly children: Children;
}) => (
  <node name="scroll" size={size} y={y}>
    <ScrollView horizontal vertical={false} />
    <node name="view" size={size}>
      <Mask />
      <node name="content" size={size} anchor={[0, 0.5]} slot={[scroll.content, content].flat()}>
        {children}
      </node>
    </node>
  </node>
);
