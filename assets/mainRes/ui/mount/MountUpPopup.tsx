/*
 * Announces a new mount: its figure on the left, and on the right a ribbon, its name in the colour
 * of its quality and its passive skills. MountUpPopup fills them through slots.
 */
import { Arrival, Heading, Picture, Text } from '#kit';
import { Label } from '#src/engine/components/Label';
import { prefab, slots } from '#src/engine/prefab/prefab';
import { QualityLabel } from '#src/game/component/texts/QualityLabel';
import { MountUpPopup } from '#src/game/modules/mount/view/MountUpPopup';
import { Figure, SkillRow } from '../hero2/parts';

const $ = slots(MountUpPopup);

/**
 * Both skill rows are always built, at 73 and -57, and share the content node with their heading,
 * so the three can be shown or hidden together.
 */
export default prefab(
  <Arrival name="MountUpPopup">
    <MountUpPopup showAnimation />
    <Figure scale={1.34} stand={350} x={-253} y={-254} slot={$.heroCom} flashSlot={$.flash} />
    <Picture name="ribbon" frame="ribbon" size={[354, 60]} x={302} y={276}>
      <Text text="新坐骑！" look="title" y={4} />
    </Picture>
    <node name="name" x={302} y={190}>
      <Label style={{ size: 38, face: 'title', outline: [3, 0x151517] }} />
      <QualityLabel slot={$.qualityLab} />
    </node>
    <node name="content" slot={$.content}>
      <Heading text="被动" width={240} x={116} y={104} />
      {[0, 1].map((i) => (
        <SkillRow width={500} x={122} y={73 - i * 130} slot={$.skills[i]} />
      ))}
    </node>
  </Arrival>,
);
