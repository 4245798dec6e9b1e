/*
 * Builds the team side of the tracker: rows for up to four companions, or a note with two buttons
 * for creating or joining a team. The two states are separate nodes in the same place, and
 * TeamPanelCom holds a handle to each so that it can switch between them. Each row has its own
 * TeamMemberInfoItem, tied to the panel by index.
 */
import { Button, Head, Picture, type Place, Text } from '#kit';
import { ProgressBar } from '#src/engine/components/ProgressBar';
import { slots } from '#src/engine/prefab/prefab';
import type { SlotsOf } from '#src/engine/prefab/tree';
import { TeamMemberInfoItem } from '#src/game/modules/commonComp/fights/TeamMemberInfoItem';
import { TeamPanel as TeamPanelCom } from '#src/game/modules/commonComp/fights/TeamPanel';
import { WIDTH } from './entries';

const member = slots(TeamMemberInfoItem);
const team = slots(TeamPanelCom);
/**
 * Width of the health bar's track. Its middle is at 60 - 120 + 86 = 26, so the left edge falls at
 * -60, right under the start of the name. The fill is 4 narrower and begins at 2 - 86 = -84, the
 * left edge of its 168 wide parent; its anchor on the left keeps that end in place.
 */
const BAR = 172;

/** A companion in the panel where the tasks are, from its upper edge. */
const TeamMember = ({ index, slot }: { readonly index: number; readonly slot: SlotsOf<TeamMemberInfoItem> }) => (
  <node name={`member${index + 1}`} size={[WIDTH, 56]} y={-28 - 56 * index}>
    <TeamMemberInfoItem slot={slot} />
    <Head size={46} level x={30 - WIDTH / 2} slot={member.head} />
    <Text
      look="field"
      color="name"
      x={60 - WIDTH / 2}
      y={10}
      anchor={[0, 0.5]}
      maxWidth={104}
      slot={member.playerName}
    />
    <Text look="fieldSmall" color="loss" x={WIDTH / 2 - 8} y={10} anchor={[1, 0.5]} slot={member.state} />
    <Picture frame="unit-bar-track" size={[BAR, 10]} x={60 - WIDTH / 2 + BAR / 2} y={-12}>
      <node size={[BAR - 4, 6]}>
        <ProgressBar slot={member.hpBar} />
        <Picture name="bar" frame="unit-bar-self" size={[BAR - 4, 6]} x={2 - BAR / 2} anchor={[0, 0.5]} />
      </node>
    </Picture>
  </node>
);

/**
 * Indexes into the panel's member slots, so there have to be at least this many. The rows are 56
 * high with middles at -28, -84, -140 and -196, and fill the space from 0 to -224 without gaps.
 */
const MEMBERS = [0, 1, 2, 3];

/** His companions, or how he finds some. Its place is the middle of its upper edge. */
export const TeamPanel = ({
  y,
  active,
  slot,
}: Pick<Place, 'y' | 'active'> & { readonly slot: SlotsOf<TeamPanelCom> }) => (
  <node name="teamNode" anchor={[0.5, 1]} y={y} active={active}>
    <TeamPanelCom slot={slot} />
    <node name="hasTeam" slot={team.hasTeamNode}>
      {MEMBERS.map((index) => (
        <TeamMember index={index} slot={team.members[index]!} />
      ))}
    </node>
    <node name="noneTeam" slot={team.noneTeam}>
      <Text text="当前暂未组队" look="field" color="note" y={-28} />
      <Button kind="gold" label="创建队伍" size={[200, 48]} y={-80} slot={team.btnCreate} />
      <Button label="加入队伍" size={[200, 48]} y={-140} slot={team.btnJoin} />
    </node>
  </node>
);
