/*
 * Supplies sample content for the login windows. An entry either returns the data of its window or
 * prepares what the window will read, notices in loginInfo or a server reply, and returns
 * undefined.
 */
import { App } from '../../../App';
import { type Examples, ViewId } from '../../../config/ViewConst';
import { markup } from '../../../engine/parts/markup';
import { repeat } from '../gallery/repeat';
import type { ServerListReply } from './model/serverList';

const showNotices = (): undefined => {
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
};

const names = ['灯塔', '雾港', '青石镇', '云梯', '银杏坡', '星野', '鲸落湾', '长明街'];
/**
 * Status runs 1, 2, 3 and begins again. The history names servers 2, 5 and 8, all in the first
 * group, at levels 30, 21 and 12.
 */
const SERVERS: ServerListReply = {
  list: {
    '1-8区': names.map((name, i) => ({ name: `${i + 1}区 ${name}`, index: i + 1, status: 1 + (i % 3) })),
    '9-16区': [{ name: '9区 风铃谷', index: 9, status: 1 }],
  },
  history: ['青岚', '阿梨', '铁锚'].map((aname, i) => ({ index: 2 + 3 * i, aname, aicon: 1 + i, alv: 30 - 9 * i })),
};

/** The publisher's answer, once. */
function listServers(): undefined {
  const { NetManager } = App;
  const { sendGet } = NetManager;
  NetManager.sendGet = (_url, onReply) => {
    // Put back before replying, so that a request made from within onReply already takes the usual
    // way.
    NetManager.sendGet = sendGet;
    onReply(SERVERS);
  };
}

export const examples: Examples = {
  [ViewId.AGE_TIPS]: () => ({ type: 'age', title: '适龄提示' }),
  [ViewId.SELECT_SERVER]: listServers,
  [ViewId.GONG_GAO]: showNotices,
  'ui/login/gongGaoView': showNotices,
};
