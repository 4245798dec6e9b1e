/*
 * Lays a boss list over the whole screen area, with its fight panel pinned 12 from the left and
 * 116 from the top. The help component sits on the list node, while the button it works with is
 * the one FightPanel draws, joined through help.btn.
 */
import { BossRow, FILL, FightPanel, List } from '#kit';
import { Widget } from '#src/engine/components/Widget';
import { prefab, slots } from '#src/engine/prefab/prefab';
import { HelpBtn } from '#src/game/component/buttons/HelpBtn';
import { BossStatuItem } from '#src/game/modules/bossSys/view/BossStatuItem';
import { CrossBossCom } from '#src/game/modules/bossSys/view/CrossBossCom';

const $ = slots(CrossBossCom);
const row = slots(BossStatuItem);
const help = slots(HelpBtn);

/**
 * Row and list share the width 304. With a height of 58 and a gap of 4, three rows take 3 * 58 + 2
 * * 4 = 182, which just fits the list's 184.
 */
const bossCell = prefab(
  <node name="boss" size={[304, 58]}>
    <BossStatuItem />
    <BossRow width={304} slot={row.card} />
  </node>,
  BossStatuItem,
);

export default prefab(
  <node name="CrossBossCom" size={[1366, 768]}>
    <CrossBossCom />
    <Widget margins={FILL} />
    <node name="list" size={[324, 246]}>
      <Widget margins={{ left: 12, top: 116 }} />
      <HelpBtn slot={$.help} />
      <FightPanel height={246} y={123} textSlot={$.countLab} helpSlot={help.btn} exitSlot={$.quitBtn}>
        <List name="bosses" cell={bossCell} gap={4} size={[304, 184]} y={-148} slot={$.bosses} />
      </FightPanel>
    </node>
  </node>,
);
