/*
 * Places the boss page by calling board as a plain function with the view's slots and an array of
 * extra elements: a heading, the two-column list of lines and a hint. The page itself stretches by
 * its Widget.
 */
import { FILL, Heading, List, Text } from '#kit';
import { Widget } from '#src/engine/components/Widget';
import { prefab, slots } from '#src/engine/prefab/prefab';
import { BossSysPage } from '#src/game/modules/bossSys/view/BossSysPage';
import { board } from './board';
import { lineCell } from './cells';

const $ = slots(BossSysPage);

export default prefab(
  <node name="BossSysPage" size={[1366, 768]}>
    <BossSysPage />
    <Widget margins={FILL} />
    {board($, [
      <Heading text="线路" width={300} x={-205} y={2} />,
      <List name="lines" cell={lineCell} columns={2} gap={10} size={[402, 184]} y={-114} slot={$.lines} />,
      <Text text="可选择线路并立刻切换" look="small" color="note" y={-236} />,
    ])}
  </node>,
);
