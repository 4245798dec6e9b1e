/*
 * Lays out the pet shop: side tabs, a seller on a stage and a list of wares in three columns. The
 * wares use the cell of the general shop, so a change there shows here too. The tabs get a face of
 * their own, built around NavBtn, in place of the usual one.
 */
import { List, Panel, PathPicture, Stage, TAB_SIZES, Tabs, Text, tabFace, Window } from '#kit';
import { Widget } from '#src/engine/components/Widget';
import { prefab, slots } from '#src/engine/prefab/prefab';
import { UIButtonType } from '#src/game/component/buttons/UIButton';
import { NavBtn } from '#src/game/component/lists/navigation/NavBtn';
import { MonsterCom } from '#src/game/modules/commonComp/heroes/MonsterCom';
import { PetShopView } from '#src/game/modules/pet/view/PetShopView';
import { wareCell } from '../shop/wares';

const $ = slots(PetShopView);

/** A picture without a name. */
const tab = prefab(
  <node size={TAB_SIZES.side}>
    <NavBtn buttonType={UIButtonType.Radio} selectColor={0xfff3d0} />
    {tabFace({
      kind: 'side',
      size: TAB_SIZES.side,
      icon: <PathPicture name="icon" size={[42, 42]} slot={slots(NavBtn).icon} />,
    })}
  </node>,
  NavBtn,
);

/**
 * The seller is scaled inside the stage, so the stage keeps its size. The list ends at y -272 in
 * the panel, which leaves the strip below for the note at -292.
 */
export default prefab(
  <Window name="PetShopView" money={[$.money[0]!]}>
    <PetShopView />
    <node name="sides" size={[176, 0]}>
      <Widget margins={{ left: 0 }} />
      <Tabs kind="side" x={-6} y={284} tab={tab} slot={$.tabs} />
    </node>
    <Stage x={-300} y={-190}>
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
