import { gameProto, type PushesOf } from '#proto';
import { App } from '../../../../App';
import { AppConfig } from '../../../../AppConfig';
import { GameEvent } from '../../../../config/GameEvent';
import { CFG_LanguageCustomize } from '../../../../config/newCfg/core/CFG_LanguageCustomize';
import { escape, type Markup } from '../../../../engine/parts/markup';
import { plainText } from '../../../../engine/parts/readMarkup';
import { say } from '../../../control/receivers/tips';
import type { Receivers } from '../../../net/protocol/BaseProtocol';
import { StringUtils } from '../../../utils/StringUtils';
import { ChatManager } from './ChatManager';
import { PET_HELP } from './cards';

type Pushes = PushesOf<7>;
type Said = NonNullable<Pushes['s_send_chat_msg_5']['single']>;
type Tip = NonNullable<Pushes['s_tipmsg_with_id_1']['single']>;

/** What the banner over the world tells. */
export enum BossBroadcastType {
  /** A boss will come. */
  Refresh = 1,
  BossDead,
  /** Somebody has found something rare. */
  lookItem,
  /** The boss of the opening days lies there, and his chest won't stand for long. */
  openServerBossDeath,
}

const { ttChatWindow } = gameProto.enum_def.TipmsgType;
const { Channel_Friend, Channel_Guild } = gameProto.enum_def.ChatMsgType;
const FALLBACK = '1';
/** A text names things of one kind. */
const TAGS = [
  ['@@skill', StringUtils.resolveSkillTags],
  ['@@collection', StringUtils.resolveCollectionTags],
] as const;

const store = (): ChatManager => ChatManager.instance;
const now = (): number => App.TimeManager.serverTime || 0;

/** What the server says by the number of its text. Null for one that this build doesn't know. */
function readTip({ tip_id, params }: Tip): { readonly text: Markup; readonly places: number } | null {
  const row = CFG_LanguageCustomize.getOrNull(tip_id);
  if (!row) return null;
  const text = App.I18nManager.getLanCustomById(tip_id, params.map(escape));
  const letters = plainText(text);
  const [, resolve] = TAGS.find(([mark]) => letters.includes(mark)) ?? [];
  return { text: (resolve ?? StringUtils.resolveItemTags)(text), places: Number(row.pos || FALLBACK) };
}

function file({ channel, text, basic, srv, tick }: Said, isSilent = false): void {
  store().addChatData({ channel, text, basic, srv: srv ?? 0, tick: tick || now() }, isSilent);
}

/** What a friend has said last comes twice if the connection was lost. */
function isKnown({ channel, text, basic, tick }: Said): boolean {
  const list = channel === Channel_Friend && store().getChatListByFriend(basic?.aid ?? 0);
  return !!list && list.some((one) => one.tick === tick && one.text === text);
}

/** Many came at once: they take their places, and whoever shows them learns it once. */
function settle(): void {
  store().sortAllChatList();
  App.EventManager.emitEvent(GameEvent.ADD_NEW_CHAT_MSG);
}

const tell = (kind: BossBroadcastType, news: object): void =>
  App.EventManager.emitEvent(GameEvent.BOSS_BROADCAST_MSG, kind, news);

/** What others say, and what happens to them. */
export const receiveChat = (): Receivers<7> => ({
  s_tipmsg_with_id_1({ single }) {
    const tip = single && readTip(single);
    if (tip) say(tip.text, tip.places);
  },
  s_loot_item_banner_4: (news) => tell(BossBroadcastType.lookItem, news),
  s_boss_banner_6: (news) => tell(news.is_die ? BossBroadcastType.BossDead : BossBroadcastType.Refresh, news),
  s_send_chat_msg_5({ single }) {
    if (!single?.basic) return;
    file(single);
    if (!AppConfig.requestAssist || single.channel !== Channel_Guild || !single.text.includes(PET_HELP)) return;
    AppConfig.requestAssist = false;
    App.showTip('请求协助成功!!!');
  },
  s_login_chat_list_7({ list }) {
    if (!list.length) return;
    for (const said of list) if (!isKnown(said)) file(said, true);
    settle();
  },
  s_login_system_tips_8({ list }) {
    if (!list.length) return;
    for (const single of list) {
      const tip = readTip(single);
      if (tip && tip.places & ttChatWindow) store().addSystemLine(tip.text, single.tick, true);
    }
    settle();
  },
});
