import { App } from '../../../../App';
import { CFG_Item } from '../../../../config/newCfg/items/CFG_Item';
import type { Label } from '../../../../engine/components/Label';
import type { Component, ComponentClass } from '../../../../engine/node/Component';
import type { Node } from '../../../../engine/node/Node';
import { instantiate, type Prefab } from '../../../../engine/prefab/prefab';
import { UIButton } from '../../../component/buttons/UIButton';
import type { ResSprite } from '../../../component/pictures/ResSprite';
import type { QualityLabel } from '../../../component/texts/QualityLabel';
import { Chat7 } from '../../../net/protocol/Chat7';
import type { VoItemData } from '../../bag/model/VoItemData';
import { showHeadGrade } from '../../commonComp/cells/showItem';
import type { TipColumn } from '../../commonComp/notices/settleTip';
import { showElement } from '../../commonComp/skills/skillPictures';
import type { EquipmentData } from '../model/EquipmentData';
import { gradeText, kindText } from '../model/pieceTexts';
import type { EquipmentItem } from './EquipmentItem';

const WORLD_CHANNEL = 0;

/** A new section at the end of a tip. */
export const addSection = <Section extends Component>(
  { contentNode }: TipColumn,
  prefab: Prefab,
  section: ComponentClass<Section>,
): Section => contentNode.addChild(instantiate(prefab)).getComponent(section)!;

/** The head of a tip: name, grade and kind on the ground of the grade. */
export interface TipHead {
  readonly qualityLab: Label;
  readonly labQuality: QualityLabel;
  readonly labWeaponType: Label;
  readonly qualityBg: ResSprite;
  /** Damage type. */
  readonly iconSpr: ResSprite;
}

export function showHead(head: TipHead, item: VoItemData, name: string, grade: number): void {
  head.qualityLab.string = name;
  head.labQuality.setName(gradeText(item, grade), grade);
  head.labWeaponType.string = kindText(item);
  showHeadGrade(head.qualityBg, grade);
  showDamageType(head.iconSpr, item);
}

export function showDamageType(sprite: ResSprite, { itemConfigId }: VoItemData): void {
  const type = CFG_Item.getOrNull(itemConfigId)?.attsType ?? 0;
  sprite.node.active = type > 0;
  if (type > 0) showElement(sprite, type);
}

/** Testers get what they tap. Whether a server obeys is its own affair. */
const command = (text: string): void => Chat7.sendChatMessage(WORLD_CHANNEL, text);

export function commandOnTap(node: Node, text: string): void {
  if (!App.isTest) return;
  const button = node.getComponent(UIButton) ?? node.addComponent(UIButton);
  button.setOnClick(() => command(text));
}

/** The piece in the head of its own tip: a tap tells nothing new. */
export function showPiece(cell: EquipmentItem, piece: EquipmentData): void {
  cell.setData(piece, App.isTest);
  if (App.isTest) cell.setSelectCallBack(() => command(`@additem ${piece.id} 1`));
}

/** The testers' command for more of an item or a currency. */
export const commandFor = (item: VoItemData): string =>
  item.id > 0 ? `@additem ${item.id} 999` : `@set ${item.type} ${item.getOwnCount() + 1_000_000}`;
