import { useNavigation } from '@react-navigation/native';
import { useEffect, useEffectEvent, useLayoutEffect } from 'react';
import { AppState } from 'react-native';

import { SCREEN_NAME } from '#/constants/route-names';
import { onBackPress } from '#/platform/input/back-button';
import { monitoring } from '#/services/monitoring';
import { getPreviousRoute } from '#/services/navigation';
import { trackingScreen } from '#/services/tracking';

import { noteAction, studyName } from '../watching';

const LOADING_VIEW = studyName('_custom');

const origin = () => ({ service: 'study', source: getPreviousRoute() ?? undefined });

export const noteVisit = (suffix: string, type_learn?: string) =>
  noteAction(studyName(suffix), { ...origin(), interaction_flow: LOADING_VIEW, type_learn });

/**
 * Lets monitoring measure how long the lesson takes to load, and then how long its first step takes to
 * appear. The step ends the second measurement in an effect, so the measurement has to start in a layout
 * effect, which runs earlier.
 */
export function useStudyViews(isLoading: boolean) {
  useLayoutEffect(() => {
    trackingScreen(SCREEN_NAME.STUDY_SCREEN);
    monitoring.startView(LOADING_VIEW, origin());
  }, []);

  useLayoutEffect(() => {
    if (isLoading) return;
    monitoring.stopView(LOADING_VIEW, { ...origin(), interaction_reason: 'loading_indicator' });
    monitoring.startView(studyName('_body'), origin());
  }, [isLoading]);
}

/**
 * Reports to monitoring at which step a learner leaves the app or the lesson. Without a `type`, the lesson
 * is still loading.
 */
export function useStudyDrop(type?: string) {
  const onAway = useEffectEvent(() => noteVisit('_user_kill_app', type));
  const onClosed = useEffectEvent(() => {
    if (type && type !== 'ROADMAP_OUTLINE') noteVisit('_user_exit', type);
  });

  useEffect(() => {
    const listening = AppState.addEventListener('change', (state) => {
      if (state === 'background' || state === 'inactive') onAway();
    });
    return () => {
      listening.remove();
      onClosed();
    };
  }, []);
}

/**
 * Keeps the phone's Back button from leaving the lesson, and calls `ask` instead. The handler that was added
 * last gets the press first. This one is added only once, before those of the steps, so that a step with a
 * question of its own can take the press.
 */
export function useStudyBack(type_learn?: string, ask?: () => void) {
  const navigation = useNavigation();
  const onBack = useEffectEvent(() => {
    if (!navigation.isFocused()) return false;
    ask?.();
    noteAction(studyName('_press_back_device'), { type_learn });
    return true;
  });
  useLayoutEffect(() => onBackPress(() => onBack()), []);
}
