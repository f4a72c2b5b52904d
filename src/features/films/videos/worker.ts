import { put } from 'redux-saga/effects';

import { saveProgress } from '#/components/saves/save-progress';
import type { ApiResponse } from '#/services/http/types';
import { reloadRoad } from '#/store/flags';
import type { Shape } from '#/store/reply-shape';
import { answer, every, latestOfEach, worker } from '#/store/requests';

import * as actions from './actions';
import { videoEndPoints } from './endpoints';

const whole = <Data>() => ({ give: (reply: ApiResponse<Data>) => reply });

const dubDetail: Shape = (v) =>
  v.object({ video: v.object({ id: v.union([v.number(), v.string()]), link: v.string() }) });

/** Nothing of a reply is kept: only who has asked gets it. */
export const libraryVideoSaga = worker(
  latestOfEach(actions.requestTopVideo, answer(videoEndPoints.getTop)),
  latestOfEach(actions.requestNewVideo, answer(videoEndPoints.getNewVideos)),
  latestOfEach(actions.requestListTopic, answer(videoEndPoints.getListTopic)),
  latestOfEach(actions.requestListSubTopic, answer(videoEndPoints.getListTopic)),
  latestOfEach(actions.requestVideoWithTopic, answer(videoEndPoints.getListVideoWithTopics)),
  latestOfEach(actions.requestDetailVideo, answer(videoEndPoints.getDetailVideo)),
  every(actions.trackingView, answer(videoEndPoints.trackingVideoView)),
  latestOfEach(actions.getListVideoTopic, answer(videoEndPoints.getListVideo)),
  latestOfEach(actions.getListHistoryVideo, answer(videoEndPoints.getListHistory)),
  latestOfEach(
    actions.getRerezOzaDetail,
    answer(videoEndPoints.getVideoDugDetail, { ...whole(), shape: dubDetail }),
  ),
  latestOfEach(
    actions.requestRerezOzaDetailHistory,
    answer(videoEndPoints.getHistoryDubDetail, { shape: (v) => v.object({}) }),
  ),
  latestOfEach(
    actions.saveRerezOzabing,
    answer(videoEndPoints.saveResultRerezOzabing, {
      ...whole(),
      // It may have been a mission, also of a learner who has left meanwhile.
      *keep() {
        yield put(reloadRoad());
      },
    }),
  ),
  every(actions.postRerezOzabing, saveProgress(videoEndPoints.postResultRerezOzabing)),
  latestOfEach(
    actions.getRerezOzaDownload,
    answer(videoEndPoints.getRerezOzaDownloadLink, whole()),
  ),
  latestOfEach(actions.createRerezOza, answer(videoEndPoints.createRerezOzaDownloadLink, whole())),
  latestOfEach(actions.getRerezOzaShare, answer(videoEndPoints.getRerezOzaShareLink, whole())),
);
