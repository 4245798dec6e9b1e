/*
 * Shows a rune's name, type, quality, owned number and effect, with a button to put it into a
 * relic or to take it out. `onLoad` fills the parts first and settles the layout last, since the
 * height depends on the text. Display and actions share the `rune` getter, which joins the item of
 * the view data with the relic position that the manager remembers. Both actions send a request
 * and don't wait for the answer.
 */
import { gameProto } from '#proto';
import { App } from '../../../../App';
import { GameEvent } from '../../../../config/GameEvent';
import { CFG_FuWenCfg } from '../../../../config/newCfg/equipment/CFG_FuWenCfg';
import type { DataOf, ViewId } from '../../../../config/ViewConst';
import type { Label } from '../../../../engine/components/Label';
import type { ScrollView } from '../../../../engine/components/ScrollView';
import type { Node } from '../../../../engine/node/Node';
import type { Prefab } from '../../../../engine/prefab/prefab';
import { BaseTip } from '../../../component/base/BaseTip';
import { BaseView } from '../../../component/base/BaseView';
import type { UIButton } from '../../../component/buttons/UIButton';
import type { ResSprite } from '../../../component/pictures/ResSprite';
import type { QualityLabel } from '../../../component/texts/QualityLabel';
import { ActorDataStrategyFactory } from '../../../data/ActorDataStrategyFactory';
import { Equip9 } from '../../../net/protocol/Equip9';
import { runePicture } from '../../bag/model/itemPictures';
import { showFrame, showHeadGrade } from '../../commonComp/cells/showItem';
import { settleTip } from '../../commonComp/notices/settleTip';
import { EquipmentManager } from '../model/EquipmentManager';
import { runeEffect } from '../model/runeEffect';
import { BaseTipItemNode } from './BaseTipItemNode';
import { addSection } from './tipParts';

/** The tip of a rune. It puts it into the relic that the player last chose, or takes it out. */
export class FuwenTipsView extends BaseView<DataOf<typeof ViewId.FUWEN_TIPS_VIEW>> {
  itemnode!: Node;
  infoBox!: Node;
  iconImg!: ResSprite;
  frameImg!: ResSprite;
  qualityLab!: Label;
  labQuality!: QualityLabel;
  labType!: Label;
  labCount!: Label;
  qualityBg!: ResSprite;
  sv!: ScrollView;
  contentNode!: Node;
  contentPrefab!: Prefab;
  btnsNode!: Node;
  useBtn!: UIButton;
  btnTakeOff!: UIButton;
  /** It is better than the same rune in the relic. */
  redPoint!: Node;

  protected override onLoad(): void {
    const { itemnode, infoBox } = this;
    const { margin, position } = this.viewData;
    const { id, quality, relic } = this.rune;
    this.initBtns();
    this.initTopInfo();
    this.initContent();
    this.redPoint.active = EquipmentManager.instance.getHighQualityFuwenRed(relic, id, quality);
    // `itemnode` must have the new height before `initPosLR` works out where it fits.
    settleTip(this, infoBox, () => {
      itemnode.height = infoBox.height;
      this.getComponent(BaseTip)?.initPosLR(itemnode, margin, position);
    });
  }

  /**
   * Worked out anew at each read, so a tap uses the relic position that the manager holds at that
   * moment, not the one from when the tip opened.
   */
  private get rune(): { id: number; quality: number; relic: number } {
    const data = this.viewData.data;
    const relic = EquipmentManager.instance.getLastRelicPos();
    return { id: data.itemConfigId, quality: data.getQuality(), relic };
  }

  private initBtns(): void {
    const { isInBag, takeOff = false } = this.viewData;
    this.btnsNode.active = isInBag || takeOff;
    this.useBtn.node.active = isInBag;
    // The bag comes first: with both flags set, just the button for use is shown. With neither,
    // the whole row is hidden.
    this.btnTakeOff.node.active = !isInBag && takeOff;
    this.useBtn.setOnClick(this.onUseItem, this);
    this.btnTakeOff.setOnClick(this.onTakeOffItem, this);
  }

  private initTopInfo(): void {
    const { id, quality } = this.rune;
    const row = CFG_FuWenCfg.getFuWenCfg(id);
    // A rune without a row leaves the head as it was, while the rest of the tip is still built.
    if (!row) return;
    this.qualityLab.string = row.name;
    this.labType.string = `符文/${App.getLanCustom(`fuwenType${row.type}`)}`;
    this.labQuality.setName(App.getLanCustom(`item_quality_${quality}`), quality);
    showHeadGrade(this.qualityBg, quality);
    showFrame(this.frameImg, quality);
    // Runes are counted by id and quality together, so the same rune in another quality isn't
    // included. No record counts as 0.
    const owned = ActorDataStrategyFactory.getDataByIdAndIdx(
      gameProto.enum_def.ActorDataType.ADT_FuWenData,
      id,
      quality,
    );
    this.labCount.string = `拥有：${owned?.val ?? 0}`;
    const picture = runePicture(this.viewData.data);
    if (picture) this.iconImg.setSpriteFrame(picture);
  }

  private initContent(): void {
    const { id, quality } = this.rune;
    this.contentNode.destroyChildren();
    const text = runeEffect(id, quality);
    // A rune without an effect text gets no section, and the column stays empty.
    if (text) addSection(this, this.contentPrefab, BaseTipItemNode).initFuwenDesc(text);
  }

  // What the player does

  private onUseItem(): void {
    this.inlay();
    // Closes whatever `inlay` decided, even if it gave just a notice or asked the player to
    // choose.
    this.close();
  }

  /** In place of the same rune, else into the next hole. If all are taken, the player chooses. */
  private inlay(): void {
    const { id, quality, relic } = this.rune;
    const manager = EquipmentManager.instance;
    // Asked before a hole is looked for, so a rune that the relic refuses never reaches the choice
    // of holes.
    if (!manager.isCanInlay(relic, id, quality)) return App.showTip('已镶嵌了同类型符文');
    const lower = manager.getLowerQualityFuwenIdx(relic, id, quality);
    // A lower rune found in hole 2 gives `[2, false]`: its hole is reused even when the relic is
    // full. Holes count from 1, as 0 is taken for none.
    const [hole, isFull] = lower ? [lower, false] : manager.getRelicNextFuwenHoleIdx(relic);
    // Fullness is tested before the hole, so a full relic leads to the choice and not to the
    // notice about a locked hole.
    if (isFull) App.EventManager.emitEvent(GameEvent.EQUIPMENT_FUWEN_INLAY_STATUS, id, quality);
    else if (hole) Equip9.sendFuWenTakeOn(id, quality, relic, hole);
    else App.showTip('孔位未解锁');
  }

  private onTakeOffItem(): void {
    const { fuwenHoleIdx = 0 } = this.viewData;
    // Without a hole from the opener there is nothing to name in the request, so nothing is sent
    // and the tip stays open.
    if (!fuwenHoleIdx) return;
    Equip9.sendFuWenTakeOff(this.rune.relic, fuwenHoleIdx);
    this.close();
  }
}
