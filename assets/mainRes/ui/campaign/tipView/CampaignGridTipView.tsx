/*
 * Lays out the tip for a single hexagon of the map, be it land to take or land with an errand on
 * it. The scene and owner stay the same, while the middle holds either the prize or the task and
 * the foot one of several actions. CampaignGridTipView decides which of them show by way of their
 * slots.
 */
import { Button, Dialog, Heading, OwnerBand, PathPicture, Picture, Rich, Text } from '#kit';
import { Sprite } from '#src/engine/components/Sprite';
import { prefab, slots } from '#src/engine/prefab/prefab';
import { CustomTimeLab } from '#src/game/component/numbers/CustomTimeLab';
import { CampaignGridTipView } from '#src/game/modules/campaign/view/tipView/CampaignGridTipView';
import { Rewards } from '../reward';
import { Offer, Scene } from './parts';

const $ = slots(CampaignGridTipView);
/**
 * The countdown is a component inside this one: $.timeLab binds it to the view, and time.lab gives
 * it the text it writes to.
 */
const time = slots(CustomTimeLab);
const [WIDTH, INNER] = [406, 360];
/**
 * Left edge of the contents, -180; -LEFT is the right edge, from which the time is set back by 14.
 */
const LEFT = -INNER / 2;
/**
 * Shared by the land and the colour on top, so that the colour covers it to the edge. Its opacity
 * of 224 out of 255 lets a little of the land through.
 */
const HEXAGON = [196, 177] as const;

/**
 * Prize and task lie over the same area, and Offer and both gold buttons sit at y = -267, so they
 * rely on the view to show one at a time. The feet of 95 are half the scene's height of 190, which
 * puts the ground, and with it the hexagon, right in the middle.
 */
export default prefab(
  <node name="CampaignGridTipView" size={[WIDTH, 636]}>
    <CampaignGridTipView />
    <Dialog size={[WIDTH, 636]} titleSlot={$.titleLab} closes>
      <Scene land="forest" tint={0x4a5a58} size={[380, 190]} scale={0.6} feet={95} y={162}>
        <Picture frame="hex-land" size={HEXAGON} />
        <node name="colour" size={HEXAGON} opacity={224}>
          <Sprite slot={$.colour} />
        </node>
        <Picture frame="button-add" size={[60, 60]} nodeSlot={$.plus} />
        <PathPicture name="errand" size={[104, 104]} slot={$.errandImg} />
      </Scene>
      <OwnerBand width={INNER} y={29} slot={$.owner} />
      <node name="prize" slot={$.prize}>
        <Heading text="占领奖励" width={INNER} x={LEFT} y={-58} />
        <Rewards width={INNER} size={80} x={LEFT} y={-122} slot={$.rewards} />
      </node>
      <node name="task" slot={$.task}>
        <Picture frame="panel-card-selected" size={[INNER, 88]} y={-50} />
        <Rich
          look="small"
          color="name"
          x={LEFT + 16}
          y={-34}
          anchor={[0, 0.5]}
          maxWidth={INNER - 24}
          slot={$.descLab}
        />
        <Text text="完成紧急任务后即可占领" look="tiny" color="note" x={LEFT + 16} y={-70} anchor={[0, 0.5]} />
        <node name="time">
          <CustomTimeLab slot={$.timeLab} />
          <Rich look="fieldSmall" x={-LEFT - 14} y={-70} anchor={[1, 0.5]} slot={time.lab} />
        </node>
      </node>
      <Offer $={$} width={INNER} y={-267} />
      <Button kind="gold" label="前往" size={[INNER, 60]} y={-267} slot={$.taskBtn} />
      <Button kind="gold" label="完成" size={[INNER, 60]} y={-267} slot={$.finishBtn} />
    </Dialog>
  </node>,
);
