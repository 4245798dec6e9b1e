/*
 * Puts a frame and a name on a message by its channel number: the frame from a fixed table, the
 * name from the language texts under `channel_type_` and that number.
 */
import { App } from '../../../../App';
import type { Label } from '../../../../engine/components/Label';
import type { Sprite } from '../../../../engine/components/Sprite';
import { Component } from '../../../../engine/node/Component';
import { ChannelType } from '../model/ChatManager';

const FRAMES: Readonly<Record<number, string>> = {
  [ChannelType.World]: 'box_lt_001',
  [ChannelType.Cross]: 'box_lt_002',
  [ChannelType.Guild]: 'box_lt_003',
  [ChannelType.Team]: 'box_lt_004',
  [ChannelType.System]: 'box_lt_005',
  [ChannelType.Friend]: 'box_lt_012',
};

/** Where something was said. */
export class ChannelTag extends Component {
  plate!: Sprite;
  nameLab!: Label;

  show(channel: number): void {
    // A number without an entry has no frame, but its name is looked up all the same.
    const frame = FRAMES[channel];
    this.plate.picture = frame ? `ui/chat/chat/${frame}` : '';
    this.nameLab.string = App.getLanCustom(`channel_type_${channel}`);
  }
}
