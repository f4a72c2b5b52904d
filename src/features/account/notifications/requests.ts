import { put } from 'redux-saga/effects';

import { guestDevice } from '#/services/device-facts';
import { api } from '#/services/http/client';
import { request } from '#/store/request';

import { updateStatusPost, type FeedStatusReply } from './store/actions';

export const requestStatusPost = request('REQUEST_STATUS_POST', {
  send: () => api.getLearn<FeedStatusReply>('usersv/api/v1/feed/post_status', guestDevice()),
  replaces: 'all',
  *keepAfter(dataStatus) {
    yield put(updateStatusPost({ data: { dataStatus } }));
  },
});
