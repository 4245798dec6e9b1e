/** What the login screen tells. Line breaks are written as the client expects them; its rich text is allowed. */
export const NOTICES = [
  {
    title: '欢迎',
    banner: '灯火初上',
    notice: [
      '各位旅人：',
      '雾夜漫长，灯塔已经点亮。沿着灯火前行，就不会迷路。',
      '<color=#905114>第一夜</color>：在灯塔湾领取提灯，跟随引路人走出浓雾。',
    ].join('\\n\\n'),
  },
  {
    title: '演示说明',
    notice: [
      '这台服务器在您自己的电脑上运行，只供试玩。',
      '角色与进度保存在本机，服务器重启后仍在。',
      '任意账号名都可以登录，无需注册。',
    ].join('\\n'),
  },
];
