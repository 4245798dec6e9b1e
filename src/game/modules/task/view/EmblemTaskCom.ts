/*
 * Shows either the followed emblem task with its progress, or a fixed hint that an emblem reward
 * can be collected. The owner chooses by calling one of the two update methods, and each sets the
 * title, the text and the reward mark. A tap leads to the same page in both cases.
 */
import { App } from '../../../../App';
import { CFG_AchieveEx } from '../../../../config/newCfg/tasks/CFG_AchieveEx';
import { ViewId } from '../../../../config/ViewConst';
import type { Label } from '../../../../engine/components/Label';
import type { Node } from '../../../../engine/node/Node';
import { markup } from '../../../../engine/parts/markup';
import { BComponent } from '../../../component/base/BComponent';
import type { UIButton } from '../../../component/buttons/UIButton';
import type { RichTextEx } from '../../../component/texts/RichTextEx';
import { TaskStatus } from '../../../control/TaskInfo';
import { HtmlUtils } from '../../../utils/HtmlUtils';
import { AchieveMgr } from '../../achieve/model/AchieveMgr';

const EMBLEM_PAGE = [0];

/** The task of the emblem that the player follows, or the next emblem itself. */
export class EmblemTaskCom extends BComponent {
  titleLab!: Label;
  descLab!: RichTextEx;
  btn!: UIButton;
  /** A reward waits. */
  awardNode!: Node;

  protected override onLoad(): void {
    this.btn.setOnClick(() => App.ViewManager.show(ViewId.BOSS_SYS_ACTIVITY_VIEW, EMBLEM_PAGE));
  }

  updateContent(id: number): void {
    const row = CFG_AchieveEx.getOrNull(id);
    // An id without a row leaves everything as it was.
    if (!row) return;
    const achievements = AchieveMgr.instance();
    const done = achievements.getAchieveDoneCount(id);
    // The mark follows the status and not the count, so it goes out once the status is no longer
    // Finished, even though the count stays full.
    this.awardNode.active = achievements.getAchieveStatus(id) === TaskStatus.Finished;
    this.titleLab.string = row.name;
    // 3 of 5 gives (3/5), coloured by whether the goal is reached.
    const count = HtmlUtils.makeHtmlByBool(done >= row.count, markup`(${done}/${row.count})`);
    this.descLab.setImageString(markup`${row.desc} ${count}`);
  }

  updateTipsContent(): void {
    // Set without a check, as this text itself speaks of a waiting reward.
    this.awardNode.active = true;
    this.titleLab.string = '纹章升级';
    this.descLab.string = markup`领取纹章奖励`;
  }
}
