import type {
  DictionaryEntry,
  DictionaryHistory,
} from '../../../../src/features/gym/dictionary/records';
import { plainText } from '../../../../src/utils/texts';
import type { Call } from '../../../core/call';
import { today } from '../../../core/days';
import { isGuest } from '../../../core/learner';
import { pageOf } from '../../../core/pages';
import { finishNext } from '../../../core/progress';
import { Refusal } from '../../../core/refusal';
import type { Routes } from '../../../core/routes';
import { replyKey, scramble } from '../../../core/scramble';
import { voiceOf } from '../../../course/media-for';
import { soundGuide } from '../../../speech/sound-guide';
import { entries, type Entry } from './entries';
import { clipsOf } from './example-clips';
import { lookUp } from './lookup';

declare module '../../../core/learner' {
  interface Learner {
    /** The words and phrases that the learner has opened, latest first. */
    lookedUp?: { word: string; day: string }[];
  }
}

/** The text as learners type it, but with its accents: whoever types "phở" isn't looking for "phone". */
const typed = (text?: string) => plainText(text).toLowerCase();

/**
 * The only word that is sent without its recording, so that developers can see the app request
 * text-to-speech instead.
 */
const WITHOUT_VOICE = 'umbrella';

const audioOf = (call: Call, word: string) =>
  word === WITHOUT_VOICE ? undefined : voiceOf(call, word);

const ON_A_PAGE = 20;
const IN_HISTORY = 20;

/**
 * The number of words that a guest can open in a day. After that, searches are refused with the status
 * below.
 */
const FREE_WORDS = 5;
const USED_UP = 4299;

const POPULAR = [
  'hello',
  'friend',
  'weather',
  'travel',
  'delicious',
  'Thank you',
  'How about you?',
];

const byWord = new Map(entries.map((entry) => [entry.word, entry]));

const rowOf = ({ id, word, info }: Entry): DictionaryEntry => ({
  id,
  word,
  word_vi: info[0]?.meaning[0],
});

/** Refuses a search if a guest has used up their words for the day, unless it is for one of these words. */
function demandFreeSearch({ learner }: Call, text: string) {
  const opened = (learner.lookedUp ?? []).filter(({ day }) => day === today());
  if (!text || !isGuest(learner) || opened.length < FREE_WORDS) return;
  if (opened.some(({ word }) => typed(word) === text)) return;
  throw new Refusal(
    USED_UP,
    `Hôm nay bạn đã tra ${FREE_WORDS} từ. Đăng ký tài khoản để tra thêm bao nhiêu tuỳ thích nhé!`,
  );
}

/**
 * Returns the position of the first word in the entry that begins with the text, or -1. So "went" doesn't
 * find "twenty".
 */
const placeIn = (entry: Entry, text: string) => ` ${typed(entry.word)}`.indexOf(` ${text}`);

/**
 * Lists the entries that match the text. Those that begin with it come first, shorter ones before longer
 * ones.
 */
function search(call: Call) {
  const text = typed(call.query.word);
  demandFreeSearch(call, text);
  if (text) finishNext(call.learner, 'tra_tu');
  const found = entries
    .map((entry) => ({ entry, place: placeIn(entry, text) }))
    .filter(({ place }) => place >= 0)
    .sort((a, b) => a.place - b.place || a.entry.word.length - b.entry.word.length);
  const { shown, total_page } = pageOf(call, found, ON_A_PAGE);
  return scramble(replyKey, {
    success: true,
    total_page,
    list_vocabulary: shown.map(({ entry }) => rowOf(entry)),
  });
}

function detail(call: Call) {
  const entry = entries.find(({ id }) => id === Number(call.params.id));
  if (!entry) throw new Refusal(100, 'Không tìm thấy từ này.');
  const { learner } = call;
  const { word, pronunciation, info } = entry;
  const others = (learner.lookedUp ?? []).filter((each) => each.word !== word);
  learner.lookedUp = [{ word, day: today() }, ...others].slice(0, IN_HISTORY);
  return scramble(replyKey, {
    ...rowOf(entry),
    success: true,
    pronunciation,
    info,
    meaning_vi: info[0]?.meaning[0],
    audio: audioOf(call, word),
    guide_ipa: soundGuide,
    list_videos: clipsOf(word),
  });
}

const rowsOf = (words: string[]) => words.flatMap((word) => byWord.get(word) ?? []).map(rowOf);

const history = ({ learner }: Call): DictionaryHistory => ({
  history_words: rowsOf((learner.lookedUp ?? []).map(({ word }) => word)),
  popular_words: rowsOf(POPULAR).map((row, index) => ({ ...row, index })),
});

export const dictionary: Routes = {
  'GET /learnext/api/v1/dictionary': (call) => {
    const found = lookUp(call.query.word).map((entry) => ({
      ...entry,
      audio: audioOf(call, entry.word),
    }));
    if (!found.length) return undefined;
    return call.query.encrypt === 'true' ? scramble(replyKey, found) : found;
  },
  'GET /learnext/api/v1/dictionary/history-search': history,
  'GET /learnext/api/v1/dictionary/search': search,
  'GET /learnext/api/v1/dictionary/detail/:id': detail,
};
