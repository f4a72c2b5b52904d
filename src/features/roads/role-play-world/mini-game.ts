import { createContext, use, type RefObject } from 'react';

import type { WatchdogAudioPlayerHandle } from '#/media/players/WatchdogAudioPlayer';
import type { Id } from '#/utils/id';

import type { useMusic } from './around/use-music';
import type { useCameraMiniGame } from './map/use-camera';
import type { World } from './read-world';
import type { CompletionCondition } from './records';
import type { useControlConversation } from './talk/use-control-conversation';

/** One run of a world, as its map, its talks and what lies around them share it. */
export interface MiniGame extends ReturnType<typeof useCameraMiniGame> {
  world: World;
  /** Of a cell, in points. */
  partHeight: number;
  conversation: ReturnType<typeof useControlConversation>;
  music: ReturnType<typeof useMusic>;
  /** Says the lines of the talks. */
  audioRef: RefObject<WatchdogAudioPlayerHandle | null>;
  /** The click of the world's buttons. */
  handlePlayBeep: () => void;
  /** The card of a quest that has been completed. */
  finish: { card?: CompletionCondition; show: (card?: CompletionCondition) => void };
  /** How to walk and to talk, until the learner has tapped the map. */
  guide: { isShown: boolean; show: () => void; hide: () => void };
  topicId: Id;
  /** A survey for whoever leaves. */
  typeformUrl?: string;
  /** Plays the world again from its start. */
  replay: () => void;
}

export const MiniGameContext = createContext<MiniGame | undefined>(undefined);

export const useMiniGame = () => use(MiniGameContext)!;
