import { gameProto } from '#proto';
import { FuncId } from '../../../src/config/newCfg/core/FuncId';
import { quests } from '../../tables/adventure/story';
import { whenOpen } from '../../tables/core/openings';
import { THING } from '../../tables/items/things';
import { letterFor } from '../../tables/town/letters';
import { item } from '../../tables/words';
import { type Actor, keep, save } from '../accounts/Accounts';
import { isSame, type Series } from '../hero/bags';
import { gain, summed } from '../hero/goods';
import { isAlive, isEmpty, type Mail, MOST_GATHERED, mailOf, remove, sort, write } from '../hero/mail';
import { meets } from '../hero/meets';
import type { Player } from '../hero/Player';
import { fits, placesFor } from '../hero/piles';
import { tell } from '../hero/presence';
import { system } from './system';

export { write } from '../hero/mail';

const { MS_UnRead, MS_Read, MS_GetItem } = gameProto.MailStateDef;

const unwritten = () => ({ isWritten: false });
const STORY_OVER = [{ type: gameProto.enum_def.ActorCondition.emAC_FinishedQuest, value: quests.at(-1)!.id }];
const ONCE = [
  // When all lamps burn the town thanks him, and says where he is needed now.
  { occasion: 'thanks', letterOf: keep('thanks', unwritten), conditions: STORY_OVER, items: [] },
  // How long he may stay down there each day.
  { occasion: 'abyss', letterOf: keep('abyssLetter', unwritten), conditions: whenOpen(FuncId.Abyss), items: [] },
  // His mother's letter catches up with him as soon as he has a letter box.
  {
    occasion: 'welcome',
    letterOf: keep('welcome', unwritten),
    conditions: whenOpen(FuncId.Mail),
    items: [item(THING.starterGift)],
  },
] as const;

/** Letters of which everybody gets one, as soon as its moment has come. */
export function welcome(actor: Actor): void {
  for (const { occasion, letterOf, conditions, items } of ONCE) {
    const letter = letterOf(actor);
    if (letter.isWritten || !meets(actor, conditions)) continue;
    letter.isWritten = true;
    write(actor, { ...letterFor(occasion), items });
  }
}

const find = ({ actor }: Player, ids: readonly Series[]): readonly Mail[] =>
  mailOf(actor).mails.filter((mail) => isAlive(mail) && ids.some((id) => isSame(id, mail.series)));
/** What he has missed in a year is more than his bags hold. What has no room there follows in letters of their own. */
const isLarge = (actor: Actor, { items }: Mail): boolean =>
  [...placesFor(actor, items).values()].reduce((sum, places) => sum + places, 0) > MOST_GATHERED;
function setState({ actor }: Player, mail: Mail, state: gameProto.MailStateDef): void {
  const box = mailOf(actor);
  box.mails = box.mails.map((one) => (one === mail ? { ...one, state } : one));
}

/** Letters, and what lies in them. */
export const mail13 = system(
  13,
  FuncId.Mail,
  {
    c_read_mail_1(player, { ids }) {
      for (const mail of find(player, ids ? [ids] : [])) if (mail.state === MS_UnRead) setState(player, mail, MS_Read);
    },

    /** Whatever somebody asks for: what he has not fetched yet stays. */
    c_del_mail_2(player, { ids }) {
      remove(
        player.actor,
        find(player, ids).filter((mail) => mail.state !== MS_UnRead && isEmpty(mail)),
      );
      sort(player.actor);
      save(player.actor);
    },

    c_get_mail_item_3(player, { ids }) {
      const { actor } = player;
      sort(actor);
      const full = find(player, ids).filter((mail) => !isEmpty(mail));
      const taken = full.filter((mail) => {
        if (!fits(actor, mail.items) && !isLarge(actor, mail)) return false;
        setState(player, mail, MS_GetItem);
        gain(actor, mail.items);
        return true;
      });
      save(actor);
      if (taken.length) {
        const updates = taken.map(({ series }) => ({ series, state: MS_GetItem }));
        player.send(gameProto.s_update_mail_items_3, { updates });
        player.send(gameProto.s_common_show_awards_7, { awards: summed(taken.flatMap(({ items }) => items)) });
      }
      // Without a letter: his bags have no room.
      if (taken.length < full.length) player.send(gameProto.s_update_mail_items_3, {});
    },
  },
  {
    enter({ actor }) {
      welcome(actor);
      sort(actor);
      // Those that came while he was away have one time.
      tell(actor, gameProto.s_push_mail_1, { mails: mailOf(actor).mails.toReversed() });
    },
    hour: ({ actor }) => sort(actor),
  },
);
