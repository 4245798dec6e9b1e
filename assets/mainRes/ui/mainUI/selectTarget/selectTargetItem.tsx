import { PathPicture, Picture, Text } from '#kit';
import { ProgressBar } from '#src/engine/components/ProgressBar';
import { prefab, slots } from '#src/engine/prefab/prefab';
import { UIButton } from '#src/game/component/buttons/UIButton';
import { SelectTargetItem } from '#src/game/modules/fight/bar/SelectTargetItem';

const $ = slots(SelectTargetItem);
const WIDTH = 252;
const BAR = 180;

export default prefab(
  <node name="selectTargetItem" size={[WIDTH, 62]}>
    <SelectTargetItem />
    <UIButton />
    <Picture frame="row" size={[WIDTH, 62]} />
    <Picture frame="row-selected" size={[WIDTH, 62]} active={false} nodeSlot={$.selectBg} />
    <PathPicture name="head" size={[48, 48]} x={32 - WIDTH / 2} slot={$.headIcon} />
    <Text look="field" color="name" x={62 - WIDTH / 2} y={14} anchor={[0, 0.5]} maxWidth={116} slot={$.roleName} />
    <Text look="fieldSmall" color="level" x={WIDTH / 2 - 10} y={14} anchor={[1, 0.5]} slot={$.roleLevel} />
    <Picture frame="unit-bar-track" size={[BAR, 12]} x={62 - WIDTH / 2 + BAR / 2} y={-7}>
      <node size={[BAR - 4, 8]}>
        <ProgressBar slot={$.hp_bar} />
        <Picture name="bar" frame="unit-bar-enemy" size={[BAR - 4, 8]} x={2 - BAR / 2} anchor={[0, 0.5]} />
      </node>
    </Picture>
    <Text look="fieldSmall" color="name" x={62 - WIDTH / 2 + BAR / 2} y={-7} slot={$.roleHp} />
    <Text
      look="fieldSmall"
      color="player"
      x={62 - WIDTH / 2}
      y={-22}
      anchor={[0, 0.5]}
      maxWidth={BAR}
      slot={$.vestLab}
    />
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
