import { ticker } from './ticker';

/** What the studio tells everybody. */
export default ticker(46, 24);
