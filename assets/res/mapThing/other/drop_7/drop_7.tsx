/*
 * Wraps the drop_7 skeleton as an effect prefab, without further settings.
 */
import { effect } from '../../figures';

export default effect('mapThing/other/drop_7/ske');
