/*
 * Offers the collectible card as a prefab of its own, with its BagCollectItem component.
 */
import { prefab } from '#src/engine/prefab/prefab';
import { BagCollectItem } from '#src/game/modules/commonComp/cells/BagCollectItem';
import { CollectibleCard } from './cards';

export default prefab(<CollectibleCard name="bagCollectItem" />, BagCollectItem);
