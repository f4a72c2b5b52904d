/** @jest-environment node */
import type { WeakCard } from '../../../../../src/features/study/speaking-drills/weak-card/requests';
import type { LessonData } from '../../../../../src/features/study/study-lessons/records';
import type {
  RolePlayAnswer,
  RolePlayMessage,
} from '../../../../../src/features/talks/chunking-steps/spoken/role-play/requests';
import type { ChatAudioResult } from '../../../../../src/features/talks/voice-chat/records';
import { toWav } from '../../../../../src/media/microphone/wav';
import { ask } from '../../../../core/ask';
import { answerCall } from '../../../../core/dispatch';
import { openLearners, type Learners } from '../../../../core/learners';
import type { Ear } from '../../../../speech/ear';
import { guessingEar } from '../../../../speech/guess';
import { SAMPLE_RATE } from '../../../../speech/hearing';
import { coffeeLines } from './lessons';

let learners: Learners;
// The tests rely on a learner without earlier scores or open talks, so each one gets its own
// store.
beforeEach(() => {
  learners = openLearners();
});

/** Sends a request as a guest, and returns the reply's data. */
const reply = async <Data>(route: string, body = {}) =>
  (await ask(learners, route.replace(' ', ' /kivo/api/v1/kivo-open/'), undefined, body)).body
    .data as Data;

/**
 * The steps of a lesson. The request also has an effect on the server: it prepares the answers
 * that a drill expects.
 */
const openLesson = async (id: number) =>
  (await reply<LessonData>(`GET communicate/lesson_detail_data?lesson_id=${id}`)).lesson_details!;

/**
 * Two seconds of a steady tone, at about a quarter of the 16-bit range. It holds no words: the ear
 * that a test passes decides what is heard.
 */
const VOICE = Int16Array.from({ length: 2 * SAMPLE_RATE }, (_, at) => 8000 * Math.sin(at / 5));

/** An ear that hears this sentence whenever it is among the expected ones. */
const earFor = (heard: string): Ear => ({
  ...guessingEar,
  // Gives nothing for a sentence that the server doesn't expect at that moment. A test can thus
  // tell from the reply which sentences were expected.
  recognise: async (_, sentences) =>
    sentences.includes(heard) ? { sentence: heard, text: heard } : undefined,
});

/**
 * Uploads a take. It calls `answerCall` directly, because the request needs a file and an ear of
 * the test's choice. The device must stand for the same guest as in `reply`, or a take would not
 * meet the answers that opening a lesson has prepared.
 */
async function send<Data>(path: string, part: string, ear: Ear, body = {}) {
  const file = new File([Buffer.from(toWav([VOICE], SAMPLE_RATE))], 'take.wav');
  const received = {
    method: 'POST',
    path,
    query: {},
    headers: { host: 'server' },
    body: { device_id: 'phone', ...body },
    files: { [part]: file },
  };
  return (await answerCall(received, learners, ear)).body.data as Data;
}

describe('a role-play', () => {
  interface Opening {
    conversation_id: number;
    messages: RolePlayMessage[];
  }
  const URL = 'ai_feature/role_play';

  // Starts a new talk from the role-play step of lesson 303. The server finds the role-play by the
  // id of that step.
  async function open() {
    const step = (await openLesson(303)).find(({ type }) => type === 'ROLE_PLAY');
    return reply<Opening>(`POST ${URL}/conversation`, { lesson_detail_id: step?.lesson_detail_id });
  }
  // A turn takes two requests: `say` uploads the take and returns message ids, then this one
  // fetches the reply to it by the bot's id.
  const answer = (turn: ChatAudioResult) =>
    reply<Required<RolePlayAnswer>>(`GET ${URL}/chat?message_id=${turn.group_bot_message_id}`);
  // The conversation travels as JSON text in a form field, next to the file.
  const say = ({ conversation_id }: Opening, heard: string) =>
    send<ChatAudioResult>(`/kivo/api/v1/kivo-open/${URL}/chat_audio`, 'audio_file', earFor(heard), {
      conversation_message: JSON.stringify({ conversation_id }),
    });
  /** The sentence that the last message tells the learner to say. It is in quotation marks. */
  const taskIn = ({ messages }: { messages: RolePlayMessage[] }) =>
    /“(.+)”/.exec(messages.at(-1)?.text ?? '')?.[1] ?? '';

  it('continues each time the learner has said the line that it asks for, until it ends', async () => {
    const talk = await open();
    // The opening gets the shape of an answer, so that the loop can treat the first turn like the
    // later ones.
    let last = { messages: talk.messages, is_finish_message: false, is_correct: true };
    // The role-play has three turns. The checks show that it doesn't end before the third answer,
    // and that it does end after it.
    for (let turn = 0; turn < 3; turn += 1) {
      expect(last.is_finish_message).toBe(false);
      const said = taskIn(last);
      const heard = await say(talk, said);
      expect(heard.content).toBe(said);
      last = await answer(heard);
      expect(last.is_correct).toBe(true);
    }
    expect(last.is_finish_message).toBe(true);
    // The closing messages set no further task: each is plain chat with audio.
    expect(last.messages.every(({ type, text_audio }) => type === 'CHAT' && text_audio)).toBe(true);
  });

  it('repeats a turn after a wrong answer, and moves on after a second one', async () => {
    const talk = await open();
    const first = taskIn(talk);
    // A line of a later turn. It comes back as heard, so the server listens for more than the
    // right answer; otherwise a wrong sentence could not be recognised as such.
    const wrong = await say(talk, 'To go, please.');
    expect(wrong.content).toBe('To go, please.');
    const again = await answer(wrong);
    expect(again.is_correct).toBe(false);
    expect(taskIn(again)).toBe(first);

    // No turn expects this, so the ear returns nothing and the content is empty. It still counts
    // as the second wrong answer.
    const unclear = await say(talk, 'something else');
    expect(unclear.content).toBe('');
    const onwards = await answer(unclear);
    expect(onwards.is_correct).toBe(false);
    expect(taskIn(onwards)).not.toBe(first);
    // The app requests a lost reply again, and must get the same one.
    expect(await answer(unclear)).toEqual(onwards);
    // After moving on, the talk takes a right answer to the new task as usual.
    expect((await answer(await say(talk, taskIn(onwards)))).is_correct).toBe(true);
  });
});

describe('a drill', () => {
  // Without an ear of its own, a take is heard as the answer that is expected next, which shows
  // how far the drill has come.
  const speak = async (ear = guessingEar) =>
    (
      await send<{ audio_script: string }>(
        '/speech/api/v1/kivo-open/check/asr_en',
        'audio-file',
        ear,
      )
    ).audio_script;

  it('expects each answer until it has been said, or tried three times', async () => {
    // The steps aren't needed here, but a take names no lesson: opening this one is what sets the
    // answers to listen for.
    await openLesson(304);
    const deaf = earFor('something else');
    // Two failed tries leave the first answer in place, so the next take is still heard as the
    // latte order.
    expect([await speak(deaf), await speak(deaf)]).toEqual(['…', '…']);
    expect(await speak()).toBe('Can I get a latte, please?');
    // The second answer, "No sugar, please.", is given up after the third try.
    for (let take = 0; take < 3; take += 1) await speak(deaf);
    expect(await speak()).toBe('To go, please.');
  });
});

it('offers the sentence that the learner has said worst, or one of the topic if no sentence has a score yet', async () => {
  const step = (await openLesson(304)).find(({ type }) => type === 'WEAK_CARD');
  const card = () =>
    reply<WeakCard>(`GET communicate/weak_card_detail?lesson_detail_id=${step?.lesson_detail_id}`);
  // No score exists yet, so the card falls back to the first sentence of the topic that has its
  // pronunciation written down.
  expect(await card()).toMatchObject({ phrase: 'Can I get a latte, please?' });

  // The first sentence goes from 0.2 to 0.9, and only the latest score counts. The one with 0.1 is
  // in no lesson and is passed over. That leaves 0.4, whose text matches the course's sentence
  // despite its lower case and missing exclamation mark.
  for (const [text_refs, total_score] of [
    ['Where are you from?', 0.2],
    ['nice to meet you', 0.4],
    ['A sentence of no lesson', 0.1],
    ['Where are you from?', 0.9],
  ]) {
    await reply('POST pronounce', { response_speech: JSON.stringify({ text_refs, total_score }) });
  }
  expect(await card()).toEqual({
    phrase: 'Nice to meet you!',
    ipa: expect.stringContaining('miːt'),
    meaning_vi: 'Rất vui được gặp bạn!',
    audio: expect.stringContaining('nice-to-meet-you'),
  });
});

it('translates each line of a chat as a whole', async () => {
  interface Said {
    character_1?: string;
    character_2?: string;
    sentence_en?: string;
    conversations?: Said[];
    conversation?: Said[];
    correct_responses?: { text: string }[];
    wrong_responses?: { text: string }[];
    last_wrong_responses?: { text: string }[];
  }
  const steps = await openLesson(303);
  // Collects the English lines of all chat steps. Most keep them in a list, under the key of
  // whichever character speaks; the picture step has one sentence and three groups of replies
  // instead.
  const bubbles = steps.flatMap(({ type, data }) => {
    const { conversations = [], conversation = [], ...own } = data as Said;
    const lines = [...conversations, ...conversation].map(
      (each) => each.character_1 ?? each.character_2,
    );
    if (type !== 'ANSWER_WITH_PICTURE') return lines;
    const replies = [own.correct_responses, own.wrong_responses, own.last_wrong_responses].flat();
    return [own.sentence_en, ...replies.map((each) => each?.text)];
  });
  // Without this, a change of the field names could leave the list nearly empty, and the test
  // would pass without checking much.
  expect(bubbles.length).toBeGreaterThan(15);
  const whole = new Set(coffeeLines.map(([, vi]) => vi));
  const inPieces = [];
  for (const text of bubbles) {
    const { body } = await ask(learners, `GET /translate?q=${encodeURIComponent(text ?? '')}`);
    const { sentences = [] } = body as { sentences?: { trans: string }[] };
    // A line translated in parts gives several entries, which `join` connects with commas, so the
    // result equals no translation of the course. Failing lines are collected to show them all at
    // once.
    if (!whole.has(sentences.map(({ trans }) => trans).join())) inPieces.push(text);
  }
  expect(inPieces).toEqual([]);
});
