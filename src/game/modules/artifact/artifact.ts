/*
 * Describes the artifacts to the rest of the game as plain data: a condition on how many the
 * player owns, and a tree of red dots. Groups only tie dots to a parent, while each dot brings a
 * check of its own and the names of the events that concern it. A check that starts to depend on
 * other data needs the matching event in its list, or its dot goes stale.
 */
import { gameProto } from '#proto';
import { CFG_ArtifactItemsEx } from '../../../config/newCfg/growth/CFG_ArtifactItemsEx';
import { CFG_ElixirEx } from '../../../config/newCfg/growth/CFG_ElixirEx';
import { count, dot, group, props } from '../../../manager/redPoint/describe';
import type { Feature } from '../../Feature';
import { allOwned } from './model/artifacts';

/** Of the trainings. */
const ARTIFACTS = 3;
/**
 * The key of the condition below. A value of 3 is met by 3 owned artifacts or more, whatever their
 * stars.
 */
const { emAC_ArtifactCnt } = gameProto.enum_def.ActorCondition;

/** Artifacts. */
export const artifact = {
  conditions: { met: { [emAC_ArtifactCnt]: ({ value }) => allOwned().length >= value } },
  // biome-ignore format: a table
  dots: () => [
    group('ARTIFACT_MAIN', 'NAV'),
    group('ARTIFACT_PAGE1', 'ARTIFACT_MAIN'),
    dot('ARTIFACT_UPGRADE', 'ARTIFACT_PAGE1', (way) => CFG_ArtifactItemsEx.checkRedPoint(way),
      ['ITEM_CHANGE', 'ARTIFACT_FRAGMENT_CHANGE', 'ARTIFACT_LIST_CHANGE'], count(3)),
    group('ARTIFACT_BLESS_ALL', 'ARTIFACT_PAGE1'),
    dot('ARTIFACT_BLESS', 'ARTIFACT_BLESS_ALL', (place) => CFG_ElixirEx.checkRedPointByTypeAndId(ARTIFACTS, place),
      ['ITEM_CHANGE', ...props('ArtifactBlessLevel1', 'ArtifactBlessLevel2', 'ArtifactBlessLevel3',
        'ArtifactBlessLevel4')], count(4)),
    dot('ARTIFACT_PAGE3', 'ARTIFACT_MAIN', () => CFG_ArtifactItemsEx.checkFightTotalRedPoint(),
      ['ARTIFACT_LIST_CHANGE', 'CREATE_ROLE_SUCCESS', ...props('ArtifactGrid3', 'ArtifactGrid2', 'ArtifactGrid1')]),
    dot('ARTIFACT_PAGE4', 'ARTIFACT_MAIN', () => CFG_ArtifactItemsEx.checkArtifactDrawRedPoint(),
      ['ITEM_CHANGE', 'AD_DATA_CHANGE']),
  ],
} satisfies Feature;
