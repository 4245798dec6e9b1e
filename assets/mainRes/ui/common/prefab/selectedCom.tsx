import { Picture } from '#kit';
import { prefab, slots } from '#src/engine/prefab/prefab';
import { SelectedCom } from '#src/game/unit/shadow/SelectedCom';

const $ = slots(SelectedCom);

export default prefab(
  <node name="selectedCom">
    <SelectedCom />
    <Picture frame="guide-ring" size={[110, 50]} slot={$.spr} />
  </node>,
);
