/*
 * Lays out the window that offers a boss fight: SideEntry gives the frame, the land and the go
 * button, DiceSide the dice and the roll button. Both are handed the same slots of BossFubenView,
 * so that class must have the fields of both, besides the name, monster and suit fields bound
 * here.
 */
import { DropDown, Heading, Text } from '#kit';
import { prefab, slots } from '#src/engine/prefab/prefab';
import { BossFubenView } from '#src/game/modules/boxBag/view/side/BossFubenView';
import { MonsterCom } from '#src/game/modules/commonComp/heroes/MonsterCom';
import { DiceSide, SideEntry } from './side';

const $ = slots(BossFubenView);

export default prefab(
  <SideEntry
    name="bossFubenView"
    $={$}
    component={<BossFubenView />}
    heading={<Text look="windowTitle" x={-255} y={226} anchor={[0, 0.5]} slot={$.nameLab} />}
    figures={
      <node name="boss" y={-200} scale={1.1}>
        <MonsterCom room={330} slot={$.monster} />
      </node>
    }
  >
    <DiceSide $={$} />
    <Heading text="防具套装" width={458} x={59} y={-59} />
    <Text look="small" color="body" x={262} y={-112} anchor={[0, 0.5]} wrap={208} lineHeight={26} slot={$.suitLab} />
    <DropDown icons rows={4} width={184} x={151} y={-112} slot={$.suits} />
  </SideEntry>,
);
