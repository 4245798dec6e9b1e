import { List, Panel, Stage, Text, Window } from '#kit';
import { prefab, slots } from '#src/engine/prefab/prefab';
import { MonsterCom } from '#src/game/modules/commonComp/MonsterCom';
import { PetShopView } from '#src/game/modules/pet/view/PetShopView';
import { wareCell } from '../shop/wares';

const $ = slots(PetShopView);

export default prefab(
  <Window name="PetShopView" money={[$.money[0]!]}>
    <PetShopView />
    <Stage x={-362} y={-190}>
      <node scale={2.6}>
        <MonsterCom slot={$.seller} />
      </node>
    </Stage>
    <Panel kind="window" size={[712, 648]} x={303} y={-40}>
      <List cell={wareCell} columns={3} gap={10} size={[676, 580]} y={18} slot={$.list} />
      <Text text="每日0:00刷新，每周一0:00刷新" look="small" color="note" x={-332} y={-292} anchor={[0, 0.5]} />
    </Panel>
  </Window>,
);
