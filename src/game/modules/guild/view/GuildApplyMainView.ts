/*
 * Names the window and its two tabs for players without a guild, while GuildWindow brings the
 * behaviour they share with other guild windows.
 */
import { CFG_AchieveEx } from '../../../../config/newCfg/tasks/CFG_AchieveEx';
import { Bundles } from '../../../utils/Bundles';
import { AchieveMgr } from '../../achieve/model/AchieveMgr';
import { type GuildTab, GuildWindow } from './GuildWindow';

type Opening = readonly number[] | undefined;
declare module '../../../../config/ViewConst' {
  interface ViewData {
    [ViewId.GUILD_APPLY_MAIN_VIEW]: Opening;
  }
}

/** For whoever has no guild: joins one, or founds his own. */
export class GuildApplyMainView extends GuildWindow<Opening> {
  protected override tabs: readonly GuildTab[] = [
    { navText: '加入公会', Bundle: Bundles.KIT, img: 'func-guild' },
    { navText: '创建公会', Bundle: Bundles.KIT, img: 'flag-red' },
  ];

  override getViewName(): string {
    return '加入公会';
  }
  /**
   * The numbers of a link become the opening data unchanged.
   */
  override fromLink(numbers: readonly number[]): Opening {
    return numbers;
  }

  protected override onLoad(): void {
    // Reported on loading, so opening the window is enough and no guild has to be joined.
    AchieveMgr.instance().sendAchieveFinish(CFG_AchieveEx.CHECK_GUILD);
  }
}
