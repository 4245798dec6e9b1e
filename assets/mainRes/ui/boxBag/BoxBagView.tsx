/*
 * Puts the chosen land at the left and a panel with prizes, remaining time and the enter button at
 * the right. These blocks come from chapters and are wired by passing them the view's slots. The
 * reset hour and the lowest cost are plain text in the string, so they have to be edited by hand
 * when the rule changes.
 */
import { Panel, Picture, Rich, Text, Window } from '#kit';
import { prefab, slots } from '#src/engine/prefab/prefab';
import { BoxBagView } from '#src/game/modules/boxBag/view/BoxBagView';
import { chosenLand, enterButton, prizes, Rules } from './chapters';
import { LANDS } from './lands';

const $ = slots(BoxBagView);
const LEFT = [0, 0.5] as const;

export default prefab(
  <Window name="BoxBagView">
    <BoxBagView lands={LANDS} />
    {chosenLand($)}
    <Rules slot={$.rules} />
    <Panel kind="window" size={[418, 648]} x={451} y={-40}>
      {prizes($, '奖励预览')}
      <Picture frame="divider" size={[372, 2]} y={-140} />
      <Text text="剩余疲劳时间:" look="body" color="body" x={-186} y={-176} anchor={LEFT} />
      <Text look="field" color="gain" x={186} y={-176} anchor={[1, 0.5]} slot={$.timeLab} />
      <Rich
        text="疲劳每日<color=#EED757>0点</color>重置，挑战最低消耗<color=#EED757>1分钟</color>"
        look="small"
        outline="black"
        color="note"
        y={-210}
      />
      {enterButton($)}
    </Panel>
  </Window>,
);
