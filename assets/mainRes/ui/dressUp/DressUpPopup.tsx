/*
 * Presents a newly gained look: a hero or a weapon on a stage at the left, and a ribbon, the name
 * in its quality and the skill at the right. DressUpPopup receives both models, the flash around
 * them and the labels through its slots.
 */
import { Arrival, Picture, Stage, Struck, Text } from '#kit';
import { Label } from '#src/engine/components/Label';
import { prefab, slots } from '#src/engine/prefab/prefab';
import { QualityLabel } from '#src/game/component/texts/QualityLabel';
import { WeaponModelCom } from '#src/game/modules/commonComp/heroes/dressUpModels';
import { HeroCom } from '#src/game/modules/commonComp/heroes/HeroCom';
import { DressUpPopup } from '#src/game/modules/dressUp/view/DressUpPopup';
import { SkillPlate } from './parts';

const $ = slots(DressUpPopup);

/**
 * The flash is centred 150 above the stage's origin, and the figure is moved down by the same 150,
 * so the hero's feet are back on the stage. The weapon has no feet to place and hangs 40 above the
 * flash's centre. Changing one of the two 150s alone would lift or sink the hero.
 */
export default prefab(
  <Arrival name="DressUpPopup">
    <DressUpPopup showAnimation />
    <Stage width={440} x={-253} y={-274}>
      <Struck size={300} y={150} slot={$.flash}>
        <node name="figure" y={-150} scale={1.35}>
          <HeroCom slot={$.heroCom} />
        </node>
        <node name="weapon" y={40} scale={2.4}>
          <WeaponModelCom slot={$.weaponNode} />
        </node>
      </Struck>
    </Stage>
    <Picture name="ribbon" frame="ribbon" size={[354, 60]} x={302} y={206}>
      <Text look="title" y={4} slot={$.tips} />
    </Picture>
    <node name="name" x={302} y={110}>
      <Label style={{ size: 40, face: 'title', outline: [3, 0x151517] }} />
      <QualityLabel slot={$.qualityLab} />
    </node>
    <SkillPlate width={460} x={302} y={-20} slot={$.skill} />
  </Arrival>,
);
