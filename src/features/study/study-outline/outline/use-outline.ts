import { useIsFocused } from '@react-navigation/native';
import { useEffect, useEffectEvent, useRef, useState } from 'react';

import { showFailure } from '#/components/toasts/show-failure';
import { SCREEN_NAME } from '#/constants/route-names';
import { saveSentence } from '#/features/study/study-lessons/save-sentence';
import { studyName, watched } from '#/features/study/study-lessons/watching';
import { useTimers } from '#/hooks/timers';
import { getCurrentRoute } from '#/services/navigation';
import { useRequest } from '#/store/use-request';

import type { LessonOutline, OutlineTaskDetail } from '../records';
import { requestOutLine } from '../requests';
import { afterSaving, firstTab, partsOf } from './parts';
import type { Visit } from './ways';

const NOT_LOADED = 'Đã có chút vấn đề, bạn thoát app và mở lại nha';

/**
 * The page of `init_tab_bar` is selected this many milliseconds after the outline has loaded. The pages are
 * laid out by then, so the learner sees it slide in.
 */
const BEFORE_SLIDING = 300;

/** Loads the outline, and selects the tab of `init_tab_bar`, whenever the learner comes to the screen. */
export function useOutline({ lesson_id, init_tab_bar }: Visit) {
  const isFocused = useIsFocused();
  const [request] = useRequest(requestOutLine);
  const [outline, setOutline] = useState<LessonOutline>();
  const [hasFailed, setFailed] = useState(false);
  const [tab, setTab] = useState(0);
  const after = useTimers();
  const cancelSliding = useRef<() => void>(undefined);
  /**
   * Whether the selected tab stays selected when the outline has loaded, instead of that of `init_tab_bar`.
   * True once the learner has chosen a tab, and when they come back from creating a lesson set.
   */
  const keepsTab = useRef(false);

  function selectTab(index: number) {
    cancelSliding.current?.();
    keepsTab.current = true;
    setTab(index);
  }

  const load = () =>
    request(
      watched(studyName('_call_api_request_outline'), {
        data: { lesson_id },
        onSuccess(reply: LessonOutline) {
          setOutline(reply);
          cancelSliding.current?.();
          if (keepsTab.current) return;
          cancelSliding.current = after(BEFORE_SLIDING, () =>
            setTab(firstTab(reply, init_tab_bar)),
          );
        },
        onFail(failure) {
          setFailed(true);
          showFailure({ ...failure, message: failure.message || NOT_LOADED });
        },
      }),
    );

  const comeBack = useEffectEvent(load);
  useEffect(() => {
    if (isFocused) comeBack();
    else keepsTab.current = getCurrentRoute() === SCREEN_NAME.CREATE_TOPIC_SCREEN;
    return () => cancelSliding.current?.();
  }, [isFocused]);

  function retry() {
    setFailed(false);
    load();
  }

  const save = ({ sentence_en, sentence_vi, audio, is_saved }: OutlineTaskDetail) =>
    saveSentence({
      sentence: sentence_en,
      meaning: sentence_vi,
      audio,
      isSaved: is_saved,
      source: 'COMMUNICATE_OUTLINE',
      onChange: (isIn) => setOutline((shown) => shown && afterSaving(shown, sentence_en, isIn)),
    });

  return {
    outline,
    hasFailed,
    retry,
    // The outline may have fewer parts after it has loaded again.
    tab: outline ? Math.min(tab, partsOf(outline).length - 1) : 0,
    selectTab,
    saveSentence: save,
  };
}
