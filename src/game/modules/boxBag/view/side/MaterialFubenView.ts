/*
 * Dresses the entry window of a material dungeon for its kind. show picks the two title pictures
 * by the kind's id and puts the first award of each wave into the cell of the same position, while
 * start sets those cells bobbing.
 */
import { tween } from '../../../../../engine/tween/Tween';
import { GlobalFunc } from '../../../../../manager/GlobalFunc';
import type { ResSprite } from '../../../../component/pictures/ResSprite';
import { Bundles } from '../../../../utils/Bundles';
import type { bagItem } from '../../../commonComp/cells/bagItem';
import { wavesOf } from '../../model/sideAwards';
import { AbyssTriggerFubenType as Kind, type TriggerFubenData } from '../../model/sideDungeons';
import { SideEntryView } from './SideEntryView';

export { AbyssTriggerFubenType } from '../../model/sideDungeons';

/** Mounts, pets and runes. */
const TITLES = ['zqcl', 'cwcl', 'fucl'] as const;
/**
 * Up 20 and back down in one second.
 */
const [BOB, BOB_SECONDS] = [20, 0.5] as const;

/** Waves that bring what mounts, pets or runes need. */
export class MaterialFubenView extends SideEntryView {
  title!: ResSprite;
  desc!: ResSprite;
  /** What each wave is best for. */
  awards: bagItem[] = [];
  /**
   * Names the landscape, which the base class turns into a picture.
   */
  protected readonly place = 'snow';

  protected override start(): void {
    for (const { node } of this.awards) {
      // Each cell bobs about its own height, so cells placed at different heights keep their
      // places.
      const { y } = node;
      this.trackTween(
        tween(node)
          .forever((way) => way.to(BOB_SECONDS, { y: y + BOB }, 'sineOut').to(BOB_SECONDS, { y }, 'sineIn'))
          .start(),
      );
    }
  }

  protected show({ id }: TriggerFubenData): void {
    // The list must keep the order of the ids counted from HORSE: that id gives index 0, the next
    // one 1. An id outside the three falls back to the first name.
    const name = TITLES[id - Kind.HORSE] ?? TITLES[0];
    this.title.setSpriteFrame(`${Bundles.ABYSS}boxBag/txt_tzfb_${name}_001`);
    this.desc.setSpriteFrame(`${Bundles.ABYSS}boxBag/txt_tzfb_${name}_002`);
    const waves = wavesOf(id);
    this.awards.forEach((cell, i) => {
      // Cells beyond the last wave, or for a wave without awards, find nothing and are hidden.
      const first = waves[i]?.[0];
      const item = first && GlobalFunc.parseItem(first.id, first.type, 0);
      cell.node.active = !!item;
      if (item) cell.initForShow(item, true, { frame: '', showNum: false });
    });
  }
}
