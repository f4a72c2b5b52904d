import type { DueEvent } from '#/hooks/due-event';
import { shuffle } from '#/utils/lists';
import { asTyped } from '#/utils/texts';

import type { Choice, ListenQuestion, MixListenData, Reaction } from '../records';
import { countBlanks, fillBlanks, isAnswerable, voicesOf } from './questions';

interface Said extends Reaction {
  isUser: boolean;
}

/** A question that has been asked. One that is asked again is a row of its own. */
export interface Asked {
  question: ListenQuestion;
  /** What the learner has put into the blanks, in their order. */
  chosen: readonly string[];
  /** The blanks show which words are right, or the whole sentence is given away. */
  result?: 'checked' | 'solved';
}

export type Row = { id: number } & (Said | Asked);

interface Attempt {
  text: string;
  /** Absent until the server has judged it. */
  isRight?: boolean;
  /** The card that the learner has pressed. */
  card?: Choice;
}

export interface Exercise {
  questions: readonly ListenQuestion[];
  /** The place of the current question. */
  at: number;
  /** Wrong answers to it so far. */
  misses: number;
  /** Oldest first. */
  rows: readonly Row[];
  phase:
    /** The sentence that the question is about is heard. */
    | 'introducing'
    | 'asking'
    | 'answering'
    /** The learner sees whether the card was right. */
    | 'marking'
    /** The card's text stands in the chat. */
    | 'chosen'
    /** The server judges a spoken answer. */
    | 'checking'
    | 'reacting'
    | 'over';
  /** What is to be heard now: a new value each time. */
  voice?: { audio: string };
  due?: DueEvent<ExerciseEvent>;
  isHintShown: boolean;
  attempt?: Attempt;
  /** The answer that counts for a question: a new value for each. */
  kept?: { text: string };
  reactions: Record<'right' | 'wrong' | 'lastWrong', readonly Reaction[]>;
}

export type ExerciseEvent =
  /** A voice has ended, or a wait. */
  | 'next'
  | 'removeWord'
  | 'checkWords'
  | 'toggleHint'
  /** A spoken answer could not be judged. */
  | 'unjudged'
  | { type: 'addWord'; word: string }
  | { type: 'choose'; card: Choice }
  | { type: 'typed'; text: string }
  | { type: 'said'; text: string }
  | { type: 'judged'; isRight: boolean };

/** With this many wrong answers to a question, the next one is the last. */
const LAST_TRY = 2;

/** Milliseconds. */
const CARD_MARKED_FOR = 500;
const FROM_ANSWER_TO_REACTION = 1000;
/** To read a reaction that has no voice. */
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

/** Goes on when the voice has ended. Without one it takes `silence`. */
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

/** What the learner has said stands in the chat, in place of the hint. */
const answer = (exercise: Exercise, text: string): Exercise => ({
  ...add(exercise, { isUser: true, text }),
  isHintShown: false,
});

function react(exercise: Exercise, attempt: Attempt): Exercise {
  const { misses, reactions } = exercise;
  const wrong = misses === LAST_TRY ? 'lastWrong' : 'wrong';
  const kind = attempt.isRight ? 'right' : wrong;
  // The lists are in random order, and each reaction goes back to the end of its own.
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
  const isRight = chosen.every((word, blank) => word === data.words?.[blank]);
  return react(change(exercise, { result: 'checked' }), { text, isRight });
}

/** What the learner does when it is their turn. */
function takeAnswer(exercise: Exercise, event: ExerciseEvent): Exercise {
  const { question, chosen } = currentRow(exercise)!;
  if (event === 'removeWord') return change(exercise, { chosen: chosen.slice(0, -1) });
  if (event === 'checkWords') return checkWords(exercise);
  if (event === 'toggleHint') return { ...exercise, isHintShown: !exercise.isHintShown };
  if (typeof event === 'string') return exercise;

  switch (event.type) {
    case 'addWord':
      if (question.type !== 'MIX_LISTEN_FILL_CHOOSING') return exercise;
      if (chosen.length === countBlanks(question.data)) return exercise;
      return change(exercise, { chosen: [...chosen, event.word] });
    case 'choose': {
      const { card } = event;
      const attempt = { text: card.text ?? '', isRight: !!card.is_true_answer, card };
      return wait({ ...exercise, phase: 'marking', attempt }, CARD_MARKED_FOR);
    }
    case 'typed': {
      const { text } = event;
      if (question.type !== 'MIX_LISTEN_FILL_TYPING' || !text.trim()) return exercise;
      const isRight = asTyped(text.trim()) === asTyped(question.data.answer!);
      return react(answer(exercise, text), { text, isRight });
    }
    case 'said':
      return { ...answer(exercise, event.text), phase: 'checking', attempt: { text: event.text } };
    default:
      return exercise;
  }
}

/**
 * The tutor asks one question after the other. Each is heard first, may be answered three times, and
 * gets a reaction to every answer.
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
