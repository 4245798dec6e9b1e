/*
 * The name and health display of a boss, which hands UnitInfo its own bar.
 */
import { Picture } from '#kit';
import { UnitInfo } from '#kit/units';
import { prefab, slots } from '#src/engine/prefab/prefab';
import { InfoCom } from '#src/game/unit/info/InfoCom';

const $ = slots(InfoCom);

/**
 * The bar is 4 narrower than the frame, 2 at either side.
 */
export default prefab(
  <UnitInfo
    name="BossInfoCom"
    size={[150, 14]}
    nameColor="heading"
    bar={<Picture name="hp" size={[146, 10]} y={7} anchor={[0.5, 0]} slot={$.hpBar} />}
  />,
);
