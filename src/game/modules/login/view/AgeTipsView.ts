/*
 * Shows a long text in a dialog that serves three purposes. For the type 'age' the text is at
 * hand, either from the view data or from the constant here; otherwise it is requested, and the
 * dialog fills when the answer arrives. Both ways end in setContentText, which spreads the text
 * over several labels.
 */
import type { Label } from '../../../../engine/components/Label';
import { copy } from '../../../../engine/prefab/copy';
import { BaseView } from '../../../component/base/BaseView';
import { requestAgreement } from '../model/backEnd';

/** One text mustn't grow without limit: each becomes a picture of its own. */
const CONTENT_CHUNK_SIZE = 3000;

const LOADING_AGE_TIPS = [
  '1、本游戏是一款角色扮演冒险游戏，适用于年满12周岁及以上的用户，建议未成年人在家长监护下使用。',
  '2、本游戏基于架空的故事背景，讲述旅人们循着灯火穿过迷雾的冒险。画面明快，战斗轻松，没有基于真实历史和现实事件改编的内容。',
  '3、根据国家相关要求，游戏中有用户实名认证系统。未满8周岁的用户不能付费；8周岁以上未满16周岁的用户，单次充值金额不得超过50元人民币，每月充值金额累计不得超过200元人民币；16周岁以上的未成年人用户，单次充值金额不得超过100元人民币，每月充值金额累计不得超过400元人民币。未成年人用户仅可在周五、周六、周日和法定节假日每日20时至21时登录游戏。',
  '4、本游戏通过角色培养和队伍搭配锻炼玩家的规划与应变能力，与同伴协作冒险有助于培养合作意识。',
].join('\n\n');

declare module '../../../../config/ViewConst' {
  interface ViewData {
    [ViewId.AGE_TIPS]: AgeTipsData;
  }
}
interface AgeTipsData {
  readonly type: string;
  readonly title?: string;
  readonly content?: string;
}

/** A long text: for whom the game is made, the agreement, or the privacy policy. */
export class AgeTipsView extends BaseView<AgeTipsData> {
  title!: Label;
  /** The first piece; the others are its twins below it. */
  content!: Label;

  protected override start(): void {
    const { type, title = '', content = LOADING_AGE_TIPS } = this.viewData;
    if (type === 'age') {
      this.title.string = title;
      this.setContentText(content);
      return;
    }
    // Whatever is neither 'age' nor 'user' shows the privacy policy.
    const isAgreement = type === 'user';
    this.title.string = isAgreement ? '用户服务协议' : '用户隐私政策';
    requestAgreement(isAgreement ? 'userprotocol' : 'privacyprotocl', (text) => this.setContentText(text));
  }

  setContentText(text: string): void {
    // The answer may come after the dialog was closed.
    if (!this.node.isValid) return;
    const { parent } = this.content.node;
    // Pieces of an earlier text go first. The first child stays, so the label in content has to be
    // that child.
    for (const piece of parent!.children.slice(1)) piece.destroy();
    this.content.string = text.slice(0, CONTENT_CHUNK_SIZE);
    // With 7000 characters the first label takes 0 to 2999, and the loop adds two more, starting
    // at 3000 and 6000.
    for (let start = CONTENT_CHUNK_SIZE; start < text.length; start += CONTENT_CHUNK_SIZE) {
      // Label is imported only as a type here, so its class is taken from the label at hand.
      const piece = parent!.addChild(copy(this.content.node));
      piece.getComponent(this.content.constructor as typeof Label)!.string = text.slice(
        start,
        start + CONTENT_CHUNK_SIZE,
      );
    }
  }
}
