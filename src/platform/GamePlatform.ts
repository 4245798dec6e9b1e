import { Component } from '../engine/node/Component';

export enum GamePlatformType {
  none,
  pc,
  wx,
  tt,
  qq,
  oppo,
  vivo,
}

/** What a build for one platform has to know about itself. */
export class GamePlatformConfig extends Component {
  type = GamePlatformType.none;
  appId = '';
  /** Always empty: whoever has the game could read it. The secret stays with the back end. */
  readonly secret = '';
  videoAd_unitIds = ['', '', '', '', ''];
  bannerAd_unitIds = ['', '', '', '', ''];
}
