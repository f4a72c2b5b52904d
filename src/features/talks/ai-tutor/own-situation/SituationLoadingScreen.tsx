/*
 * Has the server create a conversation while an animation plays, then acts on the answer. The
 * request goes out once, on mount, and its outcome is kept in `answer`. A separate effect settles
 * that answer only while the screen is focused: a created conversation opens the talk after a
 * pause, a reached daily limit shows a popup, and anything else reports an error and leaves. The
 * close button, the popup and the errors share one `leave`.
 */
import { useIsFocused } from '@react-navigation/native';
import { useEffect, useEffectEvent, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { AnimationRegistry } from '#/assets/animations';
import { Icon } from '#/components/graphics/Icon';
import { popupMotivationRef } from '#/components/overlay-refs';
import { Pressable } from '#/components/Pressable';
import { leaveScreen } from '#/components/ScreenContent';
import { Text } from '#/components/Text';
import { showFailure } from '#/components/toasts/show-failure';
import { SCREEN_NAME } from '#/constants/route-names';
import { DD_RUM_SERVICE } from '#/constants/tracking';
import { lessonScreen } from '#/features/lessons/lesson-base/lesson-screen';
import type { AIReply } from '#/features/talks/voice-chat/ai-request';
import { useLeaveOnce } from '#/hooks/leave-once';
import { useTimers } from '#/hooks/timers';
import { AnimationPlayer } from '#/platform/drawing/animation-player';
import type { Failure } from '#/services/http/types';
import { monitoring } from '#/services/monitoring';
import { replace } from '#/services/navigation';
import { isSuccess } from '#/store/answer';
import { useRequest } from '#/store/use-request';
import { CommonColors } from '#/theme/colors';
import { ratioH, ratioW } from '#/theme/scale';
import { hitSlop } from '#/theme/sizes';

import type { OwnSituationOpening, SituationLoadingParams, SituationRequest } from '../situations';
import { createConversation } from './requests';

/**
 * What came back: a reply of any status, or a failed request. `settle` tells them apart by the
 * `reply` key.
 */
type Answer = { reply: AIReply<OwnSituationOpening> } | { failure: Failure };

const CREATE = 'tao_tinh_huong';
const STEP = { service: DD_RUM_SERVICE.QUIBO_GPT, interaction_flow: CREATE };

/**
 * The talk opens this many milliseconds after the reply, so that the learner can read the text on this
 * screen.
 */
const BEFORE_TALK = 1000;

/**
 * The status of the reply if the learner can't make up more situations today. The reply then contains the
 * texts of a popup.
 */
const DAY_IS_OVER = 408;

/** Has the server create the conversation, then opens the talk or goes back to the form. */
function useCreation(params: Partial<SituationLoadingParams>) {
  // `onGoback` is taken out because the rest is sent to the server as it is.
  const { onGoback, ...request } = params;
  const [send] = useRequest(createConversation);
  const [answer, setAnswer] = useState<Answer>();
  const isFocused = useIsFocused();
  const leave = useLeaveOnce(leaveScreen);
  const after = useTimers();

  const create = useEffectEvent(() =>
    send({
      data: request as SituationRequest,
      onSuccess: (reply) => setAnswer({ reply }),
      onFail: (failure) => setAnswer({ failure }),
    }),
  );
  // The empty dependencies matter: regaining focus must not create a second conversation.
  useEffect(() => create(), []);

  const isWaiting = !answer;
  // Measures the wait as a monitoring view, which ends when the answer arrives or the screen is
  // unmounted, whichever comes first.
  useEffect(() => {
    if (!isWaiting) return undefined;
    monitoring.startView(CREATE, { ...STEP, source: CREATE });
    return () => monitoring.stopView(CREATE, { ...STEP, source: CREATE });
  }, [isWaiting]);

  function goBackWith(error: AIReply<OwnSituationOpening> | Failure) {
    leave();
    monitoring.addError(CREATE, { ...STEP, error, error_code: error.status });
  }

  // Returns what `after` gives for the pending talk, which the effect below uses as its cleanup.
  // The other outcomes have nothing to undo.
  function follow(reply: AIReply<OwnSituationOpening>) {
    const { data, message } = reply;
    if (isSuccess(reply) && data) {
      // `||` also skips an empty text: for "" from the server and "Phở mặn" from the learner, the
      // talk gets "Phở mặn". `situation` must come after `...data` in the next line, or the empty
      // text would overwrite it.
      const situation = data.situation || request.situation || undefined;
      const talk = { ...(request as SituationRequest), onGoback, ...data, situation };
      return after(BEFORE_TALK, () => replace(SCREEN_NAME.AI_TALKING_USER_SCREEN, talk));
    }
    // `Number` lets a status given as text match too. Without `data` there are no texts for the
    // popup, so such a reply is treated as a refusal. The popup's button leaves the screen, and no
    // error is reported.
    if (Number(reply.status) === DAY_IS_OVER && data) {
      const { title, content: description, button } = data as Record<string, string>;
      popupMotivationRef.current?.onShow({ title, description, button, onPress: leave });
      return undefined;
    }
    // A success without data has no reason to show, so the general failure is shown. A refusal's
    // message goes to the form if it passed `onGoback`, and is shown here otherwise. Calling both
    // would tell the learner twice.
    if (isSuccess(reply)) showFailure({});
    else if (onGoback) onGoback(message);
    else showFailure({ message });
    goBackWith(reply);
    return undefined;
  }

  const settle = useEffectEvent((given: Answer) => {
    if ('reply' in given) return follow(given.reply);
    showFailure(given.failure);
    return goBackWith(given.failure);
  });
  // Handles the reply only while the screen is in front, so that nothing opens after the learner has left.
  useEffect(() => (isFocused && answer ? settle(answer) : undefined), [isFocused, answer]);

  return leave;
}

/** Shown between the form and the talk, while the server prepares the situation. */
function SituationLoading(params: Partial<SituationLoadingParams>) {
  const leave = useCreation(params);

  return (
    <View style={styles.screen}>
      <AnimationPlayer source={AnimationRegistry.cooking} style={styles.animation} />
      <Text size={16} weight="semibold" style={styles.text}>
        Đang tạo tình huống của bạn ...
      </Text>
      <Pressable label="Đóng" hitSlop={hitSlop} style={styles.close} onPress={leave}>
        <Icon name="x" />
      </Pressable>
    </View>
  );
}

export default lessonScreen(SCREEN_NAME.SITUATION_LOADING_SCREEN, SituationLoading);

/**
 * The close button is positioned absolutely, so it doesn't shift the centred animation and text.
 */
const styles = StyleSheet.create({
  screen: { flex: 1, justifyContent: 'center', backgroundColor: CommonColors.white },
  animation: { width: '100%', height: ratioW(240) },
  text: { marginTop: ratioW(24), textAlign: 'center', color: CommonColors.gray4 },
  close: { position: 'absolute', top: ratioH(45), left: ratioW(16) },
});
