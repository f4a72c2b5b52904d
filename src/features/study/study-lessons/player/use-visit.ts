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

/** Times the load, and from its end the first step. Layout effects run before that step's own. */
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

/** Tells monitoring at which step a learner leaves the app, or the lesson. None while it loads. */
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
 * Back never leaves a lesson unasked. The handler that came last is asked first, so this one comes
 * once and before every step's: a step with a question of its own keeps the press.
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
