import { AppConfig } from '../../AppConfig';

/** Where each setting lies. Flags, slots of four bits and bytes count for themselves: 7 is three different places. */
export abstract class StoreKeys {
  // Flags

  /** The settings of this player were set up once. */
  static readonly GAME_SET = 0;
  static readonly BG_MUSIC_CHECKED = 1;
  static readonly BG_AUDIO_CHECKED = 2;
  static readonly PRIORITY_TARGET_CHECKED = 3;
  /** What the auction house points out: 1 asks for the blessing and the relic, 0 for either. */
  static readonly AUCTION_FILTER_TYPE = 6;
  static readonly AUCTION_BLESSED_LIMIT = 7;
  static readonly AUCTION_SAVE_CHECKED = 8;
  /** The first survey was answered. The others follow. */
  static readonly QUESTIONNAIRE = 9;
  static readonly QUESTIONNAIRE_2 = 10;
  static readonly ELEMENTALINTOFLAG = 12;
  /** The opening of function notice 1 was shown. The others follow. */
  static readonly FUNCTION_OPEN_WINDOW_1 = 100;
  /** One for each big technology of the guild. */
  static readonly GUILD_TECH_IS_NEW_BEGIN = 401;
  static readonly GUILD_TECH_NEW_HIDE_BEGIN = 451;
  // What recycling keeps. Until 516 and from 518 to 519, 0 means yes.
  static readonly BAG_RECYLE_AUTO_ADJUST = 501;
  static readonly BAG_RECYLE_RETAIN_HIGHER_SCORE = 502;
  static readonly BAG_RECYLE_RETAIN_SUIT_DEFENCE = 503;
  /** One for each suit of defence. */
  static readonly BAG_RECYLE_DEFENCE_SUIT_BEGIN = 504;
  static readonly BAG_RECYLE_RETAIN_SUIT_RELIC = 516;
  static readonly BAG_AUTO_RECYLE_OPEN = 517;
  static readonly ELEMENT_EQUIP_RETAIN_HIGH_SCORE = 518;
  static readonly ELEMENT_EQUIP_MAN_CHECKED = 519;
  static readonly ELEMENT_EQUIP_AUTO_CHECKED = 520;
  /** One for each gift of the server's first days: its mark was seen. */
  static readonly DIRECT_PURCHASE_AWARD_NEW_BEGIN = 529;
  // Draws that skip their animation
  static readonly SKILL_ANIMATION_SKIP = 560;
  static readonly WEAPON_DRAW_SKIP = 561;
  static readonly COLLECTION_DRAW_SKIP = 562;
  static readonly ARTIFACT_DRAW_SKIP = 563;
  static readonly HIGH_FRAME_RATE = 564;
  static readonly UNSHOW_OTHER_SKILL_EFFECT = 565;
  static readonly UNSHOW_OTHER_HANGING = 566;
  static readonly UNSHOW_OTHER_PET = 567;
  static readonly DICE_ANIMATION_TEN = 568;
  static readonly NPC_TALK_BUTTON_GUIDE = 569;

  // Slots of four bits

  /** The chosen quality of each bag's recycling page. */
  static readonly BAG_RECYLE_TAB_1 = 0;
  static readonly BAG_RECYLE_TAB_2 = 1;
  static readonly BAG_RECYLE_TAB_3 = 2;
  static readonly BAG_RECYLE_TAB_4 = 3;
  /** The quality that each bag recycles by itself. */
  static readonly Bag_AUTO_REC_1 = 4;
  static readonly Bag_AUTO_REC_2 = 5;
  static readonly Bag_AUTO_REC_3 = 6;
  static readonly PLAYER_INFO_SHOW = 7;
  static readonly HIT_TIP_FLY = 8;
  static readonly PRIORITY_TARGET = 9;
  /** One for each field of the map that fog may cover, column by column. */
  static readonly DENSE_FOG_MAP_START = 10;
  static readonly DENSE_FOG_MAP_END = 399;

  // Bytes, and numbers of four bytes where noted

  static readonly BG_MUSIC_SLIDER = 512;
  static readonly BG_AUDIO_SLIDER = 513;
  /** 32 bits, one for each guide that was finished. Read it with `>>> 0`: guide 31 is the sign of the number. */
  static readonly RECORD_GUIDE = 514;
  // What the auction house points out: relics by group, and the least that they must have.
  static readonly RELIC_1 = 518;
  static readonly RELIC_2 = 519;
  static readonly RELIC_3 = 520;
  static readonly RELIC_4 = 521;
  static readonly RELIC_5 = 522;
  static readonly RELIC_6 = 523;
  static readonly RELIC_QUALITY = 524;
  static readonly RELIC_BLESSED_LEVEL = 525;
  static readonly RELIC_LEVEL1 = 526;
  static readonly RELIC_LEVEL2 = 527;
  static readonly BAG_RECYLE_QUALITY_CHOICE = 528;
  /** 32 bits. */
  static readonly BAG_RECYLE_LEVEL_CHOICE = 529;
  /** 32 bits each: the emblem task that the main screen shows. */
  static readonly EMBLEM_ID_IDX = 533;
  static readonly EMBLEM_ID_IDX_END = 537;
  /** 32 bits. */
  static readonly SCREEN_UNIT_COUNT = 541;
  /** 32 bits. */
  static readonly ELEMENT_EQUIP_LEVEL_CHOICE = 545;

  // Kept on the device, for each player of each server

  static get PRIORITY_TARGET_ARR(): string {
    return `PRIORITY_TARGET_ARR${AppConfig.openId}${AppConfig.serverID}`;
  }
  static get ABYSS_HANG_SETTLE_RATE(): string {
    return `ABYSS_HANG_SETTLE_RATE${AppConfig.openId}${AppConfig.serverID}`;
  }
}
