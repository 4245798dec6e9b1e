/*
 * Lays out what is seen during a material fight: a line at the top with title and clock, a card at
 * the left with wave, rating and rewards, and the way out. The frame of the side fights is called
 * as a plain function because it returns an array of nodes. With closes set to false it builds no
 * closing panel, so the closing and closingTime slots stay unbound here.
 */
import { FILL, ItemCell, Panel, PathPicture, Text } from '#kit';
import { Widget } from '#src/engine/components/Widget';
import { prefab, slots } from '#src/engine/prefab/prefab';
import { StandsOnTop, TopPlace } from '#src/game/component/base/TopPlaces';
import { MaterialFubenFightCom } from '#src/game/modules/boxBag/view/side/MaterialFubenFightCom';
import { CardLine, FightClock, LEFT, SideFightFrame } from './side';

const $ = slots(MaterialFubenFightCom);

/**
 * The six rewards fill two rows of three: index 4 gives x = -76 + 76 * 1 = 0 and y = -104. The
 * rating picture and the text for no rating share one place.
 */
export default prefab(
  <node name="materialFubenFightCom" size={[1366, 768]}>
    <MaterialFubenFightCom />
    <Widget margins={FILL} />
    <Panel kind="hud" size={[560, 56]}>
      <Widget margins={{ centerX: 0, top: 2 }} />
      <StandsOnTop place={TopPlace.Run} />
      <Text look="itemName" color="name" x={-264} anchor={LEFT} maxWidth={160} slot={$.titleLab} />
      <Text text="通关更多波次，奖励越丰富！！" look="field" color="level" x={32} maxWidth={250} />
      <FightClock $={$} x={264} />
    </Panel>
    <Panel kind="hud" size={[248, 286]}>
      <Widget margins={{ left: 12, top: 150 }} />
      <CardLine text="当前波次：" y={116}>
        <Text look="itemName" color="level" x={40} slot={$.waveLab} />
      </CardLine>
      <CardLine text="当前评分：" y={66}>
        <Text text="暂无评分" look="field" color="note" x={40} nodeSlot={$.noRating} />
        <PathPicture name="rating" size={[64, 64]} x={40} slot={$.rating} />
      </CardLine>
      <Text text="当前奖励：" look="field" color="body" x={-110} y={20} anchor={LEFT} />
      {[0, 1, 2, 3, 4, 5].map((i) => (
        <ItemCell size={64} x={-76 + 76 * (i % 3)} y={i < 3 ? -32 : -104} slot={$.awards[i]} />
      ))}
    </Panel>
    {SideFightFrame({ $, closes: false })}
  </node>,
);
