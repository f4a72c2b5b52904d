import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useEffect, useEffectEvent, useState } from 'react';
import { Keyboard, StyleSheet, View } from 'react-native';

import { GlobalButton } from '#/components/buttons/GlobalButton';
import { TapSurface } from '#/components/Pressable';
import { LeadHome } from '#/components/screen';
import { ScreenContent } from '#/components/ScreenContent';
import { Text } from '#/components/Text';
import { SCREEN_NAME } from '#/constants/route-names';
import { useRoadInFront } from '#/features/course/learn-feed/roads';
import { DescriptionBox } from '#/features/feedback/reports-and-surveys/sheet/DescriptionBox';
import { KeyboardRoom } from '#/platform/input/keyboard-room';
import { GlobalVariable } from '#/services/global-variable';
import { navigate } from '#/services/navigation';
import { useSelector } from '#/store/selectors';
import { useRequest } from '#/store/use-request';
import { CommonColors } from '#/theme/colors';
import { ratioH, ratioW } from '#/theme/scale';
import { useSafeAreaPadding } from '#/theme/sizes';

import { setPropertyTextRating } from '../rating/rating';
import { Star } from '../rating/Star';
import { useReviewMission } from '../use-review-mission';

export default function RouteRating() {
  const { slice } = useRoadInFront();
  const level = useSelector((state) => state[slice].selectedLevelId);
  // Remembers whether there was a level when the screen opened. Signing out clears the level while the
  // screen is still mounted, and `LeadHome` would then interfere with the screen that signing out opens.
  const [hasLevel] = useState(!!level);
  return hasLevel ? <Rating /> : <LeadHome />;
}

/** Asks how well the stage has suited the learner. */
function Rating() {
  const insets = useSafeAreaPadding();
  const { slice, actions } = useRoadInFront();
  const road = useSelector((state) => state[slice]);
  const review = useReviewMission();
  const [rate] = useRequest(actions.ratingStage);
  const [star, setStar] = useState(0);
  const [description, setDescription] = useState('');
  /**
   * True from the press on the button until the request fails or the learner comes back to this screen.
   * Blocks a second press.
   */
  const [isSending, setSending] = useState(false);
  const [isFailed, setFailed] = useState(false);
  useFocusEffect(useCallback(() => setSending(false), []));

  function leadOn() {
    setFailed(false);
    const { stage_summary_video } = road.completeStage ?? {};
    if (stage_summary_video) {
      navigate(SCREEN_NAME.VIDEO_ROUTE_SCREEN, { stage_summary_video });
    } else {
      const knowledge_next_stage = review.mission?.knowledge_next_stage ?? [];
      navigate(SCREEN_NAME.KNOWLEDGE_ASSESSMENT_SCREEN, { knowledge_next_stage });
    }
  }

  const send = useEffectEvent(() =>
    rate({
      data: {
        device_id: GlobalVariable.deviceId,
        level_mission_user_id: review.mission?.level_mission_user_id,
        star,
        description,
        level_id: road.selectedLevelId,
        stage_id: road.selectedStageId,
      },
      // Doesn't reload the road yet. That would make the home screen select the next level, but the screens
      // that follow the rating still need the current one.
      onSuccess: leadOn,
      onFail() {
        setFailed(true);
        setSending(false);
      },
    }),
  );
  // The rating needs the id of the mission that it belongs to, so it isn't sent before the mission has
  // loaded.
  const isReady = isSending && review.isKnown;
  useEffect(() => {
    if (isReady) send();
  }, [isReady]);

  function submit() {
    Keyboard.dismiss();
    setSending(true);
  }

  const text = setPropertyTextRating(star);
  return (
    <KeyboardRoom style={[styles.screen, insets]}>
      <ScreenContent
        isLoading={review.isFailed ? review.isLoading : isFailed && isSending}
        isFailed={review.isFailed || isFailed}
        onReload={review.isFailed ? review.load : submit}
      >
        <TapSurface style={styles.form} onPress={Keyboard.dismiss}>
          <View style={styles.top} />
          <Text accessibilityRole="header" size={24} weight="bold" style={styles.title}>
            {`Bạn thấy lộ trình\nChặng ${road.selectedStageIndex ?? 1} như thế nào?`}
          </Text>
          <View style={styles.panel}>
            <Star rating={star} onPress={setStar} style={styles.stars} />
          </View>
          <Text
            size={16}
            weight="semibold"
            accessibilityLiveRegion="polite"
            style={[styles.text, { color: text?.color }]}
          >
            {text?.text}
          </Text>
          <DescriptionBox
            placeholder="Cho chúng mình xin feedback của bạn nhé"
            maxLength={200}
            height={ratioH(263)}
            value={description}
            onChangeText={setDescription}
          />
          <View style={styles.gap} />
          <GlobalButton
            isLinear={!!star}
            text="Tiếp Tục"
            disabled={!star}
            bgDisable={CommonColors.white01}
            disabledColor={CommonColors.B_W}
            isLoading={isSending}
            containerStyle={styles.button}
            onPress={submit}
          />
        </TapSurface>
      </ScreenContent>
    </KeyboardRoom>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: CommonColors.white },
  form: {
    flex: 1,
    paddingHorizontal: ratioW(24),
    paddingBottom: ratioH(24),
  },
  // Shrinks on a small phone, where the keyboard leaves little room.
  top: { flexShrink: 1, height: ratioH(40) },
  title: { lineHeight: ratioW(34), textAlign: 'center' },
  panel: {
    alignItems: 'center',
    marginTop: ratioH(24),
    paddingVertical: ratioW(16),
    borderRadius: ratioW(16),
    backgroundColor: CommonColors.white1,
  },
  stars: { width: ratioW(279) },
  text: { height: ratioW(24), marginVertical: ratioH(12), textAlign: 'center' },
  gap: { flexGrow: 1, minHeight: ratioH(12) },
  button: { width: ratioW(327) },
});
