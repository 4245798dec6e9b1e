import { prefab, slots } from '#src/engine/prefab/prefab';
import { ArtifactPropertyView } from '#src/game/modules/artifact/view/ArtifactPropertyView';
import { Properties } from '../bag/propertyView';

const $ = slots(ArtifactPropertyView);

export default prefab(
  <node name="ArtifactPropertyView" size={[1366, 768]}>
    <ArtifactPropertyView />
    <Properties height={520} empty="暂无属性加成" slot={$.depotScrollView} />
  </node>,
);
