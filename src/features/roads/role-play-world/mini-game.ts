import { createContext, use, type RefObject } from 'react';

import type { WatchdogAudioPlayerHandle } from '#/media/players/WatchdogAudioPlayer';
import type { Id } from '#/utils/id';

import type { useMusic } from './around/use-music';
import type { useCameraMiniGame } from './map/use-camera';
import type { World } from './read-world';
import type { CompletionCondition } from './records';
import type { useControlConversation } from './talk/use-control-conversation';

/** What the map, the talks, the cards and the buttons of a world share during one run. */
export interface MiniGame extends ReturnType<typeof useCameraMiniGame> {
  world: World;
  /** The side of a cell, in points. */
  partHeight: number;
  conversation: ReturnType<typeof useControlConversation>;
  music: ReturnType<typeof useMusic>;
  /** The audio player for the lines of the talks. */
  audioRef: RefObject<WatchdogAudioPlayerHandle | null>;
  /** Plays the click of the world's buttons. */
  handlePlayBeep: () => void;
  /** The card at the end of a quest. `show()` without a card closes it. */
  finish: { card?: CompletionCondition; show: (card?: CompletionCondition) => void };
  /** The hint that explains how to walk and to talk. It disappears when the learner first taps the map. */
  guide: { isShown: boolean; show: () => void; hide: () => void };
  topicId: Id;
  /** The address of a survey that opens when the learner leaves the world. */
  typeformUrl?: string;
  replay: () => void;
}

export const MiniGameContext = createContext<MiniGame | undefined>(undefined);

export const useMiniGame = () => use(MiniGameContext)!;
