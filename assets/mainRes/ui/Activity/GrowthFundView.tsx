/*
 * Builds a full screen with three stacked pages, tabs at its left side and three currencies.
 */
import { Backdrop, PageStack, Tabs, Window } from '#kit';
import { Widget } from '#src/engine/components/Widget';
import { prefab, slots } from '#src/engine/prefab/prefab';
import { GrowthFundView } from '#src/game/modules/shop/view/GrowthFundView';

const $ = slots(GrowthFundView);
const PAGES = ['ui/shop/shopMonthlyCardPage', 'ui/abyssActivity/abyssActivityPage', 'ui/Activity/InvestPlanPage'];

/**
 * `Window` lays out money from the right, so the reversed order puts `$.money[2]` at -94 and
 * `$.money[0]` leftmost, at -528.
 */
export default prefab(
  <Window name="GrowthFundView" money={[2, 1, 0].map((i) => $.money[i]!)}>
    <GrowthFundView />
    <Backdrop frame="texture/ui/bigBg/bg_sc_020" />
    <PageStack paths={PAGES} slot={$.pages} />
    <node name="sides" size={[176, 0]}>
      <Widget margins={{ left: 0 }} />
      <Tabs kind="side" x={-6} y={284} slot={$.navBar} />
    </node>
  </Window>,
);
