/** What the login screen tells. Line breaks are written as the client expects them; its rich text is allowed. */
export const NOTICES = [
  {
    title: '欢迎',
    banner: '灯火初上',
    notice: [
      '各位旅人：',
      '晨光镇的灯亮着，面包刚刚出炉，街坊们都想认识你。',
      '<color=#905114>第一站</color>：在镇上走一走，和大家聊聊天，再穿过镇口的门，去听翠语森林里的悄悄话。',
      '<color=#905114>旅人集会</color>：想找人同行？<on click="onClickFunc" param="@@showWin,WX_QUN_VIEW"><u>加入大家的聊天群</u></on>。',
    ].join('\\n\\n'),
  },
  {
    title: '演示说明',
    notice: [
      '这台服务器在您自己的电脑上运行，只供试玩。',
      '角色与进度保存在本机，服务器重启后仍在。',
      '镇上的居民由服务器照看，他们会聊天、组队、做买卖。',
      '任意账号名都可以登录，无需注册。第一次填写的密码就是这个账号的密码，请记好；留空则谁都能用它登录。',
    ].join('\\n'),
  },
];
