import type {
  IpaDetailItem,
  SoundAnswer,
} from '../../../../src/features/sounds/pronunciation/newer-course';
import type { LessonMedia, SoundScene } from '../../../course/lesson-media';
import { nameOfSound, soundCourse, wordRecord } from './course';
import { endOf } from './films';
import { newerSoundLesson } from './words';

/** The long and the short sound that the lesson compares. */
const [LONG, SHORT] = newerSoundLesson.sounds as [string, string];
const [LONG_WORD, SHORT_WORD] = newerSoundLesson.pair as [string, string];
const lessonOf = (sign: string) => soundCourse.find(({ sound }) => sound === sign)!;
const [NEAR_PAIR, OTHER_PAIR] = lessonOf(LONG).pairs as [[string, string], [string, string]];

/** The tips for words in which a sound scored too low, by sound. */
const IMPROVE: Record<string, string> = {
  [LONG]: 'Kéo hai khoé môi sang bên như đang cười, nâng cao lưỡi và giữ âm thật dài.',
  [SHORT]: 'Thả lỏng môi, hạ lưỡi xuống một chút và đọc thật ngắn.',
};

const answersOf = (right: string, ...wrong: string[]): SoundAnswer[] => [
  { text: right, is_right_answer: true },
  ...wrong.map((text) => ({ text, is_right_answer: false })),
];

const withMeaning = (word: string) => `${word} (${wordRecord(word).meaning})`;

function comparison(media: LessonMedia): IpaDetailItem {
  const [sheep, ship] = NEAR_PAIR;
  const scenes: SoundScene[] = [
    { sign: LONG, word: LONG_WORD, text: 'Môi kéo sang hai bên, lưỡi nâng cao. Âm này dài.' },
    { sign: SHORT, word: SHORT_WORD, text: 'Môi thả lỏng, lưỡi thấp hơn một chút. Âm này ngắn.' },
    { sign: '?', word: ship, text: 'Nghe kỹ: đây là từ nào?', isSecret: true },
    { sign: SHORT, word: ship, text: 'Môi thả lỏng, âm thật ngắn.' },
  ];
  const questions = [
    {
      question: `Để đọc /${SHORT}/ thay vì /${LONG}/, bạn làm gì?`,
      timestamp: endOf(1),
      answers: answersOf('Thả lỏng môi và đọc ngắn lại', 'Kéo căng môi và đọc dài ra'),
    },
    {
      question: 'Bạn vừa nghe thấy từ nào?',
      timestamp: endOf(2),
      answers: answersOf(withMeaning(ship), withMeaning(sheep)),
    },
  ];
  return {
    type: 'IPA_INTERACTIVE_VIDEO',
    data: {
      video_url: media.soundFilm('compare', scenes, 'tall'),
      is_enable_video_scrubbing: false,
      questions,
    },
  };
}

/** A video without questions, in which the learner can seek freely. */
function replay(media: LessonMedia): IpaDetailItem {
  const scenes = OTHER_PAIR.map((word, index): SoundScene => ({
    sign: [LONG, SHORT][index]!,
    word,
    text: index ? 'Miệng thả lỏng, âm ngắn.' : 'Miệng hơi cười, âm dài.',
  }));
  const video_url = media.soundFilm('watch', scenes, 'tall');
  return {
    type: 'IPA_INTERACTIVE_VIDEO',
    data: { video_url, is_enable_video_scrubbing: true, questions: [] },
  };
}

function select(word: string, media: LessonMedia): IpaDetailItem {
  const { sign, meaning } = wordRecord(word);
  const other = `/${sign === `/${LONG}/` ? SHORT : LONG}/`;
  return {
    type: 'IPA_SELECT',
    data: {
      description: 'Nghe từ sau và chọn âm có trong từ',
      word_en: word,
      word_vi: meaning,
      audio: media.voice(word),
      answers: answersOf(sign, other),
    },
  };
}

function pair(media: LessonMedia): IpaDetailItem {
  const questions = newerSoundLesson.pair.map((word, index) => {
    const { ipa, sign, meaning } = wordRecord(word);
    const sound = newerSoundLesson.sounds[index]!;
    return {
      word_en: word,
      word_vi: meaning,
      ipa,
      check_ipa: sign,
      image: media.soundPicture(nameOfSound(sound), sound),
      audio: media.voice(word),
    };
  });
  return {
    type: 'IPA_PAIR',
    data: { description: 'Nhìn khẩu hình, nghe rồi đọc lại từng từ', questions },
  };
}

function spoken(word: string, media: LessonMedia): IpaDetailItem {
  const { ipa, sound, sign, meaning } = wordRecord(word);
  return {
    type: 'IPA_PRONUNCIATION',
    data: {
      description: `Nghe rồi đọc lại, chú ý âm ${sign}`,
      word_en: word,
      word_vi: meaning,
      ipa,
      check_ipa: sign,
      audio: media.voice(word),
      video_url: media.mouth(word),
      improve_instruction: IMPROVE[sound],
    },
  };
}

export interface NewerSession {
  title: string;
  subtitle: string;
  /** The name of one of the course's pictures. */
  picture: string;
  words: string[];
  items: IpaDetailItem[];
}

const speaking = (sign: string, picture: string, media: LessonMedia): NewerSession => {
  const words = newerSoundLesson.spoken.filter((word) => wordRecord(word).sound === sign);
  return {
    title: 'Luyện nói',
    subtitle: `Âm /${sign}/ trong từ`,
    picture,
    words,
    items: words.map((word) => spoken(word, media)),
  };
};

export function newerGroups(media: LessonMedia): { title: string; sessions: NewerSession[] }[] {
  const chosen = [LONG, SHORT].map((sign) => lessonOf(sign).practice[0]!);
  return [
    {
      title: 'Nghe ra hai âm',
      sessions: [
        {
          title: 'Xem và trả lời',
          subtitle: 'Môi và lưỡi khác nhau thế nào?',
          picture: 'lesson-teacher',
          words: [LONG_WORD, SHORT_WORD],
          items: [comparison(media)],
        },
        {
          title: 'Nghe và chọn',
          subtitle: 'Âm dài hay âm ngắn?',
          picture: 'lesson-girl',
          words: chosen,
          items: chosen.map((word) => select(word, media)),
        },
      ],
    },
    {
      title: 'Nói đúng hai âm',
      sessions: [
        {
          title: 'Cặp từ dễ nhầm',
          subtitle: `“${LONG_WORD}” và “${SHORT_WORD}”`,
          picture: 'lesson-boy',
          words: newerSoundLesson.pair,
          items: [pair(media)],
        },
        {
          title: 'Xem lại khẩu hình',
          subtitle: `“${OTHER_PAIR[0]}” và “${OTHER_PAIR[1]}”`,
          picture: 'lesson-phone',
          words: OTHER_PAIR,
          items: [replay(media)],
        },
        speaking(LONG, 'lesson-guide', media),
        speaking(SHORT, 'lesson-chat', media),
      ],
    },
  ];
}
