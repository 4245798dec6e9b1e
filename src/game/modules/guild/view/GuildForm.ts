/*
 * Holds the part of a guild's settings that is typed or picked: the recruiting text, the way of
 * entry and the lowest level. The owner fills it through setRecruit and setRules and takes the
 * result from read, which either gives a complete set of answers or tells the player what to mend.
 * The form itself sends nothing; GuildSetView does that with the answers.
 */
import { App } from '../../../../App';
import type { EditBox } from '../../../../engine/components/EditBox';
import type { Label } from '../../../../engine/components/Label';
import { BComponent } from '../../../component/base/BComponent';
import type { UIButton } from '../../../component/buttons/UIButton';
import { StringUtils } from '../../../utils/StringUtils';
import { write } from '../../commonComp/cells/cellParts';
import { readLevel } from '../model/joining';

/** How one gets into a guild. */
export enum GuildEnterType {
  /** At once. */
  Free = 1,
  /** An officer answers. */
  Check,
}

interface Answers {
  readonly recruit: string;
  readonly enterType: GuildEnterType;
  readonly lvLimit: number;
}

/** With what a guild looks for members, and whom it takes. */
export class GuildForm extends BComponent {
  recruitBox!: EditBox;
  countLab: Label | null = null;
  btnFree!: UIButton;
  btnCheck!: UIButton;
  levelBox!: EditBox;
  private enterType = GuildEnterType.Free;

  protected override onLoad(): void {
    this.recruitBox.node.on('typed', () => this.count());
    this.btnFree.setOnClick(() => this.choose(GuildEnterType.Free), this);
    this.btnCheck.setOnClick(() => this.choose(GuildEnterType.Check), this);
    // Gives both buttons a definite state even if the owner never calls setRules.
    this.choose(this.enterType);
  }

  setRecruit(text: string, longest: number): void {
    this.recruitBox.maxLength = longest;
    this.recruitBox.string = text;
    // The counter shows both the text's length and the limit, so it is written after both are set.
    this.count();
  }
  setRules(enterType: number, lvLimit: number): void {
    // Any number other than 1 counts as Check, so an unset 0 does not show the guild as open to
    // everybody.
    this.choose(enterType === GuildEnterType.Free ? GuildEnterType.Free : GuildEnterType.Check);
    // No limit is shown as an empty box: 0 gives an empty text, 30 gives '30'.
    this.levelBox.string = lvLimit > 0 ? `${lvLimit}` : '';
  }

  /** Null if something is missing or wrong. The player learns what. */
  read(): Answers | null {
    const { enterType } = this;
    const recruit = StringUtils.trimSpace(this.recruitBox.string);
    const lvLimit = readLevel(this.levelBox.string);
    // The level is compared with null, not tested for truth, so a limit of 0 is accepted.
    if (recruit && lvLimit !== null) return { recruit, enterType, lvLimit };
    // If both answers are bad, the tip speaks of the text first; the level is named only once
    // there is a text.
    App.showTip(recruit ? '请输入正确的限制等级' : '请输入公会招募信息');
    return null;
  }

  private count(): void {
    const { string: text, maxLength } = this.recruitBox;
    write(this.countLab, `${text.length}/${maxLength}`);
  }
  private choose(enterType: GuildEnterType): void {
    this.enterType = enterType;
    this.btnFree.checked = enterType === GuildEnterType.Free;
    this.btnCheck.checked = enterType === GuildEnterType.Check;
  }
}
