import { Dialog, List } from '#kit';
import { prefab, slots } from '#src/engine/prefab/prefab';
import { TalentPropertyView } from '#src/game/modules/talent/view/TalentPropertyView';
import { propertyGroup } from '../bag/propertyView';

const $ = slots(TalentPropertyView);

export default prefab(
  <node name="talentPropertyView" size={[1366, 768]}>
    <TalentPropertyView />
    <Dialog size={[760, 480]} title="属性详情" closes>
      <List
        size={[690, 390]}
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
