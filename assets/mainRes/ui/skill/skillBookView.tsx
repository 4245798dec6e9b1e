/*
 * Lays out the book of skills: tabs for the kinds, damage type filters, and a window with the grid
 * of cards and a button to upgrade. Tabs come from KINDS, and each passes its index to the slots
 * of SkillBookView, so their order is that of the model.
 */
import { Button, Empty, List, Panel, Tab } from '#kit';
import { prefab, slots } from '#src/engine/prefab/prefab';
import { KINDS } from '#src/game/modules/skill/model/skillRows';
import { SkillBookView } from '#src/game/modules/skill/view/SkillBookView';
import { bookCard, Filters } from './parts';

const $ = slots(SkillBookView);

/**
 * Five cards of 208 with gaps of 12 take 1088 of the list's 1092, so a wider card or gap costs a
 * column. The empty notice lies on the middle of the list and has to be hidden while there are
 * cards.
 */
export default prefab(
  <node name="skillBookView">
    <SkillBookView />
    <node name="kinds" x={-405} y={261}>
      {KINDS.map(([, label], i) => (
        <Tab name={`navBtn${i}`} label={label} size={[132, 50]} x={i * 136} slot={$.kinds[i]} />
      ))}
    </node>
    <Filters x={277} y={263} slot={$.filters} />
    <Panel kind="window" size={[1146, 602]} x={86} y={-63}>
      <List size={[1092, 504]} columns={5} gap={12} y={32} cell={bookCard} slot={$.skillList} />
      <Empty text="没有技能" y={32} nodeSlot={$.tipsNode} />
      <Button
        name="upBtn"
        kind="gold"
        label="一键 升级"
        size={[212, 56]}
        x={450}
        y={-258}
        slot={$.upBtn}
        labelSlot={$.upLab}
      />
    </Panel>
  </node>,
);
