import { spread } from '../../figures';

/** Bubbles all over a piece of ground. */
export default spread('mapThing/buff/poison/ske', 7, 130);
