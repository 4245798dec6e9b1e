import { Heading } from '#kit';
import { prefab, slots } from '#src/engine/prefab/prefab';
import { AbyssWinView } from '#src/game/modules/boxBag/view/AbyssWinView';
import { Rewards, RunEnding } from './ending';

const $ = slots(AbyssWinView);

export default prefab(
  <RunEnding name="AbyssWinView" isWon $={$} collectiblesY={-111} component={<AbyssWinView />}>
    <Heading text="通关奖励" width={640} x={-43} y={59} />
    <Rewards y={-11} cells={[0, 1, 2, 3, 4, 5].map((i) => $.awardContent[i]!)} />
  </RunEnding>,
);
