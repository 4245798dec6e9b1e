/*
 * Declares the red dots of the mounts as a tree: MOUNT_PAGE hangs under NAV, with one group for
 * the blessings and one for the upgrades. A dot names its parent, its check, the changes that
 * concern it and its places.
 */
import { CFG_HorseConfig, CFG_RideBless } from '../../../config/autoCFG/ConfigInterface';
import { FuncId } from '../../../config/newCfg/core/FuncId';
import { CFG_HorseConfigEx, CFG_RideBlessEx } from '../../../config/newCfg/growth/mounts';
import { dot, group, idAt, ifOpen, places, props } from '../../../manager/redPoint/describe';
import type { Feature } from '../../Feature';

/**
 * The check receives a place in a table, not an id, which is why the callers below translate it
 * with idAt first.
 */
const ready = (checkFunc: (place: number) => boolean) => ifOpen(FuncId.Mount, checkFunc);

/** Mounts. */
export const mount = {
  // biome-ignore format: a table
  dots: () => [
    group('MOUNT_PAGE', 'NAV'),
    group('MOUNT_BLESS_ALL', 'MOUNT_PAGE'),
    dot('MOUNT_BLESS', 'MOUNT_BLESS_ALL', ready((place) => CFG_RideBlessEx.checkRedPoint(idAt(CFG_RideBless, place))),
      ['ITEM_CHANGE', ...props('RideBlessLevel1', 'RideBlessLevel2', 'RideBlessLevel3', 'RideBlessLevel4')],
      places(CFG_RideBless)),
    group('MOUNT_UPGRADE', 'MOUNT_PAGE'),
    dot('MOUNT_UPGRADE1', 'MOUNT_UPGRADE', ready((place) => CFG_HorseConfigEx.checkRedPoint1(idAt(CFG_HorseConfig, place))),
      ['ITEM_CHANGE', 'MOUNT_DATA_CHANGE'], places(CFG_HorseConfig)),
    dot('MOUNT_UPGRADE2', 'MOUNT_UPGRADE', ready((place) => CFG_HorseConfigEx.checkRedPoint2(idAt(CFG_HorseConfig, place))),
      ['ITEM_CHANGE', 'MOUNT_DATA_CHANGE'], places(CFG_HorseConfig)),
  ],
} satisfies Feature;
