import { useEffect, useRef, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { useDispatch } from 'react-redux';

import { Gradient } from '#/components/graphics/Gradient';
import { Icon } from '#/components/graphics/Icon';
import { HeaderIcon } from '#/components/headers/HeaderIcon';
import { TapSurface } from '#/components/Pressable';
import { screen } from '#/components/screen';
import { TapShield } from '#/components/TapShield';
import { Text } from '#/components/Text';
import { SCREEN_NAME } from '#/constants/route-names';
import { saveEmotionAnswer } from '#/features/course/learn-feed/store/hand-overs';
import type { EmotionOption, RetentionEmotion } from '#/features/course/retention/records';
import { sendEmotion } from '#/features/course/retention/requests';
import { useWayOn } from '#/features/course/retention/way-on';
import { useBackPress } from '#/hooks/back-press';
import { useLeadOn } from '#/hooks/lead-on';
import { useLeaveOnce } from '#/hooks/leave-once';
import { useSettled } from '#/hooks/settled';
import { useTimers } from '#/hooks/timers';
import { trackingScreen, trackingUserEngagement, trackPress } from '#/services/tracking';
import { useRequest } from '#/store/use-request';
import { CommonColors } from '#/theme/colors';
import { ratioW } from '#/theme/scale';
import { useSafeAreaPadding } from '#/theme/sizes';

import { BUBBLE, MoodBubble } from './MoodBubble';
import { moodOf } from './moods';
import { Speaker } from './Speaker';
import { UnhappyList } from './UnhappyList';

const MOOD = 'emotion_aware_1';
const REASON = 'emotion_aware_2';
/** How long the response to a good mood can be read, in milliseconds. */
const READING = 1000;

/** Asks how the learner feels and, if they aren't well, also why. Then it leads home. */
function EmotionChosenScreen({
  avatar,
  description,
  emotions,
}: RetentionEmotion & Required<Pick<RetentionEmotion, 'emotions'>>) {
  const dispatch = useDispatch();
  const [send] = useRequest(sendEmotion);
  const after = useTimers();
  const [chosen, setChosen] = useState<EmotionOption>();
  const [isOver, setOver] = useState(false);
  const mood = chosen && moodOf(chosen);
  const isUnhappy = mood?.isPositive === false;
  const goHome = useWayOn({});
  useLeadOn(isOver, goHome);
  /**
   * Once the learner has picked a good mood, a tap anywhere leads home. The second tap of a double tap
   * doesn't count.
   */
  const onTap = useSettled(!!mood?.isPositive) ? goHome : undefined;

  const [openedAt] = useState(Date.now);
  useEffect(() => {
    trackingScreen(MOOD);
    // Reports the time on this page when the learner chooses a mood, or leaves without choosing one. After a
    // good mood, it is reported again when they leave.
    if (chosen && !moodOf(chosen)?.isPositive) return undefined;
    return () => trackingUserEngagement({ engagement_time_msec_emotion_1: Date.now() - openedAt });
  }, [chosen, openedAt]);

  const hasChosen = useRef(false);
  function handleNextData(emotion: EmotionOption) {
    if (hasChosen.current) return;
    hasChosen.current = true;
    const { name = 'unknown', isPositive } = moodOf(emotion) ?? {};
    trackPress(MOOD, 'emotion_pick', name);
    setChosen(emotion);
    const end = () => {
      if (isPositive) after(READING, () => setOver(true));
    };
    send({ data: { emotion_type: emotion.type }, onSuccess: end, onFail: end });
  }

  const handleFinishSelection = useLeaveOnce((reason: string, index: number) => {
    trackPress(REASON, 'emotion_reason', index);
    const end = () => {
      dispatch(saveEmotionAnswer({ avatar: chosen?.popup?.avatar, text: chosen?.popup?.text }));
      setOver(true);
    };
    send({ data: { emotion_type: chosen?.type, reason }, onSuccess: end, onFail: end });
  });

  function onClose() {
    if (chosen) trackPress(REASON, 'reason_exit');
    else trackPress(MOOD, 'emotion_exit');
    goHome();
  }
  useBackPress(onClose);

  const { paddingTop, paddingBottom } = useSafeAreaPadding();
  return (
    <Gradient colors={['#D9ECFF', '#F6FBFF', CommonColors.white]} angle={180} style={styles.screen}>
      <ScrollView contentContainerStyle={[styles.page, { paddingTop, paddingBottom }]}>
        {/* This surface is never disabled, because that would disable the controls inside it as well. */}
        <TapSurface style={styles.page} onPress={onTap}>
          <Speaker avatar={avatar}>
            <Text size={20} weight="semibold" style={styles.words}>
              {chosen ? chosen.response : description}
            </Text>
          </Speaker>
          {chosen && isUnhappy ? (
            <UnhappyList data={chosen} handleFinishSelection={handleFinishSelection} />
          ) : (
            <View style={styles.grid}>
              {emotions.map((emotion, index) =>
                chosen && emotion.type !== chosen.type ? (
                  <View key={index} style={styles.gap} />
                ) : (
                  <MoodBubble
                    key={index}
                    emotion={emotion}
                    // In browsers, a disabled bubble would keep taps from reaching the surface around it.
                    disabled={!!chosen && !onTap}
                    onPress={onTap ?? (() => handleNextData(emotion))}
                  />
                ),
              )}
            </View>
          )}
          {/* The reasons appear where the moods were, and the second tap of a double tap mustn't pick
              one. */}
          <TapShield key={String(isUnhappy)} />
        </TapSurface>
      </ScrollView>
      <View style={[styles.close, { top: paddingTop + ratioW(16) }]}>
        <HeaderIcon icon={<Icon name="x" />} label="Đóng" onPress={onClose} />
      </View>
    </Gradient>
  );
}

export default screen(SCREEN_NAME.RETENTION_EMOTION_SCREEN, EmotionChosenScreen, ['emotions']);

const styles = StyleSheet.create({
  screen: { flex: 1 },
  page: { flexGrow: 1 },
  words: { lineHeight: ratioW(28), color: CommonColors.text9 },
  grid: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    justifyContent: 'space-between',
    rowGap: ratioW(26),
    marginVertical: 'auto',
    paddingHorizontal: ratioW(30),
    paddingBottom: ratioW(26),
  },
  gap: { width: BUBBLE, height: BUBBLE },
  close: { position: 'absolute', left: ratioW(16) },
});
