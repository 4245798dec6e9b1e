/*
 * Announces a successful star upgrade on a band across a dimmed screen, with the stars above a
 * list of what has grown. A click on the background closes it, so there is no button.
 */
import { FILL, growthRow, List, OpenBand, Stars } from '#kit';
import { Widget } from '#src/engine/components/Widget';
import { prefab, slots } from '#src/engine/prefab/prefab';
import { DressUpPreview } from '#src/game/modules/dressUp/view/DressUpPreview';

const $ = slots(DressUpPreview);

export default prefab(
  <node name="DressUpPreview" size={[1366, 768]}>
    <DressUpPreview showMask maskOpacity={217} canClickBgClose showAnimation />
    <Widget margins={FILL} />
    <OpenBand top={130} height={400} title="升星成功" light="title" />
    <Stars size={46} y={62} slot={$.startNode} />
    <List cell={growthRow} size={[404, 210]} y={-100} slot={$.list} />
  </node>,
);
