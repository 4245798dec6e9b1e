/*
 * Turns the server's messages about pet trips and raids into the records of the shared trips
 * manager, then tells the screens by events. The data is stored before its event goes out, so
 * listeners that read the manager find the new state. The trips of other players skip the manager
 * and travel inside their event. A call for help is neither stored nor announced, but becomes a
 * card in the guild's chat.
 */
import { gameProto, type PushesOf } from '#proto';
import { App } from '../../../../App';
import { AppConfig } from '../../../../AppConfig';
import { GameEvent } from '../../../../config/GameEvent';
import { CFG_PropId_Const as Prop } from '../../../../config/newCfg/core/CFG_PropId_Const';
import { Logger } from '../../../../framework/log/Logger';
import { ActorPropertyModel } from '../../../data/ActorPropertyModel';
import type { Receivers } from '../../../net/protocol/BaseProtocol';
import { Chat7 } from '../../../net/protocol/Chat7';
import { Int64Utils } from '../../../utils/Int64Utils';
import {
  type PetAdventrueData,
  type PetAdventrueOtherItem,
  type PetRobItem,
  petAdventrueDataManager as trips,
} from './PetAdventrueDataManager';

type Pushes = PushesOf<103>;
type Trip = Pushes['s_pet_adventrue_data_1']['list'][number];
type Raid = Pushes['s_pet_adven_rob_data_2']['list'][number];
type Other = Pushes['s_other_pet_adven_5']['list'][number];

const GUILD = gameProto.enum_def.ChatMsgType.Channel_Guild;
/**
 * Fields that may be 64-bit integers are read through this. Whatever doesn't convert to a number
 * comes out as 0, never as NaN.
 */
const numberOf = <T extends object>(message: T, field: keyof T): number =>
  Number(Int64Utils.getInt64Field(message, field)) || 0;

/**
 * The attack goes into the record and also onto a fresh property model, so views can take either.
 * Of each pet in the list just pid and id are kept, and a type of 0 becomes 1.
 */
function toTrip(trip: Trip): PetAdventrueData {
  const { grid, type, state, lost, time, list, aid, name, appear, rob_time } = trip;
  const attack = numberOf(trip, 'attack');
  const acModel = new ActorPropertyModel();
  acModel.setPropValue(Prop.CREATURE_ATTACK, attack);
  if (appear) acModel.setAppearance(appear);
  const use_pet_info = list.map(({ pid, id }) => ({ pid, id }));
  return { grid, type: type || 1, state, lost, time, use_pet_info, aid, name, attack, acModel, rob_time };
}
const toRaid = (raid: Raid): PetRobItem => {
  const { grid, type, info, time, state } = raid;
  return { grid, type, actorBase: info, attack: numberOf(raid, 'attack'), time, state };
};
const toOther = (other: Other): PetAdventrueOtherItem => {
  const { grid, type, info } = other;
  return { grid, type: type || 1, actorBase: info, attack: numberOf(other, 'attack') };
};

/**
 * The second event is among the triggers of the red dots for trips and raids, so they are worked
 * out again along with the pages.
 */
const onTrips = (): void => {
  App.EventManager.emitEvent(GameEvent.PET_ADVENTURE_DATA_CHANGE);
  App.EventManager.emitEvent(GameEvent.PET_ADVENTURE_RED_POINT_REFRESH);
};
const MINE = 2;
const onRaids = (): void => {
  App.EventManager.emitEvent(GameEvent.PET_ADVENTURE_ROB_DATA_CHANGE, null, MINE);
  App.EventManager.emitEvent(GameEvent.PET_ADVENTURE_RED_POINT_REFRESH);
};

/**
 * Each sign that the pattern in plain matches needs an entry here, or the text would get the word
 * undefined in its place. A name such as a,b<c becomes a，b＜c and stays one field.
 */
const WIDE: Readonly<Record<string, string>> = { ',': '，', '<': '＜', '>': '＞' };
/** What players write must not end a field of the card, or begin a tag. */
const plain = (text: string): string => text.replace(/[,<>]/g, (sign) => WIDE[sign]!);

/** A card for the guild's chat, on which others can come to help. Its fields are read by their places. */
export function helpCard({ grid, info, attack, type, appear }: Pushes['s_pet_adven_help_back_10']): string {
  // The caller must have checked that info is there; icon may be missing and then leaves its field
  // empty, so the later fields keep their places.
  const icon = info!.icon;
  // Without an appearance the last field is still six numbers long: 0/0/0/0/0/0.
  const look = appear ?? { hero_id: 0, weapon_id: 0, hero_appear: 0, weapon_appear: 0, title: 0, head_up: 0 };
  const { hero_id, weapon_id, hero_appear, weapon_appear, title, head_up } = look;
  const fields = [
    '<gr>@@petAdvenHelpBack',
    grid,
    plain(info!.name),
    icon ? plain([icon.icon, icon.icon_frame, icon.icon_url].join('//')) : '',
    attack,
    App.acModel?.roleId ?? 0,
    plain(App.acModel?.pureName ?? ''),
    type,
    [hero_id, weapon_id, hero_appear, weapon_appear, title, head_up].join('/'),
  ];
  // Joining puts a comma between the nine fields, and the one added here ends the last, so each
  // field is closed by a comma.
  return `${fields.join(',')},</gr>`;
}

export const receiveAdventures = (): Receivers<103> => ({
  s_pet_adventrue_data_1(message) {
    Logger.logBusiness(message, '处理宠物冒险数据消息: ');
    // An empty list changes nothing and raises no event.
    if (!message.list.length) return;
    for (const trip of message.list) trips.updateMyData(toTrip(trip));
    onTrips();
  },
  s_pet_adven_rob_data_2({ list }) {
    for (const raid of list) trips.updateRobItem(toRaid(raid));
    onRaids();
  },
  s_pet_adven_rob_log_3({ list }) {
    for (const { type, name, lost } of list) trips.addRobLog({ type: type || 1, name, lost });
    App.EventManager.emitEvent(GameEvent.PET_ADVENTURE_LOG_DATA_CHANGE);
  },
  s_pet_adven_log_4({ list }) {
    for (const { type, lost, info } of list) trips.addAdventrueLog({ type: type || 1, lost, actorBase: info });
    App.EventManager.emitEvent(GameEvent.PET_ADVENTURE_LOG_DATA_CHANGE);
  },
  s_other_pet_adven_5: ({ list }) =>
    App.EventManager.emitEvent(GameEvent.PET_ADVENTURE_OTHER_DATA_CHANGE, list.map(toOther), 0),
  s_delete_my_rob_6({ aid, grid }) {
    // A raid is found by both numbers together: aid 7 and grid 2 give the key 7_2.
    trips.deleteRobItemByKey(`${aid}_${grid}`);
    onRaids();
  },
  s_pet_adventrue_update_7(message) {
    Logger.logBusiness(message, '处理宠物冒险状态更新消息: ');
    if (!message.info) return;
    trips.updateMyData(toTrip(message.info));
    App.EventManager.emitEvent(GameEvent.PET_ADVENTURE_DATA_CHANGE);
  },
  s_pet_adven_rob_update_8({ info }) {
    if (!info) return;
    trips.updateRobItem(toRaid(info));
    onRaids();
  },
  s_delete_my_adventrue_9(message) {
    Logger.logBusiness(message, '处理删除我的探险数据消息: ');
    trips.deleteMyData(message.grid);
    onTrips();
  },
  s_pet_adven_help_back_10(message) {
    // helpCard reads info without a check of its own, so this guard has to come first.
    if (!message.info) return;
    AppConfig.requestAssist = true;
    Chat7.sendChatMessage(GUILD, helpCard(message));
  },
  s_pet_adven_kick_enter_fuben_11(message) {
    // Stored before the event, because the battle screen reads the fight back from the manager
    // rather than from the event.
    trips.setEnterFubenVo({ attack: numberOf(message, 'attack'), lastTime: message.lastTime });
    App.EventManager.emitEvent(GameEvent.PET_BATTLE_INFO);
  },
  s_pet_adven_kick_result_12({ name, win }) {
    trips.setResultVo({ name, win });
    // The result is stored and also sent along, since listeners take win straight from the event;
    // a win of 1 is a victory.
    App.EventManager.emitEvent(GameEvent.PET_BATTLE_RESULT_CHANGE, { name, win });
  },
  s_pet_update_rob_count_13(message) {
    Logger.logBusiness(message, '处理宠物冒险掠夺次数更新消息: ');
    trips.robCount = message.rob_count;
    App.EventManager.emitEvent(GameEvent.PET_ADVENTURE_COUNT_CHANGE);
  },
});
