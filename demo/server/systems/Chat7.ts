import { obey } from './commands';
import { system } from './system';

/** What heroes say to each other. */
export const chat7 = system(7, { c_send_chat_msg_1: (player, { text }) => obey(player, text) });
