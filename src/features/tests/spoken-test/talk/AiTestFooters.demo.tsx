/*
 * Shows the four footer states of the spoken test one below another, each clipped to a black box
 * of the footer's height. The two part footers cover a part that leads on to the next and a last
 * part without a next step.
 */
import type { ReactNode } from 'react';
import { View } from 'react-native';
import { useSharedValue } from 'react-native-reanimated';

import { wrapHeight } from '#/features/talks/voice-chat/frame/FooterFinishTask';
import { CommonColors } from '#/theme/colors';

import {
  FooterError,
  FooterFinish,
  FooterFinishAPartOfTask,
  wrapHeightError,
} from './AiTestFooters';

const Ground = ({ height = wrapHeight, children }: { height?: number; children: ReactNode }) => (
  <View
    style={{ height, marginBottom: 16, overflow: 'hidden', backgroundColor: CommonColors.black }}
  >
    {children}
  </View>
);

export default function AiTestFootersDemo() {
  // One shared value serves all the footers. It stays at 1, the in-place position, so nothing
  // slides in.
  const footer = { timingAnimation: useSharedValue(1), onFinish: () => {} };
  return (
    <>
      <Ground height={wrapHeightError}>
        <FooterError {...footer} />
      </Ground>
      <Ground>
        <FooterFinish {...footer} />
      </Ground>
      <Ground>
        <FooterFinishAPartOfTask {...footer} order={1} isFinish={false} />
      </Ground>
      <Ground>
        <FooterFinishAPartOfTask {...footer} order={2} isFinish />
      </Ground>
    </>
  );
}
