import type { DubVideoPage } from '../../../../src/features/films/dub-lists/requests';
import type { DubLinks } from '../../../../src/features/films/dub-results/requests';
import type { DubSpeakItem } from '../../../../src/features/films/dubbing/requests';
import type {
  DubFinishResult,
  DubHistoryDetail,
  DubVideoEntry,
  RerezOzaDetail,
} from '../../../../src/features/films/videos/records';
import type { Call } from '../../../core/call';
import type { Learner } from '../../../core/learner';
import { pageOf } from '../../../core/pages';
import { finishNext } from '../../../core/progress';
import { Refusal } from '../../../core/refusal';
import type { Routes } from '../../../core/routes';
import { nextTurn } from '../../../core/turns';
import { mediaFor } from '../../../course/media-for';
import type { Film } from '../videos/film';
import {
  demandFilm,
  dubCategories,
  filmMedia,
  films,
  findFilm,
  scriptsOf,
  timeOf,
} from '../videos/films';
import { DUB_ACTIVITY, dubOf, keepDub, keepLine, type Dub } from './dubs';
import { linksOf, render } from './render';

/**
 * How many films a page contains. The number is small, so that developers can see the app load a second
 * page.
 */
const ON_A_PAGE = 6;

const LEVELS = { A1: 'Dễ', A2: 'Dễ', B1: 'Vừa', B2: 'Vừa', C1: 'Khó' };

/** Finds a film to dub. Refuses the request if the film can't be dubbed. */
function demandDubFilm(id: unknown) {
  const film = demandFilm(id);
  const { dub } = film;
  if (!dub) throw new Refusal(100, 'Video này chưa lồng tiếng được.');
  return { ...film, dub };
}

const dubFilms = films.filter(({ dub }) => dub);

const dubEntry = (call: Call, film: Film): DubVideoEntry => ({
  id: film.id,
  name: film.name,
  thumbnail: filmMedia(mediaFor(call), film).thumbnail,
  time: timeOf(film),
  level: LEVELS[film.level],
  view_count: 2600 - film.id * 185,
  category_name: dubCategories.find(({ id }) => id === film.dub?.category)?.name,
});

function dubPage(call: Call, list: Film[]): Required<Pick<DubVideoPage, 'videos' | 'total_page'>> {
  const { shown, total_page } = pageOf(call, list, ON_A_PAGE);
  return { videos: shown.map((film) => dubEntry(call, film)), total_page };
}

function dubList(call: Call): DubVideoPage {
  const category = Number(call.query.category_id);
  return {
    ...dubPage(
      call,
      category ? dubFilms.filter(({ dub }) => dub?.category === category) : dubFilms,
    ),
    // The category without an id stands for all films.
    categories: [{ name: 'Tất cả' }, ...dubCategories],
    has_history_results: !!call.learner.dubs?.length,
  };
}

/** The first page of all films to dub, without the film that the learner is already looking at. */
function recommendSection(call: Call, { id }: Film) {
  const { videos, total_page } = dubPage({ ...call, query: {} }, dubFilms);
  return { videos: videos.filter((video) => video.id !== id), total_page };
}

function dubDetail(call: Call): RerezOzaDetail {
  const film = demandDubFilm(call.query.video_id);
  const { video, background } = filmMedia(mediaFor(call), film);
  return {
    turn_play: nextTurn(call.learner),
    leaderboard_activity: DUB_ACTIVITY,
    video: {
      ...dubEntry(call, film),
      link: video,
      link_background: background,
      scripts: scriptsOf(film),
      qa: film.dub.question,
    },
    recommend_section: recommendSection(call, film),
  };
}

const PRAISE = [
  { from: 75, text: 'Giọng của bạn hợp vai lắm, cả trường quay vỗ tay!' },
  { from: 50, text: 'Nhiều từ đã rõ rồi! Bạn luyện thêm những từ chưa xanh nhé.' },
  { from: 0, text: 'Cứ nghe kỹ rồi nói theo từng câu, lần sau sẽ hay hơn nhiều.' },
];

const resultOf = (call: Call, film: Film, { score }: Dub): DubFinishResult => ({
  score,
  encourage_main: PRAISE.find(({ from }) => score >= from)?.text,
  recommend_section: recommendSection(call, film),
});

const filmsInUse = ({ learners }: Call) =>
  learners.all.flatMap(({ dubs = [] }) => dubs.map(({ name }) => `${name}.mp4`));

function finishDub(call: Call): DubFinishResult {
  const film = demandDubFilm(call.params.id);
  const { turn_play, score, speak_data } = call.body;
  const dub = keepDub(call.learner, film, {
    turn: Number(turn_play),
    score: Number(score),
    takes: Array.isArray(speak_data) ? (speak_data as DubSpeakItem[]) : [],
  });
  finishNext(call.learner, 'long_tieng');
  render(dub, filmsInUse(call));
  return resultOf(call, film, dub);
}

function demandDub({ learner, params, query }: Call) {
  const dub = dubOf(learner, params.id ?? query.video_id);
  if (!dub) throw new Refusal(100, 'Bạn chưa lồng tiếng video này.');
  return dub;
}

function pastDub(call: Call): DubHistoryDetail {
  const dub = demandDub(call);
  const film = demandFilm(dub.film);
  const scripts = scriptsOf(film);
  return {
    name: film.name,
    link_background: filmMedia(mediaFor(call), film).background,
    ...resultOf(call, film, dub),
    responses_speech: dub.lines.map(({ audio, ...line }, place) => ({
      ...line,
      script_en: scripts[place]?.script_en,
      word_stress: scripts[place]?.word_stress,
      audio_url: audio && `http://${call.headers.host}${audio}`,
    })),
  };
}

/** The films that the learner has dubbed, newest dub first. */
const pastFilms = ({ dubs = [] }: Learner) => dubs.flatMap(({ film }) => findFilm(film) ?? []);

const shareLink = (call: Call): DubLinks => {
  const links = linksOf(call, demandDub(call));
  return links ? { link_share_dub_video: links.link_share_dub_video } : {};
};

export const dubbing: Routes = {
  'GET /learnext/api/v1/video/dub': dubList,
  'GET /learnext/api/v1/video/dub/detail': dubDetail,
  'PUT /learnext/api/v1/video/dub/:id': ({ learner, body }) =>
    keepLine(learner, Number(body.turn_play), Number(body.script_id), body.response_speech),
  'PUT /learnext/api/v1/video/dub/:id/finish': finishDub,
  'GET /learnext/api/v1/video/dub/:id/finish': shareLink,
  'PUT /learnext/api/v1/video/dub/:id/download': (call) =>
    render(demandDub(call), filmsInUse(call)),
  'GET /learnext/api/v1/video/dub/:id/download': (call) => linksOf(call, demandDub(call)) || {},
  'GET /learnext/api/v1/video/dub/history': (call) => dubPage(call, pastFilms(call.learner)),
  'GET /learnext/api/v1/video/dub/history_detail': pastDub,
};
