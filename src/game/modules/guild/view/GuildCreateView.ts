/*
 * Gathers a name, a flag and the joining rules, and asks the server to found a guild from them.
 * The chosen flag isn't held here but read from static fields of GuildManager, both for drawing
 * and for sending; an event tells when to draw it again. Limits, default text and costs are taken
 * from the configuration whenever the page is enabled.
 */
import { App } from '../../../../App';
import { CFG_GuildBase } from '../../../../config/autoCFG/ConfigInterface';
import { GameEvent } from '../../../../config/GameEvent';
import { ConditionStd } from '../../../../config/struct/ConditionStd';
import { ViewId } from '../../../../config/ViewConst';
import type { EditBox } from '../../../../engine/components/EditBox';
import { GlobalFunc, TIPS_TYPE } from '../../../../manager/GlobalFunc';
import { BasePage } from '../../../component/base/BasePage';
import type { UIButton } from '../../../component/buttons/UIButton';
import { Guild11 } from '../../../net/protocol/Guild11';
import { request } from '../../../net/protocol/request';
import type { GrowthAction } from '../../commonComp/growth/GrowthAction';
import type { GuildFlagItem } from '../../commonComp/heroes/GuildFlagItem';
import { PLAIN } from '../../commonComp/prices/AssetComp';
import { GuildManager } from '../model/GuildManager';
import { isCoolingDown } from '../model/joining';
import type { GuildForm } from './GuildForm';

/** Founds a guild: its name, its flag, and whom it takes. */
export class GuildCreateView extends BasePage {
  flag!: GuildFlagItem;
  btnFlag!: UIButton;
  nameBox!: EditBox;
  form!: GuildForm;
  action!: GrowthAction;

  protected override onLoad(): void {
    this.btnFlag.setOnClick(() => App.ViewManager.show(ViewId.GUILD_FLAG_SET_VIEW), this);
    this.action.setOnTap(this.createGuild, this);
    this.listen(GameEvent.GUILD_FLAG_SET_CHANGE, this.showFlag);
  }

  protected override onEnable(): void {
    const { name_long, recruit_memo_txt, memo_long, create_consume } = CFG_GuildBase.getConstants();
    this.nameBox.maxLength = name_long;
    this.form.setRecruit(recruit_memo_txt, memo_long);
    // Only the first cost is shown, matching the one that is checked on creation.
    this.action.setCosts(create_consume.slice(0, 1), { ...PLAIN, allDigits: true, hasFrame: false });
    this.showFlag();
  }

  private showFlag(): void {
    this.flag.setData(GuildManager.selectColorIdx, GuildManager.selectIconIdx);
  }

  private createGuild(): Promise<unknown> | undefined {
    // Each check ends the attempt on its own, and the cost comes last, so nothing is sent until
    // name, form and conditions have passed.
    if (isCoolingDown('创建')) return;
    // A name made of spaces counts as empty, and the trimmed form is what gets sent.
    const name = this.nameBox.string.trim();
    if (!name) return void App.showTip('请输入公会名称');
    const answers = this.form.read();
    if (!answers) return;
    const { create_limit, create_consume } = CFG_GuildBase.getConstants();
    if (!ConditionStd.checkAllMet(create_limit, true)) return;
    const { recruit, enterType, lvLimit } = answers;
    const { selectIconIdx, selectColorIdx } = GuildManager;
    // Filled from inside the callback. The caller gets the promise if isEnough runs the callback
    // before returning, and undefined if the cost isn't covered.
    let answer: Promise<unknown> | undefined;
    const send = (): void => Guild11.sendCreateGuild(name, recruit, enterType, lvLimit, selectIconIdx, selectColorIdx);
    const found = (): void => void (answer = request(send, 's_create_guild_2'));
    GlobalFunc.isEnough(create_consume[0]!, TIPS_TYPE.default, found, this);
    return answer;
  }
}
