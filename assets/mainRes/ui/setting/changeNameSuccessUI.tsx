/*
 * Congratulates the player on a new name, with the hero on a pedestal before turning rays of light
 * and the name and level below. The heading is fixed text; ChangeNameSuccessUI fills the hero,
 * name and level through slots. The pedestal precedes the hero in the tree so that the feet are
 * drawn over it.
 */
import { Picture, Text } from '#kit';
import { prefab, slots } from '#src/engine/prefab/prefab';
import { HeroCom } from '#src/game/modules/commonComp/heroes/HeroCom';
import { ChangeNameSuccessUI } from '#src/game/modules/setting/view/ChangeNameSuccessUI';

const $ = slots(ChangeNameSuccessUI);

export default prefab(
  <node name="changeNameSuccessUI" size={[1366, 768]}>
    <ChangeNameSuccessUI />
    <Picture frame="lamp-rays" size={[760, 760]} y={40} opacity={130} />
    <Picture frame="ribbon" size={[460, 64]} y={236}>
      <Text text="恭喜你改名成功！" look="title" color={0xffffff} y={4} maxWidth={380} />
    </Picture>
    <Picture frame="pedestal" size={[320, 96]} y={-120} />
    <node name="hero" y={-112} scale={1.65}>
      <HeroCom slot={$.heroCom} />
    </node>
    <Text look="windowTitle" color={0xffffff} y={-206} maxWidth={460} slot={$.nameLabel} />
    <Text look="itemName" color="level" y={-252} slot={$.lvLabel} />
  </node>,
);
