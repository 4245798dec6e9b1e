import { PageStack, Tabs, Window } from '#kit';
import { Widget } from '#src/engine/components/Widget';
import { prefab, slots } from '#src/engine/prefab/prefab';
import { PetView } from '#src/game/modules/pet/view/PetView';

const $ = slots(PetView);
const PAGES = ['PetInfoPage', 'PetFightView', 'PetSummonPage', 'PetExploreView'];

export default prefab(
  <Window name="PetPage" money={[0, 1, 2].map((i) => $.money[i]!)}>
    <PetView />
    <PageStack paths={PAGES.map((page) => `ui/pet/${page}`)} slot={$.pages} />
    <node name="sides" size={[176, 0]}>
      <Widget margins={{ left: 0 }} />
      <Tabs kind="side" x={-6} y={284} slot={$.navBar} />
    </node>
  </Window>,
);
