/** @jest-environment node */
import type { LevelInfo, LevelListResponse } from '../../../../src/features/account/way-in/levels';
import type { TopicLesson } from '../../../../src/features/course/learn-feed/topics';
import type { LearnResult } from '../../../../src/features/league/weekly-league/records';
import type { SituationHomeReply } from '../../../../src/features/roads/communication-road/road';
import type { LessonData } from '../../../../src/features/study/study-lessons/records';
import type { TopicSummary } from '../../../../src/features/study/study-outline/records';
import type { ConversationRecord } from '../../../../src/features/talks/free-talk/conversation';
import type { ProduceVideoSummary } from '../../../../src/features/talks/video-talk/summary/requests';
import { toWav } from '../../../../src/media/microphone/wav';
import { ask } from '../../../core/ask';
import { answerCall } from '../../../core/dispatch';
import type { Learner } from '../../../core/learner';
import { openLearners, type Learners } from '../../../core/learners';
import { progressAt } from '../../../core/progress';
import { talkStages, topicsOf } from '../../../course/topics';
import { guessingEar } from '../../../speech/guess';
import { SAMPLE_RATE } from '../../../speech/hearing';
import { createSet, savePhrase } from '../../gym/lesson-sets/sets';
import { studyLesson } from './course/lesson';
import type { StudyStep, Talk } from './course/types';
import type { outlineRecord } from './records';

const TOKEN = 'lan';
let learners: Learners;
let learner: Learner;
// The requests work on this same `learner` object. So a test can set its `progress` directly
// before a request, and read from it afterwards what the request has changed.
beforeEach(() => {
  learners = openLearners();
  learner = learners.add({ token: TOKEN, profile: { username: 'Lan' } });
});

/**
 * Only the first space is replaced, the one between method and path: 'GET communicate/topics'
 * becomes 'GET /kivo/api/v1/communicate/topics'.
 */
const reply = async (route: string, body = {}) =>
  (await ask(learners, route.replace(' ', ' /kivo/api/v1/'), TOKEN, body)).body;

const get = async <Data>(path: string) => (await reply(`GET ${path}`)).data as Data;

/**
 * A load isn't a mere read: it begins a run, or continues one that was left, and its
 * `lesson_turn_play` is the number of that run. Saves have to carry this number to count for the
 * run.
 */
const load = (id: number, part = '') =>
  get<Required<LessonData>>(`communicate/lesson_detail_data?lesson_id=${id}&learn_type=${part}`);

const outline = (id: number) =>
  get<ReturnType<typeof outlineRecord>>(`communicate/lesson_outline?lesson_id=${id}`);

/**
 * The turn comes from the given record, so it matters which load that record is from. With the
 * turn of an earlier run, `passStep` ignores the save, but `saveStep` still finishes the part if
 * the step is its last one, because it finds the part by the step's id alone.
 */
const save = ({ lesson_id, lesson_turn_play }: LessonData, stepId: unknown, more = {}) =>
  reply('POST communicate/save_lesson_detail_complete', {
    lesson_id,
    lesson_turn_play,
    lesson_detail_id: stepId,
    ...more,
  });

/**
 * Saves one step after the other, in playing order. It returns the lesson so that calls can be
 * nested: `finish(await finish(lesson))` saves each step twice in the same run, as can happen with
 * the app.
 */
async function finish(lesson: Required<LessonData>, more = {}) {
  for (const { lesson_detail_id } of lesson.lesson_details) {
    await save(lesson, lesson_detail_id, more);
  }
  return lesson;
}

/**
 * Returns the score, whether there was a bonus, and whether the league is shown. The last two are
 * reduced to booleans, so tests don't depend on the bonus amount or the league's content.
 */
async function points({ lesson_id, lesson_turn_play }: LessonData) {
  const query = `activity=HOC_GIAO_TIEP&activity_turn_play=${lesson_turn_play}&lesson_id=${lesson_id}`;
  const result = await get<LearnResult>(`leaderboard/learn_result?${query}`);
  return [result.activity_score, Boolean(result.bonus_score), Boolean(result.leaderboard)];
}

const statuses = async (topic = 1) =>
  (await get<{ lessons: TopicLesson[] }>(`communicate/lessons?topic_id=${topic}`)).lessons
    .map(({ status }) => status)
    .join(' ');

/**
 * Reads the steps straight from the course instead of requesting them. Tests rely on this not
 * beginning a run, as they look up steps while one is in progress. An unknown lesson id makes it
 * throw.
 */
const courseSteps = (id: number) =>
  studyLesson({ headers: {}, learner }, id)!.parts.flatMap(({ steps }) => steps);

/**
 * Needs `learner`, which `beforeEach` sets, so call it inside a test and not in the table of an
 * `it.each`, which is built earlier.
 */
const allSteps = () =>
  topicsOf(talkStages).flatMap(({ lessons }) => lessons.flatMap(({ id }) => courseSteps(id)));

/**
 * The sine has an amplitude of 8000, well within the 16-bit limit of 32767, so no sample
 * overflows. The same length gives the same samples each time, which keeps the scores repeatable.
 */
const steadyVoice = (seconds: number) =>
  Int16Array.from({ length: seconds * SAMPLE_RATE }, (_, at) => 8000 * Math.sin(at / 5));

/** Sends a steady voice of this length to speech-to-text, and returns the reply. */
async function speak(seconds = 3) {
  const samples = steadyVoice(seconds);
  const files = {
    'audio-file': new File([Buffer.from(toWav([samples], SAMPLE_RATE))], 'take.wav'),
  };
  const path = '/speech/api/v1/check/asr_en';
  // This goes to `answerCall` instead of `ask`, to pass an audio file and `guessingEar`. The
  // script in the reply is a guess from the sentences that the server expects at this moment, so
  // it reveals at which step the server believes the learner to be.
  const received = { method: 'POST', path, query: {}, headers: { authorization: TOKEN }, body: {} };
  const { body } = await answerCall({ ...received, files }, learners, guessingEar);
  return body.data as { audio_url: string; audio_script: string };
}

describe('a lesson', () => {
  it('contains the requested part, or by default its outline and its basic part', async () => {
    // The loads run one after the other, because each `await` finishes before the next element is
    // evaluated.
    const loads = [await load(101), await load(101, 'BASIC'), await load(101, 'EXTEND')] as const;
    const [whole, basic, extended] = loads.map(({ lesson_details }) => lesson_details);
    expect(whole).toEqual([expect.objectContaining({ type: 'OUTLINE' }), ...basic!]);
    // Ids, types and order have to match exactly, but `data` only has to be of the same kind, such
    // as an array or a plain object.
    expect([...basic!, ...extended!]).toEqual(
      courseSteps(101).map(({ lesson_detail_id, type, data }) => ({
        lesson_detail_id,
        type,
        data: expect.any(data.constructor),
      })),
    );
    // The first two loads share their first step, but no step was done in between. So there is
    // nothing to continue, and each load gets a turn of its own.
    expect(new Set(loads.map(({ lesson_turn_play }) => lesson_turn_play)).size).toBe(3);
    expect((await load(103)).lesson_details[0]?.type).not.toBe('OUTLINE');
  });

  it.each([
    // 100 means that there is no such lesson, part or talk, and 401 that the guest needs an account.
    ['lesson_detail_data?lesson_id=101', 200],
    ['lesson_detail_data?lesson_id=102&learn_type=EXTEND', 100],
    ['lesson_detail_data?lesson_id=199', 100],
    ['lesson_outline', 100],
    ['lesson_outline?lesson_id=1001', 401],
    ['lesson_detail_data?lesson_id=1001', 401],
    ['init_conversation?lesson_detail_id=10100', 100],
    ['suggest_practice_word?conversation_id=1', 100],
  ])("answers a guest's %s with %i", async (path, status) => {
    // No token is passed, which makes this a guest's request. The expected number is the `status`
    // inside the reply's body, not the HTTP status.
    const { body } = await ask(learners, `GET /kivo/api/v1/kivo-open/communicate/${path}`);
    expect(body.status).toBe(status);
  });

  it('is done only when the last step of its basic part is saved', async () => {
    const parts = await outline(101);
    for (const { lesson_detail_id } of parts.lesson_details) await save(parts, lesson_detail_id);
    await finish(await load(101, 'EXTEND'));
    const basic = await load(101, 'BASIC');
    // Without its last step the part isn't done, because `saveStep` compares the saved id with
    // `steps.at(-1)` only. The outline and the extended part were saved before this, and they
    // don't complete the lesson either.
    await finish({ ...basic, lesson_details: basic.lesson_details.slice(0, -1) });
    expect(await statuses()).toBe('CURRENT OPEN OPEN LOCK OPEN');

    // Saves the complete part twice. The lesson must still be listed once in `progress.lessons`.
    await finish(await finish(basic));
    expect(await statuses()).toBe('DONE CURRENT OPEN LOCK OPEN');
    expect(learner.progress?.lessons).toEqual([101]);
  });

  it('is the current one after it has been begun, until another lesson is done', async () => {
    await reply('PUT communicate/update_current_learn_lesson', { lesson_id: 103 });
    expect(await statuses()).toBe('OPEN OPEN CURRENT LOCK OPEN');
    await finish(await load(101));
    // Lesson 103 was begun and isn't done, yet the current lesson is now 102, the one after the
    // lesson that was just finished.
    expect(await statuses()).toBe('DONE CURRENT OPEN LOCK OPEN');
  });

  it('has an outline that offers its talk, and marks the parts that are done', async () => {
    await finish(await load(101, 'EXTEND'));
    // The outline has one entry for each part, and a part's details are spread over several tasks,
    // so they are joined into one list here.
    const [basic, extended] = (await outline(101)).lesson_details.map(({ data }) =>
      data.tasks.flatMap(({ task_details }) => task_details),
    );
    expect(basic?.at(-1)).toMatchObject({ is_mini_produce: true, access_disabled: false });
    // Reduces each part to its distinct values: `[false]` means that no detail is done, `[true]`
    // that they all are, and a mix would show both.
    expect(
      [basic, extended].map((part) => [...new Set(part?.map(({ is_done }) => is_done))]),
    ).toEqual([[false], [true]]);
  });

  it("marks the sentences that are in the learner's lesson sets, in its outline and in its talk", async () => {
    // Within this test, `save` hides the helper of the same name: it puts a sentence into a new
    // lesson set, and doesn't save a step.
    const save = (text: string) => savePhrase(learner, createSet(learner, 'Làm quen'), text);
    save('Nice to meet you');
    const [basic] = (await outline(101)).lesson_details;
    const details = basic!.data.tasks.flatMap(({ task_details }) => task_details);
    // Details without the field count as not saved here. So this comparison can't tell a practice
    // talk from an unsaved sentence, and the talk needs its own check below.
    expect(details.map((detail) => 'is_saved' in detail && detail.is_saved)).toEqual([
      true,
      ...details.slice(1).map(() => false),
    ]);
    // A practice talk isn't a sentence, so it can't be saved.
    expect(details.at(-1)).not.toHaveProperty('is_saved');

    const { lesson_detail_id } = courseSteps(101).find(({ talk }) => talk)!;
    const messages = async () =>
      (
        await get<ConversationRecord>(
          `communicate/init_conversation?lesson_detail_id=${lesson_detail_id}`,
        )
      ).content?.conversation_messages;
    const [, hello, task] = (await messages())!;
    const separated_sentences = ['Hi!', "I'm Emma."];
    expect(hello).toMatchObject({ is_saved: false, separated_sentences });
    expect(task).not.toHaveProperty('is_saved');
    // Saves the whole bubble, both sentences joined by a space. The mark belongs to the bubble as
    // one text, while `separated_sentences` stays as it was.
    save("Hi! I'm Emma.");
    expect((await messages())![1]).toMatchObject({ is_saved: true, separated_sentences });
  });

  it('recognises the sentence that each spoken step asks for', async () => {
    const heard = [];
    for (const part of ['BASIC', 'EXTEND']) {
      const lesson = await load(101, part);
      for (const { lesson_detail_id: id } of lesson.lesson_details) {
        const { expected } = courseSteps(101).find((step) => step.lesson_detail_id === id)!;
        // The learner speaks before the step is saved, so the server must already expect this
        // sentence from the saves before it. Silent steps have no `expected` and are only saved.
        if (expected) heard.push(expected.includes((await speak(6)).audio_script));
        await save(lesson, id);
      }
    }
    // The set leaves one `true` if each sentence was recognised. It also catches a lesson without
    // spoken steps, as the list would then be empty.
    expect([...new Set(heard)]).toEqual([true]);
  });
});

describe('a lesson that is left in the middle', () => {
  const typesOf = ({ lesson_details }: LessonData) => lesson_details!.map(({ type }) => type);
  const mission = () =>
    get<Required<LessonData>>('learnfeed/level/learn-extend?level_mission_user_id=207');

  // The table holds functions instead of lessons, because `learner` doesn't exist yet when it is
  // built, and because each test opens its lesson again and again.
  it.each([
    ['when opened from its outline', () => load(101, 'BASIC')],
    ['after its outline', () => load(101)],
    ['in its extended part', () => load(101, 'EXTEND')],
    ['in a lesson without an outline', () => load(303)],
    ['in a review with phases', () => load(104)],
    ['in the lesson of a mission', mission],
  ])('continues with the remaining steps %s', async (_, open) => {
    learner.progress = progressAt({ level: 2 });
    const whole = await open();
    const steps = typesOf(whole).filter((type) => type !== 'OUTLINE');
    // Each round opens the lesson anew, checks what is left and then ends one more step. At
    // `place` 2, two steps are done, so the lesson must begin with the third and the bar must
    // stand at 3.
    for (const place of steps.keys()) {
      const lesson = await open();
      expect(typesOf(lesson).filter((type) => type !== 'OUTLINE')).toEqual(steps.slice(place));
      // A lesson without a progress bar has `undefined` on both sides.
      expect(lesson.progress_bar?.current_position).toBe(whole.progress_bar && place + 1);
      // A wrong answer also ends a step.
      const [next] = lesson.lesson_details.filter(({ type }) => type !== 'OUTLINE');
      // The outline isn't a step of the run, so the step to save is the first one after it.
      await save(lesson, next!.lesson_detail_id, { is_correct_at_first_try: false });
    }
    // The lesson is over, so it starts from the beginning.
    expect(typesOf(await open())).toEqual(typesOf(whole));
  });

  it('can be continued after other lessons and a restart, and earns points for the whole run', async () => {
    const isRight = { is_correct_at_first_try: true };
    // Plays the first two steps, both right at the first try, and leaves the rest of the part
    // open.
    const begin = async (id: number) => {
      const lesson = await load(id, 'BASIC');
      await finish({ ...lesson, lesson_details: lesson.lesson_details.slice(0, 2) }, isRight);
      return lesson;
    };
    const { lesson_details } = await begin(101);
    await begin(102);
    // Copies the state through JSON, as writing it to a file and reading it back would do.
    // `Object.assign` puts the copy into the same `learner` object, which is the one that the
    // requests use.
    Object.assign(learner, JSON.parse(JSON.stringify(learner)));
    await outline(101);

    const rest = await load(101, 'BASIC');
    expect(rest.lesson_details).toEqual(lesson_details.slice(2));
    // The third right first try completes a streak that began before the lesson was left: 2 + 1 =
    // 3. `finish` then saves this step again without a result, which leaves the recorded one
    // alone.
    await save(rest, rest.lesson_details[0]!.lesson_detail_id, isRight);
    await finish(rest);
    expect(await points(rest)).toEqual([20, true, false]);
    // The other lesson that was left has kept its place too: its first two steps are done, and
    // five remain.
    expect((await load(102, 'BASIC')).lesson_details).toHaveLength(5);
  });

  it('starts from the beginning after its talk has been finished from the outline', async () => {
    const { lesson_details, ...lesson } = await load(101, 'BASIC');
    await save(lesson, lesson_details[0]!.lesson_detail_id);
    const talk = lesson_details.at(-1)!.lesson_detail_id;
    // Loading another lesson makes the server keep the unfinished run of lesson 101, with one step
    // done.
    await load(102);
    // The latest run is now that of lesson 102, which doesn't contain this talk. So the talk gets
    // a run of its own, with a new turn and a single step.
    const { lesson_turn_play } = await get<LessonData>(
      `communicate/init_conversation?lesson_detail_id=${talk}`,
    );
    // The talk is the last step of the basic part, so this save finishes the part and makes
    // `saveStep` forget the run that was left. Otherwise the next load would continue at the
    // second step.
    await save({ ...lesson, lesson_turn_play }, talk);
    expect((await load(101, 'BASIC')).lesson_details).toEqual(lesson_details);
  });
});

/**
 * Reads the topics only and doesn't need `learner`, so the tables below can call it before any
 * test runs.
 */
const lessonsOf = (...topics: number[]) =>
  topicsOf(talkStages)
    .filter(({ id }) => topics.includes(id))
    .flatMap(({ lessons }) => lessons.map(({ id }) => id));
const everyTopic = topicsOf(talkStages).map(({ id }) => id);

describe('after a lesson', () => {
  // The situation itself isn't in the total. With 101 done, lessons 101 to 104 lead up to 105,
  // which gives 1 of 4. `next` is null when none of the lessons before the situation is left.
  it.each([
    [[101], { done: 1, total: 4, situation: 105, next: 102 }],
    [[103], { done: 1, total: 4, situation: 105, next: 101 }],
    [[102, 101], { done: 2, total: 4, situation: 105, next: 103 }],
    [[101, 102, 103, 104], { done: 4, total: 4, situation: 105, next: null }],
    [[101, 102, 103, 104, 105], { done: 0, total: 2, situation: 203, next: 201 }],
    // The topic's situation is its role-play, 203. The review after that doesn't count.
    [[201, 202], { done: 2, total: 2, situation: 203, next: null }],
    [[201, 202, 203], { done: 0, total: 5, situation: 305, next: 204 }],
    // Topics 4, 21 and 22 have no situation, so their lessons lead up to that of a later topic.
    [[402], { done: 1, total: 8, situation: 505, next: 403 }],
    [[404, 501], { done: 1, total: 4, situation: 505, next: 502 }],
    [[2101, 2102, 2103], { done: 3, total: 10, situation: 2304, next: 2104 }],
    // After a new topic, the learner returns to where they were on the road.
    [[101, 3301], { done: 1, total: 5, situation: 3306, next: 3302 }],
    [[101, ...lessonsOf(33)], { done: 1, total: 4, situation: 105, next: 102 }],
    [lessonsOf(...everyTopic), { done: 0, total: 0, situation: 105, next: null }],
  ])('with %j done, shows progress as %j', async (lessons, { done, total, situation, next }) => {
    // Sets the progress directly instead of playing the lessons. The summary is requested for the
    // last lesson of the row, so the order in a row matters: `[102, 101]` means that 101 was
    // finished last.
    learner.progress = { missions: {}, lessons };
    expect(await get(`communicate/lesson_learn_summary?lesson_id=${lessons.at(-1)}`)).toMatchObject(
      {
        username: 'Lan',
        done_lesson_number: done,
        total_lesson_number: total,
        situation_lesson: { lesson_id: situation },
        suggest_lesson: next && { lesson_id: next },
      },
    );
  });

  // `begun` counts only while its lesson isn't done. In the fourth row 3301 is also in `lessons`,
  // so the road goes on with 602. In the last row it isn't, so 3301 itself is suggested.
  it.each([
    ['a lesson of a new topic', { lessons: [101, 601, 3301] }, 602],
    ['all of a new topic', { lessons: [101, 601, ...lessonsOf(33)] }, 602],
    ['a new topic that was next on the road', { lessons: lessonsOf(32, 33) }, 3401],
    [
      'a done lesson that the learner has only opened again',
      { lessons: [3301, 601], begun: 3301 },
      602,
    ],
    ['a lesson that the learner has left in the middle', { lessons: [601], begun: 3301 }, 3301],
  ])('suggests the right lesson after %s', async (_, progress, next) => {
    learner.progress = { missions: {}, ...progress };
    const { suggest_lesson } = await get<SituationHomeReply>('communicate/topics');
    expect(suggest_lesson).toMatchObject({ lesson_id: next });
  });

  it('offers the extended part until it is done, and then lists its phrases', async () => {
    const summary = () => get('communicate/lesson_learn_summary?lesson_id=101');
    await finish(await load(101, 'BASIC'));
    expect(await summary()).toMatchObject({ has_learn_extend: true });
    await finish(await load(101, 'EXTEND'));
    expect(await summary()).toMatchObject({ has_learn_extend: false });
    // One word character is enough, so this rejects an empty text but doesn't fix the wording.
    const text = expect.stringMatching(/\w/);
    expect(await get('communicate/extend_phrase_summary?lesson_id=101')).toMatchObject({
      phrases: expect.arrayContaining([{ word_data: { word: text, word_vi: text, audio: text } }]),
      next_lesson: { lesson_id: 102, has_outline: true },
    });
  });

  it('gives more points for a new lesson or a streak, and shows the league at the end of a topic', async () => {
    const isRight = { is_correct_at_first_try: true };
    // The inner `finish` records the right answers, and the outer one repeats the saves without
    // them. The second round must neither erase the streak nor turn the new lesson into a repeated
    // one, which would give 10 points.
    expect(await points(await finish(await finish(await load(101), isRight)))).toEqual([
      20,
      true,
      false,
    ]);
    // The lesson is already done, so it earns 10 instead of 20. These saves don't say whether the
    // answers were right, so there is no streak and no bonus.
    expect(await points(await finish(await load(101)))).toEqual([10, false, false]);
    expect(await points(await finish(await load(204)))).toEqual([20, false, true]);
    expect(await points(await finish(await load(2103)))).toEqual([20, false, true]);
  });
});

describe('the lesson of a mission on the vocabulary road', () => {
  // Picks the last three missions of the level, in the order of the road, where 207 comes before
  // 206.
  const missions = async () =>
    (await get<LevelInfo>('learnfeed/level/2')).mission
      ?.slice(-3)
      .map(({ level_mission_user_id, is_done_mission }) => [
        level_mission_user_id,
        is_done_mission,
      ]);

  // Missions 206 and 207 are absent, so they are still to be done. Each test spreads this object
  // into a new one, so that a mission finished in one test doesn't show up in the next.
  const OLDER_MISSIONS = {
    ...progressAt({ level: 2 }).missions,
    201: 5,
    202: 5,
    203: 3,
    204: 3,
    205: 2,
  };

  it("completes the mission with its last step, and doesn't count on the other road", async () => {
    learner.progress = { missions: { ...OLDER_MISSIONS }, lessons: [] };
    expect(await missions()).toEqual([
      [205, true],
      [207, false],
      [206, false],
    ]);
    await finish(await get('learnfeed/level/learn-extend?level_mission_user_id=207'));
    expect(await missions()).toEqual([
      [205, true],
      [207, true],
      [206, false],
    ]);
    // The lesson was finished like any other, but it is recorded as a mission only, and the list
    // of the communication road stays empty.
    expect(learner.progress.lessons).toEqual([]);
  });

  it('counts as the first lesson towards a situation, and the next lesson as the second', async () => {
    // Lesson 101 belongs to the other road. It is done here to show that it doesn't add to the
    // count, which must be 1 and not 2.
    learner.progress = { missions: { ...OLDER_MISSIONS }, lessons: [101] };
    await finish(await get('learnfeed/level/learn-extend?level_mission_user_id=207'));
    const way = () => get<TopicSummary>('learnfeed/situation_summary');
    const first = await way();
    expect(first).toMatchObject({
      done_lesson_number: 1,
      total_lesson_number: 5,
      suggest_lesson: { name_en: 'There are five of us' },
      situation_lesson: { title: 'Kể về gia đình' },
    });
    // On this road, the id of the suggested lesson is used as the id of a level. The lesson to
    // play is then opened through the first mission of that level.
    const { mission } = await get<LevelInfo>(`learnfeed/level/${first.suggest_lesson?.lesson_id}`);
    const id = mission?.[0]?.level_mission_user_id;
    await finish(await get(`learnfeed/level/learn-extend?level_mission_user_id=${id}`));
    expect(await way()).toMatchObject({ done_lesson_number: 2, total_lesson_number: 5 });
  });

  it('doesn’t send back learners who have finished the level without it', async () => {
    // Mission 206 is done and 207 isn't, although 207 comes first. The learner must still be at
    // level 3.
    learner.progress = { missions: { ...OLDER_MISSIONS, 206: 3 }, lessons: [] };
    expect(await get<LevelListResponse>('learnfeed/level')).toMatchObject({ current_level_id: 3 });
  });
});

describe('a talk', () => {
  interface Content {
    conversation_id: number;
    conversation_messages: { conversation_audio_url: string }[];
    progress: number;
  }

  const open = ({ lesson_detail_id }: StudyStep) =>
    get<LessonData & { content: Content }>(
      `communicate/init_conversation?lesson_detail_id=${lesson_detail_id}`,
    );

  // Speaks first, because the answer needs the URL of a recording. A given `message` replaces what
  // was heard, while the recording stays. The step's id is taken from the conversation that the
  // server keeps for the learner, so a talk must be open.
  async function answer({ conversation_id }: Content, message?: string, seconds?: number) {
    const { audio_script, audio_url } = await speak(seconds);
    const body = { conversation_id, message: message ?? audio_script, message_url: audio_url };
    const lesson_detail_id = learner.conversation?.stepId;
    const { data } = await reply('POST communicate/conversation_response_speech', {
      ...body,
      lesson_detail_id,
    });
    return (data as { content: Content }).content;
  }

  // The cast hides that `find` may return undefined. If no talk fits, the test fails as soon as it
  // uses the step.
  const talkThat = (fits: (talk: Talk) => unknown) =>
    allSteps().find(({ talk }) => talk && fits(talk)) as StudyStep & { talk: Talk };

  it('expects the answer to each question, and ends with its summary', async () => {
    const step = talkThat((talk) => !talk.practice_data && talk.questions.length === 2);
    const { content } = await open(step);
    // Silence doesn't count as an answer, so the progress stays at 0. Each of the two real answers
    // then adds 100 / 2 = 50.
    expect(await answer(content, '<silent>')).toMatchObject({ progress: 0 });
    expect(await answer(content)).toMatchObject({ progress: 50 });
    // With a precision of 0, `closeTo` accepts a difference below 0.5, so the score may lie
    // between 0.05 and 1.05. This checks that it is a fraction and not a percentage.
    expect(await answer(content)).toMatchObject({
      progress: 100,
      summary_result: {
        number_of_true_sentence: 2,
        number_of_total_sentence: 2,
        pronounce_score: expect.closeTo(0.55, 0),
      },
    });
  });

  it('offers its key word for practice only if it was said badly, and can be repeated in the same run', async () => {
    const step = talkThat(({ practice_data }) => practice_data);
    // A step's id is its lesson's id followed by two digits, so 10107 would give 101. The lesson
    // is loaded first so that the talk belongs to its run and not to one of its own.
    const lesson = await load(Math.floor(step.lesson_detail_id / 100), 'BASIC');

    // Plays the whole talk with recordings of this length. The length decides how well
    // `guessingEar` rates them: here 2 seconds count as said well, and 8 seconds as said badly.
    async function wordAfter(seconds: number) {
      const { content } = await open(step);
      let last = content;
      for (const _ of step.talk.questions) last = await answer(content, undefined, seconds);
      expect(last).toMatchObject({
        progress: 100,
        is_main_answer: true,
        show_congratulation: true,
      });
      const word = await get<{
        score?: number;
        letters?: { letter: string; letter_score: number }[];
      }>(`communicate/suggest_practice_word?conversation_id=${content.conversation_id}`);
      return { last, word };
    }

    const well = await wordAfter(2);
    // With nothing to practise, the reply is an empty object and not an error.
    expect(well.word).toEqual({});
    expect(well.last).toMatchObject({ summary_result: { number_of_true_sentence: 1 } });

    const { last, word } = await wordAfter(8);
    expect(last).toMatchObject({ suggest_improve_word: word });
    const { score, letters = [] } = word;
    expect(letters.map(({ letter }) => letter).join('')).toBe(
      step.talk.practice_data?.word.toLowerCase(),
    );
    // A score above 1 can't be a fraction, so it is a percentage, and below 50 it belongs to a
    // word that was said badly.
    expect(score).toBeGreaterThan(1);
    expect(score).toBeLessThan(50);

    // This save moves the learner past the talk. Opening the talk again has to find it in the same
    // run and move them back, so that the next recording is matched with the talk's first
    // question.
    await save(lesson, step.lesson_detail_id);
    expect(await open(step)).toMatchObject({ lesson_turn_play: lesson.lesson_turn_play });
    expect(step.talk.questions[0]?.answers).toContain((await speak()).audio_script);
  });
});

it('sums up a talk with a person on film by the answers that were really given', async () => {
  // A learner who reaches this talk along the road has done all the lessons before it.
  learner.progress = progressAt({ topic: 10 });
  const step = allSteps().find(({ filmedTalk }) => filmedTalk)!;
  const lesson = `communicate/init_conversation?lesson_detail_id=${step.lesson_detail_id}`;
  const { content, lesson_detail_id } = await get<ConversationRecord>(lesson);
  const conversation_id = content?.conversation_id;

  // Returns whether the answer counted as correct, and the last message of the talk, which is the
  // next question, a repeated one or the closing words.
  async function answer(message?: string) {
    const { audio_script, audio_url } = await speak();
    const body = { conversation_id, lesson_detail_id, response_time: '1.5' };
    const said = { ...body, message: message ?? audio_script, message_url: audio_url };
    const send = () => reply('POST communicate/conversation_response_speech', said);
    const { data } = await send();
    // The app sends an answer again if it has missed the reply.
    expect((await send()).data).toEqual(data);
    const { check_correct_answer, conversation_messages } = (data as ConversationRecord).content!;
    return [check_correct_answer, conversation_messages!.at(-1)!.conversation_text];
  }
  const again = [false, 'And who is this boy?'];
  // An answer that isn't understood ("…") moves the talk on to this question. Silence repeats the question,
  // but only once.
  expect([await answer('…'), await answer('<silent>')]).toEqual([again, again]);
  expect(await answer('...')).toEqual([false, 'Where do you all live?']);
  // The third question is the only one that gets a real answer, so the tutor's closing words
  // follow, and the summary must count one right answer out of three.
  expect(await answer()).toEqual([true, expect.stringMatching(/^I'd love to visit/)]);

  const sumUp = () =>
    get<ProduceVideoSummary>(
      `communicate/video_produce_summary?conversation_id=${conversation_id}`,
    );
  const summary = await sumUp();
  // Skips the two questions that weren't answered properly. The one right sentence in the summary
  // must be an answer to the third.
  const [, , given] = step.filmedTalk!.questions;
  expect(summary.summary_data).toMatchObject({
    true_sentence: [
      {
        question: expect.stringMatching(given!.answers.join('|')),
        user_correct_audio: expect.stringMatching(/\.wav$/),
      },
    ],
    wrong_sentence: [
      { question: 'There are five of us.', lesson_id: 501 },
      { question: 'This is my brother.', lesson_id: 502, completed: false },
    ],
    total_sentence: 3,
    response_time: 1.5,
  });
  // The access type tells the app that guests have to sign up first.
  expect(summary.next_lesson).toMatchObject({ lesson_id: 1001, access_type: 'USER' });
  // The same results as texts for display. Each answer reported 1.5 seconds, and the time shown is
  // 1.5 as well, so it isn't a sum over the answers.
  expect(summary.elements?.map(({ result }) => result)).toEqual([
    '1/3',
    expect.stringMatching(/^[1-9]\d%$/),
    '1.5s',
  ]);

  // The learner had done this lesson before the talk, and the summary still listed it as not
  // completed. Only finishing it after the talk changes that, and the same conversation's summary
  // shows it when requested again.
  await finish(await load(502));
  expect((await sumUp()).summary_data?.wrong_sentence?.[1]).toMatchObject({ completed: true });
});

it('has a guide to each sound of the words that the talks and cards ask for', async () => {
  const sentences = allSteps().flatMap(
    ({ talk }) => talk?.questions.flatMap(({ answers }) => answers) ?? [],
  );
  const take = steadyVoice(1);
  const scores = await Promise.all(
    [...new Set(sentences)].map((text) => guessingEar.score(take, text)),
  );
  // One group of letters can stand for several phones, so these are joined into one sound before
  // looking for its guide.
  const sounds = scores
    .flatMap((score) => score!.words.flatMap(({ letters }) => letters))
    .map(({ phones }) => phones.map(({ phone_ipa }) => phone_ipa).join(''));

  const { body } = await ask(learners, 'GET /learnext/api/v1/kivo-open/pronunciation/ipa_guide');
  const guides = body.data as { ipa: string; guide: string }[];
  // There may be more guides than needed, but none may be missing. 'ks' is added by hand, so it is
  // checked even if no sentence contains it.
  expect(guides.map(({ ipa }) => ipa)).toEqual(expect.arrayContaining([...new Set(sounds), 'ks']));
  // A guide put together from a missing value would contain the word "undefined".
  expect(guides.filter(({ guide }) => guide.includes('undefined'))).toEqual([]);
});

it('says the words that it has a voice for, also to guests', async () => {
  const say = (text: string) =>
    ask(learners, 'POST /speech/api/v1/generate/text-to-speech', undefined, { text });
  expect((await say('Hello!')).body.data).toEqual({
    audio_url: 'http://server/media/voices/hello.mp3',
  });
  // A text without a recording gets a 404, even if it is written like a path.
  expect(await say('../NOTICE')).toMatchObject({ httpStatus: 404 });
});

it('accepts another sentence in a talk only if it means the same as the expected one', () => {
  const questions = allSteps().flatMap(({ talk }) => talk?.questions ?? []);
  // Finds a question by its first answer, the expected sentence, and returns the other accepted
  // ones. If no question has it, the result is undefined, which doesn't equal an empty list, so a
  // changed course fails the test.
  const answersFor = (sentence: string) =>
    questions.find(({ answers }) => answers[0] === sentence)?.answers.slice(1);
  expect(answersFor('Where are you from?')).toEqual(['Where do you come from?']);
  // The variant of this sentence, "Just a little sugar, please.", means something else.
  expect(answersFor('No sugar, please.')).toEqual([]);
});

it("translates the tutor's bubbles sentence by sentence, not word by word", async () => {
  const translate = async (text: string) => {
    const { body } = await ask(learners, `GET /translate?q=${encodeURIComponent(text)}`);
    return (body as { sentences: { orig: string; trans: string }[] }).sentences;
  };
  const texts = allSteps()
    .filter(({ type }) => type === 'EXTEND_IDEA_QNA')
    .flatMap(({ data }) => Object.values(data).flat())
    .flatMap((item) => (item?.translate ? item.content : (item?.text ?? [])));
  // Without any texts, the loop below would check nothing and the test would pass.
  expect(texts.length).toBeGreaterThan(4);

  for (const { orig, trans } of (await Promise.all(texts.map(translate))).flat()) {
    const words = orig.trim().split(' ');
    const alone = (await Promise.all(words.map(translate))).flat().map((word) => word.trans);
    // A sentence of one word is the same as its word-by-word version, so it is compared with the
    // original instead: it only has to be translated at all.
    const wordByWord = words.length > 1 ? alone.join(' ') : orig.trim();
    expect(trans.toLowerCase()).not.toBe(wordByWord.toLowerCase());
  }
});
