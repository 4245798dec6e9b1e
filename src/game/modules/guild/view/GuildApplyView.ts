/*
 * Lets the player search the guilds on show and apply to the selected one or to all that fit. The
 * list, the selection and the details come from GuildBrowser; this class adds the search and the
 * requests. Both apply buttons check first what would stop them, then hand their guild ids to
 * apply().
 */
import { App } from '../../../../App';
import type { EditBox } from '../../../../engine/components/EditBox';
import type { Node } from '../../../../engine/node/Node';
import type { UIButton } from '../../../component/buttons/UIButton';
import { Guild11 } from '../../../net/protocol/Guild11';
import { request } from '../../../net/protocol/request';
import { fitsLevel, isCoolingDown, isFull, refusalOf } from '../model/joining';
import { GuildBrowser } from './GuildBrowser';

/** Finds a guild, and asks it to take the player. */
export class GuildApplyView extends GuildBrowser {
  searchBox!: EditBox;
  btnSearch!: UIButton;
  btnApply!: UIButton;
  btnOnekey!: UIButton;
  /** No guild to show. */
  nothing!: Node;

  protected override onLoad(): void {
    // Emptying the box, or leaving just spaces in it, brings the full list back. Other text waits
    // for the button.
    this.searchBox.node.on('typed', (text) => text.trim() || this.clearSearch());
    this.btnSearch.setOnClick(this.onClickSearch, this);
    this.btnApply.setOnClick(this.onClickApply, this);
    this.btnOnekey.setOnClick(this.onClickOnekeyApply, this);
  }

  protected override showDetails(isThere: boolean): void {
    super.showDetails(isThere);
    this.nothing.active = !isThere;
  }

  private clearSearch(): void {
    this.searchBox.string = '';
    this.updateList();
  }

  /** Searches again in what it has found. */
  private onClickSearch(): void {
    const { string: text } = this.searchBox;
    if (!text) return App.showTip('请输入公会名称');
    const found = this.shown.filter(({ guildName }) => guildName.includes(text));
    if (!found.length) {
      this.showDetails(false);
      return App.showTip('请输入正确的公会名称');
    }
    this.showGuilds(found);
  }

  private onClickApply(): unknown {
    // Both apply buttons ask with the same word, before any other check.
    if (isCoolingDown('申请')) return;
    // The selection may be missing, so refusalOf has to give a reason in that case; the `!` below
    // relies on it.
    const refusal = refusalOf(this.selected);
    return refusal ? App.showTip(refusal) : this.apply([this.selected!.guildId]);
  }

  private onClickOnekeyApply(): unknown {
    if (isCoolingDown('申请')) return;
    if (!this.shown.length) return App.showTip('暂无公会');
    // Full guilds and those whose level limit the player misses drop out here.
    const fitting = this.shown.filter((guild) => !isFull(guild) && fitsLevel(guild));
    if (!fitting.length) return App.showTip('暂无符合条件的公会');
    // Stops just when he has applied to all of them. If one of three is still open, the ids of all
    // three are sent.
    if (fitting.every(({ applied }) => applied)) return App.showTip('已一键申请加入公会');
    return this.apply(fitting.map(({ guildId }) => guildId));
  }

  /** Some take him at once. Then his guild opens. */
  private apply(ids: readonly number[]): Promise<unknown> {
    // One guild or many go out in the same message, and the request waits for word that a guild
    // has taken him.
    return request(() => Guild11.sendJoinGuild(ids), 's_apply_join_success_13');
  }
}
