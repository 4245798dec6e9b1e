/*
 * Lets the player pick a kind of trip and the pets for it, then sends them out. start chooses the
 * first kind that can be paid for and empties the slots. After that the type and the pets change
 * independently, and each change works the time out again through initlab. Pets come from sendBest
 * or from a second view, whose answer arrives as an event. begin sends both, with the grid that
 * the view was opened for.
 */
import { App } from '../../../../App';
import { CFG_PetAdventrueBase, CFG_PetAdventrueMap, CFG_PetConfig } from '../../../../config/autoCFG/ConfigInterface';
import { GameEvent } from '../../../../config/GameEvent';
import { canPay } from '../../../../config/newCfg/canPay';
import { type DataOf, ViewId } from '../../../../config/ViewConst';
import type { Label } from '../../../../engine/components/Label';
import type { Node } from '../../../../engine/node/Node';
import { GlobalFunc, TIPS_TYPE } from '../../../../manager/GlobalFunc';
import { ownNumber } from '../../../../manager/ownNumber';
import { BaseView } from '../../../component/base/BaseView';
import type { UIButton } from '../../../component/buttons/UIButton';
import type { CellRow } from '../../../component/lists/CellRow';
import type { ResSprite } from '../../../component/pictures/ResSprite';
import type { QualityLabel } from '../../../component/texts/QualityLabel';
import { PetAdventrue103 } from '../../../net/protocol/PetAdventrue103';
import type { bagItem } from '../../commonComp/cells/bagItem';
import { fillCells } from '../../commonComp/cells/fillCells';
import { itemsOf } from '../../shop/model/awards';
import { type PetInfo, petAdventrueDataManager as trips } from '../model/PetAdventrueDataManager';
import { showKind } from './petLooks';
import { MOST_PETS, tripPets } from './tripPets';

declare module '../../../../config/ViewConst' {
  interface ViewData {
    /**
     * Indexes into the list that tripPets gives, not ids of pets.
     */
    [ViewId.PET_BATTLE_SELECT_VIEW]: { readonly pageData: readonly number[] };
  }
}

const MINUTE = 60;

/** Where pets go, and which ones. */
export class PetExploreSelectView extends BaseView<DataOf<typeof ViewId.PET_EXPLORE_VIEW>> {
  override showMask = true;
  /** One a kind, with its map. */
  kinds: UIButton[] = [];
  maps: bagItem[] = [];
  /** Of the map that is chosen. */
  nameLab!: QualityLabel;
  rewards!: CellRow<bagItem>;
  timeLab!: Label;
  slots: UIButton[] = [];
  frames: ResSprite[] = [];
  icons: ResSprite[] = [];
  pluses: Node[] = [];
  /** How much sooner each pet is back. */
  savings: Label[] = [];
  allBtn!: UIButton;
  startBtn!: UIButton;
  private type = 1;
  private pets: readonly PetInfo[] = [];

  override addUIBindEvents(): void {
    // Kinds count from 1, so the button at index 0 stands for kind 1. The maps below follow the
    // same rule.
    this.kinds.forEach((button, i) => button.setOnClick(() => this.chooseKind(i + 1), this));
    for (const slot of this.slots) slot.setOnClick(this.choosePets, this);
    this.allBtn.setOnClick(this.sendBest, this);
    this.startBtn.setOnClick(this.begin, this);
    this.listen(GameEvent.PET_BATTLE_SELECT_CONFIRM, this.updataPetBattle);
  }

  protected override start(): void {
    const rows = CFG_PetAdventrueMap.getList();
    this.maps.forEach((cell, i) => {
      const [map] = rows[i]?.consumes ?? [];
      if (!map) return;
      // The cell shows how many maps the player owns, not how many the trip costs.
      const owned = ownNumber(map.type);
      const item = GlobalFunc.parseItem(map.id, map.type, owned);
      if (item) cell.initForShow(item, true, { forceNum: true });
      cell.setSelectCallBack(() => this.chooseKind(i + 1), this);
    });
    // When no map can be paid for, kind 1 is shown.
    this.type = rows.find(({ consumes }) => canPay(consumes))?.id ?? 1;
    this.updataPetBattle([]);
    this.onSelectTypeClick(this.type);
  }

  /** A kind without its map can be looked at, too. */
  private chooseKind(type: number): void {
    // No callback is passed and the result is not used, so a missing map doesn't keep the kind
    // from being chosen.
    GlobalFunc.checkIsEnough(CFG_PetAdventrueMap.getOrNull(type)?.consumes ?? [], TIPS_TYPE.matrial);
    this.onSelectTypeClick(type);
  }
  onSelectTypeClick(type: number): void {
    this.type = type;
    this.kinds.forEach((button, i) => {
      button.checked = i + 1 === type;
    });
    fillCells(this.rewards, itemsOf(CFG_PetAdventrueMap.getOrNull(type)?.awards ?? []));
    this.initlab();
  }

  private savedBy({ id }: PetInfo): number {
    const quality = CFG_PetConfig.getOrNull(id)?.quality ?? 0;
    // The table begins with quality 1 at index 0 and holds seconds: quality 3 reads index 2, and
    // 600 there gives 10 minutes. An unknown pet has quality 0, finds nothing at index -1 and
    // saves 0.
    return (CFG_PetAdventrueBase.getOrign()?.pet_quality_reduce_time[quality - 1] ?? 0) / MINUTE;
  }
  private initlab(): void {
    const saved = this.pets.reduce((sum, pet) => sum + this.savedBy(pet), 0);
    const { time = 0, consumes: [map] = [] } = CFG_PetAdventrueMap.getOrNull(this.type) ?? {};
    // A trip of 7200 seconds with pets that save 10 and 5 minutes shows 120 - 15 = 105. Without a
    // row for the kind, the time counts as 0.
    this.timeLab.string = `${time / MINUTE - saved}分钟`;
    const item = map && GlobalFunc.parseItem(map.id, map.type, 1);
    if (item) this.nameLab.setName(item.getName(), item.getQuality());
  }

  /**
   * Replaces the whole party, and an empty list clears it. A slot shows its plus when it has no
   * pet, or when the pet has no config row. Frames, icons, pluses and savings are read by the
   * slot's index, so these arrays must be as long as slots.
   */
  updataPetBattle(pets: readonly PetInfo[]): void {
    this.pets = pets;
    this.slots.forEach((_, i) => {
      const pet = pets[i];
      const kind = pet && CFG_PetConfig.getOrNull(pet.id);
      this.pluses[i]!.active = !kind;
      this.frames[i]!.node.active = this.icons[i]!.node.active = !!kind;
      this.savings[i]!.string = kind ? `-${this.savedBy(pet)}分钟` : '';
      if (kind) showKind(this.frames[i]!, this.icons[i]!, kind);
    });
    this.initlab();
  }

  private sendBest(): void {
    // Pets already on a trip are left out, and the first ones of the rest are taken in the order
    // of tripPets. If nobody is free, the earlier choice stays as it was.
    const free = tripPets().filter(({ serise_id }) => !trips.isDeployPet(serise_id));
    if (!free.length) return App.showTip('没有可派遣的宠物');
    this.updataPetBattle(free.slice(0, MOST_PETS).map(({ serise_id: pid, id }) => ({ pid, id })));
  }

  private choosePets(): void {
    const chosen = this.pets.map(({ pid }) => pid);
    // Turns the chosen ids into places in the list: if the second and fourth pets are chosen, it
    // gives [1, 3]. The indexes fit just as long as the receiver uses the same order.
    const pageData = tripPets().flatMap(({ serise_id }, i) => (chosen.includes(serise_id) ? [i] : []));
    App.ViewManager.show(ViewId.PET_BATTLE_SELECT_VIEW, { pageData });
  }

  private begin(): void {
    const [map] = CFG_PetAdventrueMap.getOrNull(this.type)?.consumes ?? [];
    if (!map) return;
    // Handed to isEnough, so the map is asked about before the pets. With no pet chosen, a tip is
    // shown and the window stays open.
    const send = (): void => {
      if (!this.pets.length) return App.showTip('请选择宠物');
      PetAdventrue103.sendPetAdventrue(this.viewData.grid, this.type, this.pets);
      this.close();
    };
    GlobalFunc.isEnough(map, TIPS_TYPE.matrial, send, this);
  }
}
