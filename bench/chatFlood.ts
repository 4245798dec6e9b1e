/*
 * Puts the chat window and the chat preview on the stage, passes messages straight to the chat's
 * receive handler, and lets compare set such frames against plain ones. It needs a running game
 * scene, and closes both views afterwards.
 */
import type { WebGLRenderer } from 'pixi.js';
import { gameProto } from '#proto';
import { App } from '../src/App';
import { ConditionStd } from '../src/config/struct/ConditionStd';
import { ViewId } from '../src/config/ViewConst';
import { Node } from '../src/engine/node/Node';
import { ChannelType } from '../src/game/modules/chat/model/ChatManager';
import { receiveChat } from '../src/game/modules/chat/model/receiveChat';
import { EXAMPLE_PEOPLE } from '../src/game/modules/commonComp/examples';
import { ChatPreview } from '../src/game/modules/main/view/notices/ChatPreview';
import { compare } from './measure';

const MESSAGES = 10;
const [FRAMES, AT_ONCE] = [1200, 60];
const LINES = ['裂隙三缺一，来个输出，准时开车', '(#4)(#12)', '<size=99>大</size>', '有人见过我的左脚鞋吗？'.repeat(3)];

/** Frames in which ten players each say something, with the chat open, against the same frames in silence. */
export async function chatFlood(
  renderer: WebGLRenderer,
  frame: () => void,
  wait: () => Promise<void>,
): Promise<number> {
  // Finished-quest conditions count as met, whatever quest they ask for.
  ConditionStd.answer({ met: { [gameProto.enum_def.ActorCondition.emAC_FinishedQuest]: () => true } });
  const preview = new Node('preview');
  preview.addComponent(ChatPreview).chatContent = preview;
  App.gameScene!.topUILayer.addChild(preview);
  App.ViewManager.show(ViewId.CHAT_VIEW, [ChannelType.World]);
  // The window opens over time, and measuring before that would miss its share.
  while (!App.ViewManager.isOpened(ViewId.CHAT_VIEW)) await wait();
  const hear = receiveChat().s_send_chat_msg_5!;
  let said = 0;
  const talk = (): void => {
    for (let i = 0; i < MESSAGES; i++) {
      // The running number makes each text different. The first message ends in 0 and has tick 1,
      // because said goes up in between.
      const text = LINES[said % LINES.length]! + said;
      const basic = EXAMPLE_PEOPLE[said++ % EXAMPLE_PEOPLE.length]!;
      hear({ single: { channel: ChannelType.World as number, text, basic, srv: 1, tick: said } });
    }
    // The quiet side runs this same frame, so the messages are the whole difference.
    frame();
  };
  const figure = compare(renderer, FRAMES, frame, talk, undefined, AT_ONCE);
  App.ViewManager.closeByUri(ViewId.CHAT_VIEW);
  preview.destroy();
  return figure;
}
