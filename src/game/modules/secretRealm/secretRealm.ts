import { gameProto } from '#proto';
import { CFG_WonderlandLevel } from '../../../config/autoCFG/ConfigInterface';
import { data, dot, group, places, props } from '../../../manager/redPoint/describe';
import type { Feature } from '../../Feature';
import { hasIdleGains, hasUnseenAdverts } from './model/waiting';

declare module '../../../neighbours' {
  interface Neighbours {
    /** Plays the secret realm while the player looks on. */
    SecretRealmAutoExecuteController: { readonly isRunning: boolean; stopAutoExecute(): void };
  }
}

const { ADT_AbyssRecord } = gameProto.enum_def.ActorDataType;

const newcomer = { isRunning: false, stopAutoExecute: () => {} };

/** Runs that the hero can play by himself, also while the player is away. */
export const secretRealm = {
  isPlot: true,
  managers: { SecretRealmAutoExecuteController: () => newcomer },
  // biome-ignore format: a table
  dots: () => [
    group('SECRET_REALM_SYSTEM', 'NAV'),
    dot('SECRET_REALM_PAGE', 'SECRET_REALM_SYSTEM', () => false, [data(ADT_AbyssRecord)], places(CFG_WonderlandLevel)),
    dot('ABYSS_IDLE', 'SECRET_REALM_SYSTEM', hasIdleGains, ['CREATE_ROLE_SUCCESS', ...props('hangUpFinishCount')]),
    // Until there is a window that notes its key, there is nothing to see.
    dot('ABYSS_FUBEN_ADS', 'SECRET_REALM_SYSTEM', () => hasUnseenAdverts(null),
      ['CREATE_ROLE_SUCCESS', 'ABYSS_FUBEN_ADS_CLICK', ...props('EmblemLevel'), 'AD_DATA_CHANGE']),
  ],
} satisfies Feature;
