import {
  CLUB_ACTIVITY,
  STATUS_PLAYING,
  type ClubActivity,
  type RoomInfo,
} from '../../../../src/features/club/club-base/records';
import type {
  ClubLearnTopic,
  ClubLearnWord,
} from '../../../../src/features/club/club-game/records';
import { topicCards } from './topics';
import { wordCards } from './words';

/** How long each phase of a game lasts, in seconds. */
export interface Lengths {
  pre_start: number;
  playing: number;
  pre_switch: number;
  talk: number;
}

export const LENGTHS: Lengths = { pre_start: 5, playing: 60, pre_switch: 5, talk: 180 };

/**
 * All cards of each activity, in the order for the next game: cards that have been played move to the end.
 */
export type Decks = Record<ClubActivity, (ClubLearnWord | ClubLearnTopic)[]>;

export const newDecks = (): Decks => ({ guessing_word: wordCards(), mini_talk: topicCards() });

type Phase = [status: NonNullable<RoomInfo['room_status']>, length: keyof Lengths];

/** Callbacks of a game's clock: each second, when the players swap roles, and at the end of the game. */
interface Clock {
  onTime: () => void;
  onSwitch: () => void;
  onEnd: () => void;
}

/**
 * One game: its cards, and the clock that leads through its phases. Journeys can change `lengths` to shorten
 * the current phase.
 */
export function openGame(activity: ClubActivity, lengths: Lengths, decks: Decks) {
  const { PRE_START, PLAYING, PRE_SWITCH } = STATUS_PLAYING;
  const isGuessing = activity === CLUB_ACTIVITY.GUESSING_WORD;
  const phases: Phase[] = isGuessing
    ? [
        [PRE_START, 'pre_start'],
        [PLAYING, 'playing'],
        [PRE_SWITCH, 'pre_switch'],
        [PLAYING, 'playing'],
      ]
    : [
        [PRE_START, 'pre_start'],
        [PLAYING, 'talk'],
      ];
  const allCards = decks[activity];
  let cards = allCards;
  let index = 0;
  let phase = 0;
  const length = () => lengths[phases[phase]![1]];
  let left = length();
  let timer: NodeJS.Timeout | undefined;
  let isOver = false;

  const statusNow = () => phases[phase]![0];

  function end() {
    if (isOver) return;
    isOver = true;
    clearInterval(timer);
    // The next game, in any room, continues with the cards that follow.
    const next = allCards.indexOf(cards[index]!) + (phase ? 1 : 0);
    decks[activity] = [...allCards.slice(next), ...allCards.slice(0, next)];
  }

  return {
    startAt: new Date().toISOString(),
    /** How many minutes each player has spoken. The app's score sheet shows the same number. */
    minutes: Math.floor(isGuessing ? lengths.playing / 30 : lengths.talk / 60),
    deck: () => ({ learn_data: cards, current_learn_index: index }),
    time: () => ({ room_status: statusNow(), time_remaining: left }),
    isOver: () => isOver,
    isPlaying: () => !isOver && statusNow() === PLAYING,

    /** Turns to the next card. Returns false after the last one. */
    turnOn: () => ++index < cards.length,
    turnTo(place: number) {
      if (cards[place]) index = place;
    },
    choose(topics: unknown[]) {
      const chosen = (allCards as ClubLearnTopic[]).filter(({ topic }) => topics.includes(topic));
      if (!chosen.length) return;
      cards = chosen;
      index = 0;
    },

    /** Starts the clock, unless it is running already. */
    run({ onTime, onSwitch, onEnd }: Clock) {
      if (timer || isOver) return;
      onTime();
      timer = setInterval(() => {
        left = Math.min(left - 1, length());
        if (left <= 0) {
          if (phase === phases.length - 1) {
            end();
            onEnd();
            return;
          }
          const isSwitch = statusNow() === PRE_SWITCH;
          phase++;
          left = length();
          if (isSwitch) onSwitch();
        }
        onTime();
      }, 1000);
    },
    end,
  };
}

export type Game = ReturnType<typeof openGame>;
