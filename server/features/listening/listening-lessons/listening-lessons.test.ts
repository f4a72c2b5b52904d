/** @jest-environment node */
import { existsSync, readFileSync } from 'node:fs';
import { join } from 'node:path';

import { LESSON_REALISTIC_LISTEN, STEP_LISTEN } from '../../../../src/constants/listening-codes';
import type { Campaign } from '../../../../src/features/account/campaigns/requests';
import type { LearnResult } from '../../../../src/features/league/weekly-league/records';
import type {
  ListenFinishResult,
  ListeningCourseReply,
  ListeningLesson,
  ListeningLessonEntry,
  ListeningStage,
  ListenStep,
} from '../../../../src/features/listening/listening-lessons/records';
import { ask } from '../../../core/ask';
import type { Learner } from '../../../core/learner';
import { openLearners, type Learners } from '../../../core/learners';
import { isMissionDone, progressAt } from '../../../core/progress';
import { lessonMedia } from '../../../course/lesson-media';
import { findMission } from '../../../course/levels';
import { courseVoice } from '../../../speech/course-voice';
import { SAMPLE_RATE } from '../../../speech/hearing';
import { everyListeningLesson, listeningStages } from './course';

describe('the content', () => {
  const fileOf = (path: string) => join(__dirname, '../../../course/media', path);

  // The prefix "media:" marks each address, so that the tests below can find the addresses in the
  // lessons and turn them back into paths.
  const lessons = everyListeningLesson(lessonMedia((path) => `media:${path}`));

  /** The fields of the steps' data that the tests read. */
  interface Data {
    question?: string;
    answers?: unknown[];
    audio?: string;
    video?: string;
    subtitles?: { start_time: number; end_time: number }[];
  }

  const stepsOf = (stageId: number) =>
    lessons.filter((lesson) => lesson.stageId === stageId).flatMap(({ steps }) => steps);

  // Goes by the start of the key, which leaves out the answer_image fields that picture steps have
  // beside their texts.
  const textsOf = (data: object) =>
    Object.entries(data)
      .filter(([key]) => key.startsWith('answer_text'))
      .map(([, text]) => text as string);

  /** The length of a recording or film, in milliseconds. */
  async function lengthOf(address: string) {
    const path = address.replace('media:', '');
    if (path.endsWith('.mp3')) {
      // A recording's path is a folder and a name. Its length is its number of samples divided by
      // the samples per second, times 1000.
      const [folder = '', name = ''] = path.replace('.mp3', '').split('/');
      return ((await courseVoice(name, folder)).length / SAMPLE_RATE) * 1000;
    }
    const bytes = readFileSync(fileOf(path));
    // In an MP4 file, "mvhd" names the header with the film's length. After the 4 bytes of the
    // name come 4 of version and flags and two dates of 4 bytes each (in version 0), hence 16.
    // Then follow the units per second and the length in those units: 30000 units at 1000 per
    // second make 30 seconds.
    const header = bytes.indexOf('mvhd') + 16;
    return (bytes.readUInt32BE(header + 4) / bytes.readUInt32BE(header)) * 1000;
  }

  it.each([1, 2, 3])('has every type of step in stage %i', (stageId) => {
    const kinds = stepsOf(stageId).map(({ type_learn }) => type_learn);
    // Sorting both sides ignores the order of the steps but not their number, so a type that
    // occurs twice in a stage fails as well.
    expect(kinds.toSorted()).toEqual(
      [...Object.values(STEP_LISTEN), ...Object.values(LESSON_REALISTIC_LISTEN)].toSorted(),
    );
  });

  it('has all files that it refers to', () => {
    const files = JSON.stringify(lessons).match(/(?<=media:)[^"]+/g) ?? [];
    // Without this, a pattern that matches nothing would give an empty list, and the next check
    // would pass without looking at a file.
    expect(files.length).toBeGreaterThan(50);
    expect(files.filter((file) => !existsSync(fileOf(file)))).toEqual([]);
  });

  // Types of step whose number of blanks is fixed or follows from the answers. In the last one,
  // each answer has a blank of its own, so none is left over.
  const BLANKS: Partial<Record<string, (data: Data) => number>> = {
    NGHE_HIEU_5: () => 1,
    NGHE_HIEU_7: () => 1,
    NGHE_THUC_TE_6: () => 1,
    NGHE_THUC_TE_7: ({ answers = [] }) => answers.length,
  };

  const steps = lessons.flatMap((lesson) =>
    lesson.steps.map((step): [string, ListenStep<Data>] => [
      `${lesson.content.english}: ${step.type_learn}`,
      step,
    ]),
  );

  it.each(steps)(
    'has the right number of answers and blanks in %s',
    (_, { type_learn = '', data = {} }) => {
      const answers = data.answers ?? textsOf(data);
      // These two types must have at most one answer; the others need at least two.
      const isAnswered = !['NGHE_THUC_TE_1', 'NGHE_THUC_TE_3'].includes(type_learn);
      expect(answers.length > 1).toBe(isAnswered);
      // Answers can be objects, which a Set tells apart by identity. As JSON, two equal answers
      // become one entry and the sizes differ.
      expect(new Set(answers.map((answer) => JSON.stringify(answer))).size).toBe(answers.length);

      // A highlighted phrase such as "_half_" counts as 2 here, so the number means blanks only
      // for the types checked below.
      const blanks = data.question?.match(/_/g)?.length ?? 0;
      // Strictly more, so that at least one wrong choice remains.
      if (type_learn === 'NGHE_HIEU_4') expect(answers.length).toBeGreaterThan(blanks);
      if (BLANKS[type_learn]) expect(blanks).toBe(BLANKS[type_learn](data));
    },
  );

  it.each(lessons)('shows each line of $content.english while it is heard', async (lesson) => {
    const { subtitles, audio, video } = (lesson.steps as ListenStep<Data>[])
      .map(({ data }) => data ?? {})
      .find((data) => data.subtitles)!;
    const times = subtitles!.flatMap(({ start_time, end_time }) => [start_time, end_time]);
    // Two times for each line: 12 stand for six lines of a film, 8 for four lines of a passage.
    expect(times.length).toBeGreaterThanOrEqual(video ? 12 : 8);
    // In the flat list of starts and ends, rising order means that no line ends before it starts
    // or overlaps the next one. Equal neighbours are allowed.
    expect(times).toEqual(times.toSorted((a, b) => a - b));
    // A film must continue for a while after its last line, because the app's arrows don't lead to a
    // subtitle that lasts until the end of the film.
    const rest = (await lengthOf(video ?? audio ?? '')) - times.at(-1)!;
    // The last subtitle of a recording may run past its end, but by less than 50 milliseconds.
    expect(rest).toBeGreaterThan(video ? 1000 : -50);
  });
});

let learners: Learners;
let learner: Learner;
beforeEach(() => {
  learners = openLearners();
  learner = learners.add({ token: 'lan', profile: { username: 'Lan' } });
});

const COURSE = 'gym/course/listening';

/**
 * Puts the API's prefix after the method. Guests are sent to the open routes, and need an empty
 * string as token, because leaving it out means 'lan'.
 */
async function send<Data>(route: string, body = {}, token: string | undefined = 'lan') {
  const open = token ? '' : 'kivo-open/';
  const reply = await ask(learners, route.replace(' ', ` /kivo/api/v1/${open}`), token, body);
  return reply.body as { status: number; data: Data };
}

const open = async (id: number) =>
  (await send<ListeningLesson>(`GET ${COURSE}/lesson/${id}`)).data as Required<ListeningLesson>;

/** Plays a lesson to its end. Its first steps get the given scores. */
async function play(lesson: Required<ListeningLesson>, scores: number[], finish = {}) {
  // All requests carry the run's turn_play, which ties the scores to the end of the same run. An
  // empty list of scores finishes the lesson without sending any.
  const { turn_play, lesson_id, stage_id, lesson_data } = lesson;
  for (const [index, score] of scores.entries()) {
    const course_lesson_detail_id = lesson_data[index]?.id;
    await send(`POST ${COURSE}/lesson-detail`, { turn_play, course_lesson_detail_id, score });
  }
  // The given fields come last in the body, so they replace the defaults, such as the null
  // mission.
  const { data } = await send<ListenFinishResult>(`POST ${COURSE}/lesson/lesson-complete`, {
    turn_play,
    course_stage_id: stage_id,
    course_stage_lesson_id: lesson_id,
    level_mission_user_id: null,
    consecutive_correct_answers: 0,
    ...finish,
  });
  return data;
}

const points = async ({ turn_play }: ListeningLesson) =>
  (
    await send<LearnResult>(
      `GET leaderboard/learn_result?activity=NGHE_HIEU&activity_turn_play=${turn_play}`,
    )
  ).data;

const UP = { is_show_popup: true, is_stage_up: true, is_stage_down: false };
const DOWN = { is_show_popup: true, is_stage_up: false, is_stage_down: true };
const STAY = { is_show_popup: false, is_stage_up: false, is_stage_down: false };

// The mean covers the scores that were sent, not all steps of the lesson: 100 and 60 give 80,
// which is just enough to move up, and 100 and 59 give 79.5, which is not. A low mean in the first
// stage points back to stage 1, as there is none before it.
it.each([
  ['no other stage after the first lesson of a stage', 11, [100, 100], 100, STAY],
  [
    'the next stage if the last lesson has a mean score of 80',
    13,
    [100, 60],
    80,
    { ...UP, focus_stage_id: 2 },
  ],
  ['no other stage if the last lesson has a mean score just below 80', 13, [100, 59], 79.5, STAY],
  [
    'the first stage again if its last lesson has a mean score of 30',
    13,
    [60, 0],
    30,
    { ...DOWN, focus_stage_id: 1 },
  ],
  [
    'the previous stage if the last lesson has a mean score of 0',
    23,
    [0, 0],
    0,
    { ...DOWN, focus_stage_id: 1 },
  ],
  ['no other stage after the last lesson of the course', 33, [100], 100, STAY],
])('suggests %s', async (_, id, scores, score, change) => {
  expect(await play(await open(id), scores)).toMatchObject({ score, ...change });
});

it('awards points once for each run, and a bonus for right answers in a row', async () => {
  const first = await open(11);
  const finish = { consecutive_correct_answers: 3 };
  const result = await play(first, [100], finish);
  // The reply was lost, so the app sends the end again.
  expect(await play(first, [], finish)).toEqual(result);
  // The end was sent twice, yet the run has earned 20 points and a bonus of 5 only once.
  const earned = await points(first);
  expect(earned).toMatchObject({ activity_score: 20, bonus_score: 5 });
  expect(earned.leaderboard).toBeUndefined();
  expect(await points(first)).toEqual(earned);

  // Opening the lesson again starts another run, which earns 10 instead of 20, and no bonus
  // because no answers in a row are reported.
  const again = await open(11);
  await play(again, [100]);
  expect(await points(again)).toMatchObject({ activity_score: 10, bonus_score: 0 });
});

it.each([
  [3, 'My class'],
  [9, 'The weather today'],
  [13, 'Where is the bank?'],
])('completes the listening mission of level %i with the lesson "%s"', async (level, english) => {
  learner.progress = progressAt({ level });
  // The mission's id is built from its level: level 3 gives 303.
  const id = level * 100 + 3;
  const { data } = await send<Required<ListeningLesson>>(
    `GET learnfeed/level/learn-extend?level_mission_user_id=${id}`,
  );
  const lesson = listeningStages
    .flatMap(({ lessons }) => lessons)
    .find((each) => each.id === data.lesson_id);
  expect(lesson?.content.english).toBe(english);
  expect(lesson?.stageId).toBe(data.stage_id);

  const { mission } = findMission(id)!;
  // Checked before playing too, so that the change can only come from finishing the lesson with
  // the mission's id.
  expect(isMissionDone(learner, mission)).toBe(false);
  expect(await play(data, [100], { level_mission_user_id: id })).toMatchObject(STAY);
  expect(isMissionDone(learner, mission)).toBe(true);
  expect((await points(data)).leaderboard).toBeDefined();
});

it('names the lesson to continue with, and unlocks the stages one by one', async () => {
  const course = async (query = '') =>
    (await send<ListeningCourseReply>(`GET ${COURSE}${query}`)).data;
  const stages = async () =>
    (await send<{ stage_data: ListeningStage[] }>(`GET ${COURSE}/stage?course_id=1`)).data;

  // No scores are sent: finishing a lesson is enough to move on to the next.
  await play(await open(11), []);
  expect(await course()).toMatchObject({ current_stage_id: 1, current_lesson_id: 12 });
  // A stage that is asked for by number is answered with its own first lesson, even while it is
  // still locked.
  expect(await course('?stage_id=3')).toMatchObject({ current_stage_id: 3, current_lesson_id: 31 });
  expect((await stages()).stage_data.map(({ is_lock }) => is_lock)).toEqual([false, true, true]);

  for (const id of [12, 13]) await play(await open(id), []);
  expect(await course()).toMatchObject({ current_stage_id: 2, current_lesson_id: 21 });
  expect((await stages()).stage_data).toMatchObject([
    { is_done: true },
    { is_done: false, is_lock: false },
    { is_lock: true },
  ]);
});

it('announces the list of stages once the first stage is done, until the learner has read the announcement', async () => {
  const announced = async () =>
    (await ask(learners, 'GET /usersv/api/v1/campaign/1', 'lan')).body.data as Campaign;
  // Two of the three lessons don't complete the stage, so nothing is announced yet.
  for (const id of [11, 12]) await play(await open(id), []);
  expect((await announced()).is_open).toBe(false);
  await play(await open(13), []);

  const campaign = await announced();
  expect(campaign).toMatchObject({ is_open: true, router_button_tab: 'LIST_LEVEL_SCREEN' });
  // The path of the banner's address must lead to a real file under the course folder.
  expect(
    existsSync(join(__dirname, '../../../course', new URL(campaign.banner_url!).pathname)),
  ).toBe(true);
  await ask(learners, `PUT /usersv/api/v1/noti-campaign/${campaign.id}`, 'lan');
  expect((await announced()).is_open).toBe(false);
});

it('lets a guest play the first stage, and requires an account for the others', async () => {
  const locks = async (stage: number) => {
    const { data } = await send<{ lessons: ListeningLessonEntry[] }>(
      `GET ${COURSE}/lesson?stage_id=${stage}`,
      {},
      '',
    );
    // As a set, equal locks collapse into one entry, so a single entry means that all lessons of
    // the stage have the same lock.
    return new Set(data.lessons.map(({ lock_type }) => lock_type));
  };
  expect([await locks(1), await locks(2)]).toEqual([new Set([null]), new Set(['LOCK_SIGN_IN'])]);
  expect((await send(`GET ${COURSE}/lesson/11`, {}, '')).status).toBe(200);
  // The lesson itself is refused as well, not just shown as locked in the list.
  expect((await send(`GET ${COURSE}/lesson/21`, {}, '')).status).toBe(401);
});
