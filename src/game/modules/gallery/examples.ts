/*
 * Gives, for each listed view, the data with which it is opened for a picture. The entries are
 * functions, so tables, the hero and the scene are used only when an example is asked for, and
 * have to be there by then. Some do more than return data: they change the hero, fill the login
 * info or register an opponent, because the view reads these places itself. Tips, banners and the
 * waiting sign are started through App and return null, so that nobody opens them a second time.
 */
import { gameProto } from '#proto';
import { App } from '../../../App';
import { GameEvent } from '../../../config/GameEvent';
import { CFG_PropId_Const as Prop } from '../../../config/newCfg/core/CFG_PropId_Const';
import { CFG_Item } from '../../../config/newCfg/items/CFG_Item';
import { ViewId } from '../../../config/ViewConst';
import { assets } from '../../../engine/assets/Assets';
import { joinMarkup, type Markup, markup } from '../../../engine/parts/markup';
import { GlobalFunc } from '../../../manager/GlobalFunc';
import { ArenaFightReadyView } from '../arena/view/ArenaFightReadyView';
import { MsgBox } from '../msgBox/model/MsgBox';
import { SpecialTipCom } from '../tips/view/SpecialTipCom';
import { SpecialTipType } from '../tips/view/SpecialTipItem';

/** With what a screen is opened for its picture. One that gives null has shown its example itself. */
type Example = () => unknown;

const STRENGTHEN_STONE = 2001;
const TOAD = 10_051;
const MIDDLE = { x: 683, y: 384 };

/**
 * Every call makes a new MsgBox, so titles and callbacks of one example don't carry over to the
 * next.
 */
const box = (fill: (box: MsgBox) => void): { msgbox: MsgBox } => {
  const msgbox = new MsgBox();
  fill(msgbox);
  return { msgbox };
};

/**
 * Joins copies of a text without anything between them, to get one long enough to wrap or scroll.
 */
const repeat = (times: number, text: Markup): Markup => joinMarkup(Array<Markup>(times).fill(text), '');

/**
 * Returns the example and doesn't run it, so the item table is read only on opening. Items without
 * an icon are passed over, and the amounts grow by 7: five rewards come in amounts of 1, 8, 15, 22
 * and 29. If the table has fewer items than asked for, the list is shorter.
 */
const rewards = (count: number) => () =>
  CFG_Item.getList()
    .filter(({ icon }) => icon)
    .slice(0, count)
    .map(({ id }, i) => GlobalFunc.parseItem(id, Prop.Item, 1 + i * 7));

/**
 * The notices go into the login info and not into the returned data. The empty object still
 * matters, since null would mean that the example has shown itself.
 */
const showNotices = (): object => {
  App.UserController.loginInfo.setGonggaoList([
    {
      title: markup`欢迎`,
      banner: '灯火初上',
      notice: markup`各位旅人：\n\n雾夜漫长，灯塔已经点亮。沿着灯火前行，就不会迷路。`,
      isRed: true,
    },
    {
      title: markup`更新说明`,
      notice: repeat(12, markup`<color=#905114>新的地图</color>已经开放。\n祝旅途愉快。`),
      isRed: true,
    },
  ]);
  return {};
};

/** By view id. Further examples of a view stand under its id with "#" and a word. Screens without data need none. */
export const examples: Readonly<Record<string, Example>> = {
  [ViewId.RELIVE_VIEW]: () => {
    const hero = App.acModel!;
    // Puts the state on the current hero himself, not on a copy, so he is dead for everything else
    // that looks at him too.
    hero.setBitStatus(Prop.CREATURE_STATE, gameProto.enum_def.EntityState.esStateDeath, true);
    return { killerName: '歪鼻雪人', autoReliveTime: 27 };
  },
  [ViewId.MsgBox]: () =>
    box((msgbox) => {
      msgbox.showCost(
        1002,
        1,
        50,
        markup`是否消耗`,
        '购买一次挑战次数？',
        '',
        -1,
        -1,
        -1,
        '',
        markup`今日最多还可购买<color=#30e57c>3</color>次`,
      );
      // The callback is empty, as nothing has to happen in an example. The other boxes with this
      // choice use the same key.
      msgbox.setTodayShowCallBack(() => {}, msgbox, 'example');
    }),
  [`${ViewId.MsgBox}#normal`]: () =>
    box((msgbox) => {
      msgbox.setTitle('奖励', '知道了');
      msgbox.showNormal('公会首领已被击败，奖励已通过邮件发放。');
    }),
  [`${ViewId.MsgBox}#vertical`]: () =>
    box((msgbox) => {
      msgbox.showVertical('退出公会后<color=#fb5762>24小时</color>内无法加入公会，确认退出公会？');
      msgbox.setTodayShowCallBack(() => {}, msgbox, 'example');
    }),
  [`${ViewId.MsgBox}#long`]: () =>
    box((msgbox) => {
      // The title and both buttons get texts much longer than usual, and the body five sentences,
      // to show how the box copes with them.
      msgbox.setTitle('确认要将全部低品质装备一键回收吗', '全部回收并领取材料', '再想想');
      msgbox.showVertical(repeat(5, markup`回收后装备<color=#fb5762>无法找回</color>，请确认其中没有想要保留的装备。`));
      msgbox.setTodayShowCallBack(() => {}, msgbox, 'example');
    }),
  [ViewId.MsgBox2]: () =>
    box((msgbox) => {
      msgbox.showCost(
        Prop.StarCoin,
        0,
        12345,
        markup`绑定星币不足，是否确认使用`,
        '进行补全',
        '并返还',
        Prop.BindStarCoin,
        0,
        250,
      );
      msgbox.setTodayShowCallBack(() => {}, msgbox, 'example');
    }),
  // This view takes its text directly, without a MsgBox around it.
  [ViewId.MsgBoxEx]: () => ({ content: markup`你的账号在另一台设备上登录。<br/>若非本人操作，请尽快修改密码。` }),
  [`${ViewId.MsgBoxEx}#long`]: () => ({
    title: '服务器维护公告',
    content: repeat(5, markup`为了给旅人们带来更好的体验，服务器将于今晚进行维护，届时无法登录游戏。`),
  }),
  [ViewId.MESSAGE_TIPS]: () => {
    App.showTip('整理成功', true, 6);
    return null;
  },
  [`${ViewId.MESSAGE_TIPS}#long`]: () => {
    App.showTip(
      repeat(2, markup`<color=#fb5762>背包已满</color>，无法卸载当前装备，请先整理背包或回收不需要的装备后再试一次`),
      true,
      30,
    );
    return null;
  },
  'ui/tips/SpecialTipItem': () => {
    // The example returns before the prefab is loaded, so the banners appear a little later. The
    // component has to be on the layer and have its prefab before the events are sent, as it makes
    // the banners from that. Two types are sent in a row, which shows more than one banner at
    // work.
    void assets.load('prefab', 'ui/tips/SpecialTipItem').then((banner) => {
      App.gameScene!.topUILayer.addComponent(SpecialTipCom).cellPrefab = banner;
      for (const type of [SpecialTipType.WONDERLAND_BOX, SpecialTipType.WONDERLAND_BOSS])
        App.EventManager.emitEvent(GameEvent.ADD_SPECIAL_TIP, { type });
    });
    return null;
  },
  [ViewId.UIWaiting]: () => {
    // Without a scene nothing is shown, and null is returned all the same.
    App.gameScene?.showWaiting();
    return null;
  },
  [ViewId.GOTO_VIEW_TIPS]: () => ({ data: [7, 18, 25], position: MIDDLE, margin: 74 }),
  [ViewId.ASSET_COMP_VIEW]: () => ({ proId1: Prop.StarCoin, proId2: Prop.BindStarCoin, margin: 40, position: MIDDLE }),
  [ViewId.MATERIALGET_WIN]: () => ({ id: STRENGTHEN_STONE, type: Prop.Item }),
  [ViewId.BRILLIANT_ACT_TIPS]: () => ({ position: { x: 683, y: 700 } }),
  [ViewId.UpgradeView]: () => ({ lv: 31 }),
  [ViewId.AWARD_POP_VIEW]: rewards(5),
  [`${ViewId.AWARD_POP_VIEW}#grid`]: rewards(15),
  [`${ViewId.AWARD_POP_VIEW}#scroll`]: rewards(42),
  [ViewId.ACTIVE_TIPS_VIEW]: () => ({
    item: GlobalFunc.parseItem(STRENGTHEN_STONE, Prop.Item, 1),
    content: '使用后解锁<color=#30e57c>自动回收</color>，永久有效',
  }),
  [ViewId.HELP_VIEW]: () => ({ type: 1, position: MIDDLE, margin: 100 }),
  [ViewId.BOSS_READY_VIEW]: () => ({ bossId: TOAD }),
  [ViewId.FUNCTION_OPEN_WINDOW_VIEW]: () => ({ popupId: 3 }),
  [ViewId.ARENA_FIGHT_READY_VIEW]: () => {
    // A clone, so that the opponent can get another HeroId while the player's own hero keeps his.
    const acModel = App.acModel!.clone();
    acModel.setPropValue(Prop.HeroId, 3);
    // The view finds its opponent by name in this table, so the key here and the viewId returned
    // below have to be the same.
    ArenaFightReadyView.opponentOf.ArenaFightReady = () => ({ acModel, name: '夜行人', value: 1305 });
    return { viewId: 'ArenaFightReady' };
  },
  [ViewId.GONG_GAO]: showNotices,
  'ui/login/gongGaoView': showNotices,
  [ViewId.NUM_CALCULATOR_VIEW]: () => ({ position: MIDDLE, margin: 74, isLRType: false, isAuction: false }),
};
