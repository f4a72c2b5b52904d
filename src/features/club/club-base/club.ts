import { createContext, use } from 'react';

import { clubEnv } from '#/services/club-env';

import type { AppLearner } from './learner';
import type { DetailUserClub } from './records';

interface Club {
  userInfoFromApp: AppLearner;
  /** The learner's club user. Absent until the server has sent it. */
  user?: DetailUserClub;
  /**
   * Calls `act` as soon as the club user is known, unless the learner has left the screen by then. Shows an
   * error if the club user can't be loaded.
   */
  whenKnown: (act: (user: DetailUserClub) => void) => void;
  /**
   * Whether `whenKnown` is waiting for the club user. The lobby shows a loader meanwhile, but can still be
   * left.
   */
  isAwaited?: boolean;
  /** Loads the learner's club user, and opens the chat connection. */
  enter: () => void;
  /** Closes the chat connection, because the learner has gone to a screen outside the club. */
  leave: () => void;
  unread: number;
  countUnread: () => void;
  /** Whether the learner is new to the club and is being shown around. */
  isShowGuide: boolean;
  setShowGuide: (isShowGuide: boolean) => void;
}

/** What the club's screens share. Windows render outside of this context, so pass them what they need. */
export const JitsiContext = createContext<Club | null>(null);

export function useClub() {
  const club = use(JitsiContext);
  if (!club) throw new Error('This belongs into the club.');
  return club;
}

/**
 * Whether the learner has signed in. A guest may look around, and is asked to sign up for everything else.
 */
export const isMember = () => !!clubEnv.globalVariant?.accessToken;
