import { readFileSync } from 'node:fs';
import type { IncomingMessage, ServerResponse } from 'node:http';
import { isIP } from 'node:net';
import { hostname } from 'node:os';
import { CFG_PropId_Const } from '../../../src/config/newCfg/core/CFG_PropId_Const';
import { roleOf } from '../../residents/cast';
import { type Account, type Accounts, shownName } from '../accounts/Accounts';
import { FIRST_SERVER, HOME_SERVERS, type HomeServer, openServer } from '../accounts/homeServers';
import { openingTime } from '../accounts/opening';
import { propertyOf } from '../hero/body';
import { complain } from './complain';
import type { Faults } from './faults';
import type { GameServer } from './GameServer';
import { guestOf, hostOf } from './hostOf';
import { NOTICES } from './notices';
import { takeSale } from './sales';
import { Page, survey } from './surveys';
import { Tries } from './Tries';

type Answer = (query: URLSearchParams, request: IncomingMessage) => unknown;

/** Without its port. Empty if there is none. */
const nameIn = (address: string): string => (URL.canParse(address) ? new URL(address).hostname : '');
/** What this machine is called, and what a setting adds. */
const NAMES: readonly string[] = ['localhost', hostname(), ...(process.env.VITE_TRUSTED_HOSTS ?? '').split(',')]
  .map((name) => nameIn(`http://${name}`))
  .filter(Boolean);
const LOOPBACK = ['127.0.0.1', '[::1]'];
const PLATFORM = 'demo';
const MAX_REPORT = 2000;
const SLOW_MS = 5000;
/** Who asks here has to say a password, and be it an empty one. */
const GUARDED = ['/login', '/getserverinfo'];
/**
 * Channels of phones say at the login who the player is, in their own way. Nobody here can check that: it opens what has no
 * password. Also the address of a picture can say it, so it gets nobody a token.
 */
const saysWho = ({ headers }: IncomingMessage, address: string, query: URLSearchParams): boolean =>
  headers.authorization !== undefined || (address === '/login' && query.has('str'));

const text = (file: string): string => readFileSync(new URL(`../privacy/${file}`, import.meta.url), 'utf8');
/** What somebody sent is shown as data: no line breaks, no codes for the terminal. */
const shown = (value: string | null): string =>
  JSON.stringify((value ?? '').slice(0, MAX_REPORT)).replace(
    /[\p{C}\p{Zl}\p{Zp}]/gu,
    (sign) => `\\u{${sign.codePointAt(0)!.toString(16)}}`,
  );

/**
 * Pages that strangers serve get nothing, or they could play with the visitor's accounts. Their name may also point to this
 * machine: then they ask as if it was theirs, and don't say where they come from.
 */
export function isFriend(request: IncomingMessage): boolean {
  const { host, origin } = request.headers;
  const name = nameIn(`http://${host}`);
  const isOurs = NAMES.includes(name) || isIP(name.replace(/^\[|\]$/g, '')) > 0;
  return isOurs && (!origin || [...NAMES, ...LOOPBACK, hostOf(request)].includes(nameIn(origin)));
}

/** Pages send it beside the address, which others may write down. */
function passwordOf({ headers }: IncomingMessage): string {
  const [, code = ''] = /^Basic (.*)$/i.exec(headers.authorization ?? '') ?? [];
  return Buffer.from(code, 'base64')
    .toString()
    .replace(/^[^:]*:/, '');
}

/** What the client asks over HTTP before it connects: account, servers, notices. */
export class BackEnd {
  constructor(
    private readonly accounts: Accounts,
    private readonly home: GameServer,
    private readonly faults: Faults,
  ) {}

  private readonly tries = new Tries();
  private readonly answers: Readonly<Record<string, Answer>> = {
    '/client_version': () => ({ version: '1.0.0' }),
    '/remote/bundle-versions.json': () => ({
      res: { version: '1' },
      mainRes: { version: '1' },
      resources: { version: '1' },
    }),

    '/login': (query, request) => {
      const uid = query.get('uid') ?? '';
      const account = this.login(uid, request);
      if (!account) return { errmsg: this.accounts.objectionTo(uid) || '账号无效' };
      return this.admit(account, request, () => {
        // In the game nobody could tell him why he gets no hero.
        if (!account.actors.length && this.accounts.newcomers.isFull(guestOf(request)))
          return { errmsg: '新来的旅人太多了，请一分钟后再试' };
        const { name, index, status } = openServer(account.servers[0] ?? 0) ?? FIRST_SERVER;
        return { id: account.name, server: name, index, state: status, spid: PLATFORM };
      });
    },

    '/get_plat_notice': () => NOTICES,
    '/serverStatus': () => ({ data: { qualification: '本游戏为单机演示，数据保存在本机' } }),
    '/serverlist': (query) => this.listServers(query.get('user') ?? ''),

    '/getserverinfo': (query, request) => {
      const account = this.find(query.get('user') ?? '');
      const server = openServer(Number(query.get('index')));
      if (!account) return { errmsg: '请先登录' };
      // Whoever gets the token is in.
      return this.admit(account, request, () => {
        if (!server) return { errmsg: '服务器维护中' };
        const { port, crossServer } = this.home;
        return {
          srvaddr: hostOf(request),
          srvport: port,
          srv: server.index,
          raw_srv: server.index,
          login_srv: server.index,
          srvname: server.name,
          o: String(openingTime()),
          spid: PLATFORM,
          SPVerify: this.accounts.renewToken(account),
          playerIp: request.socket.remoteAddress,
          isCanUseExMoney: '1',
          crossSrvHost: hostOf(request),
          crossSrvPort: crossServer?.port,
        };
      });
    },

    '/charge': (sale) => takeSale(this.accounts, sale),

    '/s/survey-1': (query, request) => survey(this.accounts, 1, query, guestOf(request)),
    '/s/survey-2': (query, request) => survey(this.accounts, 2, query, guestOf(request)),
    '/s/survey-3': (query, request) => survey(this.accounts, 3, query, guestOf(request)),

    '/api/clientLog': (query, request) => {
      const report = ['title', 'content', 'data'].map((part) => shown(query.get(part)));
      complain(guestOf(request), `Client: ${report.join(' ')}`);
      return {};
    },

    '/privacy/userprotocol.txt': () => text('userprotocol.txt'),
    '/privacy/privacyprotocl.txt': () => text('privacyprotocl.txt'),
    // What the settings open in the browser.
    '/privacy/item/221': () => text('userprotocol.txt'),
    '/privacy/item/222': () => text('privacyprotocl.txt'),
    '/privacy/item/223': () => text('children.txt'),
    '/privacy/item/224': () => text('partners.txt'),
  };

  /** Answers whoever may play with this account. */
  private async admit(account: Account, request: IncomingMessage, answer: () => unknown): Promise<unknown> {
    const errmsg = await this.passwordObjection(account, request);
    return errmsg ? { errmsg } : answer();
  }

  /** Empty if he may play with this account. */
  private async passwordObjection(account: Account, request: IncomingMessage): Promise<string> {
    const password = passwordOf(request);
    if (!account.seal && !password) return '';
    // Who has hung up meanwhile would keep the others waiting.
    const isRight = await this.tries.check(account.id, guestOf(request), async () =>
      request.socket.destroyed ? null : this.accounts.admits(account, password),
    );
    return isRight ? '' : isRight === null ? '密码错误太多次，请一分钟后再试' : '密码不正确';
  }

  /** Nobody gets in as a resident. */
  private login(name: string, request: IncomingMessage): Account | null {
    return roleOf(name) ? null : this.accounts.login(name, guestOf(request));
  }
  private find(name: string): Account | null {
    return roleOf(name) ? null : this.accounts.find(name);
  }

  private listServers(user: string) {
    const describe = ({ index, name, status }: HomeServer) => ({ index, name, status, playerName: '' });
    const account = this.find(user);
    const heroes = (account?.servers ?? []).flatMap(
      (index) => account?.actors.find(({ server }) => server === index) ?? [],
    );
    return {
      list: Object.fromEntries(Object.entries(HOME_SERVERS).map(([page, servers]) => [page, servers.map(describe)])),
      history: heroes.map((actor) => ({
        index: actor.server,
        name: shownName(actor),
        aname: shownName(actor),
        wx_icon_url: '',
        aicon: propertyOf(actor, CFG_PropId_Const.Icon) || actor.icon,
        alv: propertyOf(actor, CFG_PropId_Const.CREATURE_LEVEL) || 1,
      })),
    };
  }

  readonly onRequest = (request: IncomingMessage, response: ServerResponse): void => {
    const { origin } = request.headers;
    response.setHeader('vary', 'origin');
    const end = (status: number, body: unknown): void => {
      const isText = typeof body === 'string';
      const kind = body instanceof Page ? 'text/html' : isText ? 'text/plain' : 'application/json';
      response.writeHead(status, { 'content-type': `${kind}; charset=utf-8` });
      response.end(body instanceof Page ? body.html : isText ? body : JSON.stringify(body));
    };
    if (!isFriend(request)) return end(403, { errmsg: '来源不允许' });
    if (origin) response.setHeader('access-control-allow-origin', origin);
    if (request.method === 'OPTIONS') {
      response.setHeader('access-control-allow-headers', 'authorization');
      return end(200, '');
    }
    const url = `http://server${request.url}`;
    if (request.method !== 'GET' || !URL.canParse(url)) return end(400, { errmsg: '请求无效' });
    const { pathname, searchParams } = new URL(url);
    if (!Object.hasOwn(this.answers, pathname)) return end(404, { errmsg: '没有这个地址' });
    // Without naming a way to say it, or browsers would ask the player in a box of their own.
    if (GUARDED.includes(pathname) && !saysWho(request, pathname, searchParams))
      return end(401, { errmsg: '需要密码' });
    const answer = async (): Promise<void> => {
      try {
        const body = await this.answers[pathname]!(searchParams, request);
        // Only then his page tells him why.
        const isRefused = GUARDED.includes(pathname) && !!(body as { readonly errmsg?: string }).errmsg;
        end(isRefused ? 403 : 200, body);
      } catch (error) {
        console.error(`${pathname} failed:`, error);
        end(500, { errmsg: '服务器出错' });
      }
    };
    switch (this.faults.get(pathname.slice(1)) ?? this.faults.get('all')) {
      case 'slow':
        setTimeout(answer, SLOW_MS);
        break;
      case 'silent':
        break;
      case 'down':
        request.socket.destroy();
        break;
      case 'rubbish':
        end(200, '<html><body>502 Bad Gateway</body></html>');
        break;
      case 'empty':
        end(200, {});
        break;
      case 'refused':
        end(200, { errmsg: '服务器拒绝了请求' });
        break;
      default:
        void answer();
    }
  };
}
