/*
 * Lays out the small tip about one talent: its chip, name and score, with the effect below.
 * BaseTip and the close area stand beside PetTalentTipView on the full-size node.
 */
import { CloseArea, Panel, Rich, Text } from '#kit';
import { Label } from '#src/engine/components/Label';
import { prefab, slots } from '#src/engine/prefab/prefab';
import { BaseTip } from '#src/game/component/base/BaseTip';
import { QualityLabel } from '#src/game/component/texts/QualityLabel';
import { PetTalentTipView } from '#src/game/modules/pet/view/PetTalentTipView';
import { Talent } from './parts';

const $ = slots(PetTalentTipView);

/**
 * The panel is anchored at its top edge, so the content moves down by 95, half of the height 190,
 * to count from the middle. Change both together. The description is 304 wide, the panel's 344
 * less 20 at each side.
 */
export default prefab(
  <node name="PetTalentTipView" size={[1366, 768]}>
    <PetTalentTipView />
    <BaseTip />
    <CloseArea />
    <Panel kind="tip" size={[344, 190]} anchor={[0.5, 1]} nodeSlot={$.itemnode}>
      <node name="content" y={-95}>
        <Talent x={-106} y={42} slot={$.cell} />
        <node name="name" x={-46} y={54} anchor={[0, 0.5]}>
          <Label style={{ size: 23, outline: [2, 0x151517] }} maxWidth={200} />
          <QualityLabel slot={$.nameLab} />
        </node>
        <Text look="small" color="note" x={-46} y={26} anchor={[0, 0.5]} slot={$.scoreLab} />
        <Text text="天赋效果" look="small" color="note" x={-152} y={-22} anchor={[0, 0.5]} />
        <Rich look="body" x={-152} y={-54} anchor={[0, 0.5]} maxWidth={304} slot={$.descLab} />
      </node>
    </Panel>
  </node>,
);
