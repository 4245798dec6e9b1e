/*
 * Turns the back end's reply into the pages of the server list. The servers of each page are
 * brought into one shape first, then the history is walked once: it builds the player's own page
 * and also writes his hero into the matching servers of the ordinary pages. The reply itself stays
 * unchanged.
 */
import type { ServerListVO, ServerVO } from '../../../../manager/Player';

/** Page of the servers on which the player has a hero. */
export const HISTROY_NUM = 99999;

interface ServerRecord {
  readonly name?: string;
  readonly index?: number | string;
  readonly status?: number | string;
  readonly playerName?: string;
}
interface HistoryRecord {
  readonly index?: number | string;
  readonly name?: string;
  readonly aname?: string;
  readonly wx_icon_url?: string;
  readonly aicon?: number | string;
  readonly alv?: number | string;
}
/** The back end's answer. */
export interface ServerListReply {
  readonly errmsg?: string;
  readonly list: Readonly<Record<string, readonly ServerRecord[]>>;
  readonly history: readonly HistoryRecord[];
}

/** Pages of servers as the list shows them. The player's own ones come first, the latest on top. */
export function readServerList({ list, history }: ServerListReply): ServerVO[] {
  const known = new Map<number, ServerListVO>();
  // Numbers are given after the empty pages are gone, so idx has no gaps.
  const pages = Object.entries(list)
    .filter(([, servers]) => Array.isArray(servers) && servers.length > 0)
    .map(([name, servers], idx) => ({ idx, name, list: servers.map(describeServer) }));
  // The map holds the same objects as the pages, so a change made through it shows up there too.
  for (const server of pages.flatMap((page) => page.list)) known.set(server.index, server);

  const own = new Map<number, ServerListVO>();
  for (const record of history) {
    const index = Number(record.index) || 0;
    // Number() has made '2' and 2 the same key. The first record of a server wins, which keeps the
    // order of the history.
    if (own.has(index)) continue;
    // A missing, unreadable or zero level or picture becomes 1.
    const hero = {
      playerLv: Number(record.alv) || 1,
      head: Number(record.aicon) || 1,
      wx_head: record.wx_icon_url ?? '',
    };
    const server = known.get(index);
    own.set(index, {
      ...hero,
      index,
      isHistory: true,
      playerName: record.aname ?? '',
      name: server ? server.name : '1服',
      status: server ? server.status : 1,
    });
    // The row in the ordinary page takes the name from another field than the own page does, and
    // isHistory stays false there.
    if (server) Object.assign(server, hero, { playerName: record.name ?? '' });
  }
  return own.size ? [{ idx: HISTROY_NUM, name: '我的区服', list: [...own.values()] }, ...pages] : pages;
}

const describeServer = ({ name, index, status, playerName }: ServerRecord): ServerListVO => ({
  name: name ?? '',
  index: Number(index) || 0,
  status: Number(status) || 0,
  playerName: playerName ?? '',
  playerLv: 0,
  wx_head: '',
  isHistory: false,
});
