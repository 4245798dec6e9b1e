/*
 * Lays out the dialog for speeding up an expedition: the trip's clock and progress bar on top,
 * then the item to spend with its name and the time saved, a stepper for the amount and the
 * confirm button. The view owns the clock as a whole, while the time text and bar belong to the
 * clock component.
 */
import { Bar, Button, Dialog, ItemCell, Rich, Stepper, Text } from '#kit';
import { prefab, slots } from '#src/engine/prefab/prefab';
import { TimeFormat } from '#src/game/component/numbers/CustomTimeLab';
import { PetAccelerateView } from '#src/game/modules/pet/view/PetAccelerateView';
import { TripClock } from '#src/game/modules/pet/view/TripClock';

const $ = slots(PetAccelerateView);
/**
 * Slots of the nested clock, to be used beneath the node that holds TripClock.
 */
const clock = slots(TripClock);

/**
 * The caption and the time are both anchored at their left edge, at x -240 and -134. A caption
 * wider than 106 would therefore run into the time.
 */
export default prefab(
  <node name="PetAccelerateView" size={[1366, 768]}>
    <PetAccelerateView />
    <Dialog title="探险加速" size={[620, 430]} closes>
      <node name="clock" y={118}>
        <TripClock format={TimeFormat.Words} slot={$.clock} />
        <Text text="探险进度：" x={-240} y={14} anchor={[0, 0.5]} />
        <Text look="itemName" color="gain" x={-134} y={14} anchor={[0, 0.5]} slot={clock.timeLab} />
        <Bar color="gold" width={480} y={-18} slot={clock.bar} />
      </node>
      <ItemCell x={-190} y={16} slot={$.item} />
      <Text look="itemName" color="name" x={-128} y={30} anchor={[0, 0.5]} slot={$.nameLab} />
      <Rich outline="black" x={-128} y={0} anchor={[0, 0.5]} slot={$.savedLab} />
      <Stepper y={-76} slot={$.step} />
      <Button kind="gold" label="加速" y={-160} slot={$.submitBtn} />
    </Dialog>
  </node>,
);
