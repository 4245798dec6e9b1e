import { gameProto } from '#proto';
import type { Actor } from '../accounts/Accounts';
import { tieTo } from './relations';

/** Whether a hero wants to hear nothing of another one, wherever that is. */
export const isBlocked = (reader: Actor, sender: Actor): boolean =>
  tieTo(reader, sender)?.relation === gameProto.SocialRelation.SOCIAL_BLANK;
