import { Sprite } from '#src/engine/components/Sprite';
import { slots } from '#src/engine/prefab/prefab';
import type { Children, Slots, SlotsOf } from '#src/engine/prefab/tree';
import { UIButton } from '#src/game/component/buttons/UIButton';
import { TabStepCom } from '#src/game/component/lists/TabStepCom';
import { StepCom } from '#src/game/component/numbers/StepCom';
import { ResSprite } from '#src/game/component/pictures/ResSprite';
import { Picture, type Place, Text } from './basics';

const step = slots(StepCom);
const pages = slots(TabStepCom);

/** Its picture comes from the stepper: another one when the end is reached. */
const StepButton = ({ slot, ...place }: Place & { readonly slot: SlotsOf<UIButton> }) => (
  <node size={[44, 44]} {...place}>
    <UIButton slot={slot} />
    <Sprite />
    <ResSprite />
  </node>
);

/** To the ends, and one step at a time, around something as wide as this. */
const stepButtons = ($: Slots<StepCom> | Slots<TabStepCom>, width: number, short = false): Children => [
  <StepButton name="minus" x={-width / 2 - 32} slot={$.minusBtn} />,
  <StepButton name="add" x={width / 2 + 32} slot={$.addBtn} />,
  short ? null : <StepButton name="min" x={-width / 2 - 82} slot={$.minBtn} />,
  short ? null : <StepButton name="max" x={width / 2 + 82} slot={$.maxBtn} />,
];

type StepperProperties = Omit<Place, 'size'> & {
  /** Without the buttons to the least and to the greatest number. */
  readonly short?: boolean;
  readonly width?: number;
  readonly min?: number;
  readonly max?: number;
  readonly slot?: SlotsOf<StepCom> | undefined;
};

/** Chooses a number. A tap on it opens the keypad. */
export const Stepper = ({ short, width = 138, min, max, slot, nodeSlot, ...place }: StepperProperties) => (
  <node {...place} size={[width + (short ? 108 : 216), 48]} slot={nodeSlot}>
    <StepCom
      slot={slot}
      {...(min === undefined ? {} : { minValue: min })}
      {...(max === undefined ? {} : { maxValue: max })}
    />
    <Picture frame="input" size={[width, 46]}>
      <node name="edit" size={[width, 46]}>
        <UIButton slot={step.editBtn} />
      </node>
      <Text text="1" look="itemName" color="name" slot={step.numLab} />
    </Picture>
    {stepButtons(step, width, short)}
  </node>
);

/** Turns the pages of a long list. */
export const Pager = ({
  slot,
  nodeSlot,
  ...place
}: Omit<Place, 'size'> & { readonly slot?: SlotsOf<TabStepCom> | undefined }) => (
  <node {...place} size={[306, 48]} slot={nodeSlot}>
    <TabStepCom slot={slot} />
    <Text text="0/0" look="itemName" color="name" maxWidth={90} slot={pages.numLab} />
    {stepButtons(pages, 90)}
  </node>
);
