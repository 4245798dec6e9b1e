/*
 * Draws the chat cards that carry a request and acts when the card's button is tapped. setData of
 * the base class fills in the sender and calls draw, which parses the message text into numbers
 * and words, and keeps in a private field what the button will need. The click handlers are bound
 * once in onLoad and read that field at the moment of the tap, so a cell that is drawn again for
 * another message answers for the new one.
 */
import { App } from '../../../../App';
import { CFG_GuildTechCfg } from '../../../../config/newCfg/guild/guildTech';
import { ViewId } from '../../../../config/ViewConst';
import type { Label } from '../../../../engine/components/Label';
import type { Sprite } from '../../../../engine/components/Sprite';
import { escape, markup } from '../../../../engine/parts/markup';
import { neighbours } from '../../../../neighbours';
import type { UIButton } from '../../../component/buttons/UIButton';
import type { ResSprite } from '../../../component/pictures/ResSprite';
import type { RichTextEx } from '../../../component/texts/RichTextEx';
import { Bundles } from '../../../utils/Bundles';
import { ColorUtils } from '../../../utils/ColorUtils';
import { StringUtils } from '../../../utils/StringUtils';
import { joinGuild, joinTeam, speedUp } from '../model/answers';
import type { ChatMessage } from '../model/ChatManager';
import { readGuildCard, readPetCard, readTeamCard, readTechCard } from '../model/cards';
import { colored } from '../model/words';
import { MessageCell } from './MessageCell';

// Requests that others share. Each answer acts for the player alone, with the numbers of the card that he sees.

/** A guild looks for members. */
export class GuildChatItem extends MessageCell {
  guildName!: Label;
  txtCondi!: Label;
  chatText!: RichTextEx;
  txtBtn!: UIButton;
  /**
   * Written by draw and read by the tap. It stays 0 until the first draw.
   */
  private guild = 0;

  protected override onLoad(): void {
    this.txtBtn.setOnClick(this.onClickAdd, this);
  }

  protected override draw({ text }: ChatMessage): void {
    const { guild, name, level, words } = readGuildCard(text);
    this.guild = guild;
    this.guildName.string = name;
    // A level of 30 is shown as 加入条件：30级以上, while 0 or less means that there is no condition.
    this.txtCondi.string = level > 0 ? `加入条件：${level}级以上` : '加入条件：无';
    this.chatText.string = colored(words);
  }

  onClickAdd(): unknown {
    return joinGuild(this.guild);
  }
}

/** A member of the guild asks the others to speed up what is studied. */
export class GuildTechChatItem extends MessageCell {
  chatText!: RichTextEx;
  techBg!: Sprite;
  techIcon!: ResSprite;
  txtBtn!: UIButton;
  private tech = 0;
  private part = 0;

  protected override onLoad(): void {
    this.txtBtn.setOnClick(this.onClickAdd, this);
  }

  protected override draw({ text }: ChatMessage): void {
    const { words, tech, part, level } = readTechCard(text);
    // Both numbers are stored before the early return below, so the button works even for a tech
    // without a row in the table.
    this.tech = tech;
    this.part = part;
    this.chatText.string = colored(words);
    const row = CFG_GuildTechCfg.getTechLevelInfoByIdAndLv(tech, part, level);
    // Both pictures are switched on every draw, because the cell may still show or hide those of
    // an earlier message.
    this.techBg.node.active = this.techIcon.node.active = !!row;
    if (!row) return;
    // The type is put right after 01, so type 2 gives a name that ends in 012.
    this.techBg.picture = `${Bundles.GUILD}guild/bg_gh_ghkj_01${row.techType}`;
    this.techIcon.setSpriteFrame(Bundles.GUILD_TECH_ICON + row.icon_sub);
  }

  onClickAdd(): void {
    speedUp(this.tech, this.part);
  }
}

/** Somebody's pets are robbed, and he can't help them himself. */
export class PetChatItem extends MessageCell {
  otherIcon!: ResSprite;
  palyerNameOther!: Label;
  attackLab!: Label;
  txt!: RichTextEx;
  btn!: UIButton;
  /**
   * Starts as a parsed card, so that open has an object to read before the first draw.
   */
  private card = readPetCard('');

  protected override onLoad(): void {
    this.btn.setOnClick(this.open, this);
  }

  protected override draw({ text }: ChatMessage): void {
    this.card = readPetCard(text);
    const { robber, head, attack, owner } = this.card;
    // Without a head id the icon is hidden and no picture is asked for.
    this.otherIcon.node.active = head > 0;
    if (head > 0) this.otherIcon.setSpriteFrame(`${Bundles.HEAD}head_zjm_${StringUtils.getIdStr(head)}`);
    this.palyerNameOther.string = robber;
    this.attackLab.string = StringUtils.formatCurrencyKM(attack, 1);
    // Green only if the player's attack is strictly higher: 500 against 500 is red. Without a
    // player model his attack counts as 0.
    this.attackLab.node.color = Number(App.acModel?.attack ?? 0) > attack ? ColorUtils.GREEN : ColorUtils.RED;
    // The name stands between colour tags, so it is escaped first; otherwise signs in it could be
    // read as markup.
    this.txt.string = markup`<color=#EED757>【${escape(robber)}】</color>正在掠夺我的宠物探险，帮我驱逐他T.T`;
    // The owner sees his own request too, but can't answer it. The state is set both ways, since
    // the next message in this cell may be somebody else's.
    const isOwner = owner === App.acModel?.roleId;
    this.btn.disabled = isOwner;
    this.btn.setGrayEffect(isOwner);
  }

  private open(): void {
    const { grid, robber, attack, owner, ownerName, type, looks } = this.card;
    // A card without an owner opens nothing.
    if (owner <= 0) return;
    App.ViewManager.show(ViewId.PET_DISMISS_VIEW, {
      grid,
      attack,
      type,
      aid: owner,
      isSelf: false,
      playerName1: ownerName,
      playerName2: robber,
      playerInfo: looks,
    });
  }
}

/** A party has places left. */
export class TeamChatItem extends MessageCell {
  chatText!: RichTextEx;
  target!: Label;
  txtCondi!: Label;
  memberNum!: Label;
  txtBtn!: UIButton;
  private card = readTeamCard('');

  protected override onLoad(): void {
    this.txtBtn.setOnClick(this.onClickAdd, this);
  }

  protected override draw({ text }: ChatMessage): void {
    this.card = readTeamCard(text);
    const { target, subTarget, least, most, members, places, words } = this.card;
    this.memberNum.string = `【点击加入${members}/${places}】`;
    this.target.string = neighbours.TeamManager.getTeamTargetName(target, subTarget);
    // One bound is enough to show the range: 0 and 50 give 0-50. Only two zeros mean no limit.
    this.txtCondi.string = least || most ? `等级限制：${least}-${most}` : '等级限制：无';
    this.chatText.string = colored(words);
  }

  onClickAdd(): void {
    joinTeam(this.card);
  }
}
