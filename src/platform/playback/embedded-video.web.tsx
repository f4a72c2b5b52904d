import { useRef } from 'react';
import { StyleSheet } from 'react-native';

import { sandboxOf, useFrameMessages } from '../drawing/frame';
import { useFramedPlayer, type EmbeddedVideoProps } from './embedded-video-engine';
import { playerAddress } from './embedded-video-messages';

function Player(props: EmbeddedVideoProps) {
  const address = playerAddress(props.videoId, window.location.origin);
  const frame = useRef<HTMLIFrameElement>(null);
  const hear = useFramedPlayer(props, address, (message) =>
    frame.current?.contentWindow?.postMessage(message, '*'),
  );
  useFrameMessages(frame, hear);

  if (!address) return null;
  return (
    <iframe
      ref={frame}
      title={props.title}
      src={address}
      sandbox={sandboxOf(address)}
      allow="autoplay *; encrypted-media *"
      referrerPolicy="strict-origin-when-cross-origin"
      tabIndex={-1}
      style={{
        border: 'none',
        ...(StyleSheet.flatten(props.style) as object),
        pointerEvents: 'none',
      }}
    />
  );
}

/**
 * Each video gets a new frame. If the next video were shown in the same frame, the browser's Back button
 * would first return to the earlier one.
 */
export const EmbeddedVideo = (props: EmbeddedVideoProps) => (
  <Player key={props.videoId} {...props} />
);
