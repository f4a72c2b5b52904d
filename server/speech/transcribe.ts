import type { Call } from '../core/call';
import type { Ear } from './ear';
import { countDrillTake, dueIn, expectedOf, UNCLEAR, understood, withGaps } from './expected';
import { receiveTake } from './takes';

/** What beginners say to a question that they haven't understood. Some of it sounds like an answer. */
const BESIDE_THE_POINT = [
  'Hello.',
  'Hello, how are you?',
  'How are you today?',
  'Good morning.',
  'Goodbye.',
  'Thank you.',
  'See you tomorrow.',
  'Nice to meet you.',
  'What is your name?',
  'My name is Nam.',
  'Where are you from?',
  "I'm from Vietnam.",
  "I'm twenty years old.",
  'I am a student.',
  'I have a dog.',
  'I like coffee.',
  'I want to learn English.',
  "I don't know.",
  "I don't understand.",
  'Can you help me?',
  'Close the door.',
  'It is very hot today.',
];

/** The opposite differs by one short word, which is easily missed. */
const denied = (sentence: string) =>
  sentence.replace(/^I'm /, "I'm not ").replace(/^I (?=[a-z])/, "I don't ");

/** One of many answers. Empty where the learner has to speak once more. */
async function hearAnswer(ear: Ear, samples: Int16Array, answers: readonly string[]) {
  const said = understood(await ear.recognise(samples, answers));
  if (!said) return '';
  const { sentence } = said;
  const others = [denied(sentence), ...BESIDE_THE_POINT];
  const nearest = await ear.recognise(samples, [sentence, ...others], sentence);
  return nearest?.sentence === sentence ? withGaps(said) : '';
}

/** A turn of a talk that goes on with whatever was said. Empty for silence. */
async function hearTurn(ear: Ear, samples: Int16Array, answers: readonly string[]) {
  const said = understood(await ear.recognise(samples, answers));
  if (said) return withGaps(said);
  // A score tells at least that somebody has spoken.
  return (await ear.score(samples, answers[0]!)) ? UNCLEAR : '';
}

/** What was said in a recording, among what the learner is expected to say. */
export async function transcribe(call: Call, part = 'audio-file') {
  const { samples, audio_url } = await receiveTake(call, part);
  const { learner, ear } = call;
  const sentences = expectedOf(learner);
  const { drill, ifUnclear } = learner;
  if (ifUnclear) {
    const listen = ifUnclear === 'askAgain' ? hearAnswer : hearTurn;
    return { audio_url, audio_script: await listen(ear, samples, sentences) };
  }

  const due = dueIn(learner);
  const said = await ear.recognise(samples, sentences, due);
  const audio_script = said ? withGaps(said) : '';
  if (!drill || !due) return { audio_url, audio_script };
  countDrillTake(drill, due, audio_script);
  // An empty text would get neither a verdict nor a hint.
  return { audio_url, audio_script: audio_script || UNCLEAR };
}
