/*
 * Shows a topic's sample sentences, plays the one that is pressed, and keeps a button at the
 * bottom that starts the talk. The loading hook fetches on each return to the screen and supplies
 * the pattern, a failure flag and a reload function, which drive the content area. The button
 * doesn't depend on that request, so the talk can be started while the sentences are loading or
 * after they have failed.
 */
import { useIsFocused } from '@react-navigation/native';
import { useEffect, useEffectEvent, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';

import { GlobalButton } from '#/components/buttons/GlobalButton';
import { ScreenContent } from '#/components/ScreenContent';
import { showError } from '#/components/toasts/toast-facade';
import { SCREEN_NAME } from '#/constants/route-names';
import { lessonScreen } from '#/features/lessons/lesson-base/lesson-screen';
import { useVoices } from '#/media/use-voices';
import { isSuccess } from '#/store/answer';
import { useRequest } from '#/store/use-request';
import { CommonColors } from '#/theme/colors';
import { ratioW } from '#/theme/scale';
import { useSafeAreaPadding } from '#/theme/sizes';

import { useStartTalk } from '../outline/use-start-talk';
import type { SentencePatternParams } from '../situations';
import { PatternHeader } from './PatternHeader';
import { getSentencePattern, type SentencePattern } from './requests';
import { SampleGroup } from './SampleGroup';

/** The topic whose sentences are shown if the screen is opened without one. */
const FIRST_TOPIC = 1;

const NOT_LOADED = 'The Lumora đang có lỗi, bạn chờ chút nhé😕.';

/** Loads the sample sentences each time the learner comes to the screen. */
function usePattern(topic_id: SentencePatternParams['data']['topic_id'] = FIRST_TOPIC) {
  // Drives the reload, because a screen in a navigation stack can stay mounted while another
  // covers it, and a mount effect alone wouldn't run again on return.
  const isFocused = useIsFocused();
  const [request, isLoading] = useRequest(getSentencePattern);
  const [pattern, setPattern] = useState<SentencePattern>();
  const [hasFailed, setFailed] = useState(false);

  function load() {
    // Handles both a request that failed and a reply whose status isn't a success. It leaves an
    // earlier pattern in place, so a failed refresh shows the message over the old sentences.
    const onFail = () => {
      setFailed(true);
      showError({ title: NOT_LOADED });
    };
    request({
      data: { topic_id },
      // A success without data becomes an empty object. If it stayed undefined with no failure
      // set, the screen would show loading without end.
      onSuccess: (reply) => (isSuccess(reply) ? setPattern(reply.data ?? {}) : onFail()),
      onFail,
    });
  }

  // Reads the current topic when it runs without making it a dependency, so the effect reruns on a
  // change of focus and not on each render.
  const comeBack = useEffectEvent(load);
  useEffect(() => {
    if (isFocused) comeBack();
  }, [isFocused]);
  // Nothing sets the flag back to false, so it is hidden while a request runs. A retry after a
  // failure therefore shows loading rather than the error, and once a pattern exists the flag no
  // longer matters.
  return { pattern, hasFailed: hasFailed && !isLoading, load };
}

/**
 * Sample sentences for a talk. This screen opens from the situation's outline, and its button starts the
 * talk.
 */
function SentencePatterns({ data, ...way }: Partial<SentencePatternParams>) {
  // The defaults let the screen render when it is opened without params. `way` holds the remaining
  // params, which are passed on to the talk.
  const { topic_id, data_screen = {}, lessonData = {}, popup } = data ?? {};
  const { pattern, hasFailed, load } = usePattern(topic_id);
  // The param is only the starting value. It is copied to state because joining has to change it
  // while the screen stays open.
  const [lock, setLock] = useState(data?.type);
  const voices = useVoices();
  const { paddingBottom } = useSafeAreaPadding();

  const [startTalk, notice] = useStartTalk({
    lock,
    texts: popup,
    onJoined: () => setLock('JOIN_SUCCESS'),
    isReplacing: true,
    // The remaining params are spread last, so one named like a field set here would replace it.
    getTalk: () => ({ id: topic_id, data: data_screen, lessonData, ...way }),
  });

  return (
    <View style={styles.screen}>
      <ScrollView bounces={false} contentContainerStyle={styles.list}>
        <PatternHeader pattern={pattern} />
        <ScreenContent
          isLoading={!pattern && !hasFailed}
          isFailed={!pattern}
          onReload={load}
          hasWayOut={false}
        >
          {pattern?.sentence_samples?.map((group, index) => (
            <SampleGroup key={index} group={group} onHear={(audio) => voices.play(audio)} />
          ))}
        </ScreenContent>
      </ScrollView>
      <View style={[styles.footer, { paddingBottom: paddingBottom + ratioW(16) }]}>
        <GlobalButton
          isLinear
          text="Bắt đầu tình huống"
          containerStyle={styles.button}
          onPress={startTalk}
        />
      </View>
      {notice}
    </View>
  );
}

export default lessonScreen(SCREEN_NAME.SENTENCE_PATTERN_SCREEN, SentencePatterns);

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: CommonColors.white1 },
  list: { flexGrow: 1, paddingBottom: ratioW(24) },
  footer: {
    padding: ratioW(16),
    backgroundColor: CommonColors.white,
    boxShadow: `0 -2px 12px ${CommonColors.shadow4}`,
  },
  button: { width: '100%' },
});
