import type { ComponentType } from 'react';

import { press, renderLesson, stack } from '#/features/lessons/lesson-base/render-lesson';
import { requestSaveResult } from '#/features/study/study-lessons/requests';

import MKTVideoScreen from './marketing-video/MKTVideoScreen';
import AbsoluteLearnScreen from './summary/AbsoluteLearnScreen';
import SummaryLearnScreen from './summary/SummaryLearnScreen';
import SatisfactionSurveyScreen from './survey/SatisfactionSurveyScreen';
import SurveyLevelScreen from './survey/SurveyLevelScreen';

jest.mock(
  'react-native-safe-area-context',
  () => jest.requireActual('react-native-safe-area-context/jest/mock').default,
);

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

it.each<[what: string, name: string, ComponentType]>([
  ['the lesson summary', 'Tiếp tục', SummaryLearnScreen],
  ['the cheering card', 'Vào thôi nào!', AbsoluteLearnScreen],
  ['the satisfaction survey', 'Tiếp tục', SatisfactionSurveyScreen],
  ['the level question', 'Tiếp tục', SurveyLevelScreen],
  ['the marketing video', 'Đóng video', MKTVideoScreen],
])('leads home from %s if a campaign has opened it', (_, name, Screen) => {
  const slices = { level: {}, user: { newProfile: {} } };
  const { sent } = renderLesson(Screen, {}, slices);
  press(name);
  expect(stack()).toEqual(['BOTTOM_TAB']);
  expect(sent(requestSaveResult)).toEqual([]);
});
