import { App } from '../../../App';
import { type Examples, ViewId } from '../../../config/ViewConst';
import { markup } from '../../../engine/parts/markup';
import { repeat } from '../gallery/repeat';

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

export const examples: Examples = {
  [ViewId.AGE_TIPS]: () => ({ type: 'age', title: '适龄提示' }),
  [ViewId.GONG_GAO]: showNotices,
  'ui/login/gongGaoView': showNotices,
};
