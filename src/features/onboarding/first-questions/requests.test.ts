import { STORAGE } from '#/constants/interface';
import { appVersion } from '#/platform/device';
import { saveToStorage } from '#/platform/storage';
import { GlobalVariable } from '#/services/global-variable';
import { lastSent, serve } from '#/services/http/fake-server';
import { ask } from '#/store/ask';
import { startStore, store } from '#/store/store';

import { onboarding } from './feature';
import { getDataOnboarding, sendOnboardingAnswer } from './legacy/requests';
import { postOnboarding } from './requests';

jest.mock('#/services/http/transport', () => ({ transmit: jest.fn() }));

beforeAll(() => startStore([onboarding]));

beforeEach(() => {
  Object.assign(GlobalVariable, { accessToken: 'tok', deviceId: 'd1' });
});

it('stores the onboarding questions, and sends the answers with facts about the device', async () => {
  const questions = [{ question: 'Bạn tên là gì?', data: [] }];
  serve(questions);
  await new Promise<void>((onSuccess) => store.dispatch(getDataOnboarding({ onSuccess })));
  expect(store.getState().onboarding.dataOnboarding).toEqual(questions);

  await saveToStorage(STORAGE.adjust, '{"adid":"a1"}');
  serve({ title: 'Lộ trình' });
  const answers = { device_id: 'd1', onboarding_answers: [] };
  await expect(ask(sendOnboardingAnswer, answers)).resolves.toEqual({ title: 'Lộ trình' });
  const { what, body } = lastSent();
  expect(what).toBe('POST /kivo/api/v1/onboarding/stage');
  expect(body).toMatchObject({
    api_version: 'v3',
    ...answers,
    version: appVersion,
    adjust_id: 'a1',
  });
  expect(body).not.toHaveProperty('adjust_network');
});

it('sends the onboarding answers with facts about the device even if the attribution record is damaged', async () => {
  GlobalVariable.accessToken = undefined;
  await saveToStorage(STORAGE.adjust, '{"network":');
  serve({ title: 'Lộ trình' });
  await expect(ask(postOnboarding, { onboarding_answers: [] })).resolves.toEqual({
    title: 'Lộ trình',
  });
  const { what, body } = lastSent();
  expect(what).toBe('POST /kivo/api/v2/kivo-open/onboarding');
  expect(Object.keys(body)).toEqual(
    expect.arrayContaining(['onboarding_answers', 'version', 'os', 'device_id']),
  );
  expect(body).not.toHaveProperty('app_device_id');
});
