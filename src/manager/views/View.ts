import type { Component } from '../../engine/node/Component';
import type { Node } from '../../engine/node/Node';

export enum BaseViewStatus {
  Loading = 0,
  Loaded = 1,
}

/** A screen as the managers see it: the component on the root of its prefab. `BaseView` fulfils it. */
export interface View extends Component {
  // Set when it is opened
  /** Its view id. */
  url: string;
  bundleName: string;
  viewData: unknown;
  isSingle: boolean;
  loadStatus: BaseViewStatus;
  showAnimation: boolean;

  // Chosen by the screen
  readonly isBaseView: boolean;
  readonly showMask: boolean;
  readonly maskOpacity: number;
  readonly canClickBgClose: boolean;
  readonly showMaskTips: boolean;

  /** What its own buttons do. */
  close(): void;
  /** How it vanishes. Only the view manager calls it. */
  closePanel(): void;
  getViewParams(): unknown;
}

export const viewOf = (node: Node): View | null =>
  node.components.find((one): one is View => 'closePanel' in one) ?? null;

declare module '../../config/GameEvent' {
  interface EventRecords {
    view: View;
  }
}
