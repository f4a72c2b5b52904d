/*
 * Builds the steps of one lesson as drafts, reusing a small set of sentence pairs across
 * exercises, role play and translations. The step builders take the course media and attach voices
 * and pictures to those texts, while dialogue lines get theirs from the speaker functions nora and
 * guest. Exercises answered by speaking also carry the accepted words in expected, outside their
 * data, and the role play likewise sits next to its data. Because noSugarLines is gathered from
 * the same pairs as the chats and gapped lines, an edit to one of those reaches both the step and
 * its translation.
 */
import {
  GAP,
  type AnswerWithPictureData,
  type ChoosePictureData,
  type ConversationCompletedData,
  type OpenDialogueData,
  type RolePlayData,
  type SpokenReply,
  type WarmUpData,
  type WrapUpData,
} from '../../../../../src/features/talks/chunking-steps/content';
import type { Sentence } from '../../../../course/content/types';
import type { CourseMedia } from '../../../../course/media-for';
import type { RolePlay } from '../../../talks/chunking-steps/types';
import type { Draft } from '../course/types';
import { guest, nora, type Side } from './lines';

/**
 * The English text comes first and the translation second, and the code below picks them by index.
 * This sentence is also the expected answer of the picture exercise and the learner's second turn
 * in the role play, so a new wording changes what the learner has to say there.
 */
const NO_SUGAR: Sentence = ['No sugar, please.', 'Không đường giúp mình nhé.'];
const NO_ICE: Sentence = ['No ice, please.', 'Không đá giúp mình nhé.'];
const SUGAR_QUESTION: Sentence = [
  'Would you like any sugar in it?',
  'Bạn có muốn thêm đường không?',
];
const LOVELY_DAY: Sentence = ['Have a lovely day!', 'Chúc bạn một ngày thật vui!'];

/**
 * The array order is the order of the conversation. Each line names its own speaker, so the sides
 * needn't alternate.
 */
type Chat = [side: Side, line: Sentence][];

const FIRST_ORDER: Chat = [
  [nora, ['Good morning! What can I get for you?', 'Chào buổi sáng! Bạn muốn dùng gì nào?']],
  [guest, ['A hot coffee, please.', 'Cho mình một cà phê nóng.']],
  [nora, SUGAR_QUESTION],
  [guest, ['No sugar, please. I like it strong.', 'Không đường giúp mình nhé. Mình thích đậm.']],
  [nora, ['No sugar. Got it!', 'Không đường. Mình nhớ rồi!']],
];

const SECOND_ORDER: Chat = [
  [guest, ['Can I get an orange juice?', 'Cho mình một nước cam nhé?']],
  [nora, ['Sure! With ice?', 'Có ngay! Bạn dùng đá chứ?']],
  [guest, ["No ice, please. I've got a cold.", 'Không đá giúp mình nhé. Mình đang bị cảm.']],
  [nora, ['Oh no! Get well soon.', 'Ôi! Chúc bạn mau khoẻ nhé.']],
];

/**
 * Calls each line's speaker function to get the bubble with its voice and icon. Those functions
 * read only the English text, so the translations don't travel with the step and have to be
 * supplied through noSugarLines.
 */
const dialogue = (
  chat: Chat,
  about: Pick<OpenDialogueData, 'image' | 'sentence_en' | 'sentence_vi'>,
  media: CourseMedia,
): Draft => ({
  type: 'OPEN_DIALOGUE',
  data: {
    ...about,
    title: 'Nghe đoạn hội thoại',
    conversations: chat.map(([side, line]) => side(media, line)),
  } satisfies OpenDialogueData,
});

/**
 * Exactly one answer may be checked, and even the right one needs a picture, a title and a phrase
 * as explanation, or the WARM_UP rule rejects the step.
 */
const warmUp = (media: CourseMedia): Draft => ({
  type: 'WARM_UP',
  data: {
    title: 'Người này muốn gì?',
    sentence_en: NO_SUGAR[0],
    audio: media.voice(NO_SUGAR[0]),
    answer: [
      {
        answer: 'Thêm chút đường',
        is_checked: false,
        image_explain: media.picture('quibo-thinking'),
        title_explain: 'Chưa đúng rồi!',
        phrase_explain:
          '“No” là “không”. Muốn thêm một chút, bạn nói <JadeGreen>a little sugar, please</JadeGreen>.',
      },
      {
        answer: 'Không cho đường',
        is_checked: true,
        image_explain: media.picture('quibo-cheering'),
        title_explain: 'Chuẩn luôn!',
        phrase_explain:
          '<JadeGreen>No …, please</JadeGreen> là cách nhanh và lịch sự để bỏ bớt một thứ.',
      },
      {
        answer: 'Hỏi quán còn đường không',
        is_checked: false,
        image_explain: media.picture('quibo-thinking'),
        title_explain: 'Chưa đúng rồi!',
        phrase_explain:
          'Câu này không phải câu hỏi. Muốn hỏi, bạn nói <JadeGreen>Do you have any sugar?</JadeGreen>',
      },
    ],
  } satisfies WarmUpData,
});

/**
 * The CHOOSE_PICTURE rule accepts exactly two pictures with one of them checked, so a third
 * picture would need a change there too.
 */
const choosePicture = (media: CourseMedia): Draft => ({
  type: 'CHOOSE_PICTURE',
  data: {
    title: 'Chọn ly nước đúng với câu',
    sentence_en: NO_ICE[0],
    sentence_vi: NO_ICE[1],
    answer: [
      { answer_image: media.scene('juice'), is_checked: true },
      { answer_image: media.scene('juice-with-ice'), is_checked: false },
    ],
  } satisfies ChoosePictureData,
});

const RIGHT: Sentence[] = [
  ['No sugar. Got it!', 'Không đường. Mình nhớ rồi!'],
  ['Sure! Coming right up.', 'Có ngay đây!'],
];
const WRONG: Sentence[] = [
  ['Sorry, could you say that again?', 'Xin lỗi, bạn nói lại được không?'],
];
/**
 * The phrase is typed out here instead of being taken from NO_SUGAR, so both have to be edited
 * together.
 */
const LAST_WRONG: Sentence[] = [
  ['No worries. You say: No sugar, please.', 'Không sao. Bạn nói: No sugar, please.'],
];

/**
 * Uses the woman's voice, as nora does, so that the replies sound like the same person who asked
 * the question. The translations are dropped here.
 */
const said = (media: CourseMedia, lines: Sentence[]): SpokenReply[] =>
  lines.map(([text]) => ({ text, audio: media.line(text, 'woman') }));

/**
 * full_sentence and expected come from the same constant because the rule for this type compares
 * them and fails on any difference.
 */
const answerWithPicture = (media: CourseMedia): Draft => ({
  type: 'ANSWER_WITH_PICTURE',
  data: {
    title: 'Nhìn tranh rồi trả lời Nora',
    icon: media.picture('lesson-barista'),
    sentence_en: SUGAR_QUESTION[0],
    audio: media.line(SUGAR_QUESTION[0], 'woman'),
    image: media.scene('no-sugar'),
    full_sentence: NO_SUGAR[0],
    correct_responses: said(media, RIGHT),
    wrong_responses: said(media, WRONG),
    last_wrong_responses: said(media, LAST_WRONG),
  } satisfies AnswerWithPictureData,
  expected: [NO_SUGAR[0]],
});

/**
 * A line with a gap: the text before the gap, the missing words, the text after it, and the whole line's
 * translation.
 */
type Gapped = [before: string, missing: string, after: string, vi: string];

const ICED_TEA: Gapped = [
  'I’d like an iced tea ',
  'with no  sugar',
  ' to go.',
  'Cho mình một trà đá không đường mang đi.',
];
/**
 * The missing part has no space at its end; the space belongs to the text after it, because
 * wholeOf joins the pieces without adding any.
 */
const CAKE: Gapped = ['', 'No cake', ' for me, thanks.', 'Mình không lấy bánh đâu, cảm ơn bạn.'];

const wholeOf = ([before, missing, after]: Gapped) => before + missing + after;

/**
 * Starts from the guest's complete line, so the audio speaks the whole sentence, and then replaces
 * the shown text with one that has a gap. The spread has to come first, otherwise the full text
 * would overwrite the gapped one and give the answer away.
 */
const gapLine = (media: CourseMedia, gapped: Gapped, title_conversion: string) => {
  const [before, , after] = gapped;
  return {
    ...guest(media, [wholeOf(gapped), '']),
    character_2: before + GAP + after,
    is_check_answer: true,
    title_conversion,
    sentence_correct: wholeOf(gapped),
  };
};

/**
 * With satisfies, the keys stay known, so fillGaps can pick lines by name, while noSugarLines
 * still takes them all with Object.values.
 */
const THIRD_ORDER = {
  greeting: ['Hi again! What would you like?', 'Chào bạn! Hôm nay bạn dùng gì?'],
  cake: ['Sure. And a piece of cake?', 'Được thôi. Thêm một miếng bánh nhé?'],
  goodbye: LOVELY_DAY,
} satisfies Record<string, Sentence>;

/**
 * The missing words in expected must stand in the order of the gaps in the conversation: the
 * CONVERSATION_COMPLETED rule puts the first entry into the first gap and the second into the
 * second. That rule also insists that enough is 1.
 */
const fillGaps = (media: CourseMedia): Draft => ({
  type: 'CONVERSATION_COMPLETED',
  data: {
    title: 'Nói phần còn thiếu',
    conversation: [
      nora(media, THIRD_ORDER.greeting),
      gapLine(media, ICED_TEA, 'Bạn uống trà không đường'),
      nora(media, THIRD_ORDER.cake),
      gapLine(media, CAKE, 'Bạn không lấy bánh'),
      nora(media, THIRD_ORDER.goodbye),
    ],
  } satisfies ConversationCompletedData,
  expected: [ICED_TEA, CAKE].map(([, missing]) => missing),
  enough: 1,
});

/**
 * Each turn pairs the learner's words with the lines Nora answers. Her last line in one turn
 * prompts the next: the latte is answered with the sugar question, which leads to NO_SUGAR, and
 * the question about here or to go leads to "To go, please." Moving a turn would break that chain.
 */
const ORDER: { opening: Sentence[]; turns: [say: string, reply: Sentence[]][] } = {
  opening: [['Good morning! What can I get for you?', 'Chào buổi sáng! Bạn muốn dùng gì nào?']],
  turns: [
    ['Can I get a latte, please?', [['Of course!', 'Tất nhiên rồi!'], SUGAR_QUESTION]],
    [
      NO_SUGAR[0],
      [['No problem. Is that for here or to go?', 'Được thôi. Bạn uống ở đây hay mang đi?']],
    ],
    [
      'To go, please.',
      [['Here you are. Enjoy your coffee!', 'Của bạn đây. Chúc ngon miệng!'], LOVELY_DAY],
    ],
  ],
};
const AGAIN: Sentence = ["Sorry, I didn't catch that.", 'Xin lỗi, mình chưa nghe rõ.'];
const MOVE_ON: Sentence = ["That's okay. I think I know!", 'Không sao. Mình đoán ra rồi!'];

/**
 * Gives a woman's voice to every line that Nora speaks, including the two spare ones, AGAIN and
 * MOVE_ON. What the learner says stays plain text without audio. Unlike said, this keeps the
 * translation with each line.
 */
function orderFromNora(media: CourseMedia): RolePlay {
  const line = ([en, vi]: Sentence) => ({ en, vi, audio: media.line(en, 'woman') });
  return {
    opening: ORDER.opening.map(line),
    turns: ORDER.turns.map(([say, reply]) => ({ say, reply: reply.map(line) })),
    again: line(AGAIN),
    moveOn: line(MOVE_ON),
  };
}

/**
 * A constant instead of a function, since it needs no media. The rule for this type wants exactly
 * three answers.
 */
const wrapUp: Draft = {
  type: 'WRAP_UP_KNOWLEDGE',
  data: {
    sentence_en: NO_SUGAR[0],
    sentence_vi: NO_SUGAR[1],
    text: 'No …, please. Đổi một từ là có câu mới!',
    answers: ['No ice, please.', 'No milk, please.', 'No cake, please.'].map((answer) => ({
      answer,
    })),
  } satisfies WrapUpData,
};

/**
 * A lesson about the phrase "No …, please". The learner first hears it in dialogues, and in the end uses it
 * to order from Nora.
 */
export const noSugarPlease = (media: CourseMedia): Draft[] => [
  dialogue(
    FIRST_ORDER,
    {
      image: media.scene('cafe'),
      sentence_en: 'Nam orders his morning coffee.',
      sentence_vi: 'Nam gọi ly cà phê buổi sáng.',
    },
    media,
  ),
  warmUp(media),
  answerWithPicture(media),
  dialogue(
    SECOND_ORDER,
    {
      image: media.scene('juice'),
      sentence_en: 'Today Nam wants something else.',
      sentence_vi: 'Hôm nay Nam muốn đổi món.',
    },
    media,
  ),
  choosePicture(media),
  fillGaps(media),
  {
    type: 'ROLE_PLAY',
    data: { background: media.backdrop('coffee-counter', 'barista') } satisfies RolePlayData,
    rolePlay: orderFromNora(media),
  },
  wrapUp,
];

/**
 * All lines of the lesson's chats, with their translations. The translator needs them to translate a whole
 * line instead of single words.
 */
export const noSugarLines: Sentence[] = [
  ...[...FIRST_ORDER, ...SECOND_ORDER].map(([, line]) => line),
  ...Object.values(THIRD_ORDER),
  ...[ICED_TEA, CAKE].flatMap((gapped): Sentence[] => [
    [wholeOf(gapped), gapped[3]],
    [gapped[0] + gapped[2], gapped[3]],
  ]),
  SUGAR_QUESTION,
  NO_SUGAR,
  ...RIGHT,
  ...WRONG,
  ...LAST_WRONG,
];
