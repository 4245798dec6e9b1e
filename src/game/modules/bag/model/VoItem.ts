import type { gameProto } from '#proto';
import { Int64Utils } from '../../../utils/Int64Utils';

/** So many of something. */
export class VoItem {
  /** The key under which the server knows this one item: `time|series|server`. Empty for what lies in no bag. */
  series = '';
  count = 0;
  /** 0 for what stands for a property, such as a currency. */
  id = 0;

  /** How many slots of a bag it takes. */
  getNeedGridCount(): number {
    return 1;
  }

  /** The key as requests carry it. */
  getSeriesStruct(): gameProto.proto_common.Series | null {
    return Int64Utils.parseStruct(this.series);
  }
}
