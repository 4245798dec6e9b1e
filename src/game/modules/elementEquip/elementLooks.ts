import { RedPointType } from '../../../manager/redPoint/RedPointType';
import { Bundles } from '../../utils/Bundles';

export const PICTURES = `${Bundles.ELEMENT_EQUIP}elementEquip`;

/** How the elements of this gear look, in its own order. Their numbers count from 1. The lights colour the warm lamp. */
export const ELEMENTS = [
  {
    name: '物理',
    icon: 'icon_yszl_yuansuleixing_001',
    backdrop: 'bg_yszl_big_001',
    light: 0xd8c4a0,
    dot: RedPointType.ELEMENT_EQUIP_PAGE_TYPE1,
  },
  {
    name: '冰霜',
    icon: 'icon_yszl_yuansuleixing_002',
    backdrop: 'bg_yszl_big_003',
    light: 0x55a8ff,
    dot: RedPointType.ELEMENT_EQUIP_PAGE_TYPE2,
  },
  {
    name: '火焰',
    icon: 'icon_yszl_yuansuleixing_003',
    backdrop: 'bg_yszl_big_004',
    light: 0xff8a4a,
    dot: RedPointType.ELEMENT_EQUIP_PAGE_TYPE3,
  },
  {
    name: '神圣',
    icon: 'icon_yszl_yuansuleixing_004',
    backdrop: 'bg_yszl_big_005',
    light: 0xffd860,
    dot: RedPointType.ELEMENT_EQUIP_PAGE_TYPE4,
  },
  {
    name: '黑暗',
    icon: 'icon_yszl_yuansuleixing_005',
    backdrop: 'bg_yszl_big_002',
    light: 0xa060ff,
    dot: RedPointType.ELEMENT_EQUIP_PAGE_TYPE5,
  },
] as const;

/** The powers that can be tempered: those of the elements, and the one that none of them has. */
export const POWERS = [
  {
    name: '物理之力',
    icon: 'icon_yszl_yuansucuilianleixing_001',
    color: 0xe2821e,
    dot: RedPointType.ELEMENT_EQUIP_REFINE_TYPE1,
  },
  {
    name: '冰霜之力',
    icon: 'icon_yszl_yuansucuilianleixing_002',
    color: 0x5392df,
    dot: RedPointType.ELEMENT_EQUIP_REFINE_TYPE2,
  },
  {
    name: '火焰之力',
    icon: 'icon_yszl_yuansucuilianleixing_003',
    color: 0xee5253,
    dot: RedPointType.ELEMENT_EQUIP_REFINE_TYPE3,
  },
  {
    name: '圣神之力',
    icon: 'icon_yszl_yuansucuilianleixing_004',
    color: 0xd8ba4c,
    dot: RedPointType.ELEMENT_EQUIP_REFINE_TYPE4,
  },
  {
    name: '黑暗之力',
    icon: 'icon_yszl_yuansucuilianleixing_005',
    color: 0xc35ed6,
    dot: RedPointType.ELEMENT_EQUIP_REFINE_TYPE5,
  },
  { name: '混沌之力', icon: 'icon_yszl_hundunzhili_001', color: null, dot: RedPointType.ELEMENT_EQUIP_REFINE_TYPE6 },
] as const;
