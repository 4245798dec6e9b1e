/*
 * Asks the player to type a fixed sentence before he leaves the guild, after telling him how long
 * he then has to wait before joining another. The wait comes from the guild's constants, and the
 * request goes out only when the text matches.
 */
import { App } from '../../../../App';
import { CFG_GuildBase } from '../../../../config/autoCFG/ConfigInterface';
import type { EditBox } from '../../../../engine/components/EditBox';
import { markup } from '../../../../engine/parts/markup';
import { PlainView } from '../../../component/base/BaseView';
import type { UIButton } from '../../../component/buttons/UIButton';
import type { RichTextEx } from '../../../component/texts/RichTextEx';
import { Guild11 } from '../../../net/protocol/Guild11';

const MINUTE = 60;
const HOUR = 3600;
const SENTENCE = '退出公会';

/** The player leaves his guild only if he writes it. */
export class GuildExitTipsView extends PlainView {
  message!: RichTextEx;
  input!: EditBox;
  btnCancel!: UIButton;
  btnConfirm!: UIButton;

  override showMask = true;
  override canClickBgClose = true;

  protected override start(): void {
    const { exit_cd: wait } = CFG_GuildBase.getConstants();
    // The wait is in seconds and is rounded down to one unit: 1800 gives 30 minutes, and 5400
    // gives 1 hour, not one and a half.
    const length = wait < HOUR ? markup`${Math.floor(wait / MINUTE)}分钟` : markup`${Math.floor(wait / HOUR)}小时`;
    this.message.string = markup`退出公会后<color=#FB5762>${length}</color>内无法加入公会，确认退出公 会？`;
    this.btnCancel.setOnClick(this.close, this);
    this.btnConfirm.setOnClick(this.leave, this);
  }

  private leave(): void {
    // The text has to match exactly, so even an added space is refused. The view then stays open
    // for another try.
    if (this.input.string !== SENTENCE) return App.showTip('请输入：退出公会');
    Guild11.sendLeaveGuild();
    this.close();
  }
}
