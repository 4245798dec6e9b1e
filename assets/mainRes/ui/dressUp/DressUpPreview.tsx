import { Crest, FILL, growthRow, List, Picture, Stars } from '#kit';
import { Widget } from '#src/engine/components/Widget';
import { prefab, slots } from '#src/engine/prefab/prefab';
import { DressUpPreview } from '#src/game/modules/dressUp/view/DressUpPreview';

const $ = slots(DressUpPreview);

export default prefab(
  <node name="DressUpPreview" size={[1366, 768]}>
    <DressUpPreview showMask maskOpacity={217} canClickBgClose showAnimation />
    <Widget margins={FILL} />
    <Picture frame="lamp-rays" size={[620, 620]} y={150} opacity={140} />
    <Crest text="升星成功" y={222} />
    <Stars size={46} y={128} slot={$.startNode} />
    <List cell={growthRow} size={[404, 260]} y={-88} slot={$.list} />
  </node>,
);
