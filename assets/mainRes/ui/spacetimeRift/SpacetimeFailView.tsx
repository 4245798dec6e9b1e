/*
 * Shows the defeat screen of the rift, with a hero on a pedestal, a line of encouragement and an
 * exit button that SpacetimeFailView handles.
 */
import { Button, FILL, Picture, Text } from '#kit';
import { Widget } from '#src/engine/components/Widget';
import { prefab, slots } from '#src/engine/prefab/prefab';
import { HeroCom } from '#src/game/modules/commonComp/heroes/HeroCom';
import { SpacetimeFailView } from '#src/game/modules/spacetimeRift/view/SpacetimeFailView';

const $ = slots(SpacetimeFailView);

/**
 * The band is pinned to both sides, so it stretches with screens wider than the 1366 design. The
 * hero is enlarged by its parent node, leaving HeroCom's own scale free.
 */
export default prefab(
  <node name="SpacetimeFailView" size={[1366, 768]}>
    <SpacetimeFailView />
    <Widget margins={FILL} />
    <Picture name="band" frame="reward-band" size={[1366, 280]} y={-16}>
      <Widget margins={{ left: 0, right: 0 }} />
    </Picture>
    <Picture name="title" frame="ui/arena/arena/txt_jjc_002" size={[260, 134]} y={204} />
    <Picture frame="pedestal" size={[350, 105]} y={-98} />
    <node name="figure" x={60} y={-104} scale={2.1}>
      <HeroCom slot={$.hero} />
    </node>
    <Text text="遗憾败北，变强后再来挑战吧！" look="itemName" y={-208} />
    <Button label="退出" size={[198, 56]} y={-282} slot={$.quitBtn} />
  </node>,
);
