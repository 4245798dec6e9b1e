/*
 * Shows notices below one another in a scrolling column on a paper panel. The `notice` prefab is
 * one title with its text, and GongGaoView is given it as `entry` along with the container in the
 * dialog. That container is empty here, and the column layout on it takes its height from what is
 * put in.
 */
import { CloseArea, Dialog, Divider, FILL, Panel, Rich, Text } from '#kit';
import { Layout } from '#src/engine/components/Layout';
import { Mask } from '#src/engine/components/Mask';
import { ScrollView } from '#src/engine/components/ScrollView';
import { Widget } from '#src/engine/components/Widget';
import { prefab, slots } from '#src/engine/prefab/prefab';
import { GongGaoView } from '#src/game/modules/login/view/GongGaoView';

const $ = slots(GongGaoView);
const scroll = slots(ScrollView);
/**
 * Leaves 28 at each side and 25 above and below on the paper of 856 by 550.
 */
const TEXT = [800, 500] as const;
/**
 * For texts in a node whose origin is the middle of its upper edge: x = -400 with the anchor at
 * the upper left starts them flush with the left edge.
 */
const LEFT = { x: -TEXT[0] / 2, anchor: [0, 1] } as const;

/**
 * The height of 0 is a start value; the layout stretches the node to its title, divider and text.
 * The two texts carry names but no slots, so keep the names when changing them.
 */
const notice = prefab(
  <node name="content" size={[TEXT[0], 0]} anchor={[0.5, 1]}>
    <Layout kind="column" resize="container" gapY={12} padding={[0, 0, 24, 0]} />
    <Rich name="lblTitle" look="question" color="paper" maxWidth={TEXT[0]} {...LEFT} />
    <Divider width={TEXT[0]} />
    <Rich name="lblContent" look="small" color="paper" maxWidth={TEXT[0]} lineHeight={28} {...LEFT} />
  </node>,
);

/**
 * The container fills two slots at once, as the place for the entries and as the content that
 * scrolls. Both must stay on the same node, or the scrolling would move something other than the
 * notices. Its upper edge lies at y = 250, the top of the view.
 */
export default prefab(
  <node name="gongGaoView" size={[1366, 768]}>
    <GongGaoView showMask maskOpacity={140} entry={notice} />
    <Widget margins={FILL} />
    <CloseArea />
    <Dialog title="公告" size={[900, 640]}>
      <Panel kind="paper" size={[856, 550]} y={-24}>
        <node name="sc" size={TEXT}>
          <ScrollView />
          <node name="view" size={TEXT}>
            <Mask />
            <node size={[TEXT[0], 0]} anchor={[0.5, 1]} y={TEXT[1] / 2} slot={[$.container, scroll.content]}>
              <Layout kind="column" resize="container" />
            </node>
          </node>
        </node>
      </Panel>
    </Dialog>
    <Text text="点击空白区域关闭界面" look="small" color="note" y={-348} />
  </node>,
);
