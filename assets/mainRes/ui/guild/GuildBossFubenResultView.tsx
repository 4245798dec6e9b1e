/*
 * Lays out the band shown after a guild boss fight: the damage dealt, a ribbon for the day's best
 * and the chests won. The captions are fixed here, while the changing parts are bound to
 * GuildBossFubenResultView through `$`.
 */
import { Empty, FILL, ItemCells, OpenBand, Picture, Text } from '#kit';
import { Label } from '#src/engine/components/Label';
import { Widget } from '#src/engine/components/Widget';
import { prefab, slots } from '#src/engine/prefab/prefab';
import { GuildBossFubenResultView } from '#src/game/modules/guild/view/GuildBossFubenResultView';

const $ = slots(GuildBossFubenResultView);
const GOLD = { colors: [0xfff6d6, 0xffd98a, 0xe39a45], vertical: true } as const;

/**
 * The award cells and the text for no chests share y -96, so they overlap if both are shown at
 * once.
 */
export default prefab(
  <node name="GuildBossFubenResultView" size={[1366, 768]}>
    <GuildBossFubenResultView />
    <Widget margins={FILL} />
    <OpenBand top={28} height={230} title="恭喜获得">
      <Text text="本次挑战伤害：" look="amount" color="name" y={246} />
      <node name="damage" y={170}>
        <Label style={{ size: 88, face: 'title', outline: [4, 0x23110c], gradient: GOLD }} slot={$.damageLab} />
      </node>
      <Picture name="best" frame="ribbon" size={[252, 44]} y={104} nodeSlot={$.best}>
        <Text text="本日最高伤害" look="toast" color="name" y={2} />
      </Picture>
      <ItemCells size={[1100, 88]} gap={22} y={-96} slot={$.awards} />
      <Empty text="这次还没有宝箱" y={-96} nodeSlot={$.nothing} />
    </OpenBand>
  </node>,
);
