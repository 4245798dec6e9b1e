/*
 * Lets those with the right change the guild's flag, recruiting text and rules of entry, and sends
 * them together in one request. The text and rules live in the form, while the flag lives in
 * GuildManager's static fields, which the flag window also writes. Starting the view fills both
 * from the guild's data, an event redraws the flag after a new one is made, and saving gathers the
 * two again.
 */
import { App } from '../../../../App';
import { CFG_GuildBase } from '../../../../config/autoCFG/ConfigInterface';
import { GameEvent } from '../../../../config/GameEvent';
import { ViewId } from '../../../../config/ViewConst';
import { PlainView } from '../../../component/base/BaseView';
import type { UIButton } from '../../../component/buttons/UIButton';
import { Guild11 } from '../../../net/protocol/Guild11';
import type { GuildFlagItem } from '../../commonComp/heroes/GuildFlagItem';
import { GuildAuthDef } from '../model/GuildData';
import { GuildManager, hasRight } from '../model/GuildManager';
import { oneLine } from '../model/joining';
import type { GuildForm } from './GuildForm';

/** Officers change the guild's flag, and whom it takes. */
export class GuildSetView extends PlainView {
  flag!: GuildFlagItem;
  btnFlag!: UIButton;
  form!: GuildForm;
  btnSave!: UIButton;

  override showMask = true;
  override canClickBgClose = true;

  protected override onLoad(): void {
    this.btnFlag.setOnClick(() => App.ViewManager.show(ViewId.GUILD_FLAG_SET_VIEW), this);
    this.btnSave.setOnClick(this.onSaveGuild, this);
    this.listen(GameEvent.GUILD_FLAG_SET_CHANGE, this.showFlag);
  }

  protected override start(): void {
    const { guildFlagIcon, guildFlagColor, guildRecruit, guildEnterType, guildLvLimit } =
      GuildManager.instance.guildData;
    const { recruit_memo_txt, recruit_memo_long } = CFG_GuildBase.getConstants();
    // Else the flag that was last made would take the place of the guild's.
    GuildManager.selectIconIdx = guildFlagIcon || 1;
    // An unset colour of 0 becomes 1, just as the badge does above.
    GuildManager.selectColorIdx = guildFlagColor || 1;
    // Reads the static fields, so it has to follow the two assignments.
    this.showFlag();
    this.form.setRules(guildEnterType, guildLvLimit);
    // A guild without a text of its own gets the default one from the constants, which is then
    // saved like any typed text.
    this.form.setRecruit(guildRecruit || recruit_memo_txt, recruit_memo_long);
  }

  private showFlag(): void {
    this.flag.setData(GuildManager.selectColorIdx, GuildManager.selectIconIdx);
  }

  private onSaveGuild(): void {
    // Tested again on saving, since the position may have changed while the view was open. Without
    // the right the view closes and the edits are dropped.
    if (!hasRight(GuildAuthDef.GuildAuth_Base)) {
      App.showTip('您当前职位不足，无法修改');
      return this.close();
    }
    const answers = this.form.read();
    // The form has already told the player what is wrong. The view stays open with his entries.
    if (!answers) return;
    const { enterType: enter_type, lvLimit: lv_limit } = answers;
    // Taken from the shared choice, not from guildData: a flag made in the flag window reaches the
    // server only through this request.
    const { selectIconIdx: flag_icon, selectColorIdx: flag_color } = GuildManager;
    Guild11.sendGuildSetting({ recruit: oneLine(answers.recruit), flag_icon, flag_color, enter_type, lv_limit });
  }
}
