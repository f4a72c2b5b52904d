/** @jest-environment node */
import type {
  LevelInfo,
  LevelListResponse,
  LevelMission,
} from '../src/features/account/way-in/levels';
import type { DubVideoPage } from '../src/features/films/dub-lists/requests';
import type { VideoPage } from '../src/features/films/video-library/requests';
import type { RerezOzaDetail } from '../src/features/films/videos/records';
import type { ListeningLesson } from '../src/features/listening/listening-lessons/records';
import type { SituationItem } from '../src/features/talks/ai-tutor/situations';
import type { ConversationOpening } from '../src/features/talks/voice-chat/records';
import type { StageTest } from '../src/features/tests/stage-test/requests';
import { toWav } from '../src/media/microphone/wav';
import { answerCall } from './core/dispatch';
import { openLearners } from './core/learners';
import { levels } from './course/levels';
import { guessingEar } from './speech/guess';
import { SAMPLE_RATE } from './speech/hearing';

// Finishing a dub calls for no rendered film here, so `render` does nothing.
jest.mock('./features/films/dubbing/render', () => ({ render: () => {}, linksOf: () => false }));

/**
 * All requests of the test share these learners, so what one mission saves is there for the next.
 * The token must be the one that `send` puts into its headers.
 */
const learners = openLearners();
learners.add({ token: 'lan', profile: { username: 'Lan' } });

/**
 * Three seconds of a steady tone. Its peak of 8000 stays well within the 32767 that a 16-bit
 * sample can hold.
 */
const voice = Int16Array.from({ length: 3 * SAMPLE_RATE }, (_, at) => 8000 * Math.sin(at / 5));
const take = () => new File([Buffer.from(toWav([voice], SAMPLE_RATE))], 'take.wav');

/**
 * Hands a request straight to the server's dispatcher, without a network. The route is a method
 * and an address with one space between them: “GET learnfeed/level” asks for
 * `/kivo/api/v1/learnfeed/level`, while an address with a leading slash is kept as it is. The host
 * only serves to make the address parse.
 */
async function send<Data>(route: string, body = {}, files = {}) {
  const [method = '', address = ''] = route.split(' ');
  const { pathname, searchParams } = new URL(
    address.startsWith('/') ? address : `/kivo/api/v1/${address}`,
    'http://server',
  );
  const received = {
    method,
    path: pathname,
    query: Object.fromEntries(searchParams),
    headers: { authorization: 'lan', host: 'server' },
    body,
    files,
  };
  const reply = (await answerCall(received, learners, guessingEar)).body;
  // The status is read from the reply's body. Throwing here makes a refused request fail the test
  // under its own route, not later as missing data.
  if (reply.status !== 200) throw new Error(`${route}: ${reply.message}`);
  return reply.data as Data;
}
const get = <Data>(path: string) => send<Data>(`GET ${path}`);

const LEVEL = 'learnfeed/level';
const contentOf = <Data>({ level_mission_user_id: id }: LevelMission) =>
  get<Data>(`${LEVEL}/learn-extend?level_mission_user_id=${id}`);

type Play = (mission: LevelMission, level: number) => Promise<unknown>;

interface Exercise {
  data?: { word_id?: number };
}

/** Saves a result for each word, phrase or structure of a level's lesson, as its steps do. */
const playItems =
  (kind: string, save: string): Play =>
  async ({ level_mission_user_id }, level) => {
    // The saves below must carry the `turn_play` that came with these exercises.
    const { data_detail, turn_play } = await get<{ data_detail: object[]; turn_play: number }>(
      `${LEVEL}/learn-or-practice?level_id=${level}&type_learn=${kind}&api_version=v3`,
    );
    // The exercises may lie in nested lists, and several can be about the same word. Flattening
    // them and collecting the ids in a set saves each word once.
    const exercises = data_detail.flat(2) as Exercise[];
    for (const word_id of new Set(exercises.map(({ data }) => data?.word_id))) {
      const result = { word_id, turn_play, level_mission_user_id, is_correct_answer: true };
      await send(save, result);
    }
  };
/**
 * Both missions on structures save through this route, `ON_CAU_TRUC` included.
 */
const LEARN = `POST ${LEVEL}/save-learning-deepl`;
const PRACTISE = `PUT ${LEVEL}/save-practice-deepl`;

/**
 * Saves the last question alone, marked as such. The test then expects this to complete the
 * mission, whatever was left unanswered before it.
 */
const playSounds: Play = async (mission) => {
  const { turn_play, questions } = await contentOf<{
    turn_play: number;
    questions: { course_ipa_detail_id: number }[];
  }>(mission);
  const { course_ipa_detail_id } = questions.at(-1)!;
  const result = { turn_play, course_ipa_detail_id, is_last_question: true };
  return send('POST gym/ipa/save-result', result);
};

/**
 * Opens a conversation on the topic of the lesson's first step, then sends the same recording
 * again and again until the tutor ends the talk.
 */
const playTalk: Play = async ({ lesson_id }) => {
  const lesson = await get<SituationItem>(`communicate/lesson_detail_data?lesson_id=${lesson_id}`);
  const ai_lumora_topic_id = lesson.lesson_details![0]!.data.id;
  const { conversation_id } = await send<ConversationOpening>('POST ai_conversation', {
    ai_lumora_topic_id,
  });
  // Nothing but the server's finishing message ends this loop. A reply without messages leads to
  // another take.
  for (let isOver = false; !isOver;) {
    // The conversation's id travels as JSON text in a field beside the audio file.
    const { group_bot_message_id } = await send<{ group_bot_message_id: number }>(
      'POST ai_conversation/chat_audio',
      { conversation_message: JSON.stringify({ conversation_id }) },
      { audio_file: take() },
    );
    const { messages } = await get<{ messages: { is_finish_message?: boolean }[] }>(
      `ai_conversation/chat?message_id=${group_bot_message_id}`,
    );
    isOver = !!messages.at(-1)?.is_finish_message;
  }
};

/**
 * The leading slash keeps `send` from putting its usual prefix before it.
 */
const VIDEO = '/learnext/api/v1/video';

/** How to complete each type of mission, with the requests that the app sends. */
const plays: Partial<Record<string, Play>> = {
  hoc_tu: playItems('WORD', LEARN),
  on_tu: playItems('WORD', PRACTISE),
  hoc_cum: playItems('PHRASE', LEARN),
  on_cum: playItems('PHRASE', PRACTISE),
  hoc_cau_truc: playItems('STRUCTURE', LEARN),
  ON_CAU_TRUC: playItems('STRUCTURE', LEARN),
  ipa_learn_pair: playSounds,
  ipa_div_pair: playSounds,
  ipa_practice: playSounds,
  ai_lumora: playTalk,
  // Saves the steps one after another in the lesson's order, all under the same turn.
  async giao_tiep(mission) {
    const { lesson_id, lesson_turn_play, lesson_details } =
      await contentOf<Required<SituationItem>>(mission);
    for (const { lesson_detail_id } of lesson_details) {
      await send('POST communicate/save_lesson_detail_complete', {
        lesson_id,
        lesson_turn_play,
        lesson_detail_id,
      });
    }
  },
  // The request names the stage and the lesson differently from the lesson's own fields, and the
  // mission's id comes from the mission.
  async nghe_hieu(mission) {
    const lesson = await contentOf<ListeningLesson>(mission);
    return send('POST gym/course/listening/lesson/lesson-complete', {
      turn_play: lesson.turn_play,
      course_stage_id: lesson.stage_id,
      course_stage_lesson_id: lesson.lesson_id,
      level_mission_user_id: mission.level_mission_user_id,
    });
  },
  tra_tu: () => get('/learnext/api/v1/dictionary/search?word=hello'),
  // A mission may name its video. If it doesn't, the first of the new ones is taken, and opening
  // its details has to be enough.
  async xem_video(mission) {
    const { id } = await contentOf<{ id?: number }>(mission);
    const chosen = id ?? (await get<VideoPage>(`${VIDEO}/new?page=1`)).list_video![0]!.id;
    return get(`${VIDEO}/detail?video_id=${chosen}`);
  },
  // The video is chosen as in `xem_video`, but here the details also give the turn that the finish
  // must name.
  async long_tieng(mission) {
    const { video } = await contentOf<{ video?: { id: number } }>(mission);
    const chosen = video?.id ?? (await get<DubVideoPage>(`${VIDEO}/dub?page=1`)).videos![0]!.id;
    const { turn_play } = await get<RerezOzaDetail>(`${VIDEO}/dub/detail?video_id=${chosen}`);
    return send(`PUT ${VIDEO}/dub/${chosen}/finish`, { turn_play, score: 80, speak_data: [] });
  },
  // Answers a single vocabulary question, then asks for the final result of the same turn. Only
  // that second request carries the mission's id, so it is the one that can complete the mission.
  async test_cuoi_chang({ level_mission_user_id }, level) {
    const { stageId: stage_id } = levels.find(({ id }) => id === level)!;
    const { turn_play, vocabulary } = await get<StageTest>(`stage_test?stage_id=${stage_id}`);
    const [question] = vocabulary!;
    await send('POST stage_test/save_result/', {
      stage_id,
      turn_play,
      question_id: question!.question_id,
      data: question,
      score: 1,
    });
    return get(
      `stage_test/final_result?stage_id=${stage_id}&turn_play=${turn_play}&level_mission_user_id=${level_mission_user_id}`,
    );
  },
  danh_gia_chang: ({ level_mission_user_id }) =>
    send('POST learnfeed/stage/stage-rating', { level_mission_user_id }),
  chung_chi_hoan_thanh: ({ level_mission_user_id: id }) =>
    get(`learnfeed/certificate?mission_id=${id}`),
};

// Plays the road as one long story: no level can be tested alone, as each starts from the progress
// that the levels before it have left.
it('lets the learner complete the vocabulary road, mission by mission, from the first level to the certificate', async () => {
  for (const { id } of levels) {
    // Holds only if completing the level before has moved the learner on to this one.
    expect((await get<LevelListResponse>(LEVEL)).current_level_id).toBe(id);
    for (;;) {
      // The level is fetched anew in each round, because a completed mission can change what the
      // next one looks like. The loop ends when no mission is left undone.
      const { mission = [] } = await get<LevelInfo>(`${LEVEL}/${id}`);
      const next = mission.find(({ is_done_mission }) => !is_done_mission);
      if (!next) break;
      // The first mission that isn't done must be open to the learner, or the road would be stuck
      // here.
      expect(next.is_hidden).toBeUndefined();
      // A type of mission that is missing from `plays` throws here, so a new one needs an entry
      // there.
      await plays[next.type_learn_symbol]!(next, id);
      const after = await get<LevelInfo>(`${LEVEL}/${id}`);
      const done = after.mission!.find(
        (each) => each.level_mission_user_id === next.level_mission_user_id,
      );
      // The level and the type are compared along with the flag so that a failure shows which
      // mission it was.
      expect([id, next.type_learn_symbol, done!.is_done_mission]).toEqual([
        id,
        next.type_learn_symbol,
        true,
      ]);
    }
  }
});
