/** Sounds by their path under "sound/". Those that end in "/" are folders: the file's name follows. */
export const SoundId = {
  LOGIN: 'bg/lo',
  WORLD_MAP: 'bg/city',
  BATTLE_COPY: 'bg/fight',
  CLICK: 'common/click2',
  SKILL: 'skill/',
  UI: 'ui/',
  NPC: 'npc/',
  CHOP: 'common/Chop_wood',
  MINING: 'common/mining',
  OPENUI: 'common/openUI',
  CLOSEUI: 'common/closeUI',
  /** Teleport. */
  CS: 'common/chuansong',
  HUODE_HERO: 'common/huodekapai',
  /** Doors. */
  KAIMEN: 'common/kaimen',
  GUANMEN: 'common/guanmen',
  GAMEOPEN: 'common/open',
  /** Something was gained: resources, a card, an item. */
  HUODE_ZY: 'common/huodeziyuan',
  HUODE_KA: 'common/huodekapian',
  HUODE_ITEM: 'common/huodejaingli',
  /** Fog goes away. */
  MIWU: 'common/qusanmiwu',
  TASK: 'common/task',
  DIANLIANG: 'common/dianliang',
  LEVEL_UP: 'common/levelUP',
  XUANZEKA1: 'common/choose3',
  XUANZEKA2: 'common/choose2',
  VICTOR: 'common/victor',
  FAIL: 'common/fail',
  /** A building is finished. */
  JZBUILD: 'common/jianzaochenggong',
  /** Footsteps. */
  JIAOBU: 'common/jiaobu',
} as const;

/** Only clicks are treated differently: their sound stays loaded. */
export enum SoundType {
  COMMON = 0,
  ATTACK = 1,
  SKILL = 2,
  NPC = 3,
  CLICK = 4,
  UI = 5,
}
