import { Dialog, List } from '#kit';
import { prefab, slots } from '#src/engine/prefab/prefab';
import { ArtifactPropertyView } from '#src/game/modules/artifact/view/ArtifactPropertyView';
import { propertyGroup } from '../bag/propertyView';

const $ = slots(ArtifactPropertyView);

export default prefab(
  <node name="ArtifactPropertyView" size={[1366, 768]}>
    <ArtifactPropertyView />
    <Dialog size={[760, 520]} title="属性详情" closes>
      <List
        size={[690, 430]}
        y={-30}
        cell={propertyGroup}
        gap={8}
        thumb
        empty="暂无属性加成"
        slot={$.depotScrollView}
      />
    </Dialog>
  </node>,
);
