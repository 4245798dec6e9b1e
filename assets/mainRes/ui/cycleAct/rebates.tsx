/*
 * Provides the layout for pages that count something towards a series of steps, and the two row
 * prefabs that go with it. Rebate draws the lights, the stand and the list panel, and lets the
 * caller supply the picture, the row and the list slot. The consume and rebate rows share one
 * frame and differ in the component mounted in it.
 */
import { List, Panel, Picture, type Place, TierRow } from '#kit';
import { type Prefab, prefab } from '#src/engine/prefab/prefab';
import type { Children, SlotsOf } from '#src/engine/prefab/tree';
import type { VirtualViewList } from '#src/framework/game/VirtualList/VirtualViewList';
import { CycleActConsumeItem, CycleActRebateItem } from '#src/game/modules/cycleAct/view/rebates';

/**
 * The width of 806 is also that of the list in Rebate, so the two have to change together.
 */
const Row = ({ children }: { readonly children: Children }) => (
  <TierRow name="step" size={[806, 98]} cells={3} cellSize={72} wordsWidth={206}>
    {children}
  </TierRow>
);
export const consumeItem = prefab(
  <Row>
    <CycleActConsumeItem />
  </Row>,
  CycleActConsumeItem,
);
export const rebateItem = prefab(
  <Row>
    <CycleActRebateItem />
  </Row>,
  CycleActRebateItem,
);

/** What is counted stands at the left in large, its steps at the right. */
export const Rebate = <Data,>({
  thing,
  cell,
  listSlot,
}: {
  /** 250 large. */
  readonly thing: (place: Place) => Children;
  /**
   * Shares its Data with listSlot, so the compiler checks the row prefab against the records the
   * list holds.
   */
  readonly cell: Prefab<Data>;
  readonly listSlot: SlotsOf<VirtualViewList<Data>>;
}) => (
  <node>
    <Picture frame="lamp-rays" size={[640, 640]} x={-337} y={-66} opacity={160} />
    <Picture frame="lamp-glow" size={[420, 420]} x={-337} y={-66} opacity={150} />
    <Picture frame="pedestal" size={[270, 81]} x={-337} y={-216} />
    {thing({ size: [230, 230], x: -337, y: -80 })}
    <Panel kind="window" size={[838, 646]} x={239} y={-39}>
      <List cell={cell} size={[806, 616]} slot={listSlot} />
    </Panel>
  </node>
);
