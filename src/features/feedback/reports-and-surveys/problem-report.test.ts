/*
 * Checks two decisions about a problem report: whether the list of problems loaded for one subject
 * can be used again for the next, and which extra data goes along with the report. Both functions
 * depend on their arguments alone, so a case is a row of inputs with its expected result.
 */
import { addonOf, hasSameOptions, type ReportSubject } from './problem-report';

// Equal steps are separate objects here, so a comparison by reference would fail. The last row is
// false although its subjects are equal, because that feature loads its list each time.
it.each<[ReportSubject, ReportSubject, boolean]>([
  [{}, {}, true],
  [{ step: { indexNow: 1, step: 2 } }, { step: { indexNow: 1, step: 2 } }, true],
  [{ step: { indexNow: 1, step: 2 } }, { step: { indexNow: 1, step: 3 } }, false],
  [{ screenName: 'A' }, { screenName: 'B' }, false],
  [{ feature: 'gym_ipa' }, { feature: 'level_test' }, false],
  [{ feature: 'giao_tiep' }, { feature: 'giao_tiep' }, false],
])('reuses the options of a report about %j for one about %j: %s', (before, now, isSame) => {
  expect(hasSameOptions(before, now)).toBe(isSame);
});

/**
 * The newest message comes first, so `chat.slice(-1)` is the opening line, `Hello`.
 */
const chat = [
  { title: 'And you?' },
  { title: 'Fine', isUser: true, user_audio: 'fine.wav' },
  { title: 'How are you?', isUser: false },
  { title: 'Hi', isUser: true, user_audio: 'hi.wav' },
  { title: 'Hello' },
];

// `toEqual` ignores keys that are undefined, so the second row can leave out `previous_audio` and
// `conversation_id`.
it.each<[string, ReportSubject, unknown]>([
  [
    'the last turns of a chat',
    { screenName: 'HOI_THOAI', dataChat: chat, conversationId: 9, customAddonText: '' },
    {
      previous_tts_en: 'How are you?',
      previous_asr: 'Fine',
      previous_audio: 'fine.wav',
      current_tts_en: 'And you?',
      conversation_id: 9,
    },
  ],
  [
    'the only turn of a chat that has just begun',
    { screenName: 'MAN_CAI_THIEN', dataChat: chat.slice(-1) },
    { previous_tts_en: '', previous_asr: '', current_tts_en: 'Hello' },
  ],
  [
    "the screen's own data instead of a chat",
    { screenName: 'HOI_THOAI', customAddonText: { a: 1 } },
    { a: 1 },
  ],
  ['no chat from other screens', { screenName: 'DROP', dataChat: chat }, undefined],
])('adds %s to a report', (_, subject, addon) => expect(addonOf(subject)).toEqual(addon));
