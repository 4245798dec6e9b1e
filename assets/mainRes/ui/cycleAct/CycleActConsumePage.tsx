/*
 * The page that rewards spending: a ribbon as its title, and the shared rebate layout with a
 * picture and a list.
 */
import { PathPicture } from '#kit';
import { prefab, slots } from '#src/engine/prefab/prefab';
import { CycleActConsumePage } from '#src/game/modules/cycleAct/view/rebates';
import { Ribbon } from './parts';
import { consumeItem, Rebate } from './rebates';

const $ = slots(CycleActConsumePage);

/**
 * Rebate calls thing with the place it has chosen, and the picture spreads it into its props. The
 * layout thus decides where the picture stands, while the slot still belongs to this page.
 */
export default prefab(
  <node name="CycleActConsumePage">
    <CycleActConsumePage />
    <Rebate
      thing={(place) => <PathPicture name="thing" {...place} slot={$.thing} />}
      cell={consumeItem}
      listSlot={$.list}
    />
    <Ribbon size={[300, 66]} x={-337} y={200} slot={$.titleImg} />
  </node>,
);
