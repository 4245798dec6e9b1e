/*
 * Puts the shared Board, at its default widths, into a window that shows two kinds of money.
 */
import { Window } from '#kit';
import { prefab, slots } from '#src/engine/prefab/prefab';
import { EmblemView } from '#src/game/modules/emblem/view/EmblemView';
import { Board } from './board';

const $ = slots(EmblemView);

export default prefab(
  <Window name="EmblemView" money={[$.money[0]!, $.money[1]!]}>
    <EmblemView />
    <Board />
  </Window>,
);
