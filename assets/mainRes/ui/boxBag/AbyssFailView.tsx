/*
 * Dresses the shared RunEnding frame for a lost run: it passes isWon as false, moves the
 * collectibles to -20 and adds one line of text about the lost loot.
 */
import { Text } from '#kit';
import { prefab, slots } from '#src/engine/prefab/prefab';
import { AbyssFailView } from '#src/game/modules/boxBag/view/AbyssFailView';
import { RunEnding } from './ending';
import { LANDS } from './lands';

const $ = slots(AbyssFailView);

export default prefab(
  <RunEnding name="AbyssFailView" isWon={false} $={$} collectiblesY={-20} component={<AbyssFailView lands={LANDS} />}>
    <Text text="撤离失败，战利品全没了" look="itemName" color="loss" x={-43} y={64} anchor={[0, 0.5]} />
  </RunEnding>,
);
