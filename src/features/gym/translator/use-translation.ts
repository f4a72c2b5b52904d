/*
 * Keeps one translation and lets only the latest request change it. Each `translate` stores a new
 * object in `wanted`, and a reply counts only while that object is still there; `show` removes it
 * when a request succeeds, fails or is dropped.
 */
import { useRef, useState } from 'react';

import { showFailure } from '#/components/toasts/show-failure';
import type { Failure } from '#/services/http/types';
import { useRequest } from '#/store/use-request';

import { translateVi, type TranslateRequest, type TranslateResult } from './requests';

/** The translation of the latest text. After `drop`, a late reply is ignored. */
export function useTranslation() {
  const [request] = useRequest(translateVi);
  const [isTranslating, setTranslating] = useState(false);
  const [result, setResult] = useState<TranslateResult>({});
  /** Identifies the latest request. Replies to earlier ones are ignored. */
  const wanted = useRef<object>(undefined);

  function show(next: TranslateResult = {}) {
    wanted.current = undefined;
    setTranslating(false);
    setResult(next);
  }

  function translate(data: TranslateRequest) {
    // Must come before the new mark is set, because `show` clears `wanted`.
    show();
    setTranslating(true);
    // An object equals only itself, so two requests for the same text stay distinct.
    const own = {};
    wanted.current = own;
    const onFail = (failure: Failure) => {
      if (wanted.current !== own) return;
      show();
      showFailure(failure);
    };
    request({
      data,
      // A reply without text is handled as a failure, and `onFail` checks the mark itself.
      onSuccess(reply?: TranslateResult) {
        if (!reply?.text) onFail({});
        else if (wanted.current === own) show(reply);
      },
      onFail,
    });
  }

  return { translate, drop: () => show(), isTranslating, result };
}
