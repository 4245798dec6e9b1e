import { type CommandType, gameProto } from '#proto';
import { App } from '../../../App';
import { AppConfig } from '../../../AppConfig';
import { GameEvent, type LatencyStats } from '../../../config/GameEvent';
import { assets } from '../../../engine/assets/Assets';
import { LoadUtils } from '../../../framework/assets/LoadUtils';
import { Logger } from '../../../framework/log/Logger';
import { neighbours } from '../../../neighbours';
import { PlatFormUtils } from '../../../platform/PlatFormUtils';
import type { IncomingMessage, IProtocolHandler } from '../protocol/BaseProtocol';
import { Default0 } from '../protocol/Default0';
import { inspect } from '../protocol/inspect';
import { Login255 } from '../protocol/Login255';
import { MessageProcessor } from '../protocol/MessageProcessor';
import { requests } from '../protocol/request';
import { ClientPacket } from './ClientPacket';
import { CloseFlag } from './CloseFlag';
import { CustomByteArray } from './CustomByteArray';
import { Encrypt } from './Encrypt';
import { FrameCutter } from './FrameCutter';
import { LatencyProbe } from './LatencyProbe';
import { Packet } from './Packet';
import { SocketHeartbeat } from './SocketHeartbeat';
import { SocketReader } from './SocketReader';
import { SocketWriter } from './SocketWriter';
import { ReadyState, type WebSocketLike, type WebSocketType } from './WebSocketType';

type ConnectionEvent = 'SOCKET_CONNECTING' | 'SOCKET_CONNECTED' | 'SOCKET_ONCLOSE' | 'SOCKET_ONERROR';

const RECONNECT_GAP = 1000;
const MAX_PENDING_MESSAGES = 100;

/** What a dead hero may still ask for. */
const ALLOWED_WHILE_DEAD = new Set<unknown>([
  ...[gameProto.c_actor_login_1, gameProto.c_check_password_1, gameProto.c_get_actor_list_3],
  ...[gameProto.c_apply_loginout_3, gameProto.c_send_chat_msg_1, gameProto.c_heartbeat_2],
  ...[gameProto.c_get_hangup_data_18, gameProto.c_apply_relive_1, gameProto.c_actor_move_1],
  ...[gameProto.c_actor_set_dir_2, gameProto.c_damage_entity_3, gameProto.c_client_kick_self_5],
  gameProto.c_client_ready_login_7,
]);
/** Systems that answer somebody whose hero isn't in the game yet. */
const AT_GATE: readonly number[] = [0, 255];

export interface Sending {
  /**
   * The game asks, and not the player: his hero may be dead, and he still learns what he has, and isn't told off for what
   * he hasn't done.
   */
  readonly byItself?: boolean;
}

/**
 * They make sense only on the connection for which they were made. Sent after the next login they would end or repeat it,
 * lead the hero on to where he isn't, since the server has put him elsewhere by then, or strike before he sees his fight.
 */
const NEVER_HELD_BACK = new Set<unknown>([
  ...[gameProto.c_heartbeat_2, gameProto.c_client_ready_login_7, gameProto.c_actor_login_1],
  ...[gameProto.c_client_kick_self_5, gameProto.c_actor_move_1, gameProto.c_actor_set_dir_2],
  ...[gameProto.c_normal_attack_1, gameProto.c_start_use_skill_2, gameProto.c_damage_entity_3],
  ...[gameProto.c_skill_frame_proxy_5, gameProto.c_use_mj_skill_6],
]);

const silence = (socket: WebSocketLike): void => {
  socket.onopen = socket.onclose = socket.onmessage = socket.onerror = () => {};
};

/**
 * The one connection to the game server. It opens with a handshake of salts; from then on frames go both ways. What is
 * asked for while there is no connection waits until the hero is in the game again.
 */
export class Socket {
  /** Tests and hosts without a WebSocket of their own bring another one. */
  static WebSocket: WebSocketType = globalThis.WebSocket;
  private static shared: Socket | null = null;

  private socket: WebSocketLike | null = null;
  /** Counts the attempts, since one that first loads its certificates may be overtaken. */
  private attempt = 0;
  private address = '';
  private port = 0;
  private autoReconnection = false;
  private isAuthenticated = false;
  /** On this connection the hero is in the game: before, the server hears only what leads him there. */
  private isEntered = false;
  private inForeground = true;
  private reconnectTimer: ReturnType<typeof setTimeout> | undefined;
  private closeFlag = CloseFlag.Default;
  private pendingMessages: object[] = [];
  /** Of these, what the game asks for by itself. */
  private readonly askedByItself = new WeakSet<object>();
  private readonly cutter = new FrameCutter();
  private readonly writer = new SocketWriter();
  private readonly reader = new SocketReader();
  private readonly heartbeat = new SocketHeartbeat();
  private readonly latencyProbe = new LatencyProbe();
  private readonly messageProcessor = new MessageProcessor();

  static getInstance(): Socket {
    Socket.shared ??= new Socket();
    return Socket.shared;
  }

  private constructor() {
    Default0.onHeartbeatReply = (tick) => this.latencyProbe.onHeartbeatReply(tick);
    requests.ping = () => void this.sendHeartBeat(0);
  }

  // Settings

  setServer(address: string, port: number): void {
    this.address = address && !address.includes('ws') ? `ws://${address}` : address;
    this.port = port;
    Logger.log('setServer', this.address, port);
  }
  setAutoReconnection(on: boolean): void {
    this.autoReconnection = on;
  }
  getAutoReconnection(): boolean {
    return this.autoReconnection;
  }
  setDoClose(flag: CloseFlag): void {
    this.closeFlag = flag;
  }
  getDoClose(): CloseFlag {
    return this.closeFlag;
  }

  // State

  getSocketState(): ReadyState {
    if (this.socket) return this.socket.readyState;
    Logger.log('socket 未连接');
    return ReadyState.None;
  }
  checkConnected(): boolean {
    return this.getSocketState() === ReadyState.Open;
  }
  /** What is asked for now goes out now. */
  get isReady(): boolean {
    return this.isOpen && this.isEntered;
  }
  /** Past the handshake. */
  private get isOpen(): boolean {
    return this.isAuthenticated && this.socket?.readyState === ReadyState.Open;
  }

  isForeground(): boolean {
    return this.inForeground;
  }
  enterForeground(): void {
    this.inForeground = true;
    this.latencyProbe.setForeground(true);
  }
  enterBackground(): void {
    this.inForeground = false;
    this.latencyProbe.setForeground(false);
  }

  emitEvent(name: ConnectionEvent): void {
    App.EventManager.emitEvent(GameEvent[name]);
  }

  // Connecting

  start(): void {
    this.cancelReconnect();
    this.isAuthenticated = false;
    this.connect();
  }

  private connect(): void {
    if (!this.address) return Logger.error('socket url is empty', this.address);
    let address = this.address;
    if (this.port > 0 && !/^wss/i.test(address)) address += `:${this.port}/`;
    // A host such as "news.example" looks like an address with a scheme to `setServer`.
    if (!/^wss?:/i.test(address)) address = `ws://${address}`;
    this.drop();
    Logger.log(`socket url:${address}`);
    const isPhone = PlatFormUtils.isAndroidPlatform() || PlatFormUtils.isIOSPlatform();
    if (isPhone && /^wss/i.test(address)) this.openWithCertificates(address);
    else this.open(address);
  }

  private openWithCertificates(address: string): void {
    const { attempt } = this;
    const { mainResBundle } = AppConfig;
    const open = (file: Uint8Array | null): void => {
      if (attempt !== this.attempt) return;
      const bundle = assets.bundles.get(mainResBundle);
      if (file && bundle) this.open(address, [], `${bundle.address}/${bundle.fileOf('cacert')}`);
      else this.emitEvent('SOCKET_ONERROR');
    };
    LoadUtils.load('cacert', 'bytes', open, null, mainResBundle);
  }

  /** An attempt that fails before it begins raises its event too, or nobody would try again. */
  private open(...address: ConstructorParameters<WebSocketType>): void {
    let socket: WebSocketLike;
    try {
      socket = new Socket.WebSocket(...address);
    } catch (error) {
      Logger.error('无法建立连接:', error);
      return this.emitEvent('SOCKET_ONERROR');
    }
    this.socket = socket;
    socket.binaryType = 'arraybuffer';
    socket.onopen = () => this.onOpen(socket);
    socket.onclose = () => this.onClose(socket);
    socket.onerror = () => this.onError(socket);
    socket.onmessage = ({ data }: { readonly data: unknown }) => this.onMessage(data);
    this.emitEvent('SOCKET_CONNECTING');
  }

  /** Forgets the WebSocket: whatever still happens to it concerns nobody. */
  private drop(): void {
    requests.lose();
    this.attempt++;
    this.heartbeat.stopHeartbeat();
    const { socket } = this;
    this.socket = null;
    if (!socket) return;
    silence(socket);
    socket.close();
  }

  private onOpen(socket: WebSocketLike): void {
    ClientPacket.HEADER_CHECK_KEY = 0;
    this.cutter.clear(); // half a frame of the last connection would swallow the first ones of this
    this.isAuthenticated = this.isEntered = false;
    if (socket.readyState !== ReadyState.Open) return;
    this.writer.setSocket(socket);
    this.emitEvent('SOCKET_CONNECTED');
    const salt = new CustomByteArray();
    salt.writeUnsignedInt(Encrypt.getSelfSalt());
    this.writer.send(salt.getBytes());
  }

  /** The first message is the server's salt. Its answer proves the key, and the login follows at once. */
  private finishHandshake(bytes: Uint8Array): void {
    Logger.log(`收到二进制验证消息 - 认证消息长度:${bytes.length}`);
    Encrypt.setTargetSalt(new CustomByteArray().setBuffer(bytes).readUnsignedInt());
    const answer = new CustomByteArray();
    answer.writeUnsignedShort(Encrypt.getCheckKey());
    this.writer.send(answer.getBytes());
    this.isAuthenticated = true;
    Login255.sendLoginMessage();
    this.startHeartbeat();
  }

  // Receiving

  private onMessage(data: unknown): void {
    if (!(data instanceof ArrayBuffer)) return Logger.error('不支持的数据类型:', typeof data);
    if (this.socket?.readyState !== ReadyState.Open) return; // closing: the handshake of the next one is due
    requests.hear();
    const bytes = new Uint8Array(data);
    try {
      if (this.isAuthenticated) this.cutter.cut(bytes, this.readBody);
      else this.finishHandshake(bytes);
    } catch (error) {
      Logger.error(this.isAuthenticated ? '处理消息时发生错误:' : '处理二进制消息时发生错误:', error);
    }
  }

  /** System id, command id, length of the message, the message. */
  private readonly readBody = (body: Uint8Array): void => {
    if (!this.isAuthenticated) return; // what came before in the same packet has ended this connection
    const [system = 0, command = 0, low = 0, high = 0] = body;
    const available = body.length - Packet.BODY_HEADER_SIZE;
    if (available < 0)
      return Logger.error(`数据包长度不足: ${body.length} < ${Packet.BODY_HEADER_SIZE} 系统id ${system}`);
    const needed = low + high * 256;
    if (needed > available)
      return Logger.error(`protobuf数据不完整: system:${system} subId:${command} 需要=${needed}, 可用=${available}`);
    const end = Packet.BODY_HEADER_SIZE + needed;
    this.messageProcessor.processMessage(system, command, body.subarray(Packet.BODY_HEADER_SIZE, end));
  };

  registerMessageHandler(systemId: number, handler: IProtocolHandler): void {
    this.messageProcessor.registerHandler(systemId, handler);
  }
  unregisterMessageHandler(systemId: number, handler: IProtocolHandler): void {
    this.messageProcessor.unregisterHandler(systemId, handler);
  }
  /** For messages that were held back while a map was loading. */
  dispatchDecodedMessage(systemId: number, subCmdId: number, message: IncomingMessage): void {
    this.messageProcessor.dispatchDecodedMessage(systemId, subCmdId, message);
  }

  addEventListener(...listener: Parameters<SocketReader['addEventListener']>): boolean {
    return this.reader.addEventListener(...listener);
  }
  removeEventListener(...listener: Parameters<SocketReader['removeEventListener']>): boolean {
    return this.reader.removeEventListener(...listener);
  }

  // Sending

  sendBinaryMessage(message: object, { byItself = this.askedByItself.has(message) }: Sending = {}): void {
    const type = message.constructor as CommandType;
    if (byItself) this.askedByItself.add(message);
    if (!this.isReady && !(this.isOpen && AT_GATE.includes(type.Proto.MSG))) return this.holdBack(message, type);
    const hp = App.acModel?.hp;
    if (hp !== undefined && hp <= 0 && !byItself && !ALLOWED_WHILE_DEAD.has(type)) {
      requests.stays(type.name);
      Logger.log('死亡状态下无法操作  ---- ', type.Proto.MSG, type.Proto.ID);
      return App.showTip('死亡状态下无法操作');
    }
    inspect('send', type.Proto.MSG, type, message);
    try {
      this.writer.send(ClientPacket.build(type, message));
    } catch (error) {
      requests.stays(type.name);
      Logger.error('发送二进制消息失败:', error);
    }
  }

  private holdBack(message: object, type: CommandType): void {
    if (NEVER_HELD_BACK.has(type)) return;
    if (this.pendingMessages.length >= MAX_PENDING_MESSAGES) {
      const oldest = this.pendingMessages.shift()!;
      Logger.log(`待发送消息队列已满，丢弃最旧的消息 ${oldest.constructor.name}`);
    }
    this.pendingMessages.push(message);
    Logger.log(`缓存消息: ${type.name}, 当前队列长度=${this.pendingMessages.length}`);
  }

  getPendingMessageCount(): number {
    return this.pendingMessages.length;
  }
  /** The hero is in the game. Gives them away, oldest first. */
  flushPendingMessages(): object[] {
    this.isEntered = true;
    return this.pendingMessages.splice(0);
  }

  // Signs of life

  openHeartbeat(on: boolean): void {
    this.heartbeat.openHeartbeat(on);
  }

  startHeartbeat(): void {
    Logger.logNet('启动心跳包');
    this.heartbeat.openHeartbeat(true);
    this.heartbeat.start(this, true);
    this.latencyProbe.start((seq) => this.sendHeartBeat(seq));
    this.latencyProbe.setForeground(this.inForeground);
  }

  /** False without a connection. */
  sendHeartBeat(tick: number): boolean {
    if (!this.isOpen) return false;
    Logger.logNet('发送心跳包');
    Default0.sendHeart(tick);
    return true;
  }

  onHeartbeatResponse(): void {
    this.heartbeat.onHeartbeatResponse();
  }

  startLatencyProbe(interval = 3000): void {
    this.latencyProbe.start((seq) => this.sendHeartBeat(seq), interval);
  }
  stopLatencyProbe(): void {
    this.latencyProbe.stop();
  }
  getLatency(): number {
    return this.latencyProbe.getLatency();
  }
  getLatencyStats(): LatencyStats {
    return this.latencyProbe.getLatencyStats();
  }

  // The end of a connection, and the next one

  private onClose(socket: WebSocketLike): void {
    silence(socket);
    this.isAuthenticated = false;
    this.heartbeat.stopHeartbeat();
    ClientPacket.HEADER_CHECK_KEY = 0;
    if (this.switchServer()) return;
    Logger.log('正常关闭Socket');
    this.emitEvent('SOCKET_ONCLOSE');
  }

  private switchServer(): boolean {
    if (this.closeFlag === CloseFlag.Default) return false;
    if (this.closeFlag === CloseFlag.ToCrossServer) {
      Logger.log('本服到跨服，调用 initCrossSrvData');
      return neighbours.CrossController.initCrossSrvData();
    }
    Logger.log('跨服到本服，调用 initCrossSrvToCommonData');
    return neighbours.CrossController.initCrossSrvToCommonData();
  }

  private onError(socket: WebSocketLike): void {
    silence(socket);
    socket.close();
    this.isAuthenticated = false;
    this.emitEvent('SOCKET_ONERROR');
  }

  /** Its close callback still comes. */
  private closeQuietly(): void {
    requests.lose();
    this.isAuthenticated = false;
    this.socket?.close();
    this.heartbeat.close();
  }

  forceReconnect(): void {
    this.closeQuietly();
    this.heartbeat.stopHeartbeat();
    this.cancelReconnect();
    if (this.autoReconnection) this.reconnectTimer = setTimeout(() => this.reconnect(), RECONNECT_GAP);
  }

  private cancelReconnect(): void {
    clearTimeout(this.reconnectTimer);
  }

  private reconnect(): void {
    if (!this.autoReconnection) return;
    this.isAuthenticated = false;
    this.latencyProbe.reset();
    if (!this.switchServer()) this.connect();
  }

  /** Nothing has been heard of the server for too long. */
  closeSocket(): void {
    Logger.log('主动断开心跳连接');
    this.closeQuietly();
    this.emitEvent('SOCKET_ONCLOSE');
  }

  stop(manual: boolean): void {
    if (this.socket) {
      this.autoReconnection = !manual;
      this.socket.close();
    }
    this.heartbeat.stopHeartbeat();
    this.emitEvent('SOCKET_ONCLOSE');
  }

  /** For good: after a kick, a login elsewhere or the last try. */
  StopAndDisconnectSocket(): void {
    this.autoReconnection = false;
    this.cancelReconnect();
    this.isAuthenticated = false;
    this.drop();
  }

  /** The next `getInstance` makes a fresh one. */
  destroy(): void {
    this.StopAndDisconnectSocket();
    this.reader.clear();
    this.latencyProbe.destroy();
    this.heartbeat.destroy();
    Default0.onHeartbeatReply = null;
    if (Socket.shared === this) Socket.shared = null;
  }
}
