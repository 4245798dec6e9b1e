import { List, Panel, Picture, Rich, Stage, Text } from '#kit';
import { prefab, slots } from '#src/engine/prefab/prefab';
import { HangingCom, TitleCom } from '#src/game/modules/commonComp/dressUpModels';
import { HeroCom } from '#src/game/modules/commonComp/HeroCom';
import { MonsterCom } from '#src/game/modules/commonComp/MonsterCom';
import { NormalModelCom } from '#src/game/modules/commonComp/NormalModelCom';
import { AdventureShopPage } from '#src/game/modules/openServerLaunch/view/AdventureShopPage';
import { wareCell } from '../shop/wares';

const $ = slots(AdventureShopPage);
const model = slots(NormalModelCom);

export default prefab(
  <node name="AdventureShopPage">
    <AdventureShopPage />
    <Stage x={-279} y={-212} width={400}>
      <node name="figure" scale={0.62}>
        <NormalModelCom slot={$.figure} />
        <node name="hero">
          <HeroCom slot={model.heroCom} />
        </node>
        <node name="monster">
          <MonsterCom slot={model.monsterCom} />
        </node>
        <node name="title">
          <TitleCom slot={model.titleCom} />
        </node>
        <node name="hanging">
          <HangingCom slot={model.hangingCom} />
        </node>
      </node>
    </Stage>
    <Text name="prize" look="windowTitle" color="name" x={-279} y={200} slot={$.nameLab} />
    <Picture frame="toast" size={[440, 40]} x={-279} y={-308}>
      <Rich look="small" color="name" align="center" slot={$.title} />
    </Picture>
    <Panel kind="window" size={[710, 648]} x={304} y={-40}>
      <List cell={wareCell} columns={3} gap={10} size={[664, 610]} settings={{ paddingTop: 8 }} slot={$.list} />
    </Panel>
  </node>,
);
