/*
 * Builds the battle scene panels from the shared duel layout, with its own component, slots and
 * caption.
 */
import { prefab, slots } from '#src/engine/prefab/prefab';
import { PetBattleSceneCom } from '#src/game/modules/pet/view/PetBattleSceneCom';
import { duelPanels } from '../arena/duelPanels';

export default prefab(duelPanels('PetBattleSceneCom', <PetBattleSceneCom />, slots(PetBattleSceneCom), '驱逐'));
