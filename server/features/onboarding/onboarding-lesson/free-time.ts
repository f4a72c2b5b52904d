/*
 * Builds the steps of two lessons that follow one another, 92 and then 93. The first presents the
 * road, practises the `freeTime` sentence and has the learner answer the onboarding's question
 * aloud. The second practises `howAboutYou` and leads into a talk with Emma. Shared builders make
 * the exercises, and the other steps are written out here. The steps are shown in list order, so
 * practice has to stay before the step that relies on it. An entry's position in `MOODS` also
 * picks its pictures: the first two get the scene `learn`, the other three `happy`.
 */
import type { RoadmapIntro } from '../../../../src/features/onboarding/onboarding-lesson/showing/IntroduceScreen';
import type { RoadmapOutline } from '../../../../src/features/onboarding/onboarding-lesson/showing/RoadmapOutlineScreen';
import type { CourseMedia } from '../../../course/media-for';
import { chooseSentence, listenAndChoose } from '../../study/study-lessons/course/choice-steps';
import { varied } from '../../study/study-lessons/course/taught';
import type { Draft } from '../../study/study-lessons/course/types';
import {
  arrangeWord,
  placeWord,
  watchAndChoose,
} from '../../study/study-lessons/course/word-steps';
import { outlineOf } from '../../talks/ai-tutor/outline';
import { newcomerSituation } from '../../talks/ai-tutor/situations';
import { SPOKEN_QUESTION } from '../first-questions/questions';
import { freeTime, howAboutYou } from './lines';

/**
 * The first element of the sentence is its English text, which is the part that can be voiced.
 * `ROADMAP_ACHIEVEMENT` plays it back as the sentence just learnt, so it is taken from the same
 * `freeTime` that the exercises use and follows any change made there. Such a change has one more
 * condition: `placeWord` must still be able to make a step from the varied sentence, because the
 * `!` after that call tells the type checker that the result is never undefined.
 */
const [answer] = freeTime.sentence;

/**
 * A lesson that presents the road ahead. The road's first goal is to answer the question that the learner
 * was asked in the onboarding.
 */
export const freeTimeLesson = (media: CourseMedia): Draft[] => [
  {
    type: 'ROADMAP_INTRO',
    data: {
      mascot_avatar: media.picture('quibo-speaking'),
      animations: [
        {
          name: 'gioithieu_chunking',
          text: 'Bạn học cả cụm từ, không phải ghép từng chữ.',
          hightlight_segments: [{ start: 2, end: 4 }],
        },
        {
          name: 'gioithieu_nhapvai',
          text: 'Rồi bạn nhập vai trong những tình huống thật.',
          hightlight_segments: [{ start: 2, end: 3 }],
        },
        {
          name: 'gioithieu_phattrieny',
          text: 'Và bạn thêm ý để kể chuyện của chính mình.',
          hightlight_segments: [{ start: 2, end: 3 }],
        },
      ],
    } satisfies RoadmapIntro,
  },
  {
    type: 'ROADMAP_OUTLINE',
    data: {
      animation_name: 'gioithieu_full',
      title: 'Con đường của bạn',
      description: `Điểm đầu tiên: trả lời câu hỏi <JadeGreen>${SPOKEN_QUESTION.en}</JadeGreen>`,
      button_text: 'Đi thôi!',
    } satisfies RoadmapOutline,
  },
  listenAndChoose(freeTime, media),
  watchAndChoose(freeTime, media),
  {
    type: 'ANIMATION_BREAK',
    data: {
      image: media.picture('quibo-and-emma'),
      title: 'Emma mách bạn',
      description:
        'Hồi học tiếng Việt, mình cứ ghép từng chữ nên nói rất chậm. Từ khi nhớ cả cụm như <JadeGreen>in my free time</JadeGreen>, mình nói trôi chảy hẳn!',
    },
  },
  placeWord(varied(freeTime))!,
  {
    type: 'ONBOARD_ANSWER_V2',
    data: {
      description: 'Bạn thử lại câu hỏi lúc đầu nhé',
      sentence_en: SPOKEN_QUESTION.en,
      sentence_vi: SPOKEN_QUESTION.vi,
      intro_audio: media.voice("Now it's your turn."),
      sentence_audio: media.voice(SPOKEN_QUESTION.en),
    },
    expected: SPOKEN_QUESTION.answers,
    ifUnclear: 'tell',
  },
  {
    type: 'ROADMAP_ACHIEVEMENT',
    data: {
      animations: [
        {
          name: 'active_point_1',
          title: 'Điểm đầu tiên đã sáng! Mình nghe lại câu vừa học nhé.',
          title_audio: media.voice('Well done!'),
          audio: media.voice(answer),
        },
        {
          name: 'active_point_2',
          title: 'Điểm tiếp theo: hỏi lại người đối diện',
          title_audio: media.voice("Let's talk!"),
        },
      ],
    },
  },
];

/**
 * The talk in which the learner uses both lessons at once: telling about their free time and
 * asking back. Its content comes from the tutor's `newcomerSituation`, so changes to the
 * conversation belong there. Guests get the lesson without this step, which is picked out by its
 * type `GPT_PRODUCE`. The steps around it therefore mustn't depend on it: the summary before it
 * speaks only of what the exercises taught, and the assessment after it asks about the first
 * lessons as a whole.
 */
function talkWithEmma(media: CourseMedia): Draft {
  // Named in snake case because the shorthand below makes the variable's name the key that is
  // sent.
  const loading_screen = {
    image: media.picture('quibo-and-emma'),
    title: 'Emma đang đợi bạn',
    sub_title: 'Hai bạn sẽ kể nhau nghe về lúc rảnh rỗi',
  };
  // The outline is copied into a new object, so adding the loading screen doesn't change what
  // `outlineOf` returned. The screen comes last and would replace a field of the same name in the
  // outline.
  return { type: 'GPT_PRODUCE', data: { ...outlineOf(newcomerSituation, media), loading_screen } };
}

/**
 * The learner's possible answers when they are asked how their first lessons were. Each has the title and
 * the text of Quibo's reply.
 */
const MOODS: [description: string, title: string, text: string][] = [
  ['Hơi khó với mình', 'Khó là chuyện thường', 'Mỗi ngày một câu thôi. Mình sẽ đi chậm cùng bạn.'],
  ['Tạm ổn', 'Khởi đầu tốt đấy!', 'Học thêm vài bài nữa là bạn thấy quen ngay.'],
  ['Vừa sức mình', 'Đúng nhịp rồi!', 'Bạn cứ giữ nhịp này, mỗi ngày vài phút là đủ.'],
  ['Thích lắm', 'Mình cũng vui lây!', 'Còn nhiều câu hay đang đợi bạn trên đường đi.'],
  ['Mê luôn rồi', 'Tuyệt vời!', 'Với tinh thần này, bạn sẽ sớm trò chuyện thật tự tin.'],
];

/** A lesson that teaches how to ask a question in return. It is the last one of the onboarding. */
export const askBackLesson = (media: CourseMedia): Draft[] => [
  {
    type: 'LEVEL_ASSESSMENT',
    data: {
      question_description: 'Qua bài vừa rồi, bạn thấy tiếng Anh của mình thế nào?',
      answers: [
        {
          answer: 'Mình mới bắt đầu',
          description: 'Không sao, ai cũng bắt đầu từ câu đầu tiên!',
          level: 'khong_biet_gi',
        },
        {
          answer: 'Mình hiểu được một chút',
          description: 'Hay quá! Mình sẽ giúp bạn nói ra thành lời.',
          level: 'biet_mot_chut',
        },
        {
          answer: 'Mình khá vững căn bản',
          description: 'Tuyệt! Giờ mình luyện phản xạ cho nhanh nhé.',
          level: 'vung_co_ban',
        },
      ],
    },
  },
  listenAndChoose(howAboutYou, media),
  { type: 'ANIMATION_MOTIVATE', data: {} },
  arrangeWord(howAboutYou, media),
  chooseSentence(howAboutYou),
  {
    type: 'SUMMARY_MOTIVATE',
    data: {
      image: media.scene('friend'),
      title: 'Bạn đủ sức mở lời rồi!',
      description:
        'Bạn biết kể về lúc rảnh rỗi và biết hỏi lại <JadeGreen>How about you?</JadeGreen> rồi đấy. Một cuộc trò chuyện chỉ cần có thế!',
      audio: media.voice("That's right!"),
    },
  },
  talkWithEmma(media),
  {
    type: 'ONBOARD_LESSON_ASSESSMENT',
    data: {
      question_description: 'Buổi học đầu tiên với bạn thế nào?',
      levels: MOODS.map(([description, title, text], at) => ({
        icon: media.picture(`quibo-mood-${at + 1}`),
        description,
        response: {
          image: media.scene(at < 2 ? 'learn' : 'happy'),
          title,
          description: text,
          ...(at === 2 && { animation_default: 'TRUE' }),
        },
      })),
    },
  },
  {
    type: 'MKT_VIDEO',
    data: {
      video_url: media.welcome(),
      // The time in the video, in milliseconds, at which it pauses and the learner is asked whether they
      // like the app. A scene ends there.
      popup_timestamp: 11_500,
      flexible_onboard_popup_survey: {
        title: 'Buổi học đầu tiên thế nào?',
        description: 'Kể cho chúng mình nghe nhé, chỉ mất một phút thôi.',
        url_survey: media.survey(),
      },
    },
  },
];
