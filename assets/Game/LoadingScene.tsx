/*
 * Builds the screen from which the player enters the game: age rating, side buttons, server
 * choice, start button, consent to the terms and health advice. The Loading component on the root
 * receives nearly all parts by slot and so drives them. Groups at the edges hang on Widget
 * margins, so they keep to the window's border while the backdrop fills it. The consent row is the
 * exception in wiring: its tick box reports to Loading, but taps on the links go by method name.
 */
import { Button, first, IconButton, PathPicture, Picture, Rich, Text } from '#kit';
import { Canvas } from '#src/engine/components/Canvas';
import { Label } from '#src/engine/components/Label';
import { Widget } from '#src/engine/components/Widget';
import { escape, type Markup, markup } from '#src/engine/parts/markup';
import { prefab, slots } from '#src/engine/prefab/prefab';
import { UIButton, UIButtonType } from '#src/game/component/buttons/UIButton';
import { FadeShade } from '#src/game/component/pictures/FadeShade';
import { Shade } from '#src/game/component/pictures/Shade';
import { RichTextEx } from '#src/game/component/texts/RichTextEx';
import { AgreeClickCtrl } from '#src/game/modules/login/view/AgreeClickCtrl';
import { Loading } from '#src/game/modules/login/view/Loading';
import { FillWindow } from '#src/manager/views/FillWindow';

const $ = slots(Loading);
/**
 * These two slots give the tick box its pictures for off and on. The one for on starts inactive,
 * to match a box that isn't ticked yet.
 */
const button = slots(UIButton);

const ADVICE =
  '抵制不良游戏，拒绝盗版游戏。注意自我保护，谨防受骗上当。适度游戏益脑，沉迷游戏伤身。合理安排时间，享受健康生活。';

/**
 * Makes a blue piece of text that names a method to call on a tap. Both arguments are escaped,
 * since a quote or an angle bracket in them would otherwise break the tags around them.
 */
const link = (text: string, method: string): Markup =>
  markup`<color=#65b4ff><on click="${escape(method)}">${escape(text)}</on></color>`;
/**
 * The method names are plain strings, so the compiler won't notice when a handler is renamed.
 * AgreeClickCtrl sits on the same node as the rich text that shows this.
 */
const TERMS = markup`我已详细阅读并同意${link('用户协议', 'clickUser')}和${link('隐私保护协议', 'handlerPrivacy')}`;

/** Width of the tick box with the words after it, up to the links: all of it can be tapped. */
const CONSENT = 210;

/** The age rating, from its ink outline inwards: less by so many pixels, and the colour. */
const BADGE = [
  [0, 0x0a0d15],
  [5, 0xeaf6d8],
  [11, 0x1d9a62],
] as const;

/**
 * Top to bottom, as icon, label and slot. Each lies 92 below the one before: y is 158, 66, -26 and
 * -118. The hint about switching accounts is fixed at y 66, level with the second entry, so it has
 * to move if the order changes.
 */
const corners = [
  ['icon_notice', '公告', $.noticeBtn],
  ['icon_account', '账号', $.accountBtn],
  ['icon_download', '下载', $.downloadBtn],
  ['icon_repair', '修复', $.fixedBtn],
] as const;

/**
 * The tick box has its origin 22 pixels from its left end, where the box is drawn. At x -216 its
 * tap area runs from -238 to -28, while the terms start at -194, so their first 166 pixels tick
 * the box too. A longer text before the first link needs a larger CONSENT. The badge's three
 * layers shrink towards the middle, 94, 89 and 83 high, and must stay in that order or the larger
 * ones cover the smaller.
 */
export default prefab(
  first(
    <node name="Canvas" size={[1366, 768]}>
      <Loading />
      <Picture frame="backdrop-title" size={[1366, 768]} nodeSlot={$.picture}>
        <FillWindow scales />
      </Picture>
      <node name="shade" size={[1366, 190]}>
        <Widget margins={{ left: 0, right: 0, bottom: 0 }} />
        <FadeShade />
      </node>
      <Picture name="logo" frame="logo" size={[620, 250]} y={245} />

      <node name="age" size={[76, 94]}>
        <Widget margins={{ left: 24, top: 24 }} />
        <UIButton slot={$.ageBtn} />
        {BADGE.map(([border, fillColor]) => (
          <node size={[76 - border, 94 - border]}>
            <Shade fillColor={fillColor} />
          </node>
        ))}
        <node y={12} color={0xffffff}>
          <Label string="12+" style={{ size: 36, outline: [2, 0x0b4a2c] }} />
        </node>
        <Text text="适龄提示" look="fieldSmall" color="name" y={-28} />
      </node>
      <node name="corner" size={[60, 376]}>
        <Widget margins={{ right: 26, top: 24 }} />
        {corners.map(([icon, label, slot], i) => (
          <IconButton
            frame="button-round"
            icon={`image/moduleIcon/${icon}`}
            label={label}
            size={[60, 60]}
            y={158 - i * 92}
            slot={slot}
          />
        ))}
        <Picture name="tips" frame="panel-hud" size={[132, 40]} x={-112} y={66} nodeSlot={$.tipsNode}>
          <Text text="点击切换账号" look="fieldSmall" color="name" />
        </Picture>
      </node>

      <node name="bottom" size={[1366, 240]} slot={$.bottom}>
        <Widget margins={{ bottom: 0 }} />
        <node name="legal" slot={$.conBottom}>
          <Rich look="tiny" align="center" maxWidth={1000} y={-102} slot={$.lblZhuzuo} />
        </node>
        <node name="login" slot={$.loginNode}>
          <Picture name="server" frame="panel-hud" size={[370, 52]} y={86}>
            <UIButton slot={$.btnSelectServer} />
            <PathPicture size={[26, 26]} x={-156} slot={$.serverImFlag} />
            <Text look="body" color="name" x={-132} anchor={[0, 0.5]} maxWidth={200} slot={$.lblServerName} />
            <Text text="点击换区" look="small" color="level" x={168} anchor={[1, 0.5]} />
          </Picture>
          <Button kind="gold" label="开始游戏" size={[290, 72]} y={14} slot={$.startBtn} />
        </node>
        <node name="agree" x={33} y={-48}>
          <node name="check" size={[CONSENT, 44]} x={-216} anchor={[22 / CONSENT, 0.5]}>
            <UIButton buttonType={UIButtonType.CheckBox} slot={$.btnCheck} />
            <node size={[34, 34]}>
              <Shade fillColor={0xffe9b5} cut={7} />
            </node>
            <Picture frame="checkbox" size={[28, 28]} nodeSlot={button.normalNode} />
            <Picture frame="checkbox-on" size={[28, 28]} active={false} nodeSlot={button.selectedNode} />
          </node>
          <node name="terms" x={-194} anchor={[0, 0.5]} color={0xffffff}>
            <AgreeClickCtrl />
            <RichTextEx size={18} outline={[1.75, 0x151517]} string={TERMS} />
          </node>
        </node>
        <Text text="健康游戏忠告" look="fieldSmall" color="heading" x={-504} y={-76} anchor={[0, 0.5]} />
        <Text text={ADVICE} look="fieldSmall" x={-390} y={-76} anchor={[0, 0.5]} />
        <Text look="tiny" color="note" x={-660} y={-102} anchor={[0, 0.5]} slot={$.lbVersion} />
      </node>
      <node name="viewNode" size={[1366, 768]} slot={$.viewNode}>
        <Canvas />
      </node>
    </node>,
  ),
);
