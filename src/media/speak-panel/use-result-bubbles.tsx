import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { useTimers } from '#/hooks/timers';
import { ratioW } from '#/theme/scale';

import { Popup, type PopupProps } from './Popup';
import { TYPE, type ResultType } from './result-kinds';

type CustomContent = Pick<PopupProps, 'text' | 'icon' | 'bgType'>;

export interface ResultBubblesHandle {
  handleShowGuide: (isShown: boolean) => void;
  handleShowContentRight: (isShown: boolean) => void;
  handleShowContentTryAgain: (isShown: boolean) => void;
  handleShowContentTryAgainV2: (isShown: boolean) => void;
  handleShowContentLearnAgain: (isShown: boolean) => void;
  handleShowCustomContent: (content?: CustomContent) => void;
}

const GUIDE_TIME = 3000;
const RESULT_TIME = 2000;

const GUIDE = {};
const RESULTS = Object.fromEntries(Object.values(TYPE).map((type) => [type, { type }]));

/**
 * The visible bubbles by name. Each disappears after a while. Showing the same bubble again in the meantime
 * doesn't give it more time.
 */
function useBubbles() {
  const [shown, setShown] = useState<Record<string, PopupProps | undefined>>({});
  const after = useTimers();

  function show(name: string, bubble: PopupProps | undefined, duration: number) {
    setShown((all) => ({ ...all, [name]: bubble }));
    after(duration, () =>
      setShown((all) => (all[name] === bubble ? { ...all, [name]: undefined } : all)),
    );
  }

  return [shown, show] as const;
}

/** The comments on an answer that appear above a record button. The parent shows them through `handle`. */
export function useResultBubbles() {
  const [{ guide, ...results }, show] = useBubbles();
  const showResult = (type: ResultType) => (isShown: boolean) =>
    show(type, isShown ? RESULTS[type] : undefined, RESULT_TIME);

  const handle: ResultBubblesHandle = {
    handleShowGuide: (isShown) => show('guide', isShown ? GUIDE : undefined, GUIDE_TIME),
    handleShowContentRight: showResult(TYPE.QUA_XUAT_SAC),
    handleShowContentTryAgain: showResult(TYPE.THU_LAI_NHE),
    handleShowContentTryAgainV2: showResult(TYPE.SAI_ROI_THU_LAI_NHE),
    handleShowContentLearnAgain: showResult(TYPE.HOC_LAI_SAU),
    // Copied, so that each comment gets its full time, even if it says the same as the last one.
    handleShowCustomContent: (content) => show('custom', content && { ...content }, RESULT_TIME),
  };

  return {
    handle,
    hasGuide: !!guide,
    /** Render these in a view whose content is centred. They float above it. */
    bubbles: (
      <View style={styles.results}>
        {Object.entries(results).map(
          ([name, result]) => result && <Popup key={name} {...result} />,
        )}
      </View>
    ),
  };
}

const styles = StyleSheet.create({
  results: { position: 'absolute', top: -ratioW(50), pointerEvents: 'none' },
});
