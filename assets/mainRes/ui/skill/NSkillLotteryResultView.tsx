/*
 * Builds the skill draw's result view from the shared layout.
 */
import { drawResult } from './drawResult';

export default drawResult('NSkillLotteryResultView', 'skill');
