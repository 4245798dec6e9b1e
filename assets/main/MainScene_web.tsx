/*
 * Builds the first screen: backdrop, logo, account dialog, lamp and progress text on one canvas.
 * `MainEntry2` reaches dialog, lamp and progress through its slots.
 */
import { first, Picture, Text } from '#kit';
import { Canvas } from '#src/engine/components/Canvas';
import { prefab, slots } from '#src/engine/prefab/prefab';
import { MainEntry2 } from '#src/game/modules/boot/MainEntry2';
import { Breath } from '#src/game/modules/login/view/Breath';
import { FillWindow } from '#src/manager/views/FillWindow';
import { AccountDialog } from './accountBox';

const $ = slots(MainEntry2);

/**
 * The backdrop comes before the rest so that it lies behind. The lamp starts inactive and stays
 * unseen until something activates its node.
 */
export default prefab(
  first(
    <node name="Canvas" size={[1366, 768]}>
      <Canvas />
      <MainEntry2 />
      <Picture frame="backdrop-title" size={[1366, 768]}>
        <FillWindow scales />
      </Picture>
      <Picture frame="logo" size={[496, 200]} y={250} />
      <AccountDialog slot={$.accountBox} />
      <Picture frame="marker-lamp" size={[68, 68]} y={-256} active={false} nodeSlot={$.lamp}>
        <Breath />
      </Picture>
      <Text text="0%" look="field" color="name" y={-306} slot={$.progress} />
    </node>,
  ),
);
