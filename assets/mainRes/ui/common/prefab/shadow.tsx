import { Picture } from '#kit';
import { prefab } from '#src/engine/prefab/prefab';
import { Shadow } from '#src/game/unit/shadow/Shadow';

export default prefab(
  <node name="shadow">
    <Shadow />
    <Picture frame="mapThing/shadow" size={[78, 30]} />
  </node>,
);
