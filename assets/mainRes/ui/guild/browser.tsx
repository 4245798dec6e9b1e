/*
 * Builds the two panels of a guild browsing page and returns them as trees for the caller to put
 * under its own root node. `kind` picks both the column heads and the row prefab, so the two
 * change together. The shared parts go into the caller's `$`; the caller's own controls come in as
 * ready trees. `foot` and `nothing` stand beside the `details` node, not in it, so hiding
 * `details` leaves them alone.
 */
import { Divider, List, Panel, Rich, Text } from '#kit';
import type { Slots, Tree } from '#src/engine/prefab/tree';
import { SelectionMode } from '#src/framework/game/VirtualList/VirtualListTypes';
import type { GuildBrowser } from '#src/game/modules/guild/view/GuildBrowser';
import { applyRow, ColumnHead, HungFlag, listRow } from './parts';

/**
 * Text, x and width of a head. The order counts, because the index also picks the slot in
 * `$.topNameList`.
 */
const COLUMNS = {
  apply: [
    ['公会名/会长名', -222, 150],
    ['等级', 2, 90],
    ['人数', 132, 90],
    ['要求', 274, 90],
  ],
  all: [
    ['公会名', -222, 150],
    ['等级', 40, 90],
    ['人数', 220, 90],
  ],
} as const;

/**
 * All guilds at the left, the chosen one at the right, with what belongs to it in `guild`. `list` and `foot`: what one can do
 * under them, also while there is no guild. Then `nothing` says so.
 */
export const guildPages = (
  $: Slots<GuildBrowser>,
  kind: keyof typeof COLUMNS,
  { list, guild, foot, nothing }: { list?: readonly Tree[]; guild?: Tree; foot?: Tree; nothing?: Tree } = {},
): readonly Tree[] => {
  // `list` decides this, not `foot`, which belongs to the right panel. Both sizes keep the top
  // edge at 271 (18 + 506 / 2 and -16 + 574 / 2); the shorter one ends at -235 and leaves room for
  // the controls below.
  const hasFoot = !!list;
  return [
    <Panel name="list" kind="window" size={[734, 644]} x={-118} y={-39}>
      {[
        <node name="heads" y={298}>
          {COLUMNS[kind].map(([text, x, width], i) => (
            <ColumnHead text={text} x={x} width={width} slot={$.topNameList[i]} />
          ))}
        </node>,
        <Divider width={700} y={276} />,
        <List
          cell={kind === 'apply' ? applyRow : listRow}
          size={[706, hasFoot ? 506 : 574]}
          y={hasFoot ? 18 : -16}
          settings={{ selectionMode: SelectionMode.SINGLE, paddingTop: 2 }}
          slot={$.list}
        />,
        ...(list ?? []),
      ]}
    </Panel>,
    <Panel kind="window" size={[388, 644]} x={463} y={-39}>
      {nothing}
      <node name="details" slot={$.details}>
        <HungFlag height={250} size={[372, 308]} y={164} slot={$.flag} />
        <Text look="windowTitle" y={5} maxWidth={340} slot={$.nameLab} />
        <Text look="small" color="level" x={-110} y={-34} slot={$.levelLab} />
        <Text look="small" color="note" y={-34} slot={$.idLab} />
        <Text look="small" color="name" x={110} y={-34} slot={$.memberLab} />
        <Panel kind="paper" size={[348, 160]} y={-143}>
          <Rich color="paper" look="small" maxWidth={300} lineHeight={30} slot={$.recruitLab} />
        </Panel>
        {guild}
      </node>
      {foot}
    </Panel>,
  ];
};
