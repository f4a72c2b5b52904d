/*
 * Keeps the current beat in a reducer and derives everything on screen from it. Taps and the ticks
 * of a run are sent to the same reducer, and the cues computed from the data decide which page,
 * element or button each beat shows. Both pages stay in the tree, and `isShow` switches between
 * them at `cues.lead`.
 */
import { useReducer } from 'react';
import { StyleSheet, View } from 'react-native';

import { GlobalButton } from '#/components/buttons/GlobalButton';
import { ElementAnimation } from '#/components/graphics/ElementAnimation';
import { useStepExit } from '#/components/steps/step-exit';
import { STEP_FOOT } from '#/components/steps/StepFrame';
import { useDueEvent } from '#/hooks/due-event';
import { ratioW } from '#/theme/scale';

import type { IntroductionStep } from '../step';
import { CLIP_ALONE, cuesOf, nextBeats, type BeatEvent, type Beats } from './beats';
import { ClipPage } from './ClipPage';
import { Fitted } from './page-layout';
import { StructurePage } from './StructurePage';
import { TapZones } from './TapZones';

export type TabPhraseStructProps = { data?: IntroductionStep; handleNextIndex?: () => void };

/** Presents a structure on two pages. The learner taps through them at their own pace. */
export function TabPhraseStruct({ data: step, handleNextIndex }: TabPhraseStructProps) {
  const data = step?.data ?? {};
  const cues = cuesOf(data);
  // The reducer is created inline so that it works with the cues of the current render.
  const [{ beat, run }, send] = useReducer(
    (beats: Beats, event: BeatEvent) => nextBeats(beats, event, cues),
    CLIP_ALONE,
  );
  // Only a run has a `due`. A tap that ends the run also removes its pending tick.
  useDueEvent(run?.due, send);
  const { leave } = useStepExit(handleNextIndex);

  // Later siblings lie on top: the tap zones cover both pages, but the button comes after them and
  // so can still be pressed.
  return (
    <View accessibilityLiveRegion="polite" style={styles.step}>
      <ElementAnimation isShow={beat < cues.lead} containerStyle={styles.page}>
        <Fitted>
          <ClipPage data={data} cues={cues} beat={beat} />
        </Fitted>
      </ElementAnimation>
      <ElementAnimation
        isShow={beat >= cues.lead}
        containerStyle={[styles.page, styles.aboveButton]}
      >
        <Fitted>
          <StructurePage data={data} cues={cues} beat={beat} />
        </Fitted>
      </ElementAnimation>
      <TapZones
        waitsAt={run || beat === cues.end ? undefined : beat}
        onBack={() => send('back')}
        onForward={() => send('forward')}
      />
      <ElementAnimation isShow={beat >= cues.end} containerStyle={styles.button}>
        <GlobalButton isLinear text="Làm luôn, sợ gì!" onPress={() => leave({ fade: 0 })} />
      </ElementAnimation>
    </View>
  );
}

/**
 * `aboveButton` must follow `page` in the style array, because it replaces the `bottom` of 0 from
 * `absoluteFill`.
 */
const styles = StyleSheet.create({
  step: { flex: 1 },
  page: StyleSheet.absoluteFill,
  aboveButton: { bottom: STEP_FOOT + ratioW(48) },
  button: { position: 'absolute', bottom: STEP_FOOT, alignSelf: 'center' },
});
