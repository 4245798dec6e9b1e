import { Panel } from '#kit';
import { prefab } from '#src/engine/prefab/prefab';
import { GalleryField } from '#src/game/modules/gallery/view/GalleryField';

/** A hero and six monsters on the ground, with effects over them. */
export default prefab(
  <node name="battle" size={[1160, 740]}>
    <Panel kind="well" size={[1160, 740]} />
    <node size={[1120, 700]}>
      <GalleryField />
    </node>
  </node>,
);
