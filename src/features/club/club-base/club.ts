import { createContext, use } from 'react';

import { clubEnv } from '#/services/club-env';

import type { AppLearner } from './learner';
import type { DetailUserClub } from './records';

interface Club {
  userInfoFromApp: AppLearner;
  /** The same as the club knows them; absent until it has said so. */
  user?: DetailUserClub;
  /**
   * For what is done as a club user: it waits until that is known. If it can't be found out, the
   * learner is told instead.
   */
  whenKnown: (act: (user: DetailUserClub) => void) => void;
  /** Something waits in `whenKnown`. The lobby shows it, and keeps its way out. */
  isAwaited?: boolean;
  /** Asks who the learner is here, and opens the line for messages. */
  enter: () => void;
  /** Closes that line: the learner has gone to a screen outside the club. */
  leave: () => void;
  unread: number;
  countUnread: () => void;
  /** The newcomer is still to be shown around. */
  isShowGuide: boolean;
  setShowGuide: (isShowGuide: boolean) => void;
}

/** What the club's screens share. Windows are drawn outside it: hand them what they need. */
export const JitsiContext = createContext<Club | null>(null);

export function useClub() {
  const club = use(JitsiContext);
  if (!club) throw new Error('This belongs into the club.');
  return club;
}

/** A guest may look around. What needs an account offers them to sign up. */
export const isMember = () => !!clubEnv.globalVariant?.accessToken;
