/*
 * Builds the random event window and, apart from it, the prefab of one event card. The card prefab
 * goes to the view component as a property, while the window offers it an empty reel behind a mask
 * to put cards in. Two arrows at the sides and a layer of rays, which starts inactive, are also
 * handed to the view by slots.
 */
import { Crest, Panel, PathPicture, Picture, Text } from '#kit';
import { Mask } from '#src/engine/components/Mask';
import { TouchBlock } from '#src/engine/components/TouchBlock';
import { prefab, slots } from '#src/engine/prefab/prefab';
import { Shade } from '#src/game/component/pictures/Shade';
import { CamRandomCell } from '#src/game/modules/campaign/view/CamRandomCell';
import { CamRandomEventView } from '#src/game/modules/campaign/view/CamRandomEventView';
import { FillWindow } from '#src/manager/views/FillWindow';

const $ = slots(CamRandomEventView);
const cell = slots(CamRandomCell);
const CARD = [460, 116] as const;
/**
 * Size of the well behind the reel. The masked window is 8 smaller both ways, 488 by 444, so cards
 * are cut off 4 inside the well's edge.
 */
const [WIDTH, HEIGHT] = [496, 452];

/**
 * The picture, the beast and the errand sign share the seat at x = -142, so they cover one another
 * if shown together.
 */
const card = prefab(
  <node name="card" size={CARD}>
    <CamRandomCell />
    <Picture frame="panel-card" size={CARD} slot={cell.frame} />
    <node name="content" slot={cell.content}>
      <PathPicture name="picture" size={[100, 100]} x={-142} slot={cell.buildImg} />
      <Picture name="beast" frame="func-boss" size={[76, 76]} x={-142} nodeSlot={cell.bossNode} />
      <Picture name="errand" frame="func-log" size={[76, 76]} x={-142} nodeSlot={cell.missionImg} />
      <Text look="amount" color="name" x={-68} anchor={[0, 0.5]} maxWidth={280} slot={cell.nameLab} />
    </node>
  </node>,
);

export default prefab(
  <node name="CamRandomEventView" size={[1366, 768]}>
    <CamRandomEventView card={card} />
    <node name="dim" opacity={165}>
      <FillWindow />
      <Shade />
      <TouchBlock />
    </node>
    <node name="rays" active={false} slot={$.rays}>
      <Picture frame="lamp-rays" size={[1200, 1200]} opacity={150} />
    </node>
    <Picture frame="lamp-rays" size={[1240, 1240]} y={-10} opacity={120} />
    <Panel kind="window" size={[578, 578]} y={-10} />
    <Panel kind="well" size={[WIDTH, HEIGHT]} y={-10} />
    <node name="window" size={[WIDTH - 8, HEIGHT - 8]} y={-10}>
      <Mask />
      <node name="reel" slot={$.layout} />
    </node>
    {([-1, 1] as const).map((side, i) => (
      <Picture
        name="arrow"
        frame="arrow-down"
        size={[60, 40]}
        x={side * 276}
        y={-10}
        angle={-90 * side}
        nodeSlot={$.arrows[i]}
      />
    ))}
    <Crest text="随机事件" y={274} />
  </node>,
);
