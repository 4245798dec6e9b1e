/*
 * Builds model 2363 from ordinary pictures; shots leave it at (36, 54).
 */
import { monster } from '../../figures';

export default monster(2363, [108, 108]);
