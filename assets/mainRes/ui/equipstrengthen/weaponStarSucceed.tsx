/*
 * Announces a weapon's new star with the stars before and after, what they give and the skill that
 * awakens. Unlike the soul card screen it draws the stars as rows, since `isCounted` is not set.
 */
import { List, OpenBand } from '#kit';
import { prefab, slots } from '#src/engine/prefab/prefab';
import { WeaponStarSuccedView } from '#src/game/modules/equipment/upgrade/StarSuccessView';
import { INSIDE } from './parts';
import { Awakening, StarStrip, starRow } from './stars';

const $ = slots(WeaponStarSuccedView);

export default prefab(
  <node name="weaponStarSucceed" size={[1366, 768]}>
    <WeaponStarSuccedView />
    <OpenBand top={200} height={520} title="升星成功" light="title" />
    <StarStrip y={134} slot={$.stars} />
    <List size={[INSIDE, 290]} y={-46} cell={starRow} slot={$.rows} />
    <Awakening y={-250} slot={$.awakening} />
  </node>,
);
