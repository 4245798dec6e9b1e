/*
 * Builds the small panel about one team member: head, name, flag and guild above a divider, then a
 * column of buttons. The buttons carry no text of their own; button and label i go to the same
 * index of two arrays in TeamMemberInfoView, which must stay in step.
 */
import { Button, CloseArea, Divider, Flag, Head, Panel, Text } from '#kit';
import { prefab, slots } from '#src/engine/prefab/prefab';
import { BaseTip } from '#src/game/component/base/BaseTip';
import { TeamMemberInfoView } from '#src/game/modules/team/view/TeamMemberInfoView';

const $ = slots(TeamMemberInfoView);
const WIDTH = 292;
/** A captain has the most for a friend in his party. */
const BUTTONS = 5;

/**
 * The panel is anchored at its top, so heights inside it are negative and keep their distance from
 * the top edge if the box changes height. Buttons are 50 high and 58 apart: the first lies at
 * -145, the fifth at -377.
 */
export default prefab(
  <node name="teamMemberInfoView" size={[1366, 768]}>
    <TeamMemberInfoView />
    <BaseTip />
    <CloseArea />
    <Panel kind="tip" size={[WIDTH, 360]} anchor={[0.5, 1]} nodeSlot={$.box}>
      <Head size={76} level x={-92} y={-56} slot={$.head} />
      <Text look="itemName" color="name" x={-42} y={-42} anchor={[0, 0.5]} maxWidth={172} slot={$.nameLab} />
      <Flag height={34} x={-28} y={-76} slot={$.flag} />
      <Text look="small" color="heading" x={-8} y={-76} anchor={[0, 0.5]} maxWidth={138} slot={$.guildLab} />
      <Divider width={WIDTH - 40} y={-106} />
      {Array.from({ length: BUTTONS }, (_, i) => (
        <Button size={[250, 50]} y={-145 - i * 58} slot={$.buttons[i]} labelSlot={$.labels[i]} />
      ))}
    </Panel>
  </node>,
);
