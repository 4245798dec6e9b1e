import { App, type Managers } from '../App';
import { GameEvent } from '../config/GameEvent';
import { type ConditionAnswers, ConditionStd } from '../config/struct/ConditionStd';
import type { EventMap } from '../manager/event/EventMap';
import { type Forgetting, GameData } from '../manager/GameData';
import type { RedPointConfig } from '../manager/redPoint/RedPointConfig';
import { RedPointManager } from '../manager/redPoint/RedPointManager';
import { entry } from './control/entry';
import { firstRequests, type Request } from './control/firstRequests';
import { type Buttons, mainScreen, type Notices } from './control/mainScreen';
import { type HeroRules, heroRules } from './data/heroRules';
import { type Keepers, type Receiving, receiving } from './net/protocol/protocols';
import { type Fight, fight } from './unit/fight/fight';

/**
 * How a feature joins the game: one record, and its line in `features.ts`. Importing a file has no effect of its own.
 *
 * Whatever a record names is typed by whoever asks: a manager that lacks an answer, a message that its system doesn't have
 * or a misspelt step doesn't compile.
 */
export interface Feature {
  /** What others ask of it, as it declares it beside its record: see `Neighbours`. Each is asked for anew every time. */
  readonly managers?: { readonly [Name in keyof Managers]?: () => Managers[Name] };
  /** What it does with the server's messages. Made anew at each login, so what they remember starts anew. */
  readonly receives?: Receiving;
  /** Messages that it keeps for later, for example until the map has loaded. They then go through the dispatcher again. */
  readonly keeps?: Keepers;
  /** What it listens to as long as the game runs, whoever plays. */
  readonly hears?: { readonly [Event in keyof EventMap]?: (...values: EventMap[Event]) => void };
  /** What it does for units that fight. */
  readonly fights?: Partial<Fight>;
  /** Where something waits for the player, in the words of `redPoint/describe`. Asked for once the tables are there. */
  readonly dots?: () => readonly RedPointConfig[];
  /** Its icons over the chat: when each beats, and what a tap does. */
  readonly notices?: Notices;
  /** What the buttons of its functions show besides their own icons. */
  readonly buttons?: Buttons;
  /** What follows when a property of the player's own hero has changed, before `MY_ACMODEL_PROP` tells of it. */
  readonly follows?: HeroRules;
  /** What it asks the server for as soon as the player is in the game. */
  readonly asks?: Request;
  /** What it asks for again once a lost connection is back: whatever the server told while the line was dead is lost. */
  readonly asksAgain?: () => void;
  /** The kinds of conditions in the tables that it answers. */
  readonly conditions?: ConditionAnswers;
  /** How it forgets the player when he leaves. */
  readonly forgets?: Forgetting;
}

let joined: readonly Feature[] = [];

/** Whether these are the ones that the game is made of now. */
export const areJoined = (features: readonly Feature[]): boolean => joined === features;

/** Once, before the first scene that needs them. */
export function join(features: readonly Feature[]): void {
  for (const feature of joined) App.EventManager.targetOff(feature);
  joined = features;
  receiving.clear();
  heroRules.clear();
  firstRequests.length = 0;
  RedPointManager.instance.describe = () => features.flatMap(({ dots }) => dots?.() ?? []);
  for (const feature of features) {
    App.register(feature.managers ?? {});
    receiving.add(feature.receives, feature.keeps);
    if (feature.asks) firstRequests.push(feature.asks);
    Object.assign(fight, feature.fights);
    Object.assign(mainScreen.notices, feature.notices);
    Object.assign(mainScreen.buttons, feature.buttons);
    heroRules.add(feature.follows);
    ConditionStd.answer(feature.conditions ?? {});
    GameData.onClear(feature.forgets ?? {});
  }
  for (const feature of features) {
    const { hears = {}, asksAgain } = feature;
    for (const [event, listener] of Object.entries(hears))
      App.EventManager.addEventListener(event as keyof EventMap, listener as () => void, feature);
    if (!asksAgain) continue;
    // The hero comes with each connection. With the first one, the player isn't in the game yet.
    const onHero = (): void => void (entry.isInGame && asksAgain());
    App.EventManager.addEventListener(GameEvent.CREATE_ROLE_SUCCESS, onHero, feature);
  }
}
