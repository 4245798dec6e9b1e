/*
 * Shows a tip that splits bonuses into two parts, with a total below a divider. The view receives
 * tipRow as the prefab for its rows, and the two part nodes and the total label as slots. The rows
 * are not laid out here: the column in each part places them.
 */
import { CloseArea, Divider, Text } from '#kit';
import { Layout } from '#src/engine/components/Layout';
import type { Node } from '#src/engine/node/Node';
import { prefab, slots } from '#src/engine/prefab/prefab';
import type { SlotsOf } from '#src/engine/prefab/tree';
import { BaseTip } from '#src/game/component/base/BaseTip';
import { AbyssCalTipsView } from '#src/game/modules/boxBag/view/tips/AbyssCalTipsView';
import { INNER, LEFT, TipPanel } from '../equipment/info/pieces';
import { tipRow } from './tips';

const $ = slots(AbyssCalTipsView);

/**
 * A column that starts with its title and resizes with its children, so whatever is added to the
 * node stacks below the title, 6 apart. The height of 40 is just a starting value.
 */
const Part = ({ title, slot }: { readonly title: string; readonly slot: SlotsOf<Node> }) => (
  <node name="part" size={[INNER, 40]} slot={slot}>
    <Layout kind="column" resize="container" gapY={6} />
    <node size={[INNER, 34]}>
      <Text text={title} look="heading" color="heading" x={LEFT} anchor={[0, 0.5]} />
    </node>
  </node>
);

export default prefab(
  <node name="AbyssCalTipsView" size={[1366, 768]}>
    <AbyssCalTipsView rowPrefab={tipRow} />
    <BaseTip />
    <CloseArea />
    <TipPanel anchor={[0.5, 0.5]} slot={$.panel}>
      <node name="gap" size={[INNER, 2]} />
      <Part title="局内加成" slot={$.inside} />
      <Part title="局外加成" slot={$.outside} />
      <Divider width={INNER} />
      <node name="total" size={[INNER, 36]}>
        <Text text="总计" look="body" color="note" x={LEFT} anchor={[0, 0.5]} />
        <Text look="itemName" color="gain" x={-LEFT} anchor={[1, 0.5]} slot={$.totalLab} />
      </node>
    </TipPanel>
  </node>,
);
