import {
  CLUB_ACTIVITY,
  STATUS_PLAYING,
  type ClubActivity,
  type RoomInfo,
} from '../../../../src/features/club/club-base/records';
import type { ClubLearnTopic } from '../../../../src/features/club/club-game/records';
import { topicCards } from './topics';
import { wordCards } from './words';

/** Seconds. */
export interface Lengths {
  pre_start: number;
  playing: number;
  pre_switch: number;
  talk: number;
}

export const LENGTHS: Lengths = { pre_start: 5, playing: 60, pre_switch: 5, talk: 180 };

type Phase = [NonNullable<RoomInfo['room_status']>, number];

/** What the clock tells: each second what is left of the phase, and when the players change places. */
interface Clock {
  onTime: () => void;
  onSwitch: () => void;
  onEnd: () => void;
}

/** One game: its cards, and the clock that leads through it. */
export function openGame(activity: ClubActivity, lengths: Lengths) {
  const { PRE_START, PLAYING, PRE_SWITCH } = STATUS_PLAYING;
  const isGuessing = activity === CLUB_ACTIVITY.GUESSING_WORD;
  const phases: Phase[] = isGuessing
    ? [
        [PRE_START, lengths.pre_start],
        [PLAYING, lengths.playing],
        [PRE_SWITCH, lengths.pre_switch],
        [PLAYING, lengths.playing],
      ]
    : [
        [PRE_START, lengths.pre_start],
        [PLAYING, lengths.talk],
      ];
  const allCards = isGuessing ? wordCards() : topicCards();
  let cards = allCards;
  let index = 0;
  let phase = 0;
  let left = phases[0]![1];
  let timer: NodeJS.Timeout | undefined;
  let isOver = false;

  function end() {
    isOver = true;
    clearInterval(timer);
  }

  return {
    startAt: new Date().toISOString(),
    /** Minutes that each of the two has spoken. */
    minutes: isGuessing ? lengths.playing / 30 : lengths.talk / 60,
    deck: () => ({ learn_data: cards, current_learn_index: index }),
    time: () => ({ room_status: phases[phase]![0], time_remaining: left }),
    isPlaying: () => !isOver && !!timer && phases[phase]![0] === PLAYING,

    turnTo(place: number) {
      if (place >= 0 && place <= cards.length) index = place;
    },
    next: () => ++index,
    isUsedUp: () => index >= cards.length,
    choose(topics: unknown[]) {
      cards = (allCards as ClubLearnTopic[]).filter(({ topic }) => topics.includes(topic));
      index = 0;
    },

    /** However often it is asked to. */
    run({ onTime, onSwitch, onEnd }: Clock) {
      if (timer || isOver) return;
      onTime();
      timer = setInterval(() => {
        left--;
        if (left <= 0) {
          if (phase === phases.length - 1) {
            end();
            onEnd();
            return;
          }
          if (phases[phase]![0] === PRE_SWITCH) onSwitch();
          phase++;
          left = phases[phase]![1];
        }
        onTime();
      }, 1000);
    },
    end,
  };
}

export type Game = ReturnType<typeof openGame>;
