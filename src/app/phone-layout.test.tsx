import { fireEvent, screen } from '@testing-library/react-native';
import type { ComponentType } from 'react';
import type { ReactTestRendererJSON } from 'react-test-renderer';

import { GlobalNewHeader } from '#/components/headers/GlobalNewHeader';
import { readScreen } from '#/components/testing/read-screen';
import type { ScreenType } from '#/constants/study-step-codes';
import { initState } from '#/features/account/accounts/requests/profile';
import ConfirmOTPScreen from '#/features/account/accounts/screens/ConfirmOTPScreen';
import FogotPasswordScreen from '#/features/account/accounts/screens/FogotPasswordScreen';
import LoginScreen from '#/features/account/accounts/screens/LoginScreen';
import RegisterScreen from '#/features/account/accounts/screens/RegisterScreen';
import EditProfileScreen from '#/features/account/settings/screens/EditProfileScreen';
import SettingScreen from '#/features/account/settings/screens/SettingScreen';
import { renderInClub } from '#/features/club/club-base/testing/render-in-club';
import ListRoomClubScreen from '#/features/club/club-lobby/ListRoomClubScreen';
import MyLearnScreen from '#/features/course/missions/list/MyLearnScreen';
import DictionaryScreen from '#/features/gym/dictionary/screens/DictionaryScreen';
import GymScreen from '#/features/gym/gym-tab/hub/GymScreen';
import StoryDetailScreen from '#/features/gym/stories/StoryDetailScreen';
import StoryScreen from '#/features/gym/stories/StoryScreen';
import PracticeScreen from '#/features/gym/topic-review/screens/PracticeScreen';
import VietnameseEnglishScreen from '#/features/gym/translator/VietnameseEnglishScreen';
import WeeklyChartScreen from '#/features/league/weekly-league/board/WeeklyChartScreen';
import ProfileUserOtherScreen from '#/features/league/weekly-league/other-learner/ProfileUserOtherScreen';
import FinishLearningScreen from '#/features/lessons/lesson-results/screens/FinishLearningScreen';
import IntroScreen from '#/features/lessons/lesson-results/screens/IntroScreen';
import LearnWordScreen from '#/features/lessons/word-lessons/screens/LearnWordScreen';
import LearnListeningScreen from '#/features/listening/listening-lessons/course/LearnListeningScreen';
import QuestionStartScreen from '#/features/onboarding/first-questions/questions/QuestionStartScreen';
import NewStartScreen from '#/features/onboarding/first-questions/screens/NewStartScreen';
import VocabularyBookScreen from '#/features/profile/books/screens/VocabularyBookScreen';
import ProfileTab from '#/features/profile/profile-tab/screens/ProfileTab';
import DailyReportScreen from '#/features/returning/return-flow/report/DailyReportScreen';
import SearchLearfeedScreen from '#/features/roads/communication-road/search/SearchLearfeedScreen';
import HomeScreen from '#/features/roads/learn-tab/HomeScreen';
import JourneyListScreen from '#/features/roads/road-lists/roads/JourneyListScreen';
import StagesScreen from '#/features/roads/road-lists/stages/StagesScreen';
import ListWordScreen from '#/features/roads/road-lists/words/ListWordScreen';
import Maps from '#/features/roads/stage-map/Maps';
import ListIpaScreen from '#/features/sounds/sound-lessons/course/ListIpaScreen';
import drillSteps from '#/features/study/drill-steps/steps';
import phraseSteps from '#/features/study/phrase-steps/steps';
import scoredSteps from '#/features/study/scored-steps/steps';
import OutlineScreen from '#/features/study/study-outline/outline/OutlineScreen';
import StudyScreen from '#/features/study/study-lessons/player/StudyScreen';
import type { StepPlayers } from '#/features/study/study-lessons/step';
import { offerSteps } from '#/features/study/study-lessons/step-table';
import HomeAIScreen from '#/features/talks/ai-tutor/home/HomeAIScreen';
import ActiveCertificateScreen from '#/features/tests/certificates/earned/ActiveCertificateScreen';
import BeginTestScreen from '#/features/tests/stage-test/screens/BeginTestScreen';
import { GlobalVariable } from '#/services/global-variable';
import { ask } from '#/store/ask';
import { startStore } from '#/store/store';

import { features } from './mounted';
import { phoneOf } from './testing/phone-layout';
import { exercisesOf, serve, serverOf, settle, show, throwCrash } from './testing/served-screen';

// Checks how phones lay out the real screens, with replies from the local server. Browsers lay them out
// differently.

const SMALL_PHONE = { width: 360, height: 712, scale: 3, fontScale: 1 };
/** Widths at which lengths are rounded differently. The second one, 411.43, is that of many Android phones. */
const OTHER_WIDTHS = [402, 1080 / 2.625, 428];

jest.mock('react-native/Libraries/Utilities/Dimensions', () => ({
  __esModule: true,
  default: { get: () => SMALL_PHONE, addEventListener: () => ({ remove() {} }) },
}));
jest.mock('#/platform/push/push-topics', () => ({}));
jest.mock('#/platform/microphone/mic-permission');
jest.mock('#/platform/microphone/microphone', () => require('#/media/microphone/fake-microphone'));
jest.mock('#/services/http/transport', () => ({ transmit: jest.fn() }));
jest.mock('#/platform/files/gallery', () => ({}));
jest.mock('#/platform/files/picked-picture');
jest.mock('#/platform/files/form-file');
jest.mock('#/services/problems');
jest.mock('#/features/club/club-base/connection/connections');

let faultsOf: Awaited<ReturnType<typeof phoneOf>>;

beforeAll(async () => {
  startStore([...features]);
  faultsOf = await phoneOf(SMALL_PHONE, OTHER_WIDTHS);
});
beforeEach(() => {
  // The date is fixed, because some screens show it.
  jest.useFakeTimers({ now: new Date(2026, 2, 4, 9) });
  Object.assign(GlobalVariable, { accessToken: 'lan', deviceId: 'phone' });
});
afterEach(() => jest.useRealTimers());

/** Waits until everything has moved into its place, and returns the faults in the layout. */
async function look() {
  await settle(2000);
  const drawn = screen.toJSON() as ReactTestRendererJSON;
  const faults = readScreen().length ? faultsOf(drawn) : ['nothing to read'];
  screen.unmount();
  throwCrash();
  return faults;
}

async function open(Screen: ComponentType<never>, params?: object, server = serverOf('TU_VUNG')) {
  serve(server);
  void ask(initState, undefined);
  await show(Screen as ComponentType, params);
  return look();
}

describe.each(['TU_VUNG', 'GIAO_TIEP'] as const)('on the road %s', (road) => {
  it.each([
    ['the Learn tab', HomeScreen],
    ['the map', Maps],
    ['the stages', StagesScreen],
    ['the profile', ProfileTab],
  ])('lays out %s without faults', async (_, Screen) => {
    expect(await open(Screen, {}, serverOf(road))).toEqual([]);
  });
});

const LongTitle = () => (
  <GlobalNewHeader title="Hỏi đường, gọi món và làm quen với những người mới gặp trên phố" />
);

it.each<[string, ComponentType<never>, object?]>([
  ['a title of two lines', LongTitle],
  ['the start screen', NewStartScreen],
  ['the first questions', QuestionStartScreen],
  ['the sign-in', LoginScreen],
  ['the sign-up', RegisterScreen],
  ['the password recovery', FogotPasswordScreen, { email: 'lan@example.com', phone: '0900000001' }],
  ['the form for the code', ConfirmOTPScreen, { phone: '0900000001' }],
  ['the roads', JourneyListScreen],
  ['the words of a level', ListWordScreen, { data: { level_id: 1 } }],
  ['the search for a situation', SearchLearfeedScreen],
  ['the missions', MyLearnScreen],
  ['the outline of a study lesson', OutlineScreen, { lesson_id: 98 }],
  ['the start of a lesson', IntroScreen],
  ['the end of a lesson', FinishLearningScreen],
  ['the start of a test', BeginTestScreen, { level_mission_user_id: 1, stage_id: 1 }],
  ['a certificate', ActiveCertificateScreen, { data: { user_name: 'Lan' } }],
  ['the tutor', HomeAIScreen],
  ['the gym', GymScreen],
  ['the dictionary', DictionaryScreen],
  ['the translator', VietnameseEnglishScreen],
  ['the stories', StoryScreen],
  ['a story', StoryDetailScreen, { item: { id: 1 } }],
  ['the reviews', PracticeScreen],
  ['the pronunciation course', ListIpaScreen],
  ['the listening course', LearnListeningScreen],
  ['the league', WeeklyChartScreen],
  ['the profile of another learner', ProfileUserOtherScreen, { data: { user_id: 1000001 } }],
  ['the daily report', DailyReportScreen],
  ['the vocabulary book', VocabularyBookScreen],
  ['the settings', SettingScreen],
  ['the form for personal data', EditProfileScreen],
])('lays out %s without faults', async (_, Screen, params = {}) => {
  expect(await open(Screen, params)).toEqual([]);
});

it('lays out the lobby of the club without faults, once it has scrolled', async () => {
  serve(serverOf());
  renderInClub({ screens: { LIST_ROOM_CLUB_SCREEN: ListRoomClubScreen } });
  fireEvent.scroll(screen.getByText('Club'), { nativeEvent: { contentOffset: { y: 500 } } });
  expect(await look()).toEqual([]);
});

it('lays out each step of a word lesson without faults', async () => {
  for (const exercise of await exercisesOf('WORD&api_version=v3')) {
    const server = async () => ({ status: 200, data: { data_detail: [[[exercise]]] } });
    const faults = await open(LearnWordScreen, { type: 'hoc_tu' }, server);
    expect([exercise.type, ...faults]).toEqual([exercise.type]);
  }
}, 120_000);

it('lays out drills, phrases and scored steps of study lessons without faults', async () => {
  const players: StepPlayers = { ...drillSteps, ...phraseSteps, ...scoredSteps };
  const rules = Object.fromEntries(Object.keys(players).map((type) => [type, {}]));
  offerSteps([{ steps: { rules, load: async () => ({ default: players }) } }]);

  const steps = new Map<ScreenType, object>();
  for (const lesson of [98, 99, 102, 202]) {
    const route = `GET /kivo/api/v1/communicate/lesson_detail_data?lesson_id=${lesson}`;
    const { data } = await serverOf()(route);
    const { lesson_details } = data as { lesson_details: { type: ScreenType }[] };
    for (const step of lesson_details) if (players[step.type]) steps.set(step.type, step);
  }
  expect(steps.size).toBeGreaterThan(9);

  for (const [type, step] of steps) {
    const faults = await open(StudyScreen, { dataSave: { lesson_details: [step] } });
    expect([type, ...faults]).toEqual([type]);
  }
}, 120_000);
