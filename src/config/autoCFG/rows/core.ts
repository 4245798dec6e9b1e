import type { ConditionList, CostList, Link, Ref } from '../../struct/cells';

// Rows of functions, properties, texts and the main screen.

/** A function of the game: what its buttons open, and from when on. */
export interface FunctionRow {
  /** function id 1 to 131, the same number everywhere */
  id: number;
  /** display name */
  name: string;
  /** icon file under image/moduleIcon/ */
  icon: string;
  /** open conditions (column spelt so); absent or [] = open from the start */
  conditons?: ConditionList;
  /** conditions under which the button is shown; absent = always */
  showConditions?: ConditionList;
  /** link command run on opening; empty = nothing happens */
  func: Link;
  /** function that stands in while this one is hidden, one step deep; 0 or absent = none */
  mappingId?: Ref<'CFG_Function'>;
  /** red dot ids bound to the function's buttons; absent = none */
  redPointType?: readonly string[];
}

/** A property of the player: currencies, counters, flags. */
export interface PropIdRow {
  /** property id; 52 to 66 mean other things on monsters */
  id: number;
  /** name of the property; collection fragments must contain "CollectionPiece" */
  keyCol: string;
  /** display name; for a property used in conditions the condition text, {0} = required value */
  comment: string;
  /** item whose icon and name stand for the property */
  item: Ref<'CFG_Item_Int'>;
  /** attribute kind that names and formats the value */
  attrId: Ref<'CFG_BuffType'>;
  /** group on the attribute screen (text pro_title_N); 0 or absent = not shown */
  attrType?: number;
  /** order in the group, ascending */
  attrSort: number;
  /** smallest gain that plays the reward fly-in; 0 or absent = never */
  flyCount?: number;
}

/** A constant found by its name. */
export interface GlobalDefineRow {
  /** row number, needed by the loader, read by nobody */
  id: number;
  /** name of the constant; a later row with the same name wins */
  keyCol: string;
  /** value; its unit depends on the name */
  valueCol: number | string;
}

/** Prices and rules that are lists. */
export interface GlobalTableSettings {
  /** price of a paid revival, entry n after n paid revivals in this scene, then the last */
  relive_consumes: CostList;
  /** when met, the skill bar points at button btn_skill_06 */
  trigger_condition: ConditionList;
}

/** A value that tunes the client, found by its number. */
export interface ClientRow {
  /** 1 to 26, named in CFG_Client_Const */
  id: number;
  /** number, text or list, the shape depends on the id: see CFG_ClientEx */
  value: unknown;
}

/** A level of the player. */
export interface LevelInfoRow {
  /** player level, from 1 */
  id: number;
  /** experience from this level to the next, above 0 */
  exp: number;
}

/** An attribute kind: name, unit and weight in the combat power. */
export interface BuffTypeRow {
  /** attribute kind 0 to 435 */
  id: number;
  /** display name */
  name: string;
  /** explanation shown on a tap */
  comment: string;
  /** frame in the atlas ui/common/propIcon */
  icon: string;
  /** 0 plain, 1 hundredths of a percent (1250 = 12.5%), 2 ten-thousandths, 3 thousandths */
  showType: number;
  /** power per unit; absent = 0 */
  scorePoint?: number;
  /** text after the value in skill tips; empty = none */
  suffix: string;
}

/** An advertisement that pays a reward. */
export interface ADSConfigRow {
  /** ad id; fixed in code: 4 skill draw, 5 weapon draw, 6 collection draw, 11 artifact draw */
  id: number;
  /** scene name handed to the ad channel */
  name: string;
  /** seconds between two views; 0 = none */
  cd: number;
  /** 1 = per day; 0 = buttons always count none left */
  limit_type: number;
  /** views allowed a day */
  limit_times: number;
}

/** The notice that a function has opened. */
export interface PopupFuncRow {
  /** 1 to 301, also the index of the shown bit */
  id: number;
  /** function announced; its row must exist */
  funcId: Ref<'CFG_Function'>;
  /** title */
  name: string;
  /** message */
  msg: string;
  /** picture under image/openIcon/ */
  icon: string;
  /** where the notice flies: 1 activity button, 2 menu button, other = nowhere */
  way: number;
}

/** A button of the main menu. */
export interface MainFuncRow {
  /** row id; the bag's row must have id 2 */
  id: number;
  /** function that the button opens */
  funcId: Ref<'CFG_Function'>;
  /** label (rich text) */
  name: string;
  /** place: 1 middle grid, 2 bottom row, 3 left column; other = no button */
  type: number;
  /** template: 1 and 2 middle, 3 bottom, 4 left */
  subType: number;
  /** order, ascending; below 0 = never shown */
  sort: number;
  /** 0 or absent plain, 1 to 8 = live panel of that number on the button */
  funType?: number;
  /** picture behind a button with a live panel, under image/moduleIcon/ */
  bg: string;
}

/** A button of the activity bar. */
export interface ActivityFuncRow {
  /** row id */
  id: number;
  /** label (rich text) */
  name: string;
  /** function that the button opens and whose hiding it follows */
  funcId: Ref<'CFG_Function'>;
  /** 1 and 2 = the two rows of the activity bar, 3 = the dungeon row */
  type: number;
  /** button template 1 or 2; other = no button */
  subType: number;
  /** order, ascending; below 0 = never shown */
  sort: number;
  /** type 3 only: dungeons with the button; absent = everywhere, [] = nowhere */
  show_fb_id?: readonly Ref<'CFG_Fuben'>[];
}

/** A tab of the activity hall. */
export interface BrilliantActFuncRow {
  /** row id */
  id: number;
  /** function put on the copied button */
  funcId: Ref<'CFG_Function'>;
  /** button row that is copied */
  activityId: Ref<'CFG_ActivityFunc'>;
  /** order, ascending; below 0 = left out */
  sort: number;
}

/** A hint on the death screen: how to get stronger. */
export interface DeadViewFuncRow {
  /** row id */
  id: number;
  /** order in the list under the revival dialog, ascending */
  sort: number;
  /** function opened by a tap */
  funcId: Ref<'CFG_Function'>;
  /** label (rich text) */
  name: string;
}

/** A text of the interface by its key. */
export interface LanguageCustomizeRow {
  /** number by which the server names a tip, a guild log line */
  id: number;
  /** text key; condition texts contain condType + type, type 1 before 10 to 19 */
  langId: string;
  /** the text that is shown, placeholders {0} to {9} filled in order of appearance */
  cn: string;
  /** other language, not read */
  hk?: string;
  /** other language, not read */
  en?: string;
  /** other language, not read */
  jap?: string;
  /** other language, not read */
  kr?: string;
  /** server tips: sum of 1 fly tip, 2 chat window, 4 screen centre, 8 platform, as text; absent = "1" */
  pos?: string;
}

/** A help text. */
export interface DescribeRow {
  /** help text 1 to 60, no gaps */
  id: number;
  /** name of the help text */
  langId: string;
  /** the text that is shown (rich text), placeholders {0} and up */
  cn: string;
  /** other language, not read */
  hk?: string;
  /** other language, not read */
  en?: string;
  /** other language, not read */
  jap?: string;
  /** other language, not read */
  kr?: string;
}

/** One step of a guide. */
export interface GuideRow {
  /** guide id, one row a step; ids 1 to 31 are remembered as done (one bit each) */
  id: number;
  /** step number; rows of a guide stand in step order; absent = 0 */
  step?: number;
  /** 1 forced, 2 half forced, 3 free, 4 drag begin, 5 drag end, 6 free role, 7 forced drag, 8 campaign; absent = 1 */
  type?: number;
  /** view id in which the target is sought, MAINUI = main screen */
  view: string;
  /** node names, several joined by | */
  target: string;
  /** hint text; empty = none */
  txt: string;
  /** x, y of the hint beside the target, third value -1 mirrors it; [] = no hint */
  txtPos: readonly number[];
  /** arrow side: 0 left, 1 right, 2 up, 3 down */
  txtDir: number;
  /** x, y, rotation, then two optional values; under two values = no finger */
  fingerPos: readonly number[];
  /** ms on top of the fixed 300 before the step shows */
  delay: number;
  /** step after a tap; 0 = next in order */
  nextStep: number;
  /** 1 = a missing target finishes the guide, 0 = only closes it */
  reset: number;
  /** conditions under which the step starts; absent = none */
  conditions?: ConditionList;
  /** extra data for the guide view; absent = none */
  params?: unknown;
  /** 1 = highlight circle */
  showCircle: number;
  /** 1 = a tap anywhere continues */
  anywhereClick: number;
  /** 1 = the step unfolds the activity bar */
  openAct: number;
  /** step name reported to the platform */
  name: string;
  /** on step 1: 1 = may run again, never remembered */
  again: number;
}

/** A chat emoji. */
export interface ChatEmojRow {
  /** number in the emoji code (#ID) */
  id: number;
  /** 1 small, 2 big, 3 special */
  type: number;
  /** frame in ui/chatEmoj/chatEmoj */
  icon: string;
}
