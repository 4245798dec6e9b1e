/*
 * Wraps the drop_10 skeleton as an effect prefab, without further settings.
 */
import { effect } from '../../figures';

export default effect('mapThing/other/drop_10/ske');
