import { study } from '#/features/study/study-lessons/feature';
import { serve } from '#/services/http/fake-server';
import { ask } from '#/store/ask';
import { startStore, store } from '#/store/store';

import { comboLockStatus, requestDataGym } from './requests';

jest.mock('#/services/http/transport', () => ({ transmit: jest.fn() }));

beforeAll(() => startStore([study]));

it('locks the vocabulary course if the content of the Gym tab says so, but unlocks it only with `comboLockStatus`', async () => {
  const hub = (type: string) => ({
    course_foundation: { data: [{ type: 'TU_VUNG', lock_popup: { type } }] },
  });
  for (const type of ['VOCAB_COURSE_LOCK_ONBOARD', 'OTHER']) {
    serve(hub(type));
    await ask(requestDataGym, undefined);
    expect(store.getState().gym.combo_lock_status).toBe(true);
  }
  serve({ is_lock: false });
  await ask(comboLockStatus, undefined);
  expect(store.getState().gym.combo_lock_status).toBe(false);
});
