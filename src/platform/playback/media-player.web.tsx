import { useRef } from 'react';
import { View } from 'react-native';

import { openOn, openSound } from './media-element';
import { useEngine } from './media-player-engine';
import type { MediaPlayerProps } from './media-player-props';

const FIT = { contain: 'contain', cover: 'cover', stretch: 'fill' } as const;

function Sound(props: MediaPlayerProps) {
  useEngine(openSound, props);
  return null;
}

function Video(props: MediaPlayerProps) {
  const { resizeMode = 'contain', style } = props;
  const element = useRef<HTMLVideoElement>(null);
  useEngine((...file) => openOn(element.current!, ...file), props);
  return (
    <View style={[{ pointerEvents: 'none' }, style]}>
      <video
        ref={element}
        playsInline
        disablePictureInPicture
        disableRemotePlayback
        style={{ width: '100%', height: '100%', objectFit: FIT[resizeMode] }}
      />
    </View>
  );
}

export const MediaPlayer = (props: MediaPlayerProps) =>
  props.audioOnly ? <Sound {...props} /> : <Video {...props} />;
