/*
 * Builds the message box in two variants from one function. Behind the dialog lies a full-screen
 * button that doesn't scale when pressed; the dialog has a foot with a toggle and two buttons. Its
 * body offers either one plain text, `verticalLabel`, or a column with texts above and below a row
 * of prices. `MsgBoxView` fills and switches these through slots, and must allow for `normalLabel`
 * being absent in the variant built with `showsTexts` off.
 */
import { Button, Dialog, FILL, Picture, Rich, Text } from '#kit';
import { Layout } from '#src/engine/components/Layout';
import { Sprite } from '#src/engine/components/Sprite';
import { Toggle } from '#src/engine/components/Toggle';
import { Widget } from '#src/engine/components/Widget';
import { prefab, slots } from '#src/engine/prefab/prefab';
import { UIButton } from '#src/game/component/buttons/UIButton';
import { ResSprite } from '#src/game/component/pictures/ResSprite';
import { MsgBoxView } from '#src/game/modules/msgBox/view/MsgBoxView';

const $ = slots(MsgBoxView);
/**
 * The check mark belongs to the `Toggle`, while the view holds the `Toggle` itself through
 * `$.todayShowToggle`.
 */
const toggle = slots(Toggle);

/**
 * The texts wrap at the width of the column that holds them, so both have to use this value.
 */
const WIDTH = 480;
const LINE = 30;

/**
 * One price, an icon and its count. The node starts with no width and the row layout stretches it
 * to its content: a count 50 wide gives 40 + 4 + 50 = 94. The outer row can then place the words
 * after it correctly. It is used twice, so a sentence can name two prices with text before,
 * between and after them.
 */
const cost = (node: typeof $.cost, icon: typeof $.costIcon, count: typeof $.costCount) => (
  <node size={[0, 40]} slot={node}>
    <Layout kind="row" gapX={4} resize="container" />
    <node size={[40, 40]}>
      <Sprite size="custom" />
      <ResSprite slot={icon} />
    </node>
    <Text look="question" color="gain" slot={count} />
  </node>
);

/** One box can show everything, the other only prices. */
export const messageBox = (name: string, showsTexts: boolean) =>
  prefab(
    <node name={name} size={[1366, 768]}>
      <MsgBoxView />
      <Widget margins={FILL} />
      <node name="heidi" size={[1366, 768]}>
        <Widget margins={FILL} />
        <UIButton scaleMin={1} scaleMax={1} slot={$.heidi} />
      </node>
      <Dialog
        title="提示"
        titleSlot={$.titleTxt}
        nodeSlot={$.panel}
        foot={[
          <node name="toggleContainer" y={124} slot={$.toggleContainer}>
            <node name="toggle" size={[230, 44]}>
              <Toggle slot={$.todayShowToggle} />
              <Picture frame="checkbox" size={[32, 32]} x={-96} />
              <Picture frame="checkbox-on" size={[32, 32]} x={-96} nodeSlot={toggle.mark} />
              <Text text="今天登录不再提示" look="small" x={-70} anchor={[0, 0.5]} />
            </node>
          </node>,
          <Button name="cancel" label="取消" x={-110} y={48} slot={$.cancelBtn} labelSlot={$.cancelTxt} />,
          <Button name="ok" kind="gold" label="确认" x={110} y={48} slot={$.okBtn} labelSlot={$.confirmTxt} />,
        ]}
      >
        <node name="texts" y={-30}>
          <Rich look="question" maxWidth={WIDTH} lineHeight={LINE} align="center" slot={$.verticalLabel} />
          <node name="content" size={[WIDTH, 0]} slot={$.content}>
            <Layout gapY={8} resize="container" />
            <Rich look="small" maxWidth={WIDTH} align="center" slot={$.beginLab} />
            {showsTexts ? (
              <Rich look="question" maxWidth={WIDTH} lineHeight={LINE} align="center" slot={$.normalLabel} />
            ) : null}
            <node name="costRow" size={[0, 40]} slot={$.costRow}>
              <Layout kind="row" gapX={8} resize="container" />
              <Rich look="question" slot={$.frontLabel} />
              {cost($.cost, $.costIcon, $.costCount)}
              <Text look="question" slot={$.backLabel} />
              {cost($.cost1, $.costIcon1, $.costCount1)}
              <Text look="question" slot={$.backLabel1} />
            </node>
            <Rich look="small" color="note" maxWidth={WIDTH} align="center" slot={$.endLab} />
          </node>
        </node>
      </Dialog>
    </node>,
  );

export default messageBox('msgBox', true);
