/*
 * Offers two ways to choose: a switch that stands alone, and an answer that belongs to a group.
 * Both show one of two pictures, which the UIButton receives by slot; the picture for off is the
 * active one at the start.
 */
import { slots } from '#src/engine/prefab/prefab';
import type { SlotsOf } from '#src/engine/prefab/tree';
import { UIButton, UIButtonType } from '#src/game/component/buttons/UIButton';
import { Picture, type Place, Text } from './basics';

const button = slots(UIButton);

type SwitchProperties = Omit<Place, 'size'> & { readonly slot?: SlotsOf<UIButton> | undefined };

/** On or off. */
export const Switch = ({ slot, nodeSlot, ...place }: SwitchProperties) => (
  <node {...place} size={[80, 44]} slot={nodeSlot}>
    <UIButton buttonType={UIButtonType.CheckBox} slot={slot} />
    <Picture frame="switch-off" nodeSlot={button.normalNode} />
    <Picture frame="switch-on" active={false} nodeSlot={button.selectedNode} />
  </node>
);

/**
 * The lamp is centred at half of this, so it begins right at the left end, from which an answer
 * counts its positions.
 */
const LAMP = 34;

/**
 * The width covers lamp and text, all of which can be tapped. At 200 the text starts at 46 and may
 * take 154.
 */
type ChoiceProperties = SwitchProperties & { readonly label: string; readonly width: number };

/** One answer to a question. Its place is the left end; the other answers are its siblings. */
export const Choice = ({ label, width, slot, nodeSlot, ...place }: ChoiceProperties) => (
  <node {...place} size={[width, 48]} anchor={[0, 0.5]} slot={nodeSlot}>
    <UIButton buttonType={UIButtonType.Radio} selectColor={0xfff3d0} slot={slot} />
    <Picture frame="radio" size={[LAMP, LAMP]} x={LAMP / 2} nodeSlot={button.normalNode} />
    <Picture frame="radio-on" size={[LAMP, LAMP]} x={LAMP / 2} active={false} nodeSlot={button.selectedNode} />
    <Text
      text={label}
      look="tab"
      color={0xaeb7c6}
      x={LAMP + 12}
      anchor={[0, 0.5]}
      maxWidth={width - LAMP - 12}
      slot={button.buttonTitle}
    />
  </node>
);
