/*
 * Lays out the overlay of a timed monster fight: a bar at the top centre with three monster faces,
 * their counts and a clock, and a panel at the left with the difficulty and the drop rate. The
 * component sits on the root, and the parts it has to fill are tied to it by the slots in `$`. The
 * clock, the common frame and the loot advice come from the shared side parts and get the same
 * `$`.
 */
import { FILL, Lair, Panel, PathPicture, Text } from '#kit';
import { Widget } from '#src/engine/components/Widget';
import { prefab, slots } from '#src/engine/prefab/prefab';
import { StandsOnTop, TopPlace } from '#src/game/component/base/TopPlaces';
import { TreasureFubenFightCom } from '#src/game/modules/boxBag/view/side/TreasureFubenFightCom';
import { AutoLootAdvice, CardLine, FightClock, LEFT, SideFightFrame } from './side';

const $ = slots(TreasureFubenFightCom);

/**
 * The monster columns stand at x = -108 + 88 * i, so at -108, -20 and 68, and the same i picks the
 * slots in `faces` and `counts`; a fourth column would need both lists to have one more and would
 * run into the clock at 264.
 */
export default prefab(
  <node name="treasureFubenFightCom" size={[1366, 768]}>
    <TreasureFubenFightCom />
    <Widget margins={FILL} />
    <Panel kind="hud" size={[560, 56]}>
      <Widget margins={{ centerX: 0, top: 2 }} />
      <StandsOnTop place={TopPlace.Run} />
      <Text text="剩余怪物数量：" look="field" color="body" x={-264} anchor={LEFT} />
      {[0, 1, 2].map((i) => (
        <node name={`monster${i + 1}`} x={-108 + 88 * i}>
          <Lair size={44} slot={$.faces[i]} />
          <Text look="itemName" color="name" x={26} anchor={LEFT} slot={$.counts[i]} />
        </node>
      ))}
      <FightClock $={$} x={264} />
    </Panel>
    <Panel kind="hud" size={[248, 196]}>
      <Widget margins={{ left: 12, top: 150 }} />
      <Text text="超级宝库挑战" look="itemName" color="name" x={-110} y={70} anchor={LEFT} />
      <Text
        text="限时击杀怪物，获取海量货币！"
        look="fieldSmall"
        color="note"
        x={-110}
        y={28}
        anchor={LEFT}
        wrap={224}
        lineHeight={22}
      />
      <CardLine text="当前难度" y={-20}>
        <Text look="itemName" color="level" x={50} slot={$.levelLab} />
      </CardLine>
      <CardLine text="掉落倍率" y={-66}>
        <PathPicture name="rate" size={[80, 48]} x={50} slot={$.rate} />
      </CardLine>
    </Panel>
    {SideFightFrame({ $ })}
    <node name="adviceSeat" size={[484, 50]}>
      <Widget margins={{ centerX: 0, bottom: 176 }} />
      <AutoLootAdvice slot={$.advice} />
    </node>
  </node>,
);
