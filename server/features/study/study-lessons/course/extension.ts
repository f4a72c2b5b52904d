/*
 * Builds the two steps of a lesson's extended part, in which the learner answers a question with
 * two linked ideas. The first step shows both ideas side by side with their questions, and the
 * second asks the learner to say them as one sentence. Both read the same `ExtensionEntry`, and
 * `longAnswer` makes the joined sentence that is voiced, expected as the answer and listed among
 * the lesson's tasks. English answers may carry hide tags, which are removed before a text is
 * voiced or compared.
 */
import type { ExtendIdeaQnaData } from '../../../../../src/features/study/phrase-steps/extend-idea/chat/AnswerByPictures';
import type { ExtensionEntry, Sentence } from '../../../../course/content/types';
import type { CourseMedia } from '../../../../course/media-for';
import { tutorSays } from './speaking-steps';
import type { TaughtInFull } from './taught';
import type { Draft } from './types';

/**
 * The order matters, because the replies offer more help each time: first a plain retry, then more
 * letters, then the whole answer. There are three, so a fourth wrong answer gets the reply in
 * `true_replies`.
 */
const TRY_AGAIN = [
  'Not quite. Try again!',
  'Almost! Here are more letters.',
  'Now read the whole answer.',
];

/**
 * Removes only the tags and keeps the words between them. The `g` flag is needed because a hidden
 * passage has both an opening and a closing tag.
 */
const untagged = (text: string) => text.replace(/<\/?hide>/g, '');

/** Joins both ideas into one sentence. In English, "so" needs a comma before it. */
export const longAnswer = ({ ideas: [first, second], link }: ExtensionEntry): Sentence => [
  untagged(`${first.answer[0]}${link[0] === 'so' ? ',' : ''} ${link[0]} ${second.answer[0]}`),
  `${first.answer[1]} ${link[1]} ${second.answer[1]}`,
];

function showIdeas({ ideas, link }: ExtensionEntry, media: CourseMedia): Draft {
  // Both ideas end up in one flat object, so the field names get a number: the first idea gives
  // `title_1`, the second `title_2`. Without it, the second idea would overwrite the first. The
  // Vietnamese answer gets its capital here and not in the entry, because `longAnswer` also puts
  // it in the middle of a sentence. Its audio is a pause, as only the English is voiced.
  const fields = ideas.flatMap(({ role, question, answer: [en, vi] }, at) =>
    Object.entries({
      title: role,
      question,
      answer_en: untagged(en),
      answer_vi: vi.charAt(0).toUpperCase() + vi.slice(1),
      audio_title: media.voice(at ? 'Then say more.' : 'First, answer the question.'),
      audio_question: media.voice(question),
      audio_answer_en: media.voice(untagged(en)),
      audio_answer_vi: media.pause(),
    }).map(([field, value]) => [`${field}_${at + 1}`, value]),
  );
  return {
    type: 'INSTRUCTION_EXTEND_IDEA',
    data: { ...Object.fromEntries(fields), link_word: link[0] },
  };
}

/**
 * Asks only the first idea's question and expects the answer to both. `sentences` keeps the hide
 * tags of the English answers, while `expected` and `sentence_audio` use the joined text without
 * them.
 */
function joinIdeas(taught: TaughtInFull, extension: ExtensionEntry, media: CourseMedia): Draft {
  const { ideas, link } = extension;
  const [en, vi] = longAnswer(extension);
  const { question } = ideas[0];
  const reply = (text: string) => ({ text, audio: media.voice(text) });
  return {
    type: 'EXTEND_IDEA_QNA',
    data: {
      description: 'Trả lời bằng hai ý',
      lumora_avatar: media.picture(taught.partner),
      intro_audio: media.voice('Listen and answer.'),
      messages: [
        { type: 'image', owner: 'lumora', content: media.scene(taught.entry.scene) },
        { ...tutorSays(question, media.voice(question)), translate: true },
        tutorSays(`Hãy đáp: “${vi}”`),
      ],
      sentences: ideas.map(({ answer }) => answer[0]),
      linking_word: link[0],
      sentence_audio: media.voice(en),
      false_replies: TRY_AGAIN.map(reply),
      // This reply also comes after a fourth wrong answer, so it must not praise the learner.
      true_replies: [reply('Thank you for telling me!')],
    } satisfies ExtendIdeaQnaData,
    expected: [en],
  };
}

/**
 * The ideas must come first, since the second step asks the learner to combine what the first one
 * showed. `partOf` numbers steps by their position, so a change of order also changes their ids.
 */
export const extensionSteps = (
  taught: TaughtInFull,
  extension: ExtensionEntry,
  media: CourseMedia,
) => [showIdeas(extension, media), joinIdeas(taught, extension, media)];
