/*
 * Gives GalleryTalentTree a bare node to work in, tied to its `place` slot.
 */
import { prefab, slots } from '#src/engine/prefab/prefab';
import { GalleryTalentTree } from '#src/game/modules/gallery/view/GalleryTalentTree';

const $ = slots(GalleryTalentTree);

export default prefab(
  <node name="talentTree" slot={$.place}>
    <GalleryTalentTree />
  </node>,
);
