/*
 * Edits one of two guild texts, the recruiting message or the notice, in the same window. The type
 * given at the opening picks an entry of a table, and that entry supplies the wording, the needed
 * right, the present text, the longest length and the request to send. Loading connects the input
 * and buttons, starting fills the box, and sending checks the text and then the right.
 */
import { App } from '../../../../App';
import { CFG_GuildBase } from '../../../../config/autoCFG/ConfigInterface';
import type { EditBox } from '../../../../engine/components/EditBox';
import type { Label } from '../../../../engine/components/Label';
import { BaseView } from '../../../component/base/BaseView';
import type { UIButton } from '../../../component/buttons/UIButton';
import { Guild11 } from '../../../net/protocol/Guild11';
import { GuildAuthDef } from '../model/GuildData';
import { GuildManager, hasRight } from '../model/GuildManager';
import { oneLine } from '../model/joining';

export enum GuildNoticeType {
  Recruit = 1,
  Memo,
}
/**
 * Makes the type part of what this view's id is opened with, as GuildInfoView does for both kinds.
 */
declare module '../../../../config/ViewConst' {
  interface ViewData {
    [ViewId.GUILD_RECRUIT_VIEW]: { readonly type: GuildNoticeType };
  }
}

/**
 * Both entries have the same shape, so the view needs no branches of its own. text and longest are
 * functions because guild data and constants have to be read when the view opens, not when this
 * module loads.
 */
const KINDS = {
  [GuildNoticeType.Recruit]: {
    title: '编辑招募信息',
    hint: '请输入招募信息',
    right: GuildAuthDef.GuildAuth_Recruit,
    refusal: '您当前职位不足，无法招募',
    text: () => GuildManager.instance.guildData.guildRecruit,
    longest: () => CFG_GuildBase.getConstants().recruit_msg_long,
    send: (text: string) => Guild11.sendRecruitGuild(text),
  },
  [GuildNoticeType.Memo]: {
    title: '编辑公告',
    hint: '请输入公会公告',
    right: GuildAuthDef.GuildAuth_Memo,
    refusal: '您当前职位不足，无法修改公会宣言',
    text: () => GuildManager.instance.guildData.guildMemo,
    longest: () => CFG_GuildBase.getConstants().memo_long,
    send: (text: string) => Guild11.sendUpdateGuildMemo(text),
  },
} as const;

/** An officer writes the card that looks for members, or the notice for those who are there. */
export class GuildRecruitView extends BaseView<{ readonly type: GuildNoticeType }> {
  titleLab!: Label;
  box!: EditBox;
  countLab!: Label;
  btnSend!: UIButton;
  btnCancel!: UIButton;

  override showMask = true;
  override canClickBgClose = true;

  private get kind() {
    // Missing data and a type of 0 both fall back to the recruiting message.
    return KINDS[this.viewData?.type || GuildNoticeType.Recruit];
  }

  protected override onLoad(): void {
    this.box.node.on('typed', () => this.count());
    this.btnSend.setOnClick(this.onClickRecruit, this);
    this.btnCancel.setOnClick(this.close, this);
  }
  protected override start(): void {
    const { title, hint, longest, text } = this.kind;
    this.titleLab.string = title;
    this.box.placeholder = hint;
    this.box.maxLength = longest();
    this.box.string = text();
    // Setting the text is followed by an explicit count, which needs the limit and the text to be
    // in place.
    this.count();
  }

  private count(): void {
    this.countLab.string = `${this.box.string.length}/${this.box.maxLength}`;
  }

  private onClickRecruit(): void {
    const { hint, right, refusal, send } = this.kind;
    const { string: text } = this.box;
    // An empty box keeps the view open so the player can go on writing; a missing right, below,
    // closes it.
    if (!text) return App.showTip(hint);
    // The position may have changed while he was writing, so the right is tested at the moment of
    // sending. Either text passes through oneLine first.
    if (hasRight(right)) send(oneLine(text));
    else App.showTip(refusal);
    this.close();
  }
}
