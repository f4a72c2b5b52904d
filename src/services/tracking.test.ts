import { SCREEN_NAME } from '#/constants/route-names';
import { settings } from '#/constants/settings';

import { crashReports } from './crash-reports';
import { GlobalVariable } from './global-variable';
import { localLog } from './local-log';
import { getCurrentRoute } from './navigation';
import { reportProblem } from './problems';
import { trackingData, trackingError, trackingUserEngagement } from './tracking';

jest.mock('./navigation', () => ({ getCurrentRoute: jest.fn() }));
jest.mock('#/platform/device', () => ({
  appVersion: '1.0.0',
  osName: 'android',
  osVersion: '16',
  getDeviceId: async () => 'device-1',
}));

const fetchMock = jest.fn();
globalThis.fetch = fetchMock;
const set = (values: Partial<typeof settings>) => Object.assign(settings, values);
const pass = (time: number) => jest.advanceTimersByTimeAsync(time);
const sentBodies = () => fetchMock.mock.calls.map(([, { body }]) => body as string);

beforeEach(() => {
  jest.useFakeTimers();
  localLog.length = 0;
  fetchMock.mockReset().mockResolvedValue({ ok: true });
  GlobalVariable.userId = 7;
  GlobalVariable.deviceId = 'device-1';
});
afterEach(() => {
  set({ ANALYTICS_URL: '', CRASH_REPORT_DSN: '' });
  jest.useRealTimers();
});

describe('analytics', () => {
  it("sends only the known fields, with the screen's name and the learner's id", () => {
    trackingData({
      screen_name: 'home',
      name_screen: 'x',
      word: 'cat',
      phone: undefined,
      level: 3,
    });
    expect(localLog[0]).toMatchObject({ what: 'gesture', outcome: 'kept' });
    expect(localLog[0]?.details).toStrictEqual({ name_screen: 'home', word: 'cat', user_id: 7 });
    expect(fetchMock).not.toHaveBeenCalled();
  });

  it("ignores a learner's id that the caller passes", () => {
    GlobalVariable.userId = null;
    trackingUserEngagement({ engagement_time_msec_age: 1200, user_id: 99 });
    expect(localLog[0]?.details).toStrictEqual({ engagement_time_msec_age: 1200 });
  });

  it('sends events in batches, and retries a failed batch together with the next one', async () => {
    set({ ANALYTICS_URL: 'https://intake.example.com/collect' });
    fetchMock.mockRejectedValueOnce(new Error('offline'));
    trackingData({ word: 'one' });
    trackingData({ word: 'two' });
    await pass(1000);
    expect(localLog.map(({ outcome }) => outcome)).toEqual(['sending', 'sending']);
    trackingData({ word: 'three' });
    await pass(1000);
    expect(localLog.map(({ outcome }) => outcome)).toEqual(['sent', 'sent', 'sent']);
    const { events, client_id, user_id } = JSON.parse(sentBodies()[1]!);
    expect(events.map((event: { params: object }) => event.params)).toMatchObject([
      { word: 'one' },
      { word: 'two' },
      { word: 'three' },
    ]);
    expect({ client_id, user_id }).toEqual({ client_id: 'device-1', user_id: '7' });
  });
});

describe('crash reports', () => {
  it('keeps the attributes of two simultaneous errors apart', async () => {
    set({ CRASH_REPORT_DSN: 'https://key@crashes.example.com/42' });
    jest.mocked(getCurrentRoute).mockReturnValue(SCREEN_NAME.STUDY_SCREEN);
    trackingError({ error_type: 'audio_fail', link: 'https://a.vn/a.mp3', time_response: 0 });
    GlobalVariable.userId = undefined;
    trackingError({ error_type: 'mang_cham', screen_name: 'home', time_response: 900 });
    await pass(1000);

    expect(fetchMock.mock.calls[0][0]).toMatch(
      /^https:\/\/crashes\.example\.com\/api\/42\/envelope\/\?.*sentry_key=key$/,
    );
    const events = sentBodies().map((body) => JSON.parse(body.split('\n')[2]!));
    expect(events).toMatchObject([
      {
        exception: { values: [{ type: 'audio_fail' }] },
        tags: {
          LINK: 'https://a.vn/a.mp3',
          time_response: '',
          screen_name: SCREEN_NAME.STUDY_SCREEN,
        },
      },
      {
        exception: { values: [{ type: 'mang_cham' }] },
        tags: { LINK: '', time_response: '900', screen_name: 'home' },
        user: { id: 'device-1' },
      },
    ]);
  });

  it.each([
    [
      'Chromium',
      'TypeError: no road\n    at draw (http://a.vn/a.js:3:14)\n    at http://a.vn/b.js:1:5',
    ],
    ['Safari', 'draw@http://a.vn/a.js:3:14\n@http://a.vn/b.js:1:5\nforEach@[native code]'],
    [
      'a phone',
      'TypeError: no road\n    at draw (address at http://a.vn/a.js:3:14)\n    at b (address at http://a.vn/b.js:1:5)',
    ],
  ])('sends the stack trace from %s, without delay if the error is fatal', async (_, stack) => {
    set({ CRASH_REPORT_DSN: 'https://key@crashes.example.com/42' });
    jest.spyOn(console, 'error').mockImplementationOnce(() => {});
    const error = Object.assign(new TypeError('no road'), { stack });
    reportProblem('step', error);
    crashReports.recordThrown(error, 'fatal', {});
    expect(fetchMock.mock.calls).toMatchObject([[expect.any(String), { keepalive: true }]]);
    await pass(1000);

    const frames = [
      { filename: 'http://a.vn/b.js', lineno: 1, colno: 5 },
      { function: 'draw', filename: 'http://a.vn/a.js', lineno: 3, colno: 14 },
    ];
    const exception = {
      values: [{ type: 'TypeError', value: 'no road', stacktrace: { frames } }],
    };
    expect(sentBodies().map((body) => JSON.parse(body.split('\n')[2]!))).toMatchObject([
      { level: 'fatal', exception, user: { id: '7' } },
      { level: 'error', exception, tags: { source: 'step' } },
    ]);
  });
});
