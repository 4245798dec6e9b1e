import type { TimingStep } from './Sdk';

/** The steps of the start-up that the channel's statistics receive. Four of them belong to the list and never happen. */
export const TimingType = {
  NONE: { id: 0, name: '无' },
  LOCAL_VERSION_CHECK: { id: 1, name: '本地版本检测' },
  HOTUPDATE_DOWN: { id: 2, name: '热更开始下载' },
  HOTUPDATE_DOWN_SUCCESS: { id: 3, name: '热更检测并下载成功' },
  HOTUPDATE_DOWN_FAIL: { id: 4, name: '热更下载失败' },
  SDK_INIT_BEGIN: { id: 5, name: 'SDK管理类初始化' },
  SDK_INIT_SUCCESS: { id: 6, name: 'SDK管理类初始化成功' },
  SDK_INIT_FAIL: { id: 7, name: 'SDK管理类初始化失败' },
  SDK_LOGIN_BEGIN: { id: 8, name: 'SDK开始登陆' },
  SDK_LOGIN_SUCESS: { id: 9, name: 'SDK登录成功' },
  SDK_LOGIN_FAIL: { id: 10, name: 'SDK登录失败' },
  REQ_SERVER_VERIFY_BEGIN: { id: 11, name: '请求服务器账号验证' },
  REQ_SERVER_VERIFY_SUCESS: { id: 12, name: '请求服务器账号验证成功' },
  REQ_SERVER_VERIFY_FAIL: { id: 13, name: '请求服务器账号验证失败' },
  REQ_SERVER_LIST_BEGIN: { id: 14, name: '请求服务器列表' },
  REQ_SERVER_LIST_SUCESS: { id: 15, name: '请求服务器列表成功' },
  REQ_SERVER_LIST_FAIL: { id: 16, name: '请求服务器列表失败' },
  START_GAME: { id: 17, name: '点击开始游戏' },
  REQ_SOCKET_CONNECT_SUCESS: { id: 18, name: '向服务器socket连接成功' },
  REQ_SOCKET_LOGIN_BEGIN: { id: 19, name: '向服务器发送登陆请求协议' },
  REQ_SOCKET_LOGIN_SUCESS: { id: 20, name: '向服务器发送登陆请求协议成功' },
  REQ_SOCKET_LOGIN_FAIL: { id: 21, name: '向服务器发送登陆请求协议失败' },
} as const satisfies Record<string, TimingStep>;
