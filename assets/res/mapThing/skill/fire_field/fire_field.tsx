import { spread } from '../../figures';

/** Flames all over a piece of ground, for as long as it burns. */
export default spread('mapThing/buff/burning/ske', 7, 130);
