import {
  getPendingResultAsync,
  launchImageLibraryAsync,
  type ImagePickerOptions,
} from 'expo-image-picker';
import { AppState, type AppStateStatus } from 'react-native';

import { isAsked, loseQuestions } from '../input/system-question';
import { pickPicture } from './picked-picture';

jest.mock('expo-image-picker', () => ({
  ...jest.requireActual('expo-image-picker'),
  getPendingResultAsync: jest.fn(),
  launchImageLibraryAsync: jest.fn(),
}));

const chosen = (name: string) => ({ canceled: false, assets: [{ uri: `file:///${name}` }] });
const NONE = { canceled: true, assets: null };
type Result = ReturnType<typeof chosen> | typeof NONE;

/** What `getPendingResultAsync` returns. Like the real library, the mock returns it only once. */
let kept: Result | null;
/** For each picker that was opened, a function that answers it. */
let answers: ((result: Result) => void)[];
let moveApp: (state: AppStateStatus) => void;

/** Lets everything that waits for an answer continue. */
const settle = () => new Promise(setImmediate);

beforeEach(() => {
  kept = null;
  answers = [];
  const listeners = new Set<(state: AppStateStatus) => void>();
  jest.spyOn(AppState, 'addEventListener').mockImplementation((_, listener) => {
    listeners.add(listener);
    return { remove: () => listeners.delete(listener) } as never;
  });
  moveApp = (state) => {
    AppState.currentState = state;
    listeners.forEach((listener) => listener(state));
  };
  (getPendingResultAsync as jest.Mock).mockImplementation(async () => {
    const result = kept;
    kept = null;
    return result;
  });
  (launchImageLibraryAsync as jest.Mock).mockImplementation(
    () => new Promise((resolve) => answers.push(resolve)),
  );
});

/**
 * Opens the picker, which puts the app in the background. The returned array collects the names of the
 * pictures that the app receives.
 */
function choose() {
  const picked: (string | undefined)[] = [];
  void pickPicture().then((file) => picked.push(file?.name));
  moveApp('background');
  return picked;
}

it('waits for an answer that comes long after the app is back in front', async () => {
  kept = chosen('older.jpg');
  const picked = choose();
  moveApp('active');
  await settle();
  expect([isAsked(), picked]).toEqual([true, []]);
  answers[0]!(chosen('new.jpg'));
  await settle();
  expect([isAsked(), picked]).toEqual([false, ['new.jpg']]);
});

it("returns the picture that the library has kept if the picker's answer is lost", async () => {
  const picked = choose();
  await settle();
  loseQuestions();
  expect(isAsked()).toBe(false);
  await settle();
  kept = chosen('kept.jpg');
  moveApp('active');
  await settle();
  expect(picked).toEqual(['kept.jpg']);
  answers[0]!(chosen('kept.jpg'));
  await settle();
  expect(picked).toEqual(['kept.jpg']);
});

it('opens the picker again if the library cancels it because the previous answer was lost', async () => {
  const lost = choose();
  loseQuestions();
  moveApp('active');
  await settle();

  const picked = choose();
  answers[1]!(NONE);
  await settle();
  expect([isAsked(), picked]).toEqual([true, []]);
  // The first picker's answer comes after all, and goes to the first caller only.
  answers[0]!(chosen('late.jpg'));
  await settle();
  expect([isAsked(), lost, picked]).toEqual([true, ['late.jpg'], []]);
  answers[2]!(NONE);
  await settle();
  expect([isAsked(), picked]).toEqual([false, [undefined]]);
});

it.each([
  // An iPhone returns the photo as it is stored, unless it is asked for a compatible one.
  [
    'an iPhone',
    ({ preferredAssetRepresentationMode: mode }: ImagePickerOptions) =>
      mode === 'compatible'
        ? { uri: 'file:///1.jpg', mimeType: 'image/jpeg' }
        : { uri: 'file:///1.heic', mimeType: 'image/heic' },
  ],
  // Android always returns a JPEG, but with the type of the stored photo.
  ['an Android phone', () => ({ uri: 'file:///1.jpeg', mimeType: 'image/heic' })],
])('returns a HEIC photo of %s as a JPEG', async (_, copy) => {
  jest
    .mocked(launchImageLibraryAsync)
    .mockImplementation(
      async (options = {}) => ({ canceled: false, assets: [copy(options)] }) as never,
    );
  expect(await pickPicture()).toMatchObject({
    name: expect.stringMatching(/jpe?g$/),
    type: 'image/jpeg',
  });
});
