/*
 * Builds the lesson that starts the onboarding `questions`, all of it around the one exchange in
 * `howAreYou`. The learner first works on Emma's question, then on the answer, and finally says
 * the answer aloud. For the first exercise, `question` puts the cue in the place of the sentence
 * and brings its own wrong choices, so the same kind of builder can drill either side of the
 * exchange. The prompts, recordings and accepted answers are derived from that entry too, so they
 * change along with it.
 */
import type { ChunkingBreak } from '../../../../src/features/onboarding/onboarding-lesson/showing/ChunkingBreakScreen';
import type { TopicIntro } from '../../../../src/features/onboarding/onboarding-lesson/showing/StartOnboardScreen';
import { howIAm } from '../../../course/content/small-talk';
import type { CourseMedia } from '../../../course/media-for';
import { chooseSentence, listenAndChoose } from '../../study/study-lessons/course/choice-steps';
import type { Draft } from '../../study/study-lessons/course/types';
import { watchAndChoose } from '../../study/study-lessons/course/word-steps';
import { howAreYou } from './lines';

/**
 * Both are pairs with the English text first and the Vietnamese second. Only the English half of
 * `variant` is used, as another answer that is accepted when the learner speaks.
 */
const { cue, variant } = howAreYou.entry;
/**
 * The English answer is shown as the lesson's goal and is accepted when spoken. The Vietnamese
 * meaning serves as the prompt in `answerEmma`.
 */
const [answer, meaning] = howAreYou.sentence;

/** An exercise on the question itself, which the learner should understand before answering it. */
const question = {
  ...howAreYou,
  sentence: cue,
  others: [
    ['Where are you from?', 'Bạn đến từ đâu?'],
    ['What time is it?', 'Mấy giờ rồi?'],
  ] satisfies typeof howAreYou.others,
};

/**
 * Takes the ordinary step for choosing a sentence and rewords only its prompt, so the choices and
 * the solution stay as the builder made them.
 */
function answerEmma(): Draft {
  const step = chooseSentence(howAreYou);
  // Gives the wanted reply in Vietnamese, because the English one would give the solution away.
  const sentence = `Emma hỏi “${cue[0]}”. Bạn muốn đáp: <b>${meaning}</b>`;
  // `sentence` has to come after the spread data, or the builder's own prompt would win.
  return { ...step, data: { ...step.data, sentence } };
}

/** A lesson of two minutes. The learner finds out how to answer "How are you today?". */
export const greetingLesson = (media: CourseMedia): Draft[] => [
  {
    type: 'TOPIC_INTRO',
    data: {
      topic_thumbnail: media.picture('topic-friends'),
      topic_title: 'Bài học 2 phút',
      topic_name: 'Đáp lại một lời hỏi thăm',
      groups: [
        { thumbnail: media.picture('lesson-girl'), title: 'Bạn sẽ gặp', name: 'Emma' },
        { thumbnail: media.picture('lesson-chat'), title: 'Bạn sẽ nói được', name: answer },
      ],
      image: media.picture('quibo-waving'),
      sentence: 'Câu đầu tiên của bạn đây. Mình học cùng bạn nhé!',
    } satisfies TopicIntro,
  },
  listenAndChoose(question, media),
  watchAndChoose(howAreYou, media),
  answerEmma(),
  {
    type: 'CHUNKING_BREAK',
    data: {
      mascot_avatar: media.picture('quibo-wink'),
      description: 'Bạn vừa nhớ cả cụm, không cần ghép từng chữ!',
      tip_title: 'Mẹo học cụm',
      tip_content:
        'Giữ cả cụm <JadeGreen>I’m …, thanks</JadeGreen> rồi đổi một từ là có câu mới: <JadeGreen>I’m great, thanks</JadeGreen>, <JadeGreen>I’m fine, thanks</JadeGreen>.',
    } satisfies ChunkingBreak,
  },
  {
    type: 'ONBOARD_ANSWER',
    data: {
      description: `Emma hỏi: “${cue[1]}” Đến lượt bạn trả lời.`,
      sentence_en: cue[0],
      intro_audio: media.voice("Now it's your turn."),
      sentence_audio: media.voice(cue[0]),
      complete_response: `Emma hiểu bạn rồi đấy. Lần sau ai hỏi “${cue[0]}”, bạn cứ đáp thật tự tin nhé!`,
      incomplete_response: `Khi nào sẵn sàng, bạn chỉ cần nói “${answer}” là đủ. Mình sẽ luyện cùng bạn!`,
    },
    expected: [answer, variant[0], ...howIAm],
    ifUnclear: 'tell',
  },
  {
    type: 'ONBOARD_SUMMARY',
    data: {
      title: 'Bạn đã học xong câu đầu tiên!',
      description: 'Còn đây là đích mình cùng hướng tới:',
      // These are the goals of the course, not the learner's results: they may not have said a word yet.
      elements: [
        {
          type: 'PRONOUNCE',
          title: 'Phát âm',
          result: '80%',
          result_type: 'mục tiêu',
          description: 'Nói rõ để ai cũng hiểu ngay từ lần đầu',
        },
        {
          type: 'SPEED',
          title: 'Phản xạ',
          result: '3 giây',
          result_type: 'mục tiêu',
          description: 'Đáp lại ngay, không phải dịch trong đầu',
        },
        {
          type: 'LENGTH',
          title: 'Độ dài câu',
          result: '10 từ',
          result_type: 'mục tiêu',
          description: 'Kể được nhiều hơn một câu ngắn',
        },
      ],
      is_show_rate_app: true,
    },
  },
];
