/*
 * Shows a titled dialog with a long text that scrolls on a paper panel. AgeTipsView is given the
 * title and the text through $; the scroll view is given the node that moves, which holds the
 * text.
 */
import { CloseArea, Dialog, FILL, Panel, Text } from '#kit';
import { Layout } from '#src/engine/components/Layout';
import { Mask } from '#src/engine/components/Mask';
import { ScrollView } from '#src/engine/components/ScrollView';
import { Widget } from '#src/engine/components/Widget';
import { prefab, slots } from '#src/engine/prefab/prefab';
import { AgeTipsView } from '#src/game/modules/login/view/AgeTipsView';

const $ = slots(AgeTipsView);
const scroll = slots(ScrollView);
/**
 * Used for the scroll node, its masked view and the content alike. On the paper of 856 by 530 it
 * leaves 28 at each side and 20 above and below. The content hangs by its upper edge at y = 490 /
 * 2 = 245, the top of the view, so a longer text grows downwards, out of the mask's lower edge.
 */
const TEXT = [800, 490] as const;

export default prefab(
  <node name="ageTips" size={[1366, 768]}>
    <AgeTipsView showMask maskOpacity={140} />
    <Widget margins={FILL} />
    <CloseArea />
    <Dialog title="适龄提示" titleSlot={$.title} size={[900, 620]} closes>
      <Panel kind="paper" size={[856, 530]} y={-24}>
        <node name="sc" size={TEXT}>
          <ScrollView />
          <node name="view" size={TEXT}>
            <Mask />
            <node name="content" size={TEXT} anchor={[0.5, 1]} y={TEXT[1] / 2} slot={scroll.content}>
              <Layout kind="column" resize="container" />
              <Text look="small" color="paper" wrap={TEXT[0]} lineHeight={28} anchor={[0.5, 1]} slot={$.content} />
            </node>
          </node>
        </node>
      </Panel>
    </Dialog>
  </node>,
);
