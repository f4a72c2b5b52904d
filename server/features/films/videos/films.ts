import type { DubScript } from '../../../../src/features/films/videos/records';
import { Refusal } from '../../../core/refusal';
import type { FilmLine, LessonMedia } from '../../../course/lesson-media';
import { momentsOf } from '../../listening/listening-lessons/talk';
import { familyAndFriends } from './content/family-and-friends';
import { food } from './content/food';
import { schoolAndWork } from './content/school-and-work';
import { travel } from './content/travel';
import type { Film } from './film';

/** The topics of the video library. `picture` names a file in `server/course/media/pictures`. */
export const filmTopics = [
  { id: 1, name: 'Ăn uống', picture: 'level-food' },
  { id: 2, name: 'Trường lớp và công việc', picture: 'level-school' },
  { id: 3, name: 'Gia đình và bạn bè', picture: 'level-family' },
  { id: 4, name: 'Đi đây đi đó', picture: 'level-travel' },
];

/** The topics that the server recommends. `picture` is the id of the film whose picture is shown. */
export const recommendedTopics = [
  {
    id: 1,
    title: 'Mỗi ngày một nụ cười',
    sub_title: 'Câu ngắn, dễ nghe',
    picture: 8,
    films: [1, 2, 3, 7, 8],
  },
  {
    id: 2,
    title: 'Bước chân ra phố',
    sub_title: 'Quán xá, taxi, khách sạn',
    picture: 9,
    films: [4, 9, 10, 11],
  },
];

export const dubCategories = [
  { id: 1, name: 'Ra phố' },
  { id: 2, name: 'Gia đình' },
  { id: 3, name: 'Đi học, đi làm' },
];

export const films: Film[] = [...food, ...schoolAndWork, ...familyAndFriends, ...travel].sort(
  (a, b) => a.id - b.id,
);

export const findFilm = (id: unknown) => films.find((film) => film.id === Number(id));

export function demandFilm(id: unknown) {
  const film = findFilm(id);
  if (!film) throw new Refusal(100, 'Không tìm thấy video này.');
  return film;
}

/**
 * The silence at the end of each line, in milliseconds. While a learner dubs a line, the app stops the film
 * half a second before the line's end, so nobody in it may still be speaking then.
 */
export const SILENCE = 500;
/**
 * The extra time for each line, in milliseconds, because learners speak more slowly than the people in the
 * films.
 */
const LEISURE = 300;

export const filmMoments = (lines: FilmLine[]) => momentsOf(lines, SILENCE + LEISURE);

/** The length of a film, in seconds. It ends a little after its last line. */
export const secondsOf = (lines: FilmLine[]) =>
  Math.ceil(filmMoments(lines).at(-1)!.end / 1000 + 1);

export const timeOf = ({ lines }: Film) => {
  const seconds = secondsOf(lines);
  return `${Math.floor(seconds / 60)}:${String(seconds % 60).padStart(2, '0')}`;
};

/**
 * The stressed words that the app may show in capitals. The app drops the punctuation after such a word. So
 * words before a comma or full stop inside the line are left out here. Otherwise the line would read "I
 * don't KNOW Maybe the CAT".
 */
const stressOf = ({ en, stress }: FilmLine) =>
  stress?.filter((word) => !new RegExp(`\\b${word}[,.!?] `).test(en));

export const scriptsOf = ({
  lines,
}: Film): (DubScript & { id: number; start_time: number; end_time: number })[] =>
  filmMoments(lines).map(({ start, end }, place) => ({
    id: place + 1,
    number_order: place + 1,
    start_time: start,
    end_time: end,
    script_en: lines[place]!.en,
    script_vi: lines[place]!.vi,
    script_ipa: lines[place]!.ipa,
    word_stress: stressOf(lines[place]!),
  }));

/**
 * The addresses of a film, of the same film with music instead of voices, of its picture, and of the music
 * alone. A film that can't be dubbed has only one version, which is also its `background`.
 */
export function filmMedia(media: LessonMedia, { name, lines, dub }: Film) {
  const video = media.shortFilm(name, lines);
  return {
    video,
    background: dub ? media.filmToDub(name, lines) : video,
    thumbnail: media.filmPicture(name, lines),
    music: media.dubMusic(),
  };
}

/**
 * Asks `media` for every file that the films need, so that `art/lessons.mjs` can make them. For films to
 * dub, these include the voice of each line.
 */
export function everyFilm(media: LessonMedia) {
  for (const film of films) {
    filmMedia(media, film);
    if (film.dub) for (const { en, who } of film.lines) media.line(en, who);
  }
}
