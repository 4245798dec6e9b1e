import type { Component } from '../../engine/node/Component';
import type { Node } from '../../engine/node/Node';

export enum BaseViewStatus {
  Loading = 0,
  Loaded = 1,
}

/** How a screen is opened. */
export interface ViewOptions {
  /** The others are hidden while it is open. */
  readonly single?: boolean;
  /** Where it lies, if not among the windows. */
  readonly layer?: Node | null | undefined;
  /** It rises into its place. */
  readonly animate?: boolean;
  /** It can't be had. Whoever waits for its end goes on here. */
  readonly onFailed?: () => void;
  /** It has closed, or never came: one that is there already stays as it is. */
  readonly onGone?: () => void;
}

/** What an open screen tells others of itself, such as its tab. */
export type ViewParams = string | number | null;

/**
 * What a screen shows in its middle. Floating tips pass over `things`, but never over `prizes`: what the player has just won
 * or reached is shown once. Over the picture of a `journey` nothing is offered.
 */
export type Shown = 'things' | 'prizes' | 'journey';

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
  readonly shows: Shown;
  /** Something that the player has to read: it lies over everything else. */
  readonly isMessage: boolean;

  /** Makes its data of the numbers of a link. Only screens that have it can be opened by links and functions. */
  fromLink?(numbers: readonly number[]): unknown;
  /** What its own buttons do. */
  close(): void;
  /** How it vanishes. Only the view manager calls it. */
  closePanel(): void;
  getViewParams(): ViewParams;
}

export const viewOf = (node: Node): View | null =>
  node.components.find((one): one is View => 'closePanel' in one) ?? null;

declare module '../../config/GameEvent' {
  interface EventRecords {
    view: View;
  }
}
