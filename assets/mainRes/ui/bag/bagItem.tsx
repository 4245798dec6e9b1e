import { ItemCell } from '#kit';
import { prefab } from '#src/engine/prefab/prefab';
import { bagItem } from '#src/game/modules/commonComp/cells/bagItem';

/** The item cell by itself, for lists and for screens that make their cells as they go. */
export default prefab(<ItemCell name="bagItem" />, bagItem);
