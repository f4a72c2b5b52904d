/*
 * Builds the placement test as five sections of questions that the app can show. Small builders
 * turn a few strings into a draft, each fixing the question type and the layout of the options and
 * right answers. Pictures, clips and recordings are requested from `media` while the drafts are
 * built, so the whole test needs a working `media`. At the end the drafts get their ids from one
 * counter, in the order in which the sections are written. Scores are stored under these ids, so
 * the order has to be the same whenever the test is built again.
 */
import type {
  LevelTestQuestion,
  LevelTestSections,
} from '../../../../src/features/tests/placement-test/records';
import type { LessonMedia } from '../../../course/lesson-media';
import { passageNamed } from '../stage-test/listening-questions';

/** A question without its id, which is its number in the test. */
type Draft = Omit<LevelTestQuestion, 'question_id'>;
/**
 * The type demands at least the right answer, so `options.slice(0, 1)` can't come out empty. The
 * position alone marks the right one: reordering the arguments changes the answer.
 */
type Options = [right: string, ...wrong: string[]];

/** How a blank is written, so that the app recognises it. */
const BLANK = '_'.repeat(14);

/**
 * Sorts the words alphabetically. The app shows them in the order of the reply, which would give the
 * sentence away otherwise.
 */
const mixed = (words: string[]) => words.toSorted((a, b) => a.localeCompare(b));

/**
 * A sentence with blanks. The words between "_" are the missing ones, and `others` are wrong words in the
 * word bank. `shown` is the picture or clip that goes with the sentence.
 */
function fill(
  description: string,
  sentence: string,
  others: string[],
  shown: Pick<Draft, 'image' | 'video'>,
): Draft {
  const missing = [...sentence.matchAll(/_(.+?)_/g)].map(([, word = '']) => word);
  // The same pattern finds the words and places the blanks, so `answer_right` is in the order of
  // the blanks. With the others 'for' and 'at', the example above gets the bank ['to', 'to',
  // 'for', 'at'].
  return {
    type: 'knowledge1',
    description,
    question: sentence.replace(/_.+?_/g, BLANK),
    answer_obfuscate: [...missing, ...others],
    answer_right: missing,
    ...shown,
  };
}

const build = (meaning: string, sentence: string): Draft => ({
  type: 'knowledge2',
  description: `Xếp thành câu “${meaning}”`,
  answer_obfuscate: mixed(sentence.split(/\s+/)),
  answer_right: [sentence],
});

/**
 * Takes the type first and returns the builder, so that both kinds of choice share one layout. The
 * options keep their order here, with the right one in front: for “cheap”, `answer_right` is
 * ['expensive'].
 */
const choose =
  (type: 'knowledge3' | 'knowledge4') =>
  (description: string, question: string, ...options: Options): Draft => ({
    type,
    description,
    question,
    answer_obfuscate: options,
    answer_right: options.slice(0, 1),
  });
const chooseWord = choose('knowledge3');
const chooseBest = choose('knowledge4');

/**
 * Has no options and no right answer. The learner reads `question` itself aloud, and the score
 * arrives from the app like that of other questions.
 */
const say = (question: string): Draft => ({
  type: 'speaking1',
  description: 'Đọc to câu sau',
  question,
});

/**
 * Groups the builders that need recordings, so that `media` is passed once. They don't use `this`,
 * which is why the caller can destructure them.
 */
function listeningQuestions(media: LessonMedia) {
  // The lines come from the stage test's listening questions, so a passage that is renamed or
  // reworded there changes this test too.
  const passage = (name: string) => media.passage(name, passageNamed(name).lines);
  return {
    // The recording is requested with the full sentence, full stop included, while the answer
    // leaves it out. 'My room is small.' with 'house' gives the bank house, is, My, room, small.
    rebuild: (said: string, ...others: string[]): Draft => {
      // Removes only a final full stop. Another mark, such as "?", would stay on the last word in
      // both the bank and the answer.
      const sentence = said.replace(/\.$/, '');
      return {
        type: 'listening1',
        description: 'Nghe và xếp lại câu',
        audio: media.voice(said),
        answer_obfuscate: mixed([...sentence.split(/\s+/), ...others]),
        answer_right: [sentence],
      };
    },

    // Takes finished audio instead of a text, so that a single sentence and a whole passage work
    // alike.
    understand: (audio: string, question: string, ...options: Options): Draft => ({
      type: 'listening2',
      description: 'Nghe và chọn câu trả lời',
      question,
      audio,
      answer_obfuscate: options,
      answer_right: options.slice(0, 1),
    }),

    passage,
  };
}

/**
 * The questions of the test. Those of each section go from easy to hard. If a question has options, the
 * first one is right, and the app shuffles them.
 */
export function placementQuestions(media: LessonMedia): LevelTestSections {
  const { rebuild, understand, passage } = listeningQuestions(media);
  // Shared by all sections, so no id occurs twice: vocabulary gets 1 to 7, grammar 8 to 14,
  // listening 15 to 20, pronunciation 21 and 22, advance 23 and 24.
  let id = 0;
  // Moves the shared counter, so it has to run once for each section. A question added in the
  // middle shifts all later ids, and scores saved before the change would then belong to other
  // questions.
  const numbered = (drafts: Draft[]): LevelTestQuestion[] =>
    drafts.map((draft) => ({ question_id: (id += 1), ...draft }));

  // The summary averages the first four sections with equal weight, so one of the two
  // pronunciation questions counts far more than one of the seven in vocabulary. `advance` stays
  // out of that mean: both of its questions must be fully right for the last level, as one of two
  // gives only 50.
  return {
    vocabulary: numbered([
      fill('Nhìn tranh và điền từ', 'I have a _book_.', ['hat', 'guitar', 'ticket'], {
        image: media.scene('book'),
      }),
      chooseWord('Chọn nghĩa đúng của từ', 'tired', 'mệt', 'bận', 'vui', 'khoẻ mạnh'),
      chooseBest(
        'Chọn từ không thuộc chủ đề',
        'Gia đình',
        'teacher',
        'mother',
        'brother',
        'sister',
      ),
      fill('Xem phim và điền từ', 'This is our _kitchen_.', ['office', 'hotel', 'street'], {
        video: media.clip('kitchen', 'This is our kitchen.'),
      }),
      chooseWord(
        'Chọn từ còn thiếu',
        "Sorry, I can't talk. I am ____.",
        'busy',
        'free',
        'cheap',
        'sunny',
      ),
      chooseWord('Chọn từ trái nghĩa', 'cheap', 'expensive', 'delicious', 'small', 'heavy'),
      chooseBest(
        'Chọn câu trả lời phù hợp',
        'How much is it?',
        'It is only five dollars.',
        "It is five o'clock.",
        'There are five of us.',
        'I live on the fifth floor.',
      ),
    ]),

    grammar: numbered([
      chooseWord('Chọn từ đúng ngữ pháp', 'This ____ my sister.', 'is', 'are', 'am', 'be'),
      build('Mình có hai chị gái', 'I have two sisters'),
      fill('Điền từ đúng ngữ pháp', 'I want _to_ go _to_ school.', ['for', 'at'], {
        image: media.scene('school'),
      }),
      chooseWord(
        'Chọn từ đúng ngữ pháp',
        'She ____ to music every day.',
        'listens',
        'listen',
        'listening',
        'to listen',
      ),
      chooseBest(
        'Chọn câu đúng ngữ pháp',
        'Khách sạn ở đâu?',
        'Where is the hotel?',
        'Where the hotel is?',
        'Where are the hotel?',
        'Is where the hotel?',
      ),
      build('Cuộc họp bắt đầu lúc mấy giờ?', 'What time does the meeting start'),
      chooseWord(
        'Chọn từ đúng ngữ pháp',
        'I ____ her yesterday.',
        'saw',
        'see',
        'seen',
        'have seen',
      ),
    ]),

    listening: numbered([
      rebuild('My room is small.', 'house'),
      understand(
        media.voice('Two kilos of apples, please.'),
        'Cô ấy muốn mua gì?',
        'Hai cân táo',
        'Ba cân táo',
        'Hai cân cam',
        'Hai quả táo',
      ),
      understand(
        passage('A new friend'),
        'Anna làm nghề gì?',
        'Giáo viên',
        'Sinh viên',
        'Bác sĩ',
        'Nhân viên văn phòng',
      ),
      rebuild('The meeting starts at nine.', 'in', 'five'),
      understand(
        passage('Sunday morning'),
        'Anh ấy làm gì trước khi ăn mì?',
        'Đi bơi',
        'Đi chợ',
        'Gọi điện cho mẹ',
        'Chơi bóng đá',
      ),
      understand(
        passage('At the hotel'),
        'Bữa sáng kết thúc lúc mấy giờ?',
        '10 giờ',
        '7 giờ',
        '9 giờ',
        '3 giờ',
      ),
    ]),

    pronunciation: numbered([say('Nice to meet you.'), say('I have breakfast in the morning.')]),

    advance: numbered([
      chooseBest(
        'Chọn câu không dùng để từ chối',
        'Would you like to join us tonight?',
        'I’d love to! What time?',
        "I'd love to, but I'm busy.",
        'Can I take a rain check?',
        'Maybe another time.',
      ),
      understand(
        media.voice("I couldn't put it down."),
        'Quyển sách đó thế nào?',
        'Hay đến mức đọc không dứt ra được',
        'Nặng đến mức cầm mỏi cả tay',
        'Chán đến mức phải bỏ dở',
        'Khó đến mức đọc mãi không hiểu',
      ),
    ]),
  };
}
