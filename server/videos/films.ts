import type { DubScript, VideoQuestion } from '../../src/features/videos/records';
import type { LessonMedia } from '../lessons/lesson-media';
import type { FilmedLine } from '../listening/realistic';
import { momentsOf } from '../listening/talk';

export interface FilmLine extends FilmedLine {
  /** Films to dub have these: how the line sounds, and which of its words are stressed. */
  ipa?: string;
  stress?: string[];
}

/** A small scene that learners watch, and maybe dub. */
export interface Film {
  id: number;
  /** In English, and unlike all others: it names the files. */
  name: string;
  level: 'A1' | 'A2' | 'B1' | 'B2' | 'C1';
  /** One of `filmTopics`. */
  topic: number;
  lines: FilmLine[];
  /** For films to dub: one of `dubCategories`, and what the learner is asked about it. */
  dub?: { category: number; question: Required<VideoQuestion> };
}

/** Pictures are those of `server/course/media/pictures`. */
export const filmTopics = [{ id: 1, name: 'Ăn uống', picture: 'level-food' }];

export const recommendedTopics = [
  {
    id: 1,
    title: 'Nói chuyện ở quán',
    sub_title: 'Mới bắt đầu',
    picture: 'level-food',
    films: [1],
  },
];

export const dubCategories = [{ id: 1, name: 'Đời thường' }];

export const films: Film[] = [
  {
    id: 1,
    name: 'At the market',
    level: 'A1',
    topic: 1,
    lines: [
      {
        who: 'man',
        en: 'How much are the apples?',
        vi: 'Táo bao nhiêu tiền vậy?',
        scene: 'market',
      },
      { who: 'woman', en: 'Two dollars a kilo.', vi: 'Hai đô một cân.' },
    ],
    dub: {
      category: 1,
      question: {
        question: 'Chàng trai hỏi mua gì?',
        answer_1: 'Táo',
        answer_2: 'Bánh mì',
      },
    },
  },
];

export const findFilm = (id: unknown) => films.find((film) => film.id === Number(id));

export const scriptsOf = ({
  lines,
}: Film): (DubScript & { start_time: number; end_time: number })[] =>
  momentsOf(lines).map(({ start, end }, place) => ({
    id: place + 1,
    number_order: place + 1,
    start_time: start,
    end_time: end,
    script_en: lines[place]!.en,
    script_vi: lines[place]!.vi,
    script_ipa: lines[place]!.ipa,
    word_stress: lines[place]!.stress,
  }));

/** The film, and its twin without voices. */
export const filmMedia = (media: LessonMedia, { name, lines }: Film) => ({
  video: media.talkFilm(name, lines),
  background: media.talkFilm(name, lines),
  thumbnail: media.scene('market'),
  music: media.ambience('cafe'),
});

/** Seconds, to the film's very end. */
export const lengthOf = (film: Film) => Math.round((scriptsOf(film).at(-1)?.end_time ?? 0) / 1000);
