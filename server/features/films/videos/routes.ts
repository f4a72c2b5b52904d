import type {
  DubFinishResult,
  DubHistoryDetail,
  DubLinks,
  DubSpeakItem,
  DubVideoEntry,
  DubVideoPage,
  LibraryVideoDetail,
  LibraryVideoEntry,
  RecommendedTopic,
  RerezOzaDetail,
  TopicPage,
  VideoPage,
} from '../../../../src/features/films/videos/records';
import type { Call } from '../../../core/call';
import type { Learner } from '../../../core/learners';
import { mediaAddress, pictureOf } from '../../../core/media';
import { pageOf } from '../../../core/pages';
import { finishNext } from '../../../core/progress';
import { Refusal, type Routes } from '../../../core/routes';
import { nextTurn } from '../../../core/turns';
import { lessonMedia } from '../../../course/lesson-media';
import { DUB_ACTIVITY, dubOf, keepDub, keepLine, type Dub } from '../dubbing/dubs';
import { linksOf, render } from '../dubbing/render';
import {
  dubCategories,
  filmMedia,
  films,
  filmTopics,
  findFilm,
  recommendedTopics,
  scriptsOf,
  secondsOf,
  type Film,
} from './films';

declare module '../../../core/learners' {
  interface Learner {
    /** 1 for the films that were watched to their end, 0 for those that were begun. */
    watched?: Record<number, 0 | 1>;
  }
}

const LIST = '/learnext/api/v1';

/** Both lists of films, and that of the topics, have a second page. */
const ON_A_PAGE = { videos: 8, topics: 3, dubs: 6 };

const LEVELS = { A1: 'Dễ', A2: 'Dễ', B1: 'Vừa', B2: 'Vừa', C1: 'Khó' };

const mediaOf = (call: Call) => lessonMedia((path) => mediaAddress(call, path));

const timeOf = (film: Film) => {
  const seconds = secondsOf(film.lines);
  return `${Math.floor(seconds / 60)}:${String(seconds % 60).padStart(2, '0')}`;
};

function demandFilm(id: unknown) {
  const film = findFilm(id);
  if (!film) throw new Refusal(100, 'Không tìm thấy video này.');
  return film;
}

/** Only some of the films are there to be dubbed. */
function demandDubFilm(id: unknown) {
  const film = demandFilm(id);
  const { dub } = film;
  if (!dub) throw new Refusal(100, 'Video này chưa lồng tiếng được.');
  return { ...film, dub };
}

const entryOf = (call: Call, film: Film): LibraryVideoEntry => ({
  id: film.id,
  name: film.name,
  thumbnail: filmMedia(mediaOf(call), film).thumbnail,
  time: timeOf(film),
  level: film.level,
  view_status: call.learner.watched?.[film.id] ?? null,
  sub_topic_name: filmTopics.find(({ id }) => id === film.topic)?.name,
});

function videoPage(call: Call, list: Film[]): VideoPage {
  const { shown, total_page } = pageOf(call, list, ON_A_PAGE.videos);
  return { list_video: shown.map((film) => entryOf(call, film)), total_page };
}

const recommendations = (call: Call): RecommendedTopic[] =>
  recommendedTopics.map(({ id, title, sub_title, picture }) => ({
    link: `${LIST}/topic/recommendation/${id}`,
    title,
    sub_title,
    thumbnail: filmMedia(mediaOf(call), demandFilm(picture)).thumbnail,
  }));

/** These have no pages: the answer is the list itself. */
function recommended(call: Call): LibraryVideoEntry[] {
  const topic = recommendedTopics.find(({ id }) => id === Number(call.params.id));
  return (topic?.films ?? []).map((id) => entryOf(call, demandFilm(id)));
}

function topicPage(call: Call): TopicPage {
  const { shown, total_page } = pageOf(call, filmTopics, ON_A_PAGE.topics);
  const topics = shown.map(({ id, name, picture }) => ({
    api_link: `${LIST}/topic/videos/${id}`,
    name,
    thumbnail: pictureOf(call, picture),
    total_video: films.filter(({ topic }) => topic === id).length,
  }));
  return { topics, total_page };
}

/** The player's page knows the films by the names of their files. */
const playerId = (film: Film) =>
  /([\w-]+)\.mp4$/.exec(filmMedia(lessonMedia(String), film).video)![1];

function videoDetail(call: Call): LibraryVideoDetail {
  const film = demandFilm(call.query.video_id);
  // Nothing else tells that the mission's video has been seen.
  finishNext(call.learner, 'xem_video');
  return {
    name: film.name,
    link: `https://www.youtube.com/watch?v=${playerId(film)}`,
    scripts: scriptsOf(film),
  };
}

function keepView({ learner, query }: Call) {
  const { id } = demandFilm(query.video_id);
  const watched = (learner.watched ??= {});
  watched[id] = query.status === '1' || watched[id] === 1 ? 1 : 0;
}

const dubFilms = films.filter(({ dub }) => dub);

const dubEntry = (call: Call, film: Film): DubVideoEntry => ({
  id: film.id,
  name: film.name,
  thumbnail: filmMedia(mediaOf(call), film).thumbnail,
  time: timeOf(film),
  level: LEVELS[film.level],
  view_count: 2600 - film.id * 185,
  category_name: dubCategories.find(({ id }) => id === film.dub?.category)?.name,
});

function dubPage(call: Call, list: Film[]): Required<Pick<DubVideoPage, 'videos' | 'total_page'>> {
  const { shown, total_page } = pageOf(call, list, ON_A_PAGE.dubs);
  return { videos: shown.map((film) => dubEntry(call, film)), total_page };
}

function dubList(call: Call): DubVideoPage {
  const category = Number(call.query.category_id);
  return {
    ...dubPage(
      call,
      category ? dubFilms.filter(({ dub }) => dub?.category === category) : dubFilms,
    ),
    // The first one leads back to all of them.
    categories: [{ name: 'Tất cả' }, ...dubCategories],
    has_history_results: !!call.learner.dubs?.length,
  };
}

/** The first page of all films to dub, without the one that is shown already. */
function recommendSection(call: Call, { id }: Film) {
  const { videos, total_page } = dubPage({ ...call, query: {} }, dubFilms);
  return { videos: videos.filter((video) => video.id !== id), total_page };
}

function dubDetail(call: Call): RerezOzaDetail {
  const film = demandDubFilm(call.query.video_id);
  const { video, background } = filmMedia(mediaOf(call), film);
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
  { from: 50, text: 'Khá lắm! Thêm một lần nữa là nghe như người trong phim.' },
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
    link_background: filmMedia(mediaOf(call), film).background,
    ...resultOf(call, film, dub),
    responses_speech: dub.lines.map(({ audio, ...line }, place) => ({
      ...line,
      script_en: scripts[place]?.script_en,
      word_stress: scripts[place]?.word_stress,
      audio_url: audio && `http://${call.headers.host}${audio}`,
    })),
  };
}

/** Newest first. */
const pastFilms = ({ dubs = [] }: Learner) => dubs.flatMap(({ film }) => findFilm(film) ?? []);

const shareLink = (call: Call): DubLinks => {
  const links = linksOf(call, demandDub(call));
  return links ? { link_share_dub_video: links.link_share_dub_video } : {};
};

export const videos: Routes = {
  'GET /learnext/api/v1/topic/recommendation': recommendations,
  'GET /learnext/api/v1/topic/recommendation/:id': recommended,
  'GET /learnext/api/v1/topic/list': topicPage,
  'GET /learnext/api/v1/topic/videos/:id': (call) =>
    videoPage(
      call,
      films.filter(({ topic }) => topic === Number(call.params.id)),
    ),
  'GET /learnext/api/v1/video/new': (call) => videoPage(call, films),
  'GET /learnext/api/v1/video/detail': videoDetail,
  'PUT /learnext/api/v1/video/tracking-view': keepView,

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
