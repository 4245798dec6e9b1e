/*
 * Wraps the bag's shared property list, 520 high, in a root with this view's component, which gets
 * the list's slot.
 */
import { prefab, slots } from '#src/engine/prefab/prefab';
import { ArtifactPropertyView } from '#src/game/modules/artifact/view/ArtifactPropertyView';
import { Properties } from '../bag/propertyView';

const $ = slots(ArtifactPropertyView);

export default prefab(
  <node name="ArtifactPropertyView" size={[1366, 768]}>
    <ArtifactPropertyView />
    <Properties height={520} slot={$.depotScrollView} />
  </node>,
);
