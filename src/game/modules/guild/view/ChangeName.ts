/*
 * Asks for a new guild name and sends it to the server. The opening data decides between two ways:
 * a free renaming goes from btnOk straight to rename(), a paid one from btnChange through the cost
 * check and the check of rights. Both end in rename(), which turns down an unchanged name.
 */
import { App } from '../../../../App';
import { CFG_GuildBase } from '../../../../config/autoCFG/ConfigInterface';
import type { CostEntry } from '../../../../config/struct/cells';
import type { EditBox } from '../../../../engine/components/EditBox';
import type { Node } from '../../../../engine/node/Node';
import { GlobalFunc, TIPS_TYPE } from '../../../../manager/GlobalFunc';
import { BaseView } from '../../../component/base/BaseView';
import type { UIButton } from '../../../component/buttons/UIButton';
import { Guild11 } from '../../../net/protocol/Guild11';
import { ColorUtils } from '../../../utils/ColorUtils';
import { type AssetComp, PLAIN } from '../../commonComp/prices/AssetComp';
import { GuildAuthDef } from '../model/GuildData';
import { GuildManager, hasRight } from '../model/GuildManager';

interface Renaming {
  /** It costs nothing. */
  readonly isFirst: boolean;
  /**
   * Matters when isFirst is false; the free way never looks at it.
   */
  readonly cost: CostEntry;
}
declare module '../../../../config/ViewConst' {
  interface ViewData {
    [ViewId.GUILD_CHANGE_NAME_VIEW]: Renaming;
  }
}

/** Gives the guild another name. */
export class ChangeName extends BaseView<Renaming> {
  nameBox!: EditBox;
  btnChange!: UIButton;
  btnOk!: UIButton;
  freeNote!: Node;
  price!: AssetComp;

  override showMask = true;
  override canClickBgClose = true;

  protected override onLoad(): void {
    this.btnChange.setOnClick(this.onClickChange, this);
    this.btnOk.setOnClick(this.onClickOk, this);
  }
  protected override start(): void {
    const { isFirst, cost } = this.viewData;
    this.nameBox.maxLength = CFG_GuildBase.getConstants().name_long;
    // Exactly one of the two buttons shows, the free one with its note or the paid one with its
    // price.
    this.btnOk.node.active = this.freeNote.active = isFirst;
    this.btnChange.node.active = this.price.node.active = !isFirst;
    if (isFirst) return;
    this.price.setData({ ...cost, id: 0 }, { ...PLAIN, allDigits: true, hasFrame: false, showAll: false });
    // The colour goes on after setData has filled the price: green if the player can pay, white if
    // not.
    this.price.labNum!.node.color = this.price.isEnouth() ? ColorUtils.GREEN : ColorUtils.WHITE;
  }

  private onClickChange(): void {
    if (!this.nameBox.string) return App.showTip('请输入正确的新名字');
    // confirmChange goes along as the callback, so the question of rights comes after that of the
    // cost.
    GlobalFunc.isEnough(this.viewData.cost, TIPS_TYPE.default, this.confirmChange, this);
  }

  private confirmChange(): void {
    // The right is looked up at this moment, not when the view opens. Without it nothing is sent
    // and the view closes.
    if (hasRight(GuildAuthDef.GuildAuth_Base)) return this.rename();
    App.showTip('您当前职位不足，无法修改公会名称');
    this.close();
  }
  private onClickOk(): void {
    if (this.nameBox.string) this.rename();
    else App.showTip('请输入正确的新名字');
  }

  private rename(): void {
    const { string: name } = this.nameBox;
    // The view stays open here, so that the player can type another name. A sent name closes it at
    // once, without waiting for the server.
    if (name === GuildManager.instance.guildData.guildName) return App.showTip('输入的名字和当前名字一致，无法修改');
    Guild11.sendRenameGuild(name);
    this.close();
  }
}
