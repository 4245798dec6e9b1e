/*
 * Announces a collectible's new star level, with its picture, stars and the attributes that grew,
 * all filled by CollectionUpPreview.
 */
import { GrowthRow, List, OpenBand, PathPicture, Rich, Stars } from '#kit';
import { prefab, slots } from '#src/engine/prefab/prefab';
import { CollectionUpPreview } from '#src/game/modules/collection/view/CollectionUpPreview';
import { AttrHaveNextCell } from '#src/game/modules/commonComp/attributes/AttrHaveNextCell';

const $ = slots(CollectionUpPreview);
const growth = prefab(<GrowthRow width={520} />, AttrHaveNextCell);

/**
 * The tier text has a node of its own in `labNode`, so the view can hide or move the line without
 * touching the label itself.
 */
export default prefab(
  <node name="collectionUpPreview" size={[1366, 768]}>
    <CollectionUpPreview />
    <OpenBand top={62} height={260} title="升星成功" />
    <PathPicture name="picture" size={[168, 168]} y={194} slot={$.imag} />
    <Stars size={36} y={10} slot={$.stars} />
    <List size={[520, 100]} y={-72} cell={growth} gap={8} slot={$.list} />
    <node name="tier" y={-158} slot={$.labNode}>
      <Rich outline={[2, 0x151517]} color="name" slot={$.lab} />
    </node>
  </node>,
);
