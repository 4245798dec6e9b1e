import { Panel } from '#kit';
import { Mask } from '#src/engine/components/Mask';
import { prefab } from '#src/engine/prefab/prefab';
import { GalleryField } from '#src/game/modules/gallery/view/GalleryField';

/** A hero and six monsters in the village. */
export default prefab(
  <node name="battle" size={[1160, 740]}>
    <Panel kind="well" size={[1160, 740]} />
    <node size={[1140, 720]}>
      <Mask />
      <GalleryField />
    </node>
  </node>,
);
