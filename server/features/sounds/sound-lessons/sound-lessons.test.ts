/** @jest-environment node */
import { existsSync } from 'node:fs';
import { join } from 'node:path';

import type { IpaLessonItem } from '../../../../src/features/account/accounts/store/sound-lesson';
import type { LevelInfo, LevelListResponse } from '../../../../src/features/account/way-in/levels';
import type { LearnResult } from '../../../../src/features/league/weekly-league/records';
import type {
  IpaLessonList,
  IpaQuestion,
  IpaQuestionSet,
} from '../../../../src/features/sounds/pronunciation/course';
import type {
  IpaLessonDetail,
  IpaLessonSummary,
  IpaOutline,
} from '../../../../src/features/sounds/pronunciation/newer-course';
import { ask } from '../../../core/ask';
import type { Learner } from '../../../core/learner';
import { openLearners, type Learners } from '../../../core/learners';
import { progressAt } from '../../../core/progress';
import { lessonMedia } from '../../../course/lesson-media';
import { levels } from '../../../course/levels';
import { minhAn } from '../../../demo/minh-an';
import { everySoundLesson } from './every-lesson';
import { soundWords } from './words';

const TOKEN = 'lan';
let learners: Learners;
let learner: Learner;
beforeEach(() => {
  learners = openLearners(undefined, { demos: [minhAn] });
  learner = learners.add({ token: TOKEN, profile: { username: 'Lan' } });
});

const data = async <Data>(route: string, token?: string, body = {}) =>
  (await ask(learners, route, token, body)).body.data as Data;
const course = (token?: string) => `/kivo/api/v1${token ? '' : '/kivo-open'}`;

const list = async (token?: string) =>
  (await data<Required<IpaLessonList>>(`GET ${course(token)}/gym/ipa/lesson`, token)).ipa_lessons;
const partOf = (id: number, part: string, token?: string) =>
  data<Required<IpaQuestionSet>>(
    `GET ${course(token)}/gym/ipa/question?lesson_id=${id}&type_learn=${part}`,
    token,
  );
const mission = (id: number) =>
  data<Required<IpaQuestionSet>>(
    `GET ${course(TOKEN)}/learnfeed/level/learn-extend?level_mission_user_id=${id}`,
    TOKEN,
  );

/** Saves the result of a part's last question, as the app does. */
const finish = ({ turn_play, questions }: Required<IpaQuestionSet>, token?: string, run = 0) =>
  data(`POST ${course(token)}/gym/ipa/save-result`, token, {
    turn_play,
    course_ipa_detail_id: questions.at(-1)?.course_ipa_detail_id,
    is_last_question: true,
    consecutive_correct_answers: run,
  });

const openParts = ({ pronounce, pair, practice }: IpaLessonItem) =>
  [pronounce, pair, practice].map((part) => (part?.is_lock ? '-' : 'open')).join(' ');

const all = everySoundLesson(lessonMedia((path) => path));
const questions = all.lessons.flatMap(({ parts }) => parts.flatMap((part) => part.questions));

describe('every lesson', () => {
  const spoken = [
    ...questions
      .filter(({ type_learn }) => type_learn !== 'KIEM_TRA')
      .map(({ data: word = {} }) => ({ word: word.word ?? word.content ?? '', ...word })),
    ...all.items.flatMap(({ type, data: item }) => {
      if (type === 'IPA_PRONUNCIATION') return { ...item, word: item!.word_en! };
      if (type === 'IPA_PAIR')
        return item!.questions!.map((each) => ({ ...each, word: each.word_en! }));
      return [];
    }),
  ];

  it('names only files that exist', () => {
    const text = JSON.stringify(all);
    const files = new Set(
      [...text.matchAll(/"([\w-]+\/[\w-]+\.(?:mp3|mp4|webp))"/g)].map((m) => m[1]!),
    );
    expect(files.size).toBeGreaterThan(90);
    const missing = [...files].filter(
      (file) => !existsSync(join(__dirname, '../../../course/media', file)),
    );
    expect(missing).toEqual([]);
  });

  it('gives the meaning of each word to say, and practises a sound that the word contains', () => {
    const wrong = spoken.filter(({ word, check_ipa }) => {
      const sounds = soundWords[word]?.letters.map(([, first]) => `/${first}/`) ?? [];
      return !check_ipa || !sounds.includes(check_ipa);
    });
    expect(wrong).toEqual([]);
    expect(
      spoken.filter(
        (word) => !('meaning_vn' in word ? word.meaning_vn : 'word_vi' in word && word.word_vi),
      ),
    ).toEqual([]);
  });

  it('has a film and three words in the first part, two pairs of words in the second, and four questions in the third', () => {
    for (const { lesson, parts } of all.lessons) {
      const [guide, pair, practice] = parts.map((part) => part.questions) as [
        IpaQuestion[],
        IpaQuestion[],
        IpaQuestion[],
      ];
      expect(guide.map(({ video_instruction_path }) => !!video_instruction_path)).toEqual([
        true,
        false,
        false,
      ]);
      expect(
        guide.every(({ has_seen_video_instruction }) => has_seen_video_instruction === false),
      ).toBe(true);
      const sign = `/${lesson.sound}/`;
      const signs = pair.map((word) => word.data?.check_ipa);
      expect([signs.length, signs[0], signs[2]]).toEqual([4, sign, sign]);
      expect([signs[1], signs[3]]).not.toContain(sign);
      expect(practice.map(({ type_learn }) => type_learn).sort()).toEqual([
        'KIEM_TRA',
        'KIEM_TRA',
        'LUYEN_TAP',
        'LUYEN_TAP',
      ]);
    }
    const ids = questions.map(({ course_ipa_detail_id }) => course_ipa_detail_id);
    expect(new Set(ids).size).toBe(ids.length);
  });

  it('leaves a gap that every answer fits, and marks one answer as right', () => {
    for (const { data: question = {}, type_learn, audio_path } of questions) {
      if (type_learn !== 'KIEM_TRA') continue;
      const { content = '', answer_list = [], correct_answer = '' } = question;
      const fits = new RegExp(`^${content.replace('_', '\\w+')}$`);
      expect(answer_list.filter((answer) => fits.test(answer))).toEqual(answer_list);
      expect(new Set(answer_list).size).toBe(2);
      expect(answer_list).toContain(correct_answer);
      expect(audio_path).toBe(`voices/${correct_answer}.mp3`);
    }
    const answered = all.items.flatMap((item) => {
      if (item.type === 'IPA_SELECT') return [item.data!.answers!];
      if (item.type !== 'IPA_INTERACTIVE_VIDEO') return [];
      return item.data!.questions!.map(({ answers }) => answers!);
    });
    expect(answered).toHaveLength(4);
    for (const answers of answered) {
      expect(answers.filter(({ is_right_answer }) => is_right_answer)).toHaveLength(1);
    }
  });
});

describe('the sound course', () => {
  it('opens a part once the one before is done, and needs an account from the third lesson on', async () => {
    expect(openParts((await list())[0]!)).toBe('open - -');
    const guide = await partOf(1, 'HOC_PHAT_AM');
    await finish(guide);
    await finish(guide);
    expect((await list()).slice(0, 2).map(openParts)).toEqual(['open open -', 'open - -']);
    await finish(await partOf(1, 'CAP_TU'));
    expect(openParts((await list())[0]!)).toBe('open open open');
    const seen = (await partOf(1, 'HOC_PHAT_AM')).questions;
    expect(seen.every(({ has_seen_video_instruction }) => has_seen_video_instruction)).toBe(true);

    const locked = async (token?: string) =>
      (await list(token)).map((each) => !!each.is_lock_register);
    expect(await locked()).toEqual([false, false, true, true, true, true]);
    expect(await locked(TOKEN)).not.toContain(true);
    expect(await partOf(3, 'HOC_PHAT_AM')).toBeUndefined();
  });

  it('gives points whenever a part is done, but shows the league only after a mission', async () => {
    const points = (turn: number) =>
      data<LearnResult>(
        `GET ${course(TOKEN)}/leaderboard/learn_result?activity=IPA&lesson_id=2&activity_turn_play=${turn}`,
        TOKEN,
      );
    learner.progress = progressAt({ level: 7 });
    const first = await partOf(2, 'HOC_PHAT_AM', TOKEN);
    await finish(first, TOKEN, 3);
    expect(await points(first.turn_play)).toMatchObject({ activity_score: 20, bonus_score: 5 });
    expect((await points(first.turn_play)).leaderboard).toBeUndefined();

    const again = await mission(703);
    await finish(again, TOKEN);
    expect(again.turn_play).not.toBe(first.turn_play);
    expect(await points(again.turn_play)).toMatchObject({ activity_score: 10, bonus_score: 0 });
    expect((await points(again.turn_play)).leaderboard).toBeDefined();
  });
});

describe('level 7, which teaches a sound', () => {
  const level = async () =>
    (await data<LevelInfo>(`GET ${course(TOKEN)}/learnfeed/level/7`, TOKEN)).mission!.map(
      ({ level_mission_user_id, is_done_mission }) => [level_mission_user_id, is_done_mission],
    );
  const current = async () =>
    (await data<LevelListResponse>(`GET ${course(TOKEN)}/learnfeed/level`, TOKEN)).current_level_id;

  it("is done once the learner has done the missions for all three parts of the sound's lesson", async () => {
    learner.progress = progressAt({ level: 7 });
    Object.assign(learner.progress.missions, { 701: 5, 702: 5, 706: 1 });
    const kinds = [];
    for (const id of [703, 704, 705]) {
      expect(await current()).toBe(7);
      const part = await mission(id);
      kinds.push([part.course_ipa_id, part.questions[0]?.type_learn]);
      await finish(part, TOKEN);
    }
    expect(kinds).toEqual([
      [2, 'HOC_PHAT_AM'],
      [2, 'CAP_TU'],
      [2, 'KIEM_TRA'],
    ]);
    expect(await current()).toBe(8);
  });

  it('stays done for a learner who finished it before some of the missions were added', async () => {
    learner.progress = progressAt({ level: 7 });
    Object.assign(learner.progress.missions, { 701: 5, 702: 5, 703: 3 });
    expect(await current()).toBe(8);
    await finish(await mission(703), TOKEN);
    expect(await level()).toEqual([701, 702, 703, 704, 706, 705].map((id) => [id, true]));
  });

  it('is done in the demo account, as is level 3, so that their missions can be learned again', async () => {
    const done = await data<LevelInfo>(`GET ${course('demo')}/learnfeed/level/7`, 'demo');
    const heard = await data<LevelInfo>(`GET ${course('demo')}/learnfeed/level/3`, 'demo');
    const missions = [...done.mission!, ...heard.mission!];
    expect(missions.filter(({ is_done_mission }) => !is_done_mission)).toEqual([]);
    expect(missions.map(({ type_learn_symbol }) => type_learn_symbol)).toEqual(
      expect.arrayContaining(['ipa_learn_pair', 'ipa_div_pair', 'ipa_practice', 'nghe_hieu']),
    );
  });
});

it('marks the finished sessions of the newer lesson, and offers its survey once', async () => {
  const learn = '/kivo/api/v2/ipa';
  const { lesson_id } = (await data<IpaLessonList>(`GET ${course()}/gym/ipa/lesson`)).extend_ipa!;
  const marks = async () =>
    (await data<IpaOutline>(`GET ${learn}/outline?lesson_id=${lesson_id}`)).groups!.flatMap(
      ({ sessions = [] }) => sessions.map(({ is_done }) => is_done),
    );
  expect(await marks()).not.toContain(true);

  const detail = await data<IpaLessonDetail>(`GET ${learn}/detail_data?lesson_id=${lesson_id}`);
  const [video, ...others] = detail.data!;
  const save = (id: unknown) =>
    data(`POST ${learn}/save_detail_result`, undefined, {
      lesson_id,
      turn_play: detail.turn_play,
      lesson_detail_id: id,
    });
  await save(video!.lesson_detail_id);
  await save(others[0]!.lesson_detail_id);
  expect((await marks()).slice(0, 3)).toEqual([true, false, false]);
  for (const item of others) await save(item.lesson_detail_id);
  expect(await marks()).not.toContain(false);

  const summary = () =>
    data<IpaLessonSummary>(`GET ${learn}/lesson_summary?lesson_id=${lesson_id}`);
  expect((await summary()).survey).toMatchObject({ url: 'http://server/survey' });
  expect((await summary()).survey).toBeUndefined();
});

it('has a lesson for the sound of every level', () => {
  const sounds = all.lessons.map(({ lesson }) => lesson.sound);
  expect(levels.filter(({ sound }) => sound && !sounds.includes(sound))).toEqual([]);
});
