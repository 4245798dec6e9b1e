/*
 * Frames the prize draw window, with one page each for skills, weapons and collections and tabs at
 * the left edge. The pages are built by `drawPage` and passed as prefabs, not loaded by path.
 */
import { PageStack, Tabs, Window } from '#kit';
import { Widget } from '#src/engine/components/Widget';
import { prefab, slots } from '#src/engine/prefab/prefab';
import { NPrizeDrawPage } from '#src/game/modules/draw/view/NPrizeDrawPage';
import { drawPage } from './drawParts';

const $ = slots(NPrizeDrawPage);

export default prefab(
  <Window name="NPrizeDrawPage" money={[$.money[0]!]} backdropSlot={$.backdrop} backdrop="texture/ui/bigBg/bg_cj_001">
    <NPrizeDrawPage />
    <PageStack pages={[drawPage('skill'), drawPage('weapon'), drawPage('collection')]} slot={$.pages} />
    <node name="sides" size={[176, 0]}>
      <Widget margins={{ left: 0 }} />
      <Tabs kind="side" x={-6} y={284} slot={$.navBar} />
    </node>
  </Window>,
);
