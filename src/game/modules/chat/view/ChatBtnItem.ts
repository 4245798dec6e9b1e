/*
 * Gives the chat's navigation buttons a channel number, and otherwise behaves as `NavBtn` does.
 */
import { NavBtn } from '../../../component/lists/navigation/NavBtn';
import type { NavBtnData } from '../../../component/lists/navigation/NavBtnData';

export interface ChannelTab extends NavBtnData {
  readonly channel: number;
}

/** A channel of the chat. */
export class ChatBtnItem extends NavBtn<ChannelTab> {}
