/*
 * Builds its prefab wholly through `drawResult`, passing a name and 'artifact'.
 */
import { drawResult } from '../skill/drawResult';

export default drawResult('NArtifactLotteryResultView', 'artifact');
