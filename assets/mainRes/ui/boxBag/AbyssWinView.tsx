/*
 * Dresses the shared RunEnding frame for a won run. Heading and rewards sit together under the
 * awards slot, at the same height of 59 that is passed for the collectibles.
 */
import { Heading } from '#kit';
import { prefab, slots } from '#src/engine/prefab/prefab';
import { AbyssWinView } from '#src/game/modules/boxBag/view/AbyssWinView';
import { Rewards, RunEnding } from './ending';
import { LANDS } from './lands';

const $ = slots(AbyssWinView);

export default prefab(
  <RunEnding name="AbyssWinView" isWon $={$} collectiblesY={59} component={<AbyssWinView lands={LANDS} />}>
    <node name="awards" y={59} slot={$.awards}>
      <Heading text="通关奖励" width={640} x={-43} />
      <Rewards y={-70} slot={$.awardContent} />
    </node>
  </RunEnding>,
);
