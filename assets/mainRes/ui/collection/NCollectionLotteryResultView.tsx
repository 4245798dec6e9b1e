/*
 * Makes the result screen of the collection draw from the layout in the skill folder.
 */
import { drawResult } from '../skill/drawResult';

export default drawResult('NCollectionLotteryResultView', 'collection');
