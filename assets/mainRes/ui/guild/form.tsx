/*
 * Provides the block in which a guild's recruiting text, its way of joining and its level limit
 * are set. The inner controls are bound to GuildForm through `$`, and the form itself goes to the
 * owner's field through `slot`, so a page can embed it as one unit.
 */
import { Choice, Heading, Picture, type Place, Text } from '#kit';
import { EditBox } from '#src/engine/components/EditBox';
import { slots } from '#src/engine/prefab/prefab';
import type { SlotsOf } from '#src/engine/prefab/tree';
import { GuildForm } from '#src/game/modules/guild/view/GuildForm';
import { Input } from './parts';

const $ = slots(GuildForm);
const WIDTH = 482;
/**
 * The left edge, -241, as x counts from the middle. Mirrored, it places the letter count: -LEFT -
 * 20 = 221, which is 20 inside the right edge.
 */
const LEFT = -WIDTH / 2;
const ROW = [WIDTH, 56] as const;

/** Whom a guild takes, 330 high. */
export const Form = ({
  title,
  counts,
  slot,
  ...place
}: Omit<Place, 'size'> & {
  /**
   * Heading above the text box, since the wording differs by page.
   */
  readonly title: string;
  /** The letters of the text. */
  readonly counts?: boolean;
  /**
   * Field of the owner that receives the GuildForm.
   */
  readonly slot: SlotsOf<GuildForm>;
}) => (
  <node {...place} size={[WIDTH, 330]}>
    <GuildForm slot={slot} />
    <Heading text={title} x={LEFT} y={149} />
    <Input size={[WIDTH, 112]} hint="点击输入招募宣言" isPaper y={64} slot={$.recruitBox} />
    {counts ? <Text look="tiny" color="paper" x={-LEFT - 20} y={26} anchor={[1, 0.5]} slot={$.countLab} /> : null}
    <Heading text="加入条件" x={LEFT} y={-25} />
    <Picture frame="row" size={ROW} y={-76}>
      <Choice label="自由加入" width={180} x={LEFT + 20} slot={$.btnFree} />
      <Choice label="需要审核" width={180} x={LEFT + 246} slot={$.btnCheck} />
    </Picture>
    <Picture frame="row" size={ROW} y={-139}>
      <Text text="等级限制：≥" look="toast" x={LEFT + 20} anchor={[0, 0.5]} />
      <Picture frame="input" size={[136, 42]} x={-18}>
        <node size={[116, 42]} color={0xffffff}>
          <EditBox placeholder="输入等级" style={{ size: 20 }} slot={$.levelBox} />
        </node>
      </Picture>
      <Text text="级" look="toast" x={68} />
    </Picture>
  </node>
);
