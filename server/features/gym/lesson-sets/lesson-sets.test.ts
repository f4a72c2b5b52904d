/** @jest-environment node */
import type { SavedPhrase } from '../../../../src/features/gym/lesson-sets/popups/requests';
import type { LessonSet, LessonSetDetail } from '../../../../src/features/gym/lesson-sets/records';
import { ask } from '../../../core/ask';
import { openLearners, type Learners } from '../../../core/learners';

let learners: Learners;
beforeEach(() => {
  learners = openLearners();
});

const reply = async (route: string, body = {}) => {
  // `replace` with a string changes the first space only, so the prefix lands between the method
  // and the rest: `POST create_bucket` becomes `POST /kivo/…/create_bucket`.
  const path = route.replace(' ', ' /kivo/api/v1/kivo-open/personal_vocab_bucket/');
  return (await ask(learners, path, undefined, body)).body;
};
const data = async <Data>(route: string, body = {}) => (await reply(route, body)).data as Data;

const newSet = async (bucket_name: string) =>
  (await data<LessonSet>('POST create_bucket', { bucket_name })).bucket_id;
/**
 * Sends one request for all sets and texts. The result holds a record per set and text, the first
 * set's records first.
 */
const add = (bucket_ids: unknown[], ...texts: string[]) =>
  data<SavedPhrase[]>('POST add_sentence', {
    bucket_ids,
    sentences: texts.map((sentence_en) => ({ sentence_en, sentence_vi: null, audio: null })),
  });
const phrases = async (set: unknown) =>
  (await data<LessonSetDetail>(`GET buckets/${String(set)}`)).sentences;
/**
 * The sentence differs from the saved "How are you?" in case and punctuation, so a match shows
 * that sets are searched by `textKey` and not by the exact text.
 */
const offered = (action: string) =>
  data<object[]>(
    `GET buckets_popup?sentence=${encodeURIComponent('how ARE you')}&action=${action}`,
  );

it('saves a sentence only once in a set, and removes it from one set at a time', async () => {
  const [market, school] = [await newSet('Đi chợ'), await newSet('Ở trường')];
  // One text in two sets gives two records in the order of `bucket_ids`: `first` is the copy in
  // `market`, `second` the one in `school`.
  const [first, second] = await add([market, school], 'How are you?');
  expect(first?.sentence_id).not.toBe(second?.sentence_id);
  // Without the question mark it still counts as the same sentence, so `savePhrase` returns the
  // existing phrase and its id. The quantities below therefore stay at 1.
  expect(await add([market], 'How are you')).toMatchObject([{ sentence_id: first?.sentence_id }]);
  expect(await data('GET buckets')).toMatchObject([
    { name: 'Ở trường', quantity: 1 },
    { name: 'Đi chợ', quantity: 1 },
  ]);

  const remove = (sentence_id?: unknown) =>
    data('POST remove_sentence', { sentence_ids: [sentence_id] });
  // The copy in `school` is still there, so the sentence remains. Once that is removed too, the
  // answer below turns to false.
  expect(await remove(first?.sentence_id)).toEqual({ is_sentence_remained: true });
  // `market` no longer holds the sentence, so it is left out when removing. When adding, it is
  // offered with a null `sentence_id`.
  expect(await offered('REMOVE_SENTENCE')).toMatchObject([
    { bucket_id: school, is_included: true, sentence_id: second?.sentence_id },
  ]);
  expect(await offered('ADD_SENTENCE')).toMatchObject([
    { bucket_id: school, is_included: true },
    { bucket_id: market, is_included: false, sentence_id: null },
  ]);
  expect(await remove(second?.sentence_id)).toEqual({ is_sentence_remained: false });
});

it('saves Vietnamese input in English, and keeps what the learner has typed as its meaning', async () => {
  const set = await newSet('Đi chợ');
  await add([set], 'Tôi bị lạc', 'I like phở', 'Where is Hùng?', 'xin chao ban');
  const translator = '/kivo/api/v1/kivo-open/translate/vi_en';
  // Leaves a translation on the learner. The English sentence added next has no meaning of its own
  // and takes "Em đói quá" from there.
  await ask(learners, `POST ${translator}`, undefined, { text: 'Em đói quá' });
  await add([set], "I'm very hungry.");
  const sentence = { sentence_en: 'Three, please.', sentence_vi: 'Cho mình ba cái.' };
  await data('POST add_sentence', { bucket_ids: [set], sentence });
  const practice = await data<{ sentences: Record<string, string>[] }>(
    `GET bucket_practice?bucket_id=${set}`,
  );
  // New phrases go to the front of the set, so the list runs from the last one added to the first.
  // Lines that were already accepted as English have no meaning, even if they contain a Vietnamese
  // name or dish.
  expect(practice.sentences.map((each) => [each.sentence_en, each.sentence_vi])).toEqual([
    ['Three, please.', 'Cho mình ba cái.'],
    ["I'm very hungry.", 'Em đói quá'],
    ['Hello!', 'xin chao ban'],
    ['Where is Hùng?', undefined],
    ['I like phở', undefined],
    ["I'm lost.", 'Tôi bị lạc'],
  ]);
});

it.each(['Xe tôi bị hỏng', 'Mình chưa nghe thấy gì cả, bạn nói lại to hơn một chút nha 🙁'])(
  'refuses "%s", which it can\'t translate',
  async (text) => {
    const set = await newSet('Đi chợ');
    const sentence = { sentence_en: text };
    expect(await reply('POST add_sentence', { bucket_ids: [set], sentence })).toMatchObject({
      status: 404,
      message: expect.stringContaining('chưa dịch được'),
    });
    // The text is refused before anything is saved, so the set stays empty.
    expect(await phrases(set)).toEqual([]);
  },
);

// In the second case "Hello." is valid but must not be saved either, because one blank sentence
// refuses the whole request. The last case has neither `sentence` nor `sentences`.
it.each([
  { sentence: { sentence_en: ' ' } },
  { sentences: [{ sentence_en: 'Hello.' }, { sentence_en: '' }] },
  { sentences: [] },
  {},
])('saves nothing when it receives %j', async (given) => {
  const set = await newSet('Đi chợ');
  const { status } = await reply('POST add_sentence', { bucket_ids: [set], ...given });
  expect(status).not.toBe(200);
  expect(await phrases(set)).toEqual([]);
});

it('practises the requested phrase first, and saves its score in percent', async () => {
  const set = await newSet('Đi chợ');
  // The records come back in the order of the texts, so the second is "Hello.", although the set
  // itself lists the newest first.
  const [, hello] = await add([set], 'Goodbye.', 'Hello.', 'How are you?');
  const practice = `GET bucket_practice?bucket_id=${set}&sentence_id=${hello?.sentence_id}`;
  const { sentences } = await data<{ sentences: { sentence_en: string }[] }>(practice);
  // The set's own order is "How are you?", "Hello.", "Goodbye.". The requested phrase moves to the
  // front and the others keep their order.
  expect(sentences.map(({ sentence_en }) => sentence_en)).toEqual([
    'Hello.',
    'How are you?',
    'Goodbye.',
  ]);

  // Both scores round to 75: 0.745 gives 74.5, which rounds up, and 0.746 gives 74.6.
  const letters = [{ letter: 'H', score: 0.746, phones: [] }];
  await reply('POST pronounce_practice_result', {
    sentence_id: hello?.sentence_id,
    result: { total_score: 0.745, result: [{ score: 0.745, letters }] },
  });
  expect(await phrases(set)).toMatchObject([
    { sentence_en: 'How are you?', type: 'NEW' },
    { type: 'LEARNED', score: 75, score_detail: [{ letters: [{ letter: 'H', score: 75 }] }] },
    { sentence_en: 'Goodbye.', type: 'NEW' },
  ]);
});
