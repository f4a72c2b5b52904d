import type { Sentence } from '../../../course/content/types';
import type { CourseMedia } from '../../../course/media-for';
import { talkStages, topicsOf, type Topic } from '../../../course/topics';
import { talkAbout } from '../../study/study-lessons/course/talk';
import { learnLessonsOf, taughtIn } from '../../study/study-lessons/course/taught';
import type { Line } from '../../study/study-lessons/course/types';
import type { Script, ScriptTurn } from '../../talks/voice-chat/written-talks';
import { ANY_SCENE, reviewTalks, type ReviewEntry } from './content';

type Voices = Pick<CourseMedia, 'line' | 'voice'>;

interface Question extends Omit<ScriptTurn, 'reply' | 'otherReply'> {
  ask: Line[];
  /** The suggested answer, which the tutor says after an unexpected one. */
  model: Line;
  reaction: Line[];
}

/**
 * The tutor's comment on an answer that isn't the expected one. The answer may still be right, so the
 * comment only offers another way to say it.
 */
const ALSO: Sentence = ['Here, people often say it like this.', 'Ở đây, người ta hay nói thế này.'];

/** The sentences that a topic has taught. */
export const sentencesOf = (topic: Topic) =>
  learnLessonsOf(topic).map((lesson) => taughtIn(lesson).sentence);

const speaker =
  (media: Voices) =>
  ([en, vi]: Sentence): Line => ({ en, vi, audio: media.line(en, 'woman') });

function written({ turns, closing }: ReviewEntry, media: Voices) {
  const say = speaker(media);
  const questions = turns.map(({ ask, reaction, ...turn }): Question => ({
    ...turn,
    ask: ask.map(say),
    model: say(turn.hint),
    reaction: [say(reaction)],
  }));
  return { questions, closing: [say(closing)] };
}

/**
 * Builds the talk for a topic that isn't in `reviewTalks`. The tutor asks for the topic's sentences one by
 * one.
 */
function bySentences(topic: Topic, media: Voices) {
  const taught = learnLessonsOf(topic).map(taughtIn);
  const { questions, closing } = talkAbout('', taught, media);
  return {
    questions: questions.map(({ ask, right }, place): Question => {
      const hint = taught[place]!.sentence;
      const [en, vi] = hint;
      return { ask, hint, model: { en, vi, audio: media.voice(en) }, reaction: right };
    }),
    closing,
  };
}

export function reviewScript(topic: Topic, media: Voices): Script {
  const entry = reviewTalks[topic.name];
  const { questions, closing } = entry ? written(entry, media) : bySentences(topic, media);
  const also = speaker(media)(ALSO);
  return {
    opening: questions[0]?.ask ?? [],
    turns: questions.map(({ hint, mistake, model, reaction }, place) => {
      const next = questions[place + 1]?.ask ?? closing;
      return {
        hint,
        mistake,
        reply: [...reaction, ...next],
        otherReply: [also, model, ...next],
      };
    }),
  };
}

const scriptsWith = (media: Voices) =>
  topicsOf(talkStages)
    .filter((topic) => learnLessonsOf(topic).length > 0)
    .map((topic) => reviewScript(topic, media));

/**
 * Builds all review talks, and asks `media` for their pictures and voices, so that `art/lessons.mjs` can
 * make them.
 */
export function everyReviewTalk(media: CourseMedia) {
  const scenes = Object.values(reviewTalks).map(({ scene }) => scene);
  for (const scene of [ANY_SCENE, ...scenes]) media.backdrop(scene);
  return scriptsWith(media);
}

/**
 * All lines of the review talks. Right sentences come before their versions with a mistake, because the
 * translator uses the first English sentence that it finds for a Vietnamese one.
 */
export function reviewLines(): Sentence[] {
  const silent = () => '';
  const scripts = scriptsWith({ line: silent, voice: silent });
  const turns = scripts.flatMap((script) => script.turns);
  return [
    ...[
      ...scripts.flatMap(({ opening }) => opening),
      ...turns.flatMap(({ reply, otherReply = [] }) => [...reply, ...otherReply]),
    ].map(({ en, vi }): Sentence => [en, vi]),
    ...turns.flatMap(({ hint, mistake }): Sentence[] => (mistake ? [[mistake.said, hint[1]]] : [])),
  ];
}
