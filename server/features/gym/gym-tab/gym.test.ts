/** @jest-environment node */
import type { GymHub } from '../../../../src/features/gym/gym-tab/records';
import type {
  TranslateRequest,
  TranslateResult,
} from '../../../../src/features/gym/translator/requests';
import { ask } from '../../../core/ask';
import { openLearners, type Learners } from '../../../core/learners';
import type { Progress } from '../../../core/progress';
import { CATEGORIES, translations } from '../../../course/translator';

let learners: Learners;
beforeEach(() => {
  learners = openLearners();
});

const reply = async (route: string, body = {}) =>
  (await ask(learners, route.replace(' ', ' /kivo/api/v1/kivo-open/'), undefined, body)).body;

it.each<[string, Progress, boolean]>([
  ['locks the vocabulary course at first', { missions: {}, lessons: [] }, true],
  [
    'keeps the vocabulary course locked after two words of five',
    { missions: { 101: 2 }, lessons: [] },
    true,
  ],
  [
    'unlocks the vocabulary course after a lesson with words',
    { missions: { 101: 5 }, lessons: [] },
    false,
  ],
  [
    'unlocks the vocabulary course after a lesson with a sentence',
    { missions: {}, lessons: [103] },
    false,
  ],
  [
    'unlocks the vocabulary course after a talk with the tutor',
    { missions: {}, lessons: [], talks: [105] },
    false,
  ],
])('%s', async (_, progress, is_lock) => {
  Object.assign(learners.guestOn('phone'), { progress });
  const { course_foundation } = (await reply('GET gym/course')).data as GymHub;
  const course = course_foundation?.data?.find(({ type }) => type === 'TU_VUNG');
  expect(course?.lock_popup?.communicate_lesson?.lesson_id).toBe(is_lock ? 101 : undefined);
  expect((await reply('GET gym/course/combo_lock_status')).data).toEqual({ is_lock });
});

describe('the translator', () => {
  type Choices = Partial<Record<keyof typeof CATEGORIES, string>>;

  async function translate(text: string, choices: Choices = {}) {
    const categories = Object.entries({ LEVEL: 'Cơ bản', ...choices }).map(([type, option]) => ({
      type,
      option,
    })) as TranslateRequest['categories'];
    const { data } = await reply('POST translate/vi_en', { text, categories });
    return data as Required<TranslateResult>;
  }

  it.each(Object.keys(translations))(
    'translates "%s" according to the options, and has a voice for it',
    async (text) => {
      const usual = await translate(text);
      const others = Object.entries(CATEGORIES).map(([type, { options }]) =>
        translate(text, { [type]: options[1] }),
      );
      for (const other of await Promise.all(others)) expect(other.text).not.toBe(usual.text);
      const { sentence_id } = await translate(text);
      expect((await reply(`GET translate/audio_en?sentence_id=${sentence_id}`)).data).toEqual({
        url: expect.stringMatching(/\.mp3$/),
      });
      expect((await reply(`GET translate/audio_en?sentence_id=${usual.sentence_id}`)).status).toBe(
        404,
      );
    },
  );

  it('translates a sentence according to the options, however it is typed', async () => {
    expect((await translate('minh thich nghe nhac')).text).toBe('I like music.');
    const formal = await translate('Em cảm ơn anh ạ', { STYLE: 'Trang trọng' });
    expect(formal.text).toBe('Thank you very much.');
  });

  it.each([
    ['a lesson', 'It looks great on you.', 'Bạn mặc đẹp lắm.'],
    ['a phrase', 'Make yourself at home.', 'Cứ tự nhiên nhé.'],
    ['a film', 'Why? You always drink coffee.', 'Sao thế? Anh toàn uống cà phê mà.'],
    [
      'a story',
      'On Tuesday Tuan comes again. He wants to be like her.',
      'Thứ Ba Tuấn lại đến. Anh muốn được như bà.',
    ],
  ])('translates the sentences of %s in both directions', async (_, english, vietnamese) => {
    const asked = english.replaceAll("'", '’').toUpperCase();
    const query = `sl=en&q=${encodeURIComponent(asked)}`;
    const { body } = await ask(learners, `GET /translate?${query}`);
    const { sentences } = body as { sentences: { trans: string }[] };
    expect(sentences.map(({ trans }) => trans).join(' ')).toBe(vietnamese);
    expect((await translate(vietnamese)).text).toBe(english);
  });

  it("reports that it can't translate a text instead of making something up", async () => {
    const text = 'Mình mua một cái điện thoại cũ';
    expect(await reply('POST translate/vi_en', { text })).toMatchObject({
      status: 404,
      message: expect.stringContaining('chưa dịch được'),
    });
    const query = `q=${encodeURIComponent(text)}`;
    expect((await ask(learners, `GET /translate?sl=vi&${query}`)).body).toEqual({});
    const toEnglish = async (phrase: string) =>
      (await ask(learners, `GET /translate/phrase?language=en&text=${encodeURIComponent(phrase)}`))
        .body;
    expect(await toEnglish(text)).toEqual({ result: '' });
    expect(await toEnglish('Họ quẳng tiền cho tôi')).toEqual({ result: '' });
    expect(await toEnglish('It’s ripped')).toEqual({ result: 'It’s ripped' });
    expect(await toEnglish('I called Hà')).toEqual({ result: 'I called Hà' });
    expect(await toEnglish('họ từ chối')).toEqual({ result: 'They said no.' });
  });
});
