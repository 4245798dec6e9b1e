/*
 * Shows one applicant and sends the player's yes or no about him to the server. Both buttons end
 * in answer(), which checks the player's rights; passing somebody first checks for room in the
 * guild.
 */
import { App } from '../../../../App';
import { CFG_GuildLevelCfg } from '../../../../config/newCfg/guild/guild';
import { ViewId } from '../../../../config/ViewConst';
import type { Label } from '../../../../engine/components/Label';
import { ItemBase } from '../../../component/base/ItemBase';
import type { UIButton } from '../../../component/buttons/UIButton';
import { Guild11 } from '../../../net/protocol/Guild11';
import { request } from '../../../net/protocol/request';
import type { HeadItem } from '../../commonComp/heroes/HeadItem';
import { type GuildApplicantVo, GuildAuthDef } from '../model/GuildData';
import { GuildManager, hasRight } from '../model/GuildManager';

/** Somebody who wants to join. He leaves the list when the server has heard the answer. */
export class GuildApplyListItem extends ItemBase<GuildApplicantVo> {
  head!: HeadItem;
  nameLab!: Label;
  levelLab!: Label;
  btnPass!: UIButton;
  btnRefuse!: UIButton;

  protected override onLoad(): void {
    this.btnPass.setOnClick(this.onClickPass, this);
    this.btnRefuse.setOnClick(() => this.answer(false), this);
  }

  override UpdateItem(applicant: GuildApplicantVo, index = 0): void {
    super.UpdateItem(applicant, index);
    const { info } = applicant;
    this.head.setInfo(info, true, false);
    this.nameLab.string = info.name;
    this.levelLab.string = `${info.lv}级`;
  }

  private onClickPass(): Promise<unknown> | undefined {
    const { guildMember, guildLv } = GuildManager.instance.guildData;
    // The limit depends on the guild's level. With 30 members of 30 nobody more is let in.
    const isFull = guildMember >= CFG_GuildLevelCfg.getGuildMemberLimit(guildLv);
    // Whoever lacks the right skips this tip and goes on to answer(), which tells him about his
    // position instead.
    if (isFull && hasRight(GuildAuthDef.GuildAuth_Base))
      return void App.showTip('当前公会人员已满，无法添加更多玩家进入');
    return this.answer(true);
  }

  private answer(isYes: boolean): Promise<unknown> | undefined {
    const { playerId = 0 } = this.mData ?? {};
    // The request waits for a message with this applicant's id, so that the answer about somebody
    // else doesn't settle it.
    if (hasRight(GuildAuthDef.GuildAuth_Base))
      return request(
        () => Guild11.sendJoinApplyResult(isYes, playerId),
        's_delete_join_4',
        ({ aid }) => aid === playerId,
      );
    App.showTip('您当前职位不足，无法审批申请');
    // Without the right the whole list closes, as the player can do nothing in it.
    App.ViewManager.closeByUri(ViewId.GUILD_APPLY_LIST_VIEW);
    return undefined;
  }
}
