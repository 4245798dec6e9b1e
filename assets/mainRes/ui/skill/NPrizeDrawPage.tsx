import { PageStack, Tabs, Window } from '#kit';
import { prefab, slots } from '#src/engine/prefab/prefab';
import { NPrizeDrawPage } from '#src/game/modules/draw/view/NPrizeDrawPage';
import { drawPage } from './drawParts';

const $ = slots(NPrizeDrawPage);

export default prefab(
  <Window name="NPrizeDrawPage" money={[$.money[0]!]}>
    <NPrizeDrawPage />
    <PageStack pages={[drawPage('skill'), drawPage('weapon'), drawPage('collection')]} slot={$.pages} />
    <Tabs kind="side" x={-595} y={284} slot={$.navBar} />
  </Window>,
);
