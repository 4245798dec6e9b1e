/*
 * Cuts a flat list of pieces into groups, sends them for the bag's kind, then empties that bag's
 * selection and announces it.
 */
import { gameProto } from '#proto';
import { App } from '../../../../App';
import { GameEvent } from '../../../../config/GameEvent';
import { Bag10 } from '../../../net/protocol/Bag10';
import { Int64Utils } from '../../../utils/Int64Utils';
import type { VoItemData } from '../../bag/model/VoItemData';
import { BaoshiMgr } from './BaoshiMgr';

/** Composes pieces in their order, each few of them into one. What the player had picked is free again. */
export function sendCompose(bag: number, pieces: readonly VoItemData[]): void {
  const needed = BaoshiMgr.composeCount(bag);
  const series = pieces.flatMap((piece) => Int64Utils.parseStruct(piece.series) ?? []);
  // Six gems at three apiece give two groups, series 0 to 2 and 3 to 5. A remainder is left out,
  // since the length is truncated.
  const list = Array.from(
    { length: pieces.length / needed },
    (_, i) => new gameProto.diamond_compose_data({ series: series.slice(i * needed, (i + 1) * needed) }),
  );
  if (bag === gameProto.enum_def.BagType.enBag_Diamond) Bag10.sendComposeBaoshi(list);
  else Bag10.sendComposeChessboard(list);
  // Emptied in place before the event, so listeners read an empty selection.
  BaoshiMgr.instance.selected(bag).length = 0;
  App.EventManager.emit(GameEvent.BAOSHI_SELECT_CHANGE);
}
