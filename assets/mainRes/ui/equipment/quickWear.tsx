import { Button, EquipmentCell, IconButton, ItemCell, Panel, Rich } from '#kit';
import { prefab, slots } from '#src/engine/prefab/prefab';
import { CustomTimeLab, TimeFormat } from '#src/game/component/numbers/CustomTimeLab';
import { QuickWearEquipCom } from '#src/game/modules/equipment/view/QuickWearEquipCom';
import { QualityName } from './info/pieces';

const $ = slots(QuickWearEquipCom);
const time = slots(CustomTimeLab);
const AT_CELL = { x: -86, y: 2, size: 72 } as const;

/** Offers something better to wear, or something to use. */
export default prefab(
  <node name="quickWear" size={[264, 116]}>
    <QuickWearEquipCom />
    <Panel kind="hud" name="body" size={[264, 116]} nodeSlot={$.body}>
      <EquipmentCell {...AT_CELL} slot={$.equipCell} />
      <ItemCell {...AT_CELL} slot={$.itemCell} />
      <QualityName look="field" x={-40} y={36} maxWidth={134} slot={$.qualityLab} />
      <Button name="wearBtn" kind="gold" size={[148, 44]} x={40} y={2} slot={$.wearBtn} labelSlot={$.btnLabel} />
      <node name="countdown" x={40} y={-38}>
        <CustomTimeLab timeFormat={TimeFormat.Seconds} slot={$.countdownLab} />
        <Rich look="fieldSmall" slot={time.lab} />
      </node>
      <IconButton name="close" frame="button-close" size={[34, 34]} x={126} y={52} slot={$.closeBtn} />
    </Panel>
  </node>,
);
