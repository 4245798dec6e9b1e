/*
 * Builds the message box without its `normalLabel` text.
 */
import { messageBox } from './msgBox';

export default messageBox('msgBoxView2', false);
