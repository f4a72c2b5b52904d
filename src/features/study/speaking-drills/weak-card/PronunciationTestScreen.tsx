/*
 * Loads a phrase when the screen mounts and hands it to the practice. `card` and `hasFailed` tell
 * the states apart: with neither set, the request is still running. A card without readable text
 * gives way to a button to the next step, and a failure offers both a reload and a way on.
 */
import { useEffect, useEffectEvent, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { ScreenContent } from '#/components/ScreenContent';
import { Continue } from '#/components/steps/Continue';
import { STEP_FOOT } from '#/components/steps/StepFrame';
import { useEndStudyView } from '#/features/lessons/lesson-base/study-view';
import { NextQuestion } from '#/features/study/study-lessons/NextQuestion';
import { studyName, watched } from '#/features/study/study-lessons/watching';
import { useRequest } from '#/store/use-request';
import { plainText } from '#/utils/texts';

import { requestWeakCard, type WeakCard } from './requests';
import { WeakCardPractice, type WeakCardStep } from './WeakCardPractice';

/**
 * The learner practises a phrase that the server picks, if possible one that they have said badly before.
 */
export function PronunciationTestScreen(step: WeakCardStep) {
  const { lesson_detail_id, turnPlay, toNextModule } = step;
  useEndStudyView('pronunciation_test');
  const [request] = useRequest(requestWeakCard);
  const [card, setCard] = useState<WeakCard>();
  const [hasFailed, setFailed] = useState(false);

  function load() {
    const name = studyName('_call_api_request_weak_card');
    request(
      watched(name, {
        data: { lesson_detail_id, lesson_turn_play: turnPlay },
        // An empty reply becomes `{}`, because an undefined `card` would keep the screen loading.
        // `{}` has no phrase, so it leads to the button to the next step.
        onSuccess: (reply?: WeakCard) => setCard(reply ?? {}),
        onFail: () => setFailed(true),
      }),
    );
  }
  // As an effect event, `load` can be left out of the effect's dependencies, so the request goes
  // out on mount and not on later renders.
  const open = useEffectEvent(load);
  useEffect(() => open(), []);

  function reload() {
    // Must be cleared, or `isLoading` would stay false during the second request.
    setFailed(false);
    load();
  }

  if (card && !plainText(card.phrase)) return <NextQuestion onNext={toNextModule} />;
  return (
    <View style={styles.step}>
      <ScreenContent
        isLoading={!card && !hasFailed}
        isFailed={!card}
        onReload={reload}
        hasWayOut={false}
      >
        {card && <WeakCardPractice {...step} card={card} />}
      </ScreenContent>
      {hasFailed && <Continue style={styles.wayOn} onPress={toNextModule} />}
    </View>
  );
}

const styles = StyleSheet.create({
  step: { flex: 1 },
  wayOn: { bottom: STEP_FOOT },
});
