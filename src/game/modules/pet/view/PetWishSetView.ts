/*
 * Lets the player pick one kind of pet from those of the configured wish quality and sends the
 * choice to the server. Opening the view builds the list and previews the current wish; a click on
 * an entry goes through choose, which remembers the kind and redraws the preview. Submitting sends
 * what choose remembered last.
 */
import { CFG_PetConfig } from '../../../../config/autoCFG/ConfigInterface';
import { CFG_PetGlobalEx } from '../../../../config/newCfg/growth/pets';
import type { DataOf, ViewId } from '../../../../config/ViewConst';
import type { VirtualViewList } from '../../../../framework/game/VirtualList/VirtualViewList';
import { BaseView } from '../../../component/base/BaseView';
import type { UIButton } from '../../../component/buttons/UIButton';
import type { ResSprite } from '../../../component/pictures/ResSprite';
import type { QualityLabel } from '../../../component/texts/QualityLabel';
import { Pet19 } from '../../../net/protocol/Pet19';
import type { PetSkillCell } from './PetSkillCell';
import { showHead } from './petLooks';

/** The pet that the player wishes for. */
export class PetWishSetView extends BaseView<DataOf<typeof ViewId.PET_WISH_SET_VIEW>> {
  override showMask = true;
  override canClickBgClose = true;
  list!: VirtualViewList<CFG_PetConfig>;
  head!: ResSprite;
  nameLab!: QualityLabel;
  skills: PetSkillCell[] = [];
  submitBtn!: UIButton;
  private kind: CFG_PetConfig | null = null;

  override addUIBindEvents(): void {
    this.list.itemClickEvents.push((_, __, ___, kind) => kind && this.choose(kind));
    this.submitBtn.setOnClick(this.submit, this);
  }

  protected override start(): void {
    const best = CFG_PetGlobalEx.getOrign()?.wish_quality;
    const kinds = CFG_PetConfig.getList().filter(({ quality }) => quality === best);
    // Gives -1 when the wished pet isn't among these kinds, for instance when there is no wish
    // yet.
    const place = kinds.findIndex(({ id }) => id === this.viewData.petId);
    this.list.SetDefaultSelectedIndex(place);
    this.list.ShowData(kinds);
    // Place 0 is already at the top and -1 has nothing to scroll to.
    if (place > 0) this.list.ScrollToIndex(place, 0);
    // Place -1 becomes 0, so the first kind is previewed and is also what submit would send.
    const first = kinds[Math.max(0, place)];
    if (first) this.choose(first);
  }

  private choose(kind: CFG_PetConfig): void {
    this.kind = kind;
    showHead(this.head, kind.id);
    this.nameLab.setName(kind.name, kind.quality);
    const level = CFG_PetGlobalEx.getMaxSkillLevel();
    // The preview uses the highest skill level. Cells beyond the kind's skills are given null.
    this.skills.forEach((cell, i) => {
      const skillId = kind.skills[i];
      cell.setData(skillId ? { skillId, level } : null);
    });
  }

  private submit(): void {
    // With an empty list no kind was chosen, and the view closes without a request.
    if (this.kind) Pet19.PetWish(this.kind.id);
    this.close();
  }
}
