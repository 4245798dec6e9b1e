import { Backdrop, Heading, List, Panel, Picture, Stage, Text } from '#kit';
import type { Children, Slots } from '#src/engine/prefab/tree';
import { HorizontalAlignment } from '#src/framework/game/VirtualList/VirtualListTypes';
import type { BossSysPage } from '#src/game/modules/bossSys/view/BossSysPage';
import { MonsterCom } from '#src/game/modules/commonComp/heroes/MonsterCom';
import { bossCell, dropCell, placeCell } from './cells';

/** Lands at the left, a boss on his stage with his neighbours below, what he leaves behind at the right. */
export const board = ($: Slots<BossSysPage>, aside: Children): Children => [
  <Backdrop pathSlot={$.back} />,
  <Stage width={410} x={-21} y={-176}>
    <node name="figure" y={-4}>
      <MonsterCom room={350} slot={$.monster} />
    </node>
  </Stage>,
  <Picture frame="name-plate" tint={0xc4813c} size={[250, 44]} x={-21} y={258}>
    <Text look="title" maxWidth={230} slot={$.nameLab} />
  </Picture>,
  <Text look="itemName" color="level" x={-21} y={219} slot={$.levelLab} />,
  <List name="places" cell={placeCell} gap={8} size={[228, 640]} x={-371} y={-46} slot={$.places} />,
  <List
    name="bosses"
    cell={bossCell}
    rows={1}
    gap={8}
    size={[424, 128]}
    x={-21}
    y={-306}
    settings={{ horizontalAlignment: HorizontalAlignment.CENTER }}
    slot={$.bosses}
  />,
  <Panel kind="window" size={[436, 646]} x={439} y={-39}>
    <Heading text="掉落预览" width={300} x={-205} y={292} />
    <List name="drops" cell={dropCell} columns={5} gap={10} size={[404, 240]} y={138} slot={$.drops} />
    {aside}
  </Panel>,
];
