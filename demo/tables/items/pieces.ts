import { gameProto } from '#proto';
import type { RowOf } from '../../../src/config/autoCFG/ConfigTables';
import { skillBook } from '../fight/skills';
import { Prop } from '../words';
import { plainItem } from './things';

const { ItemType } = gameProto.enum_def;

// Fragments are counted as properties of the player. Each has an item that stands for it.

export interface Piece {
  readonly property: number;
  readonly keyCol: string;
  readonly item: number;
  readonly name: string;
}

/** The fragments of a run of things. `first` is the property of the first, whose item has the number `items`. */
const piecesOf = (keyCol: string, first: number, items: number, names: readonly string[]): readonly Piece[] =>
  names.map((name, i) => ({
    property: first + i,
    keyCol: `${keyCol}${i + 1}`,
    item: items + i,
    name: `${name}碎片`,
  }));

export const COLLECTIBLES = [
  ...['旧怀表', '铜罗盘', '八音盒'],
  ...['会笑的面具', '水晶球', '魔法竖琴'],
  ...['老船长的号角', '漂流瓶', '珊瑚王冠'],
  ...['龙蛋化石', '凤凰尾羽', '月光瓷瓶'],
  ...['第一盏灯', '星图', '没写完的日记'],
] as const;
export const ARTIFACTS = [
  ...['守塔灯', '航海日志', '归家铃'],
  ...['远航罗盘', '海风竖琴', '船长号角'],
  ...['星夜面具', '观星镜', '流星权杖'],
  ...['森林圣杯', '橡果瓷瓶', '晨露之镜'],
  ...['龙王宝珠', '鸟羽面具', '旅人王冠'],
] as const;

/** Five of each quality, from the fourth on. */
export const artifactQuality = (i: number): number => 4 + Math.floor(i / 5);

export const skillPieces = piecesOf(
  'SkillPiece',
  Prop.SkillPiece1,
  3501,
  skillBook.map(({ name }) => name),
);
export const collectionPieces = piecesOf('CollectionPiece', Prop.CollectionPiece1, 3601, COLLECTIBLES);
export const artifactPieces = piecesOf('ArtifactPiece', Prop.ArtifactPiece1, 3701, ARTIFACTS);
export const pieces = [...skillPieces, ...collectionPieces, ...artifactPieces];

const rowsOf = (list: readonly Piece[], icon: (place: number) => string, desc: string): RowOf<'CFG_Item_Int'>[] =>
  list.map(({ item, name }, i) => ({
    ...plainItem,
    id: item,
    name,
    icon: `fragments/${icon(i)}`,
    showColor: 4,
    desc,
  }));

export const pieceItems = [
  ...rowsOf(skillPieces, (place) => skillBook[place]!.icon, '同名技能升星所需。'),
  ...rowsOf(collectionPieces, (place) => `collection_${place + 1}`, '拼起来，看看是什么。'),
  ...rowsOf(artifactPieces, (place) => `artifact_${place + 1}`, '神器的一角，还在微微发热。').map((row, i) => ({
    ...row,
    type: ItemType.itArtifact,
    showColor: artifactQuality(i),
  })),
];
