/*
 * Frames the artifact pages: a window with backdrop, a stack of pages, side tabs held to the left
 * edge and the tip for an investment plan.
 */
import { Backdrop, PageStack, Tabs, Window } from '#kit';
import { Widget } from '#src/engine/components/Widget';
import { prefab, slots } from '#src/engine/prefab/prefab';
import { ArtifactPage } from '#src/game/modules/artifact/view/ArtifactPage';

import { GrowthKind } from '#src/game/modules/commonComp/notices/TzTipsCom';
import { PlanTips } from '../Activity/planTips';

const $ = slots(ArtifactPage);
/**
 * Each name becomes a path under `ui/Artifact/`, so it must match its prefab's file, and the order
 * sets each page's index.
 */
const PAGES = ['ArtifactListView', 'ArtifactSuitView', 'ArtifactFightView', 'NArtifactDrawView'];

/**
 * The money slots are passed in reverse, entry 1 before entry 0.
 */
export default prefab(
  <Window name="ArtifactPage" money={[$.money[1]!, $.money[0]!]}>
    <ArtifactPage />
    <Backdrop frame="texture/ui/bigBg/bg_sq_bj_001" pathSlot={$.back} />
    <PageStack paths={PAGES.map((page) => `ui/Artifact/${page}`)} slot={$.pages} />
    <node name="sides" size={[176, 0]}>
      <Widget margins={{ left: 0 }} />
      <Tabs kind="side" x={-6} y={284} slot={$.navBar} />
    </node>
    <PlanTips kind={GrowthKind.Artifact} />
  </Window>,
);
