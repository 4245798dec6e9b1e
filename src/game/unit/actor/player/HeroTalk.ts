/*
 * Chooses lines for the player's hero and shows them in bubbles that remove themselves. Idle time,
 * occasions and random chats each pick a line and pass it to say, which waits out the delay on the
 * framework timer before openBubble loads the bubble. The timers are bound to the hero, and since
 * loading takes time, he is checked again before anything is hung on him.
 */
import { App } from '../../../../App';
import { CFG_Bubbling_Int } from '../../../../config/autoCFG/ConfigInterface';
import { CFGGlobalDefine } from '../../../../config/newCfg/core/CFGGlobalDefine';
import type { Markup } from '../../../../engine/parts/markup';
import { framework } from '../../../../framework/Framework';
import { UnitState } from '../../base/UnitState';
import { OverHead } from '../../info/OverHead';
import { QiPaoType, RandomChatType } from '../../PlayerType';
import { Typewriting } from '../../shadow/Typewriting';
import type { MyPlayer } from './MyPlayer';

const IDLE_SECONDS = 15;
const IDLE_CHANCE = 0.3;
const BUBBLE = 'ui/duplicate/playerBubble';
/** Milliseconds. */
const USUAL_TIME = 2000;
const CHAT_TIME = 3000;
const LETTER_TIME = 100;
/** He says nothing when a place changes. */
const SILENT: readonly QiPaoType[] = [QiPaoType.ChangeScene, QiPaoType.EnterSafeZone, QiPaoType.ExitSafeZone];

interface Chat {
  /** Global value with the chance, in ten-thousandths. */
  readonly chance: string;
  readonly lines: readonly string[];
}
const CHATS: Partial<Record<RandomChatType, Chat>> = {
  [RandomChatType.FirstLogin]: {
    chance: 'random_talk1',
    lines: ['random_talk_desc_1', 'random_talk_desc_2', 'random_talk_desc_3'],
  },
  [RandomChatType.Dead]: {
    chance: 'random_talk2',
    lines: ['random_talk_desc_11', 'random_talk_desc_12', 'random_talk_desc_13'],
  },
};

/**
 * An empty list gives undefined, on which sayFor stays silent.
 */
const pick = <Item>(list: readonly Item[]): Item | undefined => list[Math.floor(Math.random() * list.length)];

/** What the player's hero says, in bubbles over his head. */
export class HeroTalk {
  private idleSeconds = 0;

  constructor(private readonly hero: MyPlayer) {}

  /** Who stands around for long may say something. */
  update(dt: number): void {
    // Any state but idle starts the count again from 0.
    this.idleSeconds = this.hero.state === UnitState.idle ? this.idleSeconds + dt : 0;
    if (this.idleSeconds < IDLE_SECONDS) return;
    // The count restarts whether or not he speaks, so a failed draw costs another 15 seconds. At a
    // chance of 0.3, he speaks after 50 seconds of standing on average.
    this.idleSeconds = 0;
    if (Math.random() < IDLE_CHANCE) this.sayFor(QiPaoType.Idle);
  }

  /** One of the lines for the occasion. */
  sayFor(kind: QiPaoType, delay = 0): void {
    if (SILENT.includes(kind)) return;
    const line = pick(CFG_Bubbling_Int.getList().filter(({ objectType }) => objectType === kind));
    if (line) this.say(line.dialogueLang ? App.getLan(line.dialogueLang) : line.dialogue, USUAL_TIME, delay);
  }

  /** Perhaps he says something. */
  chat(kind: RandomChatType): void {
    const chat = CHATS[kind];
    const chance = chat && Number(CFGGlobalDefine.getByKey(chat.chance)) / 10_000;
    // A global value of 500 becomes 0.05. A kind without an entry, a value of 0 or one that isn't
    // a number all fail the first test, and he says nothing.
    if (chance && Math.random() < chance) this.say(App.I18nManager.getLanCustom(pick(chat.lines)!), CHAT_TIME);
  }

  say(text: Markup, duration: number, delay = 0): void {
    framework.timer.once(delay, this.hero, () => void this.openBubble(text, duration), null, false);
  }
  private async openBubble(text: Markup, duration: number): Promise<void> {
    const { hero } = this;
    const bubble = await hero.getPrefabNode(BUBBLE).catch(() => null);
    if (!bubble) return;
    const end = (): void => bubble.destroy();
    // The bubble isn't hung anywhere yet, so it has to be destroyed here if the hero went during
    // the load.
    if (!hero.isValidUnit()) return end();
    const saddle = hero.data.isRide ? (hero.ske?.node.y ?? 0) : 0;
    // On a mount the bubble rises by the height of the skeleton: with 40 for that and a bubble 60
    // high, it hangs at 70.
    OverHead.hang(bubble, hero.getBubbleNode(), saddle + bubble.height / 2);
    const typing = bubble.getComponentInChildren(Typewriting);
    if (typing) typing.text = text;
    // Longer text stays longer: a length of 11 with the usual time gives 2000 + 100 * 10 = 3000
    // ms.
    framework.timer.once(duration + LETTER_TIME * (text.length - 1), hero, end, null, false);
  }
}
