import { useRef, useState } from 'react';
import { StyleSheet } from 'react-native';
import { WebView } from 'react-native-webview';

import { settings } from '#/constants/settings';

import { useFramedPlayer, type EmbeddedVideoProps } from './embedded-video-engine';
import { playerAddress } from './embedded-video-messages';

/**
 * Returns a page that shows YouTube's player in a frame. The player only exchanges messages with the page
 * around it, and YouTube wants to know that page's origin.
 */
const pageAround = (address: string) => `<!doctype html>
<meta name="viewport" content="width=device-width, initial-scale=1">
<meta name="referrer" content="strict-origin-when-cross-origin">
<style>
  body { margin: 0; background: #000 }
  iframe { position: fixed; width: 100%; height: 100%; border: 0 }
</style>
<iframe src="${address}" allow="autoplay; encrypted-media"></iframe>
<script>
  const player = document.querySelector('iframe').contentWindow;
  window.tellPlayer = (message) => player.postMessage(message, '*');
  addEventListener('message', ({ source, data }) => {
    if (source === player) ReactNativeWebView.postMessage(String(data));
  });
</script>`;

interface PlayerProps extends EmbeddedVideoProps {
  /** Called if the phone has ended the player's page, which it does when memory is short. */
  onGone: () => void;
}

function Player({ onGone, ...props }: PlayerProps) {
  const origin = settings.VIDEO_PAGE_ORIGIN || new URL(settings.VIDEO_PLAYER_URL).origin;
  const address = playerAddress(props.videoId, origin);
  const page = useRef<WebView>(null);
  const hear = useFramedPlayer(props, address, (message) =>
    page.current?.injectJavaScript(`window.tellPlayer?.(${JSON.stringify(message)}); true`),
  );

  if (!address) return null;
  return (
    <WebView
      ref={page}
      source={{ html: pageAround(address), baseUrl: origin }}
      originWhitelist={['https://*', 'about:*', origin, new URL(address).origin]}
      allowsInlineMediaPlayback
      mediaPlaybackRequiresUserAction={false}
      scrollEnabled={false}
      overScrollMode="never"
      pointerEvents="none"
      accessibilityLabel={props.title}
      // Otherwise the view would be white until the player has been drawn.
      style={[styles.black, props.style]}
      onRenderProcessGone={onGone}
      onContentProcessDidTerminate={onGone}
      onMessage={({ nativeEvent }) => hear(nativeEvent.data)}
    />
  );
}

/**
 * Each video gets a new player, because a player that changes to another video still reports on the first.
 */
export function EmbeddedVideo(props: EmbeddedVideoProps) {
  const [losses, setLosses] = useState(0);
  return (
    <Player key={`${props.videoId} ${losses}`} onGone={() => setLosses(losses + 1)} {...props} />
  );
}

const styles = StyleSheet.create({ black: { backgroundColor: 'black' } });
