/*
 * Builds the steps of a lesson on one café question, in the order in which the learner meets them.
 * Each step has its own function, which gets the course's media and returns a draft;
 * `forHereOrToGo` puts them in sequence. The learner first meets the sentences and a video, then
 * recognises the meaning, chooses answers, and at last says a whole sentence aloud. The four
 * sentences below are shared by the steps, and `satisfies` checks each step's data against the
 * type that the app reads.
 */
import type {
  BreakData,
  ChooseAnswerData,
  ChooseMeaningData,
  ExplanationData,
  IntroductionData,
  PickImageData,
  TranslatePhraseData,
  WatchVideoData,
} from '../../../../../src/features/study/situation-steps/content';
import type { RepeatSentenceData } from '../../../../../src/features/study/speaking-drills/content';
import type { Sentence } from '../../../../course/content/types';
import type { CourseMedia } from '../../../../course/media-for';
import type { Draft } from '../course/types';

/**
 * English first, then Vietnamese. The audio is requested by the English text, so a new wording
 * also needs its own recording. Some steps write these sentences out again, with bold tags or as
 * answers, and must be changed along with them.
 */
const QUESTION: Sentence = ['For here or to go?', 'Uống tại đây hay mang đi?'];
const HERE: Sentence = ['For here, please.', 'Cho mình uống tại đây.'];
const TO_GO: Sentence = ['To go, please.', 'Cho mình mang đi nhé.'];
const LATTE: Sentence = ['Can I get a latte to go, please?', 'Cho mình một ly latte mang đi nhé?'];

/** The two choices for the question that follows a wrong answer. */
const choice = (right: string, wrong: string) => [
  { answer_feedback: right, is_true_answer: true },
  { answer_feedback: wrong, is_true_answer: false },
];

/**
 * Presents the four sentences before any exercise. This is the one step that needs the lesson's
 * own id, which is why `forHereOrToGo` receives it.
 */
const introduction = (media: CourseMedia, lesson_id: number): Draft => ({
  type: 'OUTLINE_PRACTICE_SPEAK',
  data: {
    lesson_id,
    lesson_name_en: QUESTION[0],
    lesson_thumbnail: media.picture('lesson-coffee'),
    sentences: [QUESTION, HERE, TO_GO, LATTE].map(([sentence_en, sentence_vi]) => ({
      sentence_en,
      sentence_vi,
      audio: media.voice(sentence_en),
    })),
  } satisfies IntroductionData,
});

/**
 * The clip plays the plain question, while the text marks in bold the phrase whose meaning is
 * asked. Each wrong answer has its own tips and a follow-up question with two choices. The `tip`
 * at the end holds the headings and the sentence that those follow-ups share, so it must suit both
 * of them.
 */
const chooseMeaning = (media: CourseMedia): Draft => ({
  type: 'CODE_SWITCH_CHOOSE_MEANING',
  data: {
    media: media.clip('cafe', QUESTION[0]),
    title: 'Chọn nghĩa của cụm in đậm',
    sentence: 'For here or <b>to go</b>?',
    answers: [
      { answer: 'mang đi', is_true_answer: true },
      {
        answer: 'đi bộ đến quán',
        is_true_answer: false,
        tip: {
          answer_tips: [
            '“Go” đúng là “đi”, nhưng ở quán, thứ “đi” là ly nước của bạn.',
            '“To go” nghĩa là gói lại để mang đi.',
          ],
          answer_feedbacks: choice('Cà phê mang đi', 'Đi uống cà phê'),
        },
      },
      {
        answer: 'uống tại quán',
        is_true_answer: false,
        tip: {
          answer_tips: [
            '“Here” là “ở đây”, nên “for here” mới là uống tại quán.',
            '“To go” thì ngược lại: cầm ly và đi.',
          ],
          answer_feedbacks: choice('Cà phê mang đi', 'Cà phê uống tại quán'),
        },
      },
    ],
    tip: {
      title_tips: 'Mẹo nhớ “to go”',
      title_feedback: 'Cụm này nghĩa là gì?',
      sentence_feedback: 'coffee <b>to go</b>',
    },
  } satisfies ChooseMeaningData,
});

/**
 * The Vietnamese sentence and the right answer repeat `HERE`, whose English text also selects the
 * audio. If they drift apart, the learner hears something other than the answer. The wrong answers
 * have no tips here.
 */
const translate = (media: CourseMedia): Draft => ({
  type: 'TRANSLATE_VA',
  data: {
    description: 'Chọn câu tiếng Anh phù hợp',
    sentence: 'Cho mình uống tại đây.',
    audio: media.voice(HERE[0]),
    answers: [
      { answer: 'For here, please.', is_true_answer: true },
      { answer: 'To here, please.', is_true_answer: false },
      { answer: 'Drink here, please.', is_true_answer: false },
    ],
  } satisfies TranslatePhraseData,
});

/**
 * One sentence with two pictures that differ in just the point of the lesson: a coffee to take
 * away, and one to drink in the café. Exactly one of them is marked as true.
 */
const pickPicture = (media: CourseMedia): Draft => ({
  type: 'PICK_IMAGE',
  data: {
    title: 'Chọn tranh đúng với câu',
    sentence_en: TO_GO[0],
    sentence_vi: TO_GO[1],
    images: [
      { image: media.scene('coffee-to-go'), is_true_image: true },
      { image: media.scene('coffee-for-here'), is_true_image: false },
    ],
  } satisfies PickImageData,
});

/**
 * Nora asks aloud, and the learner's side is a hint with gaps instead of audio. The two gaps of
 * two letters stand for "To go", and the Vietnamese line gives the situation that rules out "For
 * here". As in `chooseMeaning`, each wrong answer explains its own mistake and then offers the
 * right answer against that same mistake.
 */
const answerNora = (media: CourseMedia): Draft => ({
  type: 'CHOOSE_ANSWER_QNA',
  data: {
    title: 'Chọn câu trả lời đúng',
    messages: [
      {
        type: 'audio',
        message_owner: 'lumora',
        content_en: QUESTION[0],
        content_vi: QUESTION[1],
        audio: media.voice(QUESTION[0]),
      },
      {
        type: 'hint',
        message_owner: 'user',
        content_en: '__ __, please.',
        content_vi: 'Bạn đang vội, muốn mang đi.',
      },
    ],
    answers: [
      { answer: 'To go, please.', is_true_answer: true },
      {
        answer: 'For go, please.',
        is_true_answer: false,
        tip: {
          answer_tips: [
            '“For” đi với “here”, còn “to” đi với “go”.',
            'Nhớ theo cặp: for here – to go.',
          ],
          answer_feedbacks: choice('To go, please.', 'For go, please.'),
        },
      },
      {
        answer: 'I go, please.',
        is_true_answer: false,
        tip: {
          answer_tips: [
            '“I go” là “mình đi đây”: nghe như bạn bỏ về!',
            'Bạn đang nói về ly nước, nên chỉ cần “to go”.',
          ],
          answer_feedbacks: choice('To go, please.', 'I go, please.'),
        },
      },
    ],
    tip: {
      title_tips: 'Trả lời thật gọn',
      title_feedback: 'Muốn mang đi, bạn đáp thế nào?',
      sentence_feedback: 'For here or <b>to go</b>?',
    },
  } satisfies ChooseAnswerData,
});

/**
 * The numbered texts are paired with the audio of the same number. The Vietnamese texts 1 and 2
 * have a pause in place of speech, and text 5 is accompanied by an English sentence. Text 3 is
 * `LATTE` with bold tags, so its audio is requested with the plain sentence: the tags would not
 * match a recording.
 */
const explain = (media: CourseMedia): Draft => ({
  type: 'INSTRUCTION_FINISH_V2',
  data: {
    is_show_instruction: true,
    thumbnail: media.scene('cafe'),
    text_1: 'Gọi đồ uống xong, bạn gần như luôn được hỏi:',
    audio_text_1: media.pause(),
    question_highlight_en: QUESTION[0],
    question_highlight_vi: QUESTION[1],
    audio_question_highlight: media.voice(QUESTION[0]),
    text_2: 'Muốn khỏi bị hỏi, bạn thêm luôn “to go” khi gọi:',
    audio_text_2: media.pause(),
    text_3: 'Can I get <b>a latte</b> to go, please?',
    text_4: LATTE[1],
    audio_text_3: media.voice(LATTE[0]),
    text_5: 'Giờ đến lượt bạn nói cả câu nhé!',
    audio_text_5: media.voice("Now it's your turn."),
  } satisfies ExplanationData,
});

const repeat = (media: CourseMedia): Draft => ({
  type: 'LOOP_SENTENCE',
  data: {
    image: media.scene('coffee-to-go'),
    sentence_en: LATTE[0],
    sentence_vi: LATTE[1],
    sentence_audio: media.voice(LATTE[0]),
    title: 'Nói từng cụm một',
    phrases: ['Can I get a latte', 'to go, please?'].map((phrase) => ({
      phrase,
      phrase_audio: media.voice(phrase),
    })),
  } satisfies RepeatSentenceData,
});

/** A lesson about "For here or to go?", which every café asks: what it means and how to answer it. */
export const forHereOrToGo = (media: CourseMedia, lessonId: number): Draft[] => [
  introduction(media, lessonId),
  { type: 'WATCH_VIDEO', data: { link: media.coffeeOrder() } satisfies WatchVideoData },
  chooseMeaning(media),
  translate(media),
  pickPicture(media),
  answerNora(media),
  {
    type: 'BREAK',
    data: {
      image: media.picture('quibo-cheering'),
      title: 'Sắp xong rồi!',
      content:
        'Bạn nhớ theo cặp nhé: <JadeGreen>for here</JadeGreen> là uống tại đây, <JadeGreen>to go</JadeGreen> là mang đi.',
    } satisfies BreakData,
  },
  explain(media),
  repeat(media),
];
