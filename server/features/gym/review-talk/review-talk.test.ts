/** @jest-environment node */
import { existsSync } from 'node:fs';
import { basename, join } from 'node:path';

import type {
  PracticeConversation,
  PracticeSummary,
} from '../../../../src/features/gym/review-talk/requests';
import type { PracticeTopicDetail } from '../../../../src/features/gym/topic-review/requests';
import type { LearnResult } from '../../../../src/features/league/weekly-league/records';
import type {
  BotAnswer,
  ChatAudioResult,
  ChatHint,
} from '../../../../src/features/talks/voice-chat/records';
import type { GrammarCorrection } from '../../../../src/features/talks/voice-chat/requests';
import { ask } from '../../../core/ask';
import { openLearners, type Learners } from '../../../core/learners';
import { progressAt } from '../../../core/progress';
import { lessonMedia } from '../../../course/lesson-media';
import { talkStages, topicsOf } from '../../../course/topics';
import { courseVoice } from '../../../speech/course-voice';
import { realEar } from '../../../speech/real-ear';
import { sendTake } from '../../../speech/send-take';
import { translateText } from '../translator/translate';
import { reviewTalks } from './content';
import { everyReviewTalk, reviewLines, sentencesOf } from './script';

const FAMILY = 'communicate/practice_structure';

let learners: Learners;
beforeEach(() => {
  learners = openLearners();
  const learner = learners.add({ token: 'lan', profile: { username: 'Lan' } });
  // Puts topics 19, 18 and 17 on the list of reviews, in this order.
  learner.progress = progressAt({ topic: 20 });
});

const reply = async (route: string, body = {}) =>
  (await ask(learners, route.replace(' ', ` /kivo/api/v1/${FAMILY}/`), 'lan', body)).body;
const data = async <Data>(route: string, body = {}) => (await reply(route, body)).data as Data;

/**
 * Without a topic, the server picks the one to review, which is the first on the list.
 */
const open = (topic_id?: number) => data<PracticeConversation>('POST conversation', { topic_id });

/**
 * Posting a turn doesn't return the tutor's messages. They are fetched with the group id that the
 * turn carries.
 */
const answer = async ({ group_bot_message_id: id }: ChatAudioResult) =>
  (await data<Required<BotAnswer>>(`GET chat?message_id=${id}`)).messages;

async function write({ conversation_id }: PracticeConversation, message: string) {
  const turn = await data<ChatAudioResult>('POST chat', { conversation_id, message });
  return { turn, messages: await answer(turn) };
}

const summary = ({ conversation_id }: PracticeConversation) =>
  data<Required<PracticeSummary>>(`GET summary?conversation_id=${conversation_id}`);

const typesOf = ({ buttons }: PracticeSummary) => buttons?.map(({ type }) => type);

/**
 * Each of the three topics has three questions, so three answers finish a talk. "Yes." matches no
 * hint, but an unexpected answer moves the talk on as well.
 */
async function playWhole() {
  const talk = await open();
  for (const _ of [1, 2, 3]) await write(talk, 'Yes.');
  return summary(talk);
}

it('understands a typed turn that is close to the hint, and continues after any other', async () => {
  const talk = await open(17);
  // Close to the hint's listed mistake, "How to go to the station?". It still counts as
  // understood, so the tutor's first message is the reaction to the hint.
  const { turn: wrong, messages: praise } = await write(talk, 'how to go to station');
  expect(wrong.content).toBe('how to go to station');
  expect(praise[0]?.content).toBe("That's easy! Go straight on to the bank.");
  // The correction belongs to the learner's own message, so it is requested by `user_message_id`.
  const correct = ({ user_message_id: message_id }: ChatAudioResult) =>
    data<GrammarCorrection>('POST grammar', { message_id });
  expect(await correct(wrong)).toMatchObject({
    fixed_sentence: 'How do I get to the station?',
    fixed_sentence_audio: expect.stringMatching(/\.mp3$/),
  });

  // The id in a turn leads to the hint for the question that follows it, here the second one.
  const hint = `GET chat/suggest?message_id=${wrong.bot_suggest_message_id}`;
  expect((await data<ChatHint>(hint)).content).toBe('Turn left at the corner.');
  const { turn: own, messages: also } = await write(talk, 'I walk to the big tree.');
  // The reply to an unexpected answer: the neutral comment, the hint as a model, then the next
  // question. The reaction is left out.
  expect(also.map(({ content }) => content)).toEqual([
    'Here, people often say it like this.',
    'Turn left at the corner.',
    'What else would you like to know?',
  ]);
  // Only a known mistake has a correction. Another way of answering isn't treated as wrong.
  expect(await correct(own)).toEqual({});

  // "form" instead of "from" is close enough to the hint.
  const { messages: last } = await write(talk, 'Is it far form here');
  // The last reply is the reaction and then the closing line, and just the closing line ends the
  // talk.
  expect(last.map(({ is_finish_message }) => is_finish_message)).toEqual([undefined, true]);
  const { questions } = await summary(talk);
  // Gives true for a remembered question and `practice_after` for the others: 2 after the listed
  // mistake, 1 after the unexpected answer, and true after the hint.
  expect(questions.map(({ is_remember, practice_after }) => is_remember || practice_after)).toEqual(
    [2, 1, true],
  );
});

it('says that the text is missing if nothing was typed', async () => {
  const { conversation_id } = await open();
  // A blank turn comes back as an empty one with a message, so the talk can go on.
  expect(await reply('POST chat', { conversation_id, message: ' ' })).toMatchObject({
    message: expect.stringContaining('chưa viết gì'),
    data: { content: '' },
  });
});

it('leads from topic to topic, and ends with the last one', async () => {
  // One answer of three leaves the talk unfinished. The summary then has no button for the next
  // topic, and topic 19 must still be the current one when the loop below starts.
  const stopped = await open();
  await write(stopped, 'Yes.');
  expect(typesOf(await summary(stopped))).toEqual(['CONVERSATION_FLOW', 'EXERCISE_FLOW']);

  const next = async () =>
    (await data<PracticeTopicDetail>('GET current_topic')).current_topic?.topic_id;
  const topics = [];
  const ways = [];
  for (const _ of [1, 2, 3]) {
    // Must be read before the talk is played, because finishing it moves the learner on to the
    // next topic.
    topics.push(await next());
    ways.push(typesOf(await playWhole()));
  }
  expect(topics).toEqual([19, 18, 17]);
  const onward = ['NEXT_TOPIC', 'CONVERSATION_FLOW', 'EXERCISE_FLOW'];
  expect(ways).toEqual([onward, onward, ['END_FLOW', 'CURRENT_TOPIC']]);
});

it('gives points once, and only if the learner has said something', async () => {
  const talk = await open();
  // Calls `ask` directly, because this route lies outside `FAMILY` and `reply` would add the wrong
  // prefix.
  const points = async () => {
    const query = `activity=${talk.leaderboard_activity}&conversation_id=${talk.conversation_id}`;
    const route = `GET /kivo/api/v1/leaderboard/learn_result?${query}`;
    return (await ask(learners, route, 'lan')).body.data as LearnResult;
  };
  expect((await points()).activity_score).toBe(0);
  // Any answer earns the points, not just one that matches the hint.
  await write(talk, 'Yes.');
  const first = await points();
  expect(first).toMatchObject({ activity_score: 20 });
  expect(first.leaderboard).toBeUndefined();
  // Asking again must give the same result without a second entry in the learner's earnings, which
  // the last line checks.
  expect(await points()).toEqual(first);
  expect(Object.keys(learners.byToken('lan')!.earnings!)).toHaveLength(1);
});

const hints = Object.entries(reviewTalks).flatMap(([name, { turns }]) =>
  turns.map(({ hint }) => ({ name, hint })),
);
const taught = topicsOf(talkStages).flatMap((topic) =>
  sentencesOf(topic).map((hint) => ({ name: topic.name, hint })),
);

it('asks for every sentence that a topic has taught', () => {
  // Topics without an entry in `reviewTalks` get a talk built from their own sentences, so they
  // can't miss one.
  const written = taught.filter(({ name }) => name in reviewTalks);
  // Guards the check below: if a topic were renamed, `written` would shrink, and an empty list
  // would pass. Update the number when the entries or the taught sentences change.
  expect(written).toHaveLength(7);
  // The name, the English and the Vietnamese must all match. The talks may have more hints than
  // these; there are nine in all.
  expect(hints).toEqual(expect.arrayContaining(written));
});

it('has all pictures and voices of its talks', () => {
  const paths = new Set<string>();
  // The comma expression records the path and returns it, so building the talks collects every
  // file that they ask for.
  const note = (path: string) => (paths.add(path), path);
  everyReviewTalk({
    ...lessonMedia(note),
    // Completes the type that `everyReviewTalk` expects. Review talks use backdrops and voices, so
    // these add no path to the check.
    picture: () => '',
    filmedTalk: () => '',
    survey: () => '',
  });
  const isMissing = (path: string) => !existsSync(join(__dirname, '../../../course/media', path));
  // Comparing with an empty list makes a failure name the missing files.
  expect([...paths].filter(isMissing)).toEqual([]);
});

it('can translate every line in both directions', () => {
  const lines = reviewLines();
  // The translation of an English line must belong to some line with the same English, as it may
  // occur with several meanings. In the other direction any result will do: a hint and its mistake
  // share one Vietnamese sentence, so the translator can return only one of them.
  const isKnown = ([en, vi]: (typeof lines)[number]) =>
    lines.some((line) => line[0] === en && line[1] === translateText(en, 'en')) &&
    !!translateText(vi, 'vi');
  expect(lines.filter((line) => !isKnown(line))).toEqual([]);
});

it.each([17, 18, 19])('understands the hints of topic %i if they are said well', async (topic) => {
  const talk = await open(topic);
  const media = lessonMedia((path) => path);
  // The opened talk already carries the id of its first hint, and each take then supplies the
  // next.
  let { bot_suggest_message_id: next }: ChatAudioResult = talk;
  for (const _ of [1, 2, 3]) {
    const { content = '' } = await data<ChatHint>(`GET chat/suggest?message_id=${next}`);
    // The recording's name without its extension, taken from the path that the course uses for
    // this line.
    const voice = basename(media.line(content, 'woman'), '.mp3');
    const { data: heard } = await sendTake(learners, {
      path: `${FAMILY}/chat_audio`,
      token: 'lan',
      turn: talk,
      ear: realEar,
      samples: await courseVoice(voice, 'lines/woman'),
    });
    const turn = heard as ChatAudioResult;
    // The real ear must turn the recording into exactly the hint's text, including punctuation.
    expect(turn.content).toBe(content);
    await answer(turn);
    next = turn.bot_suggest_message_id;
  }
  const { questions } = await summary(talk);
  // Lists the questions that weren't remembered, so a failure shows which hint was misheard.
  expect(questions.filter(({ is_remember }) => !is_remember)).toEqual([]);
});
