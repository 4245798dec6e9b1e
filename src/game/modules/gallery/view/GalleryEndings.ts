/*
 * Fills a gallery page with heroes, reward cells and pictures of lands once it starts. The arrays
 * are matched to the example data by position, so the order of the cells decides what they show.
 */
import { App } from '../../../../App';
import { UnitAnim } from '../../../../config/GameDefine';
import { Component } from '../../../../engine/node/Component';
import type { ResSprite } from '../../../component/pictures/ResSprite';
import type { bagItem } from '../../commonComp/cells/bagItem';
import { EXAMPLE_LANDS, exampleRewards } from '../../commonComp/examples';
import type { HeroCom } from '../../commonComp/heroes/HeroCom';

/** How runs and fights end, and good news between them. */
export class GalleryEndings extends Component {
  /** Won, lost, and of the news. */
  heroes: HeroCom[] = [];
  lands: ResSprite[] = [];
  rewards: bagItem[] = [];

  protected override start(): void {
    const clips = [UnitAnim.idle2, UnitAnim.dead, UnitAnim.idle];
    // The hero at index 1 gets the dead clip, and is the one whose last argument is false.
    this.heroes.forEach((hero, i) => hero.loadHeroActrualy(App.acModel!.clone(), false, clips[i], i !== 1));
    // The three example rewards repeat, so cell 3 shows the same as cell 0.
    this.rewards.forEach((cell, i) => cell.initForShow(exampleRewards(60, 120, 12)[i % 3]!, true));
    this.lands.forEach((land, i) => land.setSpriteFrame(EXAMPLE_LANDS[i]!.picture));
  }
}
