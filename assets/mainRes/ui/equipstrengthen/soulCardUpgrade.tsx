import { ActionRow, Button, growthRow, Heading, List, Panel, Picture } from '#kit';
import { prefab, slots } from '#src/engine/prefab/prefab';
import { Flash } from '#src/game/modules/commonComp/Flash';
import { SoulCardUpgradePage } from '#src/game/modules/equipment/soulCard/SoulCardUpgradePage';
import { sixCards } from './cards';
import { BigLevel, INSIDE, Sheet } from './parts';

const $ = slots(SoulCardUpgradePage);

export default prefab(
  <node name="soulCardUpgrade">
    <SoulCardUpgradePage />
    <Panel kind="window" size={[636, 640]} x={-165} y={-40} />
    {sixCards($.places)}
    <Button name="btnSuit" label="羁绊" size={[204, 54]} x={-165} y={-318} slot={$.btnSuit} />
    <Sheet title="魂卡槽位" isTall>
      <Picture frame="lamp-glow" size={[420, 240]} y={190} active={false}>
        <Flash growth={1.4} slot={$.flash} />
      </Picture>
      <BigLevel y={208} slot={$.level} />
      <Heading text="卡槽属性" width={260} x={-INSIDE / 2} y={112} />
      <List size={[INSIDE, 170]} y={4} cell={growthRow} slot={$.attrs} />
      <Heading text="消耗材料" width={260} x={-INSIDE / 2} y={-122} />
      <ActionRow label="升级" prices={2} width={INSIDE} y={-256} slot={$.action} />
    </Sheet>
  </node>,
);
