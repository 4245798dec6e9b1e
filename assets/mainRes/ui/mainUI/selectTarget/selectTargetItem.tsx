/*
 * Draws one row of the target list: head, name, owner, health, level and a mark at the corner.
 * SelectTargetItem fills them through its slots, and the whole row is a button. The selected
 * background lies over the plain one and starts hidden.
 */
import { PathPicture, Picture, Rich, Text } from '#kit';
import { Mask } from '#src/engine/components/Mask';
import { ProgressBar } from '#src/engine/components/ProgressBar';
import { prefab, slots } from '#src/engine/prefab/prefab';
import { UIButton } from '#src/game/component/buttons/UIButton';
import { AutoScrollLabel } from '#src/game/component/texts/AutoScrollLabel';
import { SelectTargetItem } from '#src/game/modules/fight/bar/SelectTargetItem';

const $ = slots(SelectTargetItem);
/**
 * The owner's node starts with a width of 0 and masks its label, so nothing of it shows until it
 * gets a width.
 */
const owner = slots(AutoScrollLabel);
const WIDTH = 252;
/**
 * Where the texts begin, 62 from the row's left edge: 62 - 126 = -64.
 */
const LEFT = 62 - WIDTH / 2;
/**
 * From -64 the bar reaches to 74. The level ends at 118, which leaves it 44.
 */
const BAR = 138;

export default prefab(
  <node name="selectTargetItem" size={[WIDTH, 62]}>
    <SelectTargetItem />
    <UIButton />
    <Picture frame="row" size={[WIDTH, 62]} />
    <Picture frame="row-selected" size={[WIDTH, 62]} active={false} nodeSlot={$.selectBg} />
    <PathPicture name="head" size={[48, 48]} x={32 - WIDTH / 2} slot={$.headIcon} />
    <Text look="field" color="name" x={LEFT} y={12} anchor={[0, 0.5]} maxWidth={116} slot={$.roleName} />
    <node name="owner" size={[0, 24]} y={12} anchor={[0, 0.5]} slot={owner.maskNode}>
      <Mask />
      <AutoScrollLabel slot={$.vectMask} />
      <Rich look="fieldSmall" color="player" anchor={[0, 0.5]} slot={owner.label} />
    </node>
    <Picture frame="unit-bar-track" size={[BAR, 12]} x={LEFT + BAR / 2} y={-13}>
      <node size={[BAR - 4, 8]}>
        <ProgressBar slot={$.hp_bar} />
        <Picture name="bar" frame="unit-bar-enemy" size={[BAR - 4, 8]} x={2 - BAR / 2} anchor={[0, 0.5]} />
      </node>
    </Picture>
    <Text look="fieldSmall" color="name" x={LEFT + BAR / 2} y={-13} slot={$.roleHp} />
    <Text look="fieldSmall" color="level" x={WIDTH / 2 - 8} y={-13} anchor={[1, 0.5]} slot={$.roleLevel} />
    <Picture
      frame="func-arena"
      size={[20, 20]}
      x={12 - WIDTH / 2}
      y={20}
      active={false}
      nodeSlot={$.attackedSelfMark}
    />
  </node>,
  SelectTargetItem,
);
