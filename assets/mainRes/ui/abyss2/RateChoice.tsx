/*
 * Draws three radio buttons for the rates 1 to 3, with the component that runs them on the root
 * node. The component finds each button and its lock by index, and a button's own parts show
 * whether it is chosen. Its import is renamed because the element exported here has the same name.
 */
import { Picture, type Place, Text } from '#kit';
import { slots } from '#src/engine/prefab/prefab';
import type { SlotsOf } from '#src/engine/prefab/tree';
import { UIButton, UIButtonType } from '#src/game/component/buttons/UIButton';
import { RateChoice as RateChoiceCom } from '#src/game/modules/commonComp/runs/RateChoice';

/**
 * Index i belongs to rate i + 1, for `buttons` and `locks` alike.
 */
const $ = slots(RateChoiceCom);
const button = slots(UIButton);
/**
 * With the default step of 128 the chips stand at -128, 0 and 128, with 12 free between them. A
 * step below 116 would make them overlap.
 */
const CHIP = [116, 46] as const;

/** Speeds of a run: `this.rates.choose(2)`. Its place is the middle one's. */
export const RateChoice = ({
  step = 128,
  slot,
  nodeSlot,
  ...place
}: Omit<Place, 'size'> & { readonly step?: number; readonly slot?: SlotsOf<RateChoiceCom> | undefined }) => (
  <node {...place} slot={nodeSlot}>
    <RateChoiceCom slot={slot} />
    {[1, 2, 3].map((rate, i) => (
      <node name={`rate${rate}`} size={CHIP} x={(i - 1) * step}>
        <UIButton buttonType={UIButtonType.Radio} selectColor={0xfff3d0} slot={$.buttons[i]!} />
        <Picture frame="chip" size={CHIP} nodeSlot={button.normalNode} />
        <Picture frame="chip-selected" size={CHIP} active={false} nodeSlot={button.selectedNode} />
        <Text text={`×${rate}`} look="itemName" color="body" slot={button.buttonTitle} />
        <Picture name="lock" frame="mark-lock" size={[20, 22]} x={34} active={false} nodeSlot={$.locks[i]!} />
      </node>
    ))}
  </node>
);
