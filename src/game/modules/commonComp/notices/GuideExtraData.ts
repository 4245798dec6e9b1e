import { Component } from '../../../../engine/node/Component';

/** What a guide says to the control that it points at, such as the tab of the window that it opens. */
export class GuideExtraData extends Component {
  data: unknown;

  /** As links carry them: of {"tab":2} the 2. */
  get numbers(): number[] {
    return Object.values(this.data ?? {}).filter((value) => typeof value === 'number');
  }
}
