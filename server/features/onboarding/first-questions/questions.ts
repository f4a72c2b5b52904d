/*
 * Builds what the server sends around the onboarding: the items of the newer version, the
 * questions of the legacy one, and the learning path and topic card that follow the answers. The
 * texts are fixed, while pictures and voices come from the `CourseMedia` that the caller passes
 * in. Jobs, levels and motives are shared by both versions, so a choice submits the same code in
 * either. `SPOKEN_QUESTION` supplies the last item of the spoken onboarding as well as the answers
 * that the route registers for recognition, which keeps the two in step.
 */
import type {
  LearningPathResult,
  OnboardingChoice,
  OnboardingQuestion,
} from '../../../../src/features/onboarding/first-questions/records';
import { whatIDo } from '../../../course/content/small-talk';
import type { CourseMedia } from '../../../course/media-for';

/**
 * Adds `display_object` only if at least one code is given. Without any, the length 0 is spread,
 * which adds nothing, so a job becomes just `{ answer, submit_answer }` and has no empty list.
 */
const choice = (answer: string, submit_answer: string, ...display_object: string[]) => ({
  answer,
  submit_answer,
  ...(display_object.length && { display_object }),
});

/**
 * The codes submitted here come back as the `display_object` of the motives, so a code that is
 * renamed must be renamed there too.
 */
const JOBS = [
  choice('Học sinh', 'hoc_sinh'),
  choice('Sinh viên', 'sinh_vien'),
  choice('Người đi làm', 'nguoi_di_lam'),
];

/** The learner's possible levels, the lowest first. */
export const LEVELS = [
  choice('Mình chưa biết gì', 'khong_biet_gi'),
  choice('Mình biết một chút', 'biet_mot_chut'),
  choice('Mình khá vững căn bản', 'vung_co_ban'),
];

/**
 * The codes after the second argument are those of the jobs that a motive belongs to: `thi_cu`
 * lists `hoc_sinh` and `sinh_vien`, but not `nguoi_di_lam`. The order counts as well, because
 * `stageQuestions` picks the thumbnails by position from a list of five names. A sixth motive
 * would need a sixth name, or its picture would be looked up as `level-undefined`.
 */
const MOTIVES = [
  choice('Giao tiếp hằng ngày', 'giao_tiep_doi_song', 'hoc_sinh', 'sinh_vien', 'nguoi_di_lam'),
  choice('Giao tiếp trong công việc', 'giao_tiep_cong_viec', 'sinh_vien', 'nguoi_di_lam'),
  choice('Học và làm chuyên ngành', 'chuyen_nganh', 'sinh_vien', 'nguoi_di_lam'),
  choice('Thi cử', 'thi_cu', 'hoc_sinh', 'sinh_vien'),
  choice('Phim, nhạc và du lịch', 'giai_tri', 'hoc_sinh', 'sinh_vien', 'nguoi_di_lam'),
];

/**
 * The question that a new learner answers aloud, and the answers that the server recognises. The lessons
 * that follow teach how to answer it.
 */
export const SPOKEN_QUESTION = {
  en: 'What do you do in your free time?',
  vi: 'Lúc rảnh rỗi bạn làm gì?',
  answers: [
    'I listen to music in my free time.',
    ...whatIDo.map(([english]) => english),
    ...whatIDo.flatMap(([english]) =>
      english.startsWith('I like ')
        ? ['love', 'enjoy'].map((verb) => english.replace('like', verb))
        : [],
    ),
  ],
};

/**
 * `data` may be a finished object or a bare list of choices. The list is a shorthand that the
 * function wraps before the item is sent.
 */
type Ask = (
  type: OnboardingQuestion['type'],
  mood: string,
  text: string,
  data?: OnboardingQuestion['data'] | OnboardingChoice[],
) => OnboardingQuestion;

/** The items of the newer onboarding. If `isSpoken`, it ends with a question that is answered aloud. */
export function questions(media: CourseMedia, isSpoken: boolean): OnboardingQuestion[] {
  // Turns the short arguments into an item. The mood `wink` becomes the picture `quibo-wink`, and
  // a list such as `JOBS` becomes `{ answers: JOBS }`. Data that is left out stays undefined, as
  // in the plain greeting.
  const ask: Ask = (type, mood, text, data) => ({
    // A plain greeting and the spoken question have no `type`.
    ...(type && { type }),
    text,
    character: media.picture(`quibo-${mood}`),
    data: Array.isArray(data) ? { answers: data } : data,
  });
  // This icon and the next two items are made before the branch because both versions of the
  // onboarding use them.
  const icon = media.picture('level-hello');
  const name = ask('USERNAME', 'speaking', 'Mình gọi bạn là gì nhỉ?', {
    black_list_word: ['đồ ngốc', 'đáng ghét', 'xấu xa'],
  });
  // `%username%` is sent as it stands, so this item has to follow `name`. It also comes before the
  // motives, which refer to the job chosen here.
  const age = ask('AGE', 'wink', 'Chào <g>%username%</g>! Hiện giờ bạn là?', JOBS);

  // Without the spoken question there are six items, and the one that has no `type` is the
  // greeting at the start. Otherwise there are seven, and the one without a `type` is the spoken
  // question at the end. A missing `type` alone therefore doesn't tell the two apart, but
  // `question_en` does.
  if (!isSpoken) {
    return [
      ask(undefined, 'waving', 'Xin chào! Mình là Quibo, bạn học nói tiếng Anh của bạn.'),
      ask('START', 'speaking', 'Mình hỏi vài câu để chọn bài hợp với bạn nhé. Bạn sẵn sàng chưa?', {
        icon,
        text: 'Chạm vào đây để bắt đầu',
      }),
      name,
      age,
      ask('IMPORTANCE', 'thinking', 'Tiếng Anh quan trọng với bạn thế nào?', [
        choice('Rất quan trọng', 'rat_quan_trong'),
        choice('Quan trọng', 'quan_trong'),
        choice('Bình thường', 'binh_thuong'),
      ]),
      ask(
        'MOTIVATION',
        'cheering',
        'Bạn học tiếng Anh để làm gì? Chọn nhiều ý cũng được.',
        MOTIVES,
      ),
    ];
  }
  const { en, vi } = SPOKEN_QUESTION;
  return [
    ask('START', 'waving', 'Xin chào! Mình là Quibo, bạn học nói tiếng Anh của bạn.', {
      icon,
      text: 'Mình làm quen chút nhé!',
    }),
    name,
    age,
    ask('SOURCE', 'thinking', 'Bạn biết đến mình từ đâu thế?', [
      choice('Bạn bè, người thân', 'ban_be'),
      choice('Mạng xã hội', 'mang_xa_hoi'),
      choice('Kho ứng dụng', 'kho_ung_dung'),
      choice('Nơi khác', 'khac'),
    ]),
    ask('MOTIVATION', 'speaking', 'Bạn học tiếng Anh để làm gì? Chọn nhiều ý cũng được.', MOTIVES),
    ask('LEVEL', 'wink', 'Tiếng Anh của bạn đang ở mức nào?', LEVELS),
    ask(undefined, 'speaking', 'Giờ mình thử nói nhé!', {
      text: 'Bạn thử trả lời câu này bằng tiếng Anh nhé',
      question_en: en,
      question_vi: vi,
      audio_vi: media.voice('Listen, then answer in English.'),
      audio_en: media.voice(en),
    }),
  ];
}

/**
 * The questions of the legacy onboarding. The app knows them by their positions: name, level, job, motives.
 */
export const stageQuestions = (media: CourseMedia) => [
  { question: 'Tên của bạn là gì?', data: [] },
  { question: 'Trình độ tiếng Anh của bạn?', data: LEVELS },
  { question: 'Hiện giờ bạn là?', data: JOBS },
  {
    question: 'Động lực học tiếng Anh của bạn là?',
    data: MOTIVES.map(({ display_object, ...motive }, at) => ({
      ...motive,
      thumbnail: media.picture(`level-${['hello', 'work', 'numbers', 'school', 'travel'][at]}`),
      motivation_object: display_object,
    })),
  },
];

/** Recordings of phrases that many lessons use. The app caches them until the version changes. */
export const commonMedia = (media: CourseMedia) => ({
  url: ['Well done!', "That's right!", 'Not quite. Try again!'].map(media.voice),
  version: 1,
});

/** The learning path, which is the same whatever the learner has answered. */
export const learningPath = (media: CourseMedia): LearningPathResult => ({
  title: 'Quibo đang chuẩn bị lộ trình của bạn',
  personalized_texts: [
    { text: 'Chọn chủ đề hợp với bạn' },
    { text: 'Xếp bài học từ dễ đến khó' },
    { text: 'Chuẩn bị bài học đầu tiên' },
  ],
  common_media_url: commonMedia(media),
  knowledge: [
    {
      required: 'Nghe',
      detail: 'Nghe ra câu quen thuộc khi người khác nói nhanh',
      thubmnail: media.picture('lesson-phone'),
    },
    {
      required: 'Nói',
      detail: 'Dùng cả cụm từ, không ghép từng chữ',
      thubmnail: media.picture('lesson-chat'),
    },
    {
      required: 'Phản xạ',
      detail: 'Đáp lại trong vài giây đầu tiên',
      thubmnail: media.picture('lesson-calendar'),
    },
  ],
  topic: [
    { topic: 'Làm quen bạn mới', thumbnail: media.picture('topic-friends') },
    { topic: 'Gọi cà phê', thumbnail: media.picture('topic-cafe') },
    { topic: 'Kể về gia đình', thumbnail: media.picture('topic-family') },
    { topic: 'Nói điều mình thích', thumbnail: media.picture('topic-sport') },
  ],
});

/**
 * The card with the topic of the first lessons, for the onboarding with a spoken question. Its button leads
 * a guest to the sign-up.
 */
export const firstTopicCard = (
  media: CourseMedia,
  isForGuest: boolean,
): LearningPathResult['screen_situation_intro'] => [
  {
    data: {
      thumbnail: media.picture('topic-sport'),
      sub_title: 'Chủ đề đầu tiên của bạn',
      title: 'Kể về lúc rảnh rỗi',
      groups: [
        {
          icon: media.picture('lesson-girl'),
          sub_title: 'Bạn sẽ trò chuyện với',
          topic_name: 'Emma, người bạn mới',
        },
        {
          icon: media.picture('lesson-chat'),
          sub_title: 'Bạn sẽ nói được',
          topic_name: 'Việc mình thích làm',
        },
      ],
      button: isForGuest ? 'Tạo tài khoản để học' : 'Bắt đầu học',
      image: media.picture('quibo-cheering'),
      sentence: 'Bài học đầu tiên của bạn xong rồi đây!',
    },
  },
];
