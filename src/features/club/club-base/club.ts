import { createContext, use } from 'react';

import { clubEnv } from '#/services/club-env';

import type { AppLearner } from './learner';
import type { DetailUserClub } from './records';

interface Club {
  userInfoFromApp: AppLearner;
  /** The learner's profile in the club. Absent until it has loaded. */
  user?: DetailUserClub;
  /**
   * Calls `act` as soon as `user` has loaded, unless the learner has left the screen by then. Shows an error
   * if `user` can't be loaded.
   */
  whenKnown: (act: (user: DetailUserClub) => void) => void;
  /** Whether `whenKnown` is still waiting for `user`. The lobby shows a loader meanwhile. */
  isAwaited?: boolean;
  /** Loads the learner's club profile, and opens the chat connection. */
  enter: () => void;
  /** Closes the chat connection. Called when the learner goes to another part of the app. */
  leave: () => void;
  unread: number;
  countUnread: () => void;
  /** Whether the learner is new to the club and is being shown around. */
  isShowGuide: boolean;
  setShowGuide: (isShowGuide: boolean) => void;
}

/**
 * What the club's screens share. The content of a window renders outside of this context, so pass it what it
 * needs as props.
 */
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
