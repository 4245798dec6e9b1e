import { FILL, PageStack, Tabs, Window } from '#kit';
import { Sprite } from '#src/engine/components/Sprite';
import { Widget } from '#src/engine/components/Widget';
import { prefab, slots } from '#src/engine/prefab/prefab';
import { ResSprite } from '#src/game/component/pictures/ResSprite';
import { SoulCelebrationMainView } from '#src/game/modules/soulCelebration/view/SoulCelebrationMainView';

const $ = slots(SoulCelebrationMainView);

export default prefab(
  <Window name="soulCelebrationMainView" money={[$.money[0]!, $.money[1]!]}>
    <SoulCelebrationMainView />
    <node name="back" size={[1366, 768]}>
      <Widget margins={FILL} />
      <Sprite size="custom" />
      <ResSprite slot={$.back} />
    </node>
    <PageStack
      paths={['ui/soulCelebration/soulTreasurePage', 'ui/soulCelebration/soulCelebrationRmbPage']}
      slot={$.pages}
    />
    <node name="sides" size={[176, 0]}>
      <Widget margins={{ left: 0 }} />
      <Tabs kind="side" x={-6} y={284} slot={$.navBar} />
    </node>
  </Window>,
);
