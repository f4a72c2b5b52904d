import { useImperativeHandle, useRef, useState } from 'react';
import { useDispatch } from 'react-redux';

import { popupAddWordRef } from '#/components/overlay-refs';
import { showFailure } from '#/components/toasts/show-failure';
import { showSuccess } from '#/components/toasts/toast-facade';
import { SCREEN_NAME } from '#/constants/route-names';
import { useIsListening } from '#/platform/playback/one-voice';
import { isSignedOut } from '#/services/http/session';
import { markVisit } from '#/services/in-front';
import { navigate } from '#/services/navigation';
import { useRequest } from '#/store/use-request';
import type { Id } from '#/utils/id';

import type { SavedSentences } from '../popup-handles';
import type { LessonSetChoice } from '../records';
import { addSentence, removeSentence, requestPopupWord } from './requests';

interface Saving {
  sentence?: string;
  action: string;
  meaning?: string;
  audio?: string | null;
  source: string;
  onDone?: (reply?: SavedSentences) => void;
  /**
   * The parts of the sentence that the learner has chosen. If given, they are saved instead of the whole
   * sentence.
   */
  parts?: string[];
  /** Ends the caller's loading state: called when the sheet opens, or when it is clear that it won't. */
  onSettled?: () => void;
}

const ADDED = 'Thêm thành công. \nVào Bộ bài học của tôi tại Gym để luyện tập nha.';
const REMOVED = 'Bỏ nội dung thành công!';

const sentencesOf = ({ sentence = '', meaning, audio, parts }: Saving) =>
  parts?.length
    ? parts.map((part) => ({ sentence_en: part, sentence_vi: null, audio: null }))
    : [{ sentence_en: sentence, sentence_vi: meaning ?? null, audio: audio ?? null }];

/** The state of `PopupAddWord`: the sentence, the learner's sets, and which of them are ticked. */
export function useSaving() {
  const dispatch = useDispatch();
  const [fetchSets, isFetching] = useRequest(requestPopupWord);
  const [saving, setSaving] = useState<Saving>();
  /** Undefined if the sets couldn't be fetched. */
  const [sets, setSets] = useState<LessonSetChoice[]>();
  const [isVisible, setVisible] = useState(false);
  const [isSending, setSending] = useState(false);
  /**
   * Identifies the current opening of the sheet, so that a late reply to a save from an earlier opening
   * doesn't close it.
   */
  const opening = useRef<{ hasSent: boolean }>(undefined);
  const isToCreate = useRef(false);
  /** Whether the learner still wants the sheet: they haven't closed it since its sets were requested. */
  const isAwaited = useRef(false);
  const latest = useRef<Saving>(undefined);
  // If the sheet is ready while the learner is speaking, it waits until they have finished.
  const isListening = useIsListening();

  function open(nextSets?: LessonSetChoice[]) {
    opening.current = { hasSent: false };
    isToCreate.current = false;
    setSets(nextSets);
    setSending(false);
    setVisible(true);
  }

  function close() {
    opening.current = undefined;
    isAwaited.current = false;
    setVisible(false);
  }

  function show(next: Saving) {
    const { sentence = '', action } = next;
    isAwaited.current = true;
    latest.current?.onSettled?.();
    latest.current = next;

    // If the learner has moved on to another screen, the sheet doesn't interrupt them there.
    const isStillThere = markVisit();
    const isHere = () => isAwaited.current && isStillThere();
    function settle() {
      next.onSettled?.();
      return isHere();
    }
    function arrive(found?: LessonSetChoice[]) {
      setSaving(next);
      open(found);
    }
    fetchSets({
      data: { sentence, action },
      onSuccess: (found = []) => settle() && arrive(found),
      onFail(reason) {
        if (!settle() || isSignedOut(reason)) return;
        arrive();
        showFailure(reason);
      },
    });
  }

  useImperativeHandle(popupAddWordRef, () => ({
    onShow: (sentence, action, meaning, audio, source, onDone, parts, onSettled) =>
      show({ sentence, action, meaning, audio, source, onDone, parts, onSettled }),
    onReload({ bucket_id, icon, name }) {
      const created = { bucket_id, icon, name, quantity: 0, quantity_description: 'cụm từ' };
      open([{ ...created, is_included: true, sentence_id: null }, ...(sets ?? [])]);
    },
  }));

  const isAdding = saving?.action === 'ADD_SENTENCE';
  const ticked = sets?.filter((set) => set.is_included) ?? [];
  const unticked = sets?.flatMap((set) => (set.is_included ? [] : (set.sentence_id ?? []))) ?? [];

  function send() {
    const asking = opening.current;
    if (!saving || !asking || asking.hasSent) return;
    asking.hasSent = true;
    setSending(true);
    const { source, onDone } = saving;

    const succeed = (text: string) => (reply?: SavedSentences) => {
      if (opening.current === asking) close();
      onDone?.(reply);
      showSuccess({ title: text });
    };
    if (isAdding) {
      dispatch(
        addSentence({
          data: {
            sentences: sentencesOf(saving),
            bucket_ids: ticked.map(({ bucket_id }) => bucket_id),
            source,
          },
          onSuccess: succeed(ADDED),
          onFail(reason) {
            showFailure(reason);
            if (opening.current !== asking) return;
            asking.hasSent = false;
            setSending(false);
          },
        }),
      );
    } else {
      dispatch(
        removeSentence({
          data: { sentence_ids: unticked },
          onSuccess: succeed(REMOVED),
          onFail(reason) {
            if (opening.current === asking) close();
            showFailure(reason);
          },
        }),
      );
    }
  }

  return {
    isVisible: isVisible && !isListening,
    isAdding,
    isSending,
    isFetching,
    sets,
    canSend: isAdding ? ticked.length > 0 : unticked.length > 0,
    toggle: (id: Id) =>
      setSets((now) =>
        now?.map((set) => (set.bucket_id === id ? { ...set, is_included: !set.is_included } : set)),
      ),
    send,
    close,
    retry: () => saving && show(saving),
    create() {
      isToCreate.current = true;
      close();
    },
    /**
     * If the learner wants a new set, opens the screen that creates one. Called when the sheet has
     * disappeared, because that screen would otherwise open beneath it.
     */
    goOn() {
      if (!isToCreate.current || !saving) return;
      isToCreate.current = false;
      const { sentence, action } = saving;
      setTimeout(() =>
        navigate(SCREEN_NAME.CREATE_TOPIC_SCREEN, { from: 'popup', sentence, action }),
      );
    },
  };
}
