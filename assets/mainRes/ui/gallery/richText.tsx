/*
 * Shows five samples of rich text in one window that the caller places. The samples are fixed
 * strings, so the section needs no script or slots and can be put into another prefab as it is.
 */
import type { Place } from '#kit';
import { Heading, Panel, Rich } from '#kit';

const NAMES = '<gr>@@item,[裂风战斧],5</gr> <gr>@@item,[冰霜法杖],7</gr> <gr>@@item,[灯火之心],10</gr>';
/**
 * The `size` and `color` tags change just the words they enclose.
 */
const STYLES =
  '正文 <b>粗体</b> <u>下划线</u> <size=26>大字</size> <color=#30e57c>+1520</color> <outline color=black width=2>描边</outline></c>';
/**
 * Chinese and English follow each other so that line breaks can be checked in both at a `maxWidth`
 * of 600, with a picture inside the last words.
 */
const LONG =
  '击败巨像后领取奖励，并在天黑之前回到营地。<color=#eed757>Defeat the colossus and come back to the camp before night.</color>奖励：<img src="ui/common/common/currency-coin" width=24 /> 12,800';
const LINK =
  '队伍还差一人，<on click="onClickFunc" param="@@showWin,TEAM_VIEW"><u><color=#65b4ff>点击加入</color></u></on>';
/**
 * The angle brackets of the color tag are written as entities, so it is text and not markup, while
 * the `img` tag is real markup.
 */
const MESSAGE = "玩家说：&lt;color=red&gt;不是红色&lt;/color&gt; <img src='emoj_003' width=38 /> 走吧！";

/** Rich texts: styles, names of things, pictures, links, and what a player wrote. */
export const RichTextSection = (place: Place) => (
  <Panel kind="window" size={[660, 360]} {...place}>
    <Heading text="富文本 Rich text" x={-310} y={150} />
    <Rich text={STYLES} x={-300} y={112} anchor={[0, 0.5]} />
    <Rich text={NAMES} x={-300} y={74} anchor={[0, 0.5]} />
    <Rich text={LONG} maxWidth={600} x={-300} y={54} anchor={[0, 1]} />
    <Rich text={LINK} x={-300} y={-62} anchor={[0, 0.5]} />
    <Rich fromPlayer atlas="ui/chat/emoji" text={MESSAGE} x={-300} y={-108} anchor={[0, 0.5]} />
  </Panel>
);
