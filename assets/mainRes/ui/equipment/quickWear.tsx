/*
 * Lays out the small bar that offers one thing at a time, with its name, a countdown, a button to
 * accept and one to close. The body is a separate node under a column that resizes, so hiding the
 * body lets the root shrink while its component stays active.
 */
import { Button, EquipmentCell, IconButton, ItemCell, Panel, Rich } from '#kit';
import { Layout } from '#src/engine/components/Layout';
import { prefab, slots } from '#src/engine/prefab/prefab';
import { CustomTimeLab, TimeFormat } from '#src/game/component/numbers/CustomTimeLab';
import { QuickWearEquipCom } from '#src/game/modules/equipment/view/QuickWearEquipCom';
import { QualityName } from './info/pieces';

const $ = slots(QuickWearEquipCom);
/**
 * The countdown text belongs to CustomTimeLab on its own node, so it needs handles apart from
 * those of QuickWearEquipCom.
 */
const time = slots(CustomTimeLab);
/**
 * Both cells take this place, so only one may be shown. It covers x -146 to -104, and the name
 * starts at -98.
 */
const AT_CELL = { x: -125, size: 42 } as const;

/** Offers something better to wear, or something to use. It takes no room while it has nothing to offer. */
export default prefab(
  <node name="quickWear" size={[300, 48]}>
    <QuickWearEquipCom />
    <Layout kind="column" resize="container" />
    <Panel kind="hud" name="body" size={[300, 48]} nodeSlot={$.body}>
      <EquipmentCell {...AT_CELL} slot={$.equipCell} />
      <ItemCell {...AT_CELL} slot={$.itemCell} />
      <QualityName look="fieldSmall" x={-98} y={10} maxWidth={108} slot={$.qualityLab} />
      <Button name="wearBtn" kind="gold" size={[94, 44]} x={62} slot={$.wearBtn} labelSlot={$.btnLabel} />
      <node name="countdown" x={-98} y={-11} anchor={[0, 0.5]}>
        <CustomTimeLab timeFormat={TimeFormat.Seconds} slot={$.countdownLab} />
        <Rich look="fieldSmall" anchor={[0, 0.5]} slot={time.lab} />
      </node>
      <IconButton name="close" frame="button-close" size={[34, 34]} x={130} slot={$.closeBtn} />
    </Panel>
  </node>,
);
