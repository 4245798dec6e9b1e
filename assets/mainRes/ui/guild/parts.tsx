/*
 * Holds the pieces that the guild's screens share: a lit flag, a column heading, a text field and
 * two kinds of guild row. The first three are plain functions that pass their place on to the
 * outer node and hand the caller's slot to the component inside. The rows are finished prefabs,
 * both made by one function and run by GuildApplyItem.
 */
import { Beams, Flag, Picture, type Place, Text } from '#kit';
import type { EditBox } from '#src/engine/components/EditBox';
import { EditBox as Field } from '#src/engine/components/EditBox';
import { prefab, slots } from '#src/engine/prefab/prefab';
import type { SlotsOf } from '#src/engine/prefab/tree';
import { UIButton } from '#src/game/component/buttons/UIButton';
import type { GuildFlagItem } from '#src/game/modules/commonComp/heroes/GuildFlagItem';
import { GuildApplyItem } from '#src/game/modules/guild/view/GuildApplyItem';
import { TopNameNode } from '#src/game/modules/guild/view/TopNameNode';

const head = slots(TopNameNode);
const row = slots(GuildApplyItem);
const LEFT = [0, 0.5] as const;

/** A flag that hangs in the light. `height` is the flag's, `size` that of the room that is lit. */
export const HungFlag = ({
  height,
  size,
  slot,
  ...place
}: Place & {
  readonly height: number;
  readonly size: readonly [width: number, height: number];
  readonly slot?: SlotsOf<GuildFlagItem> | undefined;
}) => (
  <node {...place}>
    <Beams size={size} />
    <Picture frame="lamp-glow" size={size} opacity={80} />
    <Flag height={height} slot={slot} />
  </node>
);

/** Above a column. One that sorts has arrows. */
export const ColumnHead = ({
  text,
  width = 110,
  slot,
  ...place
}: Omit<Place, 'size'> & {
  /**
   * Its length also places the arrows, at 9 for each character plus 14: four characters put them
   * at 50. That suits full-width characters; narrow letters would leave a wider space.
   */
  readonly text: string;
  /**
   * Sets the node's width only. The arrows follow the text, so a longer heading needs a wider
   * column.
   */
  readonly width?: number;
  /**
   * Hands out the TopNameNode. The arrows start hidden, so a heading shows none until they are
   * turned on.
   */
  readonly slot?: SlotsOf<TopNameNode> | undefined;
}) => (
  <node name="column" {...place} size={[width, 40]}>
    <TopNameNode slot={slot} />
    <UIButton slot={head.btnSort} />
    <Text text={text} look="small" slot={head.nameLab} />
    <node name="arrows" x={text.length * 9 + 14} active={false} slot={head.arrows}>
      <Picture frame="btn_common_053" size={[15, 10]} y={6} scaleY={-1} />
      <Picture frame="btn_common_053" size={[15, 10]} y={-6} slot={head.downRes} />
    </node>
  </node>
);

/** What the player writes: in a line on a dark field, or in several on paper. */
export const Input = ({
  size,
  hint = '',
  isPaper,
  slot,
  ...place
}: Omit<Place, 'size'> & {
  /**
   * Size of the frame. The field in it is 40 narrower, and on paper also 36 lower: [500, 160]
   * leaves 460 by 124 to write in.
   */
  readonly size: readonly [width: number, height: number];
  readonly hint?: string;
  /**
   * Switches frame, text colour, upper and lower margin and multiline together. Left out, it gives
   * the single line on the dark field.
   */
  readonly isPaper?: boolean;
  readonly slot: SlotsOf<EditBox>;
}) => (
  <Picture frame={isPaper ? 'panel-paper' : 'input'} size={size} {...place}>
    <node size={[size[0] - 40, size[1] - (isPaper ? 36 : 0)]} color={isPaper ? 0x68564e : 0xffffff}>
      <Field placeholder={hint} multiline={!!isPaper} style={{ size: 20 }} slot={slot} />
    </node>
  </Picture>
);

/**
 * Shared by the row and both its backgrounds, so that the selected one covers the plain one
 * exactly.
 */
const SIZE = [706, 66] as const;

/** A guild in a list. `asks`: with its leader and what it asks of applicants. */
const guildRow = (asks: boolean) =>
  prefab(
    <node name="guild" size={SIZE}>
      <GuildApplyItem />
      <Picture frame="row" size={SIZE} />
      <Picture frame="row-selected" size={SIZE} active={false} nodeSlot={row.selectBg} />
      <Flag height={54} x={-317} slot={row.flag} />
      <Text look="toast" color="name" x={-279} y={asks ? 11 : 0} anchor={LEFT} maxWidth={200} slot={row.nameLab} />
      {asks ? (
        <Text look="tiny" color="note" x={-279} y={-15} anchor={LEFT} maxWidth={200} slot={row.leaderLab} />
      ) : null}
      <Text color="level" x={asks ? 2 : 40} slot={row.levelLab} />
      <Text color="name" x={asks ? 132 : 220} slot={row.memberLab} />
      {asks ? <Text x={274} slot={row.limitLab} /> : null}
    </node>,
    GuildApplyItem,
  );
/**
 * The name moves up to 11 to make room for the leader at -15, and level and members move left to 2
 * and 132 so that the limit fits at 274.
 */
export const applyRow = guildRow(true);
/**
 * Without leader and limit, whose slots stay unfilled here, so GuildApplyItem must not count on
 * them. Level and members stand at 40 and 220; column headings have to match the kind of row below
 * them.
 */
export const listRow = guildRow(false);
