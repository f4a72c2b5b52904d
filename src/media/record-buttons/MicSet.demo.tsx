/*
 * Shows the buttons of `mic-set` below each other, each in a `Case` with its own result. A `Case`
 * passes its state setter to its child function as `report`. The callbacks of the button turn what
 * they receive into an `Outcome` and report it, and the `Case` then shows the text and, if there
 * is an address, a button to play the recording.
 */
import { useState, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { GlobalButton } from '#/components/buttons/GlobalButton';
import { Text } from '#/components/Text';
import { playSound } from '#/platform/playback/sound';
import { CommonColors } from '#/theme/colors';
import { ratioW } from '#/theme/scale';

import * as mics from './mic-set';

/** This text has 15 characters, which limits its recording to five seconds. */
const WORD = 'How are you now';

/**
 * Each report replaces the previous outcome as a whole. One without `uri` therefore also removes
 * the button for listening.
 */
interface Outcome {
  text: string;
  /** The address of the recording, to listen to it. */
  uri?: string | null;
}

/**
 * `children` is a function, so that the button inside can reach the state of the `Case` around it.
 */
interface CaseProps {
  name: string;
  children: (report: (outcome: Outcome) => void) => ReactNode;
}

/**
 * `!!uri` covers a missing, null or empty address: in each case no button for listening is
 * rendered.
 */
function Case({ name, children }: CaseProps) {
  const [{ text, uri }, setOutcome] = useState<Outcome>({ text: '' });
  return (
    <View style={styles.case}>
      <Text size={14} weight="semibold">
        {name}
      </Text>
      <View style={styles.button}>{children(setOutcome)}</View>
      <Text>{text}</Text>
      {!!uri && <GlobalButton isLinear text="Nghe lại" onPress={() => playSound({ uri })} />}
    </View>
  );
}

/**
 * A score is a fraction shown as a whole percentage: 0.876 becomes "88 %", and a missing score "0
 * %". A failure may come without a record, and then only "Lỗi" is shown. `MicToast` delivers the
 * address itself, which serves as both text and `uri`; pressing "Next" afterwards reports only a
 * text, so the button for listening disappears.
 */
export default function MicSetDemo() {
  return (
    <>
      <Case name={`MicSpeakWithStatusToast: "${WORD}"`}>
        {(report) => (
          <mics.MicSpeakWithStatusToast
            word={WORD}
            onRecordingComplete={({ total_score = 0, audio_url }) =>
              report({ text: `${Math.round(total_score * 100)} %`, uri: audio_url })
            }
            onRecordingFail={(record) => report({ text: `Lỗi ${record?.status ?? ''}` })}
          />
        )}
      </Case>
      <Case name="MicASRWithStatusToast">
        {(report) => (
          <mics.MicASRWithStatusToast
            isSleep={false}
            timeAutoStop={20_000}
            onRecordingComplete={({ result, audio_url }) =>
              report({ text: result.offline, uri: audio_url })
            }
          />
        )}
      </Case>
      <Case name="MicASRWithStatusToast, isVi, size">
        {(report) => (
          <mics.MicASRWithStatusToast
            isVi
            size={56}
            onRecordingComplete={({ result, audio_url }) =>
              report({ text: result.offline, uri: audio_url })
            }
          />
        )}
      </Case>
      <Case name="MicToast, isCircle, Next">
        {(report) => (
          <mics.MicToast
            isCircle
            isFullWidth
            showRightComponent
            nextPress={() => report({ text: 'Next' })}
            onRecordingSuccess={null}
            onRecordingComplete={(uri) => report({ text: uri, uri })}
          />
        )}
      </Case>
      <Case name="MicToast, isDisabled">
        {(report) => (
          <mics.MicToast
            isDisabled
            onRecordingSuccess={false}
            onRecordingComplete={(uri) => report({ text: uri, uri })}
          />
        )}
      </Case>
      <Case name="MicGetTextWithStatusToast">
        {(report) => (
          <mics.MicGetTextWithStatusToast
            onRecordingComplete={({ result }) => report({ text: result.offline })}
          />
        )}
      </Case>
      <Case name="MicPracticeFlex">
        {(report) => (
          <mics.MicPracticeFlex
            conversationId={1}
            onRecordingComplete={({ data }) => report({ text: data.content })}
          />
        )}
      </Case>
    </>
  );
}

/**
 * The padding above the button leaves room for the bubbles, which grow upwards from the top edge
 * of their parent and would otherwise cover the name of the case.
 */
const styles = StyleSheet.create({
  case: {
    gap: ratioW(8),
    paddingBottom: ratioW(16),
    borderBottomWidth: 1,
    borderColor: CommonColors.border,
  },
  button: { paddingTop: ratioW(56), alignItems: 'center' },
});
