/*
 * Lays out the wide tip for the dragon's lair: the scene with torches on top, owner and slayer
 * side by side below it, then the daily rewards at the left and the action at the right.
 * CampaignDragonTipView fills the slots, and Scene, Rewards and Offer are shared with the other
 * tips.
 */
import { Dialog, Heading, OwnerBand, Picture, Text } from '#kit';
import { Skeleton } from '#src/engine/components/Skeleton';
import { prefab, slots } from '#src/engine/prefab/prefab';
import { CampaignDragonTipView } from '#src/game/modules/campaign/view/tipView/CampaignDragonTipView';
import { Building } from '../building';
import { Rewards } from '../reward';
import { Offer, Scene } from './parts';

const $ = slots(CampaignDragonTipView);
/**
 * HALF is the width of one of the two columns below the scene.
 */
const [WIDTH, HEIGHT, HALF] = [786, 656, 362];
/**
 * Left edge of the contents, 23 inside the dialog: 23 - 393 = -370. The right edge is -LEFT. With
 * HALF the columns are centred at -189 and 189, which leaves a gap of 16 between them.
 */
const LEFT = 23 - WIDTH / 2;

/**
 * Offer hangs from the right edge: 370 - 172 = 198 is its middle, so it begins at 26, clear of the
 * rewards that end at -370 + 376 = 6.
 */
export default prefab(
  <node name="CampaignDragonTipView" size={[WIDTH, HEIGHT]}>
    <CampaignDragonTipView />
    <Dialog size={[WIDTH, HEIGHT]} titleSlot={$.titleLab} closes>
      <Scene land="lair" tint={0x74749a} size={[760, 348]} scale={0.76} feet={46} y={94}>
        <Picture frame="lamp-glow" size={[760, 520]} y={120} opacity={170} />
        {[-270, 290].map((x) => (
          <node name="torch" x={x} y={12} scale={1.35}>
            <Skeleton path="mapThing/other/torch/ske" animation="animation" loop />
          </node>
        ))}
        <Building size={270} x={10} y={34} slot={$.build} />
      </Scene>
      <OwnerBand width={HALF} x={LEFT + HALF / 2} y={-113} slot={$.owner} />
      <Picture frame="row" size={[HALF, 44]} x={-LEFT - HALF / 2} y={-113}>
        <Picture frame="func-power" size={[28, 28]} x={30 - HALF / 2} />
        <Text text="屠龙者：" look="small" color="note" x={54 - HALF / 2} anchor={[0, 0.5]} />
        <Text look="itemName" color="player" x={HALF / 2 - 18} anchor={[1, 0.5]} maxWidth={200} slot={$.slayerLab} />
      </Picture>
      <Heading text="归属服务器每日奖励" width={420} x={LEFT} y={-166} />
      <Rewards width={376} x={LEFT} y={-240} slot={$.rewards} />
      <Offer $={$} width={344} x={-LEFT - 172} y={-250} />
    </Dialog>
  </node>,
);
