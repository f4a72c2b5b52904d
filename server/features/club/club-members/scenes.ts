import {
  CLUB_ACTIVITY,
  ROLE,
  STATUS_PLAYING,
  type ClubRoomUser,
  type RoomInfo,
} from '../../../../src/features/club/club-base/records';
import type {
  ClubLearnTopic,
  ClubLearnWord,
} from '../../../../src/features/club/club-game/records';
import { talkCards } from '../club-game/topics';
import { guessedWords } from '../club-game/words';
import type { Utterance } from './hearing';
import { SENTENCES } from './sentences';

/**
 * What a member played by the server can do in a scene. When the scene is cut off, `pause`, `say`, `heard`,
 * `hearOut` and `ask` reject.
 */
export interface Actor {
  id: number;
  /** Whether this member is the first player, who describes the words or leads the talk. */
  isFirst: boolean;
  /** Whether the server plays the partner, too. */
  isAmongMembers: boolean;
  info(): RoomInfo;
  pause(milliseconds: number): Promise<void>;
  say(text: string): Promise<void>;
  /** Says hello, unless the partner has been greeted before. */
  greet(): Promise<void>;
  /** What the partner says from now on. */
  heard(): AsyncIterable<Utterance>;
  /**
   * Waits up to this many milliseconds for the partner to say something, and then until they have finished.
   */
  hearOut(milliseconds: number): Promise<Utterance | undefined>;
  /**
   * Says the text, and returns which of the sentences the partner says in reply. The partner may reply
   * before the text ends, or up to `milliseconds` after it. `due` is the sentence that is expected.
   */
  ask(
    text: string,
    sentences: readonly string[],
    due: string,
    milliseconds: number,
  ): Promise<string | undefined>;
  /** Sends a message to the room, as the app does when a learner presses a button. */
  press(to: string, body?: object): void;
  giveHearts(): void;
}

/** All times are in milliseconds. */
const READY_AFTER = 3000;
const THINKING = 1500;
/**
 * The pause before a member describes the next word, because the app still shows the previous word for 2 s.
 */
const NEXT_WORD = 2200;
const NEXT_CLUE = 5000;
const GIVEN_UP = 10_000;
/** How long a member waits for an answer in a talk. */
const PATIENCE = 20_000;
const INVITES_AFTER = 10_000;

const AGAIN = 'Can you say that again, please?';

/** What a partner may say without getting a reply. */
const REMARKS = [...Object.values(SENTENCES), 'Hello.', 'Yes.', 'Very good!', 'That is right.'];

const clues = new Map(
  guessedWords.flatMap((card) => card.clues.map((clue) => [clue, card.word] as const)),
);
/**
 * What a partner may say to guess a word, and the word that it means. All words have the same forms: if one
 * had more, speech recognition would mistake other words for it.
 */
const guesses = new Map(
  guessedWords.flatMap(({ word }) => {
    const thing = `${/^[aeiou]/.test(word) ? 'an' : 'a'} ${word}`;
    const forms = [word, `It is ${thing}.`, `Is it ${thing}?`, `I think it is ${thing}.`];
    return forms.map((text) => [text, word] as const);
  }),
);

const cardOf = ({ learn_data, current_learn_index = 0 }: RoomInfo) =>
  learn_data?.[current_learn_index] as (ClubLearnWord & ClubLearnTopic) | undefined;

const wordOf = (info: RoomInfo) => guessedWords.find(({ word }) => word === cardOf(info)?.word);

/** What a member does in each situation. */
export const scenes = {
  async choose({ pause, press }: Actor) {
    await pause(READY_AFTER);
    press(`activity/${CLUB_ACTIVITY.GUESSING_WORD}`);
  },

  async getReady({ id, pause, press }: Actor) {
    await pause(READY_AFTER);
    press(`ready/${id}`);
  },

  async begin({ pause, press }: Actor) {
    await pause(THINKING);
    press('start');
  },

  /**
   * Played during the countdowns of a game. The second player asks the server for the cards and starts the
   * clock, as the app does for a learner.
   */
  async open({ info, isFirst, press, greet }: Actor) {
    const { activity } = info();
    if (!isFirst) {
      press('data', { activity, level: 'A1', question_index: null });
      press(`time/${activity}`);
    }
    await greet();
  },

  async describe({ info, greet, pause, ask, press }: Actor) {
    const card = wordOf(info());
    if (!card) return;
    await greet();
    await pause(NEXT_WORD);
    const sentences = [...guesses.keys(), SENTENCES.anotherClue, AGAIN];
    for (let place = 0; place < card.clues.length;) {
      const isLast = place === card.clues.length - 1;
      const patience = isLast ? GIVEN_UP : NEXT_CLUE;
      const said = await ask(card.clues[place]!, sentences, card.word, patience);
      if (said && guesses.get(said) === card.word) {
        press('correct');
        return;
      }
      if (said !== AGAIN) place++;
    }
    press('skip');
  },

  async guess({ info, greet, heard, say }: Actor) {
    await greet();
    for await (const utterance of heard()) {
      const due = wordOf(info())?.clues[0];
      const said = await utterance.recognise([...clues.keys(), ...REMARKS], due);
      const word = clues.get(said ?? '');
      if (word) await say(word);
      else if (!said) await say(SENTENCES.anotherClue);
    }
  },

  async talk({ isFirst, isAmongMembers, info, greet, hearOut, heard, say, press }: Actor) {
    const card = cardOf(info());
    const points = talkCards.find(({ content }) => content === card?.topic_content)?.points ?? [];
    const answers = new Map(points.map(({ questions, answer }) => [questions[0]!, answer]));
    const sentences = [...answers.keys(), ...REMARKS];
    await greet();
    // When two members talk with each other, only the first player asks questions.
    if (isFirst || !isAmongMembers) {
      for (const [question, answer] of answers) {
        await say(question);
        const said = await (await hearOut(PATIENCE))?.recognise(sentences, question);
        await say(isAmongMembers ? SENTENCES.agreement : (answers.get(said ?? '') ?? answer));
      }
      await say(SENTENCES.nextTopic);
      const { learn_data = [], current_learn_index = 0 } = info();
      if (isFirst) press(`data/index/${(current_learn_index + 1) % learn_data.length}`);
    }
    for await (const utterance of heard()) {
      const said = await utterance.recognise(sentences);
      const answer = said ? answers.get(said) : SENTENCES.agreement;
      if (answer) await say(answer);
    }
  },

  async part({ id, pause, giveHearts, press }: Actor) {
    await pause(THINKING);
    giveHearts();
    await pause(INVITES_AFTER - THINKING);
    press(`continue/${id}`);
  },

  async accept({ pause, giveHearts, press }: Actor) {
    await pause(THINKING);
    giveHearts();
    press('restart');
  },
} satisfies Record<string, (actor: Actor) => Promise<void>>;

/** Which scene a player has to play. Undefined if there is nothing to do. */
export function sceneFor(
  info: RoomInfo,
  own: ClubRoomUser,
  partner: ClubRoomUser,
  isOver: boolean,
): keyof typeof scenes | undefined {
  const isDescriber = own.role === ROLE.owner1;
  if (isOver) return partner.is_continue ? 'accept' : 'part';
  if (!info.activity) return isDescriber ? 'choose' : undefined;
  if (!info.start_at) {
    if (isDescriber) return partner.is_ready ? 'begin' : undefined;
    return own.is_ready ? undefined : 'getReady';
  }
  if (info.room_status !== STATUS_PLAYING.PLAYING) return 'open';
  if (info.activity === CLUB_ACTIVITY.MINI_TALK) return 'talk';
  return isDescriber ? 'describe' : 'guess';
}

/** The id of the card that a scene is about. When it changes, the scene starts again. */
export const cardIn = (scene: keyof typeof scenes, info: RoomInfo) =>
  scene === 'describe' || scene === 'talk' ? cardOf(info)?.id : undefined;
