/*
 * Fills the one shared FriendManager with made-up people and returns the data with which the
 * friends window and the card of a person open as examples. The table holds functions, so the
 * lists change only when an example is opened. Each of them empties the manager first, so nothing
 * is left over from the example before.
 */
import { App } from '../../../App';
import { GameEvent } from '../../../config/GameEvent';
import { type Examples, ViewId } from '../../../config/ViewConst';
import { MIDDLE } from '../../component/examples';
import { EXAMPLE_PEOPLE } from '../commonComp/examples';
import { FriendManager, SocialRelation } from './model/FriendManager';

const { SOCIAL_APPLY, SOCIAL_FRIEND, SOCIAL_BLANK } = SocialRelation;
const friends = FriendManager.instance;

/** The last one isn't there. */
function know(social: number, count = EXAMPLE_PEOPLE.length): void {
  friends.resetData();
  const list = EXAMPLE_PEOPLE.slice(0, count).map((basic, i) => ({
    basic,
    social,
    sid: i + 1,
    offline_time: i === 3 ? 100 : 0,
  }));
  friends.updateSocialList({ list });
}

const page = (selectIdx: number, social: number) => () => {
  know(social);
  return { selectIdx };
};

function search(): { selectIdx: number } {
  // A count of 0 only empties the lists, so none of the people found below is a friend yet.
  know(SOCIAL_FRIEND, 0);
  friends.updateSearchResult({ list: EXAMPLE_PEOPLE.slice(1, 3).map((basic, i) => ({ basic, sid: i + 1 })) });
  // The search page takes its results from these events, so they wait until it listens. The order
  // counts: a new result clears the marks of who was asked, and only then can the second of the
  // two people be marked.
  setTimeout(() => {
    App.EventManager.emit(GameEvent.FRIEND_SEARCH_RESULT_UPDATE);
    App.EventManager.emit(GameEvent.FRIEND_APPLY_SUCCESS, EXAMPLE_PEOPLE[2]!.aid);
  }, 1000);
  return { selectIdx: 2 };
}

const card = (social: number) => () => {
  // With SOCIAL_APPLY nobody is put into the lists, which makes the person on the card a stranger.
  // Otherwise the first four are known, the shown one among them.
  know(social, social === SOCIAL_APPLY ? 0 : 4);
  const data = EXAMPLE_PEOPLE[1]!;
  return { data, position: MIDDLE, margin: 82, isFriend: false, isLeader: false, isSelf: false, guildName: '' };
};

export const examples: Examples = {
  [ViewId.FRIEND_MAIN_VIEW]: page(0, SOCIAL_FRIEND),
  [`${ViewId.FRIEND_MAIN_VIEW}#requests` as const]: page(1, SOCIAL_APPLY),
  [`${ViewId.FRIEND_MAIN_VIEW}#search` as const]: search,
  [`${ViewId.FRIEND_MAIN_VIEW}#blocked` as const]: page(3, SOCIAL_BLANK),
  [`${ViewId.FRIEND_MAIN_VIEW}#none` as const]: page(0, SOCIAL_APPLY),
  [ViewId.TEAM_MEMBER_INFO_VIEW]: card(SOCIAL_FRIEND),
  [`${ViewId.TEAM_MEMBER_INFO_VIEW}#stranger` as const]: card(SOCIAL_APPLY),
  [`${ViewId.TEAM_MEMBER_INFO_VIEW}#blocked` as const]: card(SOCIAL_BLANK),
};
