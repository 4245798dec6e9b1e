/*
 * Fills the shared side entry page with a title, three monster figures and the dice part, tied to
 * the view's slots.
 */
import { Text } from '#kit';
import { prefab, slots } from '#src/engine/prefab/prefab';
import { TreasureFubenView } from '#src/game/modules/boxBag/view/side/TreasureFubenView';
import { MonsterCom } from '#src/game/modules/commonComp/heroes/MonsterCom';
import { DiceSide, SideEntry } from './side';

const $ = slots(TreasureFubenView);
/**
 * x, y and scale; a negative scale mirrors the figure. So -1.05 gives scaleX -1.05 but scaleY
 * 1.05, else it would hang upside down.
 */
const PLACES = [
  [-134, -66, 1.05],
  [134, -58, -1.05],
  [6, -210, 1.6],
] as const;

export default prefab(
  <SideEntry
    name="treasureFubenView"
    $={$}
    component={<TreasureFubenView />}
    heading={<Text text="宝藏副本" look="windowTitle" x={-255} y={226} anchor={[0, 0.5]} />}
    figures={PLACES.map(([x, y, scale], i) => (
      <node name="treasure" x={x} y={y} scaleX={scale} scaleY={Math.abs(scale)}>
        <MonsterCom slot={$.monsters[i]} />
      </node>
    ))}
  >
    <DiceSide $={$} />
  </SideEntry>,
);
