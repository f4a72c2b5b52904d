import type { LearnType } from '#/constants/server-codes';
import type { LevelInfo, LevelMission, RoadType } from '#/features/account/way-in/levels';

import { relearnMission } from './relearn-mission';
import { nextMission, startMission } from './start-mission';
import type { Step } from './steps';

const place = { selectedLevelId: 3, selectedStageId: 2 };
const intro = { title: 'Chào nhau', message: null, thumbnail: 'a.png', showProgress: true };

const mission = (
  type_learn_symbol: LearnType,
  level_mission_user_id: number,
  is_done_mission?: boolean,
): LevelMission => ({ type_learn_symbol, level_mission_user_id, is_done_mission });

const levelOf = (...missions: LevelMission[]): LevelInfo => ({
  level_view_id: 'LEVEL 3',
  intro_title: 'Chào nhau',
  intro_content: '',
  intro_image: 'a.png',
  mission: missions,
});

/** Returns the screen to which a step leads. `answer` is the server's reply, if the step sends a request. */
function end(step: Step | undefined, answer: object) {
  if (!step || !('request' in step)) return step;
  const lead = step.lead as (answer: object) => object;
  return { asked: step.request, ...lead(answer) };
}

const afterIntro = (toScreen: string, paramsToScreen: object) => ({
  route: 'TRANSITION_SCREEN',
  params: { ...intro, toScreen, paramsToScreen },
});

const lesson = (type: LearnType, review?: number) => ({
  level_id: 3,
  level_mission_user_id: 1,
  level_mission_user_id_vocabulary: review,
  type,
  level_view_id: 'LEVEL 3',
});

const ofMission = { level_mission_user_id: 1 };
const ofStage = { ...ofMission, stage_id: 2 };
const structure = { level_id: 3, ...ofMission };
const dictionary = { route: 'GYM_STACK', params: { screen: 'DICTIONARY_SCREEN' } };
const review = { asked: 'stageReview', route: 'COMPLETE_ROUTE' };

const ipaReply = { status: 200, url: '/extend', data: { course_ipa_id: 7, questions: [{}] } };
function pronunciation(type_learn: string) {
  const info = { isFromHome: true, type_learn, id: 7, ...ofMission };
  return {
    asked: 'content',
    route: 'LEARN_IPA_SCREEN',
    params: { data: ipaReply, info: { ...ipaReply, ...info }, infoLession: info, isFromHome: true },
  };
}

const shared: [LearnType, object, object?][] = [
  ['ipa_learn_pair', pronunciation('HOC_PHAT_AM'), ipaReply],
  ['ipa_div_pair', pronunciation('CAP_TU'), ipaReply],
  ['ipa_practice', pronunciation('LUYEN_TAP'), ipaReply],
  [
    'xem_video',
    { asked: 'content', route: 'DETAIL_VIDEO_SCREEN', params: { id: 4 } },
    { data: { id: 4 } },
  ],
  ['xem_video', { asked: 'content', route: 'LIBRARY_VIDEO_SCREEN' }, { data: [] }],
  [
    'long_tieng',
    { asked: 'content', route: 'VIDEO_LEARNING', params: { id: 5, initTab: 'dubbing' } },
    { data: { video: { id: 5 } } },
  ],
  ['tra_tu', dictionary],
];

describe("the main button of a level's card", () => {
  const certificate = { name: 'B1' };

  it.each<[LearnType, object | undefined, object?]>([
    ['hoc_tu', afterIntro('LEARN_WORD_SCREEN', lesson('hoc_tu', 8))],
    ['hoc_cum', afterIntro('LEARN_PHRASE_SCREEN', lesson('hoc_cum', 9))],
    ['hoc_cau_truc', afterIntro('STRUCT_PHRASE', structure)],
    ['ON_CAU_TRUC', afterIntro('STRUCT_PHRASE', structure)],
    ['nghe_hieu', { route: 'LISTENING_SCREEN', params: { ...ofMission, isFromHome: true } }],
    ['giao_tiep', { route: 'COMMUNICATE_STUDY_SCREEN', params: { data: ofMission } }],
    [
      'ai_lumora',
      {
        route: 'SITUATION_OUTLINE_FROM_LEARNFEED',
        params: { item: mission('ai_lumora', 1, false), isFromLearnfeed: true },
      },
    ],
    ['test_cuoi_chang', { route: 'BEGIN_TEST_SCREEN', params: ofStage }],
    ['danh_gia_chang', review],
    ['long_tieng', { asked: 'content', route: 'LIST_VOICE_OVER_SCREEN' }],
    [
      'chung_chi_hoan_thanh',
      { asked: 'certificate', route: 'CONGRATULATIONS_SCREEN', params: { data: certificate } },
      certificate,
    ],
    ['phat_am', undefined],
    ...shared,
  ])(
    'leads to the screen for a mission of the type "%s", if there is one',
    (type, expected, answer = {}) => {
      const next = mission(type, 1, false);
      const level = levelOf(next, mission('on_tu', 8), mission('on_cum', 9));
      expect(end(startMission(next, level, place, {}), answer)).toEqual(expected);
    },
  );

  it.each<[string, { name?: string | null; username?: string }]>([
    ['NAME_INPUT', {}],
    ['NAME_INPUT', { name: 'Lan', username: 'HỌC VIÊN The Lumora 12' }],
    ['QUESTION_JOB', { name: null, username: 'Lan' }],
  ])('starts the learning path at %s for the learner %j', (route, learner) => {
    const path = mission('lo_trinh', 1, false);
    expect(startMission(path, levelOf(path), place, learner)).toEqual({ route });
  });

  it.each([
    ['the first mission that isn’t done', [true, false, false], 2],
    ['the first lesson of a level that is done', [true, true, true], 3],
    ['the first lesson if no mission says whether it is done', [undefined, undefined], 3],
    ['nothing on an empty level', [], undefined],
  ])('continues with %s', (_, done, id) => {
    const types: LearnType[] = ['xem_video', 'giao_tiep', 'hoc_cum'];
    const missions = types.map((type, index) => mission(type, index + 1, done[index]));
    const level = levelOf(...(done.length > 0 ? missions : []));
    expect(nextMission(level)?.level_mission_user_id).toBe(id);
  });

  it('passes the ids of the missions to a lesson that leads on to the learning path', () => {
    const missions = (isDone: boolean) => [
      mission('on_tu', 8, isDone),
      mission('hoc_tu', 1, true),
      mission('lo_trinh', 2, true),
    ];
    const ids = { ...ofMission, level_mission_user_id_vocabulary: 8, level_view_id: 'LEVEL 3' };
    const start = (level: LevelInfo) => startMission(nextMission(level)!, level, place, {});

    const first = { level_id: 3, type: 'hoc_tu', isSkipFinish: true, data: { ...intro, ...ids } };
    expect(start(levelOf(...missions(false)))).toEqual(afterIntro('LEARN_WORD_SCREEN', first));
    const again = { level_id: 3, type: 'hoc_tu', ...ids };
    expect(start(levelOf(...missions(true)))).toEqual(afterIntro('LEARN_WORD_SCREEN', again));
  });
});

describe('the button "Học lại", which repeats a mission', () => {
  const words = { ...lesson('hoc_tu', 8), isRelearn: true };
  const road = { ...place, branch_type: 'TU_VUNG' as const, isNewFollowTuVung: false };
  const relearn = (type: LearnType, on = {}) => {
    const done = mission(type, 1, true);
    const level = levelOf(done, mission('on_tu', 8), mission('on_cum', 9));
    return relearnMission(done, level, { ...road, ...on });
  };

  it.each<[LearnType, object | undefined, object?]>([
    ['hoc_tu', afterIntro('LEARN_WORD_SCREEN', words)],
    ['hoc_cum', afterIntro('LEARN_PHRASE_SCREEN', { ...lesson('hoc_cum', 9), isRelearn: true })],
    ['hoc_cau_truc', afterIntro('STRUCT_PHRASE', { ...structure, isRelearn: true })],
    [
      'nghe_hieu',
      { asked: 'lesson', route: 'LISTENING_SCREEN', params: { ...ofMission, isFromHome: true } },
    ],
    [
      'giao_tiep',
      { asked: 'lesson', route: 'COMMUNICATE_STUDY_SCREEN', params: { data: ofMission } },
    ],
    [
      'ai_lumora',
      {
        asked: 'situation',
        route: 'SITUATION_OUTLINE_FROM_LEARNFEED',
        params: {
          item: mission('ai_lumora', 1, true),
          isFromLearnfeed: true,
          customData: { title: 'Ở quán' },
          isPractice: true,
        },
      },
      { title: 'Ở quán' },
    ],
    [
      'test_cuoi_chang',
      { route: 'DONE_FINISH_TEST_SCREEN', params: { ...ofStage, re_learn: true } },
    ],
    ['danh_gia_chang', { ...review, params: { isNotRating: true } }],
    ['lo_trinh', undefined],
    ['phat_am', undefined],
    ...shared,
  ])(
    'leads to the screen that repeats a mission of the type "%s", if there is one',
    (type, expected, answer = {}) => {
      expect(end(relearn(type), answer)).toEqual(expected);
    },
  );

  it('shows the words first on the communication road, and opens nothing if the road is unknown', () => {
    const to = (branch_type: RoadType | null) => relearn('hoc_tu', { branch_type });
    const data = { level_id: 3, ...intro, toScreen: 'LEARN_WORD_SCREEN', paramsToScreen: words };
    expect(to('GIAO_TIEP')).toEqual({ route: 'LIST_WORD_SCREEN', params: { data } });
    expect(to(null)).toBeUndefined();
  });

  it('tells the list of videos to dub which road to lead back to', () => {
    const params = { isFromLearnfeed: true };
    expect(end(relearn('long_tieng', { isNewFollowTuVung: true }), {})).toMatchObject({ params });
  });
});
