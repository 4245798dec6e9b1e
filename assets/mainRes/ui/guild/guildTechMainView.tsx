/*
 * Draws the guild's technologies as a list of tiers, with side tabs to move among them. Each row
 * has one big technology on the left and five small ones in a panel beside it, and a link leads
 * down to the next row. Three components share the work: GuildTechMainView has the list and tabs,
 * GuildTechItem a row, GuildSmallTechItem a single small socket.
 */
import { Bar, CornerTag, List, Panel, PathPicture, Picture, type Place, Rich, Socket, Tabs, Text, Window } from '#kit';
import { Widget } from '#src/engine/components/Widget';
import { prefab, slots } from '#src/engine/prefab/prefab';
import type { SlotsOf } from '#src/engine/prefab/tree';
import { GuildSmallTechItem, GuildTechItem } from '#src/game/modules/guild/view/GuildTechItem';
import { GuildTechMainView } from '#src/game/modules/guild/view/GuildTechMainView';

const $ = slots(GuildTechMainView);
const line = slots(GuildTechItem);
const study = slots(GuildSmallTechItem);
/**
 * A row is HEIGHT + GAP = 212 high and the list's own gap is 0, because the room between rows has
 * to belong to the cell for the link to be drawn in it.
 */
const [WIDTH, HEIGHT, GAP] = [1112, 190, 22];
const BIG = [154, 188] as const;

/**
 * A small technology. The `slot` passed in is where the row keeps this GuildSmallTechItem; the
 * `study` slots inside belong to the item itself, which is why all five can use the same ones. The
 * size is fixed at 90, so callers can't give another.
 */
const Study = ({ slot, ...place }: Omit<Place, 'size'> & { readonly slot: SlotsOf<GuildSmallTechItem> }) => (
  <Socket
    size={90}
    {...place}
    slot={study.btn}
    iconSlot={study.icon}
    litSlot={study.lit}
    lockSlot={study.lock}
    textSlot={study.levelLab}
  >
    <GuildSmallTechItem slot={slot} />
    <Picture name="plate" size={[112, 30]} y={-72} slot={study.plate} />
    <Text look="toast" color="name" y={-71} maxWidth={108} slot={study.nameLab} />
    <Text look="small" color="level" y={-97} slot={study.percentLab} />
    <node name="study" y={-118} slot={study.study}>
      <Bar color="green" width={112} text="研究中" slot={study.bar} />
    </node>
    <Picture name="dot" frame="red-dot" x={38} y={36} nodeSlot={study.dot} />
  </Socket>
);

/**
 * Content is raised by GAP / 2 = 11, which leaves the gap at the bottom. The link is 30 high
 * around -95, so it runs from -80 to -110 and tucks 3 under the big picture, whose lower edge is
 * at -83. It comes before the content to stay behind it. The small ones stand 187 apart, from -374
 * to 374, and `items` needs an entry for each index from 0 to 4.
 */
const cell = prefab(
  <node name="guildTechItem" size={[WIDTH, HEIGHT + GAP]}>
    <GuildTechItem />
    <Picture name="link" frame="bar-exp-track" size={[12, GAP + 8]} x={-478} y={-HEIGHT / 2} nodeSlot={line.link}>
      <Picture name="lit" frame="bar-exp" size={[10, GAP + 8]} nodeSlot={line.linkLit} />
    </Picture>
    <node name="content" y={GAP / 2}>
      <Picture name="big" size={BIG} x={-478} slot={line.face}>
        <PathPicture name="icon" size={[88, 88]} y={26} slot={line.icon} />
        <Picture name="lock" frame="mark-lock" size={[30, 33]} y={26} nodeSlot={line.lock} />
        <Text look="toast" y={-34} maxWidth={146} slot={line.nameLab} />
        <Rich y={-64} slot={line.levelLab} />
        <CornerTag text="新" size={[46, 26]} x={-56} y={86} nodeSlot={line.isNew} />
      </Picture>
      <Panel kind="well" size={[940, HEIGHT]} x={86}>
        {[0, 1, 2, 3, 4].map((i) => (
          <Study x={(i - 2) * 187} y={40} slot={line.items[i]!} />
        ))}
      </Panel>
    </node>
  </node>,
  GuildTechItem,
);

export default prefab(
  <Window name="guildTechMainView" money={[$.money[0], $.money[1], $.money[2]]}>
    <GuildTechMainView />
    <node name="sides" size={[176, 0]}>
      <Widget margins={{ left: 0 }} />
      <Tabs kind="side" x={-6} y={284} slot={$.tiers} />
    </node>
    <Panel kind="window" size={[1142, 646]} x={86} y={-39}>
      <List cell={cell} size={[WIDTH, 622]} gap={0} slot={$.list} />
    </Panel>
  </Window>,
);
