import { Crest, GrowthRow, List, PathPicture, Picture, Rich, Stars } from '#kit';
import { prefab, slots } from '#src/engine/prefab/prefab';
import { CollectionUpPreview } from '#src/game/modules/collection/view/CollectionUpPreview';
import { AttrHaveNextCell } from '#src/game/modules/commonComp/AttrHaveNextCell';

const $ = slots(CollectionUpPreview);
const growth = prefab(<GrowthRow width={520} />, AttrHaveNextCell);

export default prefab(
  <node name="collectionUpPreview" size={[1366, 768]}>
    <CollectionUpPreview />
    <Picture frame="lamp-rays" size={[620, 620]} y={194} opacity={150} />
    <Picture frame="lamp-glow" size={[460, 460]} y={194} />
    <PathPicture name="picture" size={[168, 168]} y={194} slot={$.imag} />
    <Picture frame="reward-band" size={[1366, 260]} y={-68} />
    <Crest text="升星成功" y={62} />
    <Stars size={36} y={10} slot={$.stars} />
    <List size={[520, 100]} y={-72} cell={growth} gap={8} slot={$.list} />
    <node name="tier" y={-158} slot={$.labNode}>
      <Rich color="name" slot={$.lab} />
    </node>
  </node>,
);
