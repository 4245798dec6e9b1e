/*
 * Announces a soul card's new star, with the star count before and after on an opening band and
 * the list of what the stars give below it.
 */
import { List, OpenBand } from '#kit';
import { prefab, slots } from '#src/engine/prefab/prefab';
import { SoulCardStarUpSuccess } from '#src/game/modules/equipment/upgrade/StarSuccessView';
import { INSIDE } from './parts';
import { StarStrip, starRow } from './stars';

const $ = slots(SoulCardStarUpSuccess);

export default prefab(
  <node name="soulcardStarUpSuccess" size={[1366, 768]}>
    <SoulCardStarUpSuccess />
    <OpenBand top={130} height={370} title="升星成功" light="title" />
    <StarStrip isCounted y={64} slot={$.stars} />
    <List size={[INSIDE, 220]} y={-92} cell={starRow} slot={$.rows} />
  </node>,
);
