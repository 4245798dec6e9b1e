/*
 * Draws a guild's flag from two numbers, each looked up in the same table under its own kind of
 * row: one tints the cloth, the other names the emblem's picture.
 */
import { CFG_GuildFlag } from '../../../config/autoCFG/ConfigInterface';
import type { Node } from '../../../engine/node/Node';
import { BComponent } from '../../component/base/BComponent';
import type { ResSprite } from '../../component/pictures/ResSprite';
import { Bundles } from '../../utils/Bundles';
import { paint } from './cellParts';

/** Kinds of rows: colours, and icons. */
const COLOURS = 1;
const ICONS = 2;

/** The flag of a guild: an emblem on a cloth in the guild's colour. */
export class GuildFlagItem extends BComponent {
  flagColor!: Node;
  flagIcon!: ResSprite;
  guildColor = 0;
  guildIcon = 0;

  setData(colour: number, icon: number): void {
    this.guildColor = colour;
    this.guildIcon = icon;
    const row = CFG_GuildFlag.getByKeys(COLOURS, colour);
    // A value such as "#ff8000" loses its "#" and is read as hex, 0xff8000; a missing row or an
    // empty value gives white.
    this.flagColor.color = Number.parseInt(row?.val.replace('#', '') || 'ffffff', 16);
    paint(this.flagIcon, `${Bundles.GUILD}guild`, CFG_GuildFlag.getByKeys(ICONS, icon)?.val ?? '');
  }
  updateFlagIcon(icon: number): void {
    // The colour comes from the last call, or is 0 before any.
    this.setData(this.guildColor, icon);
  }
  updateFlagColor(colour: number): void {
    this.setData(colour, this.guildIcon);
  }
}
