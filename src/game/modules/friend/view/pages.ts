/*
 * Holds the pages of the friends window: three lists that differ in which records they take from
 * FriendManager, and a search for new people. The pages keep no social records of their own and
 * read the manager again whenever the friend list changes. The search page does keep its results,
 * together with a note of who was asked since, and makes its rows from both.
 */
import { App } from '../../../../App';
import { GameEvent } from '../../../../config/GameEvent';
import type { EditBox } from '../../../../engine/components/EditBox';
import { markup } from '../../../../engine/parts/markup';
import type { VirtualViewList } from '../../../../framework/game/VirtualList/VirtualViewList';
import { BasePage } from '../../../component/base/BasePage';
import type { UIButton } from '../../../component/buttons/UIButton';
import type { RichTextEx } from '../../../component/texts/RichTextEx';
import { Friend14 } from '../../../net/protocol/Friend14';
import { FriendManager, mostFriends, type SearchResult, type SocialRecord } from '../model/FriendManager';
import { canAccept, type Stranger } from './rows';

/** The player's friends, or others with whom he has to do: a list that follows what the server tells. */
abstract class SocialPage extends BasePage<unknown> {
  list!: VirtualViewList<SocialRecord>;

  /**
   * Called for the first drawing and again at each change of the list, so it has to read the
   * manager afresh.
   */
  protected abstract find(): SocialRecord[];

  protected override start(): void {
    this.redrawOn([GameEvent.FRIEND_LIST_UPDATE], this.refresh);
    this.list.ShowData(this.find());
    this.drawn();
  }
  private refresh(): void {
    this.list.UpdateData(this.find());
    this.drawn();
  }
  /**
   * Runs after the list has been filled, at the start and at each refresh. A page with more to
   * show than its list overrides it.
   */
  protected drawn(): void {}
}

export class FriendListPage extends SocialPage {
  countLab!: RichTextEx;

  protected find(): SocialRecord[] {
    return FriendManager.instance.getFriendList();
  }
  protected override drawn(): void {
    const count = FriendManager.instance.getFriendList().length;
    this.countLab.string = markup`<outline color=#000000 width=2>好友人数：<color=#30E57C>${count}</color>/${mostFriends()}</outline>`;
  }
}

export class FriendApplyPage extends SocialPage {
  allYesBtn!: UIButton;
  allNoBtn!: UIButton;

  protected override onLoad(): void {
    // A row answers with one aid, while these two buttons send 0 for the whole list. With nobody
    // waiting, the length of 0 ends the chain, so neither a message nor the tip about a full list
    // appears.
    this.allYesBtn.setOnClick(() => this.find().length && canAccept() && Friend14.sendHandleSocial(0, true), this);
    this.allNoBtn.setOnClick(() => this.find().length && Friend14.sendHandleSocial(0, false), this);
  }
  protected find(): SocialRecord[] {
    return FriendManager.instance.getApplyList();
  }
}

export class FriendBlackPage extends SocialPage {
  protected find(): SocialRecord[] {
    return FriendManager.instance.getBlackList();
  }
}

/** Looks for players who are there, by a part of their name. */
export class FriendAddPage extends BasePage<unknown> {
  input!: EditBox;
  findBtn!: UIButton;
  list!: VirtualViewList<Stranger>;
  /** What this window's last search has brought. */
  private found: SearchResult['list'] = [];
  /** Since the last search. */
  private readonly asked = new Set<number>();

  protected override start(): void {
    this.findBtn.setOnClick(this.search, this);
    // The results are taken over only at this event, so what the manager still has from an earlier
    // search doesn't show up in a newly opened page. The marks belong to the old results and go
    // with them.
    this.listen(GameEvent.FRIEND_SEARCH_RESULT_UPDATE, () => {
      this.found = FriendManager.instance.getSearchResultList();
      this.asked.clear();
      this.list.ShowData(this.strangers);
    });
    this.listen(GameEvent.FRIEND_APPLY_SUCCESS, (aid) => {
      this.asked.add(aid);
      this.list.UpdateData(this.strangers);
    });
    // Somebody among the results may have become a friend, and his row looks that up when it is
    // drawn.
    this.redrawOn([GameEvent.FRIEND_LIST_UPDATE], () => this.list.UpdateData(this.strangers));
    this.list.ShowData([]);
  }

  /**
   * Results without basic data are dropped first, as the mark and the row both need the aid in it.
   * The copies leave the manager's own records without the mark.
   */
  private get strangers(): Stranger[] {
    const found = this.found.filter(({ basic }) => !!basic);
    return found.map((one) => ({ ...one, isAsked: this.asked.has(one.basic!.aid) }));
  }

  private search(): void {
    // A name of nothing but blanks becomes empty and gets the tip instead of a search.
    const name = this.input.string.trim();
    if (name) Friend14.sendSearchOnlineActorByName(name);
    else App.showTip('请输入玩家名');
  }
}
