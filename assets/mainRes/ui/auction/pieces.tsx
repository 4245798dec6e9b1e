import { Menu, Panel, Picture, type Place, Text } from '#kit';
import { RichText } from '#src/engine/components/RichText';
import { slots } from '#src/engine/prefab/prefab';
import type { SlotsOf } from '#src/engine/prefab/tree';
import { UIButton } from '#src/game/component/buttons/UIButton';
import type { ExpandableList } from '#src/game/component/lists/ExpandableList/ExpandableList';
import { CustomTimeLab, TimeFormat } from '#src/game/component/numbers/CustomTimeLab';
import { AuctionSort } from '#src/game/modules/auction/view/AuctionSort';

// What the pages of the auction have in common. They lie below y = 238.

const time = slots(CustomTimeLab);
const sort = slots(AuctionSort);

/** Until the end of an offer. */
export const TimeLeft = ({
  size = 26,
  align = 'center',
  warns = false,
  slot,
  ...place
}: Omit<Place, 'size'> & {
  readonly size?: number;
  readonly align?: 'left' | 'center';
  /** Red in the last minutes. */
  readonly warns?: boolean;
  readonly slot: SlotsOf<CustomTimeLab>;
}) => (
  <node anchor={[align === 'left' ? 0 : 0.5, 0.5]} {...place}>
    <RichText size={size} align={align} outline={[2, 0]} slot={time.lab} />
    <CustomTimeLab timeFormat={TimeFormat.Words} urgentEnabled={warns} urgentColor="#30e57c" slot={slot} />
  </node>
);

/** The kinds of things at the left. */
export const Kinds = ({ slot }: { readonly slot: SlotsOf<ExpandableList> }) => (
  <Panel kind="well" size={[204, 570]} x={-543} y={-62}>
    <Menu size={[186, 550]} slot={slot} />
  </Panel>
);

const HEADINGS = ['剩余时间', '当前竞价', '一口价'];

/** Over a list of offers whose middle is at x. */
export const Headings = ({ slot, ...place }: Omit<Place, 'size'> & { readonly slot: SlotsOf<AuctionSort> }) => (
  <node {...place}>
    <AuctionSort slot={slot} />
    {HEADINGS.map((text, i) => (
      <node name={text} size={[150, 40]} x={[-132, 92, 396][i]!}>
        <UIButton slot={sort.buttons[i]!} />
        <Text text={text} look="small" x={-8} nodeSlot={sort.texts[i]!} />
        <Picture size={[13, 9]} x={text.length * 9 + 6} y={6} scaleY={-1} slot={sort.ups[i]!} />
        <Picture size={[13, 9]} x={text.length * 9 + 6} y={-6} slot={sort.downs[i]!} />
      </node>
    ))}
  </node>
);
