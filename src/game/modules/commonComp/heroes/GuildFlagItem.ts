/*
 * Draws a flag from two config ids, one for the tint of the cloth and one for the emblem. Both ids
 * are kept, so that either can be changed alone while `setData` repaints the whole flag.
 */
import { CFG_GuildFlagCfg, FlagPart } from '../../../../config/newCfg/guild/guild';
import type { Node } from '../../../../engine/node/Node';
import { BComponent } from '../../../component/base/BComponent';
import type { ResSprite } from '../../../component/pictures/ResSprite';
import { Bundles } from '../../../utils/Bundles';
import { paint } from '../cells/cellParts';

/** The flag of a guild: an emblem on a cloth in the guild's colour. */
export class GuildFlagItem extends BComponent {
  flagColor!: Node;
  flagIcon!: ResSprite;
  guildColor = 0;
  guildIcon = 0;

  setData(colour: number, icon: number): void {
    this.guildColor = colour;
    this.guildIcon = icon;
    const tint = CFG_GuildFlagCfg.getGuildFlagVal(FlagPart.Colour, colour);
    // The text is hexadecimal: `#ff8000` becomes 0xff8000. If nothing is left without the `#`, the
    // cloth is white.
    this.flagColor.color = Number.parseInt(tint.replace('#', '') || 'ffffff', 16);
    paint(this.flagIcon, `${Bundles.GUILD}guild`, CFG_GuildFlagCfg.getGuildFlagVal(FlagPart.Icon, icon));
  }
  updateFlagIcon(icon: number): void {
    this.setData(this.guildColor, icon);
  }
  updateFlagColor(colour: number): void {
    this.setData(colour, this.guildIcon);
  }
}
