/*
 * Puts the ArenaCom component into the shared duel layout, together with its own slots.
 */
import { prefab, slots } from '#src/engine/prefab/prefab';
import { ArenaCom } from '#src/game/modules/arena/view/ArenaCom';
import { duelPanels } from './duelPanels';

export default prefab(duelPanels('ArenaCom', <ArenaCom />, slots(ArenaCom)));
