/*
 * Shows an icon and a coloured text that can be filled again and again. setIcon and setText each
 * switch their own node on, and resetState switches both off and restores the colour noted in
 * onLoad.
 */
import { App } from '../../../../App';
import type { Label } from '../../../../engine/components/Label';
import type { Sprite } from '../../../../engine/components/Sprite';
import { BComponent } from '../../../component/base/BComponent';
import { Bundles } from '../../../utils/Bundles';

/** A picture with a text, for lines that float up. */
export class CommonIconLabelComp extends BComponent {
  icon: Sprite | null = null;
  label: Label | null = null;
  private ownColor = 0xffffff;

  protected override onLoad(): void {
    if (this.label) this.ownColor = this.label.node.color;
  }

  setIcon(path: string, folder: string = Bundles.ITEM): void {
    // An empty path leaves the last picture and its visibility untouched.
    if (!this.icon || !path) return;
    this.icon.node.active = true;
    App.setSpriteFrame(this.icon, path, folder);
  }

  setText(text: string): void {
    if (!this.label) return;
    this.label.node.active = true;
    this.label.string = text;
  }

  setTextColor(color: number): void {
    if (this.label) this.label.node.color = color;
  }

  /** Ready for the next line. */
  resetState(): void {
    if (this.icon) this.icon.node.active = false;
    this.setText('');
    this.setTextColor(this.ownColor);
    // Has to come after setText, which switches the label's node on even for an empty text.
    if (this.label) this.label.node.active = false;
  }
}
