/*
 * Answers the app's requests about a learner's lesson sets: managing the sets, saving and removing
 * phrases, and practising them. The sets live on the learner, and the functions in `./sets` return
 * the stored objects themselves, so a handler that changes a found phrase changes what is saved.
 * Input that can't be used is turned down by throwing a `Refusal`. When phrases are added, this
 * happens before the first one is saved, so a refused request leaves the sets as they were.
 */
import type { SentenceToSave } from '../../../../src/features/gym/lesson-sets/popups/requests';
import type { LessonSetChoice, Phrase } from '../../../../src/features/gym/lesson-sets/records';
import type { SpeechCheckResult } from '../../../../src/media/speech/types';
import type { Call } from '../../../core/call';
import { pictureOf } from '../../../core/media';
import type { Learner } from '../../../core/learner';
import { Refusal } from '../../../core/refusal';
import type { Routes } from '../../../core/routes';
import { sentenceVoice } from '../../../speech/sentence-voice';
import { textKey } from '../../../speech/spelling';
import { entries } from '../dictionary/entries';
import { notTranslated } from '../translator/routes';
import { typedInEnglish } from '../translator/translate';
import {
  createSet,
  findPhrase,
  isSaved,
  phraseIn,
  removeSet,
  savePhrase,
  setsOf,
  type LessonSet,
  type SavedPhrase,
} from './sets';

const gone = () => new Refusal(100, 'Không tìm thấy bộ bài học này.');

const setRecord = (call: Call, { id, name, phrases }: LessonSet) => ({
  bucket_id: id,
  name,
  icon: pictureOf(call, 'gym-sets'),
  quantity: phrases.length,
  quantity_description: 'cụm từ',
});

/** A phrase without its voice, which the app requests when the learner wants to hear it. */
const phraseRecord = ({ id, text, practised }: SavedPhrase): Phrase => ({
  id,
  type: practised ? 'LEARNED' : 'NEW',
  sentence_en: text,
  ...practised,
});

function findSet({ learner }: Call, id: unknown) {
  // Ids may arrive as text from the path or query, hence `Number`. A missing id becomes NaN, which
  // equals no id, and so ends in the refusal below.
  const set = setsOf(learner).find((each) => each.id === Number(id));
  if (!set) throw gone();
  return set;
}

/**
 * The sets that the app offers: all of them if the learner adds a sentence, or only those that contain it if
 * they remove it.
 */
function choices(call: Call): LessonSetChoice[] {
  const { learner, query } = call;
  return setsOf(learner).flatMap((set) => {
    const held = phraseIn(set, query.sentence ?? '');
    // `flatMap` drops a set for which an empty list is returned. For any other action a set
    // without the sentence stays, marked as not included.
    if (!held && query.action === 'REMOVE_SENTENCE') return [];
    return { ...setRecord(call, set), is_included: Boolean(held), sentence_id: held?.id ?? null };
  });
}

const nothingGiven = () => new Refusal(100, 'Bạn hãy nhập cụm từ nhé.');

/** Sets contain English phrases only. Vietnamese input is translated, and becomes the phrase's meaning. */
function phraseOf(
  { translated }: Learner,
  { sentence_en, sentence_vi }: Partial<SentenceToSave> = {},
) {
  const typed = String(sentence_en ?? '').trim();
  if (!typed) throw nothingGiven();
  // Gives the English text to save, or nothing if the input can't be translated.
  const text = typedInEnglish(typed);
  if (!text) throw notTranslated();
  if (text !== typed) return { text, meaning: typed };
  // The learner may have just had this sentence translated. Comparing keys allows for small
  // differences in how it is written.
  const isTranslated = translated && textKey(translated.text) === textKey(text);
  // `||` also skips an empty or null `sentence_vi`, so the remembered translation can take its
  // place.
  return { text, meaning: sentence_vi || (isTranslated ? translated.vietnamese : undefined) };
}

function addSentences(call: Call) {
  const { learner, body } = call;
  // The request holds a list or a single sentence. If it has neither, the list is `[undefined]`,
  // which `phraseOf` refuses as blank.
  const given = (body.sentences ?? [body.sentence]) as (Partial<SentenceToSave> | undefined)[];
  // All sentences are checked here, and all sets are looked up below, before `savePhrase` runs. If
  // these steps were merged, a bad sentence or unknown set could leave half of the request saved.
  const phrases = given.map((sentence) => phraseOf(learner, sentence));
  if (!phrases.length) throw nothingGiven();
  const sets = ((body.bucket_ids ?? []) as unknown[]).map((id) => findSet(call, id));
  return sets.flatMap((set) =>
    phrases.map(({ text, meaning }) => {
      // A sentence that the set already has comes back with its old id, scores and meaning; the
      // new meaning is dropped.
      const { id, ...phrase } = phraseRecord(savePhrase(learner, set, text, meaning));
      return { ...phrase, sentence_id: id };
    }),
  );
}

function removeSentences({ learner, body }: Call) {
  // Ids that match no phrase are skipped without a refusal.
  const removed = ((body.sentence_ids ?? []) as unknown[]).flatMap(
    (id) => findPhrase(learner, id) ?? [],
  );
  for (const { set, phrase } of removed) set.phrases.splice(set.phrases.indexOf(phrase), 1);
  // Runs after the removal, so the removed copies don't count. It is true if at least one of the
  // removed sentences is still in some set.
  return { is_sentence_remained: removed.some(({ phrase }) => isSaved(learner, phrase.text)) };
}

/**
 * Compares the whole text with each entry's word, so a phrase has a pronunciation only if the
 * dictionary lists it as an entry.
 */
const pronunciationOf = (text: string) =>
  entries.find(({ word }) => textKey(word) === textKey(text))?.pronunciation;

async function practice(call: Call) {
  const { phrases } = findSet(call, call.query.bucket_id);
  // Empty if no phrase was requested or it isn't in this set; the order then stays newest first.
  const first = phrases.filter(({ id }) => id === Number(call.query.sentence_id));
  const order = [...first, ...phrases.filter((phrase) => !first.includes(phrase))];
  const sentences = order.map(async ({ id, text, meaning }) => ({
    sentence_id: id,
    sentence_en: text,
    sentence_vi: meaning,
    sentence_audio: await sentenceVoice(call, text),
    ipa: pronunciationOf(text),
  }));
  // The voices are requested together, and `Promise.all` keeps the order of `order`. If one
  // request fails, the whole practice fails.
  return { sentences: await Promise.all(sentences) };
}

/**
 * A missing score counts as 0.
 */
const percent = (score = 0) => Math.round(score * 100);

function keepResult({ learner, body }: Call) {
  const found = findPhrase(learner, body.sentence_id);
  const { total_score, result = [] } = (body.result ?? {}) as SpeechCheckResult;
  // A take without a total score, or for a phrase that has been removed meanwhile, is ignored and
  // keeps earlier scores.
  if (!found || total_score === undefined) return {};
  // Replaces the previous take, even if that was better. Being set at all is what makes
  // `phraseRecord` report the phrase as `LEARNED`. Of each letter, only the letter and its score
  // are kept.
  found.phrase.practised = {
    score: percent(total_score),
    score_detail: result.map(({ letters }) => ({
      letters: letters.map(({ letter, score }) => ({ letter, score: percent(score) })),
    })),
  };
  return {};
}

async function sentenceAudio(call: Call) {
  const found = findPhrase(call.learner, call.query.sentence_id);
  // An unknown phrase and a phrase without a voice end in the same refusal.
  const audio = found && (await sentenceVoice(call, found.phrase.text));
  if (!audio) throw new Refusal(404, 'Câu này chưa có giọng đọc.');
  return { audio };
}

export const lessonSets: Routes = {
  'GET /kivo/api/v1/personal_vocab_bucket/buckets': (call) =>
    setsOf(call.learner).map((set) => setRecord(call, set)),
  'GET /kivo/api/v1/personal_vocab_bucket/buckets/:id': (call) => ({
    sentences: findSet(call, call.params.id).phrases.map(phraseRecord),
  }),
  'GET /kivo/api/v1/personal_vocab_bucket/buckets_popup': choices,
  'POST /kivo/api/v1/personal_vocab_bucket/create_bucket': (call) => {
    const name = String(call.body.bucket_name ?? '').trim();
    if (!name) throw new Refusal(100, 'Bạn hãy đặt tên cho bộ bài học nhé.');
    return setRecord(call, createSet(call.learner, name));
  },
  'POST /kivo/api/v1/personal_vocab_bucket/remove_bucket': ({ learner, body }) => {
    // The phrases are stored in their set and go with it. An unknown id changes nothing and still
    // succeeds.
    removeSet(learner, Number(body.bucket_id));
    return {};
  },
  'POST /kivo/api/v1/personal_vocab_bucket/add_sentence': addSentences,
  'POST /kivo/api/v1/personal_vocab_bucket/remove_sentence': removeSentences,
  'GET /kivo/api/v1/personal_vocab_bucket/sentence_audio': sentenceAudio,
  'GET /kivo/api/v1/personal_vocab_bucket/bucket_practice': practice,
  'POST /kivo/api/v1/personal_vocab_bucket/pronounce_practice_result': keepResult,
};
