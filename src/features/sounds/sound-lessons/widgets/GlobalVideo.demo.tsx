/*
 * Demonstrates the video widget with two sources. The first video counts how often it has ended,
 * and the second has a missing source, to show the state after a failure.
 */
import { useState } from 'react';

import { Text } from '#/components/Text';
import { demoMedia } from '#/media/players/demo-media';

import { GlobalVideo } from './GlobalVideo';

const SHAPE = { width: '100%', aspectRatio: 16 / 9 } as const;

export default function GlobalVideoDemo() {
  const [ends, setEnds] = useState(0);
  return (
    <>
      <GlobalVideo
        source={{ uri: demoMedia.talkVideo }}
        style={SHAPE}
        onEnd={() => setEnds(ends + 1)}
      />
      <Text>Đã xem hết {ends} lần</Text>
      <GlobalVideo source={{ uri: demoMedia.missing }} style={SHAPE} />
    </>
  );
}
