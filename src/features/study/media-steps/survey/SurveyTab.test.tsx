import { act, screen } from '@testing-library/react-native';
import { WebView } from 'react-native-webview';

import { pass } from '#/components/testing/render-in-host';
import PopupSurvey from '#/features/feedback/reports-and-surveys/PopupSurvey';
import { LESSON, press, renderLesson, stack } from '#/features/lessons/lesson-base/render-lesson';
import { WebPage } from '#/platform/drawing/web-page';
import { GlobalVariable } from '#/services/global-variable';

import { SurveyTab } from './SurveyTab';

jest.mock('react-native-webview', () => ({ WebView: () => null }));

function open(link = 'https://forms.example/a', profile = {}) {
  const onNext = jest.fn();
  const ids = { lesson_id: 101, lesson_detail_id: 3, turnPlay: 7 };
  const Lesson = () => (
    <>
      <SurveyTab data={{ data: { link } }} {...ids} toNextModule={onNext} />
      <PopupSurvey />
    </>
  );
  renderLesson(Lesson, {}, { user: { profile } });
  pass(0);
  return onNext;
}

const form = () => screen.UNSAFE_getByType(WebView).props;
const load = () => act(() => form().onLoad());
const post = (data: string) => act(() => form().onMessage({ nativeEvent: { data } }));
const has = (name: string) => screen.queryByRole('button', { name }) !== null;

beforeEach(() => {
  jest.useFakeTimers({ now: new Date(2024, 2, 7, 9, 5, 3) });
  Object.assign(GlobalVariable, { deviceId: 'abc', accessToken: undefined });
});
afterEach(() => jest.useRealTimers());

it.each([
  [undefined, {}, 'abc', null, null],
  ['token', { id: 9, phone: '+8490' }, null, '+8490', 9],
])(
  "puts the ids of the learner and the lesson into the form's address (token: %p)",
  (accessToken, profile, device, phone, id) => {
    GlobalVariable.accessToken = accessToken;
    open('https://forms.example/a?b=c#phone=xxx', profile);
    pass(5000);
    load();
    expect(form().source.uri).toBe(
      `https://forms.example/a?b=c#device_id=${device}&lesson_detail_id=3&lesson_id=101` +
        `&lesson_turn_play=7&phone=${phone}&survey_start_time=07_03_2024-09_05_03&user_id=${id}`,
    );
  },
);

it('continues five seconds after the form has been sent, and ignores other messages', () => {
  const onNext = open();
  load();
  ['hello', 'null', '{"success":"true"}'].forEach(post);
  expect(has('Tiếp tục')).toBe(false);
  post('{"success":true}');
  expect(has('Thoát khảo sát')).toBe(false);
  pass(4000);
  post('{"success":true}');
  expect(screen.getByText(/sau 1 giây/)).toBeTruthy();
  expect(onNext).not.toHaveBeenCalled();
  pass(1000);
  pass(0);
  expect(onNext.mock.calls).toEqual([[]]);
});

it('continues only once if the learner presses the button before the countdown ends', () => {
  const onNext = open();
  load();
  post('{"success":true}');
  press('Tiếp tục');
  expect(onNext).toHaveBeenCalledTimes(1);
  pass(10_000);
  expect(onNext).toHaveBeenCalledTimes(1);
});

it('asks before it leaves the lesson', () => {
  open();
  expect(has('Thoát khảo sát')).toBe(false);
  load();
  press('Thoát khảo sát');
  press('Tiếp tục khảo sát');
  expect(stack()).toContain(LESSON);
  press('Thoát khảo sát');
  press('Thoát ra bài học');
  expect(stack()).not.toContain(LESSON);
});

it('lets the learner reload or skip a form that failed to load', () => {
  const onNext = open();
  const { onError, onLoad } = form();
  act(() => [onError, onLoad].forEach((tell) => tell()));
  press('Thử lại');
  expect(screen.getByText(/Đang tải khảo sát/)).toBeTruthy();
  act(() => form().onHttpError({ nativeEvent: { statusCode: 404 } }));
  press('Tiếp tục');
  expect(onNext).toHaveBeenCalledTimes(1);
});

it.each(['', 'http://forms.example/a', 'javascript:alert(1)'])(
  'opens no form if its address is %p',
  (link) => {
    open(link);
    expect(screen.UNSAFE_queryByType(WebView)).toBeNull();
    expect(has('Câu tiếp theo')).toBe(true);
  },
);

it("keeps web pages that aren't surveys from sending messages to the app", () => {
  renderLesson(
    () => <WebPage url="https://a.example" onLoaded={jest.fn()} onFailed={jest.fn()} />,
    {},
  );
  expect(form()).toMatchObject({ onMessage: undefined, injectedJavaScript: undefined });
});
