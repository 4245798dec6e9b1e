/*
 * Draws the HUD of the super boss fight: health and clock at the top, the chosen difficulty, suit
 * and rate at the left, and the frame shared with other side fights. BossHealth sits on the top
 * panel and gets its face, bar and bar text through its own slots, apart from those of the fight
 * component.
 */
import { Bar, FILL, Lair, Panel, PathPicture, Picture, Text } from '#kit';
import { Widget } from '#src/engine/components/Widget';
import { prefab, slots } from '#src/engine/prefab/prefab';
import { StandsOnTop, TopPlace } from '#src/game/component/base/TopPlaces';
import { BossFubenFightCom } from '#src/game/modules/boxBag/view/side/BossFubenFightCom';
import { BossHealth } from '#src/game/modules/commonComp/fights/BossHealth';
import { AutoLootAdvice, CardLine, FightClock, LEFT, SideFightFrame } from './side';

const $ = slots(BossFubenFightCom);
const health = slots(BossHealth);

/**
 * The three card lines lie 48 apart, their values all at x 30, so a fourth would need a panel
 * higher than 150. SideFightFrame is called as a plain function and its result placed among the
 * children. The advice has a seat node around it that carries the widget, which keeps the
 * alignment to the bottom edge off the advice itself.
 */
export default prefab(
  <node name="bossFubenFightCom" size={[1366, 768]}>
    <BossFubenFightCom />
    <Widget margins={FILL} />
    <Panel kind="hud" size={[520, 104]}>
      <BossHealth />
      <StandsOnTop place={TopPlace.OwnBar} />
      <Widget margins={{ centerX: 0, top: 2 }} />
      <Lair size={84} x={-204} slot={health.face} />
      <Text text="超级首领挑战" look="itemName" color="name" x={-148} y={22} anchor={LEFT} />
      <FightClock $={$} x={240} y={22} />
      <Bar color="red" width={380} x={42} y={-18} slot={health.bar} textSlot={health.barLab} />
    </Panel>
    <Panel kind="hud" size={[248, 150]}>
      <Widget margins={{ left: 12, top: 150 }} />
      <CardLine text="难度" y={48}>
        <Text look="itemName" color="level" x={30} slot={$.levelLab} />
      </CardLine>
      <CardLine text="套装" y={0}>
        <PathPicture name="suit" size={[38, 38]} x={30} slot={$.suit} />
      </CardLine>
      <CardLine text="倍率" y={-48}>
        <PathPicture name="rate" size={[80, 48]} x={30} slot={$.rate} />
      </CardLine>
    </Panel>
    {SideFightFrame({ $ })}
    <node name="lost" y={90} slot={$.lost}>
      <Picture frame="ui/arena/arena/txt_jjc_002" size={[260, 134]} />
    </node>
    <node name="adviceSeat" size={[484, 50]}>
      <Widget margins={{ centerX: 0, bottom: 176 }} />
      <AutoLootAdvice slot={$.advice} />
    </node>
  </node>,
);
