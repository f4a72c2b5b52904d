import { isInPlace } from '#/components/sentences/in-place';
import type { DueEvent } from '#/hooks/due-event';
import { answerText } from '#/utils/answers';
import { shuffle } from '#/utils/lists';
import { asTyped } from '#/utils/texts';

import type { Choice, ListenQuestion, MixListenData, Reaction } from '../records';
import { countBlanks, fillBlanks, isAnswerable, voicesOf } from './questions';

interface Said extends Reaction {
  isUser: boolean;
}

/** A question in the chat. If the tutor asks it again, another row is added. */
export interface Asked {
  question: ListenQuestion;
  /** The words that the learner has put into the blanks, in the order of the blanks. */
  chosen: readonly string[];
  /** With "checked", the blanks show which words are right. With "solved", the whole sentence is shown. */
  result?: 'checked' | 'solved';
}

export type Row = { id: number } & (Said | Asked);

interface Attempt {
  text: string;
  /** Whether the answer is right. Undefined while the server is judging a spoken answer. */
  isRight?: boolean;
  /** The card that the learner has pressed. */
  card?: Choice;
}

export interface Exercise {
  questions: readonly ListenQuestion[];
  /** The index of the current question. */
  at: number;
  /** The number of wrong answers to the current question. */
  misses: number;
  /** The messages of the chat, the oldest first. */
  rows: readonly Row[];
  phase:
    /** The learner hears the sentence that the question is about. */
    | 'introducing'
    | 'asking'
    | 'answering'
    /** The pressed card shows whether it is right. */
    | 'marking'
    /** The text of the pressed card has been added to the chat. */
    | 'chosen'
    /** The server is judging a spoken answer. */
    | 'checking'
    | 'reacting'
    | 'over';
  /** The voice to play now. Each time it is a new object, so that the same voice can play again. */
  voice?: { audio: string };
  due?: DueEvent<ExerciseEvent>;
  isHintShown: boolean;
  attempt?: Attempt;
  /**
   * The answer to the question that has just ended, to be saved. It is a new object each time, so that it is
   * saved even if it equals the answer to the question before.
   */
  kept?: { text: string };
  reactions: Record<'right' | 'wrong' | 'lastWrong', readonly Reaction[]>;
}

export type ExerciseEvent =
  /** A voice or a delay has ended. */
  | 'next'
  | 'removeWord'
  | 'checkWords'
  | 'toggleHint'
  /** The learner skips the question, because they can't be heard. No answer is saved for it. */
  | 'pass'
  /** A spoken answer couldn't be judged. */
  | 'unjudged'
  /** A word has been put into the blank with this index. */
  | { type: 'addWord'; word: string; blank: number }
  | { type: 'choose'; card: Choice }
  | { type: 'typed'; text: string }
  | { type: 'said'; text: string }
  | { type: 'judged'; isRight: boolean };

/** The number of wrong answers after which the learner has one last try. */
const LAST_TRY = 2;

/**
 * How long a pressed card shows whether it is right, and how long the tutor then takes to react, in
 * milliseconds.
 */
const CARD_MARKED_FOR = 500;
const FROM_ANSWER_TO_REACTION = 1000;
/** How long a reaction without a voice is shown, in milliseconds. */
const SILENT_REACTION = 1000;

const add = (exercise: Exercise, row: Said | Asked): Exercise => ({
  ...exercise,
  rows: [...exercise.rows, { ...row, id: exercise.rows.length }],
});

export const isAsked = (row: Row): row is Asked & { id: number } => 'question' in row;

/** The row of the question that was asked last. */
export const currentRow = ({ rows }: Exercise) => rows.findLast(isAsked);

function change(exercise: Exercise, changes: Partial<Asked>): Exercise {
  const current = currentRow(exercise);
  const rows = exercise.rows.map((row) => (row === current ? { ...current, ...changes } : row));
  return { ...exercise, rows };
}

const wait = (exercise: Exercise, after: number): Exercise => ({
  ...exercise,
  voice: undefined,
  due: { event: 'next', after },
});

/**
 * Plays a voice, after which the exercise continues. Without a voice, it continues after `silence`
 * milliseconds.
 */
const speak = (exercise: Exercise, audio?: string, silence = 0): Exercise =>
  audio ? { ...exercise, voice: { audio }, due: undefined } : wait(exercise, silence);

function pose(exercise: Exercise, question: ListenQuestion) {
  const asked = add(exercise, { question, chosen: [] });
  return speak({ ...asked, phase: 'asking' }, voicesOf(question).own);
}

function ask(exercise: Exercise): Exercise {
  const question = exercise.questions[exercise.at];
  if (!question) return { ...exercise, phase: 'over', voice: undefined, due: undefined };
  const { sentence } = voicesOf(question);
  if (!sentence) return pose(exercise, question);
  const introduced = add(exercise, { isUser: false, text: '', audio: sentence });
  return speak({ ...introduced, phase: 'introducing' }, sentence);
}

/** Adds the learner's answer to the chat, in place of the hint. */
const answer = (exercise: Exercise, text: string): Exercise => ({
  ...add(exercise, { isUser: true, text }),
  isHintShown: false,
});

function react(exercise: Exercise, attempt: Attempt): Exercise {
  const { misses, reactions } = exercise;
  const wrong = misses === LAST_TRY ? 'lastWrong' : 'wrong';
  const kind = attempt.isRight ? 'right' : wrong;
  // The reactions are in random order. A used one moves to the end of its list, so that it is only repeated
  // after all the others.
  const [reaction, ...others] = reactions[kind];
  const { text = '', audio } = reaction ?? { text: attempt.isRight ? 'Correct!' : 'Incorrect' };
  const reacting: Exercise = {
    ...add(exercise, { isUser: false, text, audio }),
    phase: 'reacting',
    attempt,
    reactions: reaction ? { ...reactions, [kind]: [...others, reaction] } : reactions,
  };
  return speak(reacting, audio, SILENT_REACTION);
}

function goOn({ attempt, ...exercise }: Exercise): Exercise {
  const { misses, at } = exercise;
  const { text, isRight } = attempt!;
  if (!isRight && misses < LAST_TRY) return ask({ ...exercise, misses: misses + 1 });
  const ended = isRight ? exercise : change(exercise, { result: 'solved' });
  return ask({ ...ended, at: at + 1, misses: 0, kept: { text } });
}

function next(exercise: Exercise): Exercise {
  const { phase, questions, at, attempt } = exercise;
  switch (phase) {
    case 'introducing':
      return pose(exercise, questions[at]!);
    case 'asking':
      return { ...exercise, phase: 'answering', voice: undefined, due: undefined };
    case 'marking':
      return wait({ ...answer(exercise, attempt!.text), phase: 'chosen' }, FROM_ANSWER_TO_REACTION);
    case 'chosen':
      return react(exercise, attempt!);
    case 'reacting':
      return goOn(exercise);
    default:
      return exercise;
  }
}

function checkWords(exercise: Exercise): Exercise {
  const { question, chosen } = currentRow(exercise)!;
  if (question.type !== 'MIX_LISTEN_FILL_CHOOSING') return exercise;
  const { data } = question;
  if (chosen.length < countBlanks(data)) return exercise;
  const text = fillBlanks(data, (blank) => chosen[blank]!);
  const isRight = chosen.every((word, blank) => isInPlace(word, blank, data.words ?? []));
  return react(change(exercise, { result: 'checked' }), { text, isRight });
}

/** Handles the learner's input while a question waits for their answer. */
function takeAnswer(exercise: Exercise, event: ExerciseEvent): Exercise {
  const { question, chosen } = currentRow(exercise)!;
  if (event === 'removeWord') return change(exercise, { chosen: chosen.slice(0, -1) });
  if (event === 'checkWords') return checkWords(exercise);
  if (event === 'toggleHint') return { ...exercise, isHintShown: !exercise.isHintShown };
  if (event === 'pass') {
    return ask({ ...exercise, at: exercise.at + 1, misses: 0, isHintShown: false });
  }
  if (typeof event === 'string') return exercise;

  switch (event.type) {
    case 'addWord':
      // If a word is pressed twice before the next render, both presses are for the same blank.
      if (event.blank !== chosen.length) return exercise;
      return change(exercise, { chosen: [...chosen, event.word] });
    case 'choose': {
      const { card } = event;
      const attempt = { text: card.text ?? '', isRight: !!card.is_true_answer, card };
      return wait({ ...exercise, phase: 'marking', attempt }, CARD_MARKED_FOR);
    }
    case 'typed': {
      const { text } = event;
      if (question.type !== 'MIX_LISTEN_FILL_TYPING' || !text.trim()) return exercise;
      const isRight = asTyped(answerText(text)) === asTyped(answerText(question.data.answer));
      return react(answer(exercise, text), { text, isRight });
    }
    case 'said':
      return { ...answer(exercise, event.text), phase: 'checking', attempt: { text: event.text } };
    default:
      return exercise;
  }
}

/**
 * The reducer of the listening exercise. The tutor asks one question after another, and reacts to each
 * answer. The learner has three tries at a question.
 */
export function runExercise(exercise: Exercise, event: ExerciseEvent): Exercise {
  const { phase, attempt } = exercise;
  if (event === 'next') return next(exercise);
  if (phase === 'answering') return takeAnswer(exercise, event);
  if (phase !== 'checking') return exercise;
  if (event === 'unjudged') return { ...exercise, phase: 'answering', attempt: undefined };
  return typeof event === 'object' && event.type === 'judged'
    ? react(exercise, { ...attempt!, isRight: event.isRight })
    : exercise;
}

export const newExercise = ({
  activity = [],
  correct_responses = [],
  wrong_responses = [],
  last_wrong_responses = [],
}: MixListenData) =>
  ask({
    questions: activity.filter(isAnswerable),
    at: 0,
    misses: 0,
    rows: [],
    phase: 'asking',
    isHintShown: false,
    reactions: {
      right: shuffle([...correct_responses]),
      wrong: shuffle([...wrong_responses]),
      lastWrong: shuffle([...last_wrong_responses]),
    },
  });
