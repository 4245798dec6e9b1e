/*
 * Shows a help text in a tip panel, masked and scrollable when it is longer than the view, with an
 * arrow that starts inactive.
 */
import { CloseArea, Panel, Picture, Rich } from '#kit';
import { Mask } from '#src/engine/components/Mask';
import { ScrollView } from '#src/engine/components/ScrollView';
import { prefab, slots } from '#src/engine/prefab/prefab';
import { BaseTip } from '#src/game/component/base/BaseTip';
import { HelpCom } from '#src/game/component/buttons/HelpCom';

const $ = slots(HelpCom);
/**
 * The text node doubles as the scroll view's content, so its top anchor keeps the first line in
 * place as the text grows downwards.
 */
const scroll = slots(ScrollView);

/**
 * Used for the view and for wrapping the text; the panel adds 48, which makes 488.
 */
const WIDTH = 440;

export default prefab(
  <node name="HelpCom" size={[1366, 768]}>
    <HelpCom />
    <BaseTip />
    <CloseArea />
    <Panel kind="tip" size={[WIDTH + 48, 200]} nodeSlot={$.bg}>
      <node name="sv" size={[WIDTH, 164]}>
        <ScrollView slot={$.sv} />
        <Mask />
        <Rich
          name="txtLab"
          maxWidth={WIDTH}
          lineHeight={29}
          anchor={[0.5, 1]}
          slot={$.txtLab}
          nodeSlot={scroll.content}
        />
      </node>
      <Picture name="arrow" frame="arrow-down" y={-166} active={false} nodeSlot={$.arrNode} />
    </Panel>
  </node>,
);
