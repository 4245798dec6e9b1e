/*
 * Sample data for the dialogs, by view id, with variants behind a `#`. Each entry is a function
 * that makes its data when called. Most questions go through `boxOf`; the one with two prices
 * fills its `MsgBox` by hand, because a `Question` has room for one.
 */
import { CFG_PropId_Const as Prop } from '../../../config/newCfg/core/CFG_PropId_Const';
import { type Examples, ViewId } from '../../../config/ViewConst';
import { markup } from '../../../engine/parts/markup';
import { GlobalFunc } from '../../../manager/GlobalFunc';
import { repeat } from '../gallery/repeat';
import { boxOf, type Question } from './model/ask';
import { MsgBox } from './model/MsgBox';

const STRENGTHEN_STONE = 2001;

const TODAY = 'example';
/**
 * The box is built only in the inner function. It keeps its layout and its tick, so each showing
 * needs a new one.
 */
const show = (question: Question) => () => ({ msgbox: boxOf(question) });

export const examples: Examples = {
  [ViewId.MsgBox]: show({
    price: { type: Prop.Item, id: 1, count: 50 },
    before: markup`是否消耗`,
    after: '购买一次挑战次数？',
    below: markup`今日最多还可购买<color=#30e57c>3</color>次`,
    today: TODAY,
  }),
  [`${ViewId.MsgBox}#normal` as const]: show({
    title: '奖励',
    yes: '知道了',
    text: markup`公会首领已被击败，奖励已通过邮件发放。`,
    isNotice: true,
  }),
  [`${ViewId.MsgBox}#vertical` as const]: show({
    text: markup`退出公会后<color=#fb5762>10分钟</color>内无法加入公会，确认退出公会？`,
    today: TODAY,
  }),
  [`${ViewId.MsgBox}#long` as const]: show({
    title: '确认要将全部低品质装备一键回收吗',
    yes: '全部回收并领取材料',
    no: '再想想',
    text: repeat(5, markup`回收后装备<color=#fb5762>无法找回</color>，请确认其中没有想要保留的装备。`),
    today: TODAY,
  }),
  [ViewId.MsgBox2]: () => {
    const msgbox = new MsgBox();
    const before = markup`绑定星币不足，是否确认使用`;
    // The ids of 0 mean that the types are properties. The second still counts as a price, since
    // only -1 stands for none.
    msgbox.showCost(Prop.StarCoin, 0, 12345, before, '进行补全', '并返还', Prop.BindStarCoin, 0, 250);
    // The callback does nothing but must be there, with a target: without either the choice isn't
    // offered.
    msgbox.setTodayShowCallBack(() => {}, msgbox, TODAY);
    return { msgbox };
  },
  [ViewId.MsgBoxEx]: () => ({ content: markup`你的账号在另一台设备上登录。<br/>若非本人操作，请尽快修改密码。` }),
  [`${ViewId.MsgBoxEx}#long` as const]: () => ({
    title: '服务器维护公告',
    content: repeat(5, markup`为了给旅人们带来更好的体验，服务器将于今晚进行维护，届时无法登录游戏。`),
  }),
  [ViewId.OffLineUI]: () => ({}),
  [ViewId.ACTIVE_TIPS_VIEW]: () => ({
    item: GlobalFunc.parseItem(STRENGTHEN_STONE, Prop.Item, 1)!,
    content: markup`使用后解锁<color=#30e57c>自动回收</color>，永久有效`,
  }),
};
