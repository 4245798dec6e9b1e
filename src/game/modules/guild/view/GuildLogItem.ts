/*
 * Turns one log entry into a sentence and a time. The entry's eid picks the text, and its name and
 * p0 are put in as parameters, after which the result is drawn as rich text.
 */
import { App } from '../../../../App';
import type { GuildLogLine } from '../../../../config/GameEvent';
import type { Label } from '../../../../engine/components/Label';
import { escape } from '../../../../engine/parts/markup';
import { ItemBase } from '../../../component/base/ItemBase';
import type { RichTextEx } from '../../../component/texts/RichTextEx';
import { TimerUtil } from '../../../utils/TimerUtil';

/** A line of the guild's log. Names in it are those of players. */
export class GuildLogItem extends ItemBase<GuildLogLine> {
  message!: RichTextEx;
  timeLab!: Label;

  override UpdateItem(line: GuildLogLine, index = 0): void {
    super.UpdateItem(line, index);
    const { eid, name, p0, tick } = line;
    // Empty values are dropped, not kept as gaps: without a name, p0 becomes the first parameter.
    // The rest is escaped, because the message is read as markup and a player's name must not act
    // as a tag.
    const about = [name, p0].filter(Boolean).map(escape);
    this.message.setImageString(App.I18nManager.getLanCustomById(eid, about));
    this.timeLab.string = TimerUtil.dateFormat('yyyy.MM.dd    hh:mm:ss', App.TimeManager.getDateTimeMS(tick));
  }
}
