/*
 * Frames the skill window, with a page for equipping skills and one for the skill book, and a side
 * tab for each. Paths and tabs are in the same order, so 0 is equipping in both; move them
 * together.
 */
import { PageStack, Tab, Window } from '#kit';
import { Widget } from '#src/engine/components/Widget';
import { prefab, slots } from '#src/engine/prefab/prefab';
import { NSkillPage } from '#src/game/modules/skill/view/NSkillPage';

const $ = slots(NSkillPage);

export default prefab(
  <Window name="NSkillPage" money={[$.money[0]!, $.money[1]!, $.money[2]!]}>
    <NSkillPage />
    <PageStack paths={['ui/skill/skillView', 'ui/skill/skillBookView']} slot={$.pages} />
    <node name="sides" size={[176, 0]}>
      <Widget margins={{ left: 0 }} />
      <Tab kind="side" name="btnAssemble" label="装配" icon="func-skill" x={-6} y={248} slot={$.tabs[0]} />
      <Tab kind="side" name="btnBook" label="图鉴" icon="func-collection" x={-6} y={168} slot={$.tabs[1]} />
    </node>
  </Window>,
);
